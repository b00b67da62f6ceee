using R3;
using VelkMultiplay;

namespace ZaboCore;

public enum PlatformDataType
{
    None,
    Switch,
}

/// <summary>A connected member of the room, as its published properties describe it.</summary>
public sealed record RoomMember(
    InRoomConnectionId Id,
    UserProfile Profile,
    int PartyNum,
    ulong ConnectedTime,
    bool IsFreeCommunicationAvailable,
    PlatformDataType PlatformDataType,
    byte[] PlatformDataBody,
    Platform Platform,
    ReadOnlyReactiveProperty<IReadOnlyList<GameAchievement>> Achievement);
