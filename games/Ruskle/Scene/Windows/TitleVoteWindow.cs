/*
 * Lets the impostor pick the secret word from a grid while the others look on, then reveals the
 * answer. LoadAsync comes first, since it stores the elements and makes the grid that both
 * questions use. ShowReady and AskReady hold the words back behind a single button; Show then
 * fills the choices that Ask offers. ShowAnswer clears the grid, plays the reveal and closes the
 * window, so nothing can be shown here after it.
 */
namespace GameScene.Ruskle.Window;

/// <summary>The impostor names the word, and everybody sees among what.</summary>
public sealed class TitleVoteWindow(ILobbyModel model, TitleMaster words)
    : DisposableDisposer, IWindowView<TitleVoteUiElements, RuskleText>, INoBarrier
{
    private const float Seconds = 0.4f;

    private IWindow window = null!;
    private TitleVoteUiElements ui = null!;
    private ICategoryTranslator<RuskleText> text = null!;
    private Choices grid = null!;
    /// <summary>
    /// Where the balloon rests as loaded. MoveNavi counts from here and not from the present
    /// position, so repeated moves don't add up.
    /// </summary>
    private Vector2 home;
    /// <summary>
    /// Filled by Show and empty before it, so Ask has nothing to offer until Show has run.
    /// </summary>
    private (Vector2Int Place, ActiveTextButtonUiElements Button, TitleId? Value)[] choices = [];

    /// <summary>The impostor has the device in hand.</summary>
    public bool IsReady { get; private set; }

    public Task<IEventReceiver?> LoadAsync(IWindow window, TitleVoteUiElements ui, ICategoryTranslator<RuskleText> text)
    {
        (this.window, this.ui, this.text) = (window, ui, text);
        ui.Navi.SetupNaviComponent(enableAnimation: true);
        home = ui.Navi.RectTransform.AnchoredPosition;
        var receiver = new MenuEventReceiver(model, window);
        grid = new Choices(model, receiver);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>Calls the impostor, who may have won already.</summary>
    /// <param name="isHere">At this device.</param>
    public Task ShowReady(Board board, bool isHere, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SetNavi(board, isHere, RuskleText.NaviVoteTitleSelfPre);
        // Only the impostor's device has the OK button below the balloon, so only there it is
        // raised.
        MoveNavi(isHere ? TitleVoteLayout.AboveButton : 0);
        return ui.Navi.Navi!.Show(isHere, cancellationToken, skipToken);
    }

    /// <summary>Ends when the impostor has the device in hand.</summary>
    public async Task AskReady(IPlayer impostor, CancellationToken cancellationToken)
    {
        ui.Ok.Text = text.Get(RuskleText.ButtonShowWords);
        ui.Ok.Root.Active = true;
        try
        {
            // A grid question with one possible answer: the result is of no interest, only that
            // the impostor has pressed.
            await grid.Ask(buttons => new HorizontalSelector(buttons), [new Choice<bool>(ui.Ok.Button, true)], impostor, cancellationToken);
        }
        finally
        {
            // Reached after cancellation too, when the window may already be gone; a destroyed
            // button must not be touched.
            if (!ui.Root.IsDestroyed)
                ui.Ok.Root.Active = false;
        }
    }

    /// <summary>Ends while the last one still grows: it can be pressed as soon as it is to be seen.</summary>
    /// <param name="isHere">The impostor plays at this device; all others only look on.</param>
    public async Task Show(Board board, bool isHere, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Set before the first word appears, on onlooking devices as well, and not set back
        // afterwards.
        IsReady = true;
        SetNavi(board, isHere, RuskleText.NaviVoteTitleSelf);
        // Back down to the resting place, as the OK button no longer stands below.
        MoveNavi(0);
        // Places are column, then row: with nine rows, button 10 (from 0) is at column 1, row 1. A
        // button beyond the options gets null, which Ask hands back as no idea.
        choices = [.. ui.Titles.Select((button, i) => (
            new Vector2Int(i / TitleVoteLayout.Rows, i % TitleVoteLayout.Rows), button,
            i < board.TitleOptions.Count ? board.TitleOptions[i] : (TitleId?)null))];
        // Each button waits 0.04 seconds longer than the one before, so button 10 starts after 0.4
        // seconds. Only these waits are awaited; the growing is detached.
        await Task.WhenAll(choices.Select(async (choice, i) =>
        {
            choice.Button.Text = GetText(board, choice.Value);
            // Blue for those who can choose, white for onlookers. The button without a word is
            // dark for both.
            var look = isHere ? ButtonLook.Blue : ButtonLook.White;
            choice.Button.Mapper.Get<Panel>("Base").Paint(choice.Value == null ? ButtonLook.Dark.Plate : look.Plate);
            choice.Button.TextObject.Color = choice.Value == null ? ButtonLook.Dark.Ink : look.Ink;
            await Tween.Wait(i * 0.04f, cancellationToken, skipToken);
            choice.Button.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken).Detach();
        }));
    }

    /// <returns>None for no idea.</returns>
    public Task<TitleId?> Ask(IPlayer impostor, CancellationToken cancellationToken) =>
        grid.Ask(
            Choices.Grid(choices.Select(choice => choice.Place)),
            [.. choices.Select(choice => new Choice<TitleId?>(choice.Button.Button, choice.Value))], impostor, cancellationToken);

    /// <summary>First what the impostor said, then what was right; then the window closes.</summary>
    public async Task ShowAnswer(Board board, TitleId? answer, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // The grid must be gone first, because the answers appear in the same middle of the sheet.
        await Task.WhenAll([
            ui.Navi.Navi!.Hide(cancellationToken, skipToken),
            .. ui.Titles.Select(button => button.Root.PopOut(Seconds, cancellationToken, skipToken))]);
        ui.Answer.Set(text.Get(RuskleText.UiAnswerRuskle), GetText(board, answer));
        ui.Correct.Set(text.Get(RuskleText.UiAnswerCorrect), GetText(board, board.Title));
        // The layout puts this box left of the middle, at X = -114. It starts at X = 0, alone in
        // the centre, and later slides to the remembered place to make room for the correct word.
        var home = ui.Answer.LayoutRect.AnchoredPosition;
        ui.Answer.LayoutRect.AnchoredPosition = home with { X = 0 };
        SoundHolder.Play(Se.RuskleTitleRuskle, skipToken);
        await ui.Answer.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(2, cancellationToken, skipToken);
        // No answer is null and so differs from the title: it gets the incorrect sound.
        SoundHolder.Play(answer == board.Title ? Se.RuskleTitleCorrect : Se.RuskleTitleIncorrect, skipToken);
        // Slide, correct word and verdict run together; the three seconds for reading start when
        // the slowest has finished.
        await Task.WhenAll(
            ui.Answer.LayoutRect.SlideTo(home, Seconds, Ease.OutQuart, cancellationToken, skipToken),
            ui.Correct.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken),
            ShowVerdict(board, answer, cancellationToken, skipToken));
        await Tween.Wait(3, cancellationToken, skipToken);
        await Task.WhenAll(
            ui.Verdict.Object.PopOut(Seconds, cancellationToken, skipToken),
            ui.Answer.Root.PopOut(Seconds, cancellationToken, skipToken), ui.Correct.Root.PopOut(Seconds, cancellationToken, skipToken));
        window.CloseImmediate();
    }

    /// <summary>
    /// Without an answer there is no verdict to show, and the completed task lets the rest of the
    /// reveal go on.
    /// </summary>
    private Task ShowVerdict(Board board, TitleId? answer, CancellationToken cancellationToken, SkipToken skipToken)
    {
        if (answer == null)
            return Task.CompletedTask;
        var isRight = answer == board.Title;
        ui.Verdict.Text = text.Get(isRight ? RuskleText.UiAnswerRight : RuskleText.UiAnswerWrong);
        ui.Verdict.Color = isRight ? Palette.Mine : Palette.Paper;
        return ui.Verdict.Object.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
    }

    /// <summary>
    /// The text passed as self counts only while the impostor hasn't won. After a win, ShowReady
    /// and Show both use the same pair of texts.
    /// </summary>
    private void SetNavi(Board board, bool isHere, RuskleText self)
    {
        if (board.WonRuskle == true)
            ui.Navi.SetText(text, isHere, RuskleText.NaviVoteTitleSelfWon, RuskleText.NaviVoteTitleOtherWon);
        else
            ui.Navi.SetText(text, isHere, self, RuskleText.NaviVoteTitleOther);
    }

    private void MoveNavi(float up)
    {
        ui.Navi.RectTransform.AnchoredPosition = home + new Vector2(0, up);
        // Must follow the move, so that the balloon remembers the new height and not the old one.
        ui.Navi.Navi!.RememberY();
    }

    /// <summary>
    /// Null becomes the text for no answer, both on the dark button and in the answer box.
    /// </summary>
    private string GetText(Board board, TitleId? title) =>
        title is { } word ? words.GetText(board.Category, word) : text.Get(RuskleText.TitleUnanswer);
}

