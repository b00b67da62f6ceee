/*
 * Reads tab-separated tables into rows, gathers their faults, and gives out the texts of one
 * language grouped by category. Add may be called for many files, and the checks for repeated keys
 * and equal hashes run across all of them. Faulty rows with the right number of cells are kept
 * too, so Faults should be empty before the result of In is used.
 */
using VelkCore;
using VelkTextMaster.Definition;

namespace Ludaro.Texts;

/// <summary>The texts of the program as their authors write them, and what is wrong with them.</summary>
public sealed class TextTables
{
    private readonly List<TextRow> rows = [];
    private readonly HashSet<(string Category, string Key)> keys = [];
    /// <summary>
    /// Category names are filed under the empty category, the parts of keys under their own.
    /// </summary>
    private readonly Dictionary<(string Category, uint Hash), string> names = [];

    public static string[] Languages { get; } = [.. Enum.GetValues<Language>().Select(language => language.ToLanguageCode())];

    public static string Header { get; } = string.Join('\t', ["Category", "Key", .. Languages]);

    /// <summary>In the form in which a build shows errors, with file and line.</summary>
    public List<string> Faults { get; } = [];

    public void Add(string file, string table)
    {
        // Without the trim, the line break at the end of the file would count as a row with one
        // cell.
        var lines = table.TrimEnd('\n').Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].TrimEnd('\r');
            var found = i > 0 ? AddRow(line.Split('\t')) : line == Header ? [] : [$"the first line must be '{Header}'"];
            Faults.AddRange(found.Select(fault => $"{file}({i + 1}): error TEXT: {fault}"));
        }
    }

    /// <summary>The texts of one language, in the order of the tables.</summary>
    public IEnumerable<TextMaster> In(string language)
    {
        // The language must be one of Languages: for another the index is -1, and reading the rows
        // throws.
        var column = Array.IndexOf(Languages, language);
        return rows.GroupBy(row => row.Category, (category, texts) => new TextMaster(
            HashedId.ToHash(category),
            [.. texts.Select(row => new LocalizeKeyValue([.. row.Path.Select(HashedId.ToHash)], row.Texts[column]))]));
    }

    private List<string> AddRow(string[] cells)
    {
        if (cells.Length != Languages.Length + 2)
            return [$"{cells.Length} columns instead of {Languages.Length + 2}"];
        // Authors write a line break as a backslash and an n, since a real one would end the row.
        var row = new TextRow(cells[0], cells[1], [.. cells[2..].Zip(Languages, (text, language) => Typography.Set(text.Replace("\\n", "\n"), language))]);
        rows.Add(row);
        List<string> found = [.. row.Faults()];
        if (!keys.Add((row.Category, row.Key)))
            found.Add($"'{row.Category}' has '{row.Key}' already");
        CheckHash("", row.Category);
        foreach (var name in row.Path)
            CheckHash(row.Category, name);
        return found;

        void CheckHash(string category, string name)
        {
            // Texts are found by hash alone, so two names with one hash in the same category would
            // be mixed up. The same name may come again: "menu/start" and "menu/stop" share "menu"
            // without a fault.
            if (!names.TryAdd((category, HashedId.ToHash(name)), name) && names[(category, HashedId.ToHash(name))] is var other && other != name)
                found.Add($"'{name}' has the same hash as '{other}': rename one");
        }
    }
}
