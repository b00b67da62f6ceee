namespace GameScene.Pindle.Window;

/// <summary>What the round has changed: everybody's gain, and then the rows change places.</summary>
public sealed class RoundResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players)
    : DisposableDisposer, IWindowView<RoundResultUiElements, PindleText>, INoBarrier
{
    private const float Seconds = 0.5f;
    private const float Stagger = 0.05f;

    private readonly Dictionary<Player, RoundResultPlayerUiElements> rows = [];

    /// <summary>Shows how it was before the round.</summary>
    public Task<IEventReceiver?> LoadAsync(IWindow window, RoundResultUiElements ui, ICategoryTranslator<PindleText> text)
    {
        using var edit = ui.Players.Edit();
        foreach (var (rank, player) in Rank(player => player.Point - player.LastGainPoint))
        {
            var (row, profile) = (edit.Create(), players[player.Id]);
            rows.Add(player, row);
            row.Icon.Icon = UserIcon.Get(profile.Icon, profile.Color);
            row.Name.Text = $"{profile.Name}";
            row.Self.Active = profile.IsOwnAlone(model);
            Write(row, rank, player.Point - player.LastGainPoint);
            row.Crown.Active = IsCrowned(rank, player.Point - player.LastGainPoint);
            (row.Delta.Active, row.DeltaText.Text) = (false, $"+{player.LastGainPoint}");
            row.Maker.Name.Text = text.Get(PindleText.WordFaceMaker);
            row.Responder.Name.Text = text.Get(PindleText.WordGuesser);
            row.Maker.Root.Active = player == board.FaceMaker;
            row.Responder.Root.Active = !row.Maker.Root.Active;
        }
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <param name="stopMusic">Called shortly before the end.</param>
    /// <param name="updateScore">Brings the scores of the seats up to date, while the rows change places.</param>
    public async Task Show(Action stopMusic, Func<Task> updateScore, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var order = rows.Keys.ToArray();
        foreach (var row in rows.Values)
            row.Root.Transform.LocalScale = Vector3.Zero;
        await Tween.Wait(0.5f, cancellationToken, skipToken);
        await Scale(1, Ease.OutBack);
        await Tween.Wait(0.2f, cancellationToken, skipToken);
        var winners = order.Where(player => player.LastGainPoint > 0).ToArray();
        await Task.WhenAll(winners.Select(player => rows[player].Delta.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken)));
        SoundHolder.Play(winners.Length > 0 ? Se.PindlePointsAdd : Se.PindlePointsNoAdd, skipToken);
        if (winners.Length > 0)
        {
            await Tween.Wait(0.5f, cancellationToken, skipToken);
            await Task.WhenAll(Sort(), updateScore());
        }
        await Tween.Wait(3, cancellationToken, skipToken);
        stopMusic();
        await Scale(0, Ease.InBack);

        // From the last row up.
        Task Scale(float scale, Ease ease) => Task.WhenAll(order.Reverse().Select(async (player, number) =>
        {
            await Tween.Wait(Stagger * number, cancellationToken, skipToken);
            await rows[player].Root.Transform.ScaleTo(scale, Seconds, ease, cancellationToken, skipToken);
        }).ToArray());

        async Task Sort()
        {
            Vector2[] places = [.. order.Select(player => rows[player].LayoutRect.AnchoredPosition)];
            var ranking = Rank(player => player.Point);
            order = [.. ranking.Select(place => place.Player)];
            foreach (var (rank, player) in ranking.Reverse())
            {
                Write(rows[player], rank, player.Point);
                rows[player].Root.Transform.MoveToFront();
            }
            await Task.WhenAll([
                .. order.Zip(places, (player, place) =>
                    rows[player].LayoutRect.SlideTo(place, Seconds, Ease.InOutQuart, cancellationToken, skipToken)),
                UiAnimation.CrownAnimation(
                    ranking.Select(place => (rows[place.Player].Crown, IsCrowned(place.Rank, place.Player.Point))), cancellationToken,
                    skipToken)]);
        }
    }

    private static bool IsCrowned(int rank, int points) => rank == 1 && points > 0;

    private static void Write(RoundResultPlayerUiElements row, int rank, int points) =>
        (row.Rank.Text, row.Score.Text) = ($"{rank}", $"{points}");

    /// <summary>The best first. Equals share a rank in the order of play, and the next follows without a gap.</summary>
    private (int Rank, Player Player)[] Rank(Func<Player, int> points) =>
    [
        .. board.PlayerOrder.GroupBy(points).OrderByDescending(equals => equals.Key)
            .SelectMany((equals, place) => equals.Select(player => (place + 1, player))),
    ];
}

public sealed class RoundResultUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Pindle Round Result";

    public UiLayout<RoundResultPlayerUiElements> Players { get; } = mapper.Layout<RoundResultPlayerUiElements>(
        "Result/Player", new VerticalCenteringLayouter(mapper.Get<LayoutGroup>("Result"), Constant.MaxPlayers));
}

public sealed class RoundResultPlayerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Rank { get; } = mapper.Get<VelkText>("Rank");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public VelkText Score { get; } = mapper.Get<VelkText>("Score");
    public SceneObject Self { get; } = mapper.Get("Self");
    public SceneObject Crown { get; } = mapper.Get("Rank 1st");
    public PlayerBalloonUiElements Maker { get; } = mapper.Child<PlayerBalloonUiElements>("Maker");
    public PlayerBalloonUiElements Responder { get; } = mapper.Child<PlayerBalloonUiElements>("Responder");

    /// <summary>What the round has brought.</summary>
    public SceneObject Delta { get; } = mapper.Get("Score Delta");

    public VelkText DeltaText { get; } = mapper.Get<VelkText>("Score Delta/Text");
}
