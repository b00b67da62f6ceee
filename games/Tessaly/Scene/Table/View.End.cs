/*
 * Plays the two ways a game can end, before the last picture is set up. ShowLastBreath lets the
 * turn player fall, then the others, and opens all hands. ShowHomecoming lets everybody jump
 * before the dome and then reveals the supplies while a count goes up. FallOver and Jump move
 * single explorers, and Jump serves the celebration after the result too.
 */
namespace GameScene.Tessaly;

/// <content>The end: everybody home and the supplies turned over, or no air.</content>
public sealed partial class View
{
    private static readonly Color Dusk = Color.Hex("5A4A8A");

    /// <summary>Who has no air falls over, then all others, and it grows dark.</summary>
    private async Task ShowLastBreath(Board board, CancellationToken token)
    {
        var last = pieces.Explorers[board.TurnPlayer.Id];
        using var closeUp = await CloseUp(last.Transform.Position, 4.5f, token);
        var (sun, day) = (scene.Sun, scene.Sun.Color);
        // Detached, as is the notice, so that it grows dark while the explorer falls. The colour
        // is mixed from the one found at the start and stays at dusk afterwards.
        Tween.Run(1.5f, Ease.OutQuad, way => sun.Color = Color.Mix(day, Dusk, way), token, SkipToken).Detach();
        window.ShowNotice(
            TessalyText.ResultMissionFailureReasonOxygenIsShort, 2, token, SkipToken, match.Seats[board.TurnPlayer.Id]).Detach();
        Play(Se.TessalyPlayerDead);
        await FallOver(last, token);
        await Wait(0.5f, token);
        await closeUp.Return(token, SkipToken);
        // Each of the others waits for a time of its own, so that they don't fall in step.
        await Task.WhenAll(pieces.Explorers.Values.Where(other => other != last).Select(async other =>
        {
            await Wait(Chance() * 0.2f, token);
            await FallOver(other, token);
        }));
        foreach (var player in board.Players.Values)
            window.ShowHand(player, isOpen: true);
        await Wait(0.5f, token);
    }

    /// <summary>
    /// Lifts by 0.085 and tips by 90 degrees, both from where the explorer is now, so a second call
    /// would tip it further. Gather for the last picture sets the same two values without movement.
    /// </summary>
    private Task FallOver(SceneObject explorer, CancellationToken token) => Task.WhenAll(
        Move(explorer.Transform, explorer.Transform.Position + new Vector3(0, 0.085f, 0), 0.3f, Ease.OutQuart, token),
        Turn(explorer.Transform, explorer.Transform.Rotation * Rotation.About(Vector3.UnitX, 90), 0.6f, Ease.OutBounce, token));

    /// <summary>Supply by supply, with a sound that rises, towards what was asked for.</summary>
    private async Task ShowHomecoming(Board board, CancellationToken token)
    {
        SoundHolder.Play(Jingle.TessalyResultStart, SkipToken);
        await ShowUntilPressed(() => ShowEverybodyHome(board, token));
        var count = 0;
        window.Count(count, board);
        foreach (var player in board.PlayerOrder)
        {
            // Chips that lie face up and are damaged are left out, since everybody knows them and
            // they don't count. A hidden damaged chip is revealed, but the count stays as it is.
            foreach (var chip in player.SupplyChips.Reverse().Where(chip => !chip.IsFacedUp || chip.Undamaged))
            {
                count += chip.Undamaged ? 1 : 0;
                await Reveal(board, player, chip, count, token);
            }
        }
        await Wait(1.4f, token);
        window.HideCount();
    }

    private async Task ShowEverybodyHome(Board board, CancellationToken token)
    {
        using (var closeUp = await CloseUp(scene.DomePosition.Position, 4.5f, token))
        {
            // The third player starts after 0.1 seconds. The wait of 2.1 seconds keeps the
            // close-up for that long, even if the jumps are over sooner.
            await Task.WhenAll(board.PlayerOrder.Select((player, i) => Jump(player, 0.05f * i, token)).Append(Wait(2.1f, token)));
            await closeUp.Return(token, SkipToken);
        }
        Play(Music.Result);
        await Wait(1.6f, token);
    }

    private async Task Jump(Player player, float after, CancellationToken token)
    {
        await Wait(after, token);
        // A rover jumps along with its rider, or the rider would leave it behind.
        SceneObject[] jumping = player.IsRidingRover ? [pieces.Explorers[player.Id], pieces.Rover] : [pieces.Explorers[player.Id]];
        await Task.WhenAll(jumping.Select(async piece =>
        {
            // The height to come back to is read at the start of the jump, so the piece has to be
            // at rest by then.
            var ground = piece.Transform.Position.Y;
            await Rise(piece.Transform, ground + 0.18f, 0.18f, Ease.OutSine, token);
            await Rise(piece.Transform, ground, 0.4f, Ease.OutBounce, token);
        }));
    }
}
