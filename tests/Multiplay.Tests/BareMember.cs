using System.IO.Pipelines;
using System.Net;
using System.Net.Sockets;
using Ludaro.Online;

namespace Ludaro.Multiplay.Tests;

/// <summary>Speaks to the room service without the program's manners.</summary>
internal sealed class BareMember : IDisposable
{
    private static int lastNickname;

    private readonly TcpClient line;
    private readonly PipeReader reader;

    private BareMember(Uri service, string from)
    {
        line = new TcpClient(new IPEndPoint(IPAddress.Parse(from), 0));
        line.Connect(service.Host, service.Port);
        reader = PipeReader.Create(line.GetStream());
    }

    /// <param name="secret">What only this player's device knows.</param>
    /// <param name="user">Who it says it is; none: a name of its own.</param>
    /// <param name="ahead">How wrong its clock is.</param>
    public static Login CreateLogin(Guid secret, string? user = null, TimeSpan ahead = default)
    {
        var token = Convert.ToBase64String(AccessToken.Create(LocalService.Key, AccessToken.PeriodOf(DateTimeOffset.UtcNow + ahead)));
        return new Login(
            LocalService.ApplicationId, ZaboCore.Version.MatchingVersion(), $"{Interlocked.Increment(ref lastNickname)}", secret,
            user ?? $"{secret}", new() { ["token"] = token }, Guid.NewGuid());
    }

    public static Task<BareMember> LogIn(Uri service, Guid secret, string? user = null) => LogIn(service, CreateLogin(secret, user));

    /// <param name="from">An address of this machine.</param>
    public static async Task<BareMember> LogIn(Uri service, Login login, string from = "127.0.0.1")
    {
        var member = await Say(service, login, from);
        await member.Receive<Welcome>();
        return member;
    }

    /// <summary>Begins with a login, whatever comes of it.</summary>
    public static async Task<BareMember> Say(Uri service, Login login, string from = "127.0.0.1")
    {
        var member = new BareMember(service, from);
        await member.Send(login);
        return member;
    }

    public Task Send(IRequest request) => line.GetStream().WriteAsync(Frames.Write(request)).AsTask();

    /// <summary>The next notice of this kind.</summary>
    public async Task<T> Receive<T>()
        where T : class, INotice
    {
        while (true)
        {
            if ((await Frames.Read<INotice>(reader)).Message is var notice && notice is T or null)
                return Assert.IsType<T>(notice);
        }
    }

    public async Task<Entered> Join(string room)
    {
        await Send(new JoinRoom(room));
        return await Receive<Entered>();
    }

    /// <summary>Is let in by the host.</summary>
    public async Task<int> Join(string room, BareMember host)
    {
        var number = (await Join(room)).Number;
        await host.Send(new SendEvent(EventKind.Admit, null, [number]));
        await Receive<RoomEvent>();
        return number;
    }

    public void Dispose() => line.Dispose();
}
