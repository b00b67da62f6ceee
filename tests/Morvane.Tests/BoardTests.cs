/*
 * Checks the rules of Board directly, with no network or view. Play sets up a round and then
 * places the divers by hand, Carry loads them with stacks from the track, and Turn takes the diver
 * whose turn it is through air, direction and dice. A turn that ends on the track then waits for
 * Search, and the board refuses calls out of this order with a ForbiddenMoveException. Dice are
 * given as face indexes, not as the values they show. Most expected numbers therefore follow from
 * the places, the loads and the faces chosen in the test itself.
 */
using Game;
using Game.Morvane;
using GameScene;
using GameScene.Morvane;
using ZaboCore;
using Search = Game.Morvane.SearchOperation;

namespace Ludaro.Morvane.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// Ends the search phase without touching a chip, so that the turn passes on.
    /// </summary>
    private static readonly Search Nothing = new Search.NoOperation();

    [Fact]
    public void TheTrackIsTheSameForAllAndDeeperTreasuresLieDeeper()
    {
        // The first two boards share the seed 12345 and the third differs by one, so the order of
        // the track may depend on nothing but the seed.
        var (one, other) = (new Board(2, 12345, false), new Board(2, 12345, false));
        Assert.Equal(Track(one), Track(other));
        Assert.NotEqual(Track(one), Track(new Board(2, 12346, false)));
        // Sorted by id, the track must be the full set of chips: none is missing and none lies
        // there twice.
        Assert.Equal(Constant.Chips, Track(one).OrderBy(chip => chip.Id));
        Assert.Equal(Track(one).Select(chip => chip.Level).Order(), Track(one).Select(chip => chip.Level));

        // Single throws unless every space of a new board holds exactly one chip.
        static Chip[] Track(Board board) => [.. board.BoardChips.Select(stack => stack.Single())];
    }

    // Positions of the first diver and the others; a bar (|) before a number: turned back. Value 2: faces 1 and 4; 5: faces 0 and 3.
    [Theory]
    [InlineData("-1 3 4", 0, 3, 0, 6)] // Over the two others.
    [InlineData("|1 0", 1, 4, 1, -1)] // A neighbour is no step: one is enough to get home.
    [InlineData("2 9", 1, 4, 3, 2)] // Three stacks are heavier than a roll of two.
    [InlineData("30 9", 0, 3, 0, 31)] // The track ends.
    [InlineData("|2 9", 0, 3, 0, -1)]
    [InlineData("29 30 31", 0, 3, 0, 24)] // Nothing is free below: it has turned back.
    public void DiversMove(string divers, int face1, int face2, int carried, int expected)
    {
        // Divers on the way are jumped over without using up a step: with a value of 5, the diver
        // at -1 passes 0, 1, 2, 5 and lands on 6, because 3 and 4 are taken. Each carried stack
        // takes one off the value, and the result does not fall below zero, so 2 less 3 leaves the
        // diver at 2.
        var board = Play(divers);
        Carry(board, 0, carried);
        Turn(board, roll: [face1, face2]);
        Assert.Equal(expected, board.Players[new(0)].Position);
        // A diver who gets home has nothing to search, so the board goes straight on to the next
        // turn's air.
        Assert.Equal(expected < 0 ? Phase.ReduceAir : Phase.Search, board.Phase);
    }

    [Fact]
    public void TheExpansionDieCountsDiversAheadAndDoubles()
    {
        var board = Play("10 4 12 13", expansion: true);
        // The diver at 10 has two others ahead, at 12 and 13, which makes the first pair 2 + 2.
        Assert.Equal(
            [2 + 2, 3 + 6, 1 + 1, 2 + 3],
            new int[][] { [0, 1], [3, 4], [1, 5], [0, 3] }.Select(dice => board.CalculateDiceValue(new(0), dice)));
        // Turned back, the same diver has only the one at 4 ahead, so the same faces now give 2 +
        // 1.
        Diver(board, 0).LookForward = false;
        Assert.Equal(2 + 1, board.CalculateDiceValue(new(0), [0, 1]));
    }

    [Theory]
    [InlineData("-1 5", false, true)]
    [InlineData("-1 5", true, false)] // Not in the submarine.
    [InlineData("31 5", false, false)] // The end: there is only the way back.
    [InlineData("30 31", false, false)]
    [InlineData("31 5", true, true)]
    [InlineData("|9 5", true, false)] // Once a round.
    [InlineData("|9 5", false, true)]
    public void DiversTurnBack(string divers, bool back, bool allowed)
    {
        var board = Play(divers);
        // The direction can be chosen only after the air was reduced; without this call every case
        // would be refused for its phase.
        board.ReduceAir(new(0));
        Assert.Equal(allowed, board.CanChangeDirection(new(0), back));
        if (!allowed)
            Assert.Throws<ForbiddenMoveException>(() => board.ChangeDirection(new(0), back));
        // A refused choice must leave the phase as it was. The allowed cases only ask and do not
        // move, so they stay here too.
        Assert.Equal(Phase.ChangeDirection, board.Phase);
    }

    [Fact]
    public void ChipsAreTakenAndPutDownAsStacks()
    {
        var board = Play("0 5");
        // The value is 2, so the first diver goes from 0 to 2 and may search there.
        Turn(board, [1, 4]);
        var stack = board.BoardChips[2];
        // The stack still lies on the track, and a diver can put down only what it carries.
        Assert.False(board.CanSearch(new(0), new Search.DropChip(stack)));
        board.Search(new(0), new Search.TakeChip());
        Assert.Equal([stack], board.Players[new(0)].TakenChips);
        Assert.Empty(board.BoardChips[2]);

        Turn(board, [1, 4]);
        // It is the second diver's search now, so the first one is refused, even for doing
        // nothing.
        Assert.Throws<ForbiddenMoveException>(() => board.Search(new(0), Nothing));
        board.Search(new(1), Nothing);
        // Nobody carried anything when the two turns began, so no air has been used yet.
        Assert.Equal(25, board.Air);
        Turn(board, [1, 4]); // One space further, for the stack weighs one.
        Assert.Equal((24, 3), (board.Air, board.Players[new(0)].Position));
        // The diver does carry the stack now, but space 3 still has its own chip, and a stack
        // needs an empty space.
        Assert.False(board.CanSearch(new(0), new Search.DropChip(stack)));
        board.Search(new(0), new Search.TakeChip());
        Turn(board, [1, 4]);
        board.Search(new(1), Nothing);
        // Back on the emptied space by hand: with two stacks, the roll of 2 comes to nothing and
        // the diver stays there.
        Diver(board, 0).Position = 2;
        Turn(board, [1, 4]);
        Assert.Equal(2, board.Players[new(0)].Position);
        // A new list with the same chips is passed, so the board has to find the stack by its
        // content and not by reference.
        board.Search(new(0), new Search.DropChip([.. stack]));
        Assert.Equal(stack, board.BoardChips[2]);
        Assert.Single(board.Players[new(0)].TakenChips);
    }

    [Fact]
    public void TheTurnInWhichTheAirEndsIsPlayedToItsEnd()
    {
        var board = Play("3 9 12");
        Carry(board, 0, 4);
        Carry(board, 1, 3);
        // Each round of turns costs 4 + 3 + 0. The air goes 25, 18, 11, 4, and the first diver's
        // fourth turn brings it to 0. That turn must still be in play and allow its search.
        while (board.Air > 0)
        {
            Turn(board, [1, 4]);
            Assert.True(board.InPlay);
            board.Search(board.TurnPlayer, Nothing);
        }
        Assert.Equal(0, board.Air);
        // Once that turn is over, no other can begin.
        Assert.Throws<ForbiddenMoveException>(() => board.ReduceAir(board.TurnPlayer));
    }

    [Fact]
    public void AfterARoundTheDeepestDiverBeginsAndTheLostChipsLieInPilesThatWeighNoMoreThanOne()
    {
        // The third diver is home already. The first two are too heavy for a roll of 2, so they
        // stay at 20 and 9 until the air is gone and lose their chips.
        var board = Play("20 9 |-1 3");
        Carry(board, 0, 3);
        Carry(board, 1, 4);
        Carry(board, 2, 5);
        var lost = new[] { 0, 1 }.SelectMany(diver => board.Players[new(diver)].TakenChips).SelectMany(stack => stack).ToArray();
        var home = board.Players[new(2)].TakenChips.SelectMany(stack => stack).ToArray();
        while (board.InPlay)
        {
            Turn(board, [1, 1]);
            board.Search(board.TurnPlayer, Nothing);
        }
        board.CalculatePoint();

        // Twelve stacks were taken from the 32 spaces. The emptied spaces close up to 20, and the
        // 7 lost chips follow as piles of three, three and one.
        Assert.Equal([3, 3, 1], board.BoardChips.Skip(20).Select(stack => stack.Count));
        // The piles keep the order of the chips, the deeper diver's first.
        Assert.Equal(lost, board.BoardChips.Skip(20).SelectMany(stack => stack));
        Assert.Equal(home, board.Players[new(2)].PointChips);
        Assert.Contains(GameAchievement.Morvane3, board.GetAchievements(new(2)));
        Assert.True(board.WaitSetup);
        board.SetupRound();
        Assert.Equal((new PlayerId(0), 2, 25), (board.TurnPlayer, board.Round, board.Air));
        // A round that is under way cannot be set up again.
        Assert.Throws<ForbiddenMoveException>(board.SetupRound);

        // Two steps from 18 lead to 20, the first of the new piles.
        Diver(board, 0).Position = 18;
        Turn(board, [1, 1]);
        board.Search(new(0), new Search.TakeChip());
        for (var other = 1; other < 4; other++)
        {
            Turn(board, [1, 1]);
            board.Search(new(other), Nothing);
        }
        Turn(board, [1, 1]);
        // Three chips in one pile count as one stack: the air falls by one, to 24, and the roll of
        // 2 moves the diver one space, to 21.
        Assert.Equal((3, 24, 21), (board.Players[new(0)].TakenChips.Single().Count, board.Air, board.Players[new(0)].Position));
    }

    [Fact]
    public void EqualPointsAreDecidedByDepth()
    {
        // The arguments are indexes into Constant.Chips, not points.
        static PlayerScore Score(params int[] chips) => new([.. chips.Select(chip => Constant.Chips[chip])]);
        Assert.True(Score(24).CompareTo(Score(16, 8)) > 0); // 12 points each.
        Assert.True(Score(16).CompareTo(Score(8, 9)) > 0); // 8 points each.
        Assert.True(Score(8).CompareTo(Score(6, 2)) > 0); // 4 points each.
        Assert.True(Score(0, 1).CompareTo(Score()) > 0);
        // Two different chips can make equal scores, so a true tie stays possible.
        Assert.Equal(Score(0), Score(1));
    }

    /// <summary>Those who are home use no air, however much they have brought.</summary>
    [Fact]
    public void AComputerGoesOnWhileNobodyUsesTheAir()
    {
        using var program = new TestProgram();
        var board = Play("28 |-1");
        Carry(board, 1, 5);
        // Thinking starts at the choice of direction, which needs the air step first.
        board.ReduceAir(new(0));
        var (move, _) = program.Await(() => PlayOutNpc.Think(new(0), board, default));
        // False means to go on. The diver at home carries five stacks, but they must not be
        // counted as a use of air.
        Assert.Equal(new InputChangeDirection(new(0), false), move);
    }

    private static Board Play(string divers, bool expansion = false)
    {
        var places = divers.Split(' ');
        // The seed is fixed, so a test sees the same track each time.
        var board = new Board(places.Length, 7, expansion);
        board.SetupRound();
        // The places are written after SetupRound, which begins the round. For "|-1" the bar gives
        // the direction and the rest parses to -1, the submarine.
        for (var i = 0; i < places.Length; i++)
            (Diver(board, i).LookForward, Diver(board, i).Position) = (places[i][0] != '|', int.Parse(places[i].TrimStart('|')));
        return board;
    }

    private static Player Diver(Board board, int id) => (Player)board.Players[new(id)];

    /// <summary>Gives a diver the first stacks of the track that still lie there.</summary>
    private static void Carry(Board board, int id, int stacks)
    {
        // The cast gives write access to the list, and the tests rely on it being the board's own.
        var track = (List<IReadOnlyList<Chip>>)board.BoardChips;
        for (; stacks > 0; stacks--)
        {
            var space = track.FindIndex(stack => stack.Count > 0);
            Diver(board, id).TakenChips.Add(track[space]);
            // The space is emptied and not removed, so the positions of the others stay valid.
            track[space] = [];
        }
    }

    /// <summary>Breathes, keeps the direction where that is possible, and moves.</summary>
    private static void Turn(Board board, int[] roll)
    {
        var diver = board.TurnPlayer;
        board.ReduceAir(diver);
        // False keeps the direction. Where that is not allowed, at the end of the track, true is
        // passed and the diver turns back.
        board.ChangeDirection(diver, !board.CanChangeDirection(diver, false));
        board.RollDiceAndMove(diver, roll);
    }
}
