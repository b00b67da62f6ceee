using GameScene.Ferrow.Window;
using Multiplay;

namespace GameScene.Ferrow;

/// <summary>Nine tiles with two sides each, one pattern, and everybody flips at once.</summary>
public sealed class FerrowGame : IGame
{
    public GameTitle Title => GameTitle.Ferrow;

    public void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(FerrowResultUiElements.StaticAddress, FerrowResultLayout.Make);
        WindowLayouts.Add(TimeAttackResultUiElements.StaticAddress, FerrowResultLayout.MakeTimeAttack);
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => SeatOrder.OfLobby(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(SeatOrder.OfLobby(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);
}
