/*
 * Offers playing alone or together on one device. Playing alone asks for a room at once, while
 * playing together opens the choice of how many players first.
 */
namespace Ui.Window.TitleMenu;

/// <summary>Alone, or with others on this device.</summary>
public sealed class ModeSelectOfflineWindow(ITitleModel model, ModeSelectOfflineState state) : ChoiceMenuWindow(model)
{
    protected override UiText Title => UiText.ModeOffline;

    /// <summary>
    /// Only true puts the focus on the second row; null counts as alone.
    /// </summary>
    protected override int Start => state.DefaultMulti == true ? 1 : 0;

    protected override IEnumerable<(string Label, Func<Task> Press)> Choices(ICategoryTranslator<UiText> translator) =>
    [
        (translator.Get(UiText.SelectPlayerTypeSolo), PlayAlone),
        (translator.Get(UiText.SelectPlayerTypeTogether), () => Open(new PlayerSelectState(PlayMode.Offline))),
    ];

    /// <summary>Any controller will do.</summary>
    private Task PlayAlone()
    {
        // Overwrites the controllers that an earlier game together may have assigned.
        Static.Repository.Save(new ControllerMap(null, null));
        return Answer(new CreateOfflineRoomOperation([]));
    }
}
