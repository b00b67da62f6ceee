/*
 * Checks the rules of a round on Board alone, without a table: dealing, turning hands, moves and
 * refusals, the end of a round and the scores. A board goes from SetUpRound through one
 * orientation choice per player into the play phase, where Do takes the moves until RoundResult
 * counts. Begin leads a board that way and then swaps the dealt hands for written ones, which Read
 * turns into cards and Text writes back.
 */
using Game;
using Game.Halvex;
using GameScene;

namespace Ludaro.Halvex.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// The hands use up the deck: 3 x 12 = 36, 4 x 11 = 44 and 5 x 9 = 45 cards, the same counts
    /// that the switch below turns back into players.
    /// </summary>
    [Theory]
    [InlineData(3, 12)]
    [InlineData(4, 11)]
    [InlineData(5, 9)]
    public void EveryCardIsDealtAndWhoHasOneTwoBegins(int players, int hand)
    {
        var board = new Board(players, players, seed: 7);
        board.SetUpRound();
        Assert.Equal(board.AllCards.Select(card => card.Id).Order(), board.Players.SelectMany(player => player.Hand).Select(card => card.Id).Order());
        Assert.All(board.Players, player =>
        {
            Assert.Equal(hand, player.Hand.Count);
            Assert.True(SegmentCollection.ExtractSegments(Board.ValuesOf(player.Hand)).Count >= 3);
        });
        Assert.Contains(board.StartPlayer.Hand, card => card.CardValuePair == new CardValuePair(1, 2));
        Assert.Equal(players, board.AllCards.Select(card => card.CardValuePair).Distinct().Count() switch { 36 => 3, 44 => 4, 45 => 5, _ => 0 });
        Refuses("Invalid phase.", board.SetUpRound);
    }

    /// <summary>
    /// The message names the broken condition or the setting at fault. Without a name no settings
    /// are passed, so the first two rows test the number of players alone. Ten cards for five
    /// players would need 50, more than the 45 they play with.
    /// </summary>
    [Theory]
    [InlineData(2, null, null, "players < Constant.MinPlayers")]
    [InlineData(6, null, null, "players > Constant.MaxPlayers")]
    [InlineData(3, "Halvex:Deck", "many", "Halvex:Deck")]
    [InlineData(3, "Halvex:Deck", "20", "Halvex:Deck")]
    [InlineData(5, "Halvex:Hands", "10", "Halvex:Hands")]
    public void GamesThatMakeNoSenseDontBegin(int players, string? name, string? value, string message) => Assert.Equal(
        message,
        Assert.Throws<ArgumentException>(() => new Board(players, 1, 1, name == null ? null : new Dictionary<string, string> { [name] = value! })).Message);

    [Fact]
    public void TurningAHandTurnsEveryCardAndKeepsTheOrder()
    {
        var board = new Board(3, 1, seed: 1);
        board.SetUpRound();
        var (first, second) = (board.Players[0], board.Players[1]);
        // Both are copies from before the turn. Without ToArray the query would run only at the
        // comparison and read the cards already turned.
        var (turned, kept) = (first.Hand.Select(card => (card.Id, card.ReversedValue)).ToArray(), Text(second.Hand));
        board.ChangeCardsOrientation(first.Id, true);
        board.ChangeCardsOrientation(second.Id, false);
        Refuses("player[0].WasHandOrientationDecided", () => board.ChangeCardsOrientation(first.Id, true));
        Assert.Equal(turned, first.Hand.Select(card => (card.Id, card.Value)));
        Assert.Equal(kept, Text(second.Hand));
        Assert.Equal(Phase.ChangeCardsOrientation, board.Phase);
        board.ChangeCardsOrientation(board.Players[2].Id, false);
        Assert.Equal(Phase.Play, board.Phase);
    }

    /// <summary>First a run of three; then a card from it, with a show; then only cards, until the turn is back.</summary>
    [Fact]
    public void ARoundOfAllMoves()
    {
        var board = Begin("4/1 5/2 6/3 9/1", "1/8 2/9 7/10 3/7", "2/4 3/8 8/9");
        var (first, second, third) = (board.PlayerOrder[0], board.PlayerOrder[1], board.PlayerOrder[2]);
        Refuses($"Halvex It is not the turn player. {second.Id} != {first.Id}", () => board.Do(second.Id, new Move.Halvex(0, 0, 0)));
        Refuses("Active set is empty.", () => board.Do(first.Id, new Move.Halvex(0, 0, 0)));
        // 6 and 9 make no set, and the strength of no set doesn't beat even an empty table.
        Refuses("strength <= ActiveSetStrength", () => board.Do(first.Id, new Move.Show(2, 2)));
        Refuses("Show index is out of range", () => board.Do(first.Id, new Move.Show(2, 3)));
        Assert.Equal((false, true, false), Can(board));
        board.Do(first.Id, new Move.Show(0, 3));

        // Card 1 is the middle of 4 5 6, and only the ends can be taken.
        Refuses("Halvex index is out of range", () => board.Do(second.Id, new Move.Halvex(1, 0, 0)));
        Refuses("Insert index is out of range", () => board.Do(second.Id, new Move.Halvex(0, 0, 5)));
        Refuses("Orientation is out of range", () => board.Do(second.Id, new Move.Halvex(0, (Orientation)2, 0)));
        Assert.Equal((true, false, true), Can(board));

        // The 6 that is a 3 the other way up joins 1 and 2; the 4 and the 5 that stay are beaten.
        var take = new Move.Halvex(2, Orientation.Up, 2);
        // The hand becomes 1 2 3 7 3 and its first three are shown. The owner of the taken card
        // gets a chip, and the two cards left of the beaten set become score cards of the player
        // who beat it.
        board.Do(second.Id, new Move.HalvexAndShow(take, new Move.Show(0, 3)));
        Assert.Equal(("1/8 2/9 3/6", "7/10 3/7", 1, 2), (Text(board.ActiveSet), Text(second.Hand), first.HalvexChips, second.ScoreCards.Count));
        Assert.False(second.CanUseHalvexAndShow);

        Assert.False(board.IsLastChance);
        board.Do(third.Id, new Move.Halvex(0, Orientation.Up, 0));
        Assert.True(board.IsLastChance);
        board.Do(first.Id, new Move.Halvex(1, Orientation.Down, 1));
        Assert.Equal((Phase.RoundResult, RoundEndReason.OtherPlayersDidNotShow), (board.Phase, board.RoundEndReason));

        board.RoundResult();
        // Chips plus score cards minus cards left in the hand. The owner of the unbeaten set isn't
        // charged: second still holds two cards and gains 2 + 2.
        Assert.Equal([1 - 2, 2 + 2, 0 - 4], board.PlayerOrder.Select(player => player.LastRoundGainScore));
        Assert.Equal([GameAchievement.Halvex3], board.GetAchievements(second.Id));
        Assert.Equal((second, third), (board.GetRanking()[0].Player, board.GetRanking()[2].Player));
    }

    [Fact]
    public void AnEquallyStrongSetDoesntWin()
    {
        var board = Begin("4/1 5/2 9/1", "4/6 5/7 8/9", "2/4 3/8");
        board.Do(board.TurnPlayer.Id, new Move.Show(0, 2));
        Refuses("strength <= ActiveSetStrength", () => board.Do(board.TurnPlayer.Id, new Move.Show(0, 2)));
    }

    /// <summary>The first half of a move must not stay when the second is forbidden, or missing.</summary>
    [Fact]
    public void AMoveIsDoneWholeOrNotAtAll()
    {
        var board = Begin("4/1 5/2 9/1", "1/8 8/9", "2/4 3/8");
        board.Do(board.TurnPlayer.Id, new Move.Show(0, 2));
        // Taking the 5 into place 1 gives 1 5 8. That half is legal, but 1 5 is no set, so the
        // move fails only at its show, when the take must leave no trace.
        var (player, take, show) = (board.TurnPlayer, new Move.Halvex(1, Orientation.Down, 1), new Move.Show(0, 2));
        var before = Describe(board);
        Move?[] forbidden =
        [
            null, new Move.HalvexAndShow(take, null), new Move.HalvexAndShow(null, show), new Move.HalvexAndShow(take, show),
            new Move.HalvexAndShow(take, new(2, 9)),
        ];
        foreach (var move in forbidden)
        {
            Assert.Throws<ForbiddenMoveException>(() => board.Do(player.Id, move));
            Assert.Equal(before, Describe(board));
        }
        // The move below makes the hand 5 1 8, and its 8 would beat the 4 that stays, so the flag
        // alone forbids it.
        player.CanUseHalvexAndShow = false;
        Refuses("!player.CanUseHalvexAndShow", () => board.Do(player.Id, new Move.HalvexAndShow(new(1, Orientation.Down, 0), new(2, 1))));
    }

    [Fact]
    public void WhoEmptiesTheHandEndsTheRoundAndALongShowIsAnAchievement()
    {
        var board = Begin("1/2 2/3 3/4 4/5 5/6 6/7 7/8", "5/7", "3/8", rounds: 2);
        board.Do(board.TurnPlayer.Id, new Move.Show(0, 7));
        Assert.Equal(RoundEndReason.RunOutOfCards, board.RoundEndReason);
        var (winner, next) = (board.PlayerOrder[0], board.PlayerOrder[1]);
        // With an empty hand and no beaten cards these chips are the whole gain, and the next
        // player is given the same 20 below to make a tie.
        winner.HalvexChips = 20;
        board.RoundResult();
        Assert.Equal([GameAchievement.Halvex1, GameAchievement.Halvex2], board.GetAchievements(winner.Id));

        // Equals share a rank, and the next follows without a gap.
        next.RoundGainsInternal[0] = 20;
        Assert.Equal([1, 1, 2], board.GetRanking().Select(place => place.Rank));
        board.SetUpRound();
        Assert.Equal((next, winner), (board.StartPlayer, board.ActiveSetOwner));
    }

    /// <summary>The first wins the first round, and with it the game, with 15 chips, and the next one the second.</summary>
    [Fact]
    public void AllRoundsCountAndEachBeginsAtNought()
    {
        var board = Begin("1/2 2/3", "5/7", "3/8", rounds: 2);
        var order = board.PlayerOrder;
        order[0].HalvexChips = 15;
        board.Do(order[0].Id, new Move.Show(0, 2));
        board.RoundResult();
        board.SetUpRound();
        foreach (var player in order)
            board.ChangeCardsOrientation(player.Id, false);
        // One card stays, so a single show empties the hand, and the two others are left with the
        // twelve they were dealt.
        order[1].HandInternal.RemoveRange(1, order[1].Hand.Count - 1);
        board.Do(order[1].Id, new Move.Show(0, 1));
        board.RoundResult();
        // The first round gives 15 for the chips and -1 to the two who keep a card. The second
        // takes 12 from first and third and gives second nothing. Chips that lived on into it
        // would count twice.
        Assert.Equal([15 - 12, -1, -1 - 12], order.Select(player => player.Score));
        Assert.Equal([order[0], order[1], order[2]], board.GetRanking().Select(place => place.Player));
    }

    /// <summary>Hands in the order of play; the first begins. A card is written with the number that counts, then the other.</summary>
    internal static Board Begin(params string[] hands) => Begin(hands[0], hands[1], hands[2], rounds: 1);

    /// <summary>
    /// Seeds are tried from 1 upwards, so equal arguments lead to the same board in each run. The
    /// orientations are decided on the dealt hands, because play opens only after the last choice;
    /// then the written hands, of whatever length, replace them.
    /// </summary>
    internal static Board Begin(string first, string second, string third, int rounds)
    {
        // Every player takes part in the first round, whoever is dealt the card that begins.
        for (var seed = 1; ; seed++)
        {
            var board = new Board(3, rounds, seed);
            board.SetUpRound();
            if (board.StartPlayerIndex != 0)
                continue;
            foreach (var player in board.Players)
                board.ChangeCardsOrientation(player.Id, false);
            foreach (var (player, hand) in board.PlayerOrder.Zip([first, second, third]))
            {
                player.HandInternal.Clear();
                player.HandInternal.AddRange(hand.Split(' ').Select(Read));
            }
            return board;
        }
    }

    /// <summary>
    /// Makes a card from text such as 6/3: the pair is (3, 6), smaller number first, and because
    /// the 6 is written first the card lies Down. 3/6 is the same card Up. A pair that isn't in the
    /// game makes Single throw.
    /// </summary>
    internal static Card Read(string card)
    {
        int[] values = [.. card.Split('/').Select(int.Parse)];
        var pair = new CardValuePair(values.Min(), values.Max());
        var id = Enumerable.Range(0, Card.Count).Single(id => Card.GetCardValuePair(new(id)) == pair);
        return new Card(new(id)) { Orientation = values[0] < values[1] ? Orientation.Up : Orientation.Down };
    }

    internal static string Text(IEnumerable<Card> cards) => string.Join(' ', cards);

    private static (bool, bool, bool) Can(Board board)
    {
        var turn = board.TurnPlayer.Id;
        return (board.CanHalvex(turn), board.CanShow(turn), board.CanHalvexAndShow(turn));
    }

    /// <summary>
    /// A text keeps what was there at the time, so it can be compared after a refused move.
    /// Whatever else a half-done move could change has to be added here to be noticed.
    /// </summary>
    private static string Describe(Board board) => string.Join('\n', board.Players.Select(
        player => $"{Text(player.Hand)} {player.HalvexChips} {player.CanUseHalvexAndShow} {player.LastHalvexCommand}").Append(Text(board.ActiveSet)));

    private static void Refuses(string message, Action move) =>
        Assert.Equal(message, Assert.Throws<ForbiddenMoveException>(move).Message);
}
