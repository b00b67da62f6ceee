/*
 * Tests how somebody joins a room: the newcomer asks the host for the state, the host answers with
 * the room state, parts of stored messages and an end mark, and the newcomer then tells everybody
 * that it has joined. One side is usually a RoomConnection and the other a member played by hand,
 * so that messages can be missing, repeated or out of turn. Ids follow the order of entering, and
 * the first to enter is the host. Nothing moves until Frames, Pass or Await lets the simulation
 * run.
 */
using Multiplay;
using VelkCore;
using VelkMultiplay;
using ZaboCore;
using static VelkMultiplay.RoomConnection;

namespace Ludaro.Multiplay.Tests;

public sealed class JoinTests : RoomTest
{
    private static readonly CommandCode Five = new(5);

    [Fact]
    public void TheHostHandsOutWhatIsStoredFiveMessagesAFrame()
    {
        var host = Open();
        // Codes are i / 2, so each code from 0 to 7 is stored twice, and the byte tells the
        // messages apart.
        for (byte i = 0; i < 16; i++)
            host.SendStoredMessage(new CommandCode(i / 2u), [i]);
        // Removes codes 3 to 5 with both ends, which are bytes 6 to 11. The reversed range below,
        // from 6 down to 2, must remove nothing.
        host.DeleteStoredMessage(new CommandCode(3), Five);
        host.DeleteStoredMessage(new CommandCode(6), new CommandCode(2));
        host.SetRoomProperty(1, [1]);
        Frames(3);

        var guest = EnterByHand();
        guest.Tell(host, new RequestSyncStateMessage(guest.Id, Nothing));
        Frames(10);

        var first = guest.Received[0].Frame;
        // The room state and the first five messages come in one frame, the other five in the
        // next, and the end mark one frame later.
        Assert.Equal([0, 0, 1, 2], guest.Received.Select(received => received.Frame - first));
        Assert.Equal([1], Assert.IsType<SyncRoomStateMessage>(guest.Received[0].Message).RoomProperty![1]);
        var groups = guest.Received.Select(received => received.Message).OfType<SyncMessage>().Select(group => group.Messages!).ToArray();
        Assert.Equal([5, 5], groups.Select(group => group.Length));
        // Sixteen stored less six deleted leaves ten, in the order of storing and in two full
        // groups.
        Assert.Equal([0, 1, 2, 3, 4, 5, 12, 13, 14, 15], groups.SelectMany(group => group).Select(stored => (int)stored.Bytes![0]));
        Assert.IsType<SyncFinishedMessage>(guest.Received[^1].Message);
    }

    /// <param name="isInSnapshot">Whether the host's answer was on its way before the other member left, or before it even came.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OneWhoJoinsAndLeavesMeanwhileIsInNobodysListAndCountsOnce(bool isInSnapshot)
    {
        var host = EnterByHand();
        // Not awaited here: the join stays open while the other member comes and goes, and the
        // host's answer is sent by hand later.
        var joining = Join();
        var other = EnterByHand();
        Frames();
        // The joining guest receives these before it has any state, so it has to hold them back
        // and later match them with the snapshot.
        other.TellAll(
            new SyncJoinMemberMessage(Nothing), new StoredRoomMessage(Five, [1]), new SetMemberPropertyMessage(other.Id, 1, [2]));
        Frames(3);
        other.Transport.Disconnect();
        Frames(3);

        Dictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>> members = new() { [host.Id] = Nothing };
        Dictionary<InRoomConnectionId, int> numbers = [];
        SyncMessageInternal[] stored = [];
        // In one case the snapshot still contains the member who has left, along with its stored
        // message; in the other it knows nothing of that member.
        if (isInSnapshot)
        {
            members.Add(other.Id, Nothing);
            numbers.Add(other.Id, 2);
            stored = [new SyncMessageInternal(other.Id, Five, [1])];
        }
        host.Tell(
            new InRoomConnectionId(2),
            new SyncRoomStateMessage(Nothing, members, numbers), new SyncMessage(stored), new SyncFinishedMessage());
        var guest = Await(() => joining).Value;
        var heard = Listen(guest.ReceivedMessages);
        Frames(70);

        Assert.Equal([host.Id, guest.Id], guest.Members.CurrentValue);
        var message = Assert.Single(heard.OfType<RoomMessage>());
        // The message must be heard once, whichever way it came: as stored when the snapshot held
        // it, otherwise as the normal message that was held back.
        Assert.Equal(isInSnapshot ? RoomMessageType.Stored : RoomMessageType.Normal, message.Type);
        Assert.IsType<SyncedMessage>(heard[^1]);
        Assert.Empty(Dropped);
    }

