/*
 * Connects Ombrel with the surrounding program: Provide registers its assets and the makers of its
 * two window layouts under their addresses, and the two Create methods make a new match and a new
 * flow for the setup of each game.
 */
using GameScene.Ombrel.Window;

namespace GameScene.Ombrel;

/// <summary>Everybody bids stones under cups, and the most stones win more stones.</summary>
public sealed class OmbrelGame() : Game<IGameInputEvent>(GameTitle.Ombrel)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(OmbrelResultUiElements.Address, OmbrelResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
