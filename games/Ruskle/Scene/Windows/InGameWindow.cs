/*
 * Keeps the view of a running game in step with the board: one plate for each player, the card
 * with the word, and the mark of whose turn it is. Fill prepares texts and buttons, then SetPlayer
 * creates the plates in panels, which nearly everything after it looks up by player id, and
 * ShowPlayers slides them in. ShowWord and HideWord enclose the time in which the word may be
 * seen, TurnStart and TurnEnd each turn within it. What runs on in between is held in turn and
 * offer, which are disposed when their time is over or the window goes.
 */
namespace GameScene.Ruskle.Window;

/// <summary>Lies over the studio for the whole game: who sits where, who draws, and what this device may know of the word.</summary>
public sealed partial class InGameWindow(
    ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, BrushColor> colors,
    TitleMaster words, Sprite crayon)
    : TableWindow<InGameUiElements, RuskleText>(model, chatModel)
{
    /// <summary>
    /// Filled by SetPlayer, which adds each id and would throw on one already there, so it can run
    /// once for a window.
    /// </summary>
    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    /// <summary>
    /// The icon animation of whoever draws. It starts out empty, so that it can be disposed before
    /// there was any turn.
    /// </summary>
    private IDisposable turn = Disposable.Empty;
    /// <summary>
    /// Keeps the button for the word in step with the chat, from OfferWord until HideWord.
    /// </summary>
    private IDisposable offer = Disposable.Empty;

    protected override void Fill()
    {
        Model.MakeRoomForChat(
            new(0, ChatCorner.Size - InGameLayout.Edge),
            Ui.Title.Root.Rect, Ui.Visibility.Root.Rect, Ui.Role.Object.Rect, Ui.Note.Root.Rect);
        Ui.TurnTitle.Text = Text.Get(RuskleText.UiTurn);
        Ui.Peek.Text = Text.Get(RuskleText.ButtonPeek);
        Ui.Peek.Set(UiControlInput.R3);
        Ui.OwnWord.Warning = Text.Get(RuskleText.NaviCheckTitle2);
        Ui.Navi.SetupNaviComponent(enableAnimation: true);
        Ui.Voter.SetupNaviComponent(enableAnimation: false);

        // There are buttons at both sides of it.
        Ui.PhaseTitle.Text.FontSize = 18;
        Receiver.Set(new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = Ui.Visibility.Button });
        // Needs the model and the receiver of this window, which a field initializer can't reach.
        voting = new Choices(Model, Receiver) { Pressed = Se.RuskleVote };
    }

    /// <summary>Seats everybody in the order of play, row by row. The plates are seen once they slide in.</summary>
    public void SetPlayer(Board board)
    {
        using (var left = Ui.PlayersLeft.Edit())
        using (var right = Ui.PlayersRight.Edit())
        {
            // Column 0 is the left side, any other the right. The plate is told its side too,
            // because it steps forward towards the middle.
            foreach (var (player, cell) in Common.CalcPlayerUiPosition(board.PlayerOrder))
            {
                panels.Add(player.Id, cell.X == 0 ? left.Create() : right.Create());
                panels[player.Id].IsLeft = cell.X == 0;
            }
        }
        // The number counts from 0 and goes like that into the pattern; the plate shows one more.
        foreach (var (number, player) in board.PlayerOrder.Index())
        {
            var panel = panels[player.Id];
            Seats.Seat(player.Id, players[player.Id], panel, piece: colors[player.Id].ToColor());
            (panel.Crayon.Picture, panel.Crayon.Color) = (crayon, colors[player.Id].ToColor());
            // The sample is drawn for this window alone and handed to it, so that it is disposed
            // together with the window.
            panel.Line.Picture = new Sprite(new BrushPattern(colors[player.Id], number).DrawSample(InGameLayout.Line).AddTo(this));
            (panel.Number.Text, panel.Score.Text) = ($"{number + 1}", "");
            panel.Choice.Text = Text.Get(RuskleText.UiVoting);
            panel.VoteButton.Text = Text.Get(RuskleText.UiVote);
            // Hidden until ShowPlayers has moved it out to the side; otherwise it would be seen at
            // its place before it slides in.
            panel.Root.Active = false;
        }
        Seats.SetAudience(Ui.Audiences);

        // Between the seats are their buttons.
        var plates = SeatLayout.HeightOf((panels.Count + 1) / 2, isTall: true);
        // Two plates share a row and an odd one needs a row of its own: 5 players make (5 + 1) / 2
        // = 3 rows, 4 make 2. The title is put below them, lowered by half its own height.
        Ui.PhaseTitle.Root.Parent!.Add(new TallPlace { At = new(0.5f, 1), Offset = new(0, -plates - InGameLayout.TitleHeight / 2) });
    }

    /// <summary>The plates slide in from both sides.</summary>
    public Task ShowPlayers(CancellationToken cancellationToken, SkipToken skipToken)
    {
        return Task.WhenAll(Common.CalcPlayerUiPosition([.. panels.Values]).Select(seat => SlideIn(seat.Player, seat.Cell)).ToArray());

        async Task SlideIn(PlayerUiElements panel, (int X, int Y) cell)
        {
            // The home has to be read before the plate is moved 300 outwards, since the slide ends
            // there.
            var home = panel.LayoutRect.AnchoredPosition;
            (panel.Root.Active, panel.LayoutRect.AnchoredPosition) = (true, home + new Vector2(cell.X == 0 ? -300 : 300, 0));
            // Both seats of a row start together, and each row 0.06 seconds after the one above:
            // row 2 after 0.12.
            await Tween.Wait(cell.Y * 0.06f, cancellationToken, skipToken);
            await panel.LayoutRect.SlideTo(home, 0.5f, Ease.OutBack, cancellationToken, skipToken);
        }
    }

    /// <summary>Who hasn't decided yet at another device says so.</summary>
    public void ShowThinking(IEnumerable<PlayerId> thinking)
    {
        // Players at this device are left out, as AskVote switches their mark. Whoever isn't among
        // the thinking loses the mark, so an empty list clears them all. The list is gone through
        // once for each plate and must bear that.
        foreach (var (id, panel) in panels.Where(panel => !players[panel.Key].IsHere(Model)))
            panel.Choice.SetActive(thinking.Contains(id));
    }

    /// <summary>Says something in the middle for a while.</summary>
    public Task Describe(RuskleText description, CancellationToken cancellationToken, SkipToken skipToken, params object?[] args)
    {
        Ui.IntroDescription.Text.Text = Text.Get(description, args);
        return Ui.IntroDescription.Show(cancellationToken, skipToken);
    }

    /// <summary>
    /// One text serves both outcomes; the name of the winning role is put into it.
    /// </summary>
    public Task DescribeWinner(Role winner, CancellationToken cancellationToken, SkipToken skipToken) =>
        Describe(RuskleText.ResultWinArtist, cancellationToken, skipToken, GetName(winner));

    /// <summary>Shows what is drawn, and to those who know it or watch alone, the word.</summary>
    /// <param name="role">That of this device's only player.</param>
    /// <param name="canLook">Whoever watches here may look at the word.</param>
    /// <param name="isShared">Whoever draws looks at the word in another way.</param>
    public Task ShowWord(
        Board board, Role? role, bool canLook, bool isShared, RuskleText note, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Looked up whatever the role is, because whoever may only look needs it as well.
        var word = words.GetText(board.Category, board.Title);
        Ui.Category.Set(Text.Get(RuskleText.UiTargetCategory), words.GetText(board.Category));
        // Only a known artist gets the word at once. For an impostor, and where the role is null,
        // the card is set without it.
        SetWord(role == Role.Artist ? word : null);
        Ui.Role.Text = role is { } known ? Text.Get(RuskleText.NaviCheckTitle, GetName(known)) : "";
        Ui.Note.Text = Text.Get(note);
        Ui.Role.Object.Active = Ui.Note.Root.Active = true;
        // Comes after the card is set, as the button starts from the covered word.
        if (canLook)
            OfferWord(word);
        // On a shared device the card with the word stays away, and only the category appears.
        return Task.WhenAll(
            isShared ? Task.CompletedTask : Ui.Title.Root.PopIn(0.3f, Ease.OutBack, cancellationToken, skipToken),
            Ui.Category.Root.PopIn(0.3f, Ease.OutBack, cancellationToken, skipToken));
    }

    public async Task HideWord(CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Has to end before the button is hidden, or closing the chat would bring the button back.
        offer.Dispose();
        Ui.Visibility.Root.Active = Ui.Role.Object.Active = Ui.Note.Root.Active = false;
        await Task.WhenAll(
            Ui.Title.Root.PopOut(0.3f, cancellationToken, skipToken), Ui.Category.Root.PopOut(0.3f, cancellationToken, skipToken));
    }

    public void TurnStart(Player player)
    {
        // Ends the animation of the turn before, so that two icons never move at once.
        turn.Dispose();
        Seats.ShowTurn([player.Id]);
        turn = UiAnimation.TurnIconAnimation(panels[player.Id].Icon);
        Ui.Turn.Active = true;
        // Counts the stroke about to be drawn: with none finished yet it says 1.
        Ui.TurnValue.Text = $"{player.Strokes.Count + 1}/{Constant.StrokesPerPlayer}";
    }

    /// <summary>Until the first line can be seen.</summary>
    public void CallDrawer(bool isOwn, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.Navi.SetText(Text, isOwn, RuskleText.NaviDrawCommon, RuskleText.NaviDrawCommonOther);
        Ui.Navi.Navi!.Show(isOwn, cancellationToken, skipToken).Detach();
    }

    /// <summary>A tap draws nothing.</summary>
    public void ExplainDrawing() => Ui.Navi.SetSelfText(Text, RuskleText.NaviDrawHold);

    /// <summary>
    /// Bound to no cancellation, so the hint goes even when the turn was broken off.
    /// </summary>
    public void HideNavi(SkipToken skipToken) => Ui.Navi.Navi!.Hide(default, skipToken).Detach();

    public void TurnEnd()
    {
        Receiver.Set(new NullSelector(), null);
        // The field keeps what was disposed, so the next TurnStart or Dispose disposes it a second
        // time.
        turn.Dispose();
        Seats.ShowTurn([]);
    }

    /// <summary>
    /// The counter stays between turns and goes only here, with the note from ShowWord.
    /// </summary>
    public void DrawEnd() => Ui.Turn.Active = Ui.Note.Root.Active = false;

    public override void Dispose()
    {
        turn.Dispose();
        offer.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Whatever isn't the artist gets the impostor's name.
    /// </summary>
    private string GetName(Role role) => Text.Get(role == Role.Artist ? RuskleText.RoleArtist : RuskleText.RoleRuskle);

    private void SetWord(string? word) => Ui.Title.Set(Text.Get(RuskleText.UiTargetTitle), word);

    private void OfferWord(string word)
    {
        // Lives on in the click handler below, which turns it over with each press: the first
        // uncovers the word, the second covers it.
        var isShown = Ui.Visibility.IsWordShown = false;
        // The button is there only while the chat is closed. The window owns this as well, in case
        // HideWord is never reached.
        offer = ChatModel.WindowOpen.Subscribe(isOpen => Ui.Visibility.Root.Active = !isOpen).AddTo(this);
        Ui.Visibility.OnClickEvent(Model, Se.Submit, () =>
        {
            Ui.Visibility.IsWordShown = isShown = !isShown;
            SetWord(isShown ? word : null);
        }).AddTo(this);
    }
}
