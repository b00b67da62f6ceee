using System.Text;

namespace Ludaro.RecordTool;

/// <summary>A value as a reader sees it: a text, or a text with named parts. Parts of a list have no names.</summary>
public sealed record Shown(string Text, IReadOnlyList<(string? Name, Shown Value)>? Parts = null)
{
    private const int LineLength = 120;

    public Shown Named(string name) => Text == "" ? this with { Text = name } : new Shown(name, [(null, this)]);

    public override string ToString()
    {
        var lines = new StringBuilder();
        Write(lines, "", 0);
        return lines.ToString();
    }

    public string InOneLine()
    {
        if (Parts == null)
            return Text;
        var parts = string.Join(", ", Parts.Select(part => Prefix(part.Name, "") + part.Value.InOneLine()));
        return Parts.Any(part => part.Name != null) ? $"{Text}({parts})" : $"{Text}[{parts}]";
    }

    private void Write(StringBuilder lines, string name, int level)
    {
        var indent = new string(' ', level * 2);
        if (level > 0 && InOneLine() is var line && indent.Length + name.Length + line.Length <= LineLength)
        {
            lines.AppendLine($"{indent}{name}{line}");
            return;
        }
        if (name != "" || Text != "")
            lines.AppendLine($"{indent}{name}{Text}".TrimEnd());
        foreach (var (partName, part) in Parts ?? [])
            part.Write(lines, Prefix(partName, "- "), level + 1);
    }

    private static string Prefix(string? name, string nameless) => name == null ? nameless : $"{name}: ";
}
