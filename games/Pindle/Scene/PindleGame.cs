using GameScene.Pindle.Window;
using Multiplay;

namespace GameScene.Pindle;

/// <summary>One lays a face, and the others guess what it feels.</summary>
public sealed class PindleGame : IGame
{
    public GameTitle Title => GameTitle.Pindle;

    public void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(RoundResultUiElements.StaticAddress, RoundResultLayout.Make);
        WindowLayouts.Add(PindleResultUiElements.StaticAddress, ResultLayout.Make);
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => SeatOrder.OfLobby(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(SeatOrder.OfLobby(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
