using VelkCore.Random;

namespace Multiplay;

public static class LobbyShared
{
    private static IRandom? random;

    /// <summary>A code that nobody else draws in the same moment.</summary>
    public static RoomId CreateRandomRoomId()
    {
        random ??= new SystemRandom(new Random(
            unchecked(Environment.TickCount + (int)FastHash.CalculateHash(UserProfile.Get().UserId.Value))));
        return RoomId.CreateRandom(random);
    }
}
