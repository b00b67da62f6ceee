/*
 * Checks on a whole game on screen that no turn or choice is lost by accident: by a press too
 * many, by leaving the menu, or without a word when the time is over. GameOnScreen runs the game,
 * Press and PassUntil work it as a person would, and the board and the awaited decision of the
 * match tell what really happened.
 */
using Game.Tessaly;
using GameScene.Tessaly;
using static VelkUi.UiControlInput;

namespace Ludaro.Tessaly.Tests.Windows;

public sealed class EndOfTurnTests
{
    /// <summary>The next one has the turn already. Who still may let others choose first is asked again: nothing is decided for them.</summary>
    [Fact]
    public void WhereSeveralShareADeviceItNamesWhoseTimeIsOver()
    {
        // The limits are borrowed from the online rule, so that time can run out among people at
        // one device.
        using var game = new GameOnScreen(
            GameTitle.Tessaly, people: 2, computers: 0,
            rule => rule with { TimeLimits = GameRule.DefaultOnline(GameTitle.Tessaly).TimeLimits });
        var match = (Match)game.Flow.Match;
        // Kept before time passes, since the turn has gone on to somebody else when the message
        // appears.
        var late = match.Board.TurnPlayer;
        game.PassUntil(() => game.Texts.Any(text => text.StartsWith("Time's up", StringComparison.Ordinal)), "an end of the time");
        Assert.Contains($"Time's up, {match.Seats[late.Id].Name}! The game has decided for you.", game.Texts);
        game.Program.Pass(0.5);
        Assert.NotNull(late.Role);
    }

    /// <summary>The key that leaves the menu also lets others choose first.</summary>
    [Fact]
    public void LeavingTheMenuWithADoublePressAnswersNothing()
    {
        using var game = new GameOnScreen(GameTitle.Tessaly, people: 2, computers: 0);
        game.PassUntil(() => game.Texts.Contains("Let others choose first"));
        // Assert.Same compares references, so even an equal question asked anew would show that
        // the first had been answered.
        var asked = ((Match)game.Flow.Match).Awaited.CurrentValue;
        game.Program.Pass(1);
        game.Program.Press(Start);
        game.Program.Pass(1);
        Assert.Contains("End game", game.Texts);
        game.Program.Press(Cancel);
        // Follows the first press with no time between: one closes the menu, and the other must
        // not reach the question beneath it.
        game.Program.Press(Cancel);
        game.Program.Pass(1);
        Assert.DoesNotContain("End game", game.Texts);
        Assert.Same(asked, ((Match)game.Flow.Match).Awaited.CurrentValue);
    }

    /// <summary>By mouse, by keys, and when the time is over.</summary>
    [Fact]
    public void NobodyGivesUpAWholeTurnAtOnePress()
    {
        using var game = new GameOnScreen(
            GameTitle.Tessaly, people: 1, computers: 1, rule => rule with { TimeLimits = GameRule.DefaultOnline(GameTitle.Tessaly).TimeLimits });
        var match = (Match)game.Flow.Match;
        var me = match.MyPlayerIds[0];
        BeginTurn();
        game.Press("End turn");
        game.Press("Keep playing");
        game.PassUntil(() => game.Texts.Contains("End turn") && !game.Texts.Contains("Keep playing"), "the actions");
        Assert.Equal((Phase.TakeAction, me), (match.Board.Phase, match.Board.TurnPlayer.Id));

        // From the question back to the actions, and at last to the other answer.
        foreach (var key in new[] { Up, Submit, Submit, Submit, Right, Submit })
        {
            game.Program.Press(key);
            game.Program.Pass(0.4);
        }
        game.PassUntil(() => match.Board.TurnPlayer.Id != me, "an end of the turn");

        // A second turn, in which the question is left open until the time is over. It must then
        // vanish with the turn.
        BeginTurn();
        game.Press("End turn");
        game.PassUntil(() => match.Board.TurnPlayer.Id != me, "an end of the time");
        Assert.DoesNotContain("Keep playing", game.Texts);

        // Answers for this player with the least possible move until the own turn stands at
        // TakeAction, and leaves the decisions of others to the game.
        void BeginTurn()
        {
            while (match.Board.Phase != Phase.TakeAction || match.Board.TurnPlayer.Id != me)
            {
                if (match.Awaited.CurrentValue is { } decision && decision.Asks([me], match.Model.UserId))
                {
                    // A decision that names users wants a player object from this device; any
                    // other is answered by a move on the board.
                    game.Program.Do(() => match.InputEvents.Queue(
                        decision.Users.Count > 0 ? new InputPutMyPlayerObject(match.Model.UserId) : MinimalMove.Of(match.Board)));
                    game.Program.Pass(0.5);
                }
                game.Step();
            }
        }
    }
}
