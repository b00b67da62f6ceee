namespace GameScene.Ruskle.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class RuskleWindows(
    Match match, ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, BrushColor> colors, TitleMaster words,
    SharedPicture picture, Texture crayon)
    : GameWindows(model)
{
    private IDisposable following = Disposable.Empty;

    public InGameWindow InGame { get; } = new(model, chatModel, match.Seats, colors, words, new Sprite(crayon));

    public CanvasWindow Canvas { get; } = new(picture, crayon, match.Seats.Count);

    /// <summary>There while it is chosen what to draw.</summary>
    public CategoryVoteWindow? Categories { get; private set; }

    /// <summary>There while the impostor answers.</summary>
    public TitleVoteWindow? Titles { get; private set; }

    public async Task Open(ITransition transition)
    {
        await Preload(
            InGameUiElements.Address, CanvasUiElements.Address, CategoryVoteUiElements.Address, IntroUiElements.Address,
            TitleVoteUiElements.Address, RuskleResultUiElements.Address);
        await Open(Canvas, ResultLayer);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: false, TimeUiElements.CountdownRedNormal);
    }

    /// <summary>From now on it is somebody's turn.</summary>
    public void FollowTurns() => following = InGame.Line.Follow(match).AddTo(this);

    public async Task<CategoryVoteWindow> OpenCategories(CancellationToken cancellationToken) =>
        Categories = await Open(new CategoryVoteWindow(Model, words, match.MyPlayerIds.Count > 1), ResultLayer, cancellationToken);

    public async Task<TitleVoteWindow> OpenTitles(CancellationToken cancellationToken) =>
        Titles = await Open(new TitleVoteWindow(Model, words), ResultLayer, cancellationToken);

    /// <summary>Everybody at this device learns what they may know.</summary>
    public async Task ShowRoles(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var window = await Model.OpenWhenPossible(
            new IntroWindow(Model, match.Seats, words, Time, InGame.Line, match.SimulatedSeconds), ResultLayer, cancellationToken);
        try
        {
            Player[] here = [.. board.PlayerOrder.Where(player => match.IsHere(player.Id))];

            // On one device nobody else waits.
            var secondsToCall = match.Model.PlayMode == PlayMode.Offline ? 0 : match.TimeLimit;
            await window.View.Show(board, here, secondsToCall, cancellationToken, skipToken);
        }
        finally
        {
            if (!window.Root.IsDestroyed)
                window.CloseImmediate();
        }
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    public async Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // The marks at the seats say for whom everybody waits.
        following.Dispose();
        InGame.Line.Hide();
        var closing = new ResultClosing(result.Closed, result.NeedClose, Time.CountdownFinished, match.Answer);
        var window = await Open(
            new ResultWindow(Model, chatModel, result.Board, match.Seats, words, closing), ResultLayer, cancellationToken);
        await Task.WhenAll(
            window.Show(cancellationToken, skipToken),
            InGame.ShowResult(result.Board, result.Closed, window.ClosedByLocal, cancellationToken, skipToken));
    }
}
