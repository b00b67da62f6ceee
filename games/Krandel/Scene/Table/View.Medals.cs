namespace GameScene.Krandel;

/// <content>
/// There is a medal on the table for each that somebody holds, has bet or can still win. The rules only know numbers: the table moves as many as they
/// say, and lets them fall.
/// </content>
public sealed partial class View
{
    private const float MedalHeight = 0.02f;

    private readonly Dictionary<PlayerId, List<FlyingChip>> holdingMedals = [];
    private readonly Dictionary<PlayerId, List<FlyingChip>> betMedals = [];

    /// <summary>By round, from the first.</summary>
    private readonly List<List<FlyingChip>> roundBonusMedals = [];
    private GameSceneObjectPool<FlyingChip> medals = null!;

    private void SetupMedals(Board board)
    {
        medals = new GameSceneObjectPool<FlyingChip>(scene.World.Transform, components.GetMedal.Get<FlyingChip>()!);
        for (var round = 1; round <= board.GameEndRound; round++)
        {
            var place = arrangement.PrizeOf(round, board.GameEndRound);
            roundBonusMedals.Add([.. Enumerable.Range(0, Constant.GetPrize(round)).Select(
                height => RentMedal(place + new Vector3(0, MedalHeight * (height + 0.7f), 0)))]);
        }
        foreach (var (id, player) in board.Players)
        {
            (holdingMedals[id], betMedals[id]) = ([], []);
            for (var i = 0; i < player.Medals; i++)
            {
                var medal = RentMedal(Scatter(id, i));
                holdingMedals[id].Add(medal);
                medal.Drop(SkipToken);
            }
        }
    }

    private FlyingChip RentMedal(Vector3 place)
    {
        var medal = medals.Rent();
        (medal.Transform.Position, medal.Transform.Rotation) = (place, Rotation.About(Vector3.UnitY, 360 * Chance()));
        medal.Piece.Motion = PieceMotion.Carried;
        return medal;
    }

    /// <summary>Above the player's heap, the later the farther from its middle and the higher.</summary>
    /// <param name="number">Of those that fall together, from 0.</param>
    private Vector3 Scatter(PlayerId player, int number)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * Chance());
        var away = MathF.Min(0.2f + 0.8f * number / 6, 1);
        return seats[player].Medals + new Vector3(0.3f * away * cos, 0.2f + 0.03f * number, 0.12f * away * sin);
    }

    /// <summary>Everybody gets one when a round begins.</summary>
    private async Task DistributeBonusCoins(Board board, CancellationToken token)
    {
        var stack = arrangement.Hand with { Y = CardHeight };
        (PlayerId Id, FlyingChip Medal)[] gifts = [.. board.PlayerOrder.Select(player => (player.Id, RentMedal(arrangement.MedalSpawn)))];
        PlayLater(0.4f, Se.KrandelCoinFall);
        await Task.WhenAll(gifts.Reverse().Select(async (gift, i) =>
        {
            await Wait(0.03f * i, token);
            await Move(gift.Medal.Transform, stack + new Vector3(0, MedalHeight * (i + 1), 0), 0.4f, Ease.OutQuart, token);
        }).ToArray());
        await Task.WhenAll(gifts.Select(async (gift, i) =>
        {
            await Wait(0.3f * i, token);
            PlayLater(0.3f, Se.KrandelCoinMove);
            await GiveTo(gift.Id, gift.Medal, 0, token);
            PlayLater(0.15f, Se.KrandelCoinMoveDone);
            await Task.WhenAll(
                window.UpdateMedalWithAnimation(gift.Id, board.Players[gift.Id].Medals, SkipToken), window.ShowGift(gift.Id, token, SkipToken));
        }).ToArray());
        await Wait(0.3f, token);
    }

    /// <summary>It flies to the player's heap and falls onto it.</summary>
    private async Task GiveTo(PlayerId player, FlyingChip medal, int number, CancellationToken token)
    {
        holdingMedals[player].Add(medal);
        await medal.Fly(Scatter(player, number), lift: 0.4f, 0.6f, token, SkipToken);
        medal.Drop(SkipToken);
    }

    /// <summary>One after the other.</summary>
    private async Task GiveTo(PlayerId player, IReadOnlyList<FlyingChip> won, CancellationToken token)
    {
        if (won.Count == 0)
            return;
        Play(Se.KrandelCoinGetCoinFly);
        await Task.WhenAll(won.Select(async (medal, i) =>
        {
            await Wait(0.05f * i, token);
            await GiveTo(player, medal, i, token);
        }).ToArray());
        PlayLater(0.15f, Se.KrandelCoinGetCoinFallCenter);
    }

    /// <summary>The latest come first.</summary>
    private FlyingChip[] TakeFrom(PlayerId player, int count)
    {
        var heap = holdingMedals[player];
        FlyingChip[] taken = [.. heap.TakeLast(count)];
        heap.RemoveRange(heap.Count - taken.Length, taken.Length);
        return taken;
    }

    /// <summary>A row side by side; those that lie there already make room.</summary>
    /// <param name="lift">How high those that come fly.</param>
    private async Task LayBet(PlayerId player, int bet, float lift, CancellationToken token)
    {
        var (row, seat) = (betMedals[player], seats[player]);
        var before = row.Count;
        row.AddRange(TakeFrom(player, bet - before));
        await Task.WhenAll(row.Select((medal, i) =>
        {
            medal.Piece.Motion = PieceMotion.Carried;
            var place = seat.Bet + new Vector3(0.16f * (i - (bet - 1) / 2f), i < before ? MedalHeight : 0.2f + 0.03f * i, 0);
            return i < before ? Move(medal.Transform, place, 0.5f, Ease.InQuart, token) : medal.Fly(place, lift, 0.5f + 0.3f * lift, token, SkipToken);
        }).ToArray());
        foreach (var medal in row)
            medal.Drop(SkipToken);
    }

    /// <summary>It stays a bet, but its owner has given it up.</summary>
    private async Task PushBetAway(PlayerId player, CancellationToken token)
    {
        var (row, seat) = (betMedals[player], seats[player]);
        await Task.WhenAll(row.Select((medal, i) =>
        {
            medal.Piece.Motion = PieceMotion.Carried;
            return Move(medal.Transform, seat.Pushed + new Vector3(0.16f * (i - (row.Count - 1) / 2f), 0.03f, 0), 0.5f, Ease.InQuart, token);
        }).ToArray());
        foreach (var medal in row)
            medal.Drop(SkipToken);
    }

    /// <summary>They leave the table; whoever was right gets twice as many back.</summary>
    private async Task Stake(PlayerId player, int bet, CancellationToken token)
    {
        var staked = TakeFrom(player, bet);
        Play(Se.KrandelCoinPlayPredictionWinner);
        await Task.WhenAll(staked.Select(async (medal, i) =>
        {
            await Wait(0.05f * i, token);
            await medal.Fly(arrangement.MedalSpawn, lift: 0.6f, 1, token, SkipToken);
        }).ToArray());
        foreach (var medal in staked)
            medals.Return(medal);
    }
}
