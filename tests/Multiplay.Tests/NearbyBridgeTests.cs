/*
 * Tests the layers under a nearby room, from the bytes of a link message up to two devices that
 * find each other over TCP. NativeController is driven by TestPlugin, where the test decides on
 * permission, power and incoming lines, while NetworkPlugin is run as a host and a guest on this
 * computer. Start collects what a plugin says as parsed messages, and WaitFor runs the loop until
 * one of the wanted type is in that list. Cipher and Announcement are tested directly, without a
 * link.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkMultiplay;
using VelkMultiplay.Ble;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>What lies below a room nearby: the bridge to the platform, and the network.</summary>
public sealed class NearbyBridgeTests : RoomTest
{
    [Fact]
    public void LinkMessagesHaveTheirExactBytes()
    {
        // The start 92D2 and four bytes of number tell the record types apart, but guest and host
        // count separately: 2 is a SegmentedMessage from a guest and a JoinMemberMessage from a
        // host. Reordering the types or their fields changes these bytes, and devices could no
        // longer read each other.
        var one = new InRoomConnectionId(1);
        Assert.Equal("92D20000000093919101C4010702", Guest(new SendMessageRequest([one], [7], 2)));
        Assert.Equal("92D20000000192C4010702", Guest(new SendMessageAllRequest([7], 2)));
        Assert.Equal("92D20000000292C3C40107", Guest(new SegmentedMessage(true, [7])));
        Assert.Equal("92D20000000390", Guest(new HeartbeatMessage()));
        Assert.Equal("92D2000000009391009191019101", HostSays(new RoomInitState(new(0), [one], one)));
        Assert.Equal("92D200000001939101C4010702", HostSays(new InternalMessage(one, [7], 2)));
        Assert.Equal("92D200000002919101", HostSays(new VelkMultiplay.Ble.JoinMemberMessage(one)));
        Assert.Equal("92D200000003919101", HostSays(new VelkMultiplay.Ble.LeaveMemberMessage(one)));
        Assert.Equal("92D200000004919101", HostSays(new VelkMultiplay.Ble.HostChangedMessage(one)));
        Assert.Equal("92D20000000590", HostSays(new VelkMultiplay.Ble.DisconnectedMessage()));
        Assert.Equal("92D20000000692C3C40107", HostSays(new SegmentedMessage(true, [7])));
        Assert.Equal("92D20000000790", HostSays(new HeartbeatMessage()));

        // The parameter has the base type, so the record is written as one of several and carries
        // its number; with the concrete type passed on, that number could be missing.
        static string Guest(MessageFromGuest message) => Convert.ToHexString(Records.Write(message));
        static string HostSays(MessageFromHost message) => Convert.ToHexString(Records.Write(message));
    }

    /// <summary>Their rules may differ, and a game would end differently for each of them.</summary>
    [Fact]
    public void AHostDoesNotHearGuestsWithAnotherVersion()
    {
        var guest = new Announcement("KQA407", 7350);
        var said = guest.Write();
        Assert.Equal(guest, Announcement.Read(said));
        var version = Encoding.ASCII.GetBytes(ZaboCore.Version.MatchingVersion());
        // Lowers the last character of the version in place, as from 5 to 4. The length stays the
        // same, so only the version can be the reason for the refusal.
        said[said.AsSpan().IndexOf(version) + version.Length - 1]--;
        Assert.Null(Announcement.Read(said));
    }

    /// <summary>
    /// The type may be a name in its exact case or a number, here 3 for ReadResponse. The address
    /// may be empty, the third field must be a whole number, and what follows it is the message
    /// with its commas kept, so a,b stays whole. Three fields are enough, two are not; null stands
    /// for a refused line.
    /// </summary>
    [Theory]
    [InlineData("ScanResponse,a,0", "ScanResponse,a,0,")]
    [InlineData("3,,-5,a,b", "ReadResponse,,-5,a,b")]
    [InlineData("readresponse,a,0,b", null)]
    [InlineData("ReadResponse,a,x,b", null)]
    [InlineData("ReadResponse,a", null)]
    public void EventLines(string line, string? expected) =>
        Assert.Equal(expected, NativeMessage.TryParse(line, out var message) ? $"{message}" : null);

    [Fact]
    public void OneUnreadableLineOrAShortOutageEndsNothing()
    {
        // Connect hands a failed permission check back as its result instead of throwing it.
        var plugin = new TestPlugin { Failure = new InvalidOperationException() };
        Assert.Same(plugin.Failure, Connect().Exception);
        plugin.Failure = null;
        Assert.Equal(ZaboMessageExceptionType.ErrorBleEnabled, Assert.IsType<ZaboMessageException>(Connect().Exception).Type);
        plugin.IsOn = true;
        using var controller = Connect().Value;
        // The first controller is still alive, and a second one isn't given out beside it.
        Assert.False(Connect().IsSuccess);
        List<NativeMessage> heard = [];
        List<string> noted = [];
        Host.Loop.Noted = noted.Add;
        controller.MessageStream.Subscribe(heard.Add);
        // The unreadable line only leads to a note, and the good line after it still arrives.
        Do(() => plugin.Say("rubbish"));
        Do(() => plugin.Say("NotifyReady,a,0"));
        Frames();
        Assert.Equal(NativeMessageType.NotifyReady, Assert.Single(heard).Type);
        Assert.Contains("rubbish", Assert.Single(noted));

        // Power that returns in time is not reported, neither at once nor in the 30 seconds after:
        // heard still holds just NotifyReady. Only the outage that outlasts SecondsWithoutPower
        // becomes BluetoothTurnOff.
        plugin.IsOn = false;
        Pass(10);
        plugin.IsOn = true;
        Pass(30);
        Assert.Single(heard);
        plugin.IsOn = false;
        Pass(NativeController.SecondsWithoutPower + 3);
        Assert.Equal(NativeMessageType.BluetoothTurnOff, heard[^1].Type);

        Result<INativeController> Connect() => Await(() => NativeController.Connect(plugin));
    }

    [Fact]
    public void AHostFindsItsGuestInTheNetworkAmongStrangers()
    {
        NetworkCards.OnlyThisComputer = true;
        using var host = new NetworkPlugin();
        using var guest = new NetworkPlugin();
        var (heardByHost, heardByGuest) = (Start(host), Start(guest));
        Do(host.StartScan);
        Do(guest.StartPeripheral);
        Do(() => guest.StartAdvertising("ABC123"));
        // The address is the room code, an @ and the endpoint. The uninvited clients below connect
        // straight to that endpoint, past the plugin.
        var place = WaitFor(heardByHost, NativeMessageType.ScanResponse).Address;

        // Many say nothing, one sends rubbish, one greets with a key of another kind, one looks for another table.
        var port = IPEndPoint.Parse(place.Split('@')[1]);
        var silent = Enumerable.Range(0, 40).Select(_ => new TcpClient(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0))).ToArray();
        Array.ForEach(silent, client => client.Connect(port));
        using var loud = new TcpClient();
        loud.Connect(port);
        loud.GetStream().Write(new byte[5000]);
        using var odd = ECDiffieHellman.Create(ECCurve.NamedCurves.nistP384);
        // The greeting is the code and then a public key, sent behind its length in two bytes,
        // high byte first. With 6 bytes of code and 120 of key that is 126, so the high byte is 0.
        byte[] greeting = [.. "ABC123"u8, .. odd.ExportSubjectPublicKeyInfo()];
        using var stranger = new TcpClient();
        stranger.Connect(port);
        stranger.GetStream().Write([0, (byte)greeting.Length, .. greeting]);
        // SelectRead is also true once the other side has closed the connection, so this waits
        // until the guest has reacted to the greeting.
        Await(() => Frame.Until(() => stranger.Client.Poll(0, SelectMode.SelectRead)));
        // Same endpoint but another code: the connection must fail although somebody is there.
        Do(() => host.ConnectToPeripheral(place.Replace("ABC123", "ABC124")));
        Assert.False(WaitFor(heardByHost, NativeMessageType.ConnectResponse).Success);
        // WaitFor takes the first match in the list, so the failed ConnectResponse has to go
        // before the next attempt.
        heardByHost.Clear();

        Do(() => host.ConnectToPeripheral(place));
        Assert.Equal("512", WaitFor(heardByHost, NativeMessageType.ConnectResponse).Message);
        var central = WaitFor(heardByGuest, NativeMessageType.ConnectedByCentral).Address;
        // Payloads come out of the plugins as Base64: [1, 2] is heard as AQI= and [3] as Aw==.
        Do(() => host.WriteToPeripheral(place, [1, 2]));
        Do(() => guest.NotifyCentral(central, [3]));
        Assert.Equal("AQI=", WaitFor(heardByGuest, NativeMessageType.WrittenByCentral).Message);
        Assert.Equal("Aw==", WaitFor(heardByHost, NativeMessageType.ReadResponse).Message);
        Assert.True(WaitFor(heardByHost, NativeMessageType.WriteResponse).Success);
        Do(guest.StopPeripheral);
        WaitFor(heardByHost, NativeMessageType.DisconnectedFromPeripheral);
        Array.ForEach(silent, client => client.Dispose());
    }

    /// <summary>Otherwise one guest fills the lines of all others, who then hear each other seconds later.</summary>
    [Theory]
    [InlineData(300, NetworkLink.LongestMessage)]
    [InlineData(1200, 1)]
    public void AGuestWhoSaysTooMuchIsHeardSlowlyHoweverOftenItComes(int messages, int size)
    {
        // The two cases reach the limit in different ways, one with few long messages and the
        // other with many of a single byte.
        NetworkCards.OnlyThisComputer = true;
        using var host = new NetworkPlugin();
        using var guest = new NetworkPlugin();
        var (heardByHost, heardByGuest) = (Start(host), Start(guest));
        Do(host.StartScan);
        // One clock runs over both visits, so leaving and coming back counts towards the same two
        // seconds.
        var clock = Stopwatch.StartNew();
        for (var visit = 1; visit <= 2; visit++)
        {
            Do(guest.StartPeripheral);
            Do(() => guest.StartAdvertising("ABC123"));
            var place = WaitFor(heardByHost, NativeMessageType.ScanResponse).Address;
            Do(() => host.ConnectToPeripheral(place));
            var central = WaitFor(heardByGuest, NativeMessageType.ConnectedByCentral).Address;
            Do(guest.StopAdvertising);
            // NotifyCentral returns false when it doesn't take a message, so each one is offered
            // again, frame by frame, until it is accepted.
            for (var said = 0; said < messages; said++)
                Await(() => Frame.Until(() => guest.NotifyCentral(central, new byte[size])));
            // Slowed down must not mean lost: with 300 messages a visit, the host has to hold 300
            // after the first and 600 after the second.
            Await(() => Frame.Until(() => heardByHost.Count(message => message.Type == NativeMessageType.ReadResponse) == messages * visit));
            Do(guest.StopPeripheral);
            WaitFor(heardByHost, NativeMessageType.DisconnectedFromPeripheral);
            // Keeps the messages for the running count but removes the old ScanResponse and
            // disconnection, which WaitFor would otherwise find at once on the next visit.
            heardByHost.RemoveAll(message => message.Type != NativeMessageType.ReadResponse);
            heardByGuest.Clear();
        }
        Assert.True(clock.Elapsed.TotalSeconds > 2, $"{clock.Elapsed}");
    }

    [Fact]
    public void TheBridgeCanEndWhileItConnectsAndBeStartedAgain()
    {
        NetworkCards.OnlyThisComputer = true;
        // Nobody accepts or answers here, so the controller is still busy connecting when it is
        // disposed.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        // The second round shows that Dispose gives the bridge free, since Connect refuses a
        // second controller while one is alive.
        for (var i = 0; i < 2; i++)
        {
            var controller = Await(() => NativeController.Connect()).Value;
            Do(() => controller.ConnectToPeripheral($"ABC123@{silent.LocalEndpoint}"));
            Frames(3);
            Do(controller.Dispose);
            // Real time for work outside the loop to end; the frames after it let the loop handle
            // what that work left behind.
            Thread.Sleep(100);
            Frames(3);
        }
        Assert.Empty(Dropped);
    }

    [Fact]
    public void WhatWasChangedOrRepeatedOnTheWayIsNotTaken()
    {
        var key = new byte[32];
        using var sender = new Cipher(key);
        var (first, second) = (sender.Seal([1, 2, 3]), sender.Seal([4]));
        Assert.Equal([1, 2, 3], Open(first));
        Assert.Equal([4], Open(first, second));
        // A receiver expects the messages in the order they were sealed, each once. So first twice
        // fails, and so does second without first.
        Assert.ThrowsAny<Exception>(() => Open(first, first));
        Assert.ThrowsAny<Exception>(() => Open(second));
        // A single changed bit in the last byte is enough for a refusal.
        first[^1] ^= 1;
        Assert.ThrowsAny<Exception>(() => Open(first));

        // Opens the messages in order with a new receiver, so no call depends on an earlier one,
        // and returns the last text. ToArray makes sure that all of them are opened; Last could
        // skip straight to the final one.
        byte[] Open(params byte[][] sealedMessages)
        {
            using var receiver = new Cipher(key);
            return sealedMessages.Select(receiver.Open).ToArray()[^1];
        }
    }

    /// <summary>
    /// Both callbacks throw instead of collecting: an unreadable line or a reported failure is
    /// never expected from a NetworkPlugin here.
    /// </summary>
    private static List<NativeMessage> Start(NetworkPlugin plugin)
    {
        List<NativeMessage> heard = [];
        plugin.Initialize(
            line => heard.Add(NativeMessage.TryParse(line, out var message) ? message : throw new FormatException(line)),
            failure => throw new InvalidOperationException(failure));
        return heard;
    }

    /// <summary>
    /// Searches the whole list, so a message that came before the call counts too, and the oldest
    /// match is returned. Clear the list first to wait for a new one.
    /// </summary>
    private NativeMessage WaitFor(List<NativeMessage> heard, NativeMessageType type)
    {
        Await(() => Frame.Until(() => heard.Exists(message => message.Type == type)));
        return heard.Find(message => message.Type == type)!;
    }

    /// <summary>A platform that says what the test says.</summary>
    private sealed class TestPlugin : INativePlugin
    {
        public bool IsOn { get; set; }

        public Exception? Failure { get; set; }

        /// <summary>
        /// Null until Initialize has run, so a test can speak only after connecting.
        /// </summary>
        public Action<string> Say { get; private set; } = null!;

        public bool Initialize(Action<string> receiveMessage, Action<string> receiveException)
        {
            Say = receiveMessage;
            return true;
        }

        public Task<bool> CheckPermission() => Failure == null ? Task.FromResult(true) : Task.FromException<bool>(Failure);

        public Task<bool> CheckPowerOn() => Task.FromResult(IsOn);

        public void StartScan()
        {
        }

        public void StopScan()
        {
        }

        public void ConnectToPeripheral(string address)
        {
        }

        public void DisconnectFromPeripheral(string address)
        {
        }

        public void WriteToPeripheral(string address, byte[] payload)
        {
        }

        public bool NotifyCentral(string address, byte[] payload) => true;

        public void StartPeripheral()
        {
        }

        public void StopPeripheral()
        {
        }

        public void StartAdvertising(string roomCode)
        {
        }

        public void StopAdvertising()
        {
        }

        public void DisposeConnection()
        {
        }

        public void Dispose()
        {
        }
    }
}
