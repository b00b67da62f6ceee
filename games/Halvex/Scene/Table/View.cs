using GameScene.Halvex.Window;

namespace GameScene.Halvex;

/// <summary>
/// The ring with its cards and chips. Whatever happens or is tried out leads to another <see cref="Tableau"/>, and everything goes to where
/// the layout puts it then; only the way there differs.
/// </summary>
public sealed partial class View : TableView<IGameViewEvent>
{
    /// <summary>So far down the ends of the set go while somebody chooses between them: above them is whose turn it is.</summary>
    public const float BobHeight = 0.07f;

    private readonly Match match;
    private readonly SceneElements scene;
    private readonly ComponentAsset components;
    private readonly HalvexWindows windows;
    private readonly InGameWindow window;
    private readonly TableSounds sounds;
    private readonly TableLayout layout;
    private readonly HalvexChips chips;
    private readonly ScoreChips scoreChips;
    private readonly TurnSounds turnSounds;
    private readonly Dictionary<CardId, SceneObject> cards = [];

    /// <summary>What the table shows now, or is about to show.</summary>
    private Tableau? shown;

    /// <param name="scene">Set up, with the table in its place.</param>
    public View(Match match, SceneElements scene, ComponentAsset components, HalvexWindows windows, TableSounds sounds)
        : base(match.ViewEvents)
    {
        (this.match, this.scene, this.components, this.sounds) = (match, scene, components, sounds);
        (this.windows, window) = (windows, windows.InGame);
        layout = new TableLayout(scene.Camera, match.OrderedPlayers, match.MaySee);
        chips = new HalvexChips(components, scene.World, layout, () => SkipToken);
        turnSounds = new TurnSounds().AddTo(this);
        scoreChips = new ScoreChips(components, scene.World);
        scene.Root.Add(new WindowWatch { Changed = PutAllInPlace });
        On<Setup>(Setup);
        On<GameStart>(GameStart);
        On<RoundStart>(RoundStart);
        On<ChangeCardsOrientationStart>(ChangeCardsOrientationStart);
        On<PreviewOrientation>(PreviewOrientation);
        On<ChangeCardsOrientation>(ChangeCardsOrientation);
        On<ChangeCardsOrientationResult>(ChangeCardsOrientationResult);
        On<TurnStart>(TurnStart);
        On<TurnAction>(TurnAction);
        On<TurnEnd>(TurnEnd);
        On<RoundResult>(RoundResult);
        On<ShowGameResult>(ShowGameResult);
        OnSynced<Synced>();

        // Whoever tries something out doesn't wait until everybody has seen it.
        match.Tried.Subscribe(step => Follow(match.Turn!, step).Detach()).AddTo(this);
    }

    public IReadOnlyDictionary<CardId, SceneObject> CardObjects => cards;

    private void Play(Music music, float fadeTime = 0) => sounds.Play((int)music, fadeTime);

    private void Setup(Setup setup)
    {
        (windows.Common.Round.Current, windows.Common.Round.Total) = (1, setup.Board.GameEndRound);
        foreach (var card in setup.Board.AllCards)
        {
            var piece = components.CreateCard(card.Id, scene.World);
            piece.Transform.Position = new Vector3(0, -10, 0);
            cards.Add(card.Id, piece);
        }
    }

    /// <summary>Shows another state of the table: all that doesn't lie where it belongs goes there.</summary>
    private async Task Arrange(Tableau look, float seconds, Ease ease = Ease.OutQuart)
    {
        window.Show(shown is { } before ? look.WithChipsOf(before) : look);
        shown = look;
        await Task.WhenAll([Pay(), .. layout.Cards(look).Select(card => Go(cards[card.Card].Transform, card.Pose, seconds, ease))]);
        if (ReferenceEquals(shown, look))
            BobEnds(look);

        // A chip counts when it arrives.
        async Task Pay()
        {
            await chips.Arrange(look, match.OrderedPlayers);
            if (ReferenceEquals(shown, look))
                window.Show(look);
        }
    }

    /// <summary>For as long as somebody chooses between them.</summary>
    private void BobEnds(Tableau look)
    {
        if (!look.IsOffered || look.ActiveSet.Count == 0)
            return;
        foreach (var end in new[] { 0, look.ActiveSet.Count - 1 }.Distinct())
            Bob(cards[look.ActiveSet[end].Id].Transform, layout.InSet(look, end, look.ActiveSet[end].Orientation).Position).Detach();

        static async Task Bob(Transform card, Vector3 home)
        {
            using var over = CancellationTokenSource.CreateLinkedTokenSource(Tween.Renew(card), card.Object.Lifetime);
            await Tween.Swing(0.8f, rest: 0, Ease.OutSine, way => card.Position = home - new Vector3(0, BobHeight * way, 0), over.Token);
        }
    }

    /// <summary>Whatever moves the piece next takes over, and whoever waited goes on.</summary>
    private async Task Go(Transform piece, Pose pose, float seconds, Ease ease = Ease.OutQuart, float after = 0)
    {
        var token = Tween.Renew(piece);
        if (IsAt(piece, pose))
            return;
        try
        {
            await Tween.Wait(after, token, SkipToken);
            await Task.WhenAll(
                piece.MoveTo(pose.Position, seconds, ease, token, SkipToken), piece.TurnTo(pose.Rotation, seconds, ease, token, SkipToken),
                piece.ScaleTo(pose.Scale, seconds, ease, token, SkipToken));
        }
        catch (OperationCanceledException)
        {
        }
    }

    private static bool IsAt(Transform piece, Pose pose) => Vector3.DistanceSquared(piece.Position, pose.Position) < 1e-8f
        && MathF.Abs(Quaternion.Dot(piece.Rotation, pose.Rotation)) > 0.999999f && MathF.Abs(piece.LocalScale.X - pose.Scale) < 1e-4f;

    /// <summary>The window has another shape, and hands hang in other places.</summary>
    private void PutAllInPlace()
    {
        if (shown == null)
            return;
        foreach (var (card, pose) in layout.Cards(shown))
            pose.Take(cards[card].Transform);
        BobEnds(shown);
        chips.PutInPlace();
    }
}
