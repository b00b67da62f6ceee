/*
 * Waits for a host to connect over TCP while multicast announcements tell where to reach this
 * guest. StartPeripheral must come before StartAdvertising, which reads the listener's port and
 * starts the accepting and announcing loops. Welcome greets several connections at once, but the
 * first valid greeting claims the accepted field; its link becomes central and is read until it
 * ends. StopPeripheral clears this state, and the waiting methods compare against it to notice
 * that.
 */
using System.Net;
using System.Net.Sockets;

namespace VelkMultiplay.Ble;

// The guest's part. It listens on a port of its own until a host has greeted it.
internal sealed partial class NetworkPlugin
{
    private const double SecondsBetweenAnnouncements = 0.5;
    private const int MostGreetings = 32;

    /// <summary>One computer can't keep the host out.</summary>
    private const int MostGreetingsFromOne = 8;

    private readonly ReusableCancellationToken advertising = new();
    private Socket? listener;

    /// <summary>Where those come from who are greeting.</summary>
    private readonly List<IPAddress> greetings = [];

    /// <summary>The connection over which a host has greeted, and the link that came of it.</summary>
    private Socket? accepted;
    private NetworkLink? central;
    /// <summary>
    /// True while a payload is being written to the host; NotifyCentral refuses another until then.
    /// </summary>
    private bool isNotifying;

    public void StartPeripheral()
    {
        try
        {
            listener = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
            // Port 0 lets the system pick a free one; StartAdvertising reads it back for the
            // announcement.
            listener.Bind(new IPEndPoint(IPAddress.Any, 0));
            listener.Listen();
            Report(NativeMessageType.StartPeripheralResult, "");
        }
        catch (SocketException)
        {
            Report(NativeMessageType.StartPeripheralResult, "", Failed);
        }
    }

    public void StopPeripheral()
    {
        // Disposing the link ends the reading in Welcome, which finds central changed and so
        // reports no disconnection.
        StopAdvertising();
        central?.Dispose();
        (central, accepted, isNotifying) = (null, null, false);
    }

    public void StartAdvertising(string roomCode)
    {
        var port = (ushort)((IPEndPoint)listener!.LocalEndPoint!).Port;
        Accept(listener, roomCode, advertising.Token).Detach();
        Announce(new Announcement(roomCode, port).Write(), advertising.Token).Detach();
        Report(NativeMessageType.AdvertiseResult, "");
    }

    /// <summary>From now on nobody else can connect.</summary>
    public void StopAdvertising()
    {
        // Ends both loops and any greeting still under way. A finished link stays, as it is read
        // under the linking token.
        advertising.Cancel();
        listener?.Dispose();
        listener = null;
    }

    /// <summary>
    /// False means that an earlier payload is still on its way, and NotifyReady tells when it is
    /// done. Without a host the payload is dropped and the result is true.
    /// </summary>
    public bool NotifyCentral(string address, byte[] payload)
    {
        if (isNotifying)
            return false;
        if (central != null)
            Notify(central, address, payload).Detach();
        return true;
    }

    private static async Task Announce(byte[] announcement, CancellationToken token)
    {
        while (true)
        {
            await MainLoop.Current.OnWorker(() => NetworkCards.Announce(announcement));
            await Frame.Delay(SecondsBetweenAnnouncements, token);
        }
    }

    private async Task Accept(Socket listener, string roomCode, CancellationToken token)
    {
        for (var count = 1; ; count++)
        {
            try
            {
                Welcome(await listener.AcceptAsync(token), roomCode, token).Detach();
            }
            catch (SocketException)
            {
                // Hung up already.
            }
            if (count % MessagesPerFrame == 0)
                await Frame.Next(token);
        }
    }

    private async Task Welcome(Socket socket, string roomCode, CancellationToken token)
    {
        var address = (IPEndPoint)socket.RemoteEndPoint!;
        if (greetings.Count >= MostGreetings || greetings.Count(address.Address.Equals) >= MostGreetingsFromOne)
        {
            socket.Dispose();
            return;
        }
        greetings.Add(address.Address);
        // The callback runs once the host's greeting has proved valid, before this side answers.
        // If hosts A and B both greet, A sets the field first; B then compares unequal, gets no
        // answer and its socket is closed.
        var link = await Greet(
            socket, patience => NetworkLink.GreetHost(socket, roomCode, () => (accepted ??= socket) == socket, patience), token);
        greetings.Remove(address.Address);
        // Another host was first, this one never greeted properly, or StopPeripheral cleared the
        // claim meanwhile.
        if (accepted != socket)
        {
            link?.Dispose();
            return;
        }
        // This host had the claim but the answer failed, so the place is freed for the next one.
        if (link == null)
        {
            accepted = null;
            return;
        }
        central = link;
        Report(NativeMessageType.ConnectedByCentral, $"{address}", message: $"{NetworkLink.LongestMessage}");
        await Listen(link, $"{address}", NativeMessageType.WrittenByCentral, linking.Token);
        if (central == link)
        {
            StopPeripheral();
            Report(NativeMessageType.DisconnectedFromCentral, $"{address}");
        }
    }

    private async Task Notify(NetworkLink link, string address, byte[] payload)
    {
        isNotifying = true;
        var isSent = await Send(link, payload);
        // The link was dropped during the write, so the flag may already belong to a newer one and
        // must stay as it is.
        if (central != link)
            return;
        isNotifying = false;
        Report(NativeMessageType.NotifyReady, address, isSent ? 0 : Failed);
    }
}
