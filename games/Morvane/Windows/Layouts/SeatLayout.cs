using System.Numerics;

namespace GameScene.Morvane;

/// <summary>
/// The plate of a seat: the player's picture, name and points, a small explorer that looks where the real one is heading, and below the
/// name what the player carries.
/// </summary>
internal static class SeatLayout
{
    private const float TextLeft = 39;
    private const float SelfRight = 33;

    public static Vector2 Size { get; } = new(152, 36);

    /// <summary>The width that carried chips have on the plate.</summary>
    public static float ChipRoom => Size.X - TextLeft - 6;

    /// <summary>The same where a tag says whose plate it is.</summary>
    public static float ChipRoomBesideSelf => Size.X - TextLeft - SelfRight;

    public static void Make(SceneObject parent)
    {
        var seat = parent.Box("Player", new(0, 1), default, Size);
        var detail = seat.Cover("Detail");
        detail.Base("Base", Build.Paper());
        seat.Avatar("Avatar", new(0, 0.5f), new(2, 0), 32);
        detail.Box("Self", Vector2.Zero, new(Size.X - SelfRight, 3), new(26, 11)).With(Build.Flat(Palette.Number))
            .Text("Text", 8, Palette.Paper, Build.Middle, default, new(23, 11));
        seat.Text("Name", 12, Palette.Ink, new(0, 1), new(TextLeft, -3), new(79, 16), HorizontalAlignment.Left);
        seat.Text("Score", 14, Palette.Ink, Vector2.One, new(-17, -2), new(18, 18), HorizontalAlignment.Right);
        seat.Pawn(Vector2.One, new(-4, -5), 14);
        seat.Picture("Rank 1st", Signs.Crown, new(0, 1), new(-5, 8), new(19), Gold.Lower).Centered()
            .Transform.LocalRotation = Rotation.Euler(0, 0, 20);
        seat.Cover("Carried").OwnedChip(Vector2.Zero, new(TextLeft, 4), 11, rim: 0);
        seat.Balloon("Chat Message", new(0, 0.5f), new(Size.X - 6, -4));
    }

    public static Shade Gold { get; } = (Color.Hex("FFD54A"), Color.Hex("F5A800"));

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
