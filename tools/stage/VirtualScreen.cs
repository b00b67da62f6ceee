using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Ludaro.Stage;

/// <summary>A screen in memory for a machine that has none.</summary>
public sealed partial class VirtualScreen : IDisposable
{
    private readonly Process? server;

    /// <summary>Starts one unless this process already has a screen to show windows on.</summary>
    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux() || HasScreen("DISPLAY") || HasScreen("WAYLAND_DISPLAY"))
            return;
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 2560x1440x24 -nolisten tcp")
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

        // The window system reads the process's own environment, which .NET only copies.
        SetVariable("DISPLAY", $":{number}", 1);
        Environment.SetEnvironmentVariable("DISPLAY", $":{number}");
    }

    public void Dispose()
    {
        if (server == null)
            return;
        Environment.SetEnvironmentVariable("DISPLAY", null);
        server.Kill();
        server.WaitForExit();
        server.Dispose();
    }

    private static bool HasScreen(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
