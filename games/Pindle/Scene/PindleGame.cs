/*
 * Ties Pindle into the shared game framework: it registers the assets and window layouts, then
 * makes a match or the flow that shows one, both from the same setup.
 */
using GameScene.Pindle.Window;

namespace GameScene.Pindle;

/// <summary>One lays a face, and the others guess what it feels.</summary>
public sealed class PindleGame() : Game<IGameInputEvent>(GameTitle.Pindle)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        // Each layout is registered under the address held by its own elements class.
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(PindleRoundResultUiElements.Address, PindleRoundResultLayout.Make);
        WindowLayouts.Add(PindleResultUiElements.Address, PindleResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
