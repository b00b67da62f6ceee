using Ludaro.App;
using Ludaro.Engine;

AppDomain.CurrentDomain.UnhandledException += (_, end) => Start.Log.Write((Exception)end.ExceptionObject);
TaskScheduler.UnobservedTaskException += (_, task) => Start.Log.Write(task.Exception);
try
{
    Run();
    return 0;
}
catch (Exception failure) when (failure is PlatformNotSupportedException or FileNotFoundException)
{
    Start.Log.Write(failure);
    var help = failure is PlatformNotSupportedException ? "A newer driver for the graphics card may help." : "Please unpack all of Ludaro.";
    SdlWindow.ShowError("Ludaro", $"Ludaro can't run.\n\n{failure.Message}\n{help}");
    return 1;
}

static void Run()
{
    using var host = Start.CreateHost();

    // What the title needs is read while the window opens.
    Start.Open(host);
    using var window = new SdlWindow(host, new WindowOptions("Ludaro"));
    Start.FollowSettings(host, window);
    window.Run();

    // The last picture stays while everything is put away.
    window.Draws = false;
    Start.Finish(host);
}
