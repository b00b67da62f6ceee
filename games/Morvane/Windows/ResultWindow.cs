/*
 * Fills one row for each ranked player and lets this device's user confirm the result once.
 * LoadAsync has to run before Show: it stores the element set and fills playerElements, which Show
 * passes in reverse to the animation. A click on the button and the end of the countdown both lead
 * to Close, where the send flag lets only the first of them queue an InputResultClose.
 */
using Ui.Text;

namespace GameScene.Morvane.Window;

/// <summary>The end of a game: the players by their places. Everybody says when they have seen enough.</summary>
/// <param name="closed">Who has said so, in the whole room.</param>
/// <param name="needClose">This device's user is asked at all.</param>
/// <param name="countdownFinished">From then on nobody waits for this device.</param>
public sealed class ResultWindow(
    ILobbyModel model,
    IEventQueue<IGameInputEvent> inputEventQueue,
    IReadOnlyBoard board,
    IReadOnlyDictionary<PlayerId, IPlayer> playerIdToPlayer,
    ReadOnlyReactiveProperty<UserId[]> closed,
    bool needClose,
    ReadOnlyReactiveProperty<bool> countdownFinished)
    : DisposableDisposer, IWindowView<ResultUiElements, UiText>, INoBarrier
{
    /// <summary>
    /// Shared by the check marks of the rows and the menu receiver, so both work on the same local
    /// list.
    /// </summary>
    private readonly ReactiveProperty<int[]> closedByLocal = new([]);
    private readonly List<(int Rank, RectTransform Row)> playerElements = [];
    private ResultUiElements ui = null!;
    private bool send;

    public Task<IEventReceiver?> LoadAsync(IWindow window, ResultUiElements ui, ICategoryTranslator<UiText> text)
    {
        this.ui = ui;
        using (var rows = ui.Players.Edit())
        {
            // Each entry is a group of players who share a place, and the next group gets the next
            // number: after two players in place 1 comes place 2, not 3.
            foreach (var (place, players) in board.Ranking.Index())
            {
                foreach (var player in players)
                    Fill(rows.Create(), place + 1, player);
            }
        }
        ui.Back.OnClickEvent(model, Se.Submit, async () =>
        {
            await Frame.Delay(0.1);
            Close();
        });
        ui.Back.Text = text.Get(UiText.ButtonOk);
        ui.Back.Set(UiControlInput.Submit);
        ui.Back.SetActive(needClose);
        // A device that isn't asked must not queue a close when the countdown ends, so it doesn't
        // subscribe at all.
        if (needClose)
            countdownFinished.Where(isOver => isOver).Subscribe(_ => Close()).AddTo(this);

        var receiver = new MenuEventReceiver(model, window);
        // More than one player can match the user's id when guests play on this device; LocalIndex
        // tells them apart.
        int[] localIndexes = [.. playerIdToPlayer.Values.OfType<IUserOrGuestPlayer>()
            .Where(player => player.Id == model.UserId)
            .Select(player => player.LocalIndex)];
        ResultWindowUtil.UpdateMenuEventReceiver(receiver, ui.Back, closedByLocal, needClose, localIndexes);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>The last place comes first, the winner at the end.</summary>
    public async Task Show(CancellationToken cancellationToken, SkipToken skipToken)
    {
        var button = new AnimationUiElements(ui.Back);
        CommonUiAnimation.ResetButtons(button);
        await UiAnimation.ResultWindowAnimation(
            [.. playerElements.AsEnumerable().Reverse()], Se.MrvGameEnd, lastResult: true, cancellationToken, skipToken);
        await CommonUiAnimation.ShowButtons(button, skipToken, cancellationToken);
    }

    /// <summary>
    /// Needs an entry in playerIdToPlayer for each ranked player, as the lookup throws otherwise.
    /// First place alone doesn't earn the crown: if the best player has 0 points, nobody wears it.
    /// </summary>
    private void Fill(ResultPlayerUiElements row, int rank, IReadOnlyPlayer player)
    {
        var (profile, points) = (playerIdToPlayer[player.Id], player.GetScore().Point);
        ResultWindowUtil.SetupCheckMark(model, profile, row.RectTransform, row.Check.Root, closed, closedByLocal);
        row.Icon.Icon = UserIcon.Get(profile.Icon, profile.Color);
        (row.Rank.Text, row.Score.Text, row.Name.Text) = ($"{rank}", $"{points}", $"{profile.Name}");
        (row.Crown.Active, row.Self.Active) = (rank == 1 && points > 0, profile.IsOwnAlone(model));
        playerElements.Add((rank, row.RectTransform));
    }

    /// <summary>Once, whoever or whatever asks for it.</summary>
    private void Close()
    {
        // The countdown may end while a click still waits out its 0.1 seconds. Whichever gets here
        // second finds the flag set and leaves without queuing another event.
        if (send)
            return;
        send = true;
        inputEventQueue.Queue(new InputResultClose(model.UserId));
        ui.Back.SetActive(false);
    }
}
