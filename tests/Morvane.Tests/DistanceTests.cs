/*
 * Plays one seat through the real lobby, flow and canvas while its messages travel over a slow
 * simulated network. The test clicks the button, reads the shown clock, and compares it before and
 * after the answer has arrived. The clock must stand still between the two and count down again
 * afterwards.
 */
using GameScene;
using GameScene.Morvane;
using Ludaro.Stage.Samples.Windows;
using R3;
using Ui;
using UiModel;

namespace Ludaro.Morvane.Tests;

public sealed class DistanceTests
{
    /// <summary>The others still place their divers, so that it can be seen that the clock goes on.</summary>
    [Fact]
    public void AClockStandsStillWhileAnAnswerIsOnItsWayAndThenGoesOn()
    {
        using var program = new MenusProgram();
        var network = new SimulatedNetwork(program.Host.Loop, seed: 1);
        using var table = new GameTable(program.Host, GameTitle.Morvane, seed: 1, new SimulatedTable(network)) { SecondsToThink = 400 };
        table.Sit("Mira");
        var toni = table.Sit("Toni");
        // The test plays this seat itself, through the lobby and the flow below.
        table.Seats.Remove(toni);
        using var lobby = program.Do(
            () => new LobbyModel(new ModelRoot(), toni.Connection, () => Task.CompletedTask, true, null, Language.English));
        table.Begin(players: 2, _ => GameRule.DefaultOnline(GameTitle.Morvane));
        table.PassUntil(() => lobby.Game.CurrentValue != null);
        using var flow = program.Do(() => new MorvaneGame().CreateFlow(lobby.Game.CurrentValue!, new SampleRoom(people: 1, computers: 0)));
        program.Await(() => flow.Setup(lobby, lobby, lobby));
        program.Do(() => flow.Run(new Subject<InGameFlowEvent>().AsObserver(), default).Detach());
        table.PassUntil(() => lobby.IsAwaited.Value);
        program.Pass(1);

        // The delay is raised only now, so that the setup is quick and just the answer is slow.
        network.LongestDelay = 60;
        program.Click(MenusProgram.Below(program.Canvas).First(item => item.ActiveInTree && item.Get<VelkText>()?.Text == "Place your diver"));
        program.Pass(0.5);
        var (began, shown) = (GameTime.Time, Shown());
        table.PassUntil(() => !lobby.IsAwaited.Value);
        // At least 3 must have passed, or an unchanged clock would prove nothing.
        Assert.InRange(GameTime.Time - began, 3, 60);
        Assert.Equal(shown, Shown());
        program.Pass(3);
        // The clock shows whole numbers, so a pass of 3 may appear as 2, 3 or 4.
        Assert.InRange(Shown(), shown - 4, shown - 2);

        int Shown() => int.Parse(program.Canvas.Find("Time/Current").Get<VelkText>()!.Text);
    }
}
