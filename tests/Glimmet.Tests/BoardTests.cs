/*
 * Checks the rules of the board without a screen or a clock: the tests call its phases in order
 * and pass the times in themselves. A round goes from SetUpRound through SpotDifferences and
 * TimeUp to RoundResult, which hands the turn to the next player. In Share mode the hider draws
 * after SetUpRound, in Exclusive mode everybody draws before the first round. Other tests here
 * look at a single line: how near a hit must be, how its size is measured and which lines are
 * refused.
 */
using System.Numerics;
using Game;
using Game.Glimmet;
using GameScene;
using VelkCore.Random;

namespace Ludaro.Glimmet.Tests;

public sealed class BoardTests
{
    private static readonly Vector2 Nowhere = new(0.9f, 0.1f);

    /// <summary>Worth 3, 2 and nothing if nobody finds them.</summary>
    private static readonly LineStroke[] Hidden = [Lines.From(0.1f, 0.2f, 0.2f), Lines.From(0.1f, 0.4f, 0.05f), Lines.From(0.1f, 0.6f, 0.02f)];

    [Fact]
    public void WhatIsFoundEarlyLateOrNeverEarnsPoints()
    {
        var board = Begin(ScreenMode.Share, players: 3);
        var (hider, first, second) = (board.PlayerOrder[0], board.PlayerOrder[1], board.PlayerOrder[2]);
        HideAndSearch(board, hider);
        Assert.Throws<ForbiddenMoveException>(() => board.SpotDifferences(hider.Id, 0, new(0.2f, 0.2f), bonus: false));

        Assert.False(board.SpotDifferences(first.Id, 5000, Nowhere, bonus: false));
        // The wrong answer at 5000 shuts this player out for 20000, so 24999 is too early and
        // 25000 is allowed. The other one isn't held up.
        Assert.Equal((false, true, true), (board.CanAnswer(first.Id, 24999), board.CanAnswer(first.Id, 25000), board.CanAnswer(second.Id, 5000)));

        Assert.True(board.SpotDifferences(second.Id, 6000, new(0.12f, 0.42f), bonus: false));
        Assert.False(board.SpotDifferences(second.Id, 7000, new(0.12f, 0.42f), bonus: false));
        Assert.True(board.SpotDifferences(first.Id, 40000, new(0.11f, 0.6f), bonus: true));
        board.TimeUp();
        // The first line stays unfound and brings the hider 3. The third was found with the bonus,
        // which gives finder and hider a point each; the second, found without it, pays only the
        // finder.
        Assert.Equal((3 + 1, 1, 1), (hider.Score, first.Score, second.Score));
        board.RoundResult();
        Assert.Equal((Phase.SetUpRound, first), (board.Phase, board.MainPlayer));
    }

    /// <summary>Its end is closer to the middle of another line than to its own.</summary>
    [Fact]
    public void WhoPointsAtTheEndOfALongLineHasFoundIt()
    {
        var board = Begin(ScreenMode.Share, players: 2);
        board.SetUpRound();
        board.MakeDifferences(
            board.PlayerOrder[0].Id, board.PlayerOrder[0].IllustOptions[0],
            [Lines.From(0.1f, 0.5f, 0.6f), Lines.From(0.65f, 0.6f, 0.1f), Lines.From(0.1f, 0.1f, 0.1f)]);
        // The place is 0.3 from the middle of its own line but 0.1 from the middle of the second,
        // at (0.7, 0.6). Choosing by the nearest middle would fail.
        Assert.True(board.SpotDifferences(board.PlayerOrder[1].Id, 5000, new(0.7f, 0.5f), bonus: false));
    }

    [Fact]
    public void EqualsShareAPlace()
    {
        var board = Begin(ScreenMode.Exclusive, players: 3);
        foreach (var player in board.PlayerOrder)
            board.MakeDifferences(player.Id, player.IllustOptions[0], Hidden);
        foreach (var hider in board.PlayerOrder)
        {
            board.SetUpRound();
            if (hider == board.PlayerOrder[2])
                board.SpotDifferences(board.PlayerOrder[0].Id, 0, new(0.12f, 0.6f), bonus: true);
            if (hider == board.PlayerOrder[1])
                board.SpotDifferences(board.PlayerOrder[0].Id, 0, new(0.12f, 0.4f), bonus: true);
            board.TimeUp();
            board.RoundResult();
        }
        Assert.Equal(Phase.GameResult, board.Phase);
        // An untouched set of lines brings 3 + 2 + 0 = 5. The first player has 5 and two finds, 7.
        // The third has 5 and a bonus point for the worthless line, 6. The second loses the 2 and
        // gets a bonus point, 3 + 1 = 4.
        Assert.Equal([(1, 7), (2, 6), (3, 4)], board.GetGameRanking().Select(place => (place.Rank, place.Player.Score)));

        var even = Begin(ScreenMode.Exclusive, players: 3);
        // One player's lines are worth only 2 + 0 + 0, the others' 5 each. The two equals share
        // place 1, and the next place is 2, not 3.
        foreach (var player in even.PlayerOrder)
            even.MakeDifferences(player.Id, player.IllustOptions[0], player == even.PlayerOrder[0] ? [.. Hidden[1..], Hidden[2]] : Hidden);
        foreach (var _ in even.PlayerOrder)
        {
            even.SetUpRound();
            even.TimeUp();
            even.RoundResult();
        }
        Assert.Equal([1, 1, 2], even.GetGameRanking().Select(place => place.Rank));
    }

