/*
 * Maps one row built by PlayerListLayout, including a nested layout for its medals. The right end
 * of the row has three alternatives, the type button, the fixed type and the notice, and the set
 * leaves the choice between them to its user.
 */
namespace Ui.UiElements;

/// <summary>A seat of the room.</summary>
public sealed class PlayerUiElements(UiMapper mapper) : RowElementSet(mapper)
{
    public VelkText Name { get; } = mapper.Get<VelkText>("Name/Text");
    public VelkImage Base { get; } = mapper.Get<VelkImage>("Name/Base");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public ChatBalloonUiElements ChatBalloon { get; } = mapper.Child<ChatBalloonUiElements>("Chat Message");
    /// <summary>
    /// Starts hidden, unlike the two type elements, so it has to be shown explicitly.
    /// </summary>
    public SceneObject NoGuestRoot { get; } = mapper.Get("No Guest");
    public VelkText NoGuestText { get; } = mapper.Get<VelkText>("No Guest/Text");
    public ActiveTextButtonUiElements TypeButton { get; } = mapper.Child<ActiveTextButtonUiElements>("Type Button");
    public VelkImage TypeButtonBase { get; } = mapper.Get<VelkImage>("Type Button/Base");
    public SceneObject FixedTypeRoot { get; } = mapper.Get("Type");
    public VelkText FixedTypeText { get; } = mapper.Get<VelkText>("Type/Text");
    public ActiveButtonUiElements KickButton { get; } = mapper.Child<ActiveButtonUiElements>("Kick Button");
    /// <summary>
    /// Repeats the medal inside this row, so each seat has its own medals.
    /// </summary>
    public UiLayout<PlayerMedalUiElements> Medals { get; } = mapper.Layout<PlayerMedalUiElements>(
        "Medals/Item", new HorizontalLayouter(mapper.Get<LayoutGroup>("Medals")));
}
