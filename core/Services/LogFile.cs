using System.Text;

namespace VelkCore;

/// <summary>
/// Keeps what failed in a text file, for players who can't see a console. It never fails itself, and forgets its older half when it grows
/// too long.
/// </summary>
public sealed class LogFile(string path, string version)
{
    private const int MostBytes = 1 << 20;

    private readonly Lock access = new();
    private string? last;
    private int repeated;

    /// <summary>From any thread. A failure that comes again and again is written down ever more rarely.</summary>
    public void Write(Exception failure) => Write(failure.ToString());

    /// <inheritdoc cref="Write(Exception)"/>
    public void Write(string text)
    {
        lock (access)
        {
            repeated = text == last ? repeated + 1 : 0;
            last = text;
            if ((repeated & (repeated + 1)) != 0)
                return;
            var what = repeated == 0 ? text : $"the same, {repeated + 1} times";
            Append($"{DateTimeOffset.Now:yyyy-MM-dd HH:mm:ss zzz}, {version}: {what}\n");
        }
    }

    private void Append(string text)
    {
        try
        {
            Console.Error.Write(text);
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            using var file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
            if (file.Length > MostBytes)
                KeepNewerHalf(file);
            file.Seek(0, SeekOrigin.End);
            file.Write(Encoding.UTF8.GetBytes(text));
        }
        catch (Exception)
        {
            // A full disk or a folder without rights must not become the next failure.
        }
    }

    private static void KeepNewerHalf(FileStream file)
    {
        var kept = new byte[MostBytes / 2];
        file.Seek(-kept.Length, SeekOrigin.End);
        file.ReadExactly(kept);
        var line = Array.IndexOf(kept, (byte)'\n') + 1;
        file.SetLength(0);
        file.Write(kept.AsSpan(line));
    }
}
