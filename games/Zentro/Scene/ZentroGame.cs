using GameScene.Zentro.Window;
using Multiplay;

namespace GameScene.Zentro;

/// <summary>Six animal companies, and everybody owns a few shares: who has the most of one is paid by the others.</summary>
public sealed class ZentroGame : IGame
{
    public GameTitle Title => GameTitle.Zentro;

    public void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(ZentroResultUiElements.StaticAddress, ZentroResultLayout.Make);
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => SeatOrder.Shuffle(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(SeatOrder.Shuffle(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
