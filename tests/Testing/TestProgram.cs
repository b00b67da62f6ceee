using VelkCore;
using VelkCore.Repository;

namespace Ludaro.Testing;

/// <summary>
/// A <see cref="TestHost"/> as the running program, with an empty repository and a save folder of its own. One at a time: the program
/// is shared.
/// </summary>
public class TestProgram : TestHost
{
    public TestProgram()
    {
        Host.Loop.Do(() => Core.Start(Host));
        Static.InitializeOnLoadMethod();
        LocalFile.SaveDataDirectoryPath = SaveFolder;
    }

    public string SaveFolder { get; } = Path.Combine(Path.GetTempPath(), $"ludaro-{Guid.NewGuid():N}");

    public override void Dispose()
    {
        PendingWrites.Finish(TimeSpan.FromSeconds(5));
        if (Directory.Exists(SaveFolder))
            Directory.Delete(SaveFolder, recursive: true);
        base.Dispose();
        GC.SuppressFinalize(this);
    }
}
