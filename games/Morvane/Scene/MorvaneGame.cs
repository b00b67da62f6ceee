using GameScene.Morvane.Window;
using Multiplay;

namespace GameScene.Morvane;

/// <summary>Divers, treasures, and air that they share.</summary>
public sealed class MorvaneGame : IGame
{
    public GameTitle Title => GameTitle.Morvane;

    public void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(DropChipUiElements.StaticAddress, DropChipLayout.Make);
        WindowLayouts.Add(MorvaneResultUiElements.StaticAddress, ResultLayout.Make);
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => SeatOrder.Shuffle(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(SeatOrder.Shuffle(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => new MainFlow(userId, setup, transition);
}
