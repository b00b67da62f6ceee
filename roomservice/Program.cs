using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Ludaro.Online.Service;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Console;

ServiceSettings settings;
X509Certificate2? certificate;
try
{
    settings = new ConfigurationBuilder().AddEnvironmentVariables("LUDARO_").AddCommandLine(args).Build().Get<ServiceSettings>() ?? new();
    if (settings.FindError() is { } wrong)
        return Fail(wrong);
    certificate = settings.Certificate is { } file ? X509CertificateLoader.LoadPkcs12FromFile(file, settings.CertificatePassword) : null;
}
catch (Exception error) when (error is InvalidOperationException or FormatException or CryptographicException)
{
    return Fail(error.Message);
}

var builder = WebApplication.CreateSlimBuilder();
builder.Logging.SetMinimumLevel(LogLevel.Warning);
builder.Services.Configure<ConsoleLoggerOptions>(options => options.LogToStandardErrorThreshold = LogLevel.Trace);
builder.Services.Configure<HostOptions>(options => options.ShutdownTimeout = TimeSpan.FromSeconds(2));
builder.Services.AddSingleton(settings).AddSingleton<RequiredVersions>().AddSingleton<Rooms>().AddSingleton<Heartbeat>();
builder.Services.AddHostedService(services => services.GetRequiredService<Heartbeat>());
if (settings.Redis != null)
    builder.Services.AddSingleton<RoomRegister>().AddHostedService<RegisterKeeper>();

ListenOptions rooms = null!, configuration = null!;
builder.WebHost.ConfigureKestrel(server =>
{
    server.Limits.MaxConcurrentConnections = settings.MostConnections;
    server.Listen(settings.ListenAddress, settings.Port, listen => Encrypt(rooms = listen).UseConnectionHandler<MemberHandler>());
    server.Listen(settings.ListenAddress, settings.ConfigurationPort, listen => Encrypt(configuration = listen));
});

await using var service = builder.Build();
service.MapGet(RequiredVersions.Path, (RequiredVersions versions) => Results.Text(versions.Document, "application/json"));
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
await service.WaitForShutdownAsync();
return 0;

ListenOptions Encrypt(ListenOptions listen) => certificate == null ? listen : listen.UseHttps(certificate);

static int Fail(string message)
{
    Console.Error.WriteLine(message);
    return 1;
}
