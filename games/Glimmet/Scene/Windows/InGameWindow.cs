namespace GameScene.Glimmet.Window;

/// <summary>Lies over the desk for the whole game: who plays, what is to be done, and the buttons for it.</summary>
public sealed partial class InGameWindow(ILobbyModel model, IChatModel chatModel, Match match)
    : TableWindow<InGameUiElements, GlimmetText>(model, chatModel)
{
    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    private Vector2 firstSeat;

    public Guide Guide { get; private set; } = null!;

    /// <summary>What is seen and pressed while all search.</summary>
    public SpottingUi Spotting { get; private set; } = null!;

    /// <summary>Words and points that come out of the picture.</summary>
    public ScoreEffects Scores { get; private set; } = null!;

    protected override void Fill()
    {
        Model.MakeRoomForChat(new(ChatCorner.Size - InGameLayout.Edge, 0), Ui.Mapper.Get("./Players").Rect, Ui.Logo.Rect);
        Guide = new Guide(Ui.TurnLine);
        Spotting = new SpottingUi(Ui, Guide, Model, Text, match).AddTo(this);
        Scores = new ScoreEffects(Ui.Spot, Text);
        Ui.CompleteText.Text = Text.Get(GlimmetText.Complete);
        Ui.Ready.Ok.Set(UiControlInput.Submit);
    }

    /// <summary>Where the picture of a board lies.</summary>
    public PicturePlace Place(string name) => Ui.Place(name);

    /// <summary>Seats everybody in the order in which their lines are searched. The plates are seen once they rise.</summary>
    public void SetPlayer(Board board)
    {
        using (var places = Ui.Players.Edit())
        {
            foreach (var player in board.PlayerOrder)
                panels.Add(player.Id, places.Create());
        }
        foreach (var (id, panel) in panels)
        {
            Seats.Seat(id, match.Seats[id], panel);
            panel.Score.Text = "0";
            panel.Root.Active = false;
        }

        Ui.Mapper.Get<SeatRow>("./Players").Count = panels.Count;
        firstSeat = panels.Values.First().LayoutRect.AnchoredPosition;
        Seats.SetAudience(Ui.Audiences);
        Spotting.SetPlayer(panels);
        Scores.SetPlayer(panels);
    }

    /// <summary>The plates rise from below.</summary>
    public async Task ShowPlayers(CancellationToken cancellationToken, SkipToken skipToken)
    {
        const float Between = 0.1f;
        await Task.WhenAll(panels.Values.Select(async (panel, i) =>
        {
            var home = panel.LayoutRect.AnchoredPosition;
            (panel.Root.Active, panel.LayoutRect.AnchoredPosition) = (true, home - new Vector2(0, 100));
            SoundHolder.PlayDelay(i * Between, Se.GlimmetPlayerList, skipToken);
            await Tween.Wait(i * Between, cancellationToken, skipToken);
            await panel.LayoutRect.SlideTo(home, 0.5f, Ease.OutBack, cancellationToken, skipToken);
        }).ToArray());
    }

    /// <summary>Whoever hid the lines comes first, a little apart from those who search.</summary>
    public Task SortPlayerOrder(Board board, PlayerId first, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var order = board.PlayerOrder.Select(player => player.Id).ToList();
        var start = order.IndexOf(first);
        var step = PlayerUiElements.Size.X + InGameLayout.SeatSpacing;
        return Seats.Arrange(
            order.ToDictionary(id => id, id => firstSeat + new Vector2((order.IndexOf(id) - start + order.Count) % order.Count is var place and > 0
                ? place * step + InGameLayout.SeatGap : 0, 0)),
            cancellationToken, skipToken, seconds: 0.5f);
    }

    /// <summary>Somebody who draws needs the room.</summary>
    public void ShowSeats(bool areShown) => Ui.Mapper.Get("./Players").Active = areShown;

    /// <summary>Who is still drawing says so.</summary>
    public void ShowDrawing(IEnumerable<PlayerId> drawing)
    {
        foreach (var (id, panel) in panels)
            panel.SetStatus(drawing.Contains(id) ? Text.Get(GlimmetText.WordCreating) : null);
    }

    /// <summary>The stamp on a picture that everybody has searched.</summary>
    /// <param name="celebrate">Once it can be read.</param>
    public async Task ShowComplete(Action celebrate, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var stamp = Ui.Complete;
        stamp.Transform.LocalRotation = Rotation.Euler(0, 0, -4);
        stamp.Active = true;
        SoundHolder.PlayDelay(0.2f, Se.GlimmetResultStamp, skipToken);
        await Tween.Run(4, 1, 0.35f, Ease.InQuart, scale => stamp.Transform.LocalScale = new Vector3(scale), cancellationToken, skipToken);
        await Tween.Wait(1, cancellationToken, skipToken);
        celebrate();
        await Tween.Wait(1, cancellationToken, skipToken);
        await stamp.PopOut(0.3f, cancellationToken, skipToken);
    }
}
