namespace GameScene.Oskary;

/// <summary>Plays a seat: a computer thinks, and for somebody who is away any suspect will do.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    protected override Task<IGameInputEvent> Think(CancellationToken cancellationToken) =>
        PlayOutNpc.Think(SendChat, Id, match.Board, cancellationToken);

    protected override IGameInputEvent QuickThink() => QuickActionNpc.Action(Id, match.Board);
}
