/*
 * Offers an online game with anybody or with friends; both choices open a further menu and none
 * asks for a room yet.
 */
namespace Ui.Window.TitleMenu;

/// <summary>With anybody, or with friends.</summary>
public sealed class ModeSelectOnlineWindow(ITitleModel model, ModeSelectOnlineState state) : ChoiceMenuWindow(model)
{
    protected override UiText Title => UiText.ModeOnline;

    /// <summary>
    /// Only an explicit false starts on friends; null starts on the public game.
    /// </summary>
    protected override int Start => state.DefaultIsPublic == false ? 1 : 0;

    protected override IEnumerable<(string Label, Func<Task> Press)> Choices(ICategoryTranslator<UiText> translator) =>
    [
        (translator.Get(UiText.RoomPublic), () => Open(new PublicMatchingState())),
        (translator.Get(UiText.RoomPrivate), () => Open(new EnterCodeState(PlayMode.Online))),
    ];
}
