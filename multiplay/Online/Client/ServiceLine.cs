using System.Collections.Concurrent;
using System.IO.Pipelines;
using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;
using Ludaro.Online;

namespace VelkMultiplay.Realtime;

/// <summary>One connection to one server of the service. It works beside the main thread, which takes from it what has arrived.</summary>
internal sealed class ServiceLine
{
    private static readonly TimeSpan TimeToFinish = TimeSpan.FromSeconds(2);

    private readonly ConcurrentQueue<INotice> arrived = new();
    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });
    private readonly CancellationTokenSource closing = new();
    private IPEndPoint? service;
    private IPEndPoint? own;

    /// <param name="servers">The first that answers is taken; they are asked in any order.</param>
    /// <param name="login">Said at once.</param>
    public ServiceLine(IReadOnlyList<Uri> servers, Login login) => Task.Run(() => Run(servers, login));

    /// <summary>When something last arrived.</summary>
    public long LastHeard { get; private set; } = Environment.TickCount64;

    /// <summary>
    /// Whether this computer has another address in place of the one that it speaks from, so that nothing can reach it here. While it has
    /// none at all, it may still get the same one back.
    /// </summary>
    public bool HasMoved => own != null && service != null && IsGone(own.Address) && IsReached(service);

    public bool TryTake(out INotice notice) => arrived.TryDequeue(out notice!);

    public void Send(IRequest request) => outgoing.Writer.TryWrite(Frames.Write(request));

    /// <summary>Ends it after what was sent; nothing arrives any more.</summary>
    public void Close()
    {
        outgoing.Writer.TryComplete();
        closing.Cancel();
    }

    private static bool IsGone(IPAddress address)
    {
        try
        {
            using var socket = new Socket(SocketType.Dgram, ProtocolType.Udp);
            socket.Bind(new IPEndPoint(address, 0));
            return false;
        }
        catch (SocketException failure)
        {
            return failure.SocketErrorCode == SocketError.AddressNotAvailable;
        }
    }

    /// <summary>Sends nothing. For a moment after a cable is back, there are only addresses that lead nowhere else.</summary>
    private static bool IsReached(IPEndPoint place)
    {
        try
        {
            using var socket = new Socket(SocketType.Dgram, ProtocolType.Udp);
            socket.Connect(place);
            return socket.LocalEndPoint is IPEndPoint { Address: { IsIPv6LinkLocal: false } from } && !IPAddress.IsLoopback(from);
        }
        catch (SocketException)
        {
            return false;
        }
    }

    private async Task Run(IReadOnlyList<Uri> servers, Login login)
    {
        var search = new ServiceSearch(login);
        DisconnectCause? cause = null;
        try
        {
            if (await search.Find(servers, closing.Token) is { } connection)
            {
                using var socket = connection.Socket;
                (service, own) = (connection.Service, (IPEndPoint?)socket.LocalEndPoint);
                Arrive(connection.Answer);
                var writing = WriteOut(connection.Stream);
                cause = await Listen(connection.Reader);
                outgoing.Writer.TryComplete();
                if (closing.IsCancellationRequested)
                    await Task.WhenAny(writing, Task.Delay(TimeToFinish));
            }
        }
        finally
        {
            Arrive(new ConnectionLost(cause ?? search.Cause, search.Failures));
        }
    }

    private async Task<DisconnectCause> Listen(PipeReader reader)
    {
        try
        {
            while ((await Frames.Read<INotice>(reader, closing.Token)).Message is { } notice)
                Arrive(notice);
            return DisconnectCause.Closed;
        }
        catch (InvalidDataException)
        {
            return DisconnectCause.InvalidData;
        }
        catch (Exception)
        {
            return DisconnectCause.Closed;
        }
    }

    private async Task WriteOut(Stream stream)
    {
        await foreach (var frame in outgoing.Reader.ReadAllAsync())
            await stream.WriteAsync(frame);
    }

    private void Arrive(INotice notice)
    {
        LastHeard = Environment.TickCount64;
        arrived.Enqueue(notice);
    }
}
