/*
 * Starts the saver again and again on one folder, kills it after a random wait, and checks the
 * state that the next start finds against the last one reported as saved.
 */
namespace Ludaro.Soak;

/// <summary>Kills a program while it saves. Each start must find the last state that was safe, or the one that was on its way.</summary>
public sealed class SaveSoak(Action<string> say)
{
    private readonly Random random = new(1);

    public void Run(int kills)
    {
        var folder = Directory.CreateTempSubdirectory("ludaro-soak-").FullName;
        var (safe, arrived, halfWritten) = (0, 0, 0);
        for (var i = 1; i <= kills; i++)
        {
            using var saver = Itself.Start(Saver.Argument, folder);
            var found = int.Parse(saver.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"Start {i} in {folder} ended."));
            // A kill can hit after a state was stored but before its number was printed. After 41,
            // both 41 and 42 are right; the -1 of a damaged state isn't.
            if (found != safe && found != safe + 1)
                throw new InvalidOperationException($"Start {i} in {folder} found state {found} after {safe} was safe.");
            arrived += found - safe;
            safe = found;
            Thread.Sleep(random.Next(300));
            saver.Kill();
            // Numbers printed before the kill may still be in the pipe; the next start is judged
            // by the last of them.
            while (saver.StandardOutput.ReadLine() is { } line)
                safe = int.Parse(line);
            saver.WaitForExit();
            halfWritten += File.Exists(Path.Combine(folder, Saver.Location + ".temp")) ? 1 : 0;
            if (i % 20 == 0)
                say($"{i} kills, {safe} states saved; {halfWritten} kills hit a write, {arrived} of those states were found");
        }
        Directory.Delete(folder, recursive: true);
    }
}