    [Fact]
    public void OnlyTheLastRequestIsAnsweredToTheEnd()
    {
        var host = Open();
        // Six messages need two parts, so the second request arrives while the first answer is
        // unfinished.
        for (byte i = 0; i < 6; i++)
            host.SendStoredMessage(Five, [i]);
        var guest = EnterByHand();
        guest.Tell(host, new RequestSyncStateMessage(guest.Id, Nothing), new RequestSyncStateMessage(guest.Id, Nothing));
        Frames(10);
        var answer = guest.Received.Select(received => received.Message).ToArray();
        // The first answer stops after its part of five; the second runs from the beginning with
        // five and one. One end mark follows in all.
        Assert.Equal([5, 5, 1], answer.OfType<SyncMessage>().Select(part => part.Messages!.Length));
        Assert.Single(answer.OfType<SyncFinishedMessage>());
    }

    /// <summary>Strangers who come and go would otherwise keep players out of their game.</summary>
    [Fact]
    public void WhoIsMissedIsToldFirst()
    {
        var (host, first, second, missed) = (Open(), EnterByHand(), EnterByHand(), EnterByHand());
        ByHand[] guests = [first, second, missed];
        // Apart from entering and asking last, this user name is what sets the third guest apart
        // from the other two.
        missed.Transport.User = "Missed";
        // Twenty messages of 100,000 bytes make two million for each guest, enough to spread the
        // answers over many frames and make their order visible.
        for (byte i = 0; i < 20; i++)
            host.SendStoredMessage(Five, new byte[100_000]);
        foreach (var guest in guests)
            guest.Tell(host, new RequestSyncStateMessage(guest.Id, Nothing));
        Frames(100);
        Assert.All(guests, guest => Assert.IsType<SyncFinishedMessage>(guest.Received[^1].Message));
        Assert.True(missed.Received[^1].Frame < Math.Min(first.Received[^1].Frame, second.Received[^1].Frame));
    }

    [Fact]
    public void NobodyJoinsWithoutTheHostAndWhoDoesNotJoinHasToGo()
    {
        var (host, other) = (Open(), Await(Join).Value);
        var (stranger, listener) = (EnterByHand(), EnterByHand());
        // Asks an ordinary member and then declares itself joined. Neither may work: no answer
        // comes and both member lists stay as they were.
        stranger.Tell(other, new RequestSyncStateMessage(stranger.Id, Nothing));
        stranger.TellAll(new SyncJoinMemberMessage(Nothing));
        Frames(5);
        Assert.Empty(stranger.Received);
        Assert.All([host, other], room => Assert.Equal([host.Id, other.Id], room.Members.CurrentValue));

        stranger.Tell(host, new RequestSyncStateMessage(stranger.Id, Nothing));
        listener.Tell(host, new RequestSyncStateMessage(listener.Id, Nothing));
        Frames(5);
        // The same declaration counts now, because the host has answered this stranger before.
        stranger.TellAll(new SyncJoinMemberMessage(Nothing));
        Frames(5);
        Assert.All([host, other], room => Assert.Equal([host.Id, other.Id, stranger.Id], room.Members.CurrentValue));
        // The listener asked too but never joined, so it is removed after this time, while the
        // stranger who joined stays.
        Pass(121);
        Assert.Equal([host.Id, other.Id, stranger.Id], Network.Members.Select(member => member.Id));
    }

