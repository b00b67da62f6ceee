/*
 * Plays whole games through GameOnScreen and checks what this device shows: texts, controller
 * signs, mouse rights and the camera's view. A test starts a game, lets time pass until a
 * condition holds, acts through the program, and then reads the board or the scene. Waits come
 * before presses, because a button can be used only once the game has asked for it. Time is moved
 * on by the test itself through Pass and PassUntil.
 */
using System.Numerics;
using GameScene.Morvane;
using VelkCore;
using ZaboCore;

namespace Ludaro.Morvane.Tests;

/// <summary>A game with its table, as this device shows it.</summary>
public sealed class TableTests
{
    [Fact]
    public void WhoLetsTheTimePassReadsWhatTheGameDecides()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 1, computers: 1, rule => rule with
        {
            TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Morvane] = GameTimeLimit.VeryShort },
        });
        game.PassUntil(() => game.Texts.Contains("Time's up! You just swim on."));
        game.PassUntil(() => game.Texts.Contains("Time's up! You take nothing."));
        var match = (Match)game.Flow.Match;
        var me = match.MyPlayerIds[0];
        // The chips are read only after the turn has moved on, when the search that ran out of
        // time is settled on the board.
        game.PassUntil(() => match.Board.TurnPlayer != me);
        Assert.Empty(match.Board.Players[me].TakenChips);
    }

    /// <summary>Each puts the own diver in with the own controller, and sees at once what it points at, whatever was used before.</summary>
    [Fact]
    public void WhoeverIsCalledSeesTheSignsOfTheirOwnController()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 2, computers: 0);
        var pads = game.Join(GamepadFamily.PlayStation, GamepadFamily.Xbox);
        // Pairs the pads with the signs expected for them in the order of joining, so the first
        // call must show PlayStation signs and the second Xbox signs.
        foreach (var (pad, make) in pads.Zip([InputGamepadType.Ps, InputGamepadType.Xbox]))
        {
            game.PassUntil(() => game.Find("Place your diver") != null, "the call");
            game.Program.Pass(1);
            Assert.Equal([make], InputManager.Asked.CurrentValue);
            Assert.Equal(InputMode.Gamepad, InputManager.Mode.CurrentValue);
            game.Program.Press(UiControlInput.Submit, (Gamepad)pad);
            // Gives the answered call time to go away; otherwise the next round's wait could be
            // met by the button just pressed.
            game.Program.Pass(0.5);
        }
        game.PassUntil(() => game.Find("Place your diver") == null, "both");
    }

    /// <summary>Whoever joined with the keyboard has the mouse, which neither plays the other's turn nor costs them a press.</summary>
    [Fact]
    public void AMousePlaysOnlyForItsOwner()
    {
        using var game = new GameOnScreen(GameTitle.Morvane, people: 2, computers: 0);
        // The null stands for the keyboard at index 0, so the Xbox pad is at index 1.
        var pad = (Gamepad)game.Join(null, GamepadFamily.Xbox)[1];
        for (var call = 0; call < 2; call++)
        {
            game.PassUntil(() => game.CanPress("Place your diver"), "the call");
            game.Program.Pass(1);
            // Read before the click, since it decides what the click may do. In the keyboard
            // owner's call the click answers and no text starting with "Only " appears; in the
            // other call that text appears and the pad still has to submit.
            var isOwner = InputManager.Asked.CurrentValue is [InputGamepadType.Keyboard];
            game.Program.Click(game.Find("Place your diver")!);
            game.Program.Pass(0.2);
            Assert.Equal(!isOwner, game.Texts.Any(text => text.StartsWith("Only ")));
            if (!isOwner)
                game.Program.Press(UiControlInput.Submit, pad);
            game.Program.Pass(0.5);
        }
        game.PassUntil(() => game.Find("Place your diver") == null, "both");
    }

    /// <summary>The last column leans outwards, and a long one comes towards the camera.</summary>
    [Theory]
    [InlineData(6, 3)]
    [InlineData(2, 8)]
    public void AllTreasuresAreInThePictureAtTheEndOfARound(int divers, int each)
    {
        const float ChipRadius = 0.12f;
        using var game = new GameOnScreen(GameTitle.Morvane, people: 1, computers: divers - 1);
        var match = (Match)game.Flow.Match;
        game.PassUntil(() => game.CanPress("Place your diver"));
        // Flattens the board's stacks and deals the chips out in runs of the given length: 6
        // divers with 3 each use the first 18 chips, 2 divers with 8 each use the first 16.
        var chips = match.Board.BoardChips.SelectMany(stack => stack).Chunk(each).ToArray();
        var taken = match.Board.Players.Keys.Index().ToDictionary(seat => seat.Item, seat => (false, new[] { chips[seat.Index] }));
        // Publishes the event straight to the view, so no round has to be played to get divers
        // with this many chips.
        game.Program.Await(() => ((ITypedTaskMessagePublisher<IGameViewEvent>)match.ViewEvents).PublishAsync(
            new PointCalculation(match.Board, taken), default));
        var camera = game.Program.Scene.MainCamera!;
        var shown = MenusProgram.Below(game.Program.Scene.Root)
            .Where(item => item.Name.StartsWith("Game/Morvane/Chip") && item.Transform.Position.Z < -2)
            .Select(item => camera.WorldToViewport(item.Transform.Position + new Vector3(ChipRadius, 0, -ChipRadius))).ToArray();
        // Guards the filter above: if chips were missing or others lay beyond the Z limit, the
        // count would differ from, say, 6 × 3 = 18.
        Assert.Equal(divers * each, shown.Length);
        Assert.All(shown, place => Assert.True(place is { X: > 0 and < 1, Y: > 0 }, $"{place}"));
    }
}
