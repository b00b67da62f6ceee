using GameScene;
using Multiplay;
using R3;
using VelkCore.Random;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Testing;

/// <summary>One device at a <see cref="GameTable"/>; its people play by themselves.</summary>
public sealed class GameSeat(Connection connection, int seed) : IDisposable
{
    private Task? game;

    public Connection Connection => connection;

    public RoomModel Model { get; } = new(connection);

    public IMatch Match { get; private set; } = null!;

    public bool HasCaughtUp => Match?.IsSynced == true;

    public bool IsOver => game is { IsCompleted: true };

    /// <summary>What is saved of a decided game.</summary>
    public (ICommitCommand<PlayRecordStorage>? Record, GameAchievement[] Achievements) Outcome => Match.Outcome.GetAwaiter().GetResult();

    /// <summary>Takes part in the running game; whoever comes late catches up first.</summary>
    public void Play(GameSetupParams setup, IGame title, float secondsToThink)
    {
        Match = title.CreateMatch(setup, Model, Model);
        Match.SimulatePeople(new SystemRandom(new Random(seed)), secondsToThink);
        Match.SetupNpcs();
        game = Match.Run(new Subject<InGameFlowEvent>().AsObserver(), CancellationToken.None);
    }

    /// <summary>Throws what the game has failed with.</summary>
    public void ThrowIfFailed()
    {
        if (game is { IsFaulted: true })
            game.GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        Match?.Dispose();
        Model.Dispose();
    }
}
