/*
 * Binds one row of the mute list, with the button as its sole target for selection.
 */
namespace Ui.UiElements;

/// <summary>Somebody who can be muted.</summary>
public sealed class ChatMutePlayerUiElements(UiMapper mapper) : RowElementSet(mapper), ISelectableListElement
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>("Button");
    public VelkText Name { get; } = mapper.Get<VelkText>("Button/Text");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    /// <summary>
    /// Live and Mute lie on the same spot, and this class doesn't switch them: who fills the row
    /// must show one and hide the other.
    /// </summary>
    public SceneObject Live { get; } = mapper.Get("Live");
    public SceneObject Mute { get; } = mapper.Get("Mute");

    public VelkSelectable[] GetSelectables() => [Button];
}
