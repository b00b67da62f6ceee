namespace GameScene.Ruskle;

/// <summary>Plays as little as possible for somebody who is away. The game knows no computer players.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    /// <summary>No wish, no stroke, no suspicion and no idea.</summary>
    public static IGameInputEvent Pass(PlayerId id, Board board) => board.Phase switch
    {
        Phase.ChooseCategory => new InputChooseCategory(id, null),
        Phase.Drawing => new InputDraw(id, new LineStroke([])),
        Phase.Voting => new InputVote(id, null),
        Phase.AnswerTitle => new InputAnswerTitle(id, null),
        _ => throw new ArgumentOutOfRangeException(nameof(board), board.Phase, null),
    };

    protected override Task<IGameInputEvent> Think(CancellationToken cancellationToken) => Task.FromResult(QuickThink());

    protected override IGameInputEvent QuickThink() => Pass(Id, match.Board);
}
