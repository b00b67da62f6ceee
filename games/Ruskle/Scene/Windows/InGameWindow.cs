namespace GameScene.Ruskle.Window;

/// <summary>Lies over the studio for the whole game: who sits where, who draws, and what this device may know of the word.</summary>
public sealed partial class InGameWindow(
    ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, BrushColor> colors,
    TitleMaster words, Sprite crayon)
    : DisposableDisposer, IWindowView<InGameUiElements, RuskleText>, INoBarrier
{
    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    private InGameUiElements ui = null!;
    private ICategoryTranslator<RuskleText> text = null!;
    private MenuEventReceiver receiver = null!;
    private IDisposable turn = Disposable.Empty;
    private IDisposable offer = Disposable.Empty;

    public SeatPanels Seats { get; private set; } = null!;

    public TurnLine Line { get; private set; } = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, InGameUiElements ui, ICategoryTranslator<RuskleText> text)
    {
        (this.ui, this.text) = (ui, text);
        ui.TurnTitle.Text = text.Get(RuskleText.UiTurn);
        ui.Navi.SetupNaviComponent(enableAnimation: true);
        ui.Voter.SetupNaviComponent(enableAnimation: false);

        // There are buttons at both sides of it.
        ui.PhaseTitle.Text.FontSize = 18;
        Seats = new SeatPanels(model, chatModel).AddTo(this);
        Line = new TurnLine(ui.TurnLine, model);
        receiver = new MenuEventReceiver(
            model, window, new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = ui.Visibility.Button });
        voting = new ChoiceGrid(model, receiver, Line);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>Seats everybody in the order of play, row by row.</summary>
    public void SetPlayer(Board board)
    {
        using (var left = ui.PlayersLeft.Edit())
        using (var right = ui.PlayersRight.Edit())
        {
            foreach (var (player, cell) in Common.CalcPlayerUiPosition(board.PlayerOrder))
            {
                panels.Add(player.Id, cell.X == 0 ? left.Create() : right.Create());
                panels[player.Id].IsLeft = cell.X == 0;
            }
        }
        foreach (var (number, player) in board.PlayerOrder.Index())
        {
            var panel = panels[player.Id];
            Seats.Seat(player.Id, players[player.Id], panel, piece: colors[player.Id].ToColor());
            (panel.Crayon.Picture, panel.Crayon.Color) = (crayon, colors[player.Id].ToColor());
            (panel.Number.Text, panel.Score.Text) = ($"{number + 1}", "");
            panel.Choice.Text = text.Get(RuskleText.UiVoting);
            panel.VoteButton.Text = text.Get(RuskleText.UiVote);
        }
        Seats.SetAudience(ui.Audiences);
    }

    /// <summary>The plates slide in from both sides.</summary>
    public Task ShowPlayers(CancellationToken cancellationToken, SkipToken skipToken)
    {
        return Task.WhenAll(Common.CalcPlayerUiPosition([.. panels.Values]).Select(seat => SlideIn(seat.Player, seat.Cell)).ToArray());

        async Task SlideIn(PlayerUiElements panel, (int X, int Y) cell)
        {
            var home = panel.LayoutRect.AnchoredPosition;
            panel.LayoutRect.AnchoredPosition += new Vector2(cell.X == 0 ? -300 : 300, 0);
            await Tween.Wait(cell.Y * 0.06f, cancellationToken, skipToken);
            await panel.LayoutRect.SlideTo(home, 0.5f, Ease.OutBack, cancellationToken, skipToken);
        }
    }

    /// <summary>Who hasn't decided yet at another device says so.</summary>
    public void ShowThinking(IEnumerable<PlayerId> thinking)
    {
        foreach (var (id, panel) in panels.Where(panel => !players[panel.Key].IsHere(model)))
            panel.Choice.SetActive(thinking.Contains(id));
    }

    /// <summary>Says something in the middle for a while.</summary>
    public Task Describe(RuskleText description, CancellationToken cancellationToken, SkipToken skipToken, params object?[] args)
    {
        ui.IntroDescription.Text.Text = text.Get(description, args);
        return ui.IntroDescription.Show(cancellationToken, skipToken);
    }

    public Task DescribeWinner(Role winner, CancellationToken cancellationToken, SkipToken skipToken) =>
        Describe(RuskleText.ResultWinArtist, cancellationToken, skipToken, GetName(winner));

    /// <summary>Shows what is drawn, and to those who know it or watch alone, the word.</summary>
    /// <param name="role">That of this device's only player.</param>
    /// <param name="canLook">Whoever watches here may look at the word.</param>
    public Task ShowWord(Board board, Role? role, bool canLook, RuskleText note, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var word = words.GetText(board.Category, board.Title);
        ui.Category.Set(text.Get(RuskleText.UiTargetCategory), words.GetText(board.Category));
        SetWord(role == Role.Artist ? word : null);
        ui.Role.Text = role is { } known ? text.Get(RuskleText.NaviCheckTitle, GetName(known)) : "";
        ui.Note.Text = text.Get(note);
        ui.Role.Object.Active = ui.Note.Root.Active = true;
        if (canLook)
            OfferWord(word);
        return Task.WhenAll(
            ui.Title.Root.PopIn(0.3f, Ease.OutBack, cancellationToken, skipToken),
            ui.Category.Root.PopIn(0.3f, Ease.OutBack, cancellationToken, skipToken));
    }

    public async Task HideWord(CancellationToken cancellationToken, SkipToken skipToken)
    {
        offer.Dispose();
        ui.Visibility.Root.Active = ui.Role.Object.Active = ui.Note.Root.Active = false;
        await Task.WhenAll(
            ui.Title.Root.PopOut(0.3f, cancellationToken, skipToken), ui.Category.Root.PopOut(0.3f, cancellationToken, skipToken));
    }

    public void TurnStart(Player player)
    {
        turn.Dispose();
        Seats.ShowTurn([player.Id]);
        turn = UiAnimation.TurnIconAnimation(panels[player.Id].Icon);
        ui.Turn.Active = true;
        ui.TurnValue.Text = $"{player.Strokes.Count + 1}/{Constant.StrokesPerPlayer}";
    }

    /// <summary>Until the first line can be seen.</summary>
    public void CallDrawer(bool isOwn, CancellationToken cancellationToken, SkipToken skipToken)
    {
        ui.Navi.SetText(text, isOwn, RuskleText.NaviDrawCommon, RuskleText.NaviDrawCommonOther);
        ui.Navi.Navi!.Show(isOwn, cancellationToken, skipToken).Detach();
    }

    /// <summary>Until the turn ends, whoever presses another controller than that of the player who draws learns whose counts.</summary>
    public void ExpectController(IPlayer drawer)
    {
        receiver.Set(((IUserOrGuestPlayer)drawer).LocalIndex, new NullSelector());
        receiver.Refused = () => Line.ExplainController(drawer).Detach();
    }

    /// <summary>A tap draws nothing.</summary>
    public void ExplainDrawing() => ui.Navi.SetSelfText(text, RuskleText.NaviDrawHold);

    public void HideNavi(SkipToken skipToken) => ui.Navi.Navi!.Hide(default, skipToken).Detach();

    public void TurnEnd()
    {
        receiver.Set(new NullSelector(), null);
        turn.Dispose();
        Seats.ShowTurn([]);
    }

    public void DrawEnd() => ui.Turn.Active = ui.Note.Root.Active = false;

    public override void Dispose()
    {
        turn.Dispose();
        offer.Dispose();
        base.Dispose();
    }

    private string GetName(Role role) => text.Get(role == Role.Artist ? RuskleText.RoleArtist : RuskleText.RoleRuskle);

    private void SetWord(string? word) => ui.Title.Set(text.Get(RuskleText.UiTargetTitle), word);

    private void OfferWord(string word)
    {
        var isShown = ui.Visibility.IsWordShown = false;
        offer = chatModel.WindowOpen.Subscribe(isOpen => ui.Visibility.Root.Active = !isOpen);
        ui.Visibility.OnClickEvent(model, Se.Submit, () =>
        {
            ui.Visibility.IsWordShown = isShown = !isShown;
            SetWord(isShown ? word : null);
        }).AddTo(this);
    }
}
