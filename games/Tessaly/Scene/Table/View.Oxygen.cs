namespace GameScene.Tessaly;

/// <content>At a generator somebody draws a card: air, or a storm.</content>
public sealed partial class View
{
    private async Task ReplenishOxygenResult(ReplenishOxygenResult result, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player) = (result.Board, result.Board.Players[result.Input.Player]);
        if (!result.Input.Draw || player.LastDrawnCard is not { } card)
            return;
        if (board.PileShuffledAtLastTimeReplenished)
            await ShufflePile(board, card, token);
        var piece = pieces.Cards[card.Id];
        await TurnUp(piece, token);
        if (card is OxygenCard oxygen)
        {
            SoundHolder.Play(oxygen.Oxygen == 2 ? Se.TessalyGetCard2 : Se.TessalyGetCard3, SkipToken);
            await Leave(piece, token);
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
        SceneObject[] fromTop = [pieces.Cards[drawn.Id], .. board.DrawPile.Reverse().Select(card => pieces.Cards[card.Id])];
        await Task.WhenAll(fromTop.Reverse().Select((card, height) =>
            Go(card, BoardPlaces.Pile(scene.PilePosition, height, isOver: true), token)));
        var shuffle = new Shuffle(BoardPlaces.Pile(scene.PilePosition, 0, isOver: true), new(0.3f, 0.3f, 0), new(-0.45f, 0.2f, 0))
        {
            CardHeight = BoardPlaces.CardHeight, Turned = 90, Falls = false,
        };
        await shuffle.Run(fromTop, Hear, token, SkipToken);
        if (board.DiscardPile.OfType<MagneticStormCard>().FirstOrDefault(storm => storm != drawn) is not { } next)
            return;
        window.ShowNotice(TessalyText.TellShuffle, 1.6f, token, SkipToken).Detach();
        await Go(pieces.Cards[next.Id], BoardPlaces.Pile(scene.DiscardPosition, 0), token);
        await Wait(0.5f, token);

        void Hear(ShuffleSound sound)
        {
            if (sound == ShuffleSound.Riffle)
                SoundHolder.Play(Se.TessalyShuffle, SkipToken);
        }
    }

    /// <summary>Off the pile, out, and over, so that everybody sees it.</summary>
    private async Task TurnUp(SceneObject card, CancellationToken token)
    {
        var item = card.Transform;
        var start = item.Position;
        var shown = start + new Vector3(-0.15f, 0.25f, -0.1f);
        await Move(item, start + new Vector3(0, 0.05f, 0), 0.15f, Ease.InQuart, token);
        SoundHolder.Play(Se.TessalyCardPick, SkipToken);
        await Task.WhenAll(
            Move(item, shown, 0.5f, Ease.OutQuart, token), Turn(item, Quaternion.Identity, 0.6f, Ease.InOutQuart, token),
            card.Wave(shown + new Vector3(-1, 0, 0), 0.1f, 0.5f, token, SkipToken));
        await Wait(0.5f, token);
    }

    /// <summary>The generator turns over under whoever stands on it.</summary>
    private async Task Strike(Board board, Player player, CancellationToken token)
    {
        await SoundHolder.PlayWait(Se.TessalyCardPickDestroyOgs, token, SkipToken);
        var generator = pieces.Generators[((OgsSpace)player.Position).OgsChipId].Transform;
        SceneObject[] above = player.IsRidingRover ? [pieces.Explorers[player.Id], pieces.Rover] : [pieces.Explorers[player.Id]];
        using var closeUp = await CloseUp(generator.Position, 5, token);
        var places = above.Select(piece => piece.Transform.Position).ToArray();
        await Lift(0.3f, 0.3f, Ease.OutQuart);
        SoundHolder.Play(Se.TessalyDestroyOgs, SkipToken);
        window.ShowNotice(TessalyText.TellStorm, 2, token, SkipToken).Detach();
        var ground = generator.Position;
        await Task.WhenAll(
            Turn(generator, generator.Rotation * BoardPlaces.Over, 0.4f, Ease.InOutExpo, token),
            generator.ArcTo(ground, 0.15f, 0.5f, token, SkipToken));
        await Lift(0, 0.4f, Ease.OutBounce);
        await Wait(0.6f, token);
        await closeUp.Return(token, SkipToken);
        ShowHands(board);

        Task Lift(float height, float seconds, Ease ease) => Task.WhenAll(above.Zip(
            places, (piece, place) => Move(piece.Transform, place + new Vector3(0, height, 0), seconds, ease, token)));
    }
}
