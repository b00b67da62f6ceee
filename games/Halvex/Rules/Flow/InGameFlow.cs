/*
 * Drives the board through its rounds and publishes an event after each change, so that listeners
 * read a board that is already up to date. A round waits for all orientation choices, then runs
 * turns while the board stays in the Play phase, and the board's phase alone ends both loops.
 * During a turn match.Turn holds what is being tried out, while the board changes only when the
 * finished move arrives.
 */
namespace GameScene.Halvex;

/// <summary>One game from the first round to the closed result.</summary>
public sealed class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;

    /// <summary>
    /// In play each ThinkActionType proposes a move, and Distinct drops those that several types
    /// agree on. In other phases the two choices are to keep or to turn the hand.
    /// </summary>
    public override IEnumerable<IGameInputEvent> ChoicesOf(PlayerId seat) => board.Phase == Phase.Play
        ? Enum.GetValues<ThinkActionType>().Select(type => QuickNpc.ThinkAction(board, type)).Distinct()
            .Select(move => new InputMove(seat, move))
        : [new InputChangeCardsOrientation(seat, false), new InputChangeCardsOrientation(seat, true)];

    /// <summary>Tries out what leads to the move.</summary>
    public override async Task ActOut(IGameInputEvent choice, CancellationToken cancellationToken)
    {
        if (choice is not InputMove { Player: var player, Move: { } move } || match.Turn is not { } turn)
            return;
        // The last step is left out because the move itself, sent separately, completes the turn.
        // The event skips this member, so the step is also applied here through Try.
        foreach (var (action, _) in turn.StepsTo(move).SkipLast(1))
        {
            match.Try(player, action);
            match.InputEvents.QueueWithoutLocal(new InputViewTemporaryEvent(new UpdateTurnState(player, action)));
            await Frame.Delay(match.SimulatedSeconds.GetValueOrDefault() / 2, cancellationToken);
        }
    }

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        while (board.Phase != Phase.GameResult)
            await FlowRound();
        await CloseByEveryone(
            async (closed, needClose) =>
            {
                await Publish(new ShowGameResult(board, closed, needClose));
                CloseForGhost(ghost => new InputResultClose(ghost));
            },
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    /// <summary>What somebody at this device tries out has been seen here already.</summary>
    protected override bool Fits(IGameViewEvent passing) => passing switch
    {
        UpdateTurnState update => !match.IsHere(update.Player),
        PreviewOrientation => board.Phase == Phase.ChangeCardsOrientation,
        _ => true,
    };

    private async Task FlowRound()
    {
        board.SetUpRound();
        await Publish(new RoundStart(board));
        await Publish(new ChangeCardsOrientationStart(board));
        // The board enters Play when the last player has decided; without that the turn loop below
        // would not run.
        await WaitForAll<InputChangeCardsOrientation>(
            [.. board.PlayerOrder.Select(player => player.Id)],
            choice => board.ChangeCardsOrientation(choice.Player, choice.ChangeOrientation),
            choice => Publish(new ChangeCardsOrientation(choice.Player, board, choice.ChangeOrientation)));
        await Publish(new ChangeCardsOrientationResult(board));
        while (board.Phase == Phase.Play)
            await FlowTurn(board.TurnPlayer.Id);
        board.RoundResult();
        // The phase is GameResult only after the last round, so achievements are decided once, and
        // before the result is published.
        if (board.Phase == Phase.GameResult)
            match.Decide<HalvexPlayRecord>(match.Count, board.GetAchievements);
        await Publish(new RoundResult(board));
    }

    private async Task FlowTurn(PlayerId player)
    {
        // Must be set before TurnStart goes out, since Try ignores every step while there is no
        // turn.
        match.Turn = TurnState.Begin(board);
        await Publish(new TurnStart(player, board));
        var (_, move) = await Wait<InputMove>(player, input => board.Do(input.Player, input.Move));
        await Publish(new TurnAction(player, board, move!));
        // Cleared only after TurnAction, whose listeners can still see the tried steps; from here
        // on late ones are ignored.
        match.Turn = null;
        await Publish(new TurnEnd(player, board));
    }
}
