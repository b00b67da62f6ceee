namespace Ui.UiElements;

public class TextButtonUiElements : ButtonUiElements, ITextButtonUiElements
{
    public VelkText TextObject { get; private set; } = null!;

    public string Text
    {
        set => TextObject.Text = value;
    }

    public Color TextColor
    {
        set => TextObject.Color = value;
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        TextObject = mapper.Get<VelkText>("./Text");
    }
}
