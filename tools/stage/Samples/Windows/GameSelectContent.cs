/*
 * Fills two windows about picking a game with fixed sample data. The first shows one game in
 * detail, above a centred strip of icons for the whole of MainMaster.GameAll; the second lays the
 * same array out as a grid by copying a template item. Both take their pictures from GameIcon and
 * their words from the translator passed to Fill, and neither keeps state of its own.
 */
using Master;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

internal sealed class GameSelectContent : WindowContent<GameSelectUiElements>
{
    protected override void Fill(GameSelectUiElements ui, ICategoryTranslator<UiText> text)
    {
        var game = MainMaster.Find(GameTitle.Tumbrix);
        ui.Prev.TouchRoot.Active = ui.Next.TouchRoot.Active = ui.GameListIcon.ButtonTouchRoot.Active = false;
        ui.Prev.ControllerKeymap.Set(UiControlInput.L1);
        ui.Next.ControllerKeymap.Set(UiControlInput.R1);
        ui.Info.Set(UiControlInput.R3);
        ui.GameListIcon.Keymap.Set(UiControlInput.Square);
        ui.GameTitleInfo.Set(text, game);
        ui.Designer.Text = text.Get(UiText.WordDesignedBy, string.Join(" & ", game.Designer));
        ui.NewBadge.Text.Text = text.Get(UiText.BadgeNew);
        ui.NewBadge.Root.Active = true;
        using (var medals = ui.Medals.Edit())
        {
            for (var i = 0; i < 5; i++)
            {
                // Two of the five medals show as owned, the other three as not owned.
                var medal = medals.Create();
                (medal.Owned.Object.Active, medal.NotOwned.Object.Active) = (i < 2, i >= 2);
            }
        }
        var games = MainMaster.GameAll;
        using (var icons = ui.GameIcons.Edit())
        {
            foreach (var other in games)
            {
                var icon = icons.Create();
                icon.Image.Picture = GameIcon.Get(other.Title);
                icon.NewBadge.Active = false;
            }
        }
        // Spreads the icons 24 apart around zero. Dividing by 2f keeps the half steps, so four
        // games land at -36, -12, 12 and 36, and three at -24, 0 and 24.
        for (var i = 0; i < games.Length; i++)
            ui.GameIcons.Elements[i].Root.Transform.LocalPosition = new((i - (games.Length - 1) / 2f) * 24, 0, 0);
    }
}

internal sealed class GameListContent : WindowContent<GameListUiElements>
{
    protected override void Fill(GameListUiElements ui, ICategoryTranslator<UiText> text)
    {
        ui.Sort.Text = $"{text.Get(UiText.WordSortTitle)}: {text.Get(UiText.WordSortPlayerNumDescending)}";
        ui.MultipleSelect.Description.Text = text.Get(UiText.DescriptionMultipleGameSelect);
        ui.MultipleSelect.Submit.Text = text.Get(UiText.ButtonLudaro);
        ui.MultipleSelect.Back.Text = text.Get(UiText.ButtonBack);
        ui.MultipleSelect.Back.Set(UiControlInput.Cancel);
        // The template's own position is the origin that the grid offsets are added to.
        var place = ui.ItemPrefab.LayoutRect.AnchoredPosition;
        for (var i = 0; i < MainMaster.GameAll.Length; i++)
        {
            var item = VelkUi.MappedObjectExtension.Duplicate(ui.ItemPrefab);
            item.Image.Picture = GameIcon.Get(MainMaster.GameAll[i].Title);
            item.Label = MainMaster.GameAll[i].PlayerString;
            // Items 1, 6, 11 and so on are selected; item 6 is the active one too, so both marks
            // can be seen together.
            item.Selected.Active = i % 5 == 1;
            item.Active.Active = i == 6;
            // Four to a row, centred on the template: columns sit at -112.5, -37.5, 37.5 and
            // 112.5. The row uses whole-number division, so item 6 is in column 2 of row 1 and
            // gets the offset (37.5, 0), while item 0 gets (-112.5, 70).
            item.LayoutRect.AnchoredPosition = place + new System.Numerics.Vector2((i % 4 - 1.5f) * 75, (1 - i / 4) * 70);
        }
        ui.ItemPrefab.Root.Active = false;
    }
}
