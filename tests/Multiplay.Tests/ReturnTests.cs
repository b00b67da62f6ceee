/*
 * Tests on the bare protocol when a player may take over the place of an earlier connection. LogIn
 * opens a TCP line and logs in with a secret, and Join also enters the one room of the test. The
 * secret tells who is the same player, while the user name alone proves nothing. All lines are
 * kept in a list and closed at the end, before the service.
 */
using System.IO.Pipelines;
using System.Net.Sockets;
using Ludaro.Online;

namespace Ludaro.Multiplay.Tests;

/// <summary>A player whose program was started anew comes back to a table where its lost connection still sits.</summary>
public sealed class ReturnTests : IDisposable
{
    private readonly RoomServiceProcess service = new();
    private readonly List<TcpClient> lines = [];

    public void Dispose()
    {
        lines.ForEach(line => line.Dispose());
        service.Dispose();
    }

    [Fact]
    public async Task OnlyTheSamePlayerTakesThePlaceAndOnlyOfALostConnection()
    {
        var toni = Guid.NewGuid();
        var host = await LogIn(Guid.NewGuid());
        await host.Send(new CreateRoom("ABC123", 8, false, true, [], []));
        await host.Receive<Entered>();
        // Stays open for the whole test. It speaks only while the timer below sends pings; then
        // there are three members: the host, this one and the second Toni.
        var earlier = await Join(toni);

        // As long as it speaks, it isn't lost.
        using (var talk = new Timer(_ => _ = earlier.Line.Send(new Ping()), null, 0, 1000))
            Assert.Equal(3, (await Join(toni)).Room.Members.Count);
        // The pings have stopped, but a newcomer with another secret replaces nobody, so the count
        // goes up to 4.
        var stranger = await Join(Guid.NewGuid());
        Assert.Equal(4, stranger.Room.Members.Count);

        // Now the earlier line is silent and the secret is the same, so its number is gone. The
        // stranger keeps its place.
        var back = await Join(toni);
        Assert.DoesNotContain(earlier.Room.Number, back.Room.Members.Keys);
        Assert.Contains(stranger.Room.Number, back.Room.Members.Keys);
        Assert.Equal($"{toni}", back.Room.Users![back.Room.Number]);

        back.Line.Stream.Close();
        // Has Toni's user name but another secret. Even with Toni's line closed it is refused,
        // while the real secret gets in right after.
        var other = await LogIn(Guid.NewGuid(), $"{toni}");
        await other.Send(new JoinRoom("ABC123"));
        Assert.Equal(EntryError.OtherPlayer, (await other.Receive<NotEntered>()).Error);
        await Join(toni);
    }

    private async Task<(Peer Line, Entered Room)> Join(Guid secret)
    {
        var line = await LogIn(secret);
        await line.Send(new JoinRoom("ABC123"));
        return (line, await line.Receive<Entered>());
    }

    /// <summary>
    /// Without a user name the text of the secret serves as one. The line is put on the list before
    /// anything is sent, so it is closed even if the login fails.
    /// </summary>
    private async Task<Peer> LogIn(Guid secret, string? user = null)
    {
        var line = new TcpClient(service.Rooms.Host, service.Rooms.Port);
        lines.Add(line);
        var peer = new Peer(line.GetStream(), PipeReader.Create(line.GetStream()));
        var token = Convert.ToBase64String(AccessToken.Create(LocalService.Key, AccessToken.PeriodOf(DateTimeOffset.UtcNow)));
        await peer.Send(new Login(
            LocalService.ApplicationId, "1.0", $"{lines.Count}", secret, user ?? $"{secret}", new() { ["token"] = token }, Guid.NewGuid()));
        await peer.Receive<Welcome>();
        return peer;
    }

    private sealed record Peer(NetworkStream Stream, PipeReader Reader)
    {
        public Task Send(IRequest request) => Stream.WriteAsync(Frames.Write(request)).AsTask();

        public async Task<T> Receive<T>()
            where T : class, INotice
        {
            // Passes over notices of other kinds. Null also leaves the loop, and then the type
            // check fails the test instead of waiting on.
            while (true)
            {
                if ((await Frames.Read<INotice>(Reader)).Message is var notice && notice is T or null)
                    return Assert.IsType<T>(notice);
            }
        }
    }
}
