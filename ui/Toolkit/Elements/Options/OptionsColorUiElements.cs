/*
 * Binds one colour button of the options: its fill and its mark of choice.
 */
namespace Ui.UiElements;

/// <summary>A colour to choose.</summary>
public sealed class OptionsColorUiElements(UiMapper mapper) : ButtonRowElementSet(mapper)
{
    public VelkImage Fill { get; } = mapper.Get<VelkImage>("Fill");
    public SceneObject Active { get; } = mapper.Get("Active");
}
