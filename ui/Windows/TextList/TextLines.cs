namespace Ui.Window.TextList;

/// <summary>Breaks texts into the lines of a list.</summary>
internal static class TextLines
{
    private const int Width = 55;

    public static string Rule { get; } = new('-', 63);

    public static void AddLines(this UiList<TextLineUiElements>.Editor list, params string[] lines)
    {
        foreach (var line in lines)
        {
            list.Add(row =>
            {
                row.Text.Text = RichMarkup.Literal(line.TrimEnd('\r'));

                // Letters are all of one size, but a long address may not run off the paper.
                row.Text.RichBestFit = line.Length > Rule.Length;
            });
        }
    }

    /// <summary>Whole words, as many as fit. An empty line is left out, unless it ends with a carriage return.</summary>
    public static IEnumerable<string> Wrap(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            var row = "";
            foreach (var word in line.Split(' '))
            {
                if (word.Length + row.Length > Width)
                {
                    if (row.Length > 0)
                        yield return row;
                    row = "";
                }
                row = row.Length == 0 ? word : $"{row} {word}";
            }
            if (row.Length > 0)
                yield return row;
        }
    }
}
