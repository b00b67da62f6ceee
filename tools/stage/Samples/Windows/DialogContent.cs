/*
 * Fills the message dialog in its forms with one and with two buttons, and a long list of credits.
 * The dialogs differ just in the texts they give to their base class, which does the filling and
 * centring.
 */
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>
/// Without a cancel text the second button is hidden, which makes a plain message of the dialog.
/// </summary>
internal abstract class DialogContent(MessageDialogText message, MessageDialogText ok, MessageDialogText? cancel)
    : WindowContent<MessageDialogUiElements>
{
    protected override void Fill(IWindow window, MessageDialogUiElements ui, ITranslator texts)
    {
        var text = texts.GetTranslator<MessageDialogText>();
        ui.Text.Text = text.Get(message, "Morvane");
        ui.Ok.Text = text.Get(ok);
        ui.Cancel.SetActive(cancel != null);
        if (cancel != null)
            ui.Cancel.Text = text.Get(cancel.Value);

        // A short message stands in the middle, and all its lines begin at the same place.
        ui.Text.HorizontalAlignment = Engine.HorizontalAlignment.Left;
        // Measured after the text is set, since the width depends on it. With 400 wide and a text
        // of 300, 100 is free and the text moves right by 50. A text wider than its place gives a
        // negative rest, which Max turns into no move.
        var free = ui.Text.LayoutRect.Size.X - ui.Text.PreferredWidth;
        ui.Text.LayoutRect.AnchoredPosition += new System.Numerics.Vector2(Math.Max(free, 0) / 2, 0);
    }
}

internal sealed class MessageContent() : DialogContent(MessageDialogText.ErrorGeneral, MessageDialogText.ButtonClose, null);

internal sealed class QuestionContent() : DialogContent(
    MessageDialogText.ConfirmJoinPublicPlayingTable, MessageDialogText.ButtonPublicJoin, MessageDialogText.ButtonPublicCreate)
{
    protected override string Page => "Question";
}

internal sealed class CreditsContent : WindowContent<TextListUiElements>
{
    private const string Line = "---------------------------------------------------------------";

    protected override void Fill(TextListUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Back.Lead(text);
        // Only the index is used; the shown name comes from SamplePeople.Get, as in the other
        // samples.
        var names = SamplePeople.Names.Select((_, i) => SamplePeople.Get(i).Name.ToString());
        using var rows = ui.ElementList.Edit();
        foreach (var line in new[] { Line, "Staff Credits", Line, "", "Game design", "- Morvane" }.Concat(names).Append(""))
            rows.Add(row => row.Text.Text = line);
        // Thirty equal lines after the names make the list long enough to scroll through.
        for (var i = 0; i < 30; i++)
            rows.Add(row => row.Text.Text = "Permission is hereby granted, free of charge, to any one");
    }
}
