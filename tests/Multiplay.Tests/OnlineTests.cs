/*
 * Plays whole tables against a real service process. Each test opens and joins rooms as named
 * players through the program's own OnlineMode, lets the shared loop run with Until or Retry, and
 * compares what the members then see. Where somebody has to behave as the program would not, a
 * BareMember sends hand-made requests to the same service. Connect sets the current player anew
 * for each name, so one test can play several people in turn. RequiredVersionTests needs a service
 * with other settings and therefore is a class of its own.
 */
using Ludaro.Online;
using Multiplay;
using R3;
using VelkCore;
using VelkCore.Repository;
using VelkMultiplay;
using VelkMultiplay.Realtime;
using static VelkMultiplay.RoomConnection;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>Tables at the real service.</summary>
public sealed class OnlineTests : OnlineTest
{
    [Fact]
    public void PeopleMeetByCodeAndTheOthersStayWhenTheHostLeaves()
    {
        // The order of entry matters here: it is the order that Names gives, and Toni, who came
        // before Lea, is the one who takes over as host.
        var mira = Open("Mira");
        var toni = Join("Toni", mira.RoomId);
        var lea = Join("Lea", mira.RoomId);
        UntilAllSee(["Mira", "Toni", "Lea"], mira, toni, lea);

        Await(mira.Disconnect);
        // Both remaining members must know the new host, and Mira must be gone from the list,
        // before Late asks to come in. Otherwise the list that Late gets could still depend on how
        // far the change has come.
        Until(() => toni.Host.CurrentValue == toni.Id && lea.Host.CurrentValue == toni.Id && toni.Members.CurrentValue.Length == 2);
        var late = Join("Late", mira.RoomId);
        Assert.Equal(["Toni", "Lea", "Late"], Names(late));
    }

    [Fact]
    public void ACodeThatNoRoomOrAnotherRoomHasIsRefused()
    {
        var code = new RoomId("ABC123");
        // Nobody has opened a room with this code yet, so the reason is NotExists. The same code
        // gives VersionMismatch below, once a room of version 8.1 has it.
        Assert.Equal(JoinRoomExceptionReason.NotExists, ((JoinRoomException)TryJoin("Toni", code).Exception!).Reason);
        using (var other = Await(() => BareMember.LogIn(Service.Rooms, BareMember.CreateLogin(Guid.NewGuid()) with { Version = "8.1" })))
        {
            // This room is opened by hand because its login claims another version. Entered is
            // awaited, so the room exists before Toni tries the code, and the end of the block
            // takes its only member away before Mira asks for the same code.
            Await(() => other.Send(new CreateRoom(code.Value, 4, false, true, [], [])));
            Await(other.Receive<Entered>);
            Assert.Equal(JoinRoomExceptionReason.VersionMismatch, ((JoinRoomException)TryJoin("Toni", code).Exception!).Reason);
        }
        var mira = Open("Mira", code: code);
        Assert.Equal(code, mira.RoomId);
        Assert.IsType<RoomExistsException>(TryOpen("Toni", code: code).Exception);

        // An empty room is gone at once.
        Await(mira.Disconnect);
        // Repeated because the service may take a moment to drop the room after Mira's side has
        // finished; until then the code is refused as before.
        Retry(() => TryOpen("Toni", code: code).IsSuccess);
    }

    /// <summary>Its lost connection still counts as a member then; the host would refuse the same player twice.</summary>
    [Fact]
    public void AProgramThatComesBackTakesThePlaceOfItsLostConnection()
    {
        var mira = Open("Mira");
        var lost = Join("Toni", mira.RoomId);
        // The first connection is never closed by the test: it is still a member when the second
        // one comes under the same name.
        var back = Join("Toni", mira.RoomId);
        var chat = new List<ChatMessage>();
        Do(() => mira.Chat.Subscribe(message => chat.Add(message)));
        back.Publish(new TextChatBody("Here again"));
        // The chat message shows that the host has let the new connection in and hears it; the
        // second condition shows that the old one was put out.
        Until(() => chat.Count == 1 && lost.Disconnected.CurrentValue);
        Assert.Equal([mira.Id, back.Id], mira.Members.CurrentValue.Select(member => member.Id));

        // The host itself comes back to a table that goes on.
        var host = Join("Mira", mira.RoomId);
        // Toni stands first because that connection kept its seat while Mira was away; whoever
        // comes back is added at the end.
        Assert.Equal(["Toni", "Mira"], Names(host));
        Assert.Equal(back.Id, host.Host.CurrentValue);
    }

    [Fact]
    public void OnlyTheHostRemovesMembers()
    {
        var mira = Open("Mira");
        var toni = Join("Toni", mira.RoomId);
        var lea = Join("Lea", mira.RoomId);
        // Toni has to know of Lea before trying to remove her.
        UntilAllSee(["Mira", "Toni", "Lea"], toni);
        // Toni's attempt goes out before Mira's. Lea is still in both lists at the end, so only
        // the host's removal has counted.
        toni.Kick(lea.Id);
        mira.Kick(toni.Id);
        Until(() => toni.Disconnected.CurrentValue);
        UntilAllSee(["Mira", "Lea"], mira, lea);
    }

