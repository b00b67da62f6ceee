/*
 * Lets the players of one device wish for a category, or for any with the last button. LoadAsync
 * sets the fields that the other methods use, Show fills the choices, Ask waits for a press among
 * them, ShowChosen marks the result and Close takes everything away. ShowChosen changes the
 * balloon in a task that nobody awaits, which is why it and Close share a flag.
 */
namespace GameScene.Ruskle.Window;

/// <summary>What shall be drawn: one of five kinds, or any.</summary>
/// <param name="isShared">Several players at this device choose together.</param>
public sealed class CategoryVoteWindow(ILobbyModel model, TitleMaster words, bool isShared)
    : DisposableDisposer, IWindowView<CategoryVoteUiElements, RuskleText>, INoBarrier
{
    private IWindow window = null!;
    private CategoryVoteUiElements ui = null!;
    private ICategoryTranslator<RuskleText> text = null!;
    private Choices grid = null!;
    /// <summary>
    /// Place is column and row, and a null Value means any. It is empty until the title in Show has
    /// come in, so Ask and ShowChosen have to follow Show.
    /// </summary>
    private (Vector2Int Place, ActiveTextButtonUiElements Button, CategoryId? Value)[] choices = [];
    /// <summary>
    /// Tells the detached change of the balloon in ShowChosen that Close has begun.
    /// </summary>
    private bool isClosing;

    public Task<IEventReceiver?> LoadAsync(IWindow window, CategoryVoteUiElements ui, ICategoryTranslator<RuskleText> text)
    {
        (this.window, this.ui, this.text) = (window, ui, text);
        ui.Navi.SetupNaviComponent(enableAnimation: true);
        var receiver = new MenuEventReceiver(model, window);
        grid = new Choices(model, receiver);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>Ends while the last one still grows: it can be pressed as soon as it is to be seen.</summary>
    public async Task Show(IReadOnlyList<CategoryId> categories, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(Se.RusklePhaseTitle, skipToken);
        await ui.PhaseTitle.Show(text.Get(RuskleText.TitleVoteCategory), cancellationToken, skipToken);
        // Fills the columns downwards: with three rows, i = 4 gives column 1, row 1. A button
        // beyond the end of the categories gets null, so with five of them only i = 5 means any.
        choices = [.. ui.Buttons.Select((button, i) =>
            (new Vector2Int(i / CategoryVoteLayout.Rows, i % CategoryVoteLayout.Rows), button, i < categories.Count ? categories[i] : (CategoryId?)null))];
        await Task.WhenAll(choices.Select(async (choice, i) =>
        {
            choice.Button.Text = choice.Value is { } category ? words.GetText(category) : text.Get(RuskleText.UiCategoryRandom);
            // Starts the buttons 0.06 seconds apart. As their growth is not awaited, six buttons
            // are done here after 5 * 0.06 = 0.3 seconds, although the last one needs 0.4 more to
            // reach its full size.
            await Tween.Wait(i * 0.06f, cancellationToken, skipToken);
            SoundHolder.Play(Se.RuskleVoteButtonShow, skipToken);
            choice.Button.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken).Detach();
        }));
    }

    /// <summary>Asks this device once for all of its players.</summary>
    /// <returns>None for any.</returns>
    public Task<CategoryId?> Ask(CancellationToken cancellationToken)
    {
        ui.Navi.SetSelfText(text, isShared ? RuskleText.NaviVoteCategoryTogether : RuskleText.NaviVoteCategory);
        // Not awaited, so that the question is open while the balloon is still coming in.
        ui.Navi.Navi!.Show(isSelf: true, cancellationToken).Detach();
        return grid.Ask(
            Choices.Grid(choices.Select(choice => choice.Place)),
            [.. choices.Select(choice => new Choice<CategoryId?>(choice.Button.Button, choice.Value))], null, cancellationToken);
    }

    /// <summary>Marks what this device has wished for first. The others can't be pressed any more.</summary>
    public void ShowChosen(CategoryId? chosen)
    {
        // An active mark means that a wish has been shown already. Players who share a device each
        // send the same wish, and the later ones must not mark or repaint anything.
        if (ui.Marks.Any(mark => mark.Active))
            return;
        // Marks and choices both follow the order of the buttons, so one index fits both. The
        // value has to be among the choices, because FindIndex gives -1 for one that isn't; null
        // finds the first button without a category.
        ui.Marks[Array.FindIndex(choices, choice => choice.Value == chosen)].Active = true;
        foreach (var (_, button, _) in choices.Where(choice => choice.Value != chosen))
        {
            button.Mapper.Get<Panel>("Base").Paint(Palette.Quiet);
            button.TextObject.Color = Palette.Paper;
        }
        Change().Detach();

        async Task Change()
        {
            // Bound to the lifetime of the window's root, since no caller awaits this task or
            // gives it a token.
            await ui.Navi.Navi!.Hide(ui.Root.Lifetime);
            // Close may have begun while the balloon was going out. Without this check the waiting
            // text would appear in a window that is being cleared.
            if (isClosing)
                return;
            ui.Navi.SetOtherText(text, RuskleText.NaviVoteCategoryWait);
            await ui.Navi.Navi!.Show(isSelf: false, ui.Root.Lifetime);
        }
    }

    public async Task Close(CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Set before the first await, so that a change of the balloon that is still under way
        // finds it when it goes on.
        isClosing = true;
        ui.Navi.Hide();
        await Task.WhenAll(ui.Buttons.Select(button => button.Root.PopOut(0.4f, cancellationToken, skipToken)).ToArray());
        await ui.PhaseTitle.Hide(cancellationToken, skipToken);
        window.CloseImmediate();
    }
}

