namespace Ludaro.Engine;

/// <summary>
/// The program's own texts: a table with a row for each key and a column for each language, as tab-separated lines. A key that
/// lacks a translation is refused when the table is read.
/// </summary>
public sealed class TextTable
{
    private readonly Dictionary<(string Key, string Language), string> texts = [];

    public TextTable(string name, string table)
    {
        var lines = table.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Languages = [.. lines[0].TrimEnd('\r').Split('\t').Skip(1)];
        foreach (var line in lines.Skip(1))
        {
            var cells = line.TrimEnd('\r').Split('\t');
            if (cells.Length != Languages.Count + 1 || cells.Any(string.IsNullOrWhiteSpace))
                throw new InvalidDataException($"'{name}' lacks a translation of '{cells[0]}'.");
            for (var i = 0; i < Languages.Count; i++)
                texts.Add((cells[0], Languages[i]), cells[i + 1].Replace("\\n", "\n"));
        }
    }

    public IReadOnlyList<string> Languages { get; }

    public string this[string key, string language] => texts.TryGetValue((key, language), out var text)
        ? text
        : throw new KeyNotFoundException($"There is no text '{key}' in '{language}'.");
}
