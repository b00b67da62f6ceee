/*
 * Checks the rules on real `Board` objects: dealing, paying for the pile, the chip of a company,
 * payday, rankings, tie-breaks and achievements. Tests start from `Begin`, which deals the first
 * round, and then make single moves or let `EndPile` play until the board waits for
 * `CalculatePoint`. Where a test needs certain cards, it replaces hands through `BeginRound` or
 * slips one in with `Give`, so that what it counts doesn't depend on the deal. `Refuses` covers
 * forbidden moves, and the tests of the computer players also use `Begin`.
 */
using Game;
using Game.Zentro;
using GameScene;
using static Game.Zentro.Company;

namespace Ludaro.Zentro.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// The pile is what 45 cards leave after three a player and three put aside: 45 - 9 - 3 = 33
    /// for three players, 45 - 21 - 3 = 21 for seven.
    /// </summary>
    [Theory]
    [InlineData(3, 33)]
    [InlineData(4, 30)]
    [InlineData(7, 21)]
    public void ARoundIsDealtFromAllCards(int players, int pile)
    {
        var board = Begin(players, rounds: 2);
        Assert.Equal(pile, board.Pile.Count);
        Assert.All(board.Players, player => Assert.Equal((3, 10), (player.Hands.Count, player.CapitalChip)));
        // The cards put aside come right after the dealt ones: with three players, indexes 0 to 8
        // are the hands, 9 to 11 are missing and 12 to 44 are the pile. The comparison is ordered,
        // so each player must have three neighbouring cards.
        var dealt = board.AllCards.Where((_, i) => i < players * 3 || i >= players * 3 + 3);
        Assert.Equal(dealt, board.Players.SelectMany(player => player.Hands).Concat(board.Pile));
        Assert.Equal([5, 6, 7, 8, 9, 10], board.AllCards.CountBy(card => card.Company).OrderBy(company => company.Key).Select(company => company.Value));
        Assert.Equal(Enumerable.Range(0, 45), board.AllCards.Select(card => card.Id.Value).Order());
        Refuses(PreconditionCheckErrors.NotExpectedPhase, board.SetUpRound);
    }

    /// <summary>
    /// The rows lie just outside the limits of three to seven players and at least one round.
    /// `Assert.Throws` accepts no derived exception type, and the message must be exactly this
    /// word.
    /// </summary>
    [Theory]
    [InlineData(2, 1, "players")]
    [InlineData(8, 1, "players")]
    [InlineData(3, 0, "round")]
    public void OtherGamesAreRefused(int players, int rounds, string message) =>
        Assert.Equal(message, Assert.Throws<ArgumentException>(() => new Board(players, rounds, 1)).Message);

    [Fact]
    public void ThePileCostsACoinForEveryMarketCard()
    {
        var board = Begin(3);
        var (first, second, third) = (board.TurnPlayer, Next(board, 1), Next(board, 2));
        // The second player is also in the wrong phase here, so the board has to check the turn
        // before the phase.
        Refuses(PreconditionCheckErrors.NotMyTurn, () => board.PutCardToMarket(second, board.PlayerOf(second).Hands[0].Id));
        Refuses(PreconditionCheckErrors.NotExpectedPhase, () => board.PutCardToMarket(first, board.PlayerOf(first).Hands[0].Id));
        foreach (var player in new[] { first, second, third })
        {
            board.DrawCardFromPile(player);
            board.PutCardToMarket(player, board.PlayerOf(player).Hands[0].Id);
        }
        // A draw moves one coin from the player to each market card. The first finds an empty
        // market, the second pays 1 and the third 2, so the oldest card has gathered two coins.
        Assert.Equal([10, 9, 8], new[] { first, second, third }.Select(player => board.PlayerOf(player).CapitalChip));
        Assert.Equal([2, 1, 0], board.Market.Select(entry => entry.Coins));

        // Two chips can't cover three market cards, so only the market is left. The taker gets the
        // coins lying on the card: 2 + 2 = 4.
        board.PlayerOf(first).CapitalChip = 2;
        Assert.Equal(PreconditionCheckErrors.ShortChips, board.CanDrawCardFromPile(first));
        Refuses(PreconditionCheckErrors.MissingTarget, () => board.TakeCardFromMarket(first, board.Pile[0].Id));
        var taken = board.Market[0].Card;
        board.TakeCardFromMarket(first, taken.Id);
        Assert.Equal((4, taken, 2), (board.PlayerOf(first).CapitalChip, board.PlayerOf(first).Hands[^1], board.Market.Count));

        // It may be kept, and not sold again at once.
        Refuses(PreconditionCheckErrors.LastTakenCompany, () => board.PutCardToMarket(first, taken.Id));
        board.PutCardToEstablished(first, taken.Id);
        Assert.Equal(second, board.TurnPlayer);
    }

    [Fact]
    public void TheChipGoesToWhoeverShowsMoreThanItsHolder()
    {
        var board = Begin(3);
        PlayerId[] players = [board.TurnPlayer, Next(board, 1), Next(board, 2)];
        Play(SquidTea, 0, holder: 0);
        // One card each is a tie, and a tie leaves the chip with its holder. It moves only with
        // this player's second card, two against one.
        Play(SquidTea, 1, holder: 0);
        Play(OtterWare, 2, holder: 2);
        Play(PelicanCider, 0, holder: 0);
        Play(SquidTea, 1, holder: 1);

        // Who holds it pays nothing for cards of the company, and can't take them. The coin on the first was another's.
        Sell(SquidTea, 2);
        // This player has lost the SquidTea chip by now, so the draw puts a coin on the SquidTea
        // card.
        Sell(OtterWare, 0);
        // Of the two market cards only OtterWare costs this player a coin. The draw therefore adds
        // nothing to the SquidTea card, and both end with one.
        Assert.Equal(1, board.PlayerOf(players[1]).CalcMarketTaxFromPile(board.Market));
        Refuses(PreconditionCheckErrors.Monopoly, () => board.TakeCardFromMarket(players[1], board.Market[0].Card.Id));
        board.DrawCardFromPile(players[1]);
        Assert.Equal([1, 1], board.Market.Select(entry => entry.Coins));

        // Calls must follow the turn order, as the board refuses a player who is not on turn.
        void Play(Company company, int player, int holder)
        {
            board.DrawCardFromPile(players[player]);
            board.PutCardToEstablished(players[player], Give(board, players[player], company));
            Assert.Equal([players[holder]], board.Players.Where(other => other.AntiMonopolyChips.Contains(company)).Select(other => other.Id));
        }

        void Sell(Company company, int player)
        {
            board.DrawCardFromPile(players[player]);
            board.PutCardToMarket(players[player], Give(board, players[player], company));
        }
    }

    /// <summary>The cards that the players own in the end, and what they have then; the first of them began.</summary>
    [Theory]
    [InlineData("WWWW WW P", "16 8 10", "2 -1 1", null)] // Six points for two coins.
    [InlineData("SSSP SSSP S", "10 10 10", "-1 1 2", "2 False")] // A tie pays nobody, and who came later is better.
    [InlineData("WWP WPPPP R BBO", "12 12 10 10", "1 2 -1 0", "1 False")]
    public void TheMostSharesArePaidByTheOthers(string owned, string coins, string points, string? tieBreak)
    {
        var hands = owned.Split(' ');
        var board = Begin(hands.Length);
        // Nobody sells in this run, so the market stays empty, draws are free and payday starts
        // from ten chips each.
        EndPile(board);
        PlayerId[] players = [.. hands.Select((_, i) => new PlayerId((board.StartPlayer.Value + i) % hands.Length))];
        // Ids start at 0 in each hand and repeat between players; only the companies matter here.
        // `Single` throws unless a letter is the initial of exactly one company.
        foreach (var (player, hand) in players.Zip(hands))
            board.PlayerOf(player).BeginRound(hand.Select((letter, i) => new Card(new(i), Constant.Companies.Single(company => $"{company}"[0] == letter))));
        var trade = Describe(board);
        board.CalculatePoint();
        // The trades must read the same before and after payday, so paying may not change what
        // they are worked out from.
        Assert.Equal(trade, Describe(board));
        // A loser pays one coin a share, and it counts three for the winner. In the first row that
        // is 10 + 2 * 3 = 16 and 10 - 2 = 8; in the last, the first two players each pay one and
        // receive one, 10 - 1 + 3 = 12.
        Assert.Equal(coins, string.Join(' ', players.Select(player => board.PlayerOf(player).CalcScore())));
        Assert.Equal(points, string.Join(' ', players.Select(player => board.PlayerOf(player).RoundPoint.Single())));
        // A `var (…)` pattern doesn't match null, so a null result falls through to the expected
        // null.
        Assert.Equal(tieBreak, board.GetTieBreak() is var (ahead, byPayday) ? $"{Array.IndexOf(players, ahead)} {byPayday}" : null);
        Assert.True(board.GameFinished);
        Refuses(PreconditionCheckErrors.NotExpectedPhase, board.CalculatePoint);
        Refuses(PreconditionCheckErrors.NotExpectedPhase, board.SetUpRound);
    }

    /// <summary>Only one player has received chips.</summary>
    [Theory]
    [InlineData(0, GameAchievement.Zentro1, GameAchievement.Zentro2)]
    [InlineData(1, GameAchievement.Zentro1, GameAchievement.Zentro2, GameAchievement.Zentro3)]
    public void ARichWinnerOfAllCompaniesWithoutAChipAchievesEverything(int seatsFromChips, params GameAchievement[] achieved)
    {
        var board = Begin(3);
        // The seat has to be fixed before `EndPile`, because `Next` counts from whoever is on
        // turn.
        var winner = Next(board, seatsFromChips);
        EndPile(board, board.TurnPlayer);
        // The remainders give the winner two cards of each of six companies. The others get ids 20
        // to 24, one card each of companies 2, 3, 4, 5 and 0, and so are outnumbered wherever they
        // own anything.
        board.PlayerOf(winner).BeginRound(Enumerable.Range(0, 12).Select(i => new Card(new(i), (Company)(i % 6))));
        foreach (var other in board.Players.Where(player => player.Id != winner))
            other.BeginRound(Enumerable.Range(20, 5).Select(i => new Card(new(i), (Company)(i % 6))));
        board.CalculatePoint();
        Assert.Equal(achieved, board.GetAchievements(winner));
        Assert.All(board.Players.Where(player => player.Id != winner), player => Assert.Empty(board.GetAchievements(player.Id)));
    }

    [Fact]
    public void TheLastBeginsTheNextRoundAndTheMostPointsWin()
    {
        var board = Begin(4, rounds: 3);
        while (true)
        {
            EndPile(board);
            board.CalculatePoint();
            if (board.GameFinished)
                break;
            var last = board.GetRoundRanking()[^1];
            board.SetUpRound();
            Assert.Equal((last, 0), (board.StartPlayer, board.Players.Sum(player => player.Established.Count)));
        }
        var places = board.GetGameRanking().Select(board.PlayerOf).Select(player =>
            (player.RoundPoint.Sum(), player.RoundPoint.Count(point => point == 2), player.RoundPoint.Count(point => point == 1))).ToArray();
        // Tuples compare from left to right: total points first, then the number of rounds worth
        // 2, then those worth 1.
        Assert.Equal(places.OrderDescending(), places);
        Assert.Equal([2, 1, 0, -1], board.GetRoundRanking().Select(player => board.PlayerOf(player).RoundPoint[2]));
    }

    /// <summary>
    /// Each row is level in everything before its deciding step. For `SecondPlaces` both have 2
    /// points and one round worth 2, but only the first has a round worth 1; for `LastRound` both
    /// have 3 points from a 2 and a 1, in opposite order.
    /// </summary>
    [Theory]
    [InlineData(GameLead.Points, new[] { 2, 1 }, new[] { 1, 1 })]
    [InlineData(GameLead.FirstPlaces, new[] { 2, 0, 0 }, new[] { 0, 1, 1 })]
    [InlineData(GameLead.SecondPlaces, new[] { 2, 1, -1 }, new[] { 0, 0, 2 })]
    [InlineData(GameLead.LastRound, new[] { 2, 1 }, new[] { 1, 2 })]
    public void TheResultKnowsWhatDecided(GameLead lead, int[] first, int[] second)
    {
        var board = Begin(3, rounds: 3);
        // The third player gets a single -1, to stay behind the two being compared.
        foreach (var (player, points) in board.Players.Zip([first, second, [-1]]))
        {
            foreach (var point in points)
                player.EndRound(point);
        }
        Assert.Equal(lead, board.GetGameLead());
    }

    internal static Board Begin(int players, int rounds = 1, int seed = 1)
    {
        var board = new Board(players, rounds, seed);
        board.SetUpRound();
        return board;
    }

    private static PlayerId Next(Board board, int seats) => new((board.TurnPlayer.Value + seats) % board.Players.Count);

    /// <summary>A card of the company, whatever the player was dealt.</summary>
    private static CardId Give(Board board, PlayerId player, Company company)
    {
        // Ids from 1000 up can't clash with the dealt 0 to 44, and as the pile shrinks with each
        // draw, a later turn gets a different id.
        var card = new Card(new(1000 + board.Pile.Count), company);
        board.PlayerOf(player).Receive(card);
        return card.Id;
    }

    /// <summary>Everybody draws and puts cards before them, or only one does.</summary>
    private static void EndPile(Board board, PlayerId? establishes = null)
    {
        // One pass is one whole turn. A player who may not draw takes the first market card
        // allowed to them, since the turn can't go on without a card.
        while (!board.WaitPointCalculation)
        {
            var player = board.PlayerOf(board.TurnPlayer);
            if (board.CanDrawCardFromPile(player.Id) == null)
                board.DrawCardFromPile(player.Id);
            else
                board.TakeCardFromMarket(player.Id, board.Market.First(entry => board.CanTakeCardFromMarket(player.Id, entry.Card.Id) == null).Card.Id);
            // `default` means that no card in the hand may be sold; then even a player meant to
            // sell puts one before them. Without `establishes`, everybody does.
            var sold = player.Hands.FirstOrDefault(card => board.CanPutCardToMarket(player.Id, card.Id) == null);
            if (establishes is { } only && only != player.Id && sold != default)
                board.PutCardToMarket(player.Id, sold.Id);
            else
                board.PutCardToEstablished(player.Id, player.Hands[0].Id);
        }
    }

    /// <summary>
    /// Sorting by company and by loser makes two descriptions comparable, whatever order the
    /// dictionaries list them in.
    /// </summary>
    private static string Describe(Board board) => string.Join('\n', board.GetTradeDetail().Values.OrderBy(trade => trade.Company).Select(
        trade => $"{trade.Company} {trade.Winner} {string.Join(' ', trade.Losers.OrderBy(loser => loser.Key))}"));

    /// <summary>
    /// The board must use the name of the error as the whole message of the exception.
    /// </summary>
    private static void Refuses(PreconditionCheckErrors error, Action move) =>
        Assert.Equal($"{error}", Assert.Throws<ForbiddenMoveException>(move).Message);
}
