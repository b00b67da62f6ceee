/*
 * Chooses the moves of one seat from the match's live board. Each RoundStart begins a fresh
 * ActionRecorder, the moves taken afterwards are fed into it, and PlayOutNpc searches with that
 * record. QuickThink needs only the board and samples an allowed move.
 */
using R3;

namespace GameScene.Zentro;

/// <summary>Plays a seat; computers and those whose users are away are equally clever.</summary>
public sealed class NpcController : NpcController<IGameInputEvent, IGameViewEvent>
{
    private readonly Board board;
    /// <summary>
    /// Null until the first RoundStart: moves taken earlier go unrecorded, and Think must not run
    /// before it.
    /// </summary>
    private ActionRecorder? recorder;

    public NpcController(PlayerId id, Match match)
        : base(id, match)
    {
        board = match.Board;
        match.ViewEvents.Subscribe<RoundStart>((_, _) =>
        {
            recorder = new ActionRecorder(board);
            return Task.CompletedTask;
        }).AddTo(this);
        match.Taken.Subscribe(move => recorder?.Apply(board, move)).AddTo(this);
    }

    protected override IGameInputEvent QuickThink() => QuickActionNpc.Action(Id, board);

    protected override Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken) => Think(cancellationToken);

    protected override Task<IGameInputEvent> Think(CancellationToken cancellationToken) =>
        PlayOutNpc.PlayOut(board, recorder!, Id, cancellationToken);
}
