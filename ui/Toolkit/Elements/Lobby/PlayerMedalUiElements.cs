namespace Ui.UiElements;

/// <summary>A medal, won or not.</summary>
public sealed class PlayerMedalUiElements : ElementSet
{
    public VelkImage Owned { get; private set; } = null!;
    public VelkImage NotOwned { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Owned = mapper.Get<VelkImage>("Owned");
        NotOwned = mapper.Get<VelkImage>("Not Owned");
    }
}
