/*
 * Plugs Halvex into the common game framework: it registers the assets and window layouts under
 * their addresses, and makes either a match alone or a whole flow around one.
 */
using GameScene.Halvex.Window;

namespace GameScene.Halvex;

/// <summary>A hand that nobody may sort, and one card that makes it a show.</summary>
public sealed class HalvexGame() : Game<IGameInputEvent>(GameTitle.Halvex)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        // Each layout is tied to the address of the elements it makes, so both must belong to the
        // same window.
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(HalvexResultUiElements.Address, HalvexResultLayout.Make);
        WindowLayouts.Add(HalvexRoundResultUiElements.Address, RoundResultLayout.Make);
        WindowLayouts.Add(HelpUiElements.Address, HelpLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
