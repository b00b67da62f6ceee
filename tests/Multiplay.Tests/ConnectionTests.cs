/*
 * Tests a table's connection through two routes: offline, where Open creates a room on this device
 * or rebuilds one from a dump, and over the simulated network inherited from RoomTest. In the
 * network tests a member entered by hand sends raw room messages, while the ordinary members are
 * driven through their connections and then compared. Frames has to run between sending and
 * asserting, since messages arrive as the simulation advances. Two tests replace global state, the
 * repository's storage and the mock profile.
 */
using System.Diagnostics.CodeAnalysis;
using Multiplay;
using R3;
using VelkCore;
using VelkCore.Repository;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

public sealed class ConnectionTests : RoomTest
{
    /// <summary>
    /// The colour id comes from the fourth entry of the master colours, so a test can compare a
    /// seat's colour with that same entry instead of a literal.
    /// </summary>
    private static readonly UserProfile Mira = new(new UserId("mira"), new UserName("Mira"), default, Master.MainMaster.UserColorAll[3].Id);

    [Fact]
    public void ATableOnThisDevice()
    {
        GuestPlayer[] guests = [Guest("Ann", 1), Guest("Bo", 2)];
        // Two guests and Mira herself make the party of three expected below; a null dump asks for
        // a fresh table.
        var connection = Open(guests, null);
        Assert.Equal(("Offline", PlayMode.Offline, true, 3), (
            connection.RoomId.Value, connection.PlayMode, connection.EnableTextChat, connection.PartyNum));
        Assert.Equal((8, RoomType.WithFriendsAllGames, GameTitle.Zentro), (
            connection.MaxPlayerNum.CurrentValue, connection.RoomType.CurrentValue, connection.GameRule.CurrentValue.Title));
        // The owner is seated first and the guests follow in the order given. HasGuest is true on
        // the owner's seat because two guests came along.
        var seats = connection.LobbyPlayerList.CurrentValue.Players;
        Assert.Equal(["Mira", "Ann", "Bo"], seats.Select(seat => seat.Player.Name.Value));
        Assert.Equal((true, Master.MainMaster.UserColorAll[3].Color), (((UserPlayer)seats[0].Player).HasGuest, seats[0].Player.Color));
        // Guests take seats but are not members: three seats, one member. Its connected time is
        // the 7 that Open passes in.
        var member = Assert.Single(connection.Members.CurrentValue);
        Assert.Equal((Mira, 7UL, true), (member.Profile, member.ConnectedTime, member.IsFreeCommunicationAvailable));

        connection.UpdatePublicVisibleState(true);
        connection.UpdateAchievements([GameAchievement.Glimmet1]);
        Assert.Equal([GameAchievement.Glimmet1], member.Achievement.CurrentValue);
        // Disconnecting twice, with a publish in between, must complete both times and leave
        // nothing in Dropped.
        Await(connection.Disconnect);
        connection.Publish(new EmoteChatBody(1));
        Await(connection.Disconnect);
        Frames();
        Assert.True(connection.Disconnected.CurrentValue);
        Assert.Empty(Dropped);
    }

    [Theory]
    [InlineData(null, true)]
    [InlineData((byte)0, false)]
    public void ARecordedTableAllowsTextsUnlessItSaysNo(byte? recorded, bool expected)
    {
        var properties = MultiplayExtensions.SerializeRoomProperty(
            PlayMode.Online, RoomType.WithAnyone, GameRule.DefaultOnline(GameTitle.Krandel), new LobbyPlayerList([]), 4, true);
        // Entry 5 is taken out first so that the null case is a dump that lacks it. An absent
        // entry must allow text chat, while a stored 0 must forbid it.
        properties.Remove(5);
        if (recorded != null)
            properties[5] = [recorded.Value];
        // A recorded table needs its members as well as its properties; here Mira is the one
        // member, under connection id 4.
        var members = new Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>>
        {
            [new InRoomConnectionId(4)] = MultiplayExtensions.SerializeUserProfile(Mira, PlayMode.Online, 1, 1, true),
        };
        Assert.Equal(expected, Open([], new DumpRoomState(properties, members, null)).EnableTextChat);
    }

