using System.Collections.Concurrent;
using System.IO.Pipelines;
using System.Net.Security;
using System.Net.Sockets;
using System.Threading.Channels;
using Ludaro.Online;

namespace VelkMultiplay.Realtime;

/// <summary>One connection to one server of the service. It works beside the main thread, which takes from it what has arrived.</summary>
internal sealed class ServiceLine
{
    private static readonly TimeSpan TimeToAnswer = TimeSpan.FromSeconds(4);
    private static readonly TimeSpan TimeToFinish = TimeSpan.FromSeconds(2);

    private readonly ConcurrentQueue<INotice> arrived = new();
    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });
    private readonly CancellationTokenSource closing = new();

    /// <param name="servers">The first that answers is taken; they are asked in any order.</param>
    /// <param name="login">Said at once.</param>
    public ServiceLine(IReadOnlyList<Uri> servers, Login login) => Task.Run(() => Run(servers, login));

    /// <summary>When something last arrived.</summary>
    public long LastHeard { get; private set; } = Environment.TickCount64;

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
        var cause = DisconnectCause.Unreachable;
        try
        {
            if (await Open(servers, login) is { } connection)
            {
                using var socket = connection.Socket;
                var writing = WriteOut(connection.Stream);
                cause = await Listen(connection.Reader);
                outgoing.Writer.TryComplete();
                if (closing.IsCancellationRequested)
                    await Task.WhenAny(writing, Task.Delay(TimeToFinish));
            }
        }
        finally
        {
            Arrive(new ConnectionLost(cause));
        }
    }

    private async Task<(Socket Socket, Stream Stream, PipeReader Reader)?> Open(IReadOnlyList<Uri> servers, Login login)
    {
        var order = servers.ToArray();
        Random.Shared.Shuffle(order);
        foreach (var server in order)
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            try
            {
                using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
                patience.CancelAfter(TimeToAnswer);
                await socket.ConnectAsync(server.Host, server.Port, patience.Token);
                Stream stream = new NetworkStream(socket);
                if (server.Scheme == "tls")
                {
                    var secure = new SslStream(stream);
                    await secure.AuthenticateAsClientAsync(new SslClientAuthenticationOptions { TargetHost = server.Host }, patience.Token);
                    stream = secure;
                }
                await stream.WriteAsync(Frames.Write<IRequest>(login), patience.Token);
                var reader = PipeReader.Create(stream);
                if ((await Frames.Read<INotice>(reader, patience.Token)).Message is { } answer)
                {
                    Arrive(answer);
                    return (socket, stream, reader);
                }
            }
            catch (Exception)
            {
                // The next server may be better.
            }
            socket.Dispose();
        }
        return null;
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
