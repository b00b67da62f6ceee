using GameScene.Ruskle.Window;
using Multiplay;

namespace GameScene.Ruskle;

/// <summary>All draw one picture, and one of them doesn't know of what.</summary>
public sealed class RuskleGame : IGame
{
    public GameTitle Title => GameTitle.Ruskle;

    public void Provide(AssetStore assets)
    {
        AddressableAssets.Provide(assets);
        WindowLayouts.Add(InGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(CanvasUiElements.StaticAddress, CanvasLayout.Make);
        WindowLayouts.Add(CategoryVoteUiElements.StaticAddress, CategoryVoteLayout.Make);
        WindowLayouts.Add(IntroUiElements.StaticAddress, IntroLayout.Make);
        WindowLayouts.Add(TitleVoteUiElements.StaticAddress, TitleVoteLayout.Make);
        WindowLayouts.Add(RuskleResultUiElements.StaticAddress, GalleryLayout.Make);
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => SeatOrder.OfLobby(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(SeatOrder.OfLobby(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => new MainFlow(setup, transition);

    /// <summary>Who was the impostor lately is one less often.</summary>
    public TitleSpecificParameter? CreateParameter(IRoomModel room) =>
        new RuskleTitleSpecificParameter(RuskleRoleMemory.Current.Get(room.RoomId));
}
