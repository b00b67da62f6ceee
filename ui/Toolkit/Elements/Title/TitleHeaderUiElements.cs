namespace Ui.UiElements;

/// <summary>Who is playing, above all menus.</summary>
public sealed class TitleHeaderUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Header";

    public string Address => StaticAddress;

    public ProfileUiElements Profile { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Profile = mapper.Child<ProfileUiElements>("Profile");
    }
}
