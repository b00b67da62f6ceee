/*
 * Ties the game into the host program: it makes the assets and window layouts findable by address,
 * and creates the match and the main flow from the setup it is given.
 */
using GameScene.Morvane.Window;

namespace GameScene.Morvane;

/// <summary>Divers, treasures, and air that they share.</summary>
public sealed class MorvaneGame() : Game<IGameInputEvent>(GameTitle.Morvane)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(DropChipUiElements.Address, DropChipLayout.Make);
        // Laid out in two steps on the same window: ResultLayout.Make runs first, and the reason
        // is added to its outcome.
        WindowLayouts.Add(MorvaneResultUiElements.Address, window =>
        {
            ResultLayout.Make(window);
            window.AddReason();
        });
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
