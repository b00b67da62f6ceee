/*
 * Tries the rules of the board directly on Board and Player, with no match, window or device
 * around them. Begin makes a board with roles and order settled, Roll opens a turn with a chosen
 * number of points, and Put sets pieces down without paying for a move. From there a turn runs
 * through TakeAction and CommitAction, and ReplenishOxygen has to be worked off before the next
 * Roll can consume a card. Any picks random commands from what the board offers, and Describe
 * turns a board into text, so that two states can be compared as strings. Fixed seeds make each
 * run repeat the same games.
 */
using Game;
using Game.Tessaly;
using GameScene;
using VelkCore.Random;
using ZaboCore;
using static Ludaro.Tessaly.Tests.SampleCrew;

namespace Ludaro.Tessaly.Tests;

public sealed class BoardTests
{
    /// <summary>
    /// Taken from the enum itself, so an action added there is tried by Any without a change here.
    /// </summary>
    private static readonly ActionType[] Actions = Enum.GetValues<ActionType>();

    /// <summary>Also what was done from the rover, and with it.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void WhateverWasDoneCanBeTakenBack(int players)
    {
        // Counted only for the last assertion: a random game that hardly acts or never rides would
        // pass everything else without proving much.
        var (rides, taken) = (0, 0);
        for (var seed = 1; seed <= 60; seed++)
        {
            var random = new Random(seed);
            var board = Begin(players, seed);
            for (var turn = 0; turn < 25 && !board.IsEndingPhase; turn++)
            {
                var player = Roll(board, points: random.Next(3, 25));
                // One description from before each action, the newest on top, so every revert must
                // bring back exactly the text it pops.
                var before = new Stack<string>();
                // Ends when nothing is offered, or on a one in seven chance after each pick; the
                // command picked in that last round is dropped untaken.
                while (Any(board, random) is { } command && random.Next(7) > 0)
                {
                    before.Push(Describe(board));
                    board.TakeAction(player.Id, command);
                    taken++;
                    rides += player.RodeRoverThisTurn ? 1 : 0;
                    // Looks at all players and not only the one acting, since sharing containers
                    // also fills the backpack of the partner.
                    Assert.All(board.Players.Values, other => Assert.True(other.AvailableCapacity >= 0));
                }
                var end = Describe(board);
                // Copied before reverting, because Commands shrinks with each revert and the same
                // commands are needed again below.
                var done = player.Commands.ToArray();
                while (board.CanRevertAction(player.Id))
                {
                    board.RevertAction(player.Id);
                    Assert.Equal(before.Pop(), Describe(board));
                }
                // Reverting may stop early only at a FaceUpSupplyChip, as what has been seen
                // cannot be unseen. Otherwise the stack must be empty.
                Assert.True(before.Count == 0 || player.Commands.Last() is FaceUpSupplyChip);
                // Plays again only what was taken back: with five commands done and two still
                // standing, the last three are repeated. The end must then read as it did the
                // first time.
                foreach (var command in done.Skip(player.Commands.Count()))
                    board.TakeAction(player.Id, command);
                Assert.Equal(end, Describe(board));
                board.CommitAction(player.Id);
                // A commit may lead into this phase more than once. Drawing is chosen where it is
                // allowed and declined otherwise, until the phase is left.
                while (board.Phase == Phase.ReplenishOxygen)
                    board.ReplenishOxygen(player.Id, board.CanReplenishOxygen(player.Id, true));
            }
        }
        Assert.True(rides > 20 && taken > 2000, $"{rides} {taken}");
    }

