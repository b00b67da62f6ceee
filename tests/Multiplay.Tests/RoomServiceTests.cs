/*
 * Starts the service with different options and checks what its output tells those who run it, and
 * how it bears bad or heavy use. Refuse of RoomServiceProcess starts one that must give up and
 * returns its words, while the other tests keep one running and come to it as clients. What
 * happens in the service at its own time is polled each 100 ms, up to Attempts times.
 */
using System.Net.Sockets;
using Ludaro.Online;

namespace Ludaro.Multiplay.Tests;

/// <summary>The service as those meet it who run it.</summary>
public sealed class RoomServiceTests
{
    /// <summary>One each tenth of a second.</summary>
    private static readonly int Attempts = (int)TestHost.Patience.TotalSeconds * 10;

    /// <summary>
    /// Given to a service as its own key. The logins of these tests don't use it, which is why the
    /// service refuses them.
    /// </summary>
    private const string Key = "MDEyMzQ1Njc4OTAxMjM0NTY3ODkwMTIzNDU2Nzg5MDE=";

    /// <summary>
    /// Each case gives the expected words first, then the arguments. In the second, --Unencrypted
    /// is not taken as the port, and in the last, a setting given by name counts along with an
    /// option.
    /// </summary>
    [Theory]
    [InlineData("--Adress is no option", "--Adress", "0.0.0.0")]
    [InlineData("--Port needs a value", "--Port", "--Unencrypted")]
    [InlineData("needs a secret key", "--Address", "0.0.0.0", "--Unencrypted")]
    [InlineData("needs a certificate", "--Address", "0.0.0.0", "--Key", Key)]
    [InlineData("there is no file", "--Certificate", "gone.pem")]
    [InlineData("192.0.2.1 is no address of this machine, such as 0.0.0.0", "--Address", "192.0.2.1", "--Key", Key, "--Unencrypted")]
    [InlineData("LUDARO_ADRESS is no option", "LUDARO_ADRESS=0.0.0.0")]
    [InlineData("needs a secret key", "LUDARO_UNENCRYPTED=1", "--Address", "0.0.0.0")]
    public void WhatCannotBeMeantIsRefusedInWords(string said, params string[] arguments) =>
        Assert.Contains(said, RoomServiceProcess.Refuse(arguments));

    [Fact]
    public void APortInUseIsToldInOneLine()
    {
        using var first = new RoomServiceProcess();
        var words = RoomServiceProcess.Refuse("--Port", $"{first.Rooms.Port}");
        // Single demands that there is one line only, so no stack trace may follow the
        // explanation.
        Assert.StartsWith($"Port: 127.0.0.1:{first.Rooms.Port} can't be used", Assert.Single(words.Trim().Split('\n')));
    }

    [Fact]
    public async Task WhoIsRefusedIsExplained()
    {
        using var service = new RoomServiceProcess("--Key", Key);
        // The clock is right here and only the key differs. The service can't tell which of the
        // two it is, so its message names both.
        await Refuse(service, TimeSpan.Zero);
        Assert.EndsWith("Refused 127.0.0.1: its online.json has another key than this service, or its clock is very wrong", service.ReadNews());

        using var known = new RoomServiceProcess();
        // With the right key the service can read how far the clock is off. Half an hour may be
        // told as 30 or 40 minutes.
        await Refuse(known, TimeSpan.FromMinutes(-30));
        Assert.Matches("its clock is [34]0 minutes behind", known.ReadNews());
    }

    /// <summary>Many come and say nothing; it must go on when they have gone.</summary>
    [Fact]
    public async Task ACrowdIsTurnedAwayAndLeavesNoTrace()
    {
        using var service = new RoomServiceProcess("--MostConnections", "3");
        var crowd = Enumerable.Range(0, 20).Select(_ => new TcpClient(service.Rooms.Host, service.Rooms.Port)).ToList();
        // Three connections are allowed and twenty idle ones have come, so one more can't log in.
        await Assert.ThrowsAnyAsync<Exception>(() => BareMember.LogIn(service.Rooms, Guid.NewGuid()));
        crowd.ForEach(idle => idle.Dispose());
        // The service needs some time to notice that the crowd has gone. In the last attempt the
        // filter no longer holds, so the error of that login fails the test.
        for (var attempt = 0; ; attempt++)
        {
            try
            {
                using var member = await BareMember.LogIn(service.Rooms, Guid.NewGuid());
                break;
            }
            catch (Exception) when (attempt < Attempts)
            {
                await Task.Delay(100);
            }
        }
        Assert.Equal("", service.Errors);
    }

