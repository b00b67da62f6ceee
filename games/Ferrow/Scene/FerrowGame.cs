/*
 * Ties Ferrow to the program around it: Provide registers its assets and window layouts by
 * address, and the two Create methods make a match or the flow that shows one. MainFlow builds its
 * own Match from the same kinds of arguments.
 */
using GameScene.Ferrow.Window;

namespace GameScene.Ferrow;

/// <summary>Nine tiles with two sides each, one pattern, and everybody flips at once.</summary>
public sealed class FerrowGame() : Game<IGameInputEvent>(GameTitle.Ferrow)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(FerrowResultUiElements.Address, FerrowResultLayout.Make);
        WindowLayouts.Add(TimeAttackResultUiElements.Address, FerrowResultLayout.MakeTimeAttack);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
