/*
 * Turns the properties of members and rooms into bytes under numeric keys, before a room is
 * created or joined. Choices, counts and flags take a single byte, the connect time eight, and
 * everything else that is structured goes through Records. Connection reads the room's values back
 * in the same form, so a change of layout here needs the same change in the reader.
 */
using System.Buffers.Binary;
using Master;
using VelkCore.Repository;

namespace Multiplay;

/// <summary>Writes what a new room and a new member bring along; <see cref="PropertyReader"/> reads it.</summary>
public static class MultiplayExtensions
{
    /// <summary>
    /// The party number counts the user and the guests, and only its lowest byte is kept: 3 is
    /// written as [3], but 256 would become [0].
    /// </summary>
    public static Dictionary<int, byte[]> SerializeUserProfile(
        UserProfile userProfile, PlayMode playMode, int partyNum, ulong connectTime, bool isFreeCommunicationAvailable)
    {
        var time = new byte[sizeof(ulong)];
        // The byte order is fixed, so that it doesn't depend on the device: 258 gives 02 01 and
        // six zeros.
        BinaryPrimitives.WriteUInt64LittleEndian(time, connectTime);
        var platformData = NoneFriendMemo.GetPlatformData();
        // Without stored achievements the default set is written, so the key is present either
        // way.
        var achievements = Static.Repository.LoadOrDefault(Tag<UnlockedAchievements>.Type, () => UnlockedAchievements.Default);
        return new Dictionary<int, byte[]>
        {
            [MemberKey.Profile] = Records.Write(userProfile),
            [MemberKey.PartyNum] = [(byte)partyNum],
            [MemberKey.ConnectedTime] = time,
            [MemberKey.IsFreeCommunicationAvailable] = Flag(isFreeCommunicationAvailable),
            [MemberKey.PlatformDataType] = [(byte)platformData.Type],
            [MemberKey.PlatformDataBody] = platformData.Body,
            [MemberKey.Platform] = [(byte)PlatformUtil.GetPlatform()],
            [MemberKey.BlockList] = Records.Write(playMode == PlayMode.Online ? BlockedUsers() : []),
            [MemberKey.Achievements] = GameTitleExtension.SerializeAchievements(achievements.Unlocked),
        };
    }

    /// <summary>
    /// The seats have to fit into one byte too, as Connection takes only the first byte of the
    /// value.
    /// </summary>
    public static Dictionary<int, byte[]> SerializeRoomProperty(
        PlayMode playMode, RoomType roomType, GameRule gameRule, LobbyPlayerList lobbyPlayerList, int maxPlayerNum, bool enableTextChat) =>
        new()
        {
            [RoomKey.RoomType] = [(byte)roomType],
            [RoomKey.PlayMode] = [(byte)playMode],
            [RoomKey.GameRule] = Records.Write(gameRule),
            [RoomKey.LobbyPlayerList] = Records.Write(lobbyPlayerList),
            [RoomKey.MaxPlayerNum] = [(byte)maxPlayerNum],
            [RoomKey.EnableTextChat] = Flag(enableTextChat),
        };

    public static LobbyPlayerList ToLobbyPlayerNoGuest(UserProfile userProfile) => ToLobbyPlayer(userProfile, []);

    /// <summary>A user's seat, and behind it those of the guests on the same device.</summary>
    public static LobbyPlayerList ToLobbyPlayer(UserProfile userProfile, GuestPlayer[] guests)
    {
        var color = MainMaster.Find(userProfile.Color).Color;
        var user = new UserPlayer(userProfile.UserId, userProfile.Name, userProfile.Icon, color, guests.Length > 0);
        // The explicit IPlayer lets user and guests share one sequence. Two guests give three
        // seats, the user's first, all in the state Play.
        return new LobbyPlayerList([.. guests.Prepend<IPlayer>(user).Select(player => new LobbyPlayer(player, LobbyPlayerState.Play))]);
    }

    /// <summary>
    /// Connection takes exactly 1 in the first byte for yes.
    /// </summary>
    private static byte[] Flag(bool value) => [value ? (byte)1 : (byte)0];

    private static ulong[] BlockedUsers()
    {
        var playedTogether = Static.Repository.LoadOrDefault(Tag<PlayedTogether>.Type, () => PlayedTogether.Default);
        // Only the short form of each id leaves the device, and only for online rooms.
        return [.. playedTogether.Blocked.Select(profile => profile.UserId.CalcShortUserId())];
    }
}
