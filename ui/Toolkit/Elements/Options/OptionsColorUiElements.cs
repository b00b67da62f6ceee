namespace Ui.UiElements;

/// <summary>A colour to choose.</summary>
public sealed class OptionsColorUiElements : ButtonRowElementSet
{
    public VelkImage Fill { get; private set; } = null!;
    public SceneObject Active { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Fill = mapper.Get<VelkImage>("Fill");
        Active = mapper.Get("Active");
    }
}
