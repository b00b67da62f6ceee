using System.Net;

namespace Ludaro.Online.Service;

/// <summary>
/// How one process of the service runs, from the command line ("--Port 7350") or the environment. Without any it serves this machine.
/// </summary>
internal sealed class ServiceSettings
{
    private const int ShortestKey = 32;

    /// <summary>Where others reach the service; 0.0.0.0 for all ways to this machine.</summary>
    public string Address { get; set; } = "127.0.0.1";

    public int Port { get; set; } = LocalService.RoomPort;

    /// <summary>Where the program asks for the version that it needs.</summary>
    public int ConfigurationPort { get; set; } = LocalService.ConfigurationPort;

    public string ApplicationId { get; set; } = LocalService.ApplicationId;

    /// <summary>The secret shared with the program, in Base64.</summary>
    public string? Key { get; set; }

    /// <summary>A file with a certificate and its key; connections are encrypted then.</summary>
    public string? Certificate { get; set; }

    public string? CertificatePassword { get; set; }

    /// <summary>The register that several processes share; none when this one is alone.</summary>
    public string? Redis { get; set; }

    /// <summary>How members of other processes reach this one, such as "tls://b.example.org:7350".</summary>
    public string? PublicServer { get; set; }

    public int MostRooms { get; set; } = 20_000;

    public int MostConnections { get; set; } = 50_000;

    /// <summary>The required version of the program by platform: "--Require:windows 9.1.0".</summary>
    public Dictionary<string, string> Require { get; set; } = [];

    public IPAddress ListenAddress => IPAddress.Parse(Address);

    public byte[] KeyBytes => Key == null ? LocalService.Key : Convert.FromBase64String(Key);

    public string Server => PublicServer ?? $"{(Certificate == null ? "tcp" : "tls")}://{Address}:{Port}";

    /// <summary>What is wrong with them, in words for who starts the service.</summary>
    public string? FindError()
    {
        if (!IPAddress.TryParse(Address, out var address))
            return $"Address: {Address} is no address.";
        if (Key != null && !(Convert.TryFromBase64String(Key, new byte[Key.Length], out var length) && length >= ShortestKey))
            return $"Key: it must be at least {ShortestKey} bytes in Base64.";
        if (!IPAddress.IsLoopback(address) && KeyBytes.SequenceEqual(LocalService.Key))
            return "Key: others can reach this service, so it needs a secret key of its own, the same as in the program's online.json.";
        if (Certificate != null && !File.Exists(Certificate))
            return $"Certificate: there is no file {Certificate}.";
        if (Require.FirstOrDefault(entry => !Version.TryParse(entry.Value, out var least) || least.Build < 0 || least.Revision >= 0)
            is { Key: not null } wrong)
            return $"Require:{wrong.Key}: {wrong.Value} is no version such as 9.1.0.";
        if (Redis != null && PublicServer == null && address.Equals(IPAddress.Any))
            return "PublicServer: other processes must know how members reach this one.";
        return null;
    }
}
