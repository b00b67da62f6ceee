/*
 * Runs the game with its window through GameOnScreen and compares what is shown with the board.
 * Most tests wait with PassUntil until a seat is awaited, then press or click, and read the result
 * from the canvas, the texts or the bids that BidsOf gathers. The constructor and Dispose switch
 * TableCheck on and off around each test. The two tests of Hand.Arrange need no game and look only
 * at the places it returns.
 */
using Game;
using Game.Ombrel;
using GameScene;
using GameScene.Ombrel;
using GameScene.Ombrel.Window;
using R3;
using VelkCore.Random;

namespace Ludaro.Ombrel.Tests;

/// <summary>A game with its table, as this device shows it.</summary>
public sealed class TableTests : IDisposable
{
    /// <summary>
    /// The flag is static, but xUnit makes a new instance for each test case, so it is set again
    /// before every one and Dispose takes it back afterwards.
    /// </summary>
    public TableTests() => TableCheck.IsOn = true;

    public void Dispose() => TableCheck.IsOn = false;

    /// <summary>The check between two auctions ends a game in which window and board differ.</summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void WindowAndBoardAgreeToTheEnd(int players, bool skips)
    {
        using var game = new GameOnScreen(GameTitle.Ombrel, people: 1, computers: players - 1);
        Debug.DebugSkipAnimation = skips;
        // Somebody has to answer for the one person at the table; the seed makes these answers the
        // same in each run.
        game.Flow.Match.SimulatePeople(new SystemRandom(new Random(players)), secondsToThink: 1);
        game.PassUntil(() => game.IsOver);
        Assert.NotNull(game.Program.Await(() => game.Flow.Outcome).PlayRecord);
    }

    /// <summary>The check between two auctions compares the hand that is shown.</summary>
    [Theory]
    [InlineData(RoomType.WithFriendsAllGames, true)]
    [InlineData(RoomType.WithAnyone, false)]
    public void WhoWatchesStrangersSeesNobodysStones(RoomType type, bool isSeen)
    {
        // With no people this device has no seat of its own and only watches.
        using var game = new GameOnScreen(GameTitle.Ombrel, people: 0, computers: 3, type: type);
        var match = (Match)game.Flow.Match;
        while (match.Board.Round < 2)
        {
            game.Step();
            var stones = MenusProgram.Below(game.Program.Canvas).Count(item => item.Name == "Jewel Button" && item.ActiveInTree);
            // Stones are only compared while a move is awaited. Between moves the hand may rightly
            // be empty of buttons, which would fail the case where stones must be seen.
            if (match.Awaited.CurrentValue != null)
                Assert.Equal(isSeen, stones > 0);
        }
    }

    [Fact]
    public void AControllerGoesAlongTheHandAndTakesTheLastStoneBack()
    {
        using var game = new GameOnScreen(GameTitle.Ombrel, people: 1, computers: 1);
        var (match, seat) = ((Match)game.Flow.Match, ((Match)game.Flow.Match).MyPlayerIds[0]);
        var bids = BidsOf(match, seat);
        game.PassUntil(() => match.Awaited.CurrentValue?.Seats.Contains(seat) == true);
        game.Program.Pass(1);
        StoneId[] allowed = [.. match.Board.Players[seat].Stones
            .Where(stone => match.Board.PrizeStones.All(prize => prize.Color != stone.Color))
            .OrderBy(stone => stone.Color.SortOrder()).Select(stone => stone.Id)];
        // Three stones are chosen below, so the hand must have more than that outside the colors
        // of the prize.
        Assert.True(allowed.Length > 3);
        var total = game.Program.Canvas.Find("Total Count/Value").Get<VelkText>()!;

        // The first input shows the focus; what can't be bid is passed over.
        Press(UiControlInput.Down, UiControlInput.Submit, UiControlInput.Right, UiControlInput.Submit);
        // With the two stones chosen above this makes three.
        Press(UiControlInput.Down, UiControlInput.Submit);
        Assert.Equal("3", total.Text);
        // Cancel takes the third stone back, which leaves two. Left then goes to a stone that is
        // already chosen, and Submit on it gives it up, which leaves one.
        Press(UiControlInput.Cancel, UiControlInput.Left, UiControlInput.Submit);
        Assert.Equal("1", total.Text);
        // The first Cancel takes back the only stone left. After the second, Submit no longer
        // chooses a stone but sends the bid, which is therefore empty.
        Press(UiControlInput.Cancel, UiControlInput.Cancel, UiControlInput.Submit);
        game.PassUntil(() => bids.Count > 0);
        Assert.Empty(bids[0].Stones);

        void Press(params UiControlInput[] inputs)
        {
            foreach (var input in inputs)
                game.Program.Press(input);
        }
    }

