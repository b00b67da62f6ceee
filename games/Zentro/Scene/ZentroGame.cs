using GameScene.Zentro.Window;

namespace GameScene.Zentro;

/// <summary>Six animal companies, and everybody owns a few shares: who has the most of one is paid by the others.</summary>
public sealed class ZentroGame() : Game<IGameInputEvent>(GameTitle.Zentro)
{
    public override void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.Address, InGameLayout.Make);
        WindowLayouts.Add(ZentroResultUiElements.Address, ZentroResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
