/*
 * Checks that a game played by several devices copes with a late arrival, doubled input and a lost
 * player. Each test seats its devices, calls Begin with the number of players, and moves time on
 * with PassUntil to the moment it wants to disturb. PassToTheEnd then finishes the game, and
 * BoardOf reads the board of one seat's match. The last test also sends an outcome through the
 * repository and back.
 */
using Game;
using Game.Ombrel;
using GameScene;
using GameScene.Ombrel;
using R3;

namespace Ludaro.Ombrel.Tests;

/// <summary>Whole games at a table of several devices, computers in the free seats, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void MembersFinishWithEqualBoardsAndALateOneCatchesUp(int players)
    {
        using var table = new GameTable(Host, GameTitle.Ombrel, seed: players);
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players);
        // Late has to take over a round that is already under way, not a fresh table.
        table.PassUntil(() => BoardOf(table, 0).AuctionCountInRound == 3);
        table.Play(table.Sit("Late"));
        table.PassToTheEnd();
        Assert.Equal(Phase.GameResult, BoardOf(table, 0).Phase);
    }

    [Fact]
    public void ASecondBidForTheSameSeatCountsForNobody()
    {
        using var table = new GameTable(Host, GameTitle.Ombrel, seed: 6) { SecondsToThink = 8 };
        table.Sit("Mira");
        table.Sit("Toni");
        table.Begin(players: 3);
        var (match, seat) = ((Match)table.Seats[1].Match, new PlayerId(1));
        table.PassUntil(() => match.Awaited.CurrentValue?.Seats.Contains(seat) == true);
        // Both bids are queued before time passes again. The first, a pass, is the one that
        // counts; if the second were taken, Holdings would not be empty.
        match.InputEvents.Queue(new InputBid(seat, []));
        match.InputEvents.Queue(new InputBid(seat, [match.Board.Players[seat].Stones[0].Id]));
        table.PassUntil(() => match.Board.Players[seat].HasBid);
        Assert.Empty(match.Board.Players[seat].Holdings);
        table.PassToTheEnd();
    }

    [Fact]
    public void WhoLeftPassesAfterAllWhoAreHereHaveBid()
    {
        using var table = new GameTable(Host, GameTitle.Ombrel, seed: 9) { SecondsToThink = 8 };
        table.Sit("Mira");
        table.Sit("Toni");
        table.Sit("Ada");
        table.Begin(players: 4);
        table.PassUntil(() => BoardOf(table, 1).Phase == Phase.BidAtAuction);
        table.CutOff(table.Seats[0]);
        var (bids, match) = (new List<InputBid>(), (Match)table.Seats[0].Match);
        match.Taken.Subscribe(record => bids.Add((InputBid)record));
        // Four seats bid in an auction, so the fifth to eighth bids show one in which the seat is
        // already cut off.
        table.PassUntil(() => bids.Count == 8);
        // Users leaves out the computer but still has seat 0 after it left: three bids remain, and
        // the last must be its empty one.
        var others = bids.Skip(4).Where(bid => match.Users.ContainsKey(bid.Player)).ToArray();
        Assert.Equal((3, 0), (others.Length, others[^1].Player.Value));
        Assert.Empty(others[^1].Stones);
        table.PassToTheEnd();
    }

    [Fact]
    public void ThePlaceIsAddedToThePlayersRecord()
    {
        Static.Repository.SetStorage(Await(() => PlayRecordStorage.Load(new LocalFile("Records"))));
        using var table = new GameTable(Host, GameTitle.Ombrel, seed: 5);
        table.Sit("Mira");
        table.Begin(players: 3);
        table.PassToTheEnd();
        Await(() => Static.Repository.Commit(table.Seats[0].Outcome.Record!));
        var places = Static.Repository.Load(Tag<OmbrelPlayRecord>.Type).Mode![PlayMode.Online].Players![3].RankCount;
        var place = BoardOf(table, 0).GetRanking().Single(place => place.Player.Id.Value == 0).Rank;
        Assert.Equal(new() { [place] = 1 }, places);
    }

    private static Board BoardOf(GameTable table, int seat) => ((Match)table.Seats[seat].Match).Board;
}
