/*
 * Connects the game to the shared framework: Provide registers the assets and the makers of two
 * window layouts, each under the address its elements class declares, and the factory methods
 * return a new Match or MainFlow per call.
 */
namespace GameScene.Tumbrix;

/// <summary>Planks, people and chests are piled on a raft, until it falls.</summary>
public sealed class TumbrixGame() : Game<IGameInputEvent>(GameTitle.Tumbrix)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(TumbrixResultUiElements.Address, TumbrixResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