public sealed class CategoryVoteUiElements : ElementSet, IWindowUiElements
{
    public CategoryVoteUiElements(UiMapper mapper)
        : base(mapper)
    {
        (PhaseTitle, Navi) = (mapper.Child<PhaseTitleUiElements>("Phase Title"), mapper.Child<SelfOtherNaviUiElements>("Navi"));
        // The names count from 1, as CategoryVoteLayout.Make gives them; both have to change
        // together.
        Buttons = [.. Enumerable.Range(1, CategoryVoteLayout.Buttons)
            .Select(number => mapper.Child<ActiveTextButtonUiElements>($"Category {number}"))];
        Marks = [.. Buttons.Select(button => button.Mapper.Get("Selected"))];
        foreach (var button in Buttons)
            button.Interactable = false;
    }

    public static string Address => "Ruskle Category Vote";

    public PhaseTitleUiElements PhaseTitle { get; }
    public SelfOtherNaviUiElements Navi { get; }

    /// <summary>The last one is for any.</summary>
    public ActiveTextButtonUiElements[] Buttons { get; }

    /// <summary>On the button that was pressed.</summary>
    public SceneObject[] Marks { get; }
}

/// <summary>Two columns below the studio.</summary>
internal static class CategoryVoteLayout
{
    /// <summary>
    /// Used for the drawn places and for those in Show, so that the grid agrees with what is seen.
    /// </summary>
    public const int Rows = 3;
    public const int Buttons = Constant.CategoryOptions + 1;

    private static readonly Vector2 Size = new(206, 40);
    private static readonly Vector2 Gap = new(18, 11);

    public static void Make(SceneObject window)
    {
        window.PhaseTitle("Phase Title", new(0.5f, 1), new(0, -50));
        var sheet = window.Cover("Sheet").With(new ChoiceSheet());
        for (var i = 0; i < Buttons; i++)
        {
            var (column, row) = (i / Rows, i % Rows);
            // The columns lie at -112 and 112, half of 206 + 18 to each side. Rows are counted
            // from the top but measured from the lower edge: row 0 is at 10 + 2 * 51 = 112, row 2
            // at 10.
            var place = new Vector2((column - 0.5f) * (Size.X + Gap.X), 10 + (Rows - 1 - row) * (Size.Y + Gap.Y));
            var button = sheet.TextButton(
                $"Category {i + 1}", i == Buttons - 1 ? ButtonLook.White : ButtonLook.Blue, new(0.5f, 0), place, Size, 17);
            button.Ring("Active", Size.Y / 2, 3).Hidden();
            button.Box("Selected", Vector2.One, new(2, 4), new(24)).Centered().With(Build.Flat(Color.Hex("3CB54A"))).Hidden()
                .Picture("Sign", Signs.Check, Build.Middle, default, new(17));
            button.Hidden();
        }

        // Over the empty paper on the easel.
        sheet.SelfOtherBalloon("Navi", Build.Middle, new(0, 85));
    }
}
