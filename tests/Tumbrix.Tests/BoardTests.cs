/*
 * Plays the rules of the board with no physics behind them: what falls is handed to the board as a
 * made-up SimulationResult. A turn goes through RemoveHuman, SimulateRemovingHuman, PutObjects and
 * SimulatePuttingObjects, and the board throws ForbiddenMoveException for moves that break a rule.
 * Turn plays such a round with nothing falling and leaves the second half to Put, so a test only
 * spells out the step it is about. The random source has a fixed seed, and tests still read
 * players from PlayerOrder instead of assuming who begins.
 */
using Game;
using Game.Tumbrix;
using GameScene;
using GameScene.Tumbrix;
using VelkCore.Random;

namespace Ludaro.Tumbrix.Tests;

public sealed class BoardTests
{
    [Fact]
    public void ATurnLiftsSomebodyAndPlacesThreeThings()
    {
        var board = Create(players: 2);
        var (first, second) = (board.PlayerOrder[0], board.PlayerOrder[1]);
        Assert.Throws<ForbiddenMoveException>(() => board.RemoveHuman(second.Id, new(0)));
        board.RemoveHuman(first.Id, new(3));
        board.SimulateRemovingHuman(first.Id, SimulationResult.Nothing);
        // Person 3 is in the hand, so person 2 can't be put; the next line has the right person
        // but a chest of the other player. Neither refusal may change the board, or Put would fail
        // afterwards.
        Assert.Throws<ForbiddenMoveException>(() => board.PutObjects(first.Id, new(0), new(2), first.OwnedChests[0].Id));
        Assert.Throws<ForbiddenMoveException>(() => board.PutObjects(first.Id, new(0), new(3), second.OwnedChests[0].Id));
        Put(board);
        Assert.Equal((Phase.RemoveHuman, second, 1, 1), (board.Phase, board.TurnPlayer, board.PlacedChestsCount, board.NextLumber.Id.Value));
    }

    /// <summary>Own chests come back, those of others count; and who fell has to be taken next.</summary>
    [Fact]
    public void WhatFallsIsBookedForTheTurnPlayerAndTheTurnIsOver()
    {
        var board = Create(players: 2);
        var (first, second) = (board.PlayerOrder[0], board.PlayerOrder[1]);
        Turn(board);
        Turn(board);
        board.RemoveHuman(first.Id, new(1));
        // After two turns each player has one chest on the pile. Both fall: the first player's own
        // goes back to hand, which makes 21 again, and the second's becomes a penalty for the
        // first and a loss for the second.
        board.SimulateRemovingHuman(first.Id, Fallen(humans: [4], first.OwnedChests[0].Id, second.OwnedChests[0].Id));
        Assert.Equal((21, 1, 1), (first.UnplacedOwnedChests, first.PenaltyChests.Count, second.LostChests));
        Assert.Equal((Phase.RemoveHuman, second), (board.Phase, board.TurnPlayer));
        // Person 1 was lifted but not placed again, as the fall ended the turn, so 1 is free
        // together with 4, who fell.
        Assert.Equal([new(1), new(4)], board.LiftableHumans);
        Assert.Throws<ForbiddenMoveException>(() => board.RemoveHuman(second.Id, new(0)));
        Turn(board);
        // The second player's chest 0 is lost for good, so the turn just played took chest 1.
        Assert.Equal(second.OwnedChests[1].Id, second.OwnedChests.First(chest => chest.Placed).Id);
    }

    [Fact]
    public void WhoReachesTheLimitIsLastAndEqualsShareAPlace()
    {
        var board = Create(players: 4);
        for (var turn = 0; turn < 4; turn++)
            Turn(board);
        var order = board.PlayerOrder;
        board.RemoveHuman(order[0].Id, new(0));
        // The three others each lose a chest to the player who lifted, which is exactly the
        // default limit of 3.
        board.SimulateRemovingHuman(order[0].Id, Fallen([], [.. order.Skip(1).Select(player => player.OwnedChests[0].Id)]));
        Assert.Equal((Phase.GameResult, GameEndReason.PenaltyChestLimit), (board.Phase, board.GameEndReason));
        board.GameResult();
        // Three share place 1, and the next place is 2, not 4.
        Assert.Equal([(1, order[1]), (1, order[2]), (1, order[3]), (2, order[0])], board.GetRanking());
    }

