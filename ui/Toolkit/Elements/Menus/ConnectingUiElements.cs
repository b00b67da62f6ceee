namespace Ui.UiElements;

/// <summary>The way out while the program looks for others.</summary>
public sealed class ConnectingUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Connecting";

    public string Address => StaticAddress;

    public KeymapTextButtonUiElements Cancel { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Cancel = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    }
}
