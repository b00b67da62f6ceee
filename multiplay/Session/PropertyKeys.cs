namespace Multiplay;

/// <summary>Under which keys a room holds what concerns the whole table.</summary>
internal static class RoomKey
{
    public const int RoomType = 0;
    public const int PlayMode = 1;
    public const int GameRule = 2;
    public const int LobbyPlayerList = 3;
    public const int MaxPlayerNum = 4;
    public const int EnableTextChat = 5;
}

/// <summary>Under which keys a room holds what concerns one member.</summary>
internal static class MemberKey
{
    public const int Profile = 0;
    public const int PartyNum = 1;
    public const int ConnectedTime = 2;
    public const int IsFreeCommunicationAvailable = 3;
    public const int PlatformDataType = 4;
    public const int PlatformDataBody = 5;
    public const int Platform = 6;
    public const int BlockList = 7;
    public const int Achievements = 9;
}
