using GameScene;

namespace Ludaro.Games.Tests;

/// <summary>Three friends have joined with a gamepad, the keyboard and another gamepad, and the first of them plays against computers.</summary>
public sealed class PressTests : EveryGame
{
    [Theory]
    [MemberData(nameof(Titles))]
    public void WhoeverIsNotAskedAnswersNothingAndIsToldWhoIs(GameTitle title)
    {
        using var game = new GameOnScreen(title, people: 1, computers: 3);
        var friend = (Gamepad)game.Join(GamepadFamily.Xbox, null, GamepadFamily.PlayStation)[2];
        var match = game.Flow.Match;
        var me = match.MyPlayerIds[0];
        game.PassUntil(() => KeySigns.Players.CurrentValue.Count > 0, "a question");
        game.Program.Pass(1);
        for (var press = 0; press < 4; press++)
        {
            game.Program.Press(press % 2 == 0 ? UiControlInput.Submit : UiControlInput.Right, friend);
            game.Program.Pass(0.1);
        }
        Assert.DoesNotContain(match.History, said => said is ISeatEvent { Player: var player } && player == me);
        Assert.Contains($"Only {match.Seats[me].Name} can press now!", game.Texts);
        Assert.True(InputManager.IsAsked(PointerKind.Mouse));
    }
}
