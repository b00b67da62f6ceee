/*
 * Lets somebody join a game that is under way and checks that they catch up and see who is there.
 * Three people, with a computer where the game has them, play until the host's history holds eight
 * events. Then another connection gets its own lobby model and game flow, which is set up, started
 * and compared with the host's match. At last one player leaves, and the newcomer's screen must
 * show it.
 */
using GameScene;
using Ludaro.Stage.Samples.Windows;
using R3;
using UiModel;

namespace Ludaro.Games.Tests;

public sealed class LatecomerTests : EveryGame
{
    /// <summary>The others take their time, so that it can be seen when the latecomer's table is where theirs is.</summary>
    [Theory]
    [MemberData(nameof(Titles))]
    public void WhoComesLateIsInStepWithinMomentsAndSeesWhoIsAway(GameTitle title)
    {
        using var program = new MenusProgram();
        using var table = new GameTable(program.Host, title, seed: 1) { SecondsToThink = 10 };
        var (host, toni) = (table.Sit("Mira"), table.Sit("Toni"));
        table.Sit("Ada");
        table.Begin(players: HasComputers(title) ? 4 : 3);
        table.PassUntil(() => host.Match.History.Count >= 8);

        var connection = table.Sit("Late").Connection;
        using var lobby = program.Do(
            () => new LobbyModel(new ModelRoot(), connection, () => Task.CompletedTask, true, null, Language.English));
        table.PassUntil(() => lobby.Game.CurrentValue != null);
        var curtain = new SampleRoom(people: 1, computers: 0);
        using var flow = program.Do(() => Find(title).CreateFlow(lobby.Game.CurrentValue!, curtain));
        program.Await(() => flow.Setup(lobby, lobby, lobby));
        var began = GameTime.Time;
        // Detached, because the flow has to go on while the test passes the time.
        program.Do(() => flow.Run(new Subject<InGameFlowEvent>().AsObserver(), default).Detach());
        // Being synced is not enough: the newcomer's state must also equal the host's.
        table.PassUntil(() => flow.Match.IsSynced && flow.Match.State == host.Match.State);
        Assert.InRange(GameTime.Time - began, 0, 3);

        // Looked at before he leaves, so that the later 0.3 is known to come from his absence.
        Assert.Equal(1, Presence("Toni"));
        table.Leave(toni);
        program.Pass(3);
        Assert.Equal((1, 0.3f), (Presence("Ada"), Presence("Toni")));

        // The picture of somebody who isn't there is faded.
        float Presence(string name) => MenusProgram.Below(program.Canvas)
            .First(item => item.Name == "Name" && item.ActiveInTree && item.Get<VelkText>()!.Text == name)
            .Parent!.Find<VelkImage>("Avatar/Masked Image/Image").Color.A;
    }
}
