namespace GameScene.Zentro;

/// <content>Coins lie in heaps before their owners, and on cards that were sold. Each flies by itself.</content>
public sealed partial class View
{
    private const float CoinGap = 0.2f;

    /// <summary>Four coins have room side by side on the lower part of a card; the next ones lie on them.</summary>
    private static readonly Vector3[] PlacesOnCard = [new(-0.115f, 0, -0.24f), new(0.115f, 0, -0.24f), new(-0.115f, 0, -0.005f), new(0.115f, 0, -0.005f)];

    private readonly Dictionary<PlayerId, Purse> purses = [];
    private readonly Dictionary<CardId, List<Coin>> coinsOnCards = [];

    /// <summary>Everybody begins with ten coins, which fall onto the table.</summary>
    private void DropStartingCoins(Board board)
    {
        foreach (var coin in purses.Values.SelectMany(purse => purse.Regular.Concat(purse.Flipped)).Concat(coinsOnCards.Values.SelectMany(pile => pile)))
            coin.Object.Destroy();
        foreach (var pile in coinsOnCards.Values)
            pile.Clear();
        foreach (var player in board.Players)
        {
            var (purse, anchor) = (purses[player.Id] = new Purse(), PositionsOf(player.Id).Coin);
            for (var i = 0; i < player.CapitalChip; i++)
            {
                var coin = CreateNewRegularCoin(purse);
                coin.Transform.Position = anchor.Position + Scatter(0.3f) + new Vector3(0, 0.4f + 0.1f * i, 0);
                coin.Transform.Rotation = Rotation.About(Vector3.UnitY, Spread(180));
                coin.Chip.Drop(SkipToken);
            }
            UpdatePlayerCoinText(player.Id);
        }
    }

    private Coin CreateNewRegularCoin(Purse purse)
    {
        var coin = components.GetCoin.Instantiate(scene.Cards).Get<Coin>()!;
        purse.Regular.Add(coin);
        return coin;
    }

    private void UpdatePlayerCoinText(PlayerId player) => window.SetCoins(player, purses[player].Value, SkipToken);

    /// <summary>Lets coins fly until everybody and every card has as many as the rules say.</summary>
    private async Task CoinAnimation(Board board, CancellationToken token)
    {
        var flights = new List<Task>();
        foreach (var player in board.Players)
        {
            while (purses[player.Id].Regular.Count < player.CapitalChip)
                await Start(TransferCoinToPlayer(TakeFreeRegularCoin(board), player.Id, flipped: false, token));
        }
        foreach (var (card, coins) in board.Market)
        {
            while (coinsOnCards[card.Id].Count < coins)
                await Start(TransferRegularCoinToCard(TakeFreeRegularCoin(board), card.Id, token));
        }
        await Task.WhenAll(flights);

        Task Start(Task flight)
        {
            flights.Add(flight);
            return Wait(CoinGap, token);
        }
    }

    /// <summary>One that its player or its card has beyond what the rules say.</summary>
    private Coin TakeFreeRegularCoin(Board board)
    {
        foreach (var player in board.Players.Where(player => purses[player.Id].Regular.Count > player.CapitalChip))
            return TakeCoin(player.Id);
        foreach (var card in board.Players.SelectMany(player => marketCards[player.Id]))
        {
            if (coinsOnCards[card].Count > board.Market.FirstOrDefault(entry => entry.Card.Id == card).Coins)
                return TakeLast(coinsOnCards[card]);
        }
        throw new InvalidOperationException("Free coin not found");
    }

    private Coin TakeCoin(PlayerId player)
    {
        var coin = TakeLast(purses[player].Regular);
        UpdatePlayerCoinText(player);
        return coin;
    }

    private static Coin TakeLast(List<Coin> coins)
    {
        var coin = coins[^1];
        coins.RemoveAt(coins.Count - 1);
        return coin;
    }

    /// <param name="flipped">It shows its more valuable side from now on.</param>
    private async Task TransferCoinToPlayer(Coin coin, PlayerId player, bool flipped, CancellationToken token)
    {
        var purse = purses[player];
        (flipped ? purse.Flipped : purse.Regular).Add(coin);
        coin.Transform.SetParent(scene.Cards.Transform, keepPlace: true);
        await Fly(coin, PositionsOf(player).Coin.Position + new Vector3(0, 0.2f, 0) + Scatter(0.1f), flipped, token);
        coin.Chip.Drop(SkipToken);
        UpdatePlayerCoinText(player);
        await PlayLanding(token);
    }

    /// <summary>It stays fixed to the card, and goes wherever the card goes.</summary>
    private async Task TransferRegularCoinToCard(Coin coin, CardId card, CancellationToken token)
    {
        var (place, number) = (cards[card].Transform, coinsOnCards[card].Count);
        coinsOnCards[card].Add(coin);
        coin.Transform.SetParent(place, keepPlace: true);
        var height = 0.02f + 0.036f * (number / PlacesOnCard.Length);
        var target = place.ToWorld(PlacesOnCard[number % PlacesOnCard.Length] + new Vector3(0, height, 0));
        await Fly(coin, target + new Vector3(0, 0.2f, 0), flipped: false, token);
        await Task.WhenAll(
            Rise(coin.Transform, target.Y, 0.25f, Ease.OutBounce, token), Turn(coin.Transform, place.Rotation, 0.1f, Ease.OutQuart, token),
            PlayLanding(token));
    }

    private async Task Fly(Coin coin, Vector3 target, bool flipped, CancellationToken token)
    {
        var seconds = coin.Chip.SecondsTo(target);
        await Task.WhenAll(coin.Chip.Fly(target, lift: 1, seconds, token, SkipToken), TurnOver());

        async Task TurnOver()
        {
            await Wait(seconds / 2, token);
            var side = flipped ? Rotation.About(Vector3.UnitX, 180) : Quaternion.Identity;
            await coin.Face.TurnLocalTo(side, seconds / 2, Ease.OutBack, token, SkipToken);
        }
    }

    private async Task PlayLanding(CancellationToken token)
    {
        await Wait(0.1f, token);
        Play(Se.ZentroCoinMove);
    }

    /// <summary>In any direction, by chance.</summary>
    private static Vector3 Scatter(float distance) => Vector3.Transform(new Vector3(distance, 0, 0), Rotation.Random(Core.Host.Random));

    /// <summary>The coins of one player, in the order in which they came.</summary>
    private sealed class Purse
    {
        public List<Coin> Regular { get; } = [];

        /// <summary>Each counts three.</summary>
        public List<Coin> Flipped { get; } = [];

        /// <summary>Coins that were paid without having been there.</summary>
        public int Debt { get; set; }

        /// <summary>Coins in the air don't count yet.</summary>
        public int Value => Regular.Count(coin => coin.Chip.HasLanded) + Constant.FlippedCapitalChipValue * Flipped.Count(coin => coin.Chip.HasLanded) - Debt;
    }
}
