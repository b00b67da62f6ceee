/*
 * Checks what a player sees on coming back to a game in which everybody is drawing. A table
 * without a screen plays the match until Toni's line is cut. Then the same name sits down again,
 * and its connection feeds a lobby and a real game flow, whose texts on the canvas are searched
 * for the expected one.
 */
using Game;
using Game.Glimmet;
using GameScene;
using GameScene.Glimmet;
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using R3;
using UiModel;
using VelkCore.Random;

namespace Ludaro.Glimmet.Tests;

public sealed class ReturnTests
{
    /// <summary>Toni's line breaks while all draw, before or after the own picture is done.</summary>
    [Theory]
    [InlineData(false, "In which picture do you hide 3 lines?")]
    [InlineData(true, "Still drawing: Mira, Ada")]
    public void WhoeverComesBackIsAskedForAPictureOrSeesForWhomToWait(bool isDone, string expected)
    {
        using var program = new MenusProgram();
        // With 400 seconds to think, nobody else finishes during the test, so both remain in the
        // list of those still drawing.
        using var table = new GameTable(program.Host, GameTitle.Glimmet, seed: 1) { SecondsToThink = 400 };
        var (host, toni) = (table.Sit("Mira"), table.Sit("Toni"));
        table.Sit("Ada");
        table.Begin(players: 3);
        var (match, seat) = ((Match)host.Match, new PlayerId(1));
        table.PassUntil(() => match.Moment == Moment.Make);
        if (isDone)
        {
            var (illust, strokes) = StandIn.Draw(match.Board.Players[seat].IllustOptions, match.Board.Differences, LinqExtensions.DefaultRandom);
            program.Do(() => ((Match)toni.Match).InputEvents.Queue(new InputMakeDifference(seat, illust, strokes)));
            // Waits until the host's board has the lines. Cut off earlier, they could be lost on
            // the way.
            table.PassUntil(() => match.Board.Players[seat].FinishMaking);
        }
        table.CutOff(toni);

        var connection = table.Sit("Toni").Connection;
        using var lobby = program.Do(
            () => new LobbyModel(new ModelRoot(), connection, () => Task.CompletedTask, true, null, Language.English));
        table.PassUntil(() => lobby.Game.CurrentValue != null);
        using var flow = program.Do(() => new GlimmetGame().CreateFlow(lobby.Game.CurrentValue!, new SampleRoom(people: 1, computers: 0)));
        program.Await(() => flow.Setup(lobby, lobby, lobby));
        // The flow runs on by itself; waiting for it here would mean waiting for the end of the
        // game.
        program.Do(() => flow.Run(new Subject<InGameFlowEvent>().AsObserver(), default).Detach());
        table.PassUntil(() => flow.Match.IsSynced);
        program.Pass(2);
        Assert.Contains(expected, MenusProgram.Below(program.Canvas).Where(item => item.ActiveInTree)
            .Select(item => GameOnScreen.Plain(item.Get<VelkText>()?.Text ?? "")));
    }
}
