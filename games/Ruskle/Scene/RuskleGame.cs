using Multiplay;

namespace GameScene.Ruskle;

/// <summary>All draw one picture, and one of them doesn't know of what.</summary>
public sealed class RuskleGame : IGame
{
    public GameTitle Title => GameTitle.Ruskle;

    public void Provide(AssetStore assets)
    {
    }

    public IReadOnlyDictionary<PlayerId, IPlayer> SeatsOf(GameSetupParams setup) => Match.SeatsOf(setup);

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<IGameInputEvent>(Match.SeatsOf(setup));

    public IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new Match(setup, model, connections);

    public IMainFlow CreateFlow(UserId userId, GameSetupParams setup, ITransition transition) => throw new NotImplementedException();

    public TitleSpecificParameter? CreateParameter(IRoomModel room) =>
        new RuskleTitleSpecificParameter(RuskleRoleMemory.Current.Get(room.RoomId));
}
