/*
 * Creates the windows of one match and opens them in order, then passes on what the table wants
 * shown. Open has to finish before the table uses the windows, since it loads the layouts and ties
 * the intro banner and the turn line to their sources. The Show methods for ways and searches take
 * the possible answers from the in-game window and put them up as labels; the matching Confirm
 * methods then name the labels that were chosen.
 */
namespace GameScene.Morvane.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class MorvaneWindows : GameWindows
{
    private readonly Match match;
    private readonly IChatModel chatModel;
    private readonly ChoiceLabels choices;

    public MorvaneWindows(Match match, ILobbyModel model, IChatModel chatModel)
        : base(model)
    {
        (this.match, this.chatModel) = (match, chatModel);
        InGame = new InGameWindow(model, chatModel, SkipOldQuestions(match));
        choices = new ChoiceLabels(InGame, match.IsHere);
    }

    public InGameWindow InGame { get; }

    public async Task Open(ITransition transition)
    {
        // All four layouts are loaded before the first window opens, even those for dropping chips
        // and for the result, which are needed only later.
        await Preload(
            InGameUiElements.Address, MorvaneResultUiElements.Address, DropChipUiElements.Address,
            IntroUiElements.Address);
        await Open(InGame);
        // The flag is true only if two or more players of the match sit at this device.
        var intro = await Open(new Ui.Window.IntroWindow(match.MyPlayerIds.Count > 1));
        // A reactive property hands its present value to a new subscriber, so a player called
        // before the intro was open is still shown.
        InGame.Called.Subscribe(intro.Show).AddTo(this);
        await OpenCommon(chatModel, transition, enableRound: true, TimeUiElements.CountdownRedNormal);
        InGame.Line.Follow(match).AddTo(this);
    }

    /// <summary>Shows everybody which ways the player can go.</summary>
    public Task ShowDirections(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken) =>
        choices.SetChoice(
            player.Id, [.. InGame.OnChangeDirectionChoice(board, player).Select(choice => choice.Text)], cancellationToken, skipToken);

    /// <summary>Shows which way the player looks now, and takes the others away.</summary>
    public Task ConfirmDirection(IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // LookForward does not tell which of the two forward labels was offered, so both are
        // named; the way back has only one.
        MorvaneText[] way = player.LookForward ? [MorvaneText.ButtonForwardFirst, MorvaneText.ButtonForward] : [MorvaneText.ButtonBack];
        return choices.DetectChoice(player.Id, way, cancellationToken, skipToken);
    }

    /// <summary>Shows everybody what the player can do on the space.</summary>
    public Task ShowSearches(IReadOnlyBoard board, IReadOnlyPlayer player, CancellationToken cancellationToken, SkipToken skipToken) =>
        choices.SetChoice(
            player.Id, [.. InGame.OnSearchChoice(board, player).Select(choice => choice.Text)], cancellationToken, skipToken);

    public Task ConfirmSearch(
        IReadOnlyPlayer player, SearchOperation operation, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Whatever is neither taking nor dropping counts as doing nothing.
        MorvaneText[] chosen = operation switch
        {
            SearchOperation.TakeChip => [MorvaneText.ButtonPickup],
            SearchOperation.DropChip => [MorvaneText.ButtonDrop],
            _ => [MorvaneText.ButtonNoop],
        };
        return choices.DetectChoice(player.Id, chosen, cancellationToken, skipToken);
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    public Task ShowResult(ShowGameResult result, CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, result.Board, match.Seats, closing, InGame.PieceColors),
        cancellationToken, skipToken, InGame.Seats);
}
