/*
 * Fills the options window in several variants that share one layout. OptionsPage sets the title
 * and back button, hides the three lists and both notes, and then calls Show, where each page
 * turns on what it needs. Pages made of plain rows go through ShowRows; the colour and user pages
 * fill their own lists.
 */
using Master;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A page of the options; <see cref="Fill(OptionsUiElements, ICategoryTranslator{UiText})"/> fills its list.</summary>
internal abstract class OptionsPage(UiText title) : WindowContent<OptionsUiElements>
{
    protected override void Fill(OptionsUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Title.Text = text.Get(title);
        ui.Back.Lead(text);
        // A page starts with its lists hidden, so a Show that forgets to activate its root leaves
        // the list invisible.
        ui.ElementListRoot.Active = ui.IconListRoot.Active = ui.PlayerListRoot.Active = false;
        ui.Note.SetActive(false);
        ui.BottomNote.SetActive(false);
        // Comes last so that a page can override what was set above, as the users page does with
        // the title.
        Show(ui, text);
    }

    /// <summary>
    /// Called at the end of Fill, with lists and notes hidden.
    /// </summary>
    protected abstract void Show(OptionsUiElements ui, ICategoryTranslator<UiText> text);

    /// <summary>
    /// Turns the element list on and adds one row per callback, in the order given. A callback sets
    /// only what differs in its row.
    /// </summary>
    protected static void ShowRows(OptionsUiElements ui, IEnumerable<Action<OptionsElementUiElements>> fill)
    {
        ui.ElementListRoot.Active = true;
        using var rows = ui.ElementList.Edit();
        foreach (var row in fill)
            rows.Add(row);
    }
}

internal sealed class OptionsMenuPage() : OptionsPage(UiText.MenuOptions)
{
    private static readonly UiText[] Entries =
    [
        UiText.MenuEditName, UiText.MenuEditIcon, UiText.MenuEditColor, UiText.MenuRecord, UiText.MenuAchievements, UiText.MenuGameConfig,
        UiText.MenuGraphicsConfig, UiText.MenuBlock, UiText.MenuLanguage,
    ];

    /// <summary>
    /// The cast is needed because the compiler can't infer a delegate type for the inner lambda
    /// from Select alone.
    /// </summary>
    protected override void Show(OptionsUiElements ui, ICategoryTranslator<UiText> text) =>
        ShowRows(ui, Entries.Select(entry => (Action<OptionsElementUiElements>)(row => row.Button.Text = text.Get(entry))));
}

/// <summary>Everything that a row can be.</summary>
internal sealed class OptionsRowsPage() : OptionsPage(UiText.MenuGraphicsConfig)
{
    protected override string Page => "Rows";

    protected override void Show(OptionsUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Note.SetActive(true);
        ui.Note.Text = text.Get(UiText.MenuServerDescription);
        // Four rows, each with another feature: the current mark, the new badge, an input field
        // and plain text. The type is set only on the last two.
        ShowRows(ui, [
            row => (row.Button.Text, row.Current.Active) = (text.Get(UiText.MenuConfigWindowModeWindowedFullScreen), true),
            row => (row.Button.Text, row.NewBadge.Active) =
                ($"{text.Get(UiText.MenuConfigFps)}: {text.Get(UiText.MenuConfigFpsUnlimited)}", true),
            row => row.Type = OptionsElementType.InputField,
            row => (row.Type, row.Text.Text) = (OptionsElementType.Text, text.Get(UiText.RecordPlayersCount, 8, 1234))]);
    }
}

internal sealed class OptionsColorsPage() : OptionsPage(UiText.MenuEditColor)
{
    protected override string Page => "Colors";

    protected override void Show(OptionsUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.IconListRoot.Active = true;
        using var rows = ui.IconList.Edit();
        // A foreach variable is new on each pass, so the lambda can capture it without a copy.
        foreach (var color in MainMaster.UserColorAll)
        {
            rows.Add(row =>
            {
                row.Icon.Icon = UserIcon.Get(SamplePeople.Get(0).Icon, color.Color);
                // Marks the second colour, so the master needs at least two. The icon is the same
                // throughout, which leaves colour as the only difference.
                row.Active.Active = color == MainMaster.UserColorAll[1];
            });
        }
    }
}

internal sealed class OptionsUsersPage() : OptionsPage(UiText.MenuBlockList)
{
    protected override string Page => "Users";

    protected override void Show(OptionsUiElements ui, ICategoryTranslator<UiText> text)
    {
        // Replaces the title that Fill has set. The 12 is the number of rows made below, so the
        // two belong together.
        ui.Title.Text = $"{text.Get(UiText.MenuBlockList)} 12/50";
        ui.PlayerListRoot.Active = true;
        ui.BottomNote.SetActive(true);
        ui.BottomNote.Text = text.Get(UiText.MenuBlockListDescription);
        using var rows = ui.PlayerList.Edit();
        // Goes past the eight sample names, which then repeat: person 8 has the name of person 0.
        // Icons are looked up without wrapping, so the master must hold at least 12.
        for (var i = 0; i < 12; i++)
        {
            // A copy for the lambda, because the loop variable is shared by all passes.
            var number = i;
            rows.Add(row =>
            {
                var player = SamplePeople.Get(number);
                row.Name.Text = player.Name.ToString();
                row.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
                // Person 1 is left unblocked so that both states of a row can be seen.
                row.Blocked.Active = number != 1;
            });
        }
    }
}
