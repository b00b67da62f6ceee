using VelkCore.Random;

namespace GameScene;

/// <summary>Who plays which seat: the same on all members.</summary>
public static class SeatOrder
{
    /// <summary>Everybody plays the seat of the lobby.</summary>
    public static Dictionary<PlayerId, IPlayer> OfLobby(GameSetupParams setup) =>
        setup.Players.Index().ToDictionary(seat => new PlayerId(seat.Index), seat => seat.Item);

    /// <summary>The player of each seat, in the order of the lobby. All members shuffle the seats with the same seed.</summary>
    public static Dictionary<PlayerId, IPlayer> Shuffle(GameSetupParams setup)
    {
        var order = Enumerable.Range(0, setup.Players.Length).Select(seat => new PlayerId(seat))
            .Shuffle(new XorShiftRandom(unchecked((uint)setup.RandomSeed)));
        return setup.Players.Zip(order).ToDictionary(seat => seat.Second, seat => seat.First);
    }
}
