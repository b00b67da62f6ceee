/*
 * Checks what the screen shows of turns and choices, mostly those of others: the guide line, the
 * options beside an explorer, and the notice about missing oxygen. Two tests run a whole game and
 * hook into the match's view events, either to queue input or to change the board at the right
 * moment. The other two need no running match and call the window of an ExplorerTable directly,
 * then read the canvas.
 */
using System.Numerics;
using Game.Tessaly;
using GameScene.Tessaly;
using GameScene.Tessaly.Text;

namespace Ludaro.Tessaly.Tests.Windows;

/// <summary>What is seen of somebody else's turn.</summary>
public sealed class WatchingTests
{
    [Fact]
    public void WhoThinksAgainAboutWhatToDropIsSeenChoosing()
    {
        using var game = new GameOnScreen(GameTitle.Tessaly, people: 0, computers: 2);
        var match = (Match)game.Flow.Match;
        var seen = new List<string>();
        match.ViewEvents.Subscribe<TakeAction>((action, _) =>
        {
            // One chip and then null stand for a choice that is made and taken back. The cast
            // gives the list its type, and the order of queueing is the order of the two texts
            // expected below.
            foreach (var chip in (SupplyChipId?[])[new(0), null])
                match.InputEvents.Queue(new InputViewTemporaryEvent(new SelectAbandonSupplyChip(action.Board.TurnPlayer.Id, chip)));
            return Task.CompletedTask;
        });
        match.ViewEvents.Subscribe<SelectAbandonSupplyChip>((_, _) =>
        {
            seen.Add(game.Program.Canvas.Find<VelkText>("Bar/Guide/Text").Text);
            return Task.CompletedTask;
        });
        game.PassUntil(() => seen.Count >= 2, "thoughts");
        // Further turns may add more texts before the waiting ends, so only the first two are
        // compared.
        Assert.Equal(["Putting down a supply…", "Choosing a supply to put down…"], seen.Take(2));
    }

    /// <summary>Whoever stands before the base is close to the seats.</summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(720, 1280)]
    public void WhatSomebodyChoosesFromCoversNoSeat(int width, int height)
    {
        using var table = new ExplorerTable(SampleCrew.Begin(2, seed: 4));
        table.Program.Host.Screen.Size = new Vector2(width, height);
        table.Program.Frames(3);
        var explorer = new SceneObject("Explorer", table.Scene.World);
        explorer.Transform.Position = table.Scene.BoardPosition.Position;
        table.Program.Await(() => table.Window.Options.Show(
            explorer, isOwn: false, TessalyText.ButtonKeep, TessalyText.ActionReRollDice, default, default));
        table.Program.Pass(1);
        var seats = MenusProgram.Below(table.Program.Canvas).Where(item => item.ActiveInTree && item.Name == "Detail").Select(Corners).ToArray();
        var options = new[] { "First", "Second" }.Select(name => Corners(table.Program.Canvas.FindAll(name).Single())).ToArray();
        // Counting comes first because Assert.All passes on an empty list, so a renamed item would
        // otherwise go unnoticed.
        Assert.Equal((2, 2), (seats.Length, options.Length));
        Assert.All(options, option =>
        {
            Assert.InRange(option.Low.X, 0, width);
            Assert.InRange(option.High.X, 0, width);
            // An option is clear of a seat when it lies wholly to its right or wholly at lower Y.
            // With a seat that ends at X 300, an option from 320 passes at any height, while one
            // from 280 passes only if its upper edge is under the seat's lower one.
            Assert.All(seats, seat => Assert.True(option.Low.X > seat.High.X || option.High.Y < seat.Low.Y));
        });

        static (Vector3 Low, Vector3 High) Corners(SceneObject item) =>
            (item.Rect.ToWorld(new(item.Rect.Corner, 0)), item.Rect.ToWorld(new(item.Rect.Corner + item.Rect.Size, 0)));
    }

    /// <summary>Where several share this device, nobody would know who "you" is.</summary>
    [Theory]
    [InlineData(1, "You have no oxygen left!")]
    [InlineData(2, "{0} has no oxygen left!")]
    public void WhoeverHasNoOxygenLeftIsSpokenTo(int people, string warning)
    {
        using var game = new GameOnScreen(GameTitle.Tessaly, people, computers: 2 - people);
        var match = (Match)game.Flow.Match;
        match.ViewEvents.Subscribe<PutMyPlayerObjectAll>((landed, _) =>
        {
            // Emptied at the landing, so that this player has nothing left when the game reaches
            // ConsumeOxygen.
            landed.Board.Players[new(0)].OxygenCards = [];
            return Task.CompletedTask;
        });
        // The pattern also holds for null, so the game goes on stepping while no decision is
        // awaited.
        while (match.Board.Phase != Phase.ConsumeOxygen || match.Awaited.CurrentValue is not { Seats.Count: > 0 })
        {
            if (match.Awaited.CurrentValue is { } decision && decision.Asks([.. match.MyPlayerIds], match.Model.UserId))
            {
                // A decision that names users is answered with the landing; any other gets the
                // smallest move for the board, just to keep the game going.
                game.Program.Do(() => match.InputEvents.Queue(
                    decision.Users.Count > 0 ? new InputPutMyPlayerObject(match.Model.UserId) : MinimalMove.Of(match.Board)));
            }
            game.Step();
        }
        var said = GameOnScreen.Plain(game.Program.Canvas.Find<VelkText>("Bar/Notice/Text").Text);
        // The text with "You" has no placeholder and stays as it is; the other takes the name at
        // seat 0.
        Assert.StartsWith(string.Format(null, warning, match.Seats[new(0)].Name), said);
    }

    [Fact]
    public void NothingIsLeftToReadWhileTheRobotWalks()
    {
        using var table = new ExplorerTable(SampleCrew.Begin(2, seed: 4));
        var guide = table.Program.Canvas.FindAll("Guide").Single();
        table.Program.Do(() => table.Window.WatchRobot(table.Board));
        Assert.True(guide.ActiveInTree);
        table.Program.Do(table.Window.EndWatching);
        Assert.False(guide.ActiveInTree);
    }
}
