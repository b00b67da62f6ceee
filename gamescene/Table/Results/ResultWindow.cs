using Ui.Text;

namespace GameScene;

/// <summary>A player's place at the end.</summary>
/// <param name="Score">As it is shown.</param>
/// <param name="HasCrown">Only the first have one, and only if they have won anything.</param>
/// <param name="Piece">The colour of the player's piece, where there is one.</param>
public sealed record ResultRow(IPlayer Player, int Rank, string Score, bool HasCrown, Color? Piece = null);

/// <summary>Who has to close a result, and who has.</summary>
/// <param name="Closed">The users who have, in the whole room.</param>
/// <param name="NeedClose">This device's user is asked at all.</param>
/// <param name="CountdownFinished">From then on nobody waits for this device.</param>
/// <param name="Close">Tells the others; called once.</param>
public sealed record ResultClosing(
    ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose, ReadOnlyReactiveProperty<bool> CountdownFinished, Action Close);

/// <summary>The end of a game: the players by their places. Everybody says when they have seen enough.</summary>
/// <param name="rows">The best first.</param>
/// <param name="shown">Heard when all rows are there.</param>
public class ResultWindow<TUi>(ILobbyModel model, IReadOnlyList<ResultRow> rows, ResultClosing closing, Se shown)
    : DisposableDisposer, IWindowView<TUi, UiText>, INoBarrier
    where TUi : ResultUiElements, IWindowUiElements
{
    private readonly ReactiveProperty<int[]> closedByLocal = new([]);
    private readonly List<(int Rank, RectTransform Row)> playerElements = [];
    private readonly Dictionary<IPlayer, ChatBalloonUiElements> balloons = [];
    private readonly Subject<Unit> pressedEarly = new();
    private TUi ui = null!;
    private bool isClosed;

    /// <summary>Until the rows go: the winners' rows pulse for as long as they can be seen.</summary>
    private CancellationTokenSource? showing;

    /// <summary>Beside the rows: what people say about the end.</summary>
    public IReadOnlyDictionary<IPlayer, ChatBalloonUiElements> Balloons => balloons;

    protected TUi Ui => ui;

    /// <summary>
    /// Whoever presses while the last sound is heard needn't wait; the sound goes on. A friend who does the same a moment later closes nothing.
    /// </summary>
    protected Observable<Unit> Enough => AnyPress.ObserveTouch().Merge(pressedEarly).Do(static _ => Core.Host.Presses.NoteMove());

    /// <summary>Or only a round.</summary>
    protected virtual bool IsGameOver => true;

    /// <summary>The music steps back for the last sound, and the button waits until that has been heard, or until somebody presses.</summary>
    protected virtual bool EndsWithFanfare => false;

    public virtual Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<UiText> text)
    {
        this.ui = ui;
        using (var places = ui.Players.Edit())
        {
            foreach (var row in rows)
                Fill(places.Create(), row);
        }
        ui.Winner.Text = GetHeading(text);
        if (ui.WinnerReason is { } reason)
        {
            reason.Text = GetReason();
            reason.Object.Parent!.Active = reason.Text.Length > 0;
            ui.Winner.Object.Rect.AnchoredPosition = new Vector2(0, reason.Text.Length > 0 ? ResultLayout.ReasonHeight : 0);
        }
        ui.Back.OnClickEvent(model, Se.Submit, async () =>
        {
            if (!ResultWindowUtil.IsConfirmed(closedByLocal, rows.Select(row => row.Player), model.UserId))
                return;
            await Frame.Delay(0.1);
            Close();
        });
        ui.Back.Text = text.Get(UiText.ButtonOk);
        ui.Back.Set(UiControlInput.Submit, alwaysShow: true);
        ui.Back.SetActive(false);
        if (closing.NeedClose)
            closing.CountdownFinished.Where(isOver => isOver).Subscribe(_ => Close()).AddTo(this);

        var receiver = new MenuEventReceiver(model, window);
        ResultWindowUtil.UpdateMenuEventReceiver(
            receiver, ui.Back, closedByLocal, closing.NeedClose, rows.Select(row => row.Player), model.UserId,
            pressedEarly: () => pressedEarly.OnNext(Unit.Default));
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>The last place comes first, the winner at the end; only then it can be closed.</summary>
    public async Task Show(CancellationToken cancellationToken, SkipToken skipToken)
    {
        showing = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        var button = new AnimationUiElements(ui.Back);
        var winner = ui.Winner.Object.PopIn(0.5f, Ease.OutBack, cancellationToken, skipToken);
        CommonUiAnimation.ResetButtons(button);
        await Reveal([.. playerElements.AsEnumerable().Reverse()], showing.Token, skipToken);
        await winner;
        ui.Back.SetActive(closing.NeedClose && !isClosed);
        await CommonUiAnimation.ShowButtons(button, skipToken, cancellationToken);
    }

    /// <summary>The rows go as they stand, from the first.</summary>
    public Task Hide(CancellationToken cancellationToken, SkipToken skipToken)
    {
        showing?.Cancel();
        return Task.WhenAll(playerElements.Select(async (place, i) =>
        {
            await Tween.Wait(i * 0.1f, cancellationToken, skipToken);
            await place.Row.ScaleTo(0, 0.4f, Ease.InBack, cancellationToken, skipToken);
        }).ToArray());
    }

    /// <summary>Lets the rows appear, which come in the order in which they are to be seen.</summary>
    protected virtual Task Reveal(
        IReadOnlyList<(int Rank, RectTransform Row)> places, CancellationToken cancellationToken, SkipToken skipToken) => EndsWithFanfare
        ? UiAnimation.ResultWindowAnimation2(places, shown, IsGameOver, Enough, cancellationToken, skipToken)
        : UiAnimation.ResultWindowAnimation(places, shown, IsGameOver, cancellationToken, skipToken);

    /// <summary>Above the list: who has won.</summary>
    protected virtual string GetHeading(ICategoryTranslator<UiText> text)
    {
        string[] winners = [.. rows.Where(row => row.HasCrown).Select(row => $"{row.Player.Name}")];
        return winners.Length == 0
            ? text.Get(UiText.InGameNobodyWins)
            : text.Get(winners.Length > 1 ? UiText.InGameWinTogether : UiText.InGameWins, text.List(winners));
    }

    /// <summary>Below the heading, if the layout has a place for it; empty where there is nothing to say.</summary>
    protected virtual string GetReason() => "";

    protected virtual void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        var player = row.Player;
        ResultWindowUtil.SetupCheckMark(model, player, place.RectTransform, place.Check.Root, closing.Closed, closedByLocal);
        place.Icon.Icon = UserIcon.Get(player.Icon, row.Piece is { } piece ? PieceColors.ToColor32(piece) : player.Color);
        (place.Rank.Text, place.Score.Text, place.Name.Text) = ($"{row.Rank}", row.Score, $"{player.Name}");
        (place.Crown.Active, place.Self.Active) = (row.HasCrown, player.IsOwnAlone(model));
        playerElements.Add((row.Rank, place.RectTransform));
        place.ChatBalloon.Pivot = ChatBalloonPivot.Right;
        balloons[player] = place.ChatBalloon;
    }

    /// <summary>Once, whoever or whatever asks for it.</summary>
    private void Close()
    {
        if (isClosed)
            return;
        isClosed = true;
        closing.Close();
        ui.Back.SetActive(false);
    }
}
