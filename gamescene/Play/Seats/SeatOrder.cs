using Master;
using VelkCore.Random;

namespace GameScene;

/// <summary>Who plays which seat: the same on all members.</summary>
public static class SeatOrder
{
    /// <summary>The player of each seat, in the order of the lobby. Where seats are drawn, all members draw with the same seed.</summary>
    public static IReadOnlyDictionary<PlayerId, IPlayer> Of(GameSetupParams setup)
    {
        var seats = Enumerable.Range(0, setup.Players.Length).Select(seat => new PlayerId(seat));
        if (MainMaster.Find(setup.Rule.Title).DrawsSeats)
            seats = seats.Shuffle(new XorShiftRandom(unchecked((uint)setup.RandomSeed)));
        return setup.Players.Zip(seats).ToDictionary(seat => seat.Second, seat => seat.First);
    }
}
