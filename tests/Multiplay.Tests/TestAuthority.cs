/*
 * Makes a short-lived chain of root, intermediate and server certificate, and checks what a server
 * presents. The constructor creates the upper two once; Issue signs a new server certificate and
 * overwrites both files, so it must run before a server reads them. Check then returns the serial
 * number in use, by which a test can tell whether a newer certificate has been taken up. Dispose
 * deletes the folder with the files.
 */
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Ludaro.Multiplay.Tests;

/// <summary>Issues certificates through an intermediate one, as real authorities do.</summary>
internal sealed class TestAuthority : IDisposable
{
    /// <summary>
    /// One moment serves all periods of validity. Create refuses a certificate that outlasts its
    /// issuer: the root has nine days, those below it eight, and with a fresh time at each Issue
    /// the new one would end after the intermediate.
    /// </summary>
    private static readonly DateTimeOffset Today = DateTimeOffset.UtcNow;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ludaro-certificates-");
    private readonly X509Certificate2 root;
    private readonly X509Certificate2 intermediate;

    public TestAuthority()
    {
        root = CreateRequest("Root", isAuthority: true).Request.CreateSelfSigned(Today.AddDays(-1), Today.AddDays(9));
        intermediate = Sign("Intermediate", root, isAuthority: true);
    }

    /// <summary>The file with the newest certificate and the intermediate one.</summary>
    public string Certificate => Path.Combine(folder.FullName, "fullchain.pem");

    public string Key => Path.Combine(folder.FullName, "privkey.pem");

    public void Issue()
    {
        using var issued = Sign("localhost", intermediate, isAuthority: false);
        // The server's own certificate comes first, then its issuer. The client in Check knows
        // only the root and downloads nothing, so the server has to send the intermediate one
        // along.
        File.WriteAllText(Certificate, $"{issued.ExportCertificatePem()}\n{intermediate.ExportCertificatePem()}\n");
        File.WriteAllText(Key, issued.GetECDsaPrivateKey()!.ExportPkcs8PrivateKeyPem());
    }

    /// <summary>Connects as somebody who knows only the root, and returns the number of the certificate.</summary>
    public async Task<string> Check(Uri server)
    {
        using var line = new TcpClient(server.Host, server.Port);
        await using var secure = new SslStream(line.GetStream());
        // The name is checked as localhost whatever address was dialled. A chain that doesn't lead
        // to this root makes the call throw, so a returned number also means that the chain held.
        await secure.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
        {
            TargetHost = "localhost",
            CertificateChainPolicy = new X509ChainPolicy
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust,
                CustomTrustStore = { root },
                DisableCertificateDownloads = true,
                RevocationMode = X509RevocationMode.NoCheck,
            },
        });
        return secure.RemoteCertificate!.GetSerialNumberString();
    }

    public void Dispose() => folder.Delete(recursive: true);

    private static X509Certificate2 Sign(string name, X509Certificate2 issuer, bool isAuthority)
    {
        var (request, key) = CreateRequest(name, isAuthority);
        // Create returns a certificate without its private key. The key is added because the
        // intermediate must sign and Issue must export it.
        return request.Create(issuer, Today.AddDays(-1), Today.AddDays(8), RandomNumberGenerator.GetBytes(8)).CopyWithPrivateKey(key);
    }

    private static (CertificateRequest Request, ECDsa Key) CreateRequest(string name, bool isAuthority)
    {
        var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest($"CN={name}", key, HashAlgorithmName.SHA256);
        // Marks whether the certificate may sign others, with no limit on the length of the chain.
        request.CertificateExtensions.Add(new X509BasicConstraintsExtension(isAuthority, false, 0, true));
        var names = new SubjectAlternativeNameBuilder();
        names.AddDnsName(name);
        request.CertificateExtensions.Add(names.Build());
        return (request, key);
    }
}