public sealed class TitleVoteUiElements : ElementSet, IWindowUiElements
{
    public TitleVoteUiElements(UiMapper mapper)
        : base(mapper)
    {
        Navi = mapper.Child<SelfOtherNaviUiElements>("Navi");
        // Numbered from 1, as TitleVoteLayout.Make names them: index 0 is "Title 1". Both loops
        // run to TitleVoteLayout.Titles, so every name is found.
        Titles =
            [.. Enumerable.Range(1, TitleVoteLayout.Titles).Select(number => mapper.Child<ActiveTextButtonUiElements>($"Title {number}"))];
        Ok = mapper.Child<ActiveTextButtonUiElements>("OK Button");
        (Answer, Correct) = (mapper.Child<WordUiElements>("Ruskle Answer"), mapper.Child<WordUiElements>("Correct Answer"));
        Verdict = mapper.Get<VelkText>("Verdict");
        foreach (var button in Titles)
            button.Interactable = false;
    }

    public static string Address => "Ruskle Title Vote";

    public SelfOtherNaviUiElements Navi { get; }

    /// <summary>The last one is for no idea.</summary>
    public ActiveTextButtonUiElements[] Titles { get; }

    public ActiveTextButtonUiElements Ok { get; }
    public WordUiElements Answer { get; }
    public WordUiElements Correct { get; }

