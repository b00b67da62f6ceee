/*
 * Binds one player button of the options, with the name, the avatar and the sign for a blocked
 * player.
 */
namespace Ui.UiElements;

/// <summary>Somebody who can be blocked.</summary>
public sealed class PlayerListUiElements(UiMapper mapper) : ButtonRowElementSet(mapper)
{
    public VelkText Name { get; } = mapper.Get<VelkText>("Text");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public SceneObject Blocked { get; } = mapper.Get("Blocked");
}
