/*
 * Tests how OnlineSettings are read from a file and which service they lead to. The connection
 * tests change OnlineSettings.Current, call OnlineMode.Connect against a running service and
 * compare the error the player gets with the lines in Noted. The file test calls Load directly and
 * needs no connection.
 */
using System.Text.Json;
using Multiplay;
using VelkCore;
using VelkCore.Repository;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>Which service the program finds, and what the log says when that is none or a wrong one.</summary>
public sealed class OnlineSettingsTests : OnlineTest
{
    [Fact]
    public void AnotherProgramIsNotLetIn()
    {
        OnlineSettings.Current = OnlineSettings.Current with { Key = new byte[64] };
        var refusal = FailToConnect();
        Assert.Equal("Authentication failed", Assert.IsType<CustomAuthenticationFailedException>(refusal).Message);
        Assert.Contains("online.json", Noted[^1]);
    }

    [Fact]
    public void AnAddressThatIsNoRoomServiceIsSaidToBeNone()
    {
        // The port is real and something answers there, but it is the one for the configuration,
        // not for rooms.
        Uri swapped = new($"tcp://127.0.0.1:{Service.Configuration.Port}");
        // Servers under the empty name serve any region that has no entry, so the connection to eu
        // goes to this address.
        OnlineSettings.Current = OnlineSettings.Current with { Regions = new Dictionary<string, Uri[]> { [""] = [swapped] } };
        Assert.NotNull(FailToConnect());
        Assert.Contains($"{swapped.OriginalString}: What answers there is no room service", Noted[^1]);
    }

    /// <summary>The player can do the same as when the service doesn't trust the program; the log says more.</summary>
    [Fact]
    public void AServiceIsNotTrustedWithoutAProperCertificate()
    {
        // The certificate comes from an authority made for this test, which the program has no
        // reason to trust.
        using var authority = new TestAuthority();
        authority.Issue();
        using var service = new RoomServiceProcess("--Certificate", authority.Certificate, "--CertificateKey", authority.Key);
        Use(service);
        Assert.IsType<CustomAuthenticationFailedException>(FailToConnect());
        Assert.Contains("RemoteCertificateChainErrors", Noted[^1]);
        Assert.Contains($"{service.Configuration}", Noted[0]);
    }

    [Fact]
    public void OnlyRegionsWithServersAreTried()
    {
        OnlineSettings.Current = OnlineSettings.Current with { Regions = new Dictionary<string, Uri[]> { ["eu"] = [Service.Rooms] } };
        Static.Repository.SetStorage(Await(() => PreferenceStorage.Load(new LocalFile("Preference"))));
        // The saved choice is a region without servers; the connection then goes to eu, and
        // nothing is noted about it.
        Await(() => Static.Repository.Commit(Command.Save(new ZaboPreferences { ServerSelect = "jp" })));
        Assert.Equal("eu", Connect("Mira").Region);
        Assert.Empty(Noted);
        // A region that is asked for by name is not replaced by another one, it fails.
        Assert.NotNull(Await(() => OnlineMode.Connect("us")).Exception);
        Assert.Contains("no servers for the region us", Assert.Single(Noted));
    }

    [Fact]
    public void AFileNamesTheServiceAndItsServersByRegion()
    {
        var file = Path.Combine(Directory.CreateDirectory(SaveFolder).FullName, "online.json");
        // There is no file yet: Load returns settings for this computer and notes the path where
        // it looked.
        Assert.True(OnlineSettings.Load(file).Configuration.IsLoopback);
        Assert.Contains(file, Assert.Single(Noted));
        File.WriteAllText(file, """
            {
              "key": "AQID",
              "configuration": "https://rooms.example.org:7351",
              "regions": { "eu": ["tls://a.example.org:7350", "tls://b.example.org:7350"], "": ["tls://c.example.org:7350"] }
            }
            """);
        var settings = OnlineSettings.Load(file);
        Assert.Equal([1, 2, 3], settings.Key);
        Assert.Equal(["a.example.org", "b.example.org"], settings.ServersOf("eu").Select(server => server.Host));
        // The file has no jp, so the servers under the empty name are taken.
        Assert.Equal("c.example.org", settings.ServersOf("jp").Single().Host);
        // What the file leaves out keeps its default.
        Assert.Equal(new OnlineSettings().ApplicationId, settings.ApplicationId);

        // A misspelt name, a null and an address without its scheme each have to fail loudly, or
        // the program would run on settings nobody meant.
        foreach (var slip in (string[])["{ \"region\": {} }", "{ \"regions\": null }", "{ \"regions\": { \"eu\": [\"a.example.org:7350\"] } }"])
        {
            File.WriteAllText(file, slip);
            Assert.ThrowsAny<JsonException>(() => OnlineSettings.Load(file));
        }
    }

    private Exception? FailToConnect()
    {
        // Must be set before Connect, which logs in as this player.
        UserProfile.Mock = Profile("Mira");
        return Await(() => OnlineMode.Connect("eu")).Exception;
    }
}
