/*
 * Plays the fitting end, then sets up the last picture and opens the result window over it. Gather
 * hides all pieces and brings back the explorers and the supplies that count. Jingle, camera and
 * celebration run beside the result window. Celebrate and KeepJumping have no end of their own and
 * stop when the objects whose lifetime they wait on are gone.
 */
namespace GameScene.Tessaly;

/// <content>The last picture: everybody before the base, with the supplies that count.</content>
public sealed partial class View
{
    /// <summary>From the base's door on, in the order of play.</summary>
    private static readonly Vector3[] BeforeTheDoor =
        [new(0, 0, -0.56f), new(-0.24f, 0, -0.5f), new(0.24f, 0, -0.5f), new(-0.47f, 0, -0.42f), new(0.47f, 0, -0.42f)];

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        var board = result.Board;
        sounds.Stop(fadeTime: 0);
        // Dice may still be in the hand or on the table when the game ends.
        PutDiceAway();
        window.GameFinish();
        if (board.Phase == Phase.EndGameBecauseOxygenIsShort)
            await ShowLastBreath(board, token);
        else
            await ShowHomecoming(board, token);
        sounds.Stop(fadeTime: 0.5f);
        // Started here but awaited in Hear, so that the picture is set up while it plays.
        var jingle = SoundHolder.PlayWait(
            board.Phase == Phase.EndGameBecauseOxygenIsShort ? Jingle.TessalyPlayerDead
            : board.CompletedMission ? Jingle.TessalyResultSuccess : Jingle.TessalyResultFailure, token, SkipToken);
        // Must follow the end scenes, which still move the pieces where the game left them.
        var middle = Gather(board);
        if (board.CompletedMission && !SkipToken.IsRequested)
            Celebrate(board).Detach();
        windows.Time.StartGameResult(match.Model.PlayMode);
        using var pause = windows.Time.Pause(token);
        // Hear is called while the arguments are made, so the camera is already under way when the
        // window opens.
        await windows.ShowResult(result, Hear(), token, SkipToken);

        async Task Hear()
        {
            await Task.WhenAll(jingle, CameraAnimation.ShowWinner(middle, 0.45f, token, SkipToken, CameraAnimation.LowView));

            // Whoever didn't wait for the fanfare may have left.
            if (!middle.IsDestroyed)
                await Common.ResultWindowMusicNoWait(token);
        }
    }

    /// <summary>Who didn't make it lies on the ground. Nothing else is left of the way.</summary>
    /// <returns>Who stands in the middle.</returns>
    private SceneObject Gather(Board board)
    {
        var door = scene.DomePosition.Position;
        // Everything is hidden first, and what belongs in the picture is switched on again below.
        foreach (var piece in pieces.All)
            piece.Active = false;
        // Zip stops at the shorter list. There are five places, so more players would need more
        // places, or they would stay hidden.
        foreach (var (player, place) in board.PlayerOrder.Zip(BeforeTheDoor))
        {
            var explorer = pieces.Explorers[player.Id];
            explorer.Active = true;
            explorer.Transform.Position = door + place;
            // Turns more the further out the place is: 90 degrees in the middle, 99.6 at x = 0.24
            // and 71.2 at x = -0.47.
            explorer.Transform.Rotation = Rotation.Euler(0, 90 + place.X * 40, 0);
            if (player.IsReturned)
                continue;
            explorer.Transform.Position += new Vector3(0, 0.085f, 0);
            explorer.Transform.Rotation *= Rotation.About(Vector3.UnitX, 90);
        }
        SupplyChipId[] good = [.. board.Players.Values.Where(player => player.IsReturned)
            .SelectMany(player => player.SupplyChips).Where(chip => chip.Undamaged).Select(chip => chip.Id)];
        // Up to 7 chips lie 0.15 apart; with 10 it is 1.05 / 10 = 0.105, so the row keeps its
        // width. Without chips the division gives infinity, Min takes 0.15, and the loop does
        // nothing.
        var step = MathF.Min(0.15f, 1.05f / good.Length);
        foreach (var (i, chip) in good.Index())
        {
            var supply = pieces.Supplies[chip];
            supply.Active = true;
            // The size goes with the step, so chips that lie closer are smaller as well.
            supply.Transform.LocalScale = new Vector3(step * 4.1f);
            // Centres the row on the door: three chips lie at -0.15, 0 and 0.15. Each one also
            // lies 0.004 deeper than the one before, so that they don't share a plane where they
            // overlap.
            supply.Transform.Position = door + new Vector3((i - (good.Length - 1) / 2f) * step, 0.055f, -0.86f - 0.004f * i);

            // Their good sides look at the camera.
            supply.Transform.Rotation = Rotation.About(Vector3.UnitX, -55) * BoardPlaces.Over;
        }
        // The first in the order of play got the first place, which has x = 0.
        return pieces.Explorers[board.PlayerOrder[0].Id];
    }

    /// <summary>They jump for joy, and it sparkles over the base, for as long as the result is there.</summary>
    private async Task Celebrate(Board board)
    {
        var fireworks = new SceneObject("Fireworks", scene.World);
        var burst = fireworks.Add(new ParticleBurst
        {
            Colors = [Palette.Mine, Color.Hex("7DF3FF"), Color.Hex("FF8AC2"), Color.White], Speed = 1.1f, Lift = 0.7f, Life = 1.3f, Gravity = 0.9f,
            Size = 0.028f,
        });
        foreach (var player in board.PlayerOrder)
            KeepJumping(player).Detach();
        while (true)
        {
            // A new spot for each burst: with Chance at 0.5 it is 0.75 above the dome's position
            // and in the middle.
            fireworks.Transform.Position = scene.DomePosition.Position + new Vector3(Chance() * 2 - 1, 0.5f + Chance() * 0.5f, 0.3f);
            burst.Emit(60, Core.Host.Random);
            await Frame.Delay(0.35f + 0.5f * Chance(), fireworks.Lifetime);
        }
    }

    private async Task KeepJumping(Player player)
    {
        var lifetime = pieces.Explorers[player.Id].Lifetime;
        while (true)
        {
            // Lets at least one frame pass in each round. Should Jump come back without waiting,
            // the loop would otherwise hold up everything.
            await Frame.Next(lifetime);
            await Jump(player, 0.1f + Chance(), lifetime);
        }
    }
}
