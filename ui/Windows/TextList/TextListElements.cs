/*
 * Turns the parts of a long text into rows of a scrolling list. A part writes itself through Add
 * into an editor that the caller has opened, so the order of the calls is the order of the rows.
 * One part may take several rows, as a title does with a rule above and below it.
 */
namespace Ui.Window.TextList;

/// <summary>A part of a long text.</summary>
public interface ITextListElement
{
    void Add(UiList<TextLineUiElements>.Editor list);
}

public sealed record Title(string Text) : ITextListElement
{
    public void Add(UiList<TextLineUiElements>.Editor list) => list.AddLines(TextLines.Rule, Text, TextLines.Rule);
}

public sealed record Space : ITextListElement
{
    public void Add(UiList<TextLineUiElements>.Editor list) => list.AddLines("");
}

public sealed record Heading1(string Text) : ITextListElement
{
    /// <summary>
    /// Underlining needs markup, so the row is built by hand instead of through AddLines, and the
    /// heading passes through RichMarkup.Literal so that the underline is the only tag meant.
    /// </summary>
    public void Add(UiList<TextLineUiElements>.Editor list) => list.Add(row =>
    {
        row.Text.Raw.Markup = true;
        row.Text.Text = $"<u>{RichMarkup.Literal(Text)}</u>";
    });
}

public sealed record Heading2(string Text) : ITextListElement
{
    public void Add(UiList<TextLineUiElements>.Editor list) => list.AddLines($"- {Text}");
}

public sealed record Paragraph(string Text) : ITextListElement
{
    public void Add(UiList<TextLineUiElements>.Editor list) => list.AddLines([.. TextLines.Wrap(Text)]);
}

public sealed record Footer(string Text) : ITextListElement
{
    public void Add(UiList<TextLineUiElements>.Editor list) => list.AddLines("", TextLines.Rule, Text);
}

public sealed record Line : ITextListElement
{
    public void Add(UiList<TextLineUiElements>.Editor list) => list.AddLines("", TextLines.Rule, "");
}
