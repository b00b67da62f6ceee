namespace GameScene.Tessaly;

/// <summary>Stands in for somebody who has left. Computers don't play this game: their seats are played by people.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    protected override Task<IGameInputEvent> Think(CancellationToken cancellationToken) => Task.FromResult(QuickThink());

    protected override IGameInputEvent QuickThink() => MinimalMove.Of(match.Board);
}
