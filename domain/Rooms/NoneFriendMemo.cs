namespace ZaboCore;

/// <summary>Stands for the list of friends that this platform doesn't have.</summary>
public sealed class NoneFriendMemo
{
    public static (PlatformDataType Type, byte[] Body) GetPlatformData() => (PlatformDataType.None, [0]);

    public void Add(IEnumerable<RoomMember> members)
    {
    }
}
