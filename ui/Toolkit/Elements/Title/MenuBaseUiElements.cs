namespace Ui.UiElements;

/// <summary>What frames the shelf of games.</summary>
public sealed class MenuBaseUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Menu Base";

    public string Address => StaticAddress;

    public VelkText Version { get; private set; } = null!;
    public LudaroLogoUiElements Logo { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Version = mapper.Get<VelkText>("Version");
        Logo = mapper.Child<LudaroLogoUiElements>("Logo Group");
    }
}
