/*
 * Plays the start of a dive step: the air goes down, then the player is offered the way to go.
 * ReduceAir stores two actions for as long as that choice is open. DiceRollStart runs the one that
 * confirms and DiceRollStop the one that offers again, until ChangeDirection settles the choice
 * and clears both.
 */
namespace GameScene.Morvane;

/// <content>A diver breathes, and decides which way to go.</content>
public sealed partial class View
{
    /// <summary>
    /// The danger music begins below this: at 9, not yet at 10.
    /// </summary>
    private const int LittleAir = 10;

    /// <summary>From the camera to what it looks at closely.</summary>
    private const float AirDistance = 3.06f;
    private const float TurnDistance = 2.13f;
    private const float SearchDistance = 3.46f;

    /// <summary>The camera comes that much closer with every unit of air.</summary>
    private const float AirApproach = 0.106f;

    private static readonly Se[] Breaths =
        [Se.MrvAirSpend1, Se.MrvAirSpend2, Se.MrvAirSpend3, Se.MrvAirSpend4, Se.MrvAirSpend5, Se.MrvAirSpend6];

    /// <summary>While a direction is chosen: the dice in a player's hand confirm it, and when they are put down again it is open.</summary>
    private Func<CancellationToken, Task>? confirmDirection;
    private Func<CancellationToken, Task>? offerDirections;

    private async Task ReduceAir(ReduceAir breath, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var board = breath.Board;
        var player = board.PlayerOf(board.TurnPlayer);
        // Without a change there is no close-up, but the directions are offered all the same.
        if (board.Air != breath.PrevAir)
            await Breathe(breath.PrevAir, board.Air, token);
        // These run later, from the dice steps, so they take the token of that step and not the
        // one of this breath.
        confirmDirection = cancelled => windows.ConfirmDirection(player, cancelled, SkipToken);
        offerDirections = cancelled => windows.ShowDirections(board, player, cancelled, SkipToken);
        await offerDirections(token);
    }

    private async Task Breathe(int before, int after, CancellationToken token)
    {
        using var closeUp = await CloseUp(airMarker.Position, AirDistance, token);
        await Wait(0.1f, token);
        var camera = Core.Host.Scene.MainCamera!.Transform;
        // A loss of one has its own sound; only greater losses run through the series.
        var breaths = before - after > 1 ? Breaths : [Se.MrvAirSpendSingle];
        // One round for each unit: from 14 to 11 it shows 13, 12 and 11 with the first three
        // sounds. A loss of 8 repeats the sixth sound for the last two.
        for (var air = before - 1; air >= after; air--)
        {
            window.SetAir(air);
            Play(breaths[Math.Min(before - 1 - air, breaths.Length - 1)]);
            // The camera's goal is reckoned anew from where it stands, so the approaches add up:
            // three units bring it 0.318 closer.
            await Task.WhenAll(
                Move(camera, camera.Position + AirApproach * camera.Forward, 0.4f, Ease.OutQuart, token),
                Move(airMarker, AirPlace(air), 0.4f, Ease.OutQuart, token));
        }
        if (after == 0)
            Play(Se.MrvAirEmpty);
        if (after < LittleAir)
            Play(Music.Danger, fadeTime: 1);
        await Wait(0.2f, token);
        await closeUp.Return(token, SkipToken);
    }

    private async Task ChangeDirection(ChangeDirection change, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        await windows.ConfirmDirection(change.Board.PlayerOf(change.Player), token, SkipToken);
        (confirmDirection, offerDirections) = (null, null);
        // Both actions are cleared before this check, so the dice steps that follow don't reopen
        // the choice, even if the diver keeps its way.
        if (!change.Input.ChangeDirection)
            return;
        var explorer = explorers[change.Player];
        using var closeUp = await CloseUp(explorer.Transform.Position, TurnDistance, token);
        Play(Se.MrvSelectReturn);
        await Turn(explorer.Transform, explorer.Transform.Rotation * HalfTurn, 0.4f, Ease.OutQuart, token);
        playerUis[change.Player].Back();
        await closeUp.Return(token, SkipToken);
    }
}
