using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace VelkMultiplay.Ble;

/// <summary>The network cards of this computer, and what is said on all of them at once.</summary>
public static class NetworkCards
{
    private static readonly IPEndPoint Group = new(IPAddress.Parse("239.255.76.68"), 47868);

    /// <summary>Leaves the network alone: programs on this computer find only each other.</summary>
    public static bool OnlyThisComputer { get; set; }

    /// <summary>The addresses of all cards that are connected to something. None while the system can't tell, as when one is pulled out.</summary>
    public static IPAddress[] Find()
    {
        try
        {
            return
            [
                .. NetworkInterface.GetAllNetworkInterfaces()
                    .Where(card => OnlyThisComputer == (card.NetworkInterfaceType == NetworkInterfaceType.Loopback)
                        && card.OperationalStatus is OperationalStatus.Up or OperationalStatus.Unknown)
                    .SelectMany(card => card.GetIPProperties().UnicastAddresses)
                    .Select(address => address.Address)
                    .Where(address => address.AddressFamily == AddressFamily.InterNetwork),
            ];
        }
        catch (NetworkInformationException)
        {
            return [];
        }
    }

    /// <summary>False when the system forbids it on every card.</summary>
    public static bool Announce(byte[] message)
    {
        var cards = Find();
        return cards.Length == 0 || cards.Count(card => !Announce(card, message)) < cards.Length;
    }

    /// <summary>A socket that hears what is announced on the cards of this moment.</summary>
    public static Socket Listen()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        try
        {
            socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
            socket.Bind(new IPEndPoint(IPAddress.Any, Group.Port));
            foreach (var card in Find())
                Join(socket, card);
            return socket;
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    private static bool Announce(IPAddress card, byte[] message)
    {
        try
        {
            using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
            socket.Bind(new IPEndPoint(card, 0));
            socket.SetSocketOption(SocketOptionLevel.IP, SocketOptionName.MulticastInterface, card.GetAddressBytes());
            socket.SendTo(message, Group);
            return true;
        }
        catch (SocketException failure)
        {
            return failure.SocketErrorCode != SocketError.AccessDenied;
        }
    }

    /// <summary>A card may be gone by now, or not take part in announcements.</summary>
    private static void Join(Socket socket, IPAddress card)
    {
        try
        {
            socket.SetSocketOption(SocketOptionLevel.IP, SocketOptionName.AddMembership, new MulticastOption(Group.Address, card));
        }
        catch (SocketException)
        {
        }
    }
}