    [Fact]
    public void WhatIsChosenWhenTheTimeIsOverIsTheBid()
    {
        // The shortest limit lets the time run out by itself; this test never submits a bid.
        using var game = new GameOnScreen(GameTitle.Ombrel, people: 1, computers: 1, rule => rule with
        {
            TimeLimits = new Dictionary<GameTitle, GameTimeLimit> { [GameTitle.Ombrel] = GameTimeLimit.VeryShort },
        });
        var (match, seat) = ((Match)game.Flow.Match, ((Match)game.Flow.Match).MyPlayerIds[0]);
        var bids = BidsOf(match, seat);
        game.PassUntil(() => match.Awaited.CurrentValue?.Seats.Contains(seat) == true);
        game.Program.Pass(1);
        // Only active buttons are taken, since a click on another would choose nothing and the
        // count of two below would fail.
        var buttons = MenusProgram.Below(game.Program.Canvas)
            .Where(item => item.Name == "Jewel Button" && item.ActiveInTree && item.Get<VelkButton>()!.IsActive).Take(2).ToArray();
        foreach (var button in buttons)
            game.Program.Click(button);
        game.PassUntil(() => bids.Count > 0);
        Assert.Equal(2, bids[0].Stones.Count);
        game.PassUntil(() => game.Texts.Contains("Time's up! The stones you chose are your bid."));
        // Nothing is clicked in the second auction, so the time runs out on an empty choice and
        // the bid is a pass.
        game.PassUntil(() => bids.Count > 1);
        Assert.Empty(bids[1].Stones);
        game.PassUntil(() => game.Texts.Contains("Time's up! You pass."));
        game.PassUntil(() => game.IsOver);
    }

    [Fact]
    public void OfAllWhoBidMostOnlyOneNumberStays()
    {
        using var game = new GameOnScreen(GameTitle.Ombrel, people: 0, computers: 4);
        // The flag is static and another test here sets it to true, so this test states the value
        // it needs.
        Debug.DebugSkipAnimation = false;
        var board = ((Match)game.Flow.Match).Board;
        var (told, title) = (new HashSet<int>(), game.Program.Canvas.Find("Headline/Title").Get<VelkText>()!);
        var ties = 0;
        while (ties < 2)
        {
            // Waits until the bidding is over and the headline names the winner. Add comes last
            // because it changes the set: the number of the auction is noted only when all else
            // holds, and Add returns false for one already looked at, so no auction is checked
            // twice.
            game.PassUntil(() => board.LastWinner is { } winner && winner.HasBid && board.Phase != Phase.BidAtAuction && title.Object.ActiveInTree
                && title.Text.Contains(((IUnbroken)game.Flow.Match.Seats[winner.Id].Name).Unbroken) && told.Add(board.AuctionCountInRound));
            var most = board.LastWinner!.Holdings.Count;
            var equal = board.Players.Values.Count(player => player.Holdings.Count == most);
            var shown = MenusProgram.Below(game.Program.Canvas).Where(item => item.Name == "Count" && item.ActiveInTree);
            // Exactly one badge may be left, also in a tie. With holdings of 3, 3, 1 and 0 stones,
            // most is 3 and equal is 2, yet a single "3" is expected.
            Assert.Equal([$"{most}"], shown.Select(badge => badge.Find("Text").Get<VelkText>()!.Text));
            // Only auctions in which several bid the most count towards the two that end the loop;
            // without a tie the test would prove little.
            ties += equal > 1 ? 1 : 0;
        }
    }

    [Fact]
    public void AStoneInAColorOfThePrizeSaysWhyItCannotBeBid()
    {
        using var game = new GameOnScreen(GameTitle.Ombrel, people: 1, computers: 1);
        game.PassUntil(() => ((Match)game.Flow.Match).Awaited.CurrentValue != null);
        game.Program.Pass(1);
        // Stones that can't be bid have a button of their own name. It still takes the click, to
        // give the reason, but the total must stay at 0.
        game.Program.Click(MenusProgram.Below(game.Program.Canvas).First(item => item.Name == "Barred Button" && item.ActiveInTree));
        game.Program.Pass(1);
        Assert.Contains(game.Texts, text => text.Contains("color of the prize"));
        Assert.Equal("0", game.Program.Canvas.Find("Total Count/Value").Get<VelkText>()!.Text);
    }

    /// <summary>
    /// Twelve stones still have their full size and reach down to -220. Twenty are shrunk to 0.625
    /// and so end at -237.5, hardly lower.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(12, 1, -220)]
    [InlineData(20, 0.625f, -237.5f)]
    public void ALargeHandIsMadeSmaller(int stones, float scale, float lowest)
    {
        var places = Hand.Arrange([.. Enumerable.Range(20, stones).Select(id => (new StoneId(id), Stone.GetColor(new(id))))], []);
        Assert.Equal((scale, lowest), (places[^1].Scale, places[^1].Offset.Y));
    }

    [Fact]
    public void NewStonesComeBehindThoseOfTheirColor()
    {
        (StoneId, StoneColor)[] stones = [.. new[] { 1, 20, 21, 70 }.Select(id => (new StoneId(id), Stone.GetColor(new(id))))];
        // The second argument names the new stones, 21 and 70. The expected numbers are in the
        // order of the returned places, which is not that of the ids.
        Assert.Equal([21, 20, 70, 1], Hand.Arrange(stones, [new(21), new(70)]).Select(place => place.Id.Value));
    }

    /// <summary>
    /// The list goes on filling while the game runs, so a test takes it before the first bid and
    /// then waits for its count to grow.
    /// </summary>
    private static List<InputBid> BidsOf(Match match, PlayerId seat)
    {
        var bids = new List<InputBid>();
        match.Taken.OfType<IGameInputEvent, InputBid>().Where(bid => bid.Player == seat).Subscribe(bids.Add);
        return bids;
    }
}