    [Fact]
    public void DamageDoneByOthersStaysWithoutEffect()
    {
        var table = new SimulatedTable(Network);
        // Mira sits down first and is therefore the host, the one who has to answer Rude's request
        // further down.
        var (mira, toni) = (Await(() => table.Sit("Mira")), Await(() => table.Sit("Toni")));
        var said = new List<ChatMessage>();
        // Both lists are attached before Rude enters, so whatever slips through from the batch
        // below would be seen in them.
        mira.Chat.Subscribe(said.Add);
        var heard = Listen(mira.LobbyMessage);
        mira.UpdateGameRule(GameRule.DefaultOnline(GameTitle.Zentro));
        Frames(3);
        var rude = EnterByHand();
        var properties = MultiplayExtensions.SerializeUserProfile(
            Mira with { Name = new UserName("Rude") }, PlayMode.Online, partyNum: 1, connectTime: 1, isFreeCommunicationAvailable: true);
        // The request comes before the join because a member counts as joined once the host has
        // answered it; without it the whole batch would come from a stranger.
        rude.Tell(mira.Id, new RoomConnection.RequestSyncStateMessage(rude.Id, properties));
        Frames(3);
        // The batch mixes a join without properties, a valid join, two room property values, bytes
        // that are no written record, records with null contents, a quit from a guest, a chat
        // message under Toni's id and a chat message sent as stored. The valid join must still
        // work although a useless one precedes it.
        rude.TellAll(
            new RoomConnection.SyncJoinMemberMessage(Nothing),
            new RoomConnection.SyncJoinMemberMessage(properties),
            new RoomConnection.SetRoomPropertyMessage(2, [0xC0]),
            new RoomConnection.SetRoomPropertyMessage(3, Convert.FromHexString("919192C000")),
            new RoomConnection.NormalRoomMessage([1, 2, 3]),
            new RoomConnection.NormalRoomMessage(Records.Write<IMessage>(new GameStart(null!))),
            new RoomConnection.NormalRoomMessage(Records.Write<IMessage>(new GameQuit())),
            new RoomConnection.NormalRoomMessage(Records.Write<IMessage>(new ChatMessage(default, null!))),
            new RoomConnection.NormalRoomMessage(Records.Write<IMessage>(new ChatMessage(toni.Id, new EmoteChatBody(4)))),
            new RoomConnection.StoredRoomMessage(new CommandCode(5), Records.Write<IMessage>(new ChatMessage(rude.Id, new EmoteChatBody(4)))));
        // An honest message after the batch shows that the receivers still work; it must be the
        // one chat message Mira hears.
        Do(() => toni.Publish(new EmoteChatBody(5)));
        Frames(3);

        Assert.Equal(["Mira", "Toni", "Rude"], mira.Members.CurrentValue.Select(member => member.Profile.Name.Value));
        Assert.Empty(heard);
        Assert.Equal((toni.Id, new EmoteChatBody(5)), (Assert.Single(said).Sender, said[0].Body));
        // Mira and Toni both receive the batch, and four drops are expected between them.
        Assert.Equal(2 * 2, Dropped.Count);

        // Uma gets her state from the room after the damage, so equal values for her show that the
        // bad properties are not handed on to newcomers either.
        var uma = Await(() => table.Sit("Uma"));
        Frames(2);
        Assert.Equal(["Mira", "Toni", "Rude", "Uma"], mira.Members.CurrentValue.Select(member => member.Profile.Name.Value));
        Assert.All([mira, toni, uma], member => Assert.Equal(
            (GameTitle.Zentro, 1), (member.GameRule.CurrentValue.Title, member.LobbyPlayerList.CurrentValue.Players.Length)));
    }

    /// <summary>Who comes back to a game is told all that the room keeps.</summary>
    [Fact]
    public void WhoFillsTheRoomHasToGo()
    {
        // Uma is alone at the table and so its host; the member entered by hand has to ask her
        // before it joins.
        var uma = Await(() => new SimulatedTable(Network).Sit("Uma"));
        var rude = EnterByHand();
        var properties = MultiplayExtensions.SerializeUserProfile(
            Mira, PlayMode.Online, partyNum: 1, connectTime: 1, isFreeCommunicationAvailable: true);
        rude.Tell(uma.Id, new RoomConnection.RequestSyncStateMessage(rude.Id, properties));
        Frames(3);
        rude.TellAll(new RoomConnection.SyncJoinMemberMessage(properties));
        // Four stored messages of 150,000 bytes come to 600,000 bytes that the room would have to
        // repeat to each newcomer. The sender's transport must be over afterwards.
        for (var said = 0; said < 4; said++)
            rude.TellAll(new RoomConnection.StoredRoomMessage(EventCode.Max, Records.Write<IMessage>(new InGameMessage(new byte[150_000]))));
        Frames(5);
        Assert.True(rude.Transport.IsOver);
    }

