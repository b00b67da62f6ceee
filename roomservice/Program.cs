/*
 * Starts the service: it reads the settings, loads the certificate, works out how many members the
 * process has handles for, and opens two ports. One carries the rooms' own protocol to
 * MemberHandler, the other tells over HTTP which versions are required. Open puts a Gate, and TLS
 * if there is a certificate, in front of both. Failures foreseen here print a message and return
 * 1; help and an orderly shutdown return 0.
 */
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using Ludaro.Online.Service;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;

if (args.Contains("--help"))
{
    Console.WriteLine(CommandLine.Help);
    return 0;
}
ServiceSettings settings;
ServerCertificate? certificate;
try
{
    settings = CommandLine.Read(args);
    if (settings.FindError() is { } wrong)
        return Fail(wrong);
    certificate = settings.Certificate == null ? null : new ServerCertificate(settings);
}
catch (Exception error) when (error is InvalidOperationException or FormatException)
{
    return Fail(error.Message);
}
catch (Exception error) when (error is CryptographicException or IOException or UnauthorizedAccessException)
{
    return Fail($"Certificate: {error.Message}");
}
// With 1024 handles, 100 go to questions and 300 to the reserve, so at most 624 members remain.
// With 400 or fewer nothing remains, and the start fails.
var mostMembers = Gate.CountMembers(settings.MostConnections);
if (mostMembers <= 0)
    return Fail($"This process may open only {Gate.MostHandles} files and connections, which is too few: ulimit -n 4096");

// Otherwise it watches all files below the folder that it is started in, which is the whole disk for a service of the system.
var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
// The filter goes by the beginning of the category, so this namespace may log at Information while
// the framework stays at Warning.
builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter(typeof(Journal).Namespace, LogLevel.Information);
builder.Logging.AddConsole(options => (options.FormatterName, options.LogToStandardErrorThreshold) = (nameof(PlainFormatter), LogLevel.Warning))
    .AddConsoleFormatter<PlainFormatter, ConsoleFormatterOptions>();
builder.Services.Configure<HostOptions>(options => options.ShutdownTimeout = TimeSpan.FromSeconds(2));
builder.Services.AddSingleton(settings).AddSingleton<RequiredVersions>().AddSingleton<Rooms>().AddSingleton<Doorkeeper>();
// The hosted service must be the same object as the singleton. A second Heartbeat would watch an
// empty list while members register with the first; a second Journal would miss what the gates
// count.
builder.Services.AddSingleton<Heartbeat>().AddHostedService(services => services.GetRequiredService<Heartbeat>());
builder.Services.AddSingleton<Journal>().AddHostedService(services => services.GetRequiredService<Journal>());
if (settings.Redis != null)
    builder.Services.AddSingleton<RoomRegister>().AddHostedService<RegisterKeeper>();

// Filled in by the Listen callbacks when Kestrel sets itself up, so they may be read only after
// StartAsync.
ListenOptions rooms = null!, configuration = null!;
// When this buffer is full the socket is no longer read, which slows a member whose requests are
// being held back.
builder.WebHost.UseSockets(sockets => (sockets.MaxReadBufferSize, sockets.CreateBoundListenSocket) = (Limits.ReadAhead, ListenAt));
builder.WebHost.ConfigureKestrel(server =>
{
    // These limits concern HTTP only. Idle askers soon give their place at the second gate back;
    // the rooms' port keeps its own time.
    server.Limits.KeepAliveTimeout = server.Limits.RequestHeadersTimeout = TimeSpan.FromSeconds(5);
    server.Listen(settings.ListenAddress, settings.Port, listen =>
        Open(rooms = listen, mostMembers, settings.MostFromOne).UseConnectionHandler<MemberHandler>());
    server.Listen(settings.ListenAddress, settings.ConfigurationPort, listen =>
        Open(configuration = listen, Gate.MostQuestions, Gate.MostQuestionsFromOne));
});

await using var service = builder.Build();
service.MapGet(RequiredVersions.Path, (RequiredVersions versions) => Results.Text(versions.Document, "application/json"));
// Open connections would otherwise hold up the shutdown until its two seconds are over.
service.Lifetime.ApplicationStopping.Register(service.Services.GetRequiredService<Heartbeat>().EndAll);
try
{
    await service.StartAsync();
}
catch (IOException error)
{
    return Fail(error.Message);
}
var scheme = certificate == null ? ("tcp", "http") : ("tls", "https");
Console.WriteLine($"Rooms: {scheme.Item1}://{rooms.IPEndPoint}");
Console.WriteLine($"Required versions: {scheme.Item2}://{configuration.IPEndPoint}{RequiredVersions.Path}");
if (certificate != null)
    Console.WriteLine($"Certificate: {certificate}");
if (mostMembers < settings.MostConnections)
    Console.WriteLine($"Members: at most {mostMembers}, as this process may open only {Gate.MostHandles} files and connections (ulimit -n)");
await service.WaitForShutdownAsync();
return 0;

ListenOptions Open(ListenOptions listen, int most, int mostFromOne)
{
    // Each port gets its own Gate, so people asking for versions don't use up members' places.
    var gate = new Gate(most, mostFromOne, listen.ApplicationServices.GetRequiredService<Journal>());
    // This must come before UseHttps: who is turned away then costs no handshake.
    listen.Use((connection, next) => gate.Pass(connection, next));
    if (certificate == null)
        return listen;
    var log = listen.ApplicationServices.GetRequiredService<ILogger<ServerCertificate>>();
    return listen.UseHttps(new TlsHandshakeCallbackOptions { OnConnection = _ => ValueTask.FromResult(certificate.GetOptions(log)) });
}

// Some networks lose larger packets without a word. What members send becomes smaller, too.
static Socket ListenAt(EndPoint place)
{
    // The option numbers are those of Linux, hence the check below. Accepted connections inherit
    // the segment size from the listening socket.
    const int Tcp = 6, LongestSegment = 2, BytesThatPassEverywhere = 1200;
    var socket = SocketTransportOptions.CreateDefaultBoundListenSocket(place);
    if (OperatingSystem.IsLinux())
        socket.SetRawSocketOption(Tcp, LongestSegment, BitConverter.GetBytes(BytesThatPassEverywhere));
    return socket;
}

static int Fail(string message)
{
    Console.Error.WriteLine(message);
    return 1;
}
