namespace GameScene.Ruskle;

/// <summary>Who was the impostor in a room lately, as its host remembers it until the program ends: they are one less often.</summary>
public sealed class RuskleRoleMemory : IStorable<RuskleRoleMemory, VolatileStorage>
{
    private const int Games = 3;

    private readonly List<InRoomUniquePlayerId> ruskles = [];
    private RoomId? roomId;

    public static RuskleRoleMemory Current
    {
        get
        {
            if (!Static.Repository.TryLoad(Tag<RuskleRoleMemory>.Type, out var memory))
                Static.Repository.Save(memory = new RuskleRoleMemory());
            return memory;
        }
    }

    /// <summary>The oldest first; nothing of another room.</summary>
    public IReadOnlyList<InRoomUniquePlayerId> Get(RoomId room) => room == roomId ? [.. ruskles] : [];

    public void Push(RoomId room, InRoomUniquePlayerId ruskle)
    {
        if (room != roomId)
            ruskles.Clear();
        roomId = room;
        ruskles.Add(ruskle);
        if (ruskles.Count > Games)
            ruskles.RemoveAt(0);
    }
}
