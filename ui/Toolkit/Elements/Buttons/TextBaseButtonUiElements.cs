namespace Ui.UiElements;

/// <summary>A text button whose plate takes other colours.</summary>
public sealed class TextBaseButtonUiElements : ButtonUiElements, ITextButtonUiElements
{
    public VelkText TextObject { get; private set; } = null!;
    public VelkImage BaseObject { get; private set; } = null!;

    public string Text
    {
        set => TextObject.Text = value;
    }

    public Color BaseColor
    {
        set => BaseObject.Color = value;
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        TextObject = mapper.Get<VelkText>("./Text");
        BaseObject = mapper.Get<VelkImage>("./Base");
    }
}