    /// <summary>Over both answers.</summary>
    public VelkText Verdict { get; }
}

/// <summary>Two columns of nine words between the seats.</summary>
internal static class TitleVoteLayout
{
    /// <summary>
    /// Used for drawing and for the places in Show. Both must split the index alike, or the
    /// selector would move differently from what is seen.
    /// </summary>
    public const int Rows = 9;
    /// <summary>
    /// The decoys, the right word and one button for no idea.
    /// </summary>
    public const int Titles = Constant.Decoys + 2;

    /// <summary>How much higher the question stands while there is a button below it.</summary>
    public const float AboveButton = 62;

    private static readonly Vector2 Gap = new(18, 6);
    private static readonly Vector2 Size = new(206, 29);
    private static readonly Vector2 AnswerSize = new(216, 96);

    public static void Make(SceneObject window)
    {
        var sheet = window.Cover("Sheet").With(new ChoiceSheet());
        for (var i = 0; i < Titles; i++)
        {
            var (column, row) = (i / Rows, i % Rows);
            // Centres the columns on X = -112 and 112. Rows are 35 apart around Y = 11, from 151
            // for row 0 down to -129 for row 8; button 10 lands at (112, 116).
            var place = new Vector2((column - 0.5f) * (Size.X + Gap.X), 11 + ((Rows - 1) / 2f - row) * (Size.Y + Gap.Y));
            var button = sheet.TextButton($"Title {i + 1}", ButtonLook.Blue, Build.Middle, place, Size, 15);
            button.Ring("Active", Size.Y / 2, 3).Hidden();
            button.Hidden();
        }
        // Balloon and OK button share the bottom centre, which is why MoveNavi lifts the balloon
        // by AboveButton while both are seen.
        sheet.SelfOtherBalloon("Navi", new(0.5f, 0), new(0, 18));
        var ok = sheet.TextButton("OK Button", ButtonLook.Blue, new(0.5f, 0), new(0, 22), new(170, 48));
        ok.Ring("Active", 24, 3).Hidden();
        ok.Hidden();
        sheet.Text("Verdict", 40, Palette.Paper, Build.Middle, new(0, 90), new(400, 52)).Outlined().Hidden();
        AddAnswer(sheet, "Ruskle Answer", -1);
        AddAnswer(sheet, "Correct Answer", 1);
    }

    private static void AddAnswer(SceneObject sheet, string name, int side)
    {
        // Side is -1 for left and 1 for right: the centres lie at X = -114 and 114, leaving 12
        // between the boxes.
        var answer = sheet.Box(name, Build.Middle, new(side * (AnswerSize.X / 2 + 6), 10), AnswerSize).With(Build.Paper(18));
        answer.Text("Title", 13, Palette.Quiet, new(0.5f, 1), new(0, -9), new(AnswerSize.X - 20, 18));
        answer.Text("Text", 26, side < 0 ? Palette.Ink : Palette.Number, new(0.5f, 0), new(0, 18), new(AnswerSize.X - 20, 42));
        // The result window's word box has a picture under this name and is mapped to the same
        // WordUiElements; here it is empty.
        answer.Box("Cross", Build.Middle, default, default).Hidden();
        answer.Hidden();
    }
}
