using Game.Tessaly;
using GameScene.Tessaly;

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
        Assert.Equal(["Putting down a supply…", "Choosing a supply to put down…"], seen.Take(2));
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
