/*
 * Finds guests by their multicast announcements, connects to them over TCP and passes their
 * messages on through Report. An address from a scan response is what the other calls take, and it
 * is the key in the links dictionary. Connect reserves that key before it waits for anything, then
 * looks again after each long wait, because a disconnect in between removes the entry.
 */
using System.Net;
using System.Net.Sockets;
using Ludaro.Online;

namespace VelkMultiplay.Ble;

// The host's part. The address of a guest is the code that it looks for and where it listens: "ABC123@192.168.0.7:40000".
internal sealed partial class NetworkPlugin
{
    /// <summary>Far more than a table has seats.</summary>
    private const int MostLinks = 32;

    /// <summary>One computer can't keep the others out.</summary>
    private const int MostLinksToOne = 10;

    private readonly ReusableCancellationToken scanning = new();

    /// <summary>By address; without a link while the connection is being made.</summary>
    private readonly Dictionary<string, NetworkLink?> links = [];

    /// <summary>Of each computer that guests have come from: who connects again has no more to say.</summary>
    private readonly Dictionary<IPAddress, Pace> speech = [];

    public void StartScan() => Scan(scanning.Token).Detach();

    public void StopScan() => scanning.Cancel();

    public void ConnectToPeripheral(string address) => Connect(address, linking.Token).Detach();

    /// <summary>
    /// During a greeting the entry holds null, so there is nothing to dispose here; Connect then
    /// misses its key and drops the new link itself.
    /// </summary>
    public void DisconnectFromPeripheral(string address)
    {
        if (links.Remove(address, out var link))
            link?.Dispose();
    }

    public void WriteToPeripheral(string address, byte[] payload) => Write(address, payload).Detach();

    private static (string Code, IPEndPoint Place) Parse(string address)
    {
        var parts = address.Split('@');
        return (parts[0], IPEndPoint.Parse(parts[1]));
    }

    private async Task Scan(CancellationToken token)
    {
        try
        {
            using var socket = await MainLoop.Current.OnWorker(NetworkCards.Listen);
            for (var count = 1; ; count++)
            {
                await Hear(socket, token);
                // Counts every datagram, announcement or not, so a flood gives way to the next
                // frame after each hundred.
                if (count % MessagesPerFrame == 0)
                    await Frame.Next(token);
            }
        }
        catch (SocketException failure)
        {
            receiveException(failure.Message);
        }
    }

    private async Task Hear(Socket socket, CancellationToken token)
    {
        var buffer = new byte[Announcement.LongestSize];
        try
        {
            var heard = await socket.ReceiveFromAsync(buffer, new IPEndPoint(IPAddress.Any, 0), token);
            if (Announcement.Read(buffer.AsSpan(0, heard.ReceivedBytes)) is { } guest)
            {
                // The IP address comes from the packet, the port from its content: the
                // announcement was sent from another socket than the one that accepts connections.
                var place = new IPEndPoint(((IPEndPoint)heard.RemoteEndPoint).Address, guest.Port);
                Report(NativeMessageType.ScanResponse, $"{guest.RoomCode}@{place}", message: guest.RoomCode);
            }
        }
        catch (SocketException failure) when (failure.SocketErrorCode == SocketError.MessageSize)
        {
        }
    }

    private async Task Connect(string address, CancellationToken token)
    {
        var (code, place) = Parse(address);
        // Entries still being greeted count too, so an eleventh address on one computer is
        // refused. TryAdd comes last so that a refusal by the limits leaves no entry behind; it
        // also refuses an address already in use.
        if (links.Count >= MostLinks || links.Keys.Count(other => Parse(other).Place.Address.Equals(place.Address)) >= MostLinksToOne
            || !links.TryAdd(address, null))
        {
            Report(NativeMessageType.ConnectResponse, address, Failed);
            return;
        }
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        var link = await Greet(
            socket,
            async patience =>
            {
                await socket.ConnectAsync(place, patience);
                return await NetworkLink.GreetGuest(socket, code, patience);
            },
            token);
        if (link == null || !links.ContainsKey(address))
        {
            link?.Dispose();
            links.Remove(address);
            Report(NativeMessageType.ConnectResponse, address, Failed);
            return;
        }
        links[address] = link;
        Report(NativeMessageType.ConnectResponse, address, message: $"{NetworkLink.LongestMessage}");
        // Kept by IP address and not removed with the link, so all links of one computer share a
        // pace and reconnecting doesn't renew it.
        if (!speech.TryGetValue(place.Address, out var pace))
            speech[place.Address] = pace = Pace.ForGuests();
        await Listen(link, address, NativeMessageType.ReadResponse, token, pace);
        // If the entry is no longer this link, it was disconnected from this side, and no loss is
        // reported.
        if (links.GetValueOrDefault(address) == link)
        {
            DisconnectFromPeripheral(address);
            Report(NativeMessageType.DisconnectedFromPeripheral, address);
        }
    }

    private async Task Write(string address, byte[] payload)
    {
        // An unknown address, or one still being greeted, reports failure without sending.
        var isSent = links.GetValueOrDefault(address) is { } link && await Send(link, payload);
        Report(NativeMessageType.WriteResponse, address, isSent ? 0 : Failed);
    }
}
