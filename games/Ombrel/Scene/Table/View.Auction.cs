/*
 * Plays an auction through three events that share the prize and bidAnimations. AuctionStart rents
 * the coin and the prize stones, and each Bid sends out a cup without waiting for it. AuctionEnd
 * waits for the cups, opens them and sends the losing bids back; then Sell trades the winner's bid
 * for the prize, or Discard throws the prize away if nobody won. The prize stays rented from the
 * first event to the last, which returns it together with the bids.
 */
namespace GameScene.Ombrel;

/// <content>A prize comes onto the table, cups slide out, and one after the other is lifted.</content>
public sealed partial class View
{
    private const int InLine = 2;
    private const float MedalSize = 1.7f;
    private const float Hop = 0.6f;
    private const float FlySeconds = 0.8f;

    private static readonly Se[] CupOpens = [Se.OmbrelCupOpen1, Se.OmbrelCupOpen2, Se.OmbrelCupOpen3, Se.OmbrelCupOpen4];

    /// <summary>The coin and the stones of this auction.</summary>
    private readonly List<StoneObject> prize = [];

    /// <summary>Cups that may still be on their way.</summary>
    private readonly List<Task> bidAnimations = [];

    private async Task AuctionStart(AuctionStart start, CancellationToken token)
    {
        var board = start.Board;
        sounds.Stop(0.5f);
        SetOrder([.. board.PlayerAuctionPriorityOrder.Reverse()]);
        Play(Se.OmbrelJewelsBirth);
        await Wait(0.5f, token);

        // The fewer lines, the larger they are, and the farther from the coin.
        var (size, back) = board.PrizeStones.Count switch { <= InLine => (2.7f, 0.19f), <= 2 * InLine => (1.75f, 0.1f), _ => (1.6f, 0) };
        await Spawn(pool.RentMedal(), MedalSize, new Vector3(0, 0.1f, -0.24f), 0, Se.OmbrelJewelsBirthed1, token);
        // Five stones make lines of 2, 2 and 1.
        foreach (var (line, stones) in board.PrizeStones.Chunk(InLine).Index())
        {
            foreach (var (i, stone) in stones.Index())
            {
                // With four stones, the first of the second line (i = 0, line = 1) gets x = 0.1 -
                // 0.2 = -0.1, y = 3 * 0.02 + 0.1 = 0.16 and z = 0.2 + 0.1 = 0.3. Each stone starts
                // a little higher than the one before, so that they don't begin inside each other.
                var place = new Vector3(
                    line % 2 * 0.1f + (i == 0 ? -0.2f : 0.2f), (i + InLine * line + 1) * 0.02f + 0.1f, line % 3 * 0.2f + back);
                await Spawn(pool.Rent(stone.Color), size, place, Scatter(180), Se.OmbrelJewelsBirthed2, token);
            }
            await Wait(1, token);
        }
        await Wait(0.7f, token);
        Play(Music.Auction);
        windows.Time.Start(match.TimeLimit, match.MyPlayerIds.Count > 0, SkipToken);

        // The stones can be seen: nobody waits for the words beside them.
        window.AuctionStart(token, SkipToken).Detach();
        bidAnimations.Clear();
    }

    private async Task Spawn(StoneObject piece, float size, Vector3 place, float turn, Se se, CancellationToken token)
    {
        // Remembered here, so that AuctionEnd can fly and return it.
        prize.Add(piece);
        (piece.Size, piece.Transform.LocalScale) = (size, new Vector3(size));
        // The place is relative to the board's centre, whose scale spreads the prize.
        piece.Transform.Position = scene.BoardCenter.ToWorld(place);
        spawnFx.Transform.Position = piece.Transform.Position with { Y = 0.02f };
        piece.Transform.LocalRotation = Rotation.Euler(0, turn, Scatter(6));
        piece.Piece.Drop(SkipToken);
        // In a hurry the piece is already placed and dropped by now; only the effect, the sound
        // and the pause are left out.
        if (SkipToken.IsRequested)
            return;
        spawnFx.Emit(1, Core.Host.Random);
        Play(se);
        await Wait(0.1f, token);
    }

    /// <summary>Nobody waits for the cup: the others are still choosing.</summary>
    private Task Bid(Bid bid, CancellationToken token)
    {
        window.Bid(bid.Player, token, SkipToken);
        // AuctionEnd awaits this task, and a failure in it surfaces there.
        bidAnimations.Add(CupHoldOut(bid.Player, token));
        return Task.CompletedTask;
    }

