using GameScene.Ombrel.Window;
using Multiplay;

namespace GameScene.Ombrel;

/// <summary>Everybody bids stones under cups, and the most stones win more stones.</summary>
public sealed class OmbrelGame : IGame
{
    public GameTitle Title => GameTitle.Ombrel;

    public void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(OmbrelResultUiElements.StaticAddress, ResultLayout.Make);
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => SeatOrder.OfLobby(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(SeatOrder.OfLobby(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
