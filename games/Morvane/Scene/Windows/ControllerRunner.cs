/*
 * Turns a decision of the match into an input event, from a person at this device or without one.
 * Ask picks the question from the state of the board and has the UiController put it; Standard
 * works out an answer without asking anybody, and IsDecidedByGame sorts out the roll among such
 * answers. What a question publishes while it is open goes through one subject and leaves as an
 * input of its own.
 */
using GameScene.Morvane.Window;

namespace GameScene.Morvane;

/// <summary>Asks the divers of this device; who doesn't answer in time changes as little as possible.</summary>
public sealed class ControllerRunner : ControllerRunner<IGameInputEvent, IGameViewEvent>
{
    private readonly UserId userId;
    private readonly IReadOnlyBoard board;
    private readonly UiController uiController;
    private readonly Subject<IGameViewTemporaryEvent> passing = new();

    public ControllerRunner(Match match, InGameWindow window, ReadOnlyReactiveProperty<bool> countdownFinished)
        : base(match, countdownFinished)
    {
        (userId, board) = (match.Model.UserId, match.Board);
        uiController = new UiController(window, userId, match.MyPlayerIds);

        // Others see the dice being shaken.
        passing.Subscribe(temporary => Pass(new InputViewTemporaryEvent(temporary))).AddTo(this);
    }

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        // The result has a window of its own.
        if (board.GameFinished)
            return null;
        // Tested before the phase: a decision that names users is about placing an explorer,
        // whatever the phase says.
        if (decision.Users.Count > 0)
            return await uiController.PutMyExplorer(cancellationToken);
        return board.Phase switch
        {
            Phase.ChangeDirection => await uiController.ChangeDirection(board, passing.AsObserver(), cancellationToken),
            Phase.RollDiceAndMove => await uiController.RollDiceAndMove(board, passing.AsObserver(), cancellationToken),
            _ => await uiController.Search(board, cancellationToken),
        };
    }

    /// <summary>
    /// Takes its cases in the same order as Ask, so that both speak of the same decision.
    /// </summary>
    protected override IGameInputEvent? Standard(Decision decision) => board.GameFinished ? null
        : decision.Users.Count > 0 ? new InputPutMyExplorer(userId)
        : QuickActionNpc.Action(board.TurnPlayer, board);

    /// <summary>The dice decide for everybody.</summary>
    protected override bool IsDecidedByGame(IGameInputEvent standard) => standard is not InputRollDiceAndMove;
}
