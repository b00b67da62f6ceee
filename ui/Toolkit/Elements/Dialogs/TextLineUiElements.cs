namespace Ui.UiElements;

/// <summary>One line.</summary>
public sealed class TextLineUiElements : ElementSet
{
    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>();
    }
}
