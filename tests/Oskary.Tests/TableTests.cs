/*
 * Plays games on a simulated screen and compares what the scene shows with what the match's board
 * knows. Each test makes its own GameOnScreen, takes the Match from its flow and moves time on
 * with Step, Pass or PassUntil. Choices come from SimulatePeople, from pointer and key presses, or
 * from nobody, so that the time limit has to act. Handlers of view events tell some tests which
 * part of a round a frame falls into.
 */
using Game;
using Game.Oskary;
using GameScene;
using GameScene.Oskary;
using GameScene.StageComponent;
using R3;
using VelkCore.Random;

namespace Ludaro.Oskary.Tests;

/// <summary>A game with its table, as this device shows it.</summary>
public sealed class TableTests
{
    /// <summary>
    /// Looks at the tiles step by step until the third round, but only from TurnStart to
    /// DeclareCriminal: outside that stretch turn is null and the inner loop is empty.
    /// </summary>
    [Fact]
    public void OnlyTheTurnPlayersDeviceShowsFaces()
    {
        using var game = new GameOnScreen(GameTitle.Oskary, people: 1, computers: 2);
        Debug.DebugSkipAnimation = false;
        var match = (Match)game.Flow.Match;
        var (board, turn, held) = (match.Board, (Player?)null, 0);
        match.ViewEvents.Subscribe<TurnStart>((start, _) => Follow(start.Board.TurnPlayer));
        match.ViewEvents.Subscribe<DeclareCriminal>((_, _) => Follow(null));
        match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0.5f);
        while (board.Round < 3)
        {
            game.Step();
            foreach (var suspect in turn == null ? [] : board.Suspects)
            {
                var tile = TileOf(game, suspect);
                // A tile counts as hidden while its up axis is within about 26 degrees of straight
                // up, the angle whose cosine is 0.9.
                var (isHidden, isMarked) = (tile.Transform.Up.Y > 0.9f, tile.Find("Watermark").Active);
                var isKnown = board.Players[match.MyPlayerIds[0]].SeenSuspects.Contains(suspect);
                // In the own turn the tile of a seen suspect may be either way round, so the
                // moments in which it is turned up are only counted. Otherwise it must be hidden,
                // with a watermark exactly for the suspects this player has seen.
                if (isKnown && match.MyPlayerIds.Contains(turn!.Id))
                    held += isHidden ? 0 : 1;
                else
                    Assert.Equal((true, isKnown), (isHidden, isMarked));
            }
        }
        // Without this the test would also pass if faces were never shown at all.
        Assert.True(held > 20, $"{held} moments");

