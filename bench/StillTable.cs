using GameScene;
using Ludaro.Engine;
using Ludaro.Stage.Samples;
using Master;
using VelkCore.Random;
using ZaboCore;

namespace Ludaro.Bench;

/// <summary>
/// A full table at which nothing happens: it waits for a decision that nobody makes. Ferrow and Pindle are played against a clock that goes
/// on: once a second it shows a new number, which has to be laid out, and Ferrow's players tell each other how far they are.
/// </summary>
public static class StillTable
{
    private const float Never = 1e9f;
    private const double SecondsToSettle = 12;

    /// <summary>Plays on to the first moment that asks this device's player, or only others.</summary>
    /// <param name="step">Runs a frame.</param>
    public static void Open(GameHost host, GameTitle game, bool isOwnTurn, Action step)
    {
        var (random, before) = (new SystemRandom(new Random(1)), GameSample.Playing);
        host.Loop.Do(() => GameSample.Show(host, game, $"{MainMaster.Find(game).MaxPlayer}"));
        while (GameSample.Playing == before)
            step();
        var match = GameSample.Playing!;
        match.SimulateOthers(random, isOwnTurn ? 1 : Never);
        using (match.SimulatePeople(random, 1))
        {
            while (!IsAwaited(match, isOwnTurn))
                step();
        }
        match.SimulateOthers(random, Never);
        for (var end = host.Loop.Time.Elapsed + SecondsToSettle; host.Loop.Time.Elapsed < end;)
            step();
    }

    private static bool IsAwaited(IMatch match, bool isOwnTurn) =>
        match.Awaited.CurrentValue is { Seats.Count: > 0 } decision && decision.Seats.Any(match.MyPlayerIds.Contains) == isOwnTurn;
}