    [Fact]
    public void WhoIsNotLetInHearsNothingAndNobodySpeaksAsTheHost()
    {
        var mira = Open("Mira");
        var toni = Join("Toni", mira.RoomId);
        var (hello, bye, heard) = (new TextChatBody("Hello"), new TextChatBody("Bye"), new List<IChatBody?>());
        Do(() => toni.Chat.Subscribe(said => heard.Add(said.Body)));
        // The nickname of this login is a number in text form. It is parsed below and used as the
        // sender in the messages that are made by hand.
        var login = BareMember.CreateLogin(Guid.NewGuid());
        using var stranger = Await(() => BareMember.LogIn(Service.Rooms, login));
        Await(() => stranger.Join(mira.RoomId.Value));
        var (own, number) = (int.Parse(login.Nickname), 0);
        // Both messages go to everyone although the host hasn't let the stranger in. Nothing of
        // them may reach the table.
        Say(own, new SyncJoinMemberMessage(new Dictionary<int, byte[]>()));
        Say(own, new SetRoomPropertyMessage(3, [1]));
        mira.Publish(hello);
        Until(() => heard.Contains(hello));

        // The first thing that it hears is the answer to what it asks the host.
        var properties = MultiplayExtensions.SerializeUserProfile(Profile(login.UserId), PlayMode.Online, 1, 1, true);
        // Sent to member 1 alone, which is the host. From here on the stranger asks for entry in
        // the proper way.
        Say(own, new RequestSyncStateMessage(default, properties), to: 1);
        List<IInternalRoomMessage?> answer = [];
        // Collects until the message that ends the host's answer. Events that aren't messages are
        // kept as null, so they neither end the loop nor count as chat.
        while (answer is not [.., SyncFinishedMessage])
            answer.Add(Read(Await(stranger.Receive<RoomEvent>)));
        // Mira's "Hello" was published while the stranger was in the room at the service but not
        // let in, so it must not be among what it received.
        Assert.DoesNotContain(answer, message => message is NormalRoomMessage);
        // A forgery: both the sender number and the author inside the chat message are Mira's. If
        // it got through, Toni would hear "Hello" a second time, and the exact list below would
        // have three entries.
        Say(unchecked((int)mira.Id.Value), new NormalRoomMessage(Records.Write<IMessage>(new ChatMessage(mira.Id, hello))));
        mira.Publish(bye);
        Until(() => heard.Contains(bye));
        Assert.Equal([hello, bye], heard);
        // Having been told the state of the room gives no seat yet: the table still has two
        // members.
        Assert.Equal(["Mira", "Toni"], Names(toni));

        void Say(int sender, IInternalRoomMessage message, params int[] to) => Await(() => stranger.Send(new SendEvent(
            EventKind.Message, Records.Write(new NumberedMessage(sender, Records.Write(message), ++number)), to.Length > 0 ? to : null)));
        // Undoes the two layers that Say puts on: the numbered envelope first, then the room
        // message in its bytes.
        static IInternalRoomMessage? Read(RoomEvent said) =>
            said.Code == EventKind.Message ? Records.Read<IInternalRoomMessage?>(Records.Read<NumberedMessage>(said.Content).Bytes) : null;
    }

    /// <summary>Otherwise strangers would hear a full table, and have the seat of somebody who has only lost the line.</summary>
    [Fact]
    public void NobodyIsLetInUnderTheNameOfAnother()
    {
        // The profile says Toni, but the login at the service has a user id of its own. That
        // difference is what the host has to notice.
        using var stranger = AskForTheRoom(Open("Mira").RoomId, "Toni");
        Assert.Equal(EventKind.Kick, Await(stranger.Receive<RoomEvent>).Code);
    }

    /// <summary>Neither the table nor its room at the service, which has twice as many places.</summary>
    [Fact]
    public void StrangersWhoNeverSitDownKeepNobodyOut()
    {
        var mira = Open("Mira", RoomType.WithAnyone);
        List<BareMember> strangers = [];
        foreach (var name in (string[])["Toni", "Lea", "Otto", "Uma", "Ada", "Pip", "Nora"])
        {
            // Four strangers ask before each of the seven joins, 28 in the end. With eight seats
            // the service has 16 places, so without making room for real players the later joins
            // would fail.
            for (var i = 0; i < 4; i++)
                strangers.Add(AskForTheRoom(mira.RoomId));
            Join(name, mira.RoomId);
        }
        Until(() => mira.Members.CurrentValue.Length == 8);
        // They are closed only now, so that none of them gave up its place by itself while the
        // others joined.
        strangers.ForEach(stranger => stranger.Dispose());
    }

