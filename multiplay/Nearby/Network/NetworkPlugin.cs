using System.Net.Sockets;
using System.Security.Cryptography;
using Ludaro.Online;

namespace VelkMultiplay.Ble;

/// <summary>
/// Reaches other computers in the same network, without a server. Guests announce what they look for to all; everything else goes over a
/// connection between two. Whatever comes from the network may come from anyone.
/// </summary>
internal sealed partial class NetworkPlugin : INativePlugin
{
    /// <summary>An address that sends more than this has to wait, so that no flood can stop the program.</summary>
    private const int MessagesPerFrame = 100;

    /// <summary>Bytes that even the shortest message counts for: to hand it on is work.</summary>
    private const int LeastCost = 130;

    private const int Failed = 1;

    private static readonly TimeSpan LongestGreeting = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan LongestWrite = TimeSpan.FromSeconds(30);

    private readonly ReusableCancellationToken linking = new();
    private Action<string> receiveMessage = null!;
    private Action<string> receiveException = null!;

    public bool Initialize(Action<string> receiveMessage, Action<string> receiveException)
    {
        (this.receiveMessage, this.receiveException) = (receiveMessage, receiveException);
        return true;
    }

    /// <summary>A firewall may keep the program from saying anything.</summary>
    public Task<bool> CheckPermission() => MainLoop.Current.OnWorker(() => NetworkCards.Announce([]));

    public Task<bool> CheckPowerOn() => MainLoop.Current.OnWorker(() => NetworkCards.Find().Length > 0);

    public void DisposeConnection()
    {
        linking.Cancel();
        foreach (var address in links.Keys.ToArray())
            DisconnectFromPeripheral(address);
        StopPeripheral();
    }

    public void Dispose()
    {
        StopScan();
        DisposeConnection();
    }

    private void Report(NativeMessageType type, string address, int error = 0, string message = "") =>
        receiveMessage(new NativeMessage(type, address, error, message).ToString());

    /// <summary>Hands on what comes over a link, until it ends.</summary>
    /// <param name="pace">What may come; whoever sends more is heard later, and can't fill the lines of the others. None: anything.</param>
    private async Task Listen(NetworkLink link, string address, NativeMessageType type, CancellationToken token, Pace? pace = null)
    {
        try
        {
            for (var count = 1; ; count++)
            {
                var message = await link.Receive(token);
                if (pace?.Spend(Math.Max(message.Length, LeastCost)) is > 0 and var wait)
                    await Task.Delay(wait, token);
                Report(type, address, message: Convert.ToBase64String(message));
                if (count % MessagesPerFrame == 0)
                    await Frame.Next(token);
            }
        }
        catch (Exception failure) when (IsLoss(failure))
        {
        }
    }

    private static async Task<bool> Send(NetworkLink link, byte[] payload)
    {
        using var patience = new CancellationTokenSource(LongestWrite);
        try
        {
            await link.Send(payload, patience.Token);
            return true;
        }
        catch (Exception failure) when (IsLoss(failure))
        {
            return false;
        }
    }

    /// <summary>Greets within a few seconds, or not at all.</summary>
    private static async Task<NetworkLink?> Greet(Socket socket, Func<CancellationToken, Task<NetworkLink?>> greet, CancellationToken token)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(token);
        patience.CancelAfter(LongestGreeting);
        NetworkLink? link = null;
        try
        {
            socket.NoDelay = true;
            link = await greet(patience.Token);
        }
        catch (Exception failure) when (IsLoss(failure))
        {
        }
        if (link == null)
            socket.Dispose();
        return link;
    }

    /// <summary>The other end is gone, or it isn't one of us.</summary>
    private static bool IsLoss(Exception failure) => failure is IOException or SocketException or InvalidDataException
        or ObjectDisposedException or OperationCanceledException or CryptographicException;
}
