using VelkCore.Random;

namespace GameScene;

public static class SeatOrder
{
    /// <summary>The player of each seat, in the order of the lobby. All members shuffle the seats with the same seed.</summary>
    public static Dictionary<PlayerId, IPlayer> Shuffle(GameSetupParams setup)
    {
        var order = Enumerable.Range(0, setup.Players.Length).Select(seat => new PlayerId(seat))
            .Shuffle(new XorShiftRandom(unchecked((uint)setup.RandomSeed)));
        return setup.Players.Zip(order).ToDictionary(seat => seat.Second, seat => seat.First);
    }
}
