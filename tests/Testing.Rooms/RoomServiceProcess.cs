using System.Diagnostics;
using System.Text;
using R3;

namespace Ludaro.Testing;

/// <summary>The real room service, in a process of its own that listens on free ports of this machine.</summary>
public sealed class RoomServiceProcess : IDisposable
{
    private readonly Process process;
    private readonly StringBuilder errors = new();

    /// <param name="settings">Further settings, as on its command line. Without any, all members may come from this machine.</param>
    public RoomServiceProcess(params string[] settings)
    {
        process = Run(["--Port", "0", "--ConfigurationPort", "0", "--MostFromOne", "10000", .. settings]);
        process.ErrorDataReceived += (_, line) => errors.AppendLine(line.Data);
        process.BeginErrorReadLine();
        (Rooms, Configuration) = (ReadAddress(), ReadAddress());
    }

    public Uri Rooms { get; }

    public Uri Configuration { get; }

    /// <summary>What it has complained about.</summary>
    public string Errors => errors.ToString().Trim();

    /// <summary>Starts the service and waits for its end.</summary>
    /// <param name="arguments">Its command line, and what stands in its environment: LUDARO_PORT=7350.</param>
    /// <returns>What it has to say to who misuses it.</returns>
    public static string Refuse(params string[] arguments)
    {
        using var refusing = Run(arguments);
        var words = refusing.StandardError.ReadToEnd();
        refusing.WaitForExit();
        return refusing.ExitCode == 1 ? words : $"It ends with {refusing.ExitCode}.";
    }

    /// <summary>The next line about what has happened there; such lines begin with the time.</summary>
    public string ReadNews()
    {
        while (true)
        {
            if (process.StandardOutput.ReadLine() is var line && (line == null || char.IsDigit(line[0])))
                return line ?? "";
        }
    }

    /// <summary>Stops it as a machine does that sleeps, until disposed.</summary>
    public IDisposable Pause() => Pause(process);

    public static IDisposable Pause(Process process)
    {
        Signal(process, "STOP");
        return Disposable.Create(() => Signal(process, "CONT"));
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

    private static void Signal(Process process, string name)
    {
        using var kill = Process.Start("kill", [$"-{name}", $"{process.Id}"]);
        kill.WaitForExit();
    }

    /// <summary>It is built beside the tests, in the same configuration.</summary>
    private static Process Run(string[] arguments)
    {
        var tests = new DirectoryInfo(AppContext.BaseDirectory);
        var program = Path.Combine(tests.Parent!.Parent!.FullName, "RoomService", tests.Name, "Ludaro.RoomService");
        var isVariable = arguments.ToLookup(argument => argument.StartsWith("LUDARO_"));
        var start = new ProcessStartInfo(program, isVariable[false]) { RedirectStandardOutput = true, RedirectStandardError = true };
        foreach (var variable in isVariable[true])
            start.Environment[variable.Split('=')[0]] = variable.Split('=')[1];
        return Process.Start(start)!;
    }

    private Uri ReadAddress() => new(process.StandardOutput.ReadLine()!.Split(": ")[1]);
}