    [Fact]
    public void NothingIsGivenTwiceAndNobodyIsWhatThereIsnt()
    {
        // No role is assigned yet on this board, so the role itself is the only thing wrong with
        // the call. A cast lets an enum hold undefined numbers such as 99 and -1.
        var board = new Board(2, 0, new SystemRandom(new Random(1)));
        foreach (var role in (Role[])[Role.Unknown, (Role)99, (Role)(-1)])
            Assert.Throws<ForbiddenMoveException>(() => board.AssignRole(new(0), role));
        board = Begin(2, seed: 1);
        var (one, other) = (Roll(board, points: 9), board.PlayerOrder[1]);
        // Neighbouring spaces, so that the swaps below are not refused merely because nobody
        // stands beside.
        Put(one, board.Track.ElementAt(3));
        Put(other, board.Track.ElementAt(4));
        var (card, chip) = (one.OxygenCards[0].Id, new SupplyChip(Constant.SupplyChips[4]));
        one.SupplyChips = [chip];
        var before = Describe(board);
        // In turn: a chip listed twice, a card listed twice, the giver's own card in the opposite
        // list, nothing at all, sharing with oneself, a player who is not on the board, and a null
        // list.
        foreach (var swap in (ContainerSharing[])
            [
                new(other.Id, [], [], [chip.Id, chip.Id], []), new(other.Id, [card, card], [], [], []), new(other.Id, [], [card], [], []),
                new(other.Id, [], [], [], []), new(one.Id, [card], [], [], []), new(new(7), [card], [], [], []), new(other.Id, null!, [], [], []),
            ])
            Assert.Throws<ForbiddenMoveException>(() => board.TakeAction(one.Id, swap));
        // int.MinValue has no positive counterpart, so Math.Abs would throw an OverflowException
        // on it. Assert.Throws accepts exactly the named type and no other.
        Assert.Throws<ForbiddenMoveException>(() => board.TakeAction(one.Id, new MoveCommand(int.MinValue)));
        Assert.Throws<ForbiddenMoveException>(() => board.TakeAction(one.Id, null));
        // A refused command must leave no trace, not even half of a swap.
        Assert.Equal(before, Describe(board));
        board.TakeAction(one.Id, new ContainerSharing(other.Id, [card], [], [chip.Id], []));
        // Three cards each at the start; Roll consumed one of the giver's, and one is given away:
        // 3 - 1 - 1 = 1 here and 3 + 1 = 4 there.
        Assert.Equal((1, 1, 4), (one.OxygenCards.Count, other.SupplyChips.Count, other.OxygenCards.Count));
    }

    /// <summary>
    /// The numbers are the prices of the first and second use in one turn. A Mechanic pays 1 and
    /// then the 3 of a Trainee, so 9 points become 8 and then 5, while a Veteran pays 2 both times.
    /// </summary>
    [Theory]
    [InlineData(Role.Trainee, ActionType.ActivateOgs, 3, 3)]
    [InlineData(Role.Mechanic, ActionType.ActivateOgs, 1, 3)]
    [InlineData(Role.Trainee, ActionType.DevelopRoute, 2, 2)]
    [InlineData(Role.Inventor, ActionType.DevelopRoute, 1, 2)]
    [InlineData(Role.Trainee, ActionType.GatherSupply, 3, 3)]
    [InlineData(Role.Veteran, ActionType.GatherSupply, 2, 2)]
    [InlineData(Role.Trainee, ActionType.ContainerSharing, 1, 1)]
    [InlineData(Role.FlightSurgeon, ActionType.ContainerSharing, 0, 1)]
    [InlineData(Role.Trainee, ActionType.AbandonSupply, 1, 1)]
    public void RolesPayLess(Role role, ActionType action, int first, int second)
    {
        // Begin gives the role to player 0, who also comes first in the order, and makes the
        // others Trainees. Roll therefore returns the one with the role.
        var board = Begin(2, seed: 3, role);
        var player = Roll(board, points: 9);
        if (action == ActionType.AbandonSupply)
            player.SupplyChips = [new SupplyChip(Constant.SupplyChips[0]), new SupplyChip(Constant.SupplyChips[1])];
        Put(player, board.Track.ElementAt(6));
        // Sharing needs a partner on the next space, 7 beside 6; for the other actions the second
        // player stands far off.
        Put(board.PlayerOrder[1], board.Track.ElementAt(action == ActionType.ContainerSharing ? 7 : 1));
        board.TakeAction(player.Id, board.GetAvailable(action)[0]);
        Assert.Equal(9 - first, player.ActionPoint);
        // Every row has a second price above zero, so if the action were no longer offered, the
        // sum below would not come out and the test would fail.
        if (board.GetAvailable(action) is [var again, ..])
            board.TakeAction(player.Id, again);
        Assert.Equal(9 - first - second, player.ActionPoint);
    }

