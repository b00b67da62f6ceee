/*
 * Plugs this game into the common frame of the games: Provide registers its assets and window
 * layouts, and the two Create methods build the match and the main flow from the setup.
 */
using GameScene.Tessaly.Window;

namespace GameScene.Tessaly;

/// <summary>Explorers, supplies, and air that they share.</summary>
public sealed class TessalyGame() : Game<IGameInputEvent>(GameTitle.Tessaly)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        // A layout is found by its address, so each Make has to stand with the address of the
        // elements that it builds.
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(CrewUiElements.Address, CrewLayout.Make);
        WindowLayouts.Add(HelpUiElements.Address, HelpLayout.Make);
        WindowLayouts.Add(TessalyResultUiElements.Address, TessalyResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
