/*
 * Ties the cover "Disabled", which has a label of its own, to Interactable: setting false shows
 * it, setting true hides it.
 */
namespace Ui.UiElements;

/// <summary>A text button under a cover while it can't be pressed.</summary>
public sealed class DisableableTextButtonUiElements(UiMapper mapper) : TextButtonUiElements(mapper)
{
    public SceneObject Disabled { get; } = mapper.Get("Disabled").Hidden();
    public VelkText DisabledTextObject { get; } = mapper.Get<VelkText>("Disabled/Text");

    public string DisabledText
    {
        set => DisabledTextObject.Text = value;
    }

    /// <summary>
    /// Only the setter is overridden; reading still asks the button itself.
    /// </summary>
    public override bool Interactable
    {
        set
        {
            base.Interactable = value;
            Disabled.Active = !value;
        }
    }
}