    [Fact]
    public void MessagesAndPropertiesHaveTheirExactBytes()
    {
        // The hex strings pin the written form byte for byte, so a changed field order, record
        // number or null handling fails here. The setup with five nulls and a 7 covers fields that
        // are missing.
        Assert.Equal("92D20000000091C40105", Convert.ToHexString(Records.Write<IMessage>(new InGameMessage([5]))));
        Assert.Equal("92D2000000019196C0C007C0C0C0", Convert.ToHexString(Records.Write<IMessage>(
            new GameStart(new GameSetupParams(null!, null!, 7, null!, null!, null)))));
        Assert.Equal("92D20000000292910192D2000000019105", Convert.ToHexString(Records.Write<IMessage>(
            new ChatMessage(new InRoomConnectionId(1), new EmoteChatBody(5)))));
        Assert.Equal("92D20000000390", Convert.ToHexString(Records.Write<IMessage>(new GameQuit())));

        // Storage is global and has to be set before the profile is serialized, because the block
        // list is read from it rather than passed in.
        Static.Repository.SetStorage(new Blocked(new UserId("abc")));
        Assert.Equal(
            ["1=03", "2=0100000000000000", "3=00", "4=00", "5=00", "7=91CFD4BD66FE92D837C7", "9=00"], Properties(PlayMode.Online));
        // Index 5 is the sixth string, the one for key 7: the keys listed are 1, 2, 3, 4, 5, 7 and
        // 9. The same storage yields different bytes for this entry in the two play modes.
        Assert.Equal("7=90", Properties(PlayMode.BleMode)[5]);

        // Entries 0 and 6 are left out of the comparison. The strings keep the order in which the
        // dictionary yields its entries, so the expected list depends on that order too.
        static string[] Properties(PlayMode playMode) =>
        [
            .. MultiplayExtensions.SerializeUserProfile(Mira, playMode, partyNum: 3, connectTime: 1, isFreeCommunicationAvailable: false)
                .Where(entry => entry.Key is not (0 or 6)).Select(entry => $"{entry.Key}={Convert.ToHexString(entry.Value)}"),
        ];
    }

    [Fact]
    public void RoomCodes()
    {
        // The mock profile is static state, so it is put in place before codes are made and set
        // back to null at the end for the tests that follow.
        UserProfile.Mock = Mira;
        var codes = Enumerable.Range(0, 50).Select(_ => LobbyShared.CreateRandomRoomId()).ToArray();
        Assert.All(codes, code => Assert.True(code.ValidateBasedOnRandomCreatedRoomIdFormat()));
        // Random codes may repeat by chance; up to four repeats among the fifty are tolerated.
        Assert.True(codes.Distinct().Count() > 45);
        UserProfile.Mock = null;
    }

    /// <summary>
    /// Guests share Mira's user id and differ in name and index.
    /// </summary>
    private static GuestPlayer Guest(string name, int index) => new(Mira.UserId, new UserName(name), default, default, index, 0);

    /// <summary>
    /// The 7 goes in twice, to the room and to the connection, and comes back as the member's
    /// connected time. Taking Value expects the creation to have succeeded.
    /// </summary>
    private Connection Open(GuestPlayer[] guests, DumpRoomState? dump) => Await(async () => new Connection(
        (await OfflineMode.Connect().CreateRoom(GameTitle.Zentro, Mira, guests, 7, true, dump)).Value, 7));

    /// <summary>
    /// Stands in for the play record storage and answers each load with one blocked person: Mira's
    /// profile under the given id.
    /// </summary>
    private sealed class Blocked(UserId user) : IReadableStorageBackend<PlayRecordStorage>
    {
        public bool TryLoad<TValue>([MaybeNullWhen(false)] out TValue value)
            where TValue : IStorable<TValue, PlayRecordStorage>
        {
            // The cast goes through object because the compiler cannot relate TValue to
            // PlayedTogether. Loading another type would throw an InvalidCastException.
            value = (TValue)(object)new PlayedTogether { Blocked = [Mira with { UserId = user }] };
            return true;
        }
    }
}
