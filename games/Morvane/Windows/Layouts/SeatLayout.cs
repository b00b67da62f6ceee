using System.Numerics;

namespace GameScene.Morvane;

/// <summary>
/// The plate of a seat: the player's picture, name and points, and a small explorer that looks where the real one is heading. What the
/// player carries lies beside it, because it isn't home yet.
/// </summary>
internal static class SeatLayout
{
    private const float TextLeft = 38;
    private const float Carried = 30;

    public static Vector2 Size { get; } = new(124, 36);

    public static void Make(SceneObject parent)
    {
        var seat = parent.Box("Player", new(0, 1), default, Size);
        var detail = seat.Cover("Detail");
        detail.Base("Base", Build.Paper());
        detail.Box("Self", Vector2.Zero, new(69, 5), new(26, 12)).With(Build.Flat(Palette.Number))
            .Text("Text", 8.5f, Palette.Paper, Build.Middle, default, new(23, 12));
        seat.Avatar("Avatar", new(0, 0.5f), new(2, 0), 32);
        seat.Text("Name", 12, Palette.Ink, new(0, 1), new(TextLeft, -3), new(81, 16), HorizontalAlignment.Left);
        seat.Box("Coin", Vector2.Zero, new(TextLeft, 6.5f), new(9)).With(new Panel { Color = Gold.Upper, LowerColor = Gold.Lower });
        seat.Text("Score", 13.5f, Palette.Ink, Vector2.Zero, new(TextLeft + 12, 2.5f), new(22, 17), HorizontalAlignment.Left);
        seat.Pawn(new(1, 0), new(-13, 2), 15);
        seat.Picture("Rank 1st", Signs.Crown, new(0, 1), new(-5, 8), new(19), Gold.Lower).Centered()
            .Transform.LocalRotation = Rotation.Euler(0, 0, 20);
        seat.OwnedChip(new(1, 0.5f), new(Carried, 0), 18);
        seat.Balloon("Chat Message", new(1, 0.5f), new(Carried - 8, -4));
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
