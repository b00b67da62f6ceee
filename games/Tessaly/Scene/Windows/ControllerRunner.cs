namespace GameScene.Tessaly;

/// <summary>Asks the explorers of this device; who doesn't answer in time changes as little as possible.</summary>
public sealed class ControllerRunner : ControllerRunner<IGameInputEvent, IGameViewEvent>
{
    private readonly UserId userId;
    private readonly Board board;
    private readonly Questions questions;
    private readonly ActionQuestion actions;
    private readonly LandingQuestion landing;
    /// <summary>
    /// Also part of the signal given to the base class: while this is true, a finished countdown
    /// counts as not over.
    /// </summary>
    private readonly ReactiveProperty<bool> isLanding;

    public ControllerRunner(Match match, Window.TessalyWindows windows, ILobbyModel model)
        : this(match, windows, model, new ReactiveProperty<bool>(false))
    {
    }

    /// <summary>
    /// The property has to exist before the base call, which builds its signal from it, and is kept
    /// as a field too. Hence the public constructor creates it and passes it on.
    /// </summary>
    private ControllerRunner(Match match, Window.TessalyWindows windows, ILobbyModel model, ReactiveProperty<bool> isLanding)
        : base(match, windows.Time.CountdownFinished.CombineLatest(isLanding, (isOver, landing) => isOver && !landing).ToReadOnlyReactiveProperty())
    {
        (userId, board, this.isLanding) = (match.Model.UserId, match.Board, isLanding);
        questions = new Questions(match, windows, Tell);
        actions = new ActionQuestion(match, windows.InGame, model, Tell);
        landing = new LandingQuestion(match, windows, model);

        void Tell(IGameViewTemporaryEvent thought) => Pass(new InputViewTemporaryEvent(thought));
    }

    protected override async Task<IGameInputEvent?> Ask(Decision decision, CancellationToken cancellationToken)
    {
        // The time of one who lands is over for that one only.
        isLanding.Value = decision.Users.Count > 0 && !board.IsEndingPhase;
        if (board.IsEndingPhase)
            return null;
        if (isLanding.Value)
        {
            // Nothing is chosen in a landing, so one event with the user's id follows after all
            // have had their turn.
            await landing.Ask(cancellationToken);
            return new InputPutMyPlayerObject(userId);
        }
        // A phase without an arm of its own ends up at replenishing oxygen.
        return await (board.Phase switch
        {
            Phase.AssignRole => questions.ChooseRole(cancellationToken),
            Phase.DecidePlayerOrder => questions.ChooseOrder(cancellationToken),
            Phase.MoveRobot => questions.MoveRobot(cancellationToken),
            Phase.ConsumeOxygen => questions.RollDice(cancellationToken),
            Phase.ReRollDice => questions.ReRollDice(cancellationToken),
            Phase.TakeAction => actions.Ask(cancellationToken),
            _ => questions.ReplenishOxygen(cancellationToken),
        });
    }

    /// <summary>
    /// Has to test in the same order as Ask: the ending first, then the landing, then the phase.
    /// Null means that there is nothing to send.
    /// </summary>
    protected override IGameInputEvent? Standard(Decision decision) => board.IsEndingPhase ? null
        : decision.Users.Count > 0 ? new InputPutMyPlayerObject(userId)
        : MinimalMove.Of(board);

    /// <summary>Who only lets others choose first is asked again.</summary>
    protected override bool IsDecidedByGame(IGameInputEvent standard) => standard is not InputAssignRole { Role: null };
}
