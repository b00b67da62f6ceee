/*
 * Shows the end of a game: the winner, the reason and the secret word, with a button to hide the
 * word and one to leave. LoadAsync fills the texts and wires the buttons, and must run before
 * Show, which uses the elements it stored. Show reveals the parts one after another and offers the
 * way out only if the closing asks for it. The back button and the countdown both end in Close,
 * which acts once and leaves the window itself standing.
 */
namespace GameScene.Ruskle.Window;

/// <summary>Who has won, the word below the picture, and the way out for everybody.</summary>
public sealed class ResultWindow(
    ILobbyModel model, IChatModel chatModel, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, TitleMaster words,
    ResultClosing closing)
    : DisposableDisposer, IWindowView<RuskleResultUiElements, RuskleText>, INoBarrier
{
    private readonly ReactiveProperty<bool> showsWord = new(true);
    private RuskleResultUiElements ui = null!;
    private bool isClosed;

    /// <summary>The players of this device who have seen enough.</summary>
    public ReactiveProperty<int[]> ClosedByLocal { get; } = new([]);

    public Task<IEventReceiver?> LoadAsync(IWindow window, RuskleResultUiElements ui, ICategoryTranslator<RuskleText> text)
    {
        this.ui = ui;
        // WonRuskle may be null; only true makes the impostor the winner, so false and null both
        // name the artists.
        var winner = board.WonRuskle == true ? RuskleText.RoleRuskle : RuskleText.RoleArtist;
        ui.Winner.Text = text.Get(RuskleText.ResultWinArtist, text.Get(winner));
        // Detection is asked first: an undetected impostor gives ResultFooled whatever WonRuskle
        // says. Only a detected one is told apart by having won (ResultNamed) or not
        // (ResultCaught).
        ui.Reason.Text = text.Get(
            !board.RuskleDetected ? RuskleText.ResultFooled : board.WonRuskle == true ? RuskleText.ResultNamed : RuskleText.ResultCaught,
            players[board.Ruskle.Id].Name);
        var word = words.GetText(board.Category, board.Title);
        // The subscription gets the current value at once, so this also fills the word box for the
        // first time, not only after a press of the eye.
        showsWord.Subscribe(isShown =>
        {
            ui.Word.Set(
                isShown ? text.Get(RuskleText.ResultTheme, words.GetText(board.Category)) : text.Get(RuskleText.ResultThemeHidden),
                isShown ? word : null);
            ui.Visibility.IsWordShown = isShown;
        }).AddTo(this);
        ui.Visibility.OnClickEvent(model, Se.Submit, () => showsWord.Value = !showsWord.Value);
        ui.Back.Text = text.Get(RuskleText.ButtonOk);
        ui.Back.Set(UiControlInput.Submit, alwaysShow: true);
        ui.Back.OnClickEvent(model, Se.Submit, async () =>
        {
            // A press closes nothing until IsConfirmed agrees, going by ClosedByLocal and the
            // players.
            if (!ResultWindowUtil.IsConfirmed(ClosedByLocal, players.Values, model.UserId))
                return;
            // The countdown can call Close during this delay; isClosed makes the later call
            // harmless.
            await Frame.Delay(0.1);
            Close();
        });

        var receiver = new MenuEventReceiver(model, window);
        ResultWindowUtil.UpdateMenuEventReceiver(
            receiver, ui.Back, ClosedByLocal, closing.NeedClose, players.Values, model.UserId,
            new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = ui.Visibility.Button });
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    public async Task Show(CancellationToken cancellationToken, SkipToken skipToken)
    {
        await ui.Winner.Object.PopIn(0.5f, Ease.OutBack, cancellationToken, skipToken);
        ui.Reason.Object.Active = true;
        await Tween.Wait(0.5f, cancellationToken, skipToken);
        await ui.Word.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
        // The eye was built hidden and first appears here, after the word it controls. From then
        // on it gives way whenever the chat is open.
        chatModel.WindowOpen.Subscribe(isOpen => ui.Visibility.Root.Active = !isOpen).AddTo(this);
        // Without NeedClose the back button stays hidden and the countdown is ignored, so the
        // result simply remains.
        if (!closing.NeedClose)
            return;
        await ui.Back.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
        closing.CountdownFinished.Where(isOver => isOver).Subscribe(_ => Close()).AddTo(this);
    }

    /// <summary>Once, whoever or whatever asks for it.</summary>
    private void Close()
    {
        if (isClosed)
            return;
        // Set before closing.Close(), so that a call coming back from there stops at the check
        // above.
        isClosed = true;
        closing.Close();
        ui.Back.SetActive(false);
    }
}

/// <summary>
/// The names must match the objects that GalleryLayout.Make builds, as the mapper finds them by
/// name.
/// </summary>
public sealed class RuskleResultUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Ruskle Result";

    public VelkText Winner { get; } = mapper.Get<VelkText>("Winner");

    /// <summary>What became of the impostor.</summary>
    public VelkText Reason { get; } = mapper.Get<VelkText>("Reason");

    public WordUiElements Word { get; } = mapper.Child<WordUiElements>("Word");
    public WordEyeUiElements Visibility { get; } = mapper.Child<WordEyeUiElements>("Visibility");

    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
}

/// <summary>Leaves the middle to the picture on the wall.</summary>
internal static class GalleryLayout
{
    /// <summary>
    /// All but the sheet's own TallResult start hidden, because Show brings them in one at a time.
    /// Winner and Reason carry a second place for the tall layout.
    /// </summary>
    public static void Make(SceneObject window)
    {
        window.Add(new TallResult());
        window.Text("Winner", 27, Palette.Paper, new(0.5f, 1), new(0, -6), new(420, 36)).Outlined()
            .With(new TallPlace { At = new(0.5f, 1), Offset = new(0, -225) }).Hidden();
        window.Text("Reason", 14, Palette.Paper, new(0.5f, 1), new(0, -41), new(420, 20)).Outlined()
            .With(new TallPlace { At = new(0.5f, 1), Offset = new(0, -257) }).Hidden();
        var word = window.Box("Word", new(0.5f, 0), new(-100, 16), new(216, 56)).Centered().With(Build.Paper(14));
        word.Text("Title", 12, Palette.Quiet, new(0.5f, 1), new(0, -5), new(196, 16));
        word.Text("Text", 22, Palette.Ink, new(0.5f, 0), new(0, 4), new(170, 32));
        word.Picture("Cross", Signs.EyeClosed, new(0.5f, 0), new(0, 6), new(28), Palette.Quiet);
        word.Hidden();
        window.AddWordEye(new(0.5f, 0), new(32, 26), ButtonLook.White, 36);
        window.TextButton("Back Button", ButtonLook.Blue, new(0.5f, 0), new(134, 22), new(140, 44)).WithKey().Hidden();
    }
}
