namespace Ui.UiElements;

/// <summary>The title of a window.</summary>
public sealed class TitleComponentUiElements : ElementSet
{
    public VelkText TitleText { get; private set; } = null!;

    public string Text
    {
        set => TitleText.Text = value;
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        TitleText = mapper.Get<VelkText>("./Text");
    }
}