    /// <summary>Otherwise strangers who never sit down could keep a table full.</summary>
    [Fact]
    public void TheLastSeatIsForTheFirstWhoSitsDown()
    {
        var table = new SimulatedTable(Network, seats: 3);
        var (mira, toni) = (Await(() => table.Sit("Mira")), Await(() => table.Sit("Toni")));
        ByHand[] strangers = [.. "ABCDEFGH".Select(name => Ask($"{name}"))];
        Frames(5);
        // Eight strangers ask for one free seat, and all but the first are still connected. Asking
        // alone does not take the seat.
        Assert.Equal(strangers.Skip(1).Select(stranger => stranger.Id), Network.Members.Skip(2).Select(member => member.Id));

        Await(() => table.Sit("Uma"));
        Frames(5);
        // Uma has taken the last seat, so the waiting stranger is told with reason 0.
        Assert.Equal(0, Assert.IsType<CancelSyncMessage>(strangers[^1].Received[^1].Message).Reason);
        // A join after the refusal must not make a fourth member.
        strangers[^1].TellAll(new SyncJoinMemberMessage(PropertiesOf("H")));
        Frames(5);
        Assert.All([mira, toni], member => Assert.Equal(3, member.Members.CurrentValue.Length));
        Assert.Empty(Dropped);

        // Asks one at a time with a frame in between, so the strangers reach the host in
        // alphabetical order.
        ByHand Ask(string name)
        {
            var stranger = EnterByHand();
            stranger.Tell(mira.Id, new RequestSyncStateMessage(stranger.Id, PropertiesOf(name)));
            Frames();
            return stranger;
        }

        static Dictionary<int, byte[]> PropertiesOf(string name) => MultiplayExtensions.SerializeUserProfile(
            new(new(name), new(name), default, default), PlayMode.Online, partyNum: 1, connectTime: 1, isFreeCommunicationAvailable: true);
    }

    /// <summary>Who was a moment too late hears that the table is full, as if it had been so before.</summary>
    [Fact]
    public void OfTwoForTheLastSeatOneHearsThatTheTableIsFull()
    {
        var table = new SimulatedTable(Network, seats: 2);
        Await(() => table.Sit("Mira"));
        // ToArray starts both attempts at once; a lazy query would begin the second after the
        // first had been awaited, and there would be no race.
        var both = Do(() => new[] { "Toni", "Uma" }.Select(name => table.TrySit(name)).ToArray());
        var results = both.Select(joining => Await(() => joining)).ToArray();
        Assert.Single(results, result => result.IsSuccess);
        // The loser gets reason 0, the same as somebody who finds the table full.
        Assert.Equal(0, Assert.IsType<SyncCancelException>(results.Single(result => !result.IsSuccess).Exception).Reason);
    }

    [Fact]
    public void WhomTheLastHostLetInAsksTheNewOneOrHasToGo()
    {
        var (first, second, stranger) = (Open(), Await(Join).Value, EnterByHand());
        stranger.Tell(first, new RequestSyncStateMessage(stranger.Id, Nothing));
        Frames(5);
        // The stranger has the old host's answer but neither joins nor asks the new host, so it
        // must be gone after the wait while the second member remains.
        first.Disconnect();
        Pass(121);
        Assert.Equal([second.Id], Network.Members.Select(member => member.Id));
    }

    [Fact]
    public void WhoAsksForTheRoomAgainAndAgainHasToGo()
    {
        var (host, stranger) = (Open(), EnterByHand());
        // Two requests in a row are still answered in another test; four make the host remove the
        // sender.
        for (var i = 0; i < 4; i++)
            stranger.Tell(host, new RequestSyncStateMessage(stranger.Id, Nothing));
        Frames(5);
        Assert.Equal([host.Id], Network.Members.Select(member => member.Id));
    }

