using System.IO.Pipelines;
using System.Net.Sockets;
using Ludaro.Online;

namespace Ludaro.Rooms;

/// <summary>A connection to a service on this machine, without a program behind it.</summary>
internal sealed class Peer : IDisposable
{
    private static int lastNickname;

    private readonly Socket socket = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
    private NetworkStream stream = null!;
    private PipeReader reader = null!;

    /// <summary>Each is another player.</summary>
    public static Login CreateLogin()
    {
        var number = Interlocked.Increment(ref lastNickname);
        var token = AccessToken.Create(LocalService.Key, AccessToken.PeriodOf(DateTimeOffset.UtcNow));
        return new(
            LocalService.ApplicationId, "0.0", $"{number}", Guid.NewGuid(), $"load {number}", new() { ["token"] = Convert.ToBase64String(token) },
            Guid.NewGuid());
    }

    public static async Task<Peer> Connect(Uri server)
    {
        var peer = new Peer();
        await peer.socket.ConnectAsync(server.Host, server.Port);
        peer.stream = new NetworkStream(peer.socket, ownsSocket: true);
        peer.reader = PipeReader.Create(peer.stream);
        return peer;
    }

    public static async Task<Peer> LogIn(Uri server)
    {
        var peer = await Connect(server);
        await peer.Send(CreateLogin());
        await peer.Receive<Welcome>();
        return peer;
    }

    /// <summary>Opens a room for as many as a room can hold, or joins it.</summary>
    public async Task<Entered> Enter(string room, bool isFirst)
    {
        await Send(isFirst ? new CreateRoom(room, 16, true, true, new() { ["C0"] = new(0, null) }, ["C0"]) : new JoinRoom(room));
        return await Receive<Entered>();
    }

    public ValueTask Send(IRequest request) => Send(Frames.Write(request));

    public ValueTask Send(byte[] bytes) => stream.WriteAsync(bytes);

    /// <summary>The next notice; none at the end of the connection.</summary>
    public async ValueTask<INotice?> Receive() => (await Frames.Read<INotice>(reader)).Message;

    public async Task<T> Receive<T>()
        where T : class, INotice
    {
        while (true)
        {
            switch (await Receive())
            {
                case T wanted:
                    return wanted;
                case null or Refused or NotEntered:
                    throw new InvalidOperationException($"No {typeof(T).Name}.");
            }
        }
    }

    public void Dispose() => socket.Dispose();
}