    /// <param name="name">Who it says it is; none: the truth.</param>
    private BareMember AskForTheRoom(RoomId room, string? name = null)
    {
        // Logs in, enters the room and asks the host for its state, but never goes on to sit down.
        // The caller owns the connection that is returned.
        var login = BareMember.CreateLogin(Guid.NewGuid());
        var stranger = Await(() => BareMember.LogIn(Service.Rooms, login));
        Await(() => stranger.Join(room.Value));
        var properties = MultiplayExtensions.SerializeUserProfile(Profile(name ?? login.UserId), PlayMode.Online, 1, 1, true);
        // The request is the first message of this sender, hence number 1, and goes only to member
        // 1, the host.
        Await(() => stranger.Send(new SendEvent(EventKind.Message, Records.Write(new NumberedMessage(
            int.Parse(login.Nickname), Records.Write<IInternalRoomMessage>(new RequestSyncStateMessage(default, properties)), 1)), [1])));
        return stranger;
    }

    [Fact]
    public void TheListShowsPublicRoomsThoseWithFreeSeatsFirst()
    {
        // Secret keeps the default room type, which is not public, so it must stay out of the list
        // even after its visible state is set below.
        var (full, free, secret) = (Open("Full", RoomType.WithAnyone), Open("Free", RoomType.WithAnyone), Open("Secret"));
        var summary = SessionProperty.Create(GameTitle.Morvane, [Profile("Damaged")], 1, 1, 8, true, false);
        Open("New", RoomType.WithAnyone);
        full.UpdatePublicVisibleState(false);
        free.UpdatePublicVisibleState(true);
        secret.UpdatePublicVisibleState(true);
        // Three ways to spoil the description of a room: a byte that MessagePack never uses, a
        // list of members with null in it, and a null in V1Compatible. One such room must not
        // spoil the list for everybody.
        byte[][] damages =
            [[0xC1], Records.Write(summary with { Members = [null!] }), Records.Write(summary with { V1Compatible = [null!] })];
        foreach (var damage in damages)
        {
            var damaged = TryOpen("Damaged", RoomType.WithAnyone).Value;
            damaged.UpdateSessionProperty(damage);
            damaged.SetRoomSearchPropertyKey(RealtimeRoomPropertyKey.C1, 0);
        }
        var mode = Connect("Toni");
        RoomInfo[] rooms = [];
        Retry(() => (rooms = Await(mode.GetRoomList).Value).Length >= 2);
        // All rooms count here, listed or not: Full, Free, Secret, New and three damaged ones make
        // 7.
        Assert.Equal(7, mode.RoomsCount);
        // Free was opened after Full and still comes first. The comparison is exact, so New,
        // Secret and the damaged rooms are shown to be left out.
        Assert.Equal([free.RoomId, full.RoomId], rooms.Select(room => room.RoomId));
        Assert.Equal("Free", rooms[0].SessionProperty.Host.UserId.Value);
    }

    [Fact]
    public void AMemberLearnsThatTheServiceIsGone()
    {
        var mira = Open("Mira");
        Service.Kill();
        Until(() => mira.Disconnected.CurrentValue);
        // Single also demands that the loss is noted once and that nothing else was.
        Assert.Contains($"the connection to table {mira.RoomId.Value} was lost", Assert.Single(Noted));
        Assert.Equal(DisconnectCause.Unreachable, ((RealtimeDisconnectException)Await(() => OnlineMode.Connect("eu")).Exception!).Cause);
    }
}

/// <summary>
/// Needs its own class because the required version is given to the service when it starts, through
/// the constructor of the base.
/// </summary>
public sealed class RequiredVersionTests() : OnlineTest("--Require:windows", "99.0.1")
{
    [Fact]
    public void AnOldProgramIsToldWhichVersionItNeeds()
    {
        // An entry that is 3.01 hours old no longer counts, so the program asks the service. Only
        // from there can it know the 99.0.1 that the refusal names.
        Static.Repository.Save(new RequireVersionCache("", DateTime.UtcNow.AddHours(-3.01)));
        var refusal = Assert.IsType<ZaboRequireUpdateException>(Await(() => OnlineMode.Connect(null)).Exception);
        Assert.Equal(("99.0.1", ZaboCore.Version.ApplicationVersion()), (refusal.RequireVersion, refusal.CurrentVersion));

        // Where it can't ask, the service itself refuses.
        Static.Repository.Save(new RequireVersionCache("", DateTime.UtcNow));
        // Set by hand because this test calls OnlineMode.Connect directly and not through the
        // helper that does it. The fresh entry above keeps the program from asking, so it gets as
        // far as the login.
        UserProfile.Mock = Profile("Mira");
        Assert.Equal("Require update", Await(() => OnlineMode.Connect("eu")).Exception!.Message);
    }
}