    [Fact]
    public void FewerPenaltiesCountFirstThenMoreChestsLostThenFewerInHand()
    {
        var board = Create(players: 4, limit: 9);
        for (var turn = 0; turn < 4; turn++)
            Turn(board);
        var order = board.PlayerOrder;
        board.RemoveHuman(order[0].Id, new(0));
        // With a limit of 9 one penalty doesn't end the game. Afterwards order[0] has the penalty,
        // order[2] has lost a chest, and order[1], who places a second one, holds one fewer than
        // order[3].
        board.SimulateRemovingHuman(order[0].Id, Fallen([], order[2].OwnedChests[0].Id));
        board.RemoveHuman(order[1].Id, new(0));
        Put(board);
        Assert.Equal([order[2], order[1], order[3], order[0]], board.GetRanking().Select(place => place.Player));
    }

    [Fact]
    public void AloneEverybodyIsLiftedEquallyOftenUntilAnythingFalls()
    {
        var board = Create(players: 1);
        for (var turn = 0; turn < 10; turn++)
        {
            // Who was lifted is not offered again until all five have had a turn: 5, 4, 3, 2, 1,
            // then 5 again.
            Assert.Equal(5 - turn % 5, board.LiftableHumans.Count);
            Turn(board);
        }
        Assert.Equal([GameAchievement.Tumbrix4], board.GetAchievements(new(0)));
        board.RemoveHuman(new(0), new(0));
        board.SimulateRemovingHuman(new(0), Fallen([3]));
        // A fallen person is enough to end a game alone, even without a chest. The score is the
        // ten finished turns; the eleventh doesn't count.
        Assert.Equal((Phase.GameResult, 10), (board.Phase, board.SoloPlayScore));
        Assert.Equal([GameAchievement.Tumbrix4, GameAchievement.Tumbrix3], board.GetAchievements(new(0)));
    }

    [Fact]
    public void WithoutAnyChestInHandTheGameIsOver()
    {
        var board = Create(players: 8);
        // Forty turns among eight players are five chests each, after which nobody has one left.
        for (var turn = 0; turn < 40; turn++)
            Turn(board);
        Assert.Equal(GameEndReason.AllChestsPlaced, board.GameEndReason);
        board.GameResult();
        Assert.All(board.Players.Keys, player => Assert.Contains(GameAchievement.Tumbrix1, board.GetAchievements(player)));
    }

    private static Board Create(int players, int limit = 3) => new(players, new SystemRandom(new Random(1)), limit);

    private static SimulationResult Fallen(int[] humans, params ChestId[] chests) =>
        new([], chests, [.. humans.Select(human => new HumanId(human))]);

    /// <summary>
    /// Expects the phase RemoveHuman. Someone who is not on the pile, such as one who fell before,
    /// can be lifted without a simulation, hence the look at the phase.
    /// </summary>
    private static void Turn(Board board)
    {
        var player = board.TurnPlayer.Id;
        board.RemoveHuman(player, board.LiftableHumans[0]);
        if (board.Phase == Phase.SimulateRemovingHuman)
            board.SimulateRemovingHuman(player, SimulationResult.Nothing);
        Put(board);
    }

    /// <summary>
    /// Can follow a bare RemoveHuman as well as a finished simulation. It needs a person in the
    /// hand, as HumanLastRemoved is null before the first lift.
    /// </summary>
    private static void Put(Board board)
    {
        var player = board.TurnPlayer.Id;
        if (board.Phase == Phase.SimulateRemovingHuman)
            board.SimulateRemovingHuman(player, SimulationResult.Nothing);
        board.PutObjects(player, board.NextLumber.Id, board.HumanLastRemoved!.Id, board.NextChestOf(player).Id);
        board.SimulatePuttingObjects(player, SimulationResult.Nothing);
    }
}
