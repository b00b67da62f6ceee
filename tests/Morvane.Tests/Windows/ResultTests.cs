/*
 * Opens the result window over boards with made-up points and reads its rows, its reason and its
 * button. Scores builds the board, Open shows it for the room, and Rows turns the list into short
 * strings to compare. Closing is counted in a field through the callback given to ResultClosing,
 * which also watches whether time is over.
 */
using Game;
using Game.Morvane;
using GameScene;
using GameScene.Morvane.Window;
using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Morvane.Tests.Windows;

/// <summary>The end of a game, for a user whose guest plays on the same device.</summary>
public sealed class ResultTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly SampleRoom room = new(2, 2);
    private readonly ReactiveProperty<bool> timeOver = new(false);
    private int closed;

    public void Dispose() => program.Dispose();

    [Fact]
    public void EqualPlayersShareAPlaceAndTheNextPlaceFollows()
    {
        var window = Open(Scores(7, 3, 7, 0), needClose: false);
        // Places are counted without gaps: after two firsts with 7 points comes place 2, not 3.
        Assert.Equal(["1 7 True", "1 7 True", "2 3 False", "3 0 False"], Rows(window.Root));
        Assert.False(window.Root.Find("Back Button").Active);
        window.CloseImmediate();
        // With no points at all everybody shares place 1, but nobody gets the winner's mark.
        Assert.Equal(Enumerable.Repeat("1 0 False", 4), Rows(Open(Scores(0, 0, 0, 0), needClose: false).Root));
    }

    [Fact]
    public void AmongEqualPointsTheDeeperTreasuresWinAndThatIsSaid()
    {
        // Seats 1 and 2 both have 7 points. The extra chip for seat 2 is worth 0, so the points
        // stay equal and only its level of 2 decides.
        var board = Scores(3, 7, 7, 0);
        ((Player)board.Players[new PlayerId(2)]).PointChips.Add(new Chip(new ChipId(9), 2, 0));
        var window = Open(board, needClose: false);
        Assert.Equal(["1 7 True", "2 7 False", "3 3 False", "4 0 False"], Rows(window.Root));
        Assert.Equal("as many points, but deeper treasures", Text(window.Root, "Winner/Reason/Text"));
    }

    [Fact]
    public void TheUserClosesOnce()
    {
        var window = Open(Scores(1, 2, 3, 4), needClose: true);
        program.Await(() => window.View.Show(default, SkipToken.Always));
        program.Click(window.Root.Find("Back Button"));
        program.Pass(0.2);
        // Time runs out after the user has already closed; the count must stay at 1.
        program.Do(() => timeOver.Value = true);
        Assert.Equal(1, closed);
        Assert.False(window.Root.Find("Back Button").Active);
    }

    [Fact]
    public void NobodyWaitsForAUserWhoseTimeIsOver()
    {
        Open(Scores(1, 2, 3, 4), needClose: true);
        // Without any click, the end of the time closes in the user's place.
        program.Do(() => timeOver.Value = true);
        Assert.Equal(1, closed);
    }

    /// <summary>
    /// One string for each active row: place, points and whether the winner's mark is visible, such
    /// as "1 7 True".
    /// </summary>
    private static string[] Rows(SceneObject window) =>
    [
        .. window.FindAll("Player").Where(row => row.Active)
            .Select(row => $"{Text(row, "Rank")} {Text(row, "Score")} {row.Find("Rank 1st").Active}"),
    ];

    private static string Text(SceneObject row, string name) => row.Find<VelkText>(name).Text;

    /// <summary>
    /// Gives each seat one chip of level 1 with the seat's number as its id, even for 0 points, so
    /// that levels never break a tie unless a test adds a chip.
    /// </summary>
    private static Board Scores(params int[] points)
    {
        var board = new Board(points.Length, 1, useExtensionDice: false);
        foreach (var (seat, score) in points.Index())
            ((Player)board.Players[new PlayerId(seat)]).PointChips.Add(new Chip(new ChipId(seat), 1, score));
        return board;
    }

    /// <summary>
    /// Seats follow the order of the players in the room, so the first score belongs to its first
    /// player.
    /// </summary>
    private Window<ResultWindow> Open(Board board, bool needClose) => program.Await(() => WindowManager.Instance.OpenAsync(
        room, new ResultWindow(
            room, board, room.InGamePlayers!.Index().ToDictionary(seat => new PlayerId(seat.Index), seat => seat.Item),
            new ResultClosing(new ReactiveProperty<UserId[]>([]), needClose, timeOver, () => closed++)), layer: 3));
}
