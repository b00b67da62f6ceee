using R3;

namespace Ui.UiElements;

/// <summary>A key beside something else.</summary>
public sealed class KeymapUiElements : ElementSet
{
    private readonly ReactiveProperty<bool> active = new(true);

    public VelkImage Image { get; private set; } = null!;

    /// <summary>Off hides the key whatever players use.</summary>
    public bool Active
    {
        set => active.Value = value;
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Image = mapper.Get<VelkImage>("Image");
    }

    public void SetActive(bool shown) => Root.Active = shown;
}
