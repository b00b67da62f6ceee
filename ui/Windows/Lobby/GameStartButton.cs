/*
 * Runs the start button of the lobby and the texts around it. Two reactive values drive the
 * display: rest, the seconds still to wait, and isPressed, which marks an accepted start. Both
 * also decide when GameStartHint may invite the host. A click leads through Start, which refuses
 * during the rest and leaves all other questions to GameStartCheck before the model begins the
 * game.
 */
namespace Ui.Window;

/// <summary>The host's button that begins the game. In public rooms it rests for a while after each game.</summary>
internal sealed class GameStartButton : DisposableDisposer
{
    private const int SecondsOfRest = 10;

    private readonly ILobbyModel model;
    private readonly ReactiveProperty<int> rest = new(0);
    private readonly ReactiveProperty<bool> isPressed = new(false);

    /// <param name="stay">Ends with the stay in the lobby.</param>
    public GameStartButton(ILobbyModel model, LobbyUiElements ui, ICategoryTranslator<UiText> texts, CancellationToken stay)
    {
        this.model = model;
        var isPublic = model.PlayMode == PlayMode.Online && model.RoomType.CurrentValue == RoomType.WithAnyone;
        // Rest runs up to its first await at once, so rest is already 10 when the subscription
        // below draws the button for the first time.
        if (isPublic && model.PlayCount > 0)
            Rest(ui.Root.Lifetime).Detach();
        model.IsHost.CombineLatest(rest, (isHost, seconds) => (isHost, seconds)).Subscribe(now =>
        {
            // Only the host sees the countdown. It has a text of its own for exactly one second,
            // and at 0 the normal label returns.
            var mustWait = now.isHost && now.seconds > 0;
            ui.Start.SetActive(now.isHost);
            ui.StartBase.Color = mustWait ? ColorPalette.DisabledButton : ColorPalette.ActiveButton;
            ui.Start.Text = mustWait
                ? texts.Get(now.seconds == 1 ? UiText.ButtonGameStartInterval1 : UiText.ButtonGameStartInterval2, now.seconds)
                : texts.Get(UiText.ButtonGameStart);
        }).AddTo(this);
        ui.Start.OnClickEvent(model, Se.Submit, () => Start(stay));
        TellWhoStarts(ui, texts);
        ui.GameStartAttention.Root.Active = isPublic;
        if (isPublic)
            GameStartHint.Follow(ui, model, isPressed.CombineLatest(rest, (pressed, seconds) => !pressed && seconds == 0), texts, this);
    }

    /// <summary>Below the buttons of those who can't.</summary>
    private void TellWhoStarts(LobbyUiElements ui, ICategoryTranslator<UiText> texts)
    {
        ui.WaitForHost.LayoutRect.Pivot = ui.Option.LayoutRect.Pivot;
        ui.WaitForHost.LayoutRect.AnchoredPosition = ui.Option.LayoutRect.AnchoredPosition;
        // The text stays empty for the host, and also while the host's id is not found among the
        // members.
        model.IsHost.CombineLatest(model.Host, model.Members, (isHost, host, members) =>
                isHost ? null : members.FirstOrDefault(member => member.Profile.UserId == host)?.Profile.Name.ToString())
            .DistinctUntilChanged()
            .Subscribe(host => ui.WaitForHost.Text = host == null ? "" : texts.Get(UiText.WaitForHost, host))
            .AddTo(this);
    }

    private async Task Rest(CancellationToken token)
    {
        // Counts from 10 to 1 with a second for each value and ends at 0, which frees the button.
        for (rest.Value = SecondsOfRest; rest.Value > 0; rest.Value--)
            await Frame.Delay(1, token);
    }

    private async Task Start(CancellationToken stay)
    {
        // The grey colour alone does not stop a click, so the rest is checked here. isPressed
        // follows only after a passed check: a refused start leaves the hint where it was.
        if (rest.Value > 0 || !await GameStartCheck.Pass(model))
            return;
        isPressed.Value = true;
        await model.GameStart(stay);
    }
}
