namespace GameScene;

/// <summary>A game as the program, the tools and the tests know it. Everything else of it is found from here.</summary>
public interface IGame
{
    GameTitle Title { get; }

    /// <summary>Makes its table, pieces and manual loadable, and the layouts of its windows.</summary>
    void Provide(AssetStore assets);

    /// <summary>Who may send which record.</summary>
    Multiplay.IGameRights RightsOf(GameSetupParams setup);

    /// <summary>The game without its table.</summary>
    IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections);

    /// <summary>The game with everything that is seen and heard of it.</summary>
    IMainFlow CreateFlow(GameSetupParams setup, ITransition transition);

    /// <summary>What only this game tells the members of a room at the start.</summary>
    TitleSpecificParameter? CreateParameter(IRoomModel room) => null;
}

/// <summary>The games that can be played.</summary>
public static class GameList
{
    private static readonly Dictionary<GameTitle, IGame> All = [];

    public static bool TryFind(GameTitle title, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out IGame game) =>
        All.TryGetValue(title, out game);

    public static IGame Find(GameTitle title) => All[title];

    public static void Add(IGame game, AssetStore assets)
    {
        All[game.Title] = game;
        Multiplay.Rights.Games[game.Title] = game.RightsOf;
        game.Provide(assets);
    }
}
