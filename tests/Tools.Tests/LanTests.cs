/*
 * Starts two copies of the LAN program as processes of their own and follows their play through
 * what they print. The host comes first, because its first line holds the code the guest needs.
 */
using System.Diagnostics;

namespace Ludaro.Tools.Tests;

public sealed class LanTests : IDisposable
{
    private readonly List<Process> programs = [];

    [Fact]
    public void TwoProgramsMeetByCodeAndPlay()
    {
        var host = Start("host", "Mira", "2", "here", "leave", "6");
        // Takes the six characters after "code "; ReadLine waits until the host has printed them.
        var code = host.ReadLine()!.Split("code ")[1][..6];
        var guest = Start("join", "Otto", code, "here", "leave", "2");
        Assert.Contains($"code {code}", guest.ReadLine());
        Assert.Contains("leaves", guest.ReadLine());
        Assert.Contains("leaves", host.ReadToEnd());
    }

    public void Dispose()
    {
        // Also ends programs that still run because an assertion failed halfway.
        foreach (var program in programs)
        {
            program.Kill();
            program.Dispose();
        }
    }

    private StreamReader Start(params string[] args)
    {
        programs.Add(Process.Start(new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Ludaro.Lan.dll"), .. args])
        {
            RedirectStandardOutput = true,
        })!);
        return programs[^1].StandardOutput;
    }
}
