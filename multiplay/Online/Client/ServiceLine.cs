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
    private IPEndPoint? own;

    /// <param name="servers">The first that answers is taken; they are asked in any order.</param>
    /// <param name="login">Said at once.</param>
    public ServiceLine(IReadOnlyList<Uri> servers, Login login) => Task.Run(() => Run(servers, login));

    /// <summary>When something last arrived.</summary>
    public long LastHeard { get; private set; } = Environment.TickCount64;

    /// <summary>Whether this computer no longer has the address that it speaks from, so that nothing can reach it here.</summary>
    public bool HasMoved
    {
        get
        {
            if (own == null)
                return false;
            try
            {
                using var socket = new Socket(SocketType.Dgram, ProtocolType.Udp);
                socket.Bind(new IPEndPoint(own.Address, 0));
                return false;
            }
            catch (SocketException failure)
            {
                return failure.SocketErrorCode == SocketError.AddressNotAvailable;
            }
        }
    }

    public bool TryTake(out INotice notice) => arrived.TryDequeue(out notice!);

    public void Send(IRequest request) => outgoing.Writer.TryWrite(Frames.Write(request));

    /// <summary>Ends it after what was sent; nothing arrives any more.</summary>
    public void Close()
    {
        outgoing.Writer.TryComplete();
        closing.Cancel();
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
                own = (IPEndPoint?)socket.LocalEndPoint;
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
