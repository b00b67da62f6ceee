namespace GameScene.Pindle;

/// <summary>Six cards side by side at the lower edge.</summary>
internal static class CardLayout
{
    public const float Gap = 5;

    public const float Bottom = 5;

    /// <summary>Of the canvas: from there on there is room for two rows.</summary>
    public const float TallWindow = 1150;
    public const float TallScale = 1.8f;

    private const float Head = 28;
    private const float SmallHead = 20;

    public static Shade Plate { get; } = (Color.Hex("FFFDF6"), Color.Hex("F3EBDD"));

    /// <summary>From card to card, and from row to row, with the pictures of those who chose them.</summary>
    public static Vector2 TallStep => Size + new Vector2(Gap, Head);

    public static Vector2 Size { get; } = new(126, 66);

    public static void Make(SceneObject window)
    {
        var row = window.Box("Cards", new(0.5f, 0), new(0, Bottom), new(Constant.Options * (Size.X + Gap) - Gap, Size.Y))
            .With(new LayoutGroup { Axis = LayoutAxis.Horizontal, Spacing = Gap });
        var card = row.Press("Card", new(0, 0.5f), default, Size);
        card.Base("Base", Build.Plate(Plate, 12));

        // Frames of neighbours don't meet.
        card.Ring("Active", 12, -1);
        card.Text("Text", 13.5f, Palette.Ink, Build.Middle, new(0, 1), Size - new Vector2(12, 14)).AsPhrase();
        AddGallery(window);
        AddHeads("First Players", 0, Size.X, Head);
        AddHeads("Other Players", Head, Size.X - Head, SmallHead);
        var marker = window.Box("Title Marker", Build.Middle, default, new(132, 30)).Centered().With(Build.Plate(Palette.Orange));
        marker.Box("Tip", new(0.5f, 0), default, new(18)).With(new Image { Sprite = Signs.Tip, Color = Palette.Orange.Lower }).Rect.Pivot =
            new(0.5f, 0.94f);
        marker.Text("Text", 16, Palette.Paper, Build.Middle, default, new(116, 24));
        marker.Hidden();

        static void AddGallery(SceneObject window)
        {
            var size = new Vector2(124, 32);
            var card = window.Cover("Gallery").Box("Card", Build.Middle, default, size).With(new TallSize());
            card.Rect.Pivot = new(0.5f, 0.85f);
            card.Base("Base", Build.Plate(Plate, 10));
            card.Text("Text", 12, Palette.Ink, Build.Middle, new(12, 1), size - new Vector2(32, 4)).AsPhrase();
            card.Avatar("Avatar", new(0, 0.5f), new(-3, 0), 28);

            // On paper of its own, because the ground is as golden.
            card.Box("Crown", new(0, 1), new(-12, 13), new(20)).Centered().With(Build.Flat(Palette.Paper))
                .Picture("Sign", Signs.Crown, Build.Middle, default, new(15), SeatLayout.Gold.Lower);
        }

        void AddHeads(string name, float left, float width, float size) => card.Box(name, new(0, 1), new(left, size - 4), new(width, size))
            .Avatar("Player", Vector2.Zero, default, size);
    }
}
