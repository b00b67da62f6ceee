using System.Diagnostics;
using System.Text;
using R3;

namespace Ludaro.Testing;

/// <summary>The real room service, in a process of its own that listens on free ports of this machine.</summary>
public sealed class RoomServiceProcess : IDisposable
{
    private readonly Process process;
    private readonly StringBuilder errors = new();

    /// <param name="settings">Further settings, as on its command line.</param>
    public RoomServiceProcess(params string[] settings)
    {
        // Built beside the tests, in the same configuration.
        var tests = new DirectoryInfo(AppContext.BaseDirectory);
        var program = Path.Combine(tests.Parent!.Parent!.FullName, "RoomService", tests.Name, "Ludaro.RoomService");
        process = Process.Start(new ProcessStartInfo(program, ["--Port", "0", "--ConfigurationPort", "0", .. settings])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        process.ErrorDataReceived += (_, line) => errors.AppendLine(line.Data);
        process.BeginErrorReadLine();
        (Rooms, Configuration) = (ReadAddress(), ReadAddress());
    }

    public Uri Rooms { get; }

    public Uri Configuration { get; }

    /// <summary>What it has complained about.</summary>
    public string Errors => errors.ToString().Trim();

    /// <summary>Stops it as a machine does that sleeps, until disposed.</summary>
    public IDisposable Pause()
    {
        Signal("STOP");
        return Disposable.Create(() => Signal("CONT"));
    }

    /// <summary>Ends it without a word to anybody.</summary>
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        Kill();
        process.Dispose();
    }

    private void Signal(string name)
    {
        using var kill = Process.Start("kill", [$"-{name}", $"{process.Id}"]);
        kill.WaitForExit();
    }

    private Uri ReadAddress() => new(process.StandardOutput.ReadLine()!.Split(": ")[1]);
}
