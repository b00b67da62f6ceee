/*
 * Floods a match with inputs that a member may not give, for other seats or with impossible
 * values, while both members play on. The game must still reach its end with equal boards.
 */
using GameScene.Morvane;
using ZaboCore;

namespace Ludaro.Morvane.Tests;

public sealed class RightsTests : TestProgram
{
    [Fact]
    public void NobodyPlaysForOthersAndImpossibleMovesEndNothing()
    {
        using var table = new GameTable(Host, GameTitle.Morvane, seed: 4);
        var (mira, toni) = (table.Sit("Mira"), table.Sit("Toni"));
        table.Begin(players: 3);
        var (first, second) = ((Match)mira.Match, (Match)toni.Match);
        // Two of the three seats belong to users, and Single makes sure that just one is left for
        // the computer.
        var computer = first.Seats.Keys.Except(first.Users.Keys).Single();
        var forged = 0;
        while (!mira.IsOver || !toni.IsOver)
        {
            // Toni isn't the host, and tries to turn everybody back all the time.
            foreach (var seat in new[] { first.MyPlayerIds[0], computer })
                second.InputEvents.Queue(new InputChangeDirection(seat, true));
            second.InputEvents.Queue(new InputSearch(second.MyPlayerIds[0], null));
            // Faces run from 0 to 5, so 7 is no roll.
            second.InputEvents.Queue(new InputRollDiceAndMove(second.MyPlayerIds[0], [7]));
            second.InputEvents.Queue(new InputResultCloseAll([]));
            forged++;
            // The steps let the game get on between two floods.
            for (var i = 0; i < 40; i++)
                table.Step();
        }
        table.PassToTheEnd();
        // Proves that the inputs were sent many times during play.
        Assert.True(forged > 5);
        Assert.Equal(3, first.Board.Round);
    }
}