        Task Follow(Player? player)
        {
            turn = player;
            return Task.CompletedTask;
        }
    }

    /// <summary>Neither on the table nor in the list of those who have an alibi, until the truth comes out.</summary>
    [Theory]
    [InlineData(RoomType.WithFriendsAllGames, true)]
    [InlineData(RoomType.WithAnyone, false)]
    public void WhoWatchesStrangersSeesNoFaces(RoomType type, bool areSeen)
    {
        // Nobody plays at this device, so it only watches, and the room type decides what it may
        // see.
        using var game = new GameOnScreen(GameTitle.Oskary, people: 0, computers: 3, type: type);
        Debug.DebugSkipAnimation = false;
        var (match, isSecret, faces) = ((Match)game.Flow.Match, false, 0);
        match.ViewEvents.Subscribe<RoundStart>((_, _) => Follow(true));
        match.ViewEvents.Subscribe<RoundResult>((_, _) => Follow(false));
        var list = game.Program.Scene.Root.Find("Oskary In Game").Find("Alibi");
        game.PassUntil(() => list.Active);
        while (isSecret)
        {
            game.Step();
            faces += match.Board.Suspects.Concat(match.Board.Alibis).Select(person => TileOf(game, person))
                .Count(tile => tile.Transform.Position.Y > 0 && (tile.Transform.Up.Y < 0.9f || tile.Find("Watermark").Active));
            // Hidden entries are expected to share one picture, so each further picture counts as
            // a face: three equal ones give 0, two different ones give 1.
            faces += list.FindAll("Person/Tile").Where(tile => tile.ActiveInTree).DistinctBy(tile => tile.Get<VelkImage>()!.Picture).Skip(1).Count();
        }
        Assert.Equal(areSeen, faces > 0);

        Task Follow(bool begins)
        {
            isSecret = begins;
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void WhoeverChoosesSeesTheRuleAndTheSeatsInTheOrderOfPlay()
    {
        using var game = new GameOnScreen(GameTitle.Oskary, people: 1, computers: 3);
        var match = (Match)game.Flow.Match;
        match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0.5f);
        for (var round = 1; round <= 3; round++)
        {
            game.PassUntil(() => match.Board.Round == round && match.Awaited.CurrentValue != null);
            // Shorter than the 0.5 seconds for which simulated people think, so the choice is
            // still open when the window is read.
            game.Program.Pass(0.4);
            var window = game.Program.Scene.Root.Find("Oskary In Game");
            var seats = window.FindAll("Players/Player").Where(seat => seat.Active).OrderByDescending(seat => seat.Transform.Position.Y);
            var names = match.Board.PlayerOrder.Select(player => $"{match.Seats[player.Id].Name}");
            Assert.Equal(names, seats.Select(seat => seat.Find("Name").Get<VelkText>()!.Text));
            Assert.True(window.Find("Desc").ActiveInTree);
        }
    }

    [Fact]
    public void ATouchedSuspectIsAccused()
    {
        using var game = new GameOnScreen(GameTitle.Oskary, people: 1, computers: 1);
        var match = (Match)game.Flow.Match;
        var taken = new List<IGameInputEvent>();
        match.Taken.Where(record => record is ISeatEvent move && match.MyPlayerIds.Contains(move.Player)).Subscribe(taken.Add);
        game.PassUntil(() => match.Awaited.CurrentValue is { Seats: [var seat] } && match.MyPlayerIds.Contains(seat));
        // A press right after the choice opens would not count, as the next test shows.
        game.Program.Pass(1);
        var picking = game.Program.Scene.Root.GetBelow<GameObjectSelector>()!;
        game.Program.Mouse.Move(picking.TargetCamera.WorldToScreen(TileOf(game, match.Board.Suspects[2]).Transform.Position));
        game.Program.Click();
        game.PassUntil(() => taken.Count > 0);
        Assert.Equal([new InputDeclareCriminal(match.MyPlayerIds[0], 2)], taken);
    }

    /// <summary>Whoever watched and pressed something doesn't accuse anybody by it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APressInTheFirstMomentsOfAChoiceDoesNotCount(bool isTouch)
    {
        using var game = new GameOnScreen(GameTitle.Oskary, people: 1, computers: 1);
        var match = (Match)game.Flow.Match;
        game.Program.Press(UiControlInput.Left);
        game.PassUntil(() => match.Awaited.CurrentValue is { Seats: [var seat] } && match.MyPlayerIds.Contains(seat));
        // The number identifies the decision: while it stays the same, no press has answered it.
        var (picking, number) = (game.Program.Scene.Root.GetBelow<GameObjectSelector>()!, match.Awaited.CurrentValue!.Number);
        // The presses come about 0, 0.15 and 0.45 seconds into the choice. The first two must
        // leave it open, the third must answer it.
        Press();
        game.Program.Pass(0.15);
        Press();
        game.Program.Pass(0.3);
        Assert.Equal(number, match.Awaited.CurrentValue?.Number);
        Press();
        game.Program.Pass(0.1);
        Assert.NotEqual(number, match.Awaited.CurrentValue?.Number);

        void Press()
        {
            game.Program.Mouse.Move(picking.TargetCamera.WorldToScreen(TileOf(game, match.Board.Suspects[2]).Transform.Position));
            if (isTouch)
                game.Program.Click();
            else
                game.Program.Press(UiControlInput.Submit);
        }
    }

    /// <summary>Each press ends one part only: the verdict, the blunders and the next alibis can all be read.</summary>
    [Fact]
    public void PressesHurryTheTruthAndLeaveItToBeRead()
    {
        using var game = new GameOnScreen(GameTitle.Oskary, people: 1, computers: 2);
        Debug.DebugSkipAnimation = false;
        var match = (Match)game.Flow.Match;
        match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0.5f);
        game.Program.Press(UiControlInput.Left);
        game.PassUntil(() => match.Board.Phase == Phase.RoundResult);
        game.PassUntil(() => game.Texts.Contains("The truth"));
        var (seen, isAsked) = (new HashSet<string>(), false);
        // Only decisions of round 2 count, and |= keeps the flag set even if the decision changes
        // again before the loop looks.
        using var asking = match.Awaited.Where(_ => match.Board.Round == 2)
            .Subscribe(decision => isAsked |= decision?.Asks(match.MyPlayerIds, match.Model.UserId) == true);
        for (var seconds = 0; !isAsked; seconds++)
        {
            // Lets a round that hangs fail after 41 presses instead of looping forever.
            Assert.InRange(seconds, 0, 40);
            game.Program.Press(UiControlInput.Submit);
            game.Program.Pass(0.9);
            // Read 0.9 seconds after each press, so a part that a press skipped altogether is
            // missing here and fails the checks below.
            seen.UnionWith(game.Texts);
        }
        Assert.Contains(seen, text => text.Contains(" did it"));
        Assert.Contains(seen, text => text.Contains("Five chips end the game!"));
        Assert.Equal(2, match.Board.Round);
    }

    [Fact]
    public void TheGameGoesOnWithoutThoseWhoseTimeIsOver()
    {
        using var game = new GameOnScreen(
            GameTitle.Oskary, people: 1, computers: 1, rule => rule with
            {
                TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Oskary] = GameTimeLimit.VeryShort },
            });
        // Nobody answers for the person here, so the game ends only if the time limit steps in.
        game.PassUntil(() => game.IsOver);
        Assert.NotNull(game.Program.Await(() => game.Flow.Outcome).PlayRecord);
    }

    private static SceneObject TileOf(GameOnScreen game, PersonTile tile) => game.Program.Scene.Root.Find($"Person {tile}");
}
