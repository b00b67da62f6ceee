/*
 * Entry point of the game: Provide registers assets and window layouts under their addresses, and
 * the two factories make either a bare match or a flow with a table.
 */
using GameScene.Oskary.Window;

namespace GameScene.Oskary;

/// <summary>Three suspects, one criminal, and everybody has seen something else.</summary>
public sealed class OskaryGame() : Game<IGameInputEvent>(GameTitle.Oskary)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        // Make is passed and not called here, so registering builds no window.
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(RoundResultUiElements.Address, RoundResultLayout.Make);
        WindowLayouts.Add(OskaryResultUiElements.Address, ResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    /// <summary>
    /// Takes no model or connections; MainFlow receives those later, when its own CreateMatch is
    /// called.
    /// </summary>
    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
