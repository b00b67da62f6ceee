namespace Ui.UiElements;

/// <summary>A line that comes and goes.</summary>
public sealed class AlertUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Alert";

    public string Address => StaticAddress;

    public VelkText Text { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>("Text");
    }
}
