namespace GameScene.Tessaly;

/// <summary>Cards and supplies as the windows show them: as on the table, and small.</summary>
internal static class HeldThings
{
    private static readonly Color Bad = Color.Hex("E0283C");

    public static Color Good { get; } = Color.Hex("2FA84F");

    public static Color Oxygen { get; } = Color.Hex("2690E4");

    public static Color MuchOxygen { get; } = Color.Hex("1554B8");

    /// <summary>The parts of the track, from the base on: their supplies, and the sign on these.</summary>
    public static IReadOnlyList<(Color Body, Color Sign, Sprite Shape)> Areas { get; } =
    [
        (Color.Hex("5FD0E8"), Color.Hex("FFFFFF"), TessalySigns.Round),
        (Color.Hex("FFD21F"), Color.Hex("F07800"), Signs.Shape(3)),
        (Color.Hex("FFF3DC"), Color.Hex("D8402E"), Signs.Shape(4)),
    ];

    /// <summary>Fills a box with everything that can be shown in it; the window shows one of them.</summary>
    public static SceneObject WithThing(this SceneObject box, Vector2 size)
    {
        var card = box.Box("Card", Build.Middle, default, size);
        card.Cover("Edge").With(Build.Flat(Palette.Paper, size.X * 0.18f));
        card.Cover("Plate", MathF.Max(1.2f, size.X * 0.06f)).With(Build.Flat(Oxygen, size.X * 0.13f)).With(new VelkImage());
        card.Text("Number", size.Y * 0.62f, Palette.Paper, Build.Middle, default, size);
        var chip = box.Box("Supply", Build.Middle, default, new(size.X));
        chip.Picture("Edge", Signs.Shape(6), Build.Middle, default, new(size.X * 1.16f), Palette.Ink);
        chip.Picture("Body", Signs.Shape(6), Build.Middle, default, new(size.X * 1.02f));
        chip.Picture("Sign", null, Build.Middle, default, new(size.X * 0.52f));
        AddFace("Good", Signs.Check, Good);
        AddFace("Bad", Signs.Close, Bad);
        var chosen = box.Cover("Chosen", -1.5f).With(new Panel { Hollow = true, RimWidth = size.X * 0.09f, RimColor = Palette.Paper, Radius = size.X * 0.22f });
        chosen.Box("Badge", Vector2.One, new(size.X * 0.12f), new(size.X * 0.5f)).With(Build.Flat(Palette.Paper))
            .Picture("Arrows", TessalySigns.Swap, Build.Middle, default, new(size.X * 0.4f), Palette.Blue.Lower);
        chosen.Hidden();
        return box;

        void AddFace(string name, Sprite sign, Color color) => chip.Box(name, Build.Middle, default, new(size.X * 0.66f)).With(Build.Flat(color))
            .Picture("Mark", sign, Build.Middle, default, new(size.X * 0.5f));
    }
}
