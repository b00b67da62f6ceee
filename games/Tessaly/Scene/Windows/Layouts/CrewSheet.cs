namespace GameScene.Tessaly;

/// <summary>Keeps the choice of roles beside the seats. In a tall window, where these are larger, so is all that is said over the cards.</summary>
public sealed class CrewSheet : Component, IUpdate
{
    private const float Margin = 8;

    private readonly Dictionary<string, RectTransform> found = [];

    public void Update()
    {
        var isTall = ScreenUtility.IsTall;
        var (sheet, window) = (Object.Rect, Object.Parent!.Rect.Size);
        var (left, top, scale) = isTall ? (226, 62, 1.25f) : (184, 52, 1);
        sheet.LocalScale = new Vector3(scale);
        sheet.Size = (window - new Vector2(left + Margin, top + Margin)) / scale;
        sheet.AnchoredPosition = new Vector2(left - Margin, Margin - top) / 2;

        // Below each other where they don't fit side by side.
        var (mission, question, pass, cards) = isTall ? (86, 90, 116, 149) : (52, 57, 57, 87);
        Find("./Mission").SizeDelta = new(0, mission);
        Find("./Question").AnchoredPosition = new(4, -question);
        Find("./Pass").AnchoredPosition = new(-Find("./Pass").Size.X / 2, -pass - Find("./Pass").Size.Y / 2);
        Find("./Cards").Fill(top: cards);
    }

    private RectTransform Find(string name)
    {
        if (!found.TryGetValue(name, out var part))
            found.Add(name, part = Object.Find(name).Rect);
        return part;
    }
}
