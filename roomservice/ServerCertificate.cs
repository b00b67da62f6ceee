/*
 * Holds the certificate context for new connections and follows changes of its files while the
 * service runs. The constructor loads it and throws if that fails; afterwards GetOptions looks at
 * the files at most about once a second, as part of a connection's start. Changed contents are
 * loaded into a new context, and if that fails the former one stays in use.
 */
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.Extensions.Logging;

namespace Ludaro.Online.Service;

/// <summary>
/// The certificate with those that vouch for it, as its files say now: when it is renewed, the next connections get the new one.
/// </summary>
internal sealed class ServerCertificate
{
    private const int TimeBetweenLooks = 1_000;

    private readonly ServiceSettings settings;
    /// <summary>
    /// The contents of the last attempt, to compare with at the next look: first the certificate,
    /// then the key.
    /// </summary>
    private byte[][] files;
    private SslStreamCertificateContext context;
    private long lastLook = Environment.TickCount64;
    /// <summary>
    /// Keeps a failure that repeats at each look from filling the log; a successful load clears it.
    /// </summary>
    private string? lastFailure;

    /// <exception cref="CryptographicException">The files hold no certificate with its key.</exception>
    public ServerCertificate(ServiceSettings settings)
    {
        this.settings = settings;
        files = ReadFiles();
        context = Load(files);
    }

    /// <summary>For a connection that begins now.</summary>
    public SslServerAuthenticationOptions GetOptions(ILogger log)
    {
        var last = Interlocked.Read(ref lastLook);
        var now = Environment.TickCount64;
        // When several connections begin at once, the exchange succeeds for one of them, which
        // looks; the others go on with the present context. With a last look at 10000, 11000 is
        // still too early and 11001 isn't.
        if (now - last > TimeBetweenLooks && Interlocked.CompareExchange(ref lastLook, now, last) == last)
            LookAgain(log);
        return new SslServerAuthenticationOptions { ServerCertificateContext = context };
    }

    public override string ToString() => $"{context.TargetCertificate.GetNameInfo(X509NameType.DnsName, forIssuer: false)}, "
        + $"{(context.TargetCertificate.NotAfter < DateTime.Now ? "EXPIRED on" : "valid until")} {context.TargetCertificate.NotAfter:yyyy-MM-dd}";

    private void LookAgain(ILogger log)
    {
        try
        {
            var found = ReadFiles();
            // ReadFiles returns two entries each time, so Zip leaves none out.
            if (found.Zip(files).All(pair => pair.First.AsSpan().SequenceEqual(pair.Second)))
                return;
            // Set before Load: contents that can't be loaded aren't tried again at every look, but
            // when the files change once more.
            files = found;
            context = Load(found);
            lastFailure = null;
            log.LogInformation("New certificate: {Certificate}", this);
        }
        catch (Exception failure) when (failure is CryptographicException or IOException or UnauthorizedAccessException)
        {
            // Somebody may be writing them right now.
            if (failure.Message != lastFailure)
                log.LogWarning("The certificate has changed and can't be used; the one before still holds: {Reason}", failure.Message);
            lastFailure = failure.Message;
        }
    }

    /// <summary>
    /// Without a key file the certificate's file is read twice, so that Load finds the key of a PEM
    /// in the second entry either way.
    /// </summary>
    private byte[][] ReadFiles() =>
        [.. new[] { settings.Certificate!, settings.CertificateKey ?? settings.Certificate! }.Select(File.ReadAllBytes)];

    private SslStreamCertificateContext Load(byte[][] files)
    {
        var all = new X509Certificate2Collection();
        var texts = files.Select(Encoding.ASCII.GetString).ToArray();
        var isText = texts[0].Contains("-----BEGIN ");
        if (isText)
            all.ImportFromPem(texts[0]);
        else
            all = X509CertificateLoader.LoadPkcs12Collection(files[0], settings.CertificatePassword);
        // ImportFromPem brings certificates without their keys, so for PEM the key comes from the
        // second text. In a PFX the first certificate that has a key is taken.
        var own = !isText ? all.FirstOrDefault(certificate => certificate.HasPrivateKey)
            : texts[1].Contains(" PRIVATE KEY-----") ? LoadWithKey(texts[0], texts[1])
            : null;
        // Offline means that missing certificates of the chain aren't downloaded: they have to be
        // in the file.
        return own != null
            ? SslStreamCertificateContext.Create(own, all, offline: true)
            : throw new CryptographicException("There is no private key. If it has a file of its own, --CertificateKey names that.");
    }

    private X509Certificate2 LoadWithKey(string certificate, string key)
    {
        try
        {
            using var loaded = settings.CertificatePassword is { } password
                ? X509Certificate2.CreateFromEncryptedPem(certificate, key, password)
                : X509Certificate2.CreateFromPem(certificate, key);

            // Not every system can serve with a key that was never stored.
            return X509CertificateLoader.LoadPkcs12(loaded.Export(X509ContentType.Pkcs12), null);
        }
        catch (ArgumentException other)
        {
            // LookAgain doesn't catch an ArgumentException; as this type, a key that doesn't match
            // leaves the former certificate in use instead of failing the connection.
            throw new CryptographicException("The private key belongs to another certificate.", other);
        }
    }
}
