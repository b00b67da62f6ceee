/*
 * Runs a real room service in its own process and talks to it through bare members, which send
 * whatever a test wants. Start launches the service, Open adds a host with a room, and LogIn gives
 * further people, each with a secret of their own. Each test then pushes against one limit:
 * connections per address, guessing codes, traffic, names or listed properties. Timed tests
 * measure real time, so they check that the service slows somebody down, not how fast it is.
 * Whatever is put into opened is disposed after the test.
 */
using System.Diagnostics;
using Ludaro.Online;

namespace Ludaro.Multiplay.Tests;

/// <summary>One person with a small program, against the tables of all others.</summary>
public sealed class HostileMemberTests : IDisposable
{
    private const string Room = "ABC123";

    private readonly List<IDisposable> opened = [];

    /// <summary>
    /// Disposes in the order of opening, so the service ends before the members that were connected
    /// to it.
    /// </summary>
    public void Dispose() => opened.ForEach(item => item.Dispose());

    [Fact]
    public async Task OneAddressDoesNotTakeThePlacesOfAnother()
    {
        var service = Start("--MostFromOne", "3");
        for (var i = 0; i < 3; i++)
            await LogIn(service);
        // The three places of this address are taken, so a fourth login fails, while the login
        // from another address below still succeeds. The kind of exception is left open.
        await Assert.ThrowsAnyAsync<Exception>(() => LogIn(service));
        opened.Add(await BareMember.LogIn(service.Rooms, BareMember.CreateLogin(Guid.NewGuid()), "127.0.0.2"));
    }

    [Fact]
    public async Task NewConnectionsDoNotFindCodesFaster()
    {
        // The limit is raised to 100 so that it is not the number of connections that slows the
        // guessing.
        var service = Start("--MostFromOne", "100");
        var clock = Stopwatch.StartNew();
        // 21 connections with 10 codes each make 210 guesses. If a new connection started with a
        // fresh allowance, they would be done well before two seconds.
        for (var connection = 0; connection < 21; connection++)
        {
            using var guesser = await BareMember.LogIn(service.Rooms, Guid.NewGuid());
            for (var code = 0; code < 10; code++)
            {
                await guesser.Send(new JoinRoom($"AAA{code}"));
                // Waiting for each refusal makes the clock include the delay the service puts on
                // the answers.
                await guesser.Receive<NotEntered>();
            }
        }
        Assert.True(clock.Elapsed.TotalSeconds > 2, $"210 codes in {clock.Elapsed}");
    }

    /// <summary>A host with a slow line would lose it, and the table its host.</summary>
    [Fact]
    public async Task WhoIsNotLetInCannotKeepTheHostFromHearingOthers()
    {
        var service = Start();
        var host = await Open(service);
        var stranger = await LogIn(service);
        // Joins without the host's help, so the stranger is in the room but not admitted. The
        // messages below go to number 1, the host.
        await stranger.Join(Room);
        for (var said = 0; said < 2; said++)
            await stranger.Send(new SendEvent(EventKind.Message, new byte[3000], [1]));
        // The host hears from the stranger and then learns that it left, although the stranger
        // never disconnects by itself.
        await host.Receive<RoomEvent>();
        await host.Receive<MemberLeft>();
    }

    /// <summary>Each new connection has its own first words; together they would fill the line of everybody else at the table.</summary>
    [Fact]
    public async Task WhoComesAgainAndAgainSaysNoMore()
    {
        var service = Start();
        var host = await Open(service);
        var clock = Stopwatch.StartNew();
        // Four visits of 90,000 bytes make 360,000. With a fresh allowance for each visit this
        // would pass quickly; more than three seconds show that the visits are counted together.
        for (var visit = 0; visit < 4; visit++)
        {
            using var stranger = await BareMember.LogIn(service.Rooms, Guid.NewGuid());
            await stranger.Join(Room, host);
            await stranger.Send(new SendEvent(EventKind.Message, new byte[90_000], null));
            // Without named receivers the message comes back to its sender too, which tells that
            // it went through before the visit ends.
            await stranger.Receive<RoomEvent>();
        }
        Assert.True(clock.Elapsed.TotalSeconds > 3, $"{clock.Elapsed}");
    }

    [Fact]
    public async Task WhoIsNotLetInKeepsNobodyOut()
    {
        var service = Start();
        var host = await Open(service);
        var impostor = await LogIn(service, "Toni");
        // The host is number 1, this impostor 2 and the second Toni 3. Admitting 3 must remove 2,
        // who held the same name without being let in.
        await impostor.Join(Room);
        await (await LogIn(service, "Toni")).Join(Room);
        await host.Send(new SendEvent(EventKind.Admit, null, [3]));
        Assert.Equal(2, (await host.Receive<MemberLeft>()).Number);
    }

