/*
 * Tests the rules of the board alone, without devices or a screen. A board goes through choosing a
 * category, drawing, voting and, if the impostor is caught, naming the title, and moves that don't
 * fit the phase or the player throw ForbiddenMoveException. Begin, Choose and Vote bring a board
 * to the start of each phase, and fixed seeds make the outcome repeatable. The last tests cover
 * the number of players and strokes that come in broken.
 */
using Game;
using Game.Ruskle;
using GameScene;
using GameScene.Ruskle;
using VelkCore.Random;

namespace Ludaro.Ruskle.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// A stroke that OrEmpty accepts; one test relies on getting this very instance back.
    /// </summary>
    private static readonly LineStroke Line = new([new(0, new(1, 2), default), new(1, new(30, 40), default)]);

    [Fact]
    public void MostVotesChooseTheCategoryAndAmongEqualsChance()
    {
        var board = Begin(4);
        var wanted = board.CategoryOptions[3];
        // Neither an unknown category nor a fifth player is accepted, and the rejected tries don't
        // use up anybody's vote.
        Assert.Throws<ForbiddenMoveException>(() => board.ChooseCategory(new(0), new(99)));
        Assert.Throws<ForbiddenMoveException>(() => board.ChooseCategory(new(4), wanted));
        board.ChooseCategory(new(0), wanted);
        Assert.Throws<ForbiddenMoveException>(() => board.ChooseCategory(new(0), null));
        // One vote isn't enough to go on, and the titles are drawn only when the category is
        // known.
        Assert.Equal((Phase.ChooseCategory, 0), (board.Phase, board.TitleOptions.Count));
        board.ChooseCategory(new(1), board.CategoryOptions[0]);
        board.ChooseCategory(new(2), null);
        // The last vote decides: two for the wanted category, one for another and one for none.
        board.ChooseCategory(new(3), wanted);
        Assert.Equal((Phase.Drawing, wanted, board.PlayerOrder[0]), (board.Phase, board.Category, board.TurnPlayer));
        Assert.Equal(17, board.TitleOptions.Distinct().Count());
        Assert.Contains(board.Title, board.TitleOptions);

        // Where nobody names a category all five are equal, so over 200 seeds each of them must
        // come up.
        var chosen = Enumerable.Range(0, 200).Select(seed =>
        {
            var undecided = Begin(3, seed);
            Choose(undecided);
            return undecided.CategoryOptions.Index().Single(option => option.Item == undecided.Category).Index;
        });
        Assert.Equal([0, 1, 2, 3, 4], chosen.Distinct().Order());
    }

    [Fact]
    public void EverybodyDrawsTwiceInTheSameOrder()
    {
        var board = Begin(3);
        Choose(board);
        Assert.Throws<ForbiddenMoveException>(() => board.Draw(board.PlayerOrder[1].Id, Line));
        var drawn = new List<PlayerId>();
        while (board.Phase == Phase.Drawing)
        {
            drawn.Add(board.TurnPlayer.Id);
            board.Draw(board.TurnPlayer.Id, Line);
        }
        var order = board.PlayerOrder.Select(player => player.Id).ToArray();
        // With three players that makes six strokes, the second three in the order of the first.
        Assert.Equal([.. order, .. order], drawn);
        Assert.Throws<ForbiddenMoveException>(() => board.Draw(board.TurnPlayer.Id, Line));
    }

    /// <summary>Each vote is the place of a suspect: 0 for the impostor, the others after it; - for nobody.</summary>
    [Theory]
    [InlineData("1000", true, null)]
    [InlineData("-0--", true, null)]
    [InlineData("1001", false, true)] // Two each.
    [InlineData("2311", false, true)]
    [InlineData("----", false, true)]
    public void OnlyWhoStandsAloneAtTheTopIsCaught(string votes, bool isCaught, bool? hasWon)
    {
        // Take "1001": the impostor and the last player suspect place 1, the two between them the
        // impostor. Two against two is a tie, so nobody is caught and the impostor has won.
        var board = Vote(votes);
        // While a caught impostor may still name the title, WonRuskle stays null. In both cases
        // the turn is the impostor's.
        Assert.Equal((isCaught, hasWon, board.Ruskle), (board.RuskleDetected, board.WonRuskle, board.TurnPlayer));
    }

    [Theory]
    [InlineData("1000", true, true)]
    [InlineData("1000", false, false)]
    [InlineData("1000", null, false)]
    [InlineData("----", false, true)]
    public void ACaughtImpostorStillWinsWithTheRightWord(string votes, bool? answer, bool hasWon)
    {
        var board = Vote(votes);
        Assert.Throws<ForbiddenMoveException>(() => board.AnswerTitle(board.PlayerOrder.First(player => player != board.Ruskle).Id, null));
        Assert.Throws<ForbiddenMoveException>(() => board.AnswerTitle(board.Ruskle.Id, new TitleId(99)));
        // Reads as (title == board.Title) == answer: true finds the right title, false the first
        // wrong one, and null names none.
        TitleId? named = answer == null ? null : board.TitleOptions.First(title => title == board.Title == answer);
        board.AnswerTitle(board.Ruskle.Id, named);
        Assert.Equal((Phase.Result, hasWon), (board.Phase, board.WonRuskle));
    }

    [Fact]
    public void AVoteIsForSomebodyElseAndCountsOnce()
    {
        // An empty string casts no votes, so the board is left at the start of the voting.
        var board = Vote("");
        Assert.Throws<ForbiddenMoveException>(() => board.Vote(new(1), new(1)));
        Assert.Throws<ForbiddenMoveException>(() => board.Vote(new(1), new(7)));
        board.Vote(new(1), new(0));
        Assert.Throws<ForbiddenMoveException>(() => board.Vote(new(1), null));
    }

    [Fact]
    public void MedalsAreForTheOnlyOneWhoKnewAndForTheImpostorNobodySuspected()
    {
        // Only the second player suspects the impostor here, and everybody has one vote, so nobody
        // is caught. The impostor was suspected and gets nothing.
        var sharp = Vote("1032");
        Assert.Equal(
            [GameAchievement.Ruskle2], sharp.PlayerOrder.SelectMany(player => sharp.GetAchievements(player.Id)));
        // Three knew it here, so none was the only one. Vote builds the same board each time, as
        // its seed is fixed.
        Assert.All(Vote("1000").Players.Keys, player => Assert.Empty(Vote("1000").GetAchievements(player)));
        var unseen = Vote("2311");
        Assert.Equal([GameAchievement.Ruskle3], unseen.GetAchievements(unseen.Ruskle.Id));
    }

    [Fact]
    public void WhoDrawsFirstOrWasTheImpostorLatelyIsOneLessOften()
    {
        var times = new int[4];
        for (var seed = 0; seed < 4000; seed++)
        {
            var board = Begin(4, seed);
            var recent = board.PlayerOrder[1].Id;
            // The second player is remembered twice, which halves the weight twice; the 9 belongs
            // to nobody at this table and must change nothing.
            board.AssignRole([recent, recent, new(9)]);
            times[board.PlayerOrder.Index().Single(player => player.Item == board.Ruskle).Index]++;
        }

        // Weights of 0.5, 0.25, 1 and 1.
        Assert.InRange(times[0], 600, 850);
        Assert.InRange(times[1], 270, 460);
        Assert.InRange(times[2], 1300, 1620);
    }

    /// <summary>
    /// The parameter lifts only the lower limit: two may play with it, nine still may not.
    /// </summary>
    [Theory]
    [InlineData(2, "", false)]
    [InlineData(2, "True", true)]
    [InlineData(3, "", true)]
    [InlineData(8, "", true)]
    [InlineData(9, "True", false)]
    public void ThreeToEightCanPlay(int players, string ignoresMinimum, bool canPlay)
    {
        var parameters = ignoresMinimum == "" ? [] : new Dictionary<string, string> { ["Global:IgnorePlayerMin"] = ignoresMinimum };
        var failure = Record.Exception(() => new Board(players, new SystemRandom(new Random(1)), new WordNumbers(), parameters));
        Assert.Equal(canPlay, failure == null);
    }

    /// <summary>
    /// Missing parts, numbers that are huge or not finite, first values that are negative, too
    /// large or go backwards, and far too many points: each row breaks one rule.
    /// </summary>
    public static TheoryData<LineStroke?> ImpossibleStrokes =>
    [
        null, new LineStroke(null), new LineStroke([null!]), Stroke(new StrokePoint(0, new(1e9f, 0), default)),
        Stroke(new StrokePoint(0, new(float.NaN, 0), default)), Stroke(new StrokePoint(0, default, new(0, float.PositiveInfinity))),
        Stroke(new StrokePoint(float.NaN, default, default)), Stroke(new StrokePoint(-1, default, default)),
        Stroke(new StrokePoint(1e6f, default, default)), Stroke(new StrokePoint(2, default, default), new StrokePoint(1, default, default)),
        Stroke([.. Enumerable.Repeat(new StrokePoint(0, default, default), 100_000)]),
    ];

    [Theory]
    [MemberData(nameof(ImpossibleStrokes))]
    public void WhatNobodyCouldHaveDrawnIsAnEmptyStroke(LineStroke? stroke)
    {
        Assert.Empty(stroke.OrEmpty().Points!);
        // A good stroke comes back as the same object, not as a copy.
        Assert.Same(Line, Line.OrEmpty());
    }

    private static LineStroke Stroke(params StrokePoint[] points) => new(points);

    /// <summary>
    /// A board on which the roles are given without any memory of earlier games, waiting for the
    /// first vote on the category.
    /// </summary>
    private static Board Begin(int players, int seed = 1)
    {
        var board = new Board(players, new SystemRandom(new Random(seed)), new WordNumbers(), new Dictionary<string, string>());
        board.AssignRole(null);
        return board;
    }

    /// <summary>
    /// Everybody abstains, which leaves the category to chance and starts the drawing.
    /// </summary>
    private static void Choose(Board board)
    {
        foreach (var player in board.Players.Keys)
            board.ChooseCategory(player, null);
    }

    /// <summary>
    /// Plays up to the voting and casts one vote per character. Place 0 is the impostor whatever
    /// their PlayerId, so "1000" means that the impostor suspects the next player and all others
    /// the impostor.
    /// </summary>
    private static Board Vote(string votes)
    {
        var board = Begin(4);
        Choose(board);
        while (board.Phase == Phase.Drawing)
            board.Draw(board.TurnPlayer.Id, Line);
        Player[] players = [board.Ruskle, .. board.PlayerOrder.Where(player => player != board.Ruskle)];
        foreach (var (voter, vote) in votes.Index())
            board.Vote(players[voter].Id, vote == '-' ? null : players[vote - '0'].Id);
        return board;
    }
}
