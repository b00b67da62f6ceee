/*
 * Turns a line of words into a DebugEntrance: the first names the mode, and the others are options
 * that change it one by one.
 */
using System.Globalization;
using Zabo.Scene;

namespace Ludaro.Stage;

/// <summary>Reads the way into a game: "OfflineMorvane people 2 computers 3 watching seed 12345".</summary>
internal static class Entrance
{
    public static DebugEntrance Read(string text)
    {
        var words = new Queue<string>(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        // An empty text has no first word and gives the same error as an unknown mode.
        if (!words.TryDequeue(out var name) || !Enum.TryParse<DebugEnterMode>(name, out var mode))
            throw new StageException($"there is no mode '{name}', only {string.Join(", ", Enum.GetNames<DebugEnterMode>())}");
        var entrance = new DebugEntrance(mode);
        while (words.TryDequeue(out var word))
        {
            entrance = word switch
            {
                "people" => entrance with { People = Number(word) },
                "computers" => entrance with { Computers = Number(word) },
                "watching" => entrance with { IsWatching = true },
                "seed" => entrance with { Seed = Number(word) },
                _ => throw new StageException($"'{word}' says nothing; there are people, computers, watching and seed"),
            };
        }
        return entrance;

        // Takes from the same queue as the loop: after "people", it removes the "2", so the loop
        // goes on with "computers". At the end of the text there is nothing to take.
        int Number(string word) => words.TryDequeue(out var number)
            ? int.Parse(number, CultureInfo.InvariantCulture)
            : throw new StageException($"'{word}' needs a number");
    }
}
