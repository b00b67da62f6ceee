/*
 * Holds the options of one service process with their defaults, derives the values that other code
 * needs from them, and checks them before use. FindError returns the first problem as a text, or
 * null. Its order matters: the address and the key are parsed first, because later checks use
 * ListenAddress and KeyBytes, which throw on malformed input. The ports come last, by binding to
 * them for a moment.
 */
using System.ComponentModel;
using System.Net;
using System.Net.Sockets;

namespace Ludaro.Online.Service;

/// <summary>
/// How one process of the service runs. Each is an option of its own name, described here as <c>--help</c> shows it. Without any the
/// service is for this machine.
/// </summary>
internal sealed class ServiceSettings
{
    /// <summary>
    /// Counted in bytes after decoding: 32 bytes are 44 characters in Base64.
    /// </summary>
    private const int ShortestKey = 32;

    [Description("of this machine, where others reach the service; 0.0.0.0 for all it has")]
    public string Address { get; set; } = "127.0.0.1";

    [Description("for the tables")]
    public ushort Port { get; set; } = LocalService.RoomPort;

    [Description("where the program asks which version it needs")]
    public ushort ConfigurationPort { get; set; } = LocalService.ConfigurationPort;

    [Description("the program that the service is for, as in its online.json")]
    public string ApplicationId { get; set; } = LocalService.ApplicationId;

    [Description("a secret that the program must know: at least 32 bytes in Base64")]
    public string? Key { get; set; }

    [Description("a file (PEM or PFX) with the certificate and those that vouch for it; may change at any time")]
    public string? Certificate { get; set; }

    [Description("a file (PEM) with its private key, when that is in a file of its own")]
    public string? CertificateKey { get; set; }

    [Description("of the private key, if it has one")]
    public string? CertificatePassword { get; set; }

    [Description("serves others without a certificate: who is on the way can read and change everything")]
    public bool Unencrypted { get; set; }

    [Description("HOST:PORT of the register, when several processes share the tables")]
    public string? Redis { get; set; }

    [Description("how members at those other processes reach this one: tls://b.example.org:7350")]
    public string? PublicServer { get; set; }

    /// <summary>
    /// Counts the rooms of this process, not those elsewhere; once it is reached, Rooms.Create
    /// answers ServiceFull.
    /// </summary>
    [Description("tables at the same time")]
    public int MostRooms { get; set; } = 20_000;

    [Description("connections at the same time")]
    public int MostConnections { get; set; } = 50_000;

    [Description("of them from one address, which all people of a school or a phone network may share")]
    public int MostFromOne { get; set; } = 100;

    /// <summary>
    /// RequiredVersions ignores the case of the platform's name, and lets in any version of a
    /// platform that has no entry.
    /// </summary>
    [Description("the oldest program that is let in, by platform (windows, mac): --Require:windows 9.1.0")]
    public Dictionary<string, string> Require { get; set; } = [];

    public IPAddress ListenAddress => IPAddress.Parse(Address);

    public byte[] KeyBytes => Key == null ? LocalService.Key : Convert.FromBase64String(Key);

    /// <summary>
    /// Other processes send members here by this text, and it names this process's hash in the
    /// register. It must differ between processes: each skips its own name when it looks for rooms
    /// elsewhere.
    /// </summary>
    public string Server => PublicServer ?? $"{(Certificate == null ? "tcp" : "tls")}://{Address}:{Port}";

    private string NotHere => $"Address: {Address} is no address of this machine, such as 0.0.0.0 for all it has.";

    /// <summary>What is wrong with them, in words for who starts the service.</summary>
    public string? FindError()
    {
        if (!IPAddress.TryParse(Address, out var address))
            return NotHere;
        // Decoded Base64 is shorter than its text, so a buffer of the text's length suffices, and
        // false means that it isn't Base64.
        if (Key != null && !(Convert.TryFromBase64String(Key, new byte[Key.Length], out var length) && length >= ShortestKey))
            return $"Key: it must be at least {ShortestKey} bytes in Base64. This makes one: openssl rand -base64 48";
        // Compares the bytes, so it also refuses the local key when somebody has set it
        // explicitly.
        if (!IPAddress.IsLoopback(address) && KeyBytes.SequenceEqual(LocalService.Key))
            return "Key: others can reach this service, so it needs a secret key of its own, the same as in the program's online.json.";
        if (!IPAddress.IsLoopback(address) && Certificate == null && !Unencrypted)
            return "Certificate: others can reach this service, so it needs a certificate, or --Unencrypted if everybody on the way may listen.";
        if (new[] { Certificate, CertificateKey }.FirstOrDefault(file => file != null && !File.Exists(file)) is { } missing)
            return $"Certificate: there is no file {missing}, or this user may not see it.";
        if (Require.FirstOrDefault(entry => !Version.TryParse(entry.Value, out var least) || least.Build < 0 || least.Revision >= 0)
            is { Key: not null } wrong)
            return $"Require:{wrong.Key}: {wrong.Value} is no version such as 9.1.0.";
        if (Redis != null && PublicServer == null && (address.Equals(IPAddress.Any) || address.Equals(IPAddress.IPv6Any)))
            return "PublicServer: other processes must know how members reach this one.";
        return FindPortError(nameof(Port), Port) ?? FindPortError(nameof(ConfigurationPort), ConfigurationPort);
    }

    /// <summary>
    /// Null if the port can be bound now. The trial socket is disposed on return, which leaves the
    /// port to the service itself.
    /// </summary>
    private string? FindPortError(string option, int port)
    {
        try
        {
            using var trial = new Socket(ListenAddress.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
            trial.Bind(new IPEndPoint(ListenAddress, port));
            return null;
        }
        catch (SocketException error)
        {
            // This code concerns the address, not the port, so the message names that option
            // instead.
            return error.SocketErrorCode == SocketError.AddressNotAvailable
                ? NotHere
                : $"{option}: {Address}:{port} can't be used. {error.Message}";
        }
    }
}