    /// <summary>A quick pen leaves few points, far from each other.</summary>
    [Theory]
    [InlineData(0.3f, 0.5f, true)]
    [InlineData(0.3f, 0.56f, true)]
    [InlineData(0.3f, 0.57f, false)]
    [InlineData(0.04f, 0.5f, true)]
    [InlineData(0.03f, 0.5f, false)]
    public void ALineIsFoundWhereItIsSeen(float x, float y, bool isFound)
    {
        // The line runs from x = 0.1 to 0.5 and has points only at its ends, so a hit at 0.3 needs
        // the distance to the stretch between them. A miss by 0.06 counts and one by 0.07 doesn't,
        // beside the line as well as beyond its end.
        var line = new Difference(Lines.From(0.1f, 0.5f, 0.4f), Constant.DistanceParameters);
        Assert.Equal(isFound, line.Distance(new Vector2(x, y)) < Constant.DistanceParameters.SpotDistance);
    }

    /// <summary>Many points in a row, or in a heap, take no time.</summary>
    [Theory]
    [InlineData(0.081f, DifferenceSize.Huge)]
    [InlineData(0.079f, DifferenceSize.Big)]
    [InlineData(0.034f, DifferenceSize.Small)]
    public void TheSizeOfALineIsItsGreatestWidth(float length, DifferenceSize size)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            // The seed serves as an angle in radians, since the size must not depend on the
            // direction. Measured along the axes, a line of 0.081 at 45 degrees would be only
            // about 0.057 wide.
            var turn = Matrix3x2.CreateRotation(seed) * Matrix3x2.CreateTranslation(0.5f, 0.5f);
            var line = Lines.From(0, 0, length, points: 100);
            StrokePoint[] points = [.. line.Points!.Select(point => point with { Position = Vector2.Transform(point.Position, turn) })];
            Assert.Equal(size, Difference.CalcSize(points, Constant.DistanceParameters).Size);
        }
    }

    /// <summary>
    /// In turn: no line, no list of points, an empty list, too short, far beyond the picture, too
    /// many points, a place that is no number, and times that run backwards.
    /// </summary>
    public static TheoryData<LineStroke?> Undrawable => new(
        null, new LineStroke(null), new LineStroke([]), Lines.From(0.1f, 0.1f, 0.005f), Lines.From(0.1f, 0.1f, 3), Lines.From(0.1f, 0.1f, 0.5f, points: 500),
        Lines.From(float.NaN, 0.1f, 0.5f), new LineStroke([.. Lines.From(0.1f, 0.1f, 0.5f).Points!.Reverse()]));

    [Theory]
    [MemberData(nameof(Undrawable))]
    public void NobodyHidesWhatNobodyCanDraw(LineStroke? line)
    {
        Assert.False(line.IsDrawable());
        var board = Begin(ScreenMode.Exclusive, players: 2);
        // One bad line after two good ones makes the board refuse the whole move, and the player
        // still has to draw.
        Assert.Throws<ForbiddenMoveException>(() =>
            board.MakeDifferences(new(0), board.Players[new(0)].IllustOptions[0], [Hidden[0], Hidden[1], line!]));
        Assert.False(board.Players[new(0)].FinishMaking);
    }

    /// <summary>
    /// The number of players is also the seed, so whatever the board draws by lot is the same in
    /// each run.
    /// </summary>
    private static Board Begin(ScreenMode mode, int players)
    {
        var board = new Board(
            players, mode, Hidden.Length, new SystemRandom(new Random(players)), Constant.DistanceParameters, 60, new Dictionary<string, string>());
        board.SetUpGame();
        return board;
    }

    /// <summary>
    /// Leads a board in Share mode up to the search. The hider must be the first in the order,
    /// because the second one's attempt to draw has to be refused here.
    /// </summary>
    private static void HideAndSearch(Board board, Player hider)
    {
        board.SetUpRound();
        Assert.Throws<ForbiddenMoveException>(() => board.MakeDifferences(board.PlayerOrder[1].Id, board.PlayerOrder[1].IllustOptions[0], Hidden));
        board.MakeDifferences(hider.Id, hider.IllustOptions[0], Hidden);
    }
}
