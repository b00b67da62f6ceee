/*
 * Shows what a drawn card brings. ReplenishOxygenResult marks the choice, shuffles if the pile ran
 * out, turns the card up and then either hands it to the player or lets the storm strike. The
 * board that arrives has already drawn and discarded, so the steps here work back from it to what
 * the players should see. Strike follows Blow with the turning of the generator, and Sync closes
 * both cases.
 */
namespace GameScene.Tessaly;

/// <content>At a generator somebody draws a card: air, or a storm.</content>
public sealed partial class View
{
    private async Task ReplenishOxygenResult(ReplenishOxygenResult result, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player) = (result.Board, result.Board.Players[result.Input.Player]);
        await window.Options.Choose(result.Input.Draw ? 0 : 1, token, SkipToken);
        // Whoever doesn't draw, or has no drawn card, leaves the table as it is, so no Sync is
        // needed.
        if (!result.Input.Draw || player.LastDrawnCard is not { } card)
            return;
        // Has to come before TurnUp, because the drawn card comes from the newly shuffled pile.
        if (board.PileShuffledAtLastTimeReplenished)
            await ShufflePile(board, card, token);
        var piece = pieces.Cards[card.Id];
        await TurnUp(piece, token);
        if (card is OxygenCard oxygen)
        {
            Play(oxygen.Oxygen == 2 ? Se.TessalyGetCard2 : Se.TessalyGetCard3);
            // TurnUp has enlarged the card to 2.4, so it goes back to 1 as it leaves.
            await Task.WhenAll(Leave(piece, token), piece.Transform.ScaleTo(1, 0.5f, Ease.InOutQuart, token, SkipToken));
            ShowHands(board);
        }
        else
        {
            await Strike(board, player, token);
        }
        await Sync(board, token);
    }

    /// <summary>What was used becomes the new pile, and one more storm waits for the next time.</summary>
    private async Task ShufflePile(Board board, Card drawn, CancellationToken token)
    {
        window.Piles.Hide();
        // The drawn card is put back on top, and the draw pile is read from its end. With a pile
        // of a, b and c drawn, this gives c, b, a.
        SceneObject[] fromTop = [pieces.Cards[drawn.Id], .. board.DrawPile.Reverse().Select(card => pieces.Cards[card.Id])];
        // Reversed again, so that heights count from the bottom: a lies at 0, b at 1 and c at 2.
        await Task.WhenAll(fromTop.Reverse().Select((card, height) =>
            Go(card, BoardPlaces.Pile(scene.PilePosition, height, isOver: true), token)));
        var shuffle = new Shuffle(BoardPlaces.Pile(scene.PilePosition, 0, isOver: true), new(0.3f, 0.3f, 0), new(-0.45f, 0.2f, 0))
        {
            CardHeight = BoardPlaces.CardHeight, Turned = 90, Falls = false,
        };
        await shuffle.Run(fromTop, Hear, token, SkipToken);

        // The board has drawn already, but nobody knows yet what.
        window.Piles.Show([.. board.DrawPile, drawn], [.. board.DiscardPile.Where(card => card != drawn)], board.RemainStormCards);
        // Looks for a storm among the discarded other than the drawn one, which may lie there
        // already although nobody has seen it. If there is none, the notice is left out.
        if (board.DiscardPile.OfType<MagneticStormCard>().FirstOrDefault(storm => storm != drawn) is not { } next)
            return;
        await Task.WhenAll(
            window.ShowNotice(TessalyText.TellShuffle, 1.6f, token, SkipToken),
            Go(pieces.Cards[next.Id], BoardPlaces.Pile(scene.DiscardPosition, 0), token));

        void Hear(ShuffleSound sound)
        {
            if (sound == ShuffleSound.Riffle)
                Play(Se.TessalyShuffle);
        }
    }

    /// <summary>Large before the camera it turns over: everybody holds their breath.</summary>
    private async Task TurnUp(SceneObject card, CancellationToken token)
    {
        if (SkipToken.IsRequested || Core.Host.Scene.MainCamera?.Transform is not { } camera)
            return;
        var item = card.Transform;
        var shown = camera.Position + 5 * camera.Forward + 0.1f * camera.Right;
        var open = Rotation.Look(camera.Up, -camera.Forward);
        await Move(item, item.Position + new Vector3(0, 0.05f, 0), 0.15f, Ease.InQuart, token);
        Play(Se.TessalyCardPick);
        // Adding Over keeps the card's face hidden on its way to the camera. The turn to open
        // alone, after this, reveals it.
        await Task.WhenAll(
            Move(item, shown, 0.4f, Ease.OutQuart, token), Turn(item, open * BoardPlaces.Over, 0.4f, Ease.OutQuart, token),
            item.ScaleTo(2.4f, 0.4f, Ease.OutQuart, token, SkipToken));
        await Turn(item, open, 0.6f, Ease.InOutQuart, token);
        await Wait(0.4f, token);
    }

    /// <summary>Lightning, and dust that blows over the whole planet.</summary>
    private async Task Blow(CancellationToken token)
    {
        if (SkipToken.IsRequested)
            return;
        var wind = new SceneObject("Storm", scene.World);
        var dust = wind.Add(new ParticleBurst
        {
            Colors = [Color.Hex("C79BFF"), Color.Hex("F2A06C"), Color.Hex("7A3F9A")], Speed = 1.5f, Lift = 0.25f, Life = 0.9f, Gravity = 0.2f, Size = 0.045f,
        });
        var (sun, strength) = (scene.Sun, scene.Sun.Strength);
        // The light must come back even if the wait is cancelled in the middle of a flash.
        try
        {
            // 24 gusts of 0.045 seconds make about 1.1 seconds, while the source moves from x =
            // -1.6 to 1.85.
            for (var gust = 0; gust < 24; gust++)
            {
                // At five of the gusts the sun is three times as strong, which makes the
                // lightning; at the others it has half its strength.
                sun.Strength = gust is 1 or 2 or 6 or 7 or 15 ? strength * 3 : strength * 0.5f;
                wind.Transform.Position = new(-1.6f + gust * 0.15f, 0.15f, Chance() * 1.6f - 0.7f);
                dust.Emit(22, Core.Host.Random);
                await Wait(0.045f, token);
            }
        }
        finally
        {
            sun.Strength = strength;
        }
        DestroyLater().Detach();

        async Task DestroyLater()
        {
            // The last dust lives for 0.9 seconds, so the object stays one second longer.
            await Frame.Delay(1, wind.Lifetime);
            wind.Destroy();
        }
    }

    /// <summary>The generator turns over under whoever stands on it.</summary>
    private async Task Strike(Board board, Player player, CancellationToken token)
    {
        // Needs a drawn card, which the caller has checked, and below a player who stands on an
        // OgsSpace, or the cast throws.
        var card = pieces.Cards[player.LastDrawnCard!.Id];
        await Task.WhenAll(SoundHolder.PlayWait(Se.TessalyCardPickDestroyOgs, token, SkipToken), Blow(token));
        await Task.WhenAll(
            Go(card, BoardPlaces.Pile(scene.DiscardPosition, board.DiscardPile.Count - 1), token),
            card.Transform.ScaleTo(1, 0.3f, Ease.InOutQuart, token, SkipToken));
        var generator = pieces.Generators[((OgsSpace)player.Position).OgsChipId].Transform;
        SceneObject[] above = player.IsRidingRover ? [pieces.Explorers[player.Id], pieces.Rover] : [pieces.Explorers[player.Id]];
        using var closeUp = await CloseUp(generator.Position, 5, token);
        // Remembered before the lift, so that Lift(0) brings everybody back to exactly where they
        // stood. This local hides the field of the same name.
        var places = above.Select(piece => piece.Transform.Position).ToArray();
        // Whoever stands on the generator has to be up before it turns, and comes down when it
        // lies still.
        await Lift(0.3f, 0.3f, Ease.OutQuart);
        Play(Se.TessalyDestroyOgs);
        window.ShowNotice(TessalyText.TellStorm, 2, token, SkipToken).Detach();
        var ground = generator.Position;
        // The arc ends where it began, so the generator hops on the spot while it turns over.
        await Task.WhenAll(
            Turn(generator, generator.Rotation * BoardPlaces.Over, 0.4f, Ease.InOutExpo, token),
            generator.ArcTo(ground, 0.15f, 0.5f, token, SkipToken));
        await Lift(0, 0.4f, Ease.OutBounce);
        await Wait(0.6f, token);
        await closeUp.Return(token, SkipToken);
        ShowHands(board);

        // Heights are measured from the remembered places and not from where the pieces are now,
        // so two lifts don't add up.
        Task Lift(float height, float seconds, Ease ease) => Task.WhenAll(above.Zip(
            places, (piece, place) => Move(piece.Transform, place + new Vector3(0, height, 0), seconds, ease, token)));
    }
}
