/*
 * Plays whole games of a title on a screen and checks three things: nothing stays behind after the
 * end, skipped animations lead to the same tables as shown ones, and a change of the window's
 * shape leaves no trace. Begin fills the seats, simulated people make the moves, and a Snapshot
 * keeps how the table looks for a later comparison. The games to be compared run one after the
 * other, since the switch for animations is static and shared.
 */
using System.Numerics;
using GameScene;
using Ludaro.Play;
using Master;
using R3;
using VelkCore.Random;

namespace Ludaro.Games.Tests;

/// <summary>Whole games on the screen.</summary>
public sealed class WholeGameTests : EveryGame
{
    /// <summary>Until everything that nobody waits for has come to rest, too.</summary>
    private const float SecondsToSettle = 1.5f;

    [Theory]
    [MemberData(nameof(Titles))]
    public void AGameEndsAndLeavesNothingBehind(GameTitle title)
    {
        using var game = Begin(title, players: MainMaster.Find(title).MaxPlayer);
        var program = game.Program;
        game.Flow.Match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0.5f);
        game.PassUntil(() => game.IsOver, "an end");
        // Where computers hold all the seats, no player belongs to this device, and then the
        // outcome must have no record.
        var isPlayer = game.Flow.Match.MyPlayerIds.Count > 0;
        Assert.Equal(isPlayer, program.Await(() => game.Flow.Outcome).PlayRecord != null);
        program.Do(game.Flow.Dispose);

        // The music of the result goes on until there is another.
        program.Await(() => VelkSound.Sounds.Bgm.Stop(0));
        program.Pass(2);
        Assert.Equal(game.Before, game.Present);
    }

    [Theory]
    [MemberData(nameof(Titles))]
    public void WhoSkipsEverythingSeesTheSameTable(GameTitle title)
    {
        var players = Math.Max(MainMaster.Find(title).MinPlayer, 3);
        // This game only supplies the moves; both watched games repeat its history, so they differ
        // in nothing but the animations.
        var earlier = new QuietGame(title, SampleSeed, players, people: HasComputers(title) ? 0 : players);
        earlier.Play();
        var shown = Watch(title, players, earlier.History, skips: false);
        var skipped = Watch(title, players, earlier.History, skips: true);
        Assert.True(shown.Count > players, $"{shown.Count} moments");
        Assert.Equal(shown.Count, skipped.Count);
        // Without a difference FirstOrDefault gives the default tuple. Its Index is 0, as for the
        // first moment, so only a null Item tells that all is equal.
        var difference = shown.Zip(skipped, (one, other) => one.Compare(other)).Index().FirstOrDefault(moment => moment.Item != null);
        Assert.True(difference.Item == null, $"moment {difference.Index} of {shown.Count}: {difference.Item}");
    }

    /// <summary>
    /// As when somebody fills the screen while something moves, and again while they think. These tables are arranged by the window's shape.
    /// </summary>
    [Theory]
    [InlineData(GameTitle.Pindle)]
    [InlineData(GameTitle.Zentro)]
    public void AWindowThatWasTallShowsTheSameTable(GameTitle title)
    {
        // The first call keeps 1280 by 720 throughout and is the measure. In the second the window
        // turns between tall and wide, and both end wide.
        Assert.Null(Ask(new(1280, 720)).ComparePieces(Ask(new(720, 1280))));

        Snapshot Ask(Vector2 before)
        {
            using var game = new GameOnScreen(title, people: 1, computers: 3);
            var screen = game.Program.Host.Screen;
            Debug.DebugSkipAnimation = false;
            for (var i = 0; AskedPlayers.Current!.Players.CurrentValue.Count == 0; i++)
            {
                Assert.True(i < 1000, "Nobody is asked.");
                screen.Size = i % 2 == 0 ? before : new(1280, 720);
                game.Program.Pass(0.3f);
            }
            screen.Size = before;
            game.Program.Pass(1);
            screen.Size = new(1280, 720);
            game.Program.Pass(1);
            return new Snapshot(game);
        }
    }

    private static int SampleSeed => Stage.Samples.Windows.SampleGame.Seed;

    /// <summary>
    /// The second argument counts all seats: computers take them where the title has any, otherwise
    /// people do.
    /// </summary>
    private static GameOnScreen Begin(GameTitle title, int players) =>
        HasComputers(title) ? new GameOnScreen(title, people: 0, players) : new GameOnScreen(title, players, computers: 0);

    /// <summary>What the table looks like whenever somebody has to decide.</summary>
    private static List<Snapshot> Watch(GameTitle title, int players, IReadOnlyList<IInGameEvent> history, bool skips)
    {
        using var game = Begin(title, players);
        Debug.DebugSkipAnimation = skips;
        var match = game.Flow.Match;
        match.Repeat(history, SecondsToSettle);
        match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0);
        var moments = new List<Snapshot>();
        var (wait, waited) = (0, 0);
        while (!game.IsOver)
        {
            game.Step();
            var awaited = match.Awaited.CurrentValue is { Seats.Count: > 0 } decision ? decision.Number : 0;
            // Counts the steps for which one decision stays open, from 0 at the step that first
            // sees it. 1.5 seconds give 15 - 3 = 12, so the snapshot is taken at the thirteenth
            // step, and the equality lets it happen once per decision.
            waited = awaited == wait ? waited + 1 : 0;
            wait = awaited;
            if (awaited > 0 && waited == (int)(SecondsToSettle * 10) - 3)
                moments.Add(new Snapshot(game));
        }
        return moments;
    }
}
