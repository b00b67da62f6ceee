using Multiplay;

namespace GameScene;

/// <summary>What all games have in common towards the program.</summary>
/// <typeparam name="TInput">What the members of a game send each other.</typeparam>
public abstract class Game<TInput>(GameTitle title) : IGame
    where TInput : class
{
    public GameTitle Title => title;

    public IGameRights RightsOf(GameSetupParams setup) => new SeatRights<TInput>(setup);

    public abstract void Provide(AssetStore assets);

    public abstract IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections);

    public abstract IMainFlow CreateFlow(GameSetupParams setup, ITransition transition);

    /// <inheritdoc cref="IGame.CreateParameter"/>
    public virtual TitleSpecificParameter? CreateParameter(IRoomModel room) => null;
}