    /// <summary>
    /// What counts is where the partner stands. From space 0 one may share with a neighbour on 1,
    /// but not the other way round, and two spaces apart the distance is named before the base.
    /// </summary>
    [Theory]
    [InlineData(0, 0, Obstacle.AtBase)]
    [InlineData(1, 0, Obstacle.AtBase)]
    [InlineData(0, 1, null)]
    [InlineData(2, 0, Obstacle.NobodyBeside)]
    [InlineData(0, 2, Obstacle.NobodyBeside)]
    public void ThoseAtTheBaseAreOfferedNothing(int place, int others, Obstacle? expected)
    {
        var board = Begin(2, seed: 3);
        Put(Roll(board, points: 3), board.Track.ElementAt(place));
        Put(board.PlayerOrder[1], board.Track.ElementAt(others));
        Assert.Equal(expected, board.FindObstacle(ActionType.ContainerSharing));
    }

    // The player stands on the fifth space; others on the spaces named. Steps with their costs.
    [Theory]
    [InlineData(Role.Trainee, false, 3, "", "-3:3 -2:2 -1:1 1:1 2:2 3:3")]
    [InlineData(Role.Trainee, false, 2, "4 6 7", "-3:2 -2:1 3:1 4:2")] // Nobody stops where others are, and passing them costs nothing.
    [InlineData(Role.Trainee, true, 2, "", "-4:2 -3:2 -2:1 -1:1 1:1 2:1 3:2 4:2")] // The rover is twice as fast.
    public void SpacesThatAreTakenCostNothing(Role role, bool isRiding, int points, string others, string expected)
    {
        var board = Begin(5, seed: 5, role);
        var player = Roll(board, points);
        if (isRiding)
        {
            // Riding is not set as a flag: it comes from a move on record, with nothing to undo,
            // that is committed while the player stands on the rover's space. The points are given
            // back afterwards, so that the steps are reckoned from the number in the row.
            Put(player, board.RoverSpace);
            player.ActionPoint = 0;
            player.Push(new TakenAction(new MoveCommand(1), 0, player.Statistics, () => { }));
            player.Commit();
            player.ActionPoint = points;
        }
        Put(player, board.Track.ElementAt(5));
        // PlayerOrder[0] is the one who moves, hence i + 1. Without RemoveEmptyEntries an empty
        // row would yield one empty string, on which int.Parse throws.
        foreach (var (i, place) in others.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index())
            Put(board.PlayerOrder[i + 1], board.Track.ElementAt(int.Parse(place)));
        // With others on 4, 6 and 7 and 2 points, step -2 passes space 4 for nothing and costs 1,
        // and step 3 reaches space 8 for 1. The rover pays half, rounded up: 3 steps cost 2.
        Assert.Equal(expected, string.Join(' ', player.GetAvailableMoveSteps().OrderBy(way => way.Step).Select(way => $"{way.Step}:{way.Cost}")));
    }

    [Fact]
    public void AFullBackpackTakesNoMore()
    {
        var board = Begin(2, seed: 1);
        var player = Roll(board, points: 25);
        Put(player, board.Track.First(space => space.Forward is SupplySpace));
        var supply = new GatherSupply(true, ((SupplySpace)player.Position.Forward!).Chip.Id);
        // One place is left free, so the supply still fits; the single card added afterwards takes
        // that place and turns the answer into ContainerFull.
        player.OxygenCards = [.. Enumerable.Range(0, player.ContainerCapacity - 1).Select(card => new OxygenCard(new(card), 2))];
        Assert.Null(board.FindObstacle(supply));
        player.OxygenCards = [.. player.OxygenCards, new OxygenCard(new(90), 2)];
        Assert.Equal(Obstacle.ContainerFull, board.FindObstacle(supply));
    }

    [Fact]
    public void TheLastOneOutsidePlaysOnAlone()
    {
        var board = Begin(2, seed: 2);
        var first = Roll(board, points: 3);
        Put(first, board.Track.ElementAt(2));
        board.TakeAction(first.Id, new MoveCommand(-2));
        board.CommitAction(first.Id);
        var last = Roll(board, points: 3);
        board.CommitAction(last.Id);
        // The one who came home is passed over: after the commit the same player is asked to
        // consume oxygen again.
        Assert.Equal((Phase.ConsumeOxygen, last), (board.Phase, board.TurnPlayer));
    }

