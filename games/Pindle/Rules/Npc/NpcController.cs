using VelkCore.Random;

namespace GameScene.Pindle;

/// <summary>Stands in for somebody who has left: leaves the face as it is, and guesses wrong. Computers don't play this game.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    /// <summary>Behind everybody who really guesses.</summary>
    public const int SlowestTime = 1_000_000;

    private readonly Board board = match.Board;

    /// <summary>A wrong card, as also for those whose time is over.</summary>
    public static CardId WrongCard(Board board) => board.Options.Where(card => card != board.CorrectCard).ToArray().Sample();

    protected override Task<IGameInputEvent> Think(CancellationToken cancellationToken) => ThinkForUser(cancellationToken);

    /// <summary>Whoever guesses while the face grows may still come back before it is done.</summary>
    protected override async Task<IGameInputEvent> ThinkForUser(CancellationToken cancellationToken)
    {
        if (board.FaceMaker.Id != Id)
            await Frame.Until(() => board.Phase == Phase.Guess, cancellationToken);
        return QuickThink();
    }

    protected override IGameInputEvent QuickThink() =>
        board.FaceMaker.Id == Id ? new InputMakeFaceFinish(Id) : new InputGuess(Id, WrongCard(board), SlowestTime);
}