    /// <summary>Whether the impostor is still there or not, the own id opens the door.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task WhoWasLetInUnderSomebodysNameDoesNotKeepThemOut(bool isThere)
    {
        var service = Start();
        var host = await Open(service);
        var secret = Guid.NewGuid();
        // The name is derived from the secret, so a login with this secret can prove it. The
        // impostor uses the same name with a different secret.
        var name = ProvenId.Create(secret);
        using (var impostor = await BareMember.LogIn(service.Rooms, Guid.NewGuid(), name))
        {
            var number = await impostor.Join(Room, host);
            // The using block disposes the impostor once more at its end, so disposing twice has
            // to be harmless.
            if (!isThere)
                impostor.Dispose();
            var owner = await BareMember.LogIn(service.Rooms, secret, name);
            opened.Add(owner);
            await owner.Join(Room, host);
            // In both cases the one who leaves is the impostor's number, and the owner gets in.
            Assert.Equal(number, (await host.Receive<MemberLeft>()).Number);
        }
        // Once the owner holds the name, a login with yet another secret is refused as a different
        // player.
        var another = await LogIn(service, name);
        await another.Send(new JoinRoom(Room));
        Assert.Equal(EntryError.OtherPlayer, (await another.Receive<NotEntered>()).Error);
    }

    /// <summary>Otherwise anybody could sit down as the one who has just lost the connection.</summary>
    [Fact]
    public async Task ACrowdThatPassesThroughDoesNotMakeTheRoomForgetALostPlayer()
    {
        var service = Start();
        var host = await Open(service);
        // People pass before, during and after Toni's stay, so that Toni is neither the oldest nor
        // the newest name the room remembers.
        await PassThrough(100);
        using (var toni = await BareMember.LogIn(service.Rooms, Guid.NewGuid(), "Toni"))
        {
            await toni.Join(Room, host);
            await PassThrough(10);
        }
        await PassThrough(100);
        var stranger = await LogIn(service, "Toni");
        await stranger.Send(new JoinRoom(Room));
        // The stranger's secret is new, so the refusal shows that the room still knows whose name
        // Toni was.
        Assert.Equal(EntryError.OtherPlayer, (await stranger.Receive<NotEntered>()).Error);

        // Each passer logs in anew, is admitted by the host and leaves at the end of its round.
        async Task PassThrough(int many)
        {
            for (; many > 0; many--)
            {
                using var passer = await BareMember.LogIn(service.Rooms, Guid.NewGuid());
                await passer.Join(Room, host);
            }
        }
    }

    /// <summary>A few such rooms would make the list longer than anybody reads.</summary>
    [Fact]
    public async Task ListsNeverShowWhatARoomMayNotSayOfItself()
    {
        var service = Start();
        var host = await Open(service);
        await (await LogIn(service)).Join(Room, host);
        // Each value has 600 bytes. One of them fits into the list entry but both together do not,
        // so C2 is missing from the keys expected at the end.
        foreach (var name in new[] { "C1", "C2" })
            await host.Send(new SetProperties(new() { [name] = new(0, new byte[600]) }));
        await host.Receive<MemberEntered>();
        var reader = await LogIn(service);
        ListedRoom? room = null;
        // The list may still show an earlier state, so it is asked for until the member count
        // matches.
        while (room?.Members != 1)
        {
            await reader.Send(new ListRooms("C0 = 0"));
            room = Assert.Single((await reader.Receive<RoomList>()).Rooms);
        }
        Assert.Equal(["C0", "C1"], room.Properties.Keys.Order());
    }

    private RoomServiceProcess Start(params string[] settings)
    {
        var service = new RoomServiceProcess(settings);
        opened.Add(service);
        return service;
    }

    private async Task<BareMember> Open(RoomServiceProcess service)
    {
        var host = await LogIn(service);
        // C0 exists from the start and is what the filter in the list test matches; C1 and C2 are
        // named here but get their values later.
        await host.Send(new CreateRoom(Room, 16, true, true, new() { ["C0"] = new(0, null) }, ["C0", "C1", "C2"]));
        await host.Receive<Entered>();
        return host;
    }

    /// <summary>
    /// A new secret on each call makes each login a different person, even under the same user
    /// name.
    /// </summary>
    private async Task<BareMember> LogIn(RoomServiceProcess service, string? user = null)
    {
        var member = await BareMember.LogIn(service.Rooms, Guid.NewGuid(), user);
        opened.Add(member);
        return member;
    }
}
