/*
 * Registers the assets of the game and the layouts of its two windows, and creates the match and
 * the main flow on request; each call makes a new object, and nothing is kept here between calls.
 */
using GameScene.Glimmet.Window;

namespace GameScene.Glimmet;

/// <summary>Everybody hides lines in a picture, and all look for each other's.</summary>
public sealed class GlimmetGame() : Game<IGameInputEvent>(GameTitle.Glimmet)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(GlimmetResultUiElements.Address, GlimmetResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
