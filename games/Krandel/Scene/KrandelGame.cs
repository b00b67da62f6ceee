using GameScene.Krandel.Window;

namespace GameScene.Krandel;

/// <summary>A hidden card, a few coins, and a Krandel card that lifts the lowest above all others.</summary>
public sealed class KrandelGame() : Game<IGameInputEvent>(GameTitle.Krandel)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(KrandelResultUiElements.Address, ResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
