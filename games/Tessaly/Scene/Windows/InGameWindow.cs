using Ui.Window;

namespace GameScene.Tessaly.Window;

/// <summary>
/// Lies over the planet for the whole game: the seats with all that people carry, whose turn it is, and the questions to the players of this
/// device. It decides nothing and sends nothing.
/// </summary>
/// <param name="scene">Where on the table labels and buttons belong.</param>
/// <param name="skipTokenFactory">Whether answers come and go at once.</param>
public sealed partial class InGameWindow(ILobbyModel model, IChatModel chatModel, SceneElements scene, Func<SkipToken> skipTokenFactory)
    : TableWindow<InGameUiElements, TessalyText>(model, chatModel)
{
    private readonly ReactiveProperty<PlayerId?> landing = new(null);
    private readonly ReactiveProperty<bool> offersHelp = new(false);
    private Window<HelpWindow>? help;

    public Guide Guide { get; private set; } = null!;

    public ActionMenu Menu { get; private set; } = null!;

    public PlaceButtons Places { get; private set; } = null!;

    public Trays Trays { get; private set; } = null!;

    public Answers Answers { get; private set; } = null!;

    /// <summary>For what is asked again and again: the buttons are there at once.</summary>
    public Answers QuickAnswers { get; private set; } = null!;

    public Piles Piles { get; private set; } = null!;

    public Options Options { get; private set; } = null!;

    /// <summary>Whose explorer waits for the word to land.</summary>
    public ReadOnlyReactiveProperty<PlayerId?> Landing => landing;

    public void Hold(PlayerId? player) => landing.Value = player;

    /// <summary>From now on the mission and the piles are there.</summary>
    public void ShowTable(Board board)
    {
        Ui.Mission.Show(board);
        var (mission, home) = (Ui.Mission.LayoutRect, Ui.Mission.LayoutRect.AnchoredPosition);
        (Ui.Mission.Root.Active, mission.AnchoredPosition) = (true, home + new Vector2(0, 80));
        mission.SlideTo(home, 0.4f, Ease.OutBack, Ui.Root.Lifetime, skipTokenFactory()).Detach();
        Piles.Put(scene.PilePosition, scene.DiscardPosition, scene.StormPosition);
        Piles.Show(board);
    }

    /// <summary>Before anybody has a role: how the game is played.</summary>
    public void OfferManual() => Offer(
        () => Model.OpenWhenPossible(new ManualWindow(Model, GameTitle.Tessaly, forDebug: false), WindowLayer.Menu, default));

    /// <summary>Offers to explain the roles, and then also the actions.</summary>
    public void OfferHelp(IReadOnlyDictionary<PlayerId, IPlayer> players, Board board, bool roleOnly) => Offer(async () =>
        help = await Model.OpenWhenPossible(new HelpWindow(Model, players, board, roleOnly), WindowLayer.Menu, default));

    /// <summary>Shows those who only watch what the turn player considers, and where it could be done.</summary>
    /// <param name="action">None while the player looks at all actions.</param>
    public void Watch(Board board, ActionType? action)
    {
        Menu.Show(board, action);
        if (action is null or ActionType.FaceUpSupplyChip or ActionType.AbandonSupply)
            Places.Hide();
        else
            WatchPlaces(board, action.Value);
        Guide.Say(action == null ? "" : Text.Get(action.Value.ToNews()));
    }

    /// <summary>Shows them where the robot could go.</summary>
    public void WatchRobot(Board board)
    {
        var from = BoardPlaces.PositionOf(board, board.Robot.Position);
        Places.Show([.. board.Robot.GetAvailableMoveSteps().Select(way => TrackPlace.On(from + way.Step))], TessalySigns.Walk, isOwn: false);
        Guide.Say(Text.Get(TessalyText.NaviMoveRobotOther));
    }

    /// <summary>Shows them where the turn player could put down the chosen supply.</summary>
    public void WatchDropping(Board board)
    {
        WatchPlaces(board, ActionType.AbandonSupply);
        Guide.Say(Text.Get(TessalyText.NaviAbandonSupplyPlaceOther));
    }

    /// <summary>Shows them with whom the turn player swaps.</summary>
    public void WatchSwapping(Board board, PlayerId partner)
    {
        Places.Show([TrackPlace.OfPerson(BoardPlaces.PositionOf(board, board.Players[partner].Position))], TessalySigns.Swap, isOwn: false);
        Guide.Say(Text.Get(TessalyText.NaviContainerSharingItemOther));
    }

    public void EndWatching()
    {
        Menu.Hide();
        Places.Hide();
        Guide.Hide();
    }

    /// <summary>Points at whose turn it is.</summary>
    public void ShowTurnMark(SceneObject explorer)
    {
        Ui.TurnMark.Active = true;
        Ui.TurnMark.Rect.Follow3dObject(explorer, new Vector2(0, 10), new Vector3(0, 0.3f, 0));
    }

    public void HideTurn()
    {
        Ui.TurnMark.Active = false;
        Guide.Hide();
    }

    public Task ShowDice(int points, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.Dice.Text = $"{points}";
        return Ui.Dice.Object.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
    }

    public void HideDice() => Ui.Dice.Object.Active = false;

    /// <summary>At the end: so many good supplies have been seen, and so many are needed.</summary>
    public void Count(int good, Board board)
    {
        Ui.Mission.Count(good, board);
        Ui.Count.Text = $"{good} / {board.MissionConditionUndamagedSupplies}";
        Ui.Count.Object.PopIn(0.4f, Ease.OutBack, Ui.Root.Lifetime, default).Detach();
    }

    public void HideCount() => Ui.Count.Object.Active = false;

    /// <summary>Says what has happened; ends when it could be read.</summary>
    /// <param name="player">Whom it is about.</param>
    public Task ShowNotice(
        TessalyText notice, float seconds, CancellationToken cancellationToken, SkipToken skipToken, IPlayer? player = null) =>
        ShowNotice(player == null ? Text.Get(notice) : Text.Get(notice, player.Name), seconds, cancellationToken, skipToken);

    public Task ShowNotice(string notice, float seconds, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.Notice.HideSoon();
        Ui.Notice.Text.Text = notice;
        return Ui.Notice.Show(seconds, cancellationToken, skipToken);
    }

    /// <summary>The end is a picture.</summary>
    public void GameFinish()
    {
        HideTurn();
        HideDice();
        Piles.Hide();
        Seats.RoundFinish();
        Line.Hide();
        offersHelp.Value = false;
        if (help is { Root.IsDestroyed: false })
            help.CloseImmediate();
        Receiver.Set((IReadOnlyDictionary<UiControlInput, VelkButton>?)null);
    }

    private void WatchPlaces(Board board, ActionType action) =>
        Places.Show([.. ActionOffers.Of(board, action).Select(offer => offer.Place)], TessalySigns.Of(action), isOwn: false);

    private void Offer(Func<Task> open)
    {
        offersHelp.Value = true;
        Ui.Help.ClearClickEvents();
        Ui.Help.OnClickEvent(Model, Se.Submit, open);
        Receiver.Set(new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = Ui.Help.Button });
    }

    protected override void Fill()
    {
        using (var seats = Ui.Players.Edit())
            panels = [.. Enumerable.Range(0, Constant.MaxPlayers).Select(_ => seats.Create())];
        foreach (var seat in panels)
            seat.Root.Active = false;
        Guide = new Guide(Ui.Guide);
        Guide.Hide();
        Piles = new Piles(Ui.Piles, Text);
        Options = new Options(Ui, Text);
        Receiver.EscapeOpensMenu = true;
        Ui.Guide.Back.ShowCancelKey();
        Ui.Answers.Back.ShowCancelKey();
        Ui.Help.Set(UiControlInput.Square);

        // Its key belongs to the chat while that is open.
        offersHelp.CombineLatest(ChatModel.WindowOpen, (isOffered, isChatting) => isOffered && !isChatting).Subscribe(Ui.Help.SetActive).AddTo(this);
        Ui.Dice.LayoutRect.Follow3dPosition(scene.DiceRollRoot.Position, new Vector2(0, 44));
        var choices = new Choices(Model, Receiver) { Explain = Guide.Say };
        Menu = new ActionMenu(Ui, Guide, Text, Receiver, choices);
        Places = new PlaceButtons(Ui, scene, Guide, Text, Receiver, choices);
        Trays = new Trays(Ui, Guide, Text, choices);
        Answers = new Answers(Ui.Answers, Model, Receiver, skipTokenFactory);
        QuickAnswers = new Answers(Ui.Answers, Model, Receiver, () => SkipToken.Always);
    }
}