    private async Task AuctionEnd(AuctionEnd end, CancellationToken token)
    {
        var board = end.Board;
        windows.Time.Hide();
        WarnOfEnd([]);
        window.AuctionEnd(token, SkipToken);
        // CupOpen drops the stones where the cup stands at that moment, so a cup still sliding
        // would spill them in the wrong place.
        await Task.WhenAll(bidAnimations);
        Play(Music.AuctionResult, 0.5f);
        var bids = new Dictionary<PlayerId, StoneObject[]>();
        // From the last in priority to the first. The position also picks the sound, and there are
        // four of those, so no more than four players can be shown.
        foreach (var (place, player) in board.PlayerAuctionPriorityOrder.Reverse().Index())
        {
            bids.Add(player.Id, Rent(player.Holdings));
            window.Seats.ShowTurn([player.Id]);
            await CupOpen(player.Id, bids[player.Id], CupOpens[place], token);
            await window.ShowCount(player, token, SkipToken);
            await Wait(1, token);
        }
        window.Seats.ShowTurn(board.LastWinner is { Id: var first } ? [first] : []);
        window.TellWinner();
        await window.Counts.Focus(board.LastWinner?.Id, token, SkipToken);
        await window.Counts.Hide(token, SkipToken);

        // The pieces were dropped; they go back to the motion Rent gives them before the flights
        // move them.
        foreach (var stone in bids.Values.SelectMany(bid => bid).Concat(prize))
            stone.Piece.Motion = PieceMotion.Carried;
        Play(Se.OmbrelJewelsReturn);
        // Without a winner the id compared is null, so all bidders get their stones back.
        PlayerId[] losers = [.. bids.Keys.Where(player => player != board.LastWinner?.Id)];
        foreach (var player in losers)
            window.ReleaseStoneSelecting(player);
        await Task.WhenAll(losers.Select(player => FlyToPlayer(player, bids[player], 0.01f, Se.None, token)));
        await (board.LastWinner is { } winner ? Sell(board, winner, bids[winner.Id], token) : Discard(board, token));
        await Wait(1, token);

        window.Seats.ShowTurn([]);
        Player[] next = [.. board.NextPlayerAuctionPriorityOrder.Reverse()];
        // Both are the last entry of their priority list, so the order counts as new only when
        // another player now holds that place.
        window.TellOrder(next[0], isNew: next[0] != board.PlayerAuctionPriorityOrder[^1]);
        SetOrder(next);
        await window.SortPlayerOrder(next, token, SkipToken);
        // Only now are the flown pieces done with: what the players hold and what lies in the tray
        // is shown by the window and by the tray's own stones.
        pool.Return(bids.Values.SelectMany(bid => bid));
        pool.Return(prize);
        prize.Clear();
        // Has to follow the returns, because it expects no stone to be rented.
        TableCheck.Run(board, window, trash, pool);
    }

    /// <summary>The winner pays first, and then takes the coin and the prize.</summary>
    private async Task Sell(Board board, Player winner, StoneObject[] bid, CancellationToken token)
    {
        // The flight comes before trash.Add, which raises the counts that PlacesOf aims by; the
        // other way round the stones would fly to the places after their own.
        await FlyToTrash(bid, token);
        await Task.WhenAll(
            trash.Add(winner.Holdings.Select(stone => stone.Color), token, SkipToken),
            window.RemoveStones(winner.Id, winner.Holdings, token, SkipToken));
        await FlyToPlayer(winner.Id, prize, 0.06f, Se.OmbrelJewelsGain, token);
        await window.UpdateCoin(winner, token, SkipToken);
        await window.AddStones(winner.Id, board.PrizeStones, 0, animatesCount: true, token, SkipToken);
    }

    private async Task Discard(Board board, CancellationToken token)
    {
        await FlyToTrash(prize, token);
        await trash.Add(board.PrizeStones.Select(stone => stone.Color), token, SkipToken);
    }

    /// <summary>Each stone lies down in its row; a coin vanishes.</summary>
    private Task FlyToTrash(IReadOnlyList<StoneObject> pieces, CancellationToken token)
    {
        StoneObject[] stones = [.. pieces.Where(piece => piece.Color != null)];
        // If a row holds 2 stones, two more of its colour aim at indexes 2 and 3. The coin has no
        // entry here, so it flies to the middle of the tray and shrinks to nothing.
        var places = stones.Zip(trash.PlacesOf(stones.Select(stone => stone.Color!.Value))).ToDictionary();
        return Fly(pieces, 0.06f, Se.OmbrelJewelsGotoDump, piece => Task.WhenAll(
            FlyTo(piece, places.GetValueOrDefault(piece, trash.Middle), token),
            Turn(piece.Transform, Quaternion.Identity, FlySeconds, Ease.InOutQuart, token),
            piece.Transform.ScaleTo(piece.Color == null ? 0 : trash.StoneSize, FlySeconds, Ease.InOutQuart, token, SkipToken)), token);
    }

    /// <summary>They vanish over the player's plate.</summary>
    private Task FlyToPlayer(PlayerId player, IReadOnlyList<StoneObject> stones, float step, Se se, CancellationToken token) =>
        Fly(stones, step, se, stone => Task.WhenAll(
            FlyTo(stone, positions[player].GetBodyPosition() + new Vector3(Scatter(0.2f), Scatter(0.2f), Scatter(0.2f)), token),
            stone.Transform.ScaleTo(0, FlySeconds, Ease.InQuart, token, SkipToken)), token);

    /// <summary>The top of a heap leaves first.</summary>
    private Task Fly(IReadOnlyList<StoneObject> stones, float step, Se se, Func<StoneObject, Task> fly, CancellationToken token)
    {
        return Task.WhenAll(stones.OrderByDescending(stone => stone.Transform.Position.Y).ToArray().Select(Leave));

        async Task Leave(StoneObject stone, int i)
        {
            // With a step of 0.06 the third piece leaves after 0.12 seconds. The flights overlap,
            // and the caller waits for the last to land.
            await Wait(step * i, token);
            Play(se);
            await fly(stone);
        }
    }

    private Task FlyTo(StoneObject stone, Vector3 place, CancellationToken token)
    {
        // Height is animated apart from the glide: 0.4 seconds up to 0.6 above the target, then
        // 0.4 seconds down to it.
        return Task.WhenAll(Glide(stone.Transform, place, FlySeconds, Ease.InOutQuart, token), UpAndDown());

        async Task UpAndDown()
        {
            await Rise(stone.Transform, place.Y + Hop, FlySeconds / 2, Ease.InSine, token);
            await Rise(stone.Transform, place.Y, FlySeconds / 2, Ease.OutSine, token);
        }
    }
}
