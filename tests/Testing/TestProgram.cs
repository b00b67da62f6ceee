using VelkCore;
using VelkCore.Random;
using VelkCore.Repository;

namespace Ludaro.Testing;

/// <summary>
/// A <see cref="TestHost"/> as the running program, with an empty repository and a save folder of its own. One at a time: the program
/// is shared.
/// </summary>
public class TestProgram : TestHost
{
    private static TestProgram? running;

    public TestProgram()
    {
        // Nobody disposes what a test has made in a constructor that failed.
        running?.Close();
        running = this;
        Host.Loop.Do(() => Core.Start(Host));
        Static.InitializeOnLoadMethod();
        LocalFile.SaveDataDirectoryPath = SaveFolder;
        LinqExtensions.DefaultRandom = new SystemRandom(new Random(1));
    }

    public string SaveFolder { get; } = Path.Combine(Path.GetTempPath(), $"ludaro-{Guid.NewGuid():N}");

    protected override void Close()
    {
        running = null;
        PendingWrites.Finish(Patience);
        if (Directory.Exists(SaveFolder))
            Directory.Delete(SaveFolder, recursive: true);
        base.Close();
    }
}
