namespace GameScene.Tessaly;

/// <summary>Ends the turn of somebody who leaves in it; after that the host plays for them. Computers don't play this game.</summary>
public sealed class NpcController(PlayerId id, Match match) : NpcController<IGameInputEvent, IGameViewEvent>(id, match)
{
    protected override Task<IGameInputEvent> Think(CancellationToken cancellationToken) => Task.FromResult(QuickThink());

    protected override IGameInputEvent QuickThink() => MinimalMove.Of(match.Board);
}
