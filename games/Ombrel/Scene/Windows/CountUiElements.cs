namespace GameScene.Ombrel;

/// <summary>How many stones a player has bid.</summary>
public sealed class CountUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Value { get; } = mapper.Get<VelkText>("Text");

    /// <summary>Shows a number, or a word in smaller letters.</summary>
    public void Fill(string text, bool isNumber)
    {
        (Value.FontSize, Value.LayoutRect.Size, Value.Color) = (isNumber ? 22 : 14, new(isNumber ? 34 : 90, 30), Palette.Paper);
        Value.Text = text;
        (LayoutRect.Size, Root.Active) = (isNumber ? new(38) : new(Value.PreferredWidth + 22, 28), true);
    }
}
