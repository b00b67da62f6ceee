/*
 * Builds the window's helpers and handles what isn't bound to one phase: the seats, the scores,
 * the phrase of the result and the gallery. LoadAsync has to run first, as it fills the fields
 * that begin as null, and SetPlayer next, as it creates the panels that the role, score and
 * sliding methods go through. The animated steps hand back their task, so that the caller can wait
 * for the end or let it run. The other parts of the class use the same fields, and show their
 * titles and prompts through Announce, CallInTurn and Say. What is tied to the window with AddTo
 * ends when it is disposed.
 */
using Ui.Text;

namespace GameScene.Pindle.Window;

/// <summary>
/// Lies over the table for the whole game: the seats at both sides, the six cards, and what happens now. It holds nothing of the game; the
/// table tells it each step.
/// </summary>
public sealed partial class InGameWindow(Match match, ILobbyModel model, IChatModel chatModel, SpotLightAsset spotLight)
    : DisposableDisposer, IWindowView<InGameUiElements, PindleText>, INoBarrier
{
    /// <summary>
    /// Used for the role labels and also for the button that a called player has to press.
    /// </summary>
    private const float PopSeconds = 0.4f;

    /// <summary>From the left to the right edge of the screen.</summary>
    private const float Away = 300;

    /// <summary>
    /// Filled once by SetPlayer. A second call would throw, because the ids are added and not
    /// replaced.
    /// </summary>
    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    private readonly ICategoryTranslator<UiText> common = Texts.Of<UiText>();
    private InGameUiElements ui = null!;
    private ICategoryTranslator<PindleText> text = null!;
    private MenuEventReceiver receiver = null!;
    private RoundBanner round = null!;
    private CardRow cards = null!;
    private Voting voting = null!;
    private Reveal reveal = null!;
    private AnswerBanner answer = null!;

    public SeatPanels Seats { get; private set; } = null!;

    public InGameEditUi Edit { get; private set; } = null!;

    /// <summary>The only player of this device; none where several share it, or nobody plays.</summary>
    private PlayerId? Viewer => !match.IsAtOneDevice && match.MyPlayerIds is [var own] ? own : null;

    /// <summary>
    /// Sets up everything the other methods rely on. The card row has to exist before the voting,
    /// the reveal and the answer banner, which are all given it.
    /// </summary>
    public Task<IEventReceiver?> LoadAsync(IWindow window, InGameUiElements ui, ICategoryTranslator<PindleText> text)
    {
        (this.ui, this.text) = (ui, text);
        receiver = new MenuEventReceiver(model, window).AddTo(this);
        receiver.ShowCursor.Value = false;
        ui.Navi.SetupNaviComponent(enableAnimation: true);
        ui.Navi.Navi!.MaxScale = 1.04f;
        ui.TitleMarkerText.Text = text.Get(PindleText.WordTargetCard);
        ui.Ok.Text = common.Get(UiText.SecretShow);
        ui.Ok.Set(UiControlInput.Submit);
        Edit = new InGameEditUi(ui.Edit, chatModel, text).AddTo(this);
        (ui.OwnCard.Warning, ui.OwnCard.Marker) = (text.Get(PindleText.DescLookAway), text.Get(PindleText.WordTargetCard));
        // The card row doesn't exist yet at this point, but the handler reads the field only while
        // somebody peeks. The phrase is looked up on each peek from the board of that moment, so
        // nothing has to be renewed between rounds; null stands for no phrase.
        Edit.Peeking.SubscribeToTask((isPeeking, token) =>
            ui.OwnCard.Show(isPeeking ? cards.PhraseOf(match.Board.CorrectCard) : null, match.MyPlayerIds.Count > 1, token)).AddTo(this);
        round = new RoundBanner(ui.RoundNavi, text, model, match.Seats);
        // The left edge that the cards must keep free is the chat's corner where there is a chat,
        // and otherwise just the usual gap.
        cards = new CardRow(ui, text, match.Seats, model.ChatSystemEnabled ? ChatCorner.Size : CardLayout.Gap);
        voting = new Voting(cards, model, receiver);
        reveal = new Reveal(ui, cards, spotLight, match.RandomSeed);
        answer = new AnswerBanner(ui.AnswerResult, cards, text);
        Seats = new SeatPanels(model, chatModel).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>Seats everybody in the order of play, by turns at the left and at the right.</summary>
    public void SetPlayer(Board board)
    {
        // Both edits are closed at the end of this block, before the panels are filled and
        // ShowPlayers reads their positions.
        using (var left = ui.PlayersLeft.Edit())
        using (var right = ui.PlayersRight.Edit())
        {
            foreach (var (player, (column, _)) in Common.CalcPlayerUiPosition(board.PlayerOrder))
                panels.Add(player.Id, column == 0 ? left.Create() : right.Create());
        }
        foreach (var (id, panel) in panels)
        {
            Seats.Seat(id, match.Seats[id], panel);
            panel.Root.Add(new NamePlace(panel));
            panel.Score.Text = "0";
            panel.Maker.Name.Text = text.Get(PindleText.WordFaceMaker);
            panel.Responder.Name.Text = text.Get(PindleText.WordGuesser);
            panel.Choice.Name.Text = text.Get(PindleText.WordThinking);
            // No label is seen until TurnStart lets the one for the role pop in; ShowThinking
            // later switches between guesser and thinking.
            panel.Maker.Root.Active = panel.Responder.Root.Active = panel.Choice.Root.Active = false;
        }
        Seats.SetAudience(ui.Audiences);
        // Moves the seats out of sight without an animation, so that the first call with isShown
        // has something to slide in.
        ShowPlayers(isShown: false, default, SkipToken.Always).Detach();
    }

    /// <summary>The seats slide in from both sides, or make room for a picture.</summary>
    public Task ShowPlayers(bool isShown, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Seats.LetGo();
        return Task.WhenAll(Slide(ui.PlayersLeft.Elements, -Away), Slide(ui.PlayersRight.Elements, Away));

        // The way is relative to where a panel is now, so showing and hiding must alternate and
        // not overlap. A left panel at 0 goes to -300 when hidden and back to 0 when shown; hidden
        // twice, it would be at -600 and one showing would not bring it back.
        Task Slide(IReadOnlyList<PlayerUiElements> column, float away) => Task.WhenAll(column.Select(async (panel, row) =>
        {
            // Lets the panels of a column follow one another: the first starts at once, the fourth
            // after 0.18 seconds.
            await Tween.Wait(0.06f * row, cancellationToken, skipToken);
            var way = new Vector2(isShown ? -away : away, 0);
            await panel.LayoutRect.SlideTo(
                panel.LayoutRect.AnchoredPosition + way, 0.5f, isShown ? Ease.OutBack : Ease.InBack, cancellationToken, skipToken);
        }).ToArray());
    }

    /// <summary>Says what everybody does in this round.</summary>
    public Task TurnStart(Board board, CancellationToken cancellationToken, SkipToken skipToken) => round.Show(
        board, () => Task.WhenAll(panels.Keys.Select(id => RoleOf(board, id).PopIn(PopSeconds, Ease.OutBack, cancellationToken, skipToken))),
        cancellationToken, skipToken);

    /// <summary>
    /// Takes away the labels that TurnStart brought. The board must still name the same face maker,
    /// or RoleOf would pick other labels than those on show.
    /// </summary>
    public Task TurnEnd(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Seats.ShowTurn([]);
        return Task.WhenAll([
            ui.Navi.Navi!.Hide(cancellationToken, skipToken),
            .. panels.Select(panel => RoleOf(board, panel.Key).PopOut(PopSeconds, cancellationToken, skipToken))]);
    }

    public Task UpdateScore(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // At least 1, so that nobody wears a crown while all have 0 points. With 3, 3 and 1
        // points, both leaders get one.
        var best = Math.Max(board.Players.Values.Max(player => player.Point), 1);
        foreach (var (id, panel) in panels)
            panel.Score.Text = $"{board.Players[id].Point}";
        return UiAnimation.CrownAnimation(
            panels.Select(panel => (panel.Value.Crown, board.Players[panel.Key].Point == best)), cancellationToken, skipToken);
    }

    /// <summary>The phrase of the round, large, beside the face.</summary>
    public Task ShowResultText(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        ui.ResultText.SetPhrase(cards.PhraseOf(board.CorrectCard));
        SoundHolder.PlayDelay(0.2f, Se.PindleSsThemeDisplay, skipToken);
        return ui.ResultTextRoot.PopIn(0.5f, Ease.OutBack, cancellationToken, skipToken);
    }

    public Task HideResultText(CancellationToken cancellationToken, SkipToken skipToken) =>
        ui.ResultTextRoot.PopOut(0.3f, cancellationToken, skipToken);

    /// <summary>Puts its card below each face, and whoever made it.</summary>
    /// <param name="winners">They have a crown.</param>
    public void ShowGallery(IEnumerable<(MadeFace Made, SceneObject Face)> faces, IReadOnlyCollection<PlayerId> winners)
    {
        // Behind the result, so that what is said there can be read.
        var captions = ui.Gallery.Original.Root.Parent!;
        // The captions leave this window's own tree here, so they wouldn't go with it; the next
        // line has them destroyed when the window is disposed.
        captions.Parent = WindowManager.Instance.GetLayerRoot(GameWindows.ResultLayer).Object;
        Disposable.Create(captions.Destroy).AddTo(this);
        using var edit = ui.Gallery.Edit();
        foreach (var (made, face) in faces)
        {
            var (card, maker) = (edit.Create(), match.Seats[made.Maker]);
            card.Text.SetPhrase(cards.PhraseOf(made.Card));
            card.Maker.Icon = UserIcon.Get(maker.Icon, maker.Color);
            card.Crown.Active = winners.Contains(made.Maker);
            // The offset grows with the size of the face, so that the caption stays at its rim: a
            // face at half the scale gets half the offset.
            var edge = -ChipPlaces.FaceRadius * ChipPlaces.Scale * face.Transform.LocalScale.X;
            card.LayoutRect.Follow3dObject(face, offset3d: new Vector3(0, 0, edge)).AddTo(this);
        }
    }

    /// <summary>
    /// Everybody but the face maker counts as a guesser, whether or not they have voted.
    /// </summary>
    private SceneObject RoleOf(Board board, PlayerId player) =>
        player == board.FaceMaker.Id ? panels[player].Maker.Root : panels[player].Responder.Root;

    /// <summary>Names what comes next, for as long as it lasts.</summary>
    private Task Announce(PindleText phase, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // The title stays after the returned task is done; the caller has to hide ui.PhaseTitle
        // itself when the phase is over.
        SoundHolder.Play(Se.PindlePhaseTitle, skipToken);
        return ui.PhaseTitle.Show(text.Get(phase), cancellationToken, skipToken);
    }

    /// <summary>Says to one of this device's players what to do, for as long as the turn lasts.</summary>
    private Task CallInTurn(IPlayer player, PindleText words)
    {
        // Say comes first because it turns the picture of the called player off. It isn't awaited
        // before the picture is set, so that text and picture appear together. Only a shared
        // device needs the picture, to tell its players apart.
        var said = Say(true, words, player.Name);
        (ui.Called.Root.Active, ui.Called.Icon) = (match.IsAtOneDevice, UserIcon.Get(player.Icon, player.Color));
        return said;
    }

    private Task Say(bool isSelf, PindleText words, params object?[] args)
    {
        // Removes the picture left from an earlier call, so that no prompt for somebody else
        // appears beside it.
        ui.Called.Root.Active = false;
        if (isSelf)
            ui.Navi.SetSelfText(text, words, args);
        else
            ui.Navi.SetOtherText(text, words, args);
        return ui.Navi.Navi!.Show(isSelf);
    }
}
