using System.Diagnostics;

namespace Ludaro.Soak;

/// <summary>Another process of this tool, for what needs a program of its own. What it says is read here.</summary>
internal static class Itself
{
    private static readonly string Program = Path.Combine(AppContext.BaseDirectory, "Ludaro.Soak" + (OperatingSystem.IsWindows() ? ".exe" : ""));

    public static Process Start(params string[] arguments) =>
        Process.Start(new ProcessStartInfo(Program, arguments) { RedirectStandardOutput = true })!;
}