    /// <summary>After a cut several come back at once, and the host tells each of them the whole game.</summary>
    [Fact]
    public async Task ATableDoesNotWaitWhileThoseWhoComeBackHearOfALongGame()
    {
        using var service = new RoomServiceProcess("--MostFromOne", "100");
        using var host = await BareMember.LogIn(service.Rooms, Guid.NewGuid());
        await host.Send(new CreateRoom("ABC123", 8, false, true, [], []));
        await host.Receive<Entered>();
        var guests = await Task.WhenAll(Enumerable.Range(0, 7).Select(_ => BareMember.LogIn(service.Rooms, Guid.NewGuid())));
        var part = new byte[250_000];
        foreach (var guest in guests)
        {
            var number = await guest.Join("ABC123", host);
            // Four parts of 250,000 bytes make a million for each guest and seven million in all,
            // sent before any guest is asked to read them.
            for (var told = 0; told < 1_000_000; told += part.Length)
                await host.Send(new SendEvent(EventKind.Message, part, [number]));
        }
        // Empty content to everyone, sent after all parts, is the sign by which HearOut knows the
        // end.
        await host.Send(new SendEvent(EventKind.Message, [], null));
        // A service that got stuck on the waiting bytes would fail here after 30 seconds and not
        // hang the run.
        await Task.WhenAll(guests.Select(HearOut)).WaitAsync(TimeSpan.FromSeconds(30));

        static async Task HearOut(BareMember guest)
        {
            while ((await guest.Receive<RoomEvent>()).Content is not [])
            {
            }
            guest.Dispose();
        }
    }

    [Fact]
    public async Task ItShowsWhoVouchesForItsCertificateAndTakesARenewedOne()
    {
        using var authority = new TestAuthority();
        authority.Issue();
        using var service = new RoomServiceProcess("--Certificate", authority.Certificate, "--CertificateKey", authority.Key);
        var first = await authority.Check(service.Rooms);

        // The new certificate is written, and its key isn't yet.
        var key = File.ReadAllText(authority.Key);
        // Issue replaces both files, and the next line puts the old key back. That gives the state
        // between two writes, where certificate and key don't fit.
        authority.Issue();
        File.WriteAllText(authority.Key, key);
        // Runs until the service has complained, and checks each time that it still shows the
        // first certificate. If it never complains, the check after the loop fails.
        for (var attempt = 0; attempt < Attempts && service.Errors == ""; attempt++)
        {
            Assert.Equal(first, await authority.Check(service.Rooms));
            await Task.Delay(100);
        }
        Assert.EndsWith("The private key belongs to another certificate.", service.Errors);
        // Writes a pair that fits again. The service has to take it while running, without a new
        // start.
        authority.Issue();
        for (var attempt = 0; await authority.Check(service.Rooms) == first; attempt++)
        {
            Assert.True(attempt < Attempts, "The certificate stays the old one.");
            await Task.Delay(100);
        }
    }

    /// <summary>
    /// Logs in with a token whose time is moved by the given span, negative for a clock that is
    /// behind, and expects the refusal. The client gets the same short words in both cases; only
    /// the service's own output has the reason.
    /// </summary>
    private static async Task Refuse(RoomServiceProcess service, TimeSpan ahead)
    {
        using var member = await BareMember.Say(service.Rooms, BareMember.CreateLogin(Guid.NewGuid(), ahead: ahead));
        Assert.Equal("Authentication failed", (await member.Receive<Refused>()).Message);
    }
}