    [Fact]
    public void EverybodyHasToComeHomeWithEnoughOfWhatIsWhole()
    {
        // Three damaged chips are always carried too. Five whole ones suffice, while four fail
        // although seven chips come home; in the third case there are enough, but somebody has no
        // air.
        foreach (var (whole, isShort, succeeds) in new[] { (5, false, true), (4, false, false), (5, true, false) })
        {
            var board = Begin(2, seed: 2);
            var supplies = Constant.SupplyChips.Where(chip => chip.Undamaged).Take(whole)
                .Concat(Constant.SupplyChips.Where(chip => !chip.Undamaged).Take(3)).Select(chip => new SupplyChip(chip)).ToArray();
            for (var turn = 0; turn < 2; turn++)
            {
                var player = Roll(board, points: 3);
                // Four chips for each player. With seven in all the second slice is 4..7, and
                // without Math.Min its end would lie outside the array.
                player.SupplyChips = supplies[(turn * 4)..Math.Min(turn * 4 + 4, supplies.Length)];
                // Has to come after Roll, which hands a card to anybody without one. The next
                // player then cannot begin a turn, and the game ends after the first commit.
                if (isShort && turn == 0)
                    board.PlayerOrder[1].OxygenCards = [];
                Put(player, board.Track.ElementAt(2));
                board.TakeAction(player.Id, new MoveCommand(-2));
                board.CommitAction(player.Id);
                if (isShort)
                    break;
            }
            Assert.Equal(isShort ? Phase.EndGameBecauseOxygenIsShort : Phase.EndGameBecauseEveryoneReturned, board.Phase);
            Assert.Equal(succeeds, board.CompletedMission);
            Assert.Equal(succeeds, board.GetAchievements(new(0)).Contains(GameAchievement.Tessaly1));
        }
    }

    [Fact]
    public void AStormBreaksTheGeneratorAndEachShuffleBringsAnother()
    {
        var (board, storms, shuffles) = (Begin(2, seed: 8), 0, 0);
        while (board.StockedOgsChips.Count > 0)
        {
            var player = Roll(board, points: 9);
            board.TakeAction(player.Id, board.GetAvailable(ActionType.ActivateOgs)[^1]);
            var generator = board.Track.OfType<OgsSpace>().First(space => !space.IsBroken);
            Put(player, generator);
            board.CommitAction(player.Id);
            while (board.Phase == Phase.ReplenishOxygen && board.TurnPlayer == player)
            {
                board.ReplenishOxygen(player.Id, draw: true);
                shuffles += board.PileShuffledAtLastTimeReplenished ? 1 : 0;
                // A storm must break the generator under the player; after any other card the hand
                // is cut back to two, so that it does not fill up while drawing goes on.
                if (player.LastDrawnCard is MagneticStormCard)
                    storms++;
                else
                    player.OxygenCards = [.. player.OxygenCards.Take(2)];
                Assert.Equal(player.LastDrawnCard is MagneticStormCard, generator.IsBroken);
            }
            Put(player, board.Track.ElementAt(1));
        }
        // Each shuffle takes one of the three storm cards kept aside, down to none: after two
        // shuffles one remains.
        Assert.Equal((5, Math.Max(0, 3 - shuffles)), (storms, board.RemainStormCards.Count));
    }

    private static ActionCommand? Any(Board board, Random random)
    {
        // Chosen evenly among commands and not among kinds of action, so a kind with many variants
        // comes up more often.
        ActionCommand[] possible = [.. Actions.SelectMany(board.GetAvailable)];
        return possible.Length == 0 ? null : possible[random.Next(possible.Length)];
    }

    /// <summary>All that can be seen of a board.</summary>
    private static string Describe(Board board) => string.Join('\n', [
        $"{board.Phase} {board.TurnCount} {board.RemainsAbandonCount}",
        $"{string.Join(' ', board.StockedOgsChips)} {string.Join(' ', board.StockedRoutePieces)} {string.Join(' ', board.StockedCollectedChips)}",
        .. board.Track.Select(space => $"{space.GetType().Name} {(space as SupplySpace)?.Chip} {(space as CollectedSpace)?.CollectedChipId} "
            + $"{(space as OgsSpace)?.OgsChipId} {string.Join(' ', space.Pieces.Select(piece => piece switch
            {
                PlayerPiece explorer => $"{explorer.Player.Id}", RoutePiece slab => $"slab {slab.RoutePieceId}", _ => "robot",
            }))}"),
        .. board.Players.Values.Select(player => $"{player.Id} {player.ActionPoint} {player.IsFacingForward} {player.IsRidingRover} "
            + $"{player.IsReturned} {string.Join(' ', player.OxygenCards)} {string.Join(' ', player.SupplyChips)} {player.Statistics}")]);
}
