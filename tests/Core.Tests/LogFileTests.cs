/*
 * Checks that the log keeps failures readable, limits repeats and size, and never throws itself.
 * Each test writes into a temporary folder of its own, which Dispose deletes.
 */
using VelkCore;

namespace Ludaro.Core.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("ludaro-log-");

    private string FilePath => Path.Combine(folder.FullName, "Saves", "Ludaro.log");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void FailuresAreKeptWithTimeAndVersionAndTheNewestSurvive()
    {
        var log = new LogFile(FilePath, "Ludaro 9.0.0");
        log.Write(new InvalidOperationException("first"));
        for (var i = 0; i < 1000; i++)
            log.Write(new InvalidOperationException("in every frame"));
        var lines = File.ReadAllLines(FilePath);
        Assert.Matches(@"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d [+-]\d\d:\d\d, Ludaro 9\.0\.0: System\.InvalidOperationException: first$", lines[0]);
        // 1001 writes leave 11 lines, so a failure that repeats in every frame can't fill the
        // file.
        Assert.Equal(11, lines.Length);

        for (var i = 0; i < 300; i++)
            log.Write(new InvalidOperationException($"{i} " + new string('x', 10000)));
        // The 300 entries come to about 3 million bytes, so older ones must have gone, while the
        // last one, 299, is still there.
        Assert.InRange(new FileInfo(FilePath).Length, 500_000, 1_100_000);
        lines = File.ReadAllLines(FilePath);
        Assert.All(lines, line => Assert.Contains("Ludaro 9.0.0", line));
        Assert.Contains("299 xxx", lines[^1]);
    }

    [Fact]
    public void AFileThatCannotBeWrittenStopsNothing()
    {
        // A folder in the place of the file makes writing fail.
        Directory.CreateDirectory(FilePath);
        new LogFile(FilePath, "Ludaro").Write(new InvalidOperationException("lost"));
    }
}
