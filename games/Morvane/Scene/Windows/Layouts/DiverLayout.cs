namespace GameScene.Morvane;

/// <summary>On the plate of a seat: a small explorer that looks where the real one is heading, and below the name what the player carries.</summary>
internal static class DiverLayout
{
    /// <summary>The width that carried chips have on the plate where a tag says whose it is.</summary>
    public static float ChipRoomBesideSelf => SeatLayout.Size.X - SeatLayout.TextLeft - SeatLayout.SelfRight;

    public static void AddDetails(SceneObject seat)
    {
        seat.Pawn(Vector2.One, new(-4, -5), 14);
        seat.Cover("Carried").OwnedChip(Vector2.Zero, new(SeatLayout.TextLeft, 3), 13, rim: 0.3f, Palette.Ink);
    }

    /// <summary>An explorer whose visor shows where it looks.</summary>
    private static void Pawn(this SceneObject parent, Vector2 at, Vector2 offset, float size)
    {
        var pawn = parent.Box("Pawn", at, offset, new(size * 0.7f, size)).Centered();
        pawn.Picture("Edge", Signs.Pawn, Build.Middle, default, new(size * 1.2f), Palette.Ink);
        pawn.Picture("Fill", Signs.Pawn, Build.Middle, default, new(size));
        pawn.Box("Visor", Build.Middle, new(size * 0.1f, size * 0.21f), new(size * 0.24f, size * 0.17f))
            .With(Build.Flat(Color.Hex("E2F4FF")));
    }
}
