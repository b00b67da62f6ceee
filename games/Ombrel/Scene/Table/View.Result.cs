/*
 * Shows the end of a round and of the game. RoundResult lets Reveal open every player's hand under
 * the cups and show the scores, holds the picture until a press or a pause ends it, and then
 * clears the table and returns the stones. ShowGameResult puts the cup of the first in the ranking
 * in the middle and runs the shower beside the camera and the result window. Both use the cups and
 * the pool that the auctions use.
 */
namespace GameScene.Ombrel;

/// <content>All hands are shown and scored; in the end the winner's cup stands in a shower of stones.</content>
public sealed partial class View
{
    private static readonly Se[] ResultCupOpens =
        [Se.OmbrelResultCupOpen1, Se.OmbrelResultCupOpen2, Se.OmbrelResultCupOpen3, Se.OmbrelResultCupOpen4];

    private async Task RoundResult(RoundResult result, CancellationToken token)
    {
        var board = result.Board;
        Player[] order = [.. board.NextPlayerAuctionPriorityOrder.Reverse()];
        // Reveal must add an entry for each player in the order, since Clear looks all of them up
        // afterwards.
        var hands = new Dictionary<PlayerId, StoneObject[]>();
        await ShowUntilPressed(() => Reveal(board, order, hands, token));

        // Who was in a hurry can still read it, as long as the jingle sounds.
        SoundHolder.Play(Jingle.OmbrelResultEnd, SkipToken);
        await ShowUntilPressed(() => Wait(5, token));

        Play(Se.OmbrelResultAddScore);
        await Task.WhenAll(order.Select(player => Clear(player, hands[player.Id])));
        await window.RoundResultEnd(token, SkipToken);
        sounds.Stop(0.2f);
        await Wait(0.5f, token);

        async Task Clear(Player player, StoneObject[] hand)
        {
            window.UpdateScore(player);
            // The stones go back only after they have shrunk; returned sooner, one could be rented
            // again while this still scales it.
            await Task.WhenAll([
                .. hand.Select(stone => stone.Transform.ScaleTo(0, 0.5f, Ease.InOutQuart, token, SkipToken)),
                window.HideScoreDelta(player.Id, token, SkipToken), window.RemoveStones(player.Id, player.Stones, token, SkipToken)]);
            pool.Return(hand);
        }
    }

    /// <summary>One hand after the other, and then what each has brought.</summary>
    /// <param name="hands">Get the stones that lie on the table.</param>
    private async Task Reveal(Board board, IReadOnlyList<Player> order, Dictionary<PlayerId, StoneObject[]> hands, CancellationToken token)
    {
        window.Headline.Hide();
        await Wait(0.3f, token);
        // Hiding the trash also empties its rows and counts, so the next round starts from zero.
        await Task.WhenAll(window.RoundResultWillStart(token, SkipToken), trash.Hide(token, SkipToken));
        sounds.Stop(0.3f);
        await window.RoundResultStart(token, SkipToken);
        Play(Music.RoundResult);
        await window.Counter.Show(token, SkipToken);

        var colors = new List<StoneColor>();
        foreach (var (place, player) in order.Index())
        {
            hands.Add(player.Id, Rent(player.Stones));
            // The list grows from hand to hand: after hands of 4 and 3 stones the counter gets 4
            // colours, then 7.
            colors.AddRange(player.Stones.Select(stone => stone.Color));
            // Awaited here, unlike in the bidding, because CupOpen takes the cup's position as the
            // place for the stones.
            await CupHoldOut(player.Id, token);
            await CupOpen(player.Id, hands[player.Id], ResultCupOpens[place], token);
            await Wait(0.3f, token);
            await window.Counter.Update(colors, token, SkipToken);
            await Wait(1, token);
        }
        await window.Counter.TellTie(token, SkipToken);
        var values = board.CalculateStoneValues();
        foreach (var player in order)
            await window.ShowScoreDelta(player, values, token, SkipToken);
    }

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        await window.StartGameResult(token, SkipToken);
        await Common.ResultWindowMusic(SkipToken, token);
        windows.Time.StartGameResult(match.Model.PlayMode);
        // Held until the method ends, thus until both the camera and the result window are done.
        using var pause = windows.Time.Pause(token);
        var cup = cups[result.Board.GetRanking()[0].Player.Id];
        (cup.Active, cup.Transform.Position) = (true, scene.BoardCenter.Position);
        // Not awaited, so the stones fall while the camera moves and the result opens.
        Shower(cup.Transform.Position, token).Detach();
        await Task.WhenAll(
            CameraAnimation.ShowWinner(cup, height: 0.48f, token, SkipToken),
            windows.ShowResult(result, token, SkipToken));
    }

    /// <summary>Stones of all colours fall beside the cup and before it; the words over it stay free.</summary>
    private async Task Shower(Vector3 middle, CancellationToken token)
    {
        const int Stones = 24;
        for (var i = 0; i < Stones; i++)
        {
            var stone = pool.Rent(Constant.Colors[i % Constant.Colors.Count]);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The smaller of the two is never above zero, so no stone falls behind the cup: a sine
            // of 1 gives -0.5, and a sine of -1 stays -1. The height is then replaced, which puts
            // each stone 0.8 over the middle.
            var away = new Vector3(cos, 0, Math.Min(sin, -sin / 2) * 0.7f) * (0.27f + 0.15f * Chance());
            stone.Transform.Position = middle + away with { Y = 0.8f };
            stone.Transform.LocalRotation = Rotation.Euler(0, 360 * Chance(), 0);
            stone.Piece.Drop(SkipToken);
            await Wait(0.07f, token);
        }
    }
}
