using GameScene.Oskary.Window;
using Multiplay;

namespace GameScene.Oskary;

/// <summary>Three suspects, one criminal, and everybody has seen something else.</summary>
public sealed class OskaryGame : IGame
{
    public GameTitle Title => GameTitle.Oskary;

    public void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(RoundResultUiElements.StaticAddress, RoundResultLayout.Make);
        WindowLayouts.Add(OskaryResultUiElements.StaticAddress, ResultLayout.Make);
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => SeatOrder.OfLobby(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(SeatOrder.OfLobby(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
