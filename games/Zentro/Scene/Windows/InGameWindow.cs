namespace GameScene.Zentro.Window;

/// <summary>
/// Lies over the table for the whole game: the players with their coins, what somebody is choosing, what the pile costs, and why something can't
/// be done. It holds nothing of the game; the table tells it each step.
/// </summary>
public sealed partial class InGameWindow(ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, IPlayer> players)
    : TableWindow<InGameUiElements, ZentroText>(model, chatModel)
{
    private readonly Dictionary<PlayerId, int> sides = [];
    private readonly Dictionary<PlayerId, ZentroText> choices = [];
    private readonly List<DescriptionUiElements> reasons = [];
    private readonly List<(PlayerId Player, string Told)> turns = [];
    private IDisposable beating = Disposable.Empty;

    protected override void Fill()
    {
        foreach (var player in Ui.Players)
            player.Root.Active = false;
        Model.MakeRoomForChat(new(ChatCorner.Size - InGameLayout.Edge, 0), Ui.Players[0].LayoutRect);
        Ui.DrawNavi.SetupNaviComponent(enableAnimation: true);
        Ui.HandNavi.SetupNaviComponent(enableAnimation: true);
        Disposable.Create(() => beating.Dispose()).AddTo(this);
        Receiver.ShowCursor.Value = false;
        Ui.MarketButton.SetActive(false);
        Ui.EstablishedButton.SetActive(false);
    }

    /// <param name="places">Near, left, far or right for every player.</param>
    /// <param name="counts">Where on the table each player's cards are counted.</param>
    public void SetPlayer(IReadOnlyDictionary<PlayerId, int> places, IReadOnlyList<SceneObject> counts)
    {
        foreach (var (player, side) in places)
        {
            sides.Add(player, side);
            Seats.Seat(player, players[player], Ui.Players[side]);
            Ui.PlayerCounts[side].RectTransform.Follow3dObject(counts[side]);
        }
        Seats.SetAudience(Ui.Audiences);
    }

    public void TurnStart(PlayerId player)
    {
        Seats.ShowTurn([player]);
        beating.Dispose();
        beating = UiAnimation.TurnIconAnimation(PanelOf(player).Icon);
    }

    /// <summary>Beside somebody's cards, seen from close by, the plates beyond the table would seem to belong to them.</summary>
    public Task ClearView(bool isClear, CancellationToken cancellationToken, SkipToken skipToken) =>
        Ui.Beyond.FadeTo(isClear ? 0 : 1, 0.4f, Ease.InOutQuart, cancellationToken, skipToken);

    public void ShowTurnLine(PlayerId player) => Line.Show(players[player]);

    public void TurnFinish()
    {
        beating.Dispose();
        Seats.ShowTurn([]);
    }

    /// <summary>What the player of this device can do now: take a card, or play one.</summary>
    public void UpdateNavi(ZentroText? draw, ZentroText? hand)
    {
        Update(Ui.DrawNavi, draw);
        Update(Ui.HandNavi, hand);

        void Update(NaviUiElements navi, ZentroText? said)
        {
            if (said is { } words)
                navi.SetText(Text, words);
            (said != null ? navi.Navi!.Show(isSelf: true) : navi.Navi!.Hide()).Detach();
        }
    }

    /// <summary>Tells the others what the player is thinking about.</summary>
    public void ShowChoice(PlayerId player, ZentroText choice)
    {
        choices[player] = choice;
        var balloon = PanelOf(player).Choice;
        balloon.SetText(Text, choice);
        balloon.Navi!.Show(isSelf: false).Detach();
    }

    /// <summary>Only if the player was said to think about something else.</summary>
    public void ChangeChoice(PlayerId player, ZentroText from, ZentroText to)
    {
        if (choices.TryGetValue(player, out var shown) && shown == from)
            ShowChoice(player, to);
    }

    public void HideChoice(PlayerId player)
    {
        choices.Remove(player);
        PanelOf(player).Choice.Navi!.Hide().Detach();
    }

    public void SetCoins(PlayerId player, int coins, SkipToken skipToken) =>
        UiAnimation.Gain(PanelOf(player).Score, $"{coins}", skipToken).Detach();

    /// <summary>The points of all rounds, and crowns for those who lead.</summary>
    public Task ShowPoints(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var most = board.Players.Max(player => player.RoundPoint.Sum());
        foreach (var player in board.Players)
        {
            var panel = PanelOf(player.Id);
            (panel.RoundScore.Active, panel.Points.Text) = (player.RoundPoint.Count > 0, $"{player.RoundPoint.Sum()}");
        }
        return board.FinishedRounds == 0 ? Task.CompletedTask : UiAnimation.CrownAnimation(
            board.Players.Select(player => (PanelOf(player.Id).Crown, player.RoundPoint.Sum() == most)), cancellationToken, skipToken);
    }

    /// <summary>The result shows them.</summary>
    public void HidePoints()
    {
        foreach (var panel in sides.Keys.Select(PanelOf))
            panel.RoundScore.Active = panel.Crown.Active = false;
    }

    /// <summary>
    /// Tells what a player does in this turn, in one line. The last turn of everybody else stays in sight; what we did ourselves we know.
    /// </summary>
    public void TellMove(ZentroText move, PlayerId player, Company? company = null)
    {
        if (players[player].IsHere(Model))
            return;
        var isNewTurn = move is ZentroText.MoveDraw or ZentroText.MoveTake;
        var before = isNewTurn ? NameOf(player) : turns.Find(turn => turn.Player == player).Told;
        turns.RemoveAll(turn => turn.Player == player);
        turns.Add((player, company is { } moved ? Text.Get(move, before, Companies.ShortNameOf(moved)) : Text.Get(move, before)));
        Ui.LastMoves.Show([.. turns.TakeLast(InGameLayout.LastMoves).Select(turn => turn.Told)]);
    }

    public void ForgetMoves()
    {
        turns.Clear();
        Ui.LastMoves.Show([]);
    }

    /// <param name="pile">The card that costs it.</param>
    public void ShowCost(int fee, bool canPay, SceneObject pile)
    {
        Ui.Cost.Root.Active = fee > 0;
        (Ui.Cost.Text.Text, Ui.Cost.Text.Color) = ($"{-fee}", canPay ? Color.White : new Color(1, 0, 0));
        Ui.Cost.Text.Object.Get<Label>()!.OutlineColor = canPay ? Palette.Ink : Palette.Paper;
        Ui.Cost.RectTransform.Follow3dObject(pile, new Vector2(0, 4));
    }

    public void HideCost() => Ui.Cost.Root.Active = false;

    /// <summary>Says at a card why it can't be taken.</summary>
    /// <param name="offset">From the card, on the screen.</param>
    public void AddReason(PreconditionCheckErrors reason, SceneObject card, Vector2 offset = default)
    {
        var note = Ui.Reason.Duplicate();
        note.Text.Text = Text.Get(reason.ToInfoText());
        Show(note, card, offset);
    }

    /// <summary>Says over the market why the chosen card can't go there. It is one line, so that it covers no card.</summary>
    public void ShowMarketRefusal(PreconditionCheckErrors reason, SceneObject market)
    {
        var note = Ui.Refusal.Duplicate();
        note.Text.Text = Text.Get(reason.ToInfoText());
        Show(note, market, new Vector2(0, 34));
    }

    public void ClearReasons()
    {
        foreach (var note in reasons)
            note.Root.Destroy();
        reasons.Clear();
    }

    private void Show(DescriptionUiElements note, SceneObject piece, Vector2 offset)
    {
        note.Root.Active = true;
        note.RectTransform.Follow3dObject(piece, offset);
        reasons.Add(note);
    }

    private string NameOf(PlayerId player) => RichMarkup.Unbroken($"{players[player].Name}");

    private PlayerUiElements PanelOf(PlayerId player) => Ui.Players[sides[player]];
}
