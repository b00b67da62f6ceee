using System.Diagnostics;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Ludaro.Stage;

/// <summary>A screen in memory for a machine that has none.</summary>
public sealed partial class VirtualScreen : IDisposable
{
    /// <summary>What every program says first to the window system: its byte order and the version of their language.</summary>
    private static readonly byte[] Greeting = [(byte)'l', 0, 11, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    private readonly Process? server;

    /// <summary>
    /// The screen ends with the last program that is connected to it. This connection lasts from window to window, and no longer than this
    /// process.
    /// </summary>
    private readonly Socket? presence;

    /// <summary>Starts one unless this process already has a screen to show windows on.</summary>
    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux() || HasScreen("DISPLAY") || HasScreen("WAYLAND_DISPLAY"))
            return;
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -terminate -screen 0 2560x1440x24 -nolisten tcp")
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            server = Process.Start(start)!;
        }
        catch (System.ComponentModel.Win32Exception missing)
        {
            throw new PlatformNotSupportedException(
                "There is no screen, and no Xvfb to stand in for one (Debian: apt-get install xvfb).", missing);
        }
        server.ErrorDataReceived += (_, _) => { };
        server.BeginErrorReadLine();
        var number = server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb did not start.");
        presence = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        presence.Connect(new UnixDomainSocketEndPoint($"/tmp/.X11-unix/X{number}"));
        presence.Send(Greeting);

        // The window system reads the process's own environment, which .NET only copies.
        SetVariable("DISPLAY", $":{number}", 1);
        Environment.SetEnvironmentVariable("DISPLAY", $":{number}");
    }

    public void Dispose()
    {
        if (server == null)
            return;
        Environment.SetEnvironmentVariable("DISPLAY", null);
        presence?.Dispose();
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }

    private static bool HasScreen(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