    /// <summary>A transport ends the connection of a host that says too much at once.</summary>
    [Fact]
    public void LargeMessagesAreToldOneByOne()
    {
        var (host, guest) = (Open(), EnterByHand());
        foreach (var length in new[] { 10, 90_000, 150_000, 10, 10 })
            host.SendStoredMessage(Five, new byte[length]);
        guest.Tell(host, new RequestSyncStateMessage(guest.Id, Nothing));
        Frames(10);
        // The messages of 10 and 90,000 bytes go together, the one of 150,000 goes alone, and the
        // last two small ones share a part. Size splits the groups here, as none reaches five
        // messages.
        Assert.Equal([2, 1, 2], guest.Received.Select(received => received.Message).OfType<SyncMessage>().Select(part => part.Messages!.Length));
    }

    [Fact]
    public void PeopleComeAndGoWithoutEndAndTheRoomCanStillBeJoined()
    {
        var host = (RoomConnection)Open();
        // None of the 1100 visitors joins, but each sends a message. Whatever the room keeps about
        // them must not grow until a later join fails.
        for (var i = 0; i < 1100; i++)
        {
            var passer = EnterByHand();
            passer.Tell(host, new NormalRoomMessage([1]));
            Frames(2);
            passer.Transport.Disconnect();
            Frames();
        }
        Assert.True(Await(Join).IsSuccess);
    }

    [Fact]
    public void ANewHostBeginsItsAnswerAnew()
    {
        var (first, second) = (EnterByHand(), EnterByHand());
        var joining = Join();
        // The joining guest is number 3. This refusal comes from somebody who is not the host, so
        // it must not end the join.
        second.Tell(new InRoomConnectionId(3), new CancelSyncMessage(1));
        first.Tell(new InRoomConnectionId(3), new SyncRoomStateMessage(Nothing, null, null), Part(1));
        Frames(3);
        // The host is lost after the state and one part but before the end mark, so the guest has
        // to turn to the second member with a new request.
        first.Transport.CutOff();
        Frames(3);
        Assert.IsType<RequestSyncStateMessage>(Assert.Single(second.Received).Message);
        second.Tell(new InRoomConnectionId(3), new SyncRoomStateMessage(Nothing, null, null), Part(2), new SyncFinishedMessage());
        var heard = Listen(Await(() => joining).Value.ReceivedMessages);
        Frames();
        // Just the new host's message is heard; the part from the unfinished answer must be thrown
        // away, or 1 would appear as well.
        Assert.Equal([2], Assert.Single(heard.OfType<RoomMessage>()).Bytes);
        Assert.Single(Dropped);

        SyncMessage Part(byte stored) => new([new SyncMessageInternal(first.Id, Five, [stored])]);
    }

    [Fact]
    public void WhoBecomesTheHostBeforeJoiningLeaves()
    {
        var host = EnterByHand();
        var joining = Join();
        // The host goes before answering, which leaves the joining member first in a room whose
        // state it never received. It has to fail and leave, so the network ends up empty.
        host.Transport.CutOff();
        var result = Await(() => joining);
        Frames(3);
        Assert.Equal("Host Disconnected Check1", result.Exception?.Message);
        Assert.Empty(Network.Members);
    }

    [Fact]
    public void ARefusalHasItsReasonAndEndsTheConnection()
    {
        Open(refusal: 2);
        var result = Await(Join);
        Frames(3);
        // The number given to the host as its refusal reaches the one who joins, and just the host
        // is still connected afterwards.
        Assert.Equal(2, Assert.IsType<SyncCancelException>(result.Exception).Reason);
        Assert.Single(Network.Members);
    }

    [Fact]
    public void AConnectionLostWhileJoiningIsAFailure()
    {
        EnterByHand();
        var joining = Join();
        // Index 1 is the joining member's own transport, behind the host entered by hand. The loss
        // must come back as a failed result instead of leaving the join waiting.
        Network.Members[1].CutOff();
        Assert.Equal("Disconnected", Await(() => joining).Exception?.Message);
    }
}
