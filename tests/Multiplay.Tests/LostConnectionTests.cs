/*
 * Checks when the room service gives up a member's connection, against a service process started
 * for the test. Open makes the room and Join enters it; both go through LogIn, which keeps the
 * members in order of login for Dispose. A test makes a connection fall silent by disposing the
 * timer from KeepTalking or by not starting one.
 */
using System.Diagnostics;
using Ludaro.Online;

namespace Ludaro.Multiplay.Tests;

/// <summary>When the room service takes a connection for lost.</summary>
public sealed class LostConnectionTests : IDisposable
{
    private const string Room = "ABC123";

    private readonly RoomServiceProcess service = new();
    private readonly List<BareMember> members = [];

    public void Dispose()
    {
        members.ForEach(member => member.Dispose());
        service.Dispose();
    }

    /// <summary>A player whose program was started anew comes back to a table where its lost connection still sits.</summary>
    [Fact]
    public async Task OnlyTheSamePlayerTakesThePlaceAndOnlyOfALostConnection()
    {
        var toni = Guid.NewGuid();
        var host = await Open();
        using var talk = KeepTalking(host);
        var earlier = await Join(toni);

        // As long as it speaks, it isn't lost.
        using (KeepTalking(earlier.Line))
            Assert.Equal(3, (await Join(toni)).Seen.Members.Count);
        var stranger = await Join(Guid.NewGuid());
        Assert.Equal(4, stranger.Seen.Members.Count);

        var back = await Join(toni);
        Assert.DoesNotContain(earlier.Seen.Number, back.Seen.Members.Keys);
        Assert.Contains(stranger.Seen.Number, back.Seen.Members.Keys);
        Assert.Equal($"{toni}", back.Seen.Users![back.Seen.Number]);

        // The admission must have reached the player before the line is cut, or the next steps
        // could run ahead of it.
        await host.Send(new SendEvent(EventKind.Admit, null, [back.Seen.Number]));
        await back.Line.Receive<RoomEvent>();
        back.Line.Dispose();
        // This one has a secret of its own and only gives toni's id as its user, so the place is
        // refused to it and still goes to the holder of toni's secret.
        var other = await LogIn(Guid.NewGuid(), $"{toni}");
        await other.Send(new JoinRoom(Room));
        Assert.Equal(EntryError.OtherPlayer, (await other.Receive<NotEntered>()).Error);
        await Join(toni);
    }

    [Fact]
    public async Task ASilentMemberIsGoneAfterTwentySeconds()
    {
        // The host has to keep pinging, or it would fall silent itself during the wait.
        using var talk = KeepTalking(await Open());
        // Started before the join, so the measured time can't come out shorter than the silence.
        var silence = Stopwatch.StartNew();
        var silent = await Join(Guid.NewGuid());
        var news = await members[0].Receive<MemberLeft>().WaitAsync(TestHost.Patience);
        Assert.Equal(silent.Seen.Number, news.Number);
        Assert.True(silence.Elapsed.TotalSeconds > 19.9, $"{silence.Elapsed}");
    }

    private static Timer KeepTalking(BareMember member) => new(_ => _ = member.Send(new Ping()), null, 0, 1000);

    private async Task<BareMember> Open()
    {
        var host = await LogIn(Guid.NewGuid());
        await host.Send(new CreateRoom(Room, 8, false, true, [], []));
        await host.Receive<Entered>();
        return host;
    }

    private async Task<(BareMember Line, Entered Seen)> Join(Guid secret)
    {
        var line = await LogIn(secret);
        return (line, await line.Join(Room));
    }

    private async Task<BareMember> LogIn(Guid secret, string? user = null)
    {
        members.Add(await BareMember.LogIn(service.Rooms, secret, user));
        return members[^1];
    }
}
