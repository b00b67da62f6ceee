/*
 * Runs the manual from one reactive value, the chosen chapter and page. Rows and pager buttons
 * write to it; its subscribers mark the rows and their dots, and ShowPage switches between the
 * film and a page. LoadAsync sets the start value before anything subscribes, and subscribes
 * ShowPage after the pages and the film exist, because that call shows the first page at once.
 */
namespace Ui.Window;

/// <summary>How a game is played: chapters on the left, and one page of the chosen one, or the film that introduces the game.</summary>
/// <param name="forDebug">Only a press opens a chapter, not the focus.</param>
public sealed class ManualWindow(IModel model, GameTitle title, bool forDebug)
    : DisposableDisposer, IWindowView<ManualUiElements, UiText>
{
    private const int Introduction = 0;
    private const float ExtraSpace = 50;

    /// <summary>Chapter 0 is the introduction; the others are those of the manual, from 1 on.</summary>
    private readonly ReactiveProperty<(int Chapter, int Page)> selecting = new();

    public async Task<IEventReceiver?> LoadAsync(IWindow window, ManualUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var manual = (await Core.LoadAddressable<ManualAsset>($"Manual/{title}")).AddTo(this).Value;
        var words = new ManualText(Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator($"Manual{title}").All);
        var receiver = new MenuEventReceiver(model, window);
        // The untouched value would be (0, 0), the introduction, so a manual without a film has to
        // start at chapter 1.
        selecting.Value = (manual.HasIntroMovie ? Introduction : 1, 0);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => window.Close(model));
        ui.Title.Text = translator.GetTranslator<GameTitle>().Get(title);
        ShowChapters();

        // The new page isn't checked here. It stays in range because ManualPages hides the button
        // for going back on the first page and the one for going on on the last.
        var pages = new ManualPages(ui.ImageText, model, turn => selecting.Value = (selecting.Value.Chapter, selecting.Value.Page + turn));
        var film = new ManualFilm(ui.Video, model, manual, window.Root.Add<MoviePlayer>());
        pages.AddTo(this);
        film.AddTo(this);
        selecting.Subscribe(ShowPage).AddTo(this);
        receiver.ShowCursor.Value = false;
        receiver.Set(new VerticalListSelector<CategoryUiElements>(ui.CategoryList, (0, 0), ExtraSpace), ui.Back.Button);
        return receiver;

        void ShowChapters()
        {
            using var rows = ui.CategoryList.Edit();
            if (manual.HasIntroMovie)
                rows.Add(row => FillRow(row, receiver, Introduction, translator.Get(UiText.ManualIntroduction), 0));
            for (var i = 0; i < manual.Categories.Count; i++)
            {
                // Numbers start at 1, as 0 is the introduction. The locals belong to one turn of
                // the loop, so the row's callbacks keep their own number and not the last i.
                var (number, chapter) = (i + 1, manual.Categories[i]);
                var name = words.Categories[HashedId.ToHash(chapter.LocalizeKey)].Text;
                rows.Add(row => FillRow(row, receiver, number, name, chapter.Pages.Count));
            }
        }

        void ShowPage((int Chapter, int Page) shown)
        {
            var isFilm = shown.Chapter == Introduction;
            (ui.Video.Root.Active, ui.ImageText.Root.Active) = (isFilm, !isFilm);
            // The button map follows what is in sight, so Left and Right press the pager only
            // while a page is shown.
            receiver.Set(isFilm ? film.Buttons : pages.Buttons);
            if (isFilm)
            {
                // Ends the frame loop behind the film and forgets its frames, so that a return to
                // the same page starts it again.
                pages.Stop();
                film.Show();
                return;
            }
            film.Leave();
            // Takes back the shift made for the rows: chapter 1 is Categories[0]. The introduction
            // has returned above and never gets here.
            var chapter = manual.Categories[shown.Chapter - 1];
            var page = chapter.Pages[shown.Page];
            var text = words.Categories[HashedId.ToHash(chapter.LocalizeKey)].Pages[HashedId.ToHash(page.LocalizeKey)];
            pages.Show(page, text.Replace("[PUBLIC]", translator.Get(UiText.RoomPublic)), shown.Page, chapter.Pages.Count);
        }
    }

    private void FillRow(CategoryUiElements row, MenuEventReceiver receiver, int chapter, string name, int pageCount)
    {
        row.Button.Text = name;
        // A press on the open chapter turns its page and wraps round: with 3 pages, page 2 leads
        // to (2 + 1) % 3 = 0. Another chapter opens at page 0. The introduction has a page count
        // of 0, which must not reach the remainder.
        row.Button.OnClickEvent(model, Se.CommonManualPage, () =>
            selecting.Value = (chapter, selecting.Value.Chapter == chapter && pageCount > 0 ? (selecting.Value.Page + 1) % pageCount : 0));
        using (var dots = row.Pages.Edit())
        {
            for (var page = 0; page < pageCount; page++)
                dots.Create();
        }
        // Runs once at subscription, so the dots it reaches by index must have been made before.
        selecting.Subscribe(shown =>
        {
            row.Button.Active = shown.Chapter == chapter;
            for (var page = 0; page < pageCount; page++)
                row.Pages.Elements[page].Active.Active = shown == (chapter, page);
        }).AddTo(row);

        // The row may just have been taken over from the entry that has the focus.
        if (forDebug)
            return;
        // Focus opens the chapter at its first page, so a press on the focused row then goes on to
        // the second.
        receiver.Selecting.Skip(1)
            .Where(control => control == row.Button.Button)
            .Subscribe(_ => selecting.Value = (chapter, 0))
            .AddTo(row);
    }
}
