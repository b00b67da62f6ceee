/*
 * Plays what a round did to each detective's wrong chips. LoadAsync comes first: it creates a
 * column for each player and sets it to the state before the round. Show then moves avatars, name
 * colours and chips to the present state. Both work out the earlier count from the same board, as
 * all chips less those last taken, so the board must not move on between them.
 */
namespace GameScene.Oskary.Window;

/// <summary>
/// What the round has changed: whoever takes wrong chips sinks by as many steps, and the chips lie above. Who sinks to the end ends the
/// game.
/// </summary>
public sealed class RoundResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players,
    IReadOnlyDictionary<PlayerId, DetectiveChip> colors, Pictures pictures)
    : DisposableDisposer, IWindowView<RoundResultUiElements, OskaryText>, INoBarrier
{
    private readonly List<(Player Player, RoundResultPlayerUiElements Column)> columns = [];
    /// <summary>
    /// Null until LoadAsync has run, so Show can't be called before it.
    /// </summary>
    private RoundResultUiElements ui = null!;

    /// <summary>Shows how it was before the round.</summary>
    public Task<IEventReceiver?> LoadAsync(IWindow window, RoundResultUiElements ui, ICategoryTranslator<OskaryText> text)
    {
        this.ui = ui;
        ui.Description.Text = text.Get(OskaryText.RoundResultDescription);
        using (var edit = ui.Players.Edit())
        {
            foreach (var player in board.PlayerOrder)
                columns.Add((player, edit.Create()));
        }
        foreach (var (player, column) in columns)
        {
            var profile = players[player.Id];
            column.Name.Text = $"{profile.Name}";
            column.Self.Active = profile.IsOwnAlone(model);
            column.Icon.Icon = UserIcon.Get(profile.Icon, PieceColors.ToColor32(colors[player.Id].ToColor()));
            // With 3 chips of which 2 were taken in this round, before is 1: the avatar starts one
            // step down with only chip 0 above it.
            var before = player.IneptChips.Count - player.LastTakenIneptChips.Count;
            (column.Avatar.AnchoredPosition, column.NameBase.Color) = (column.PlaceBelow(before), Danger(before));
            foreach (var (level, chip) in column.Chips.Index())
            {
                // Chips of this round stay hidden here but get their picture below, so that Show
                // only has to pop them in.
                chip.Object.Active = level < before;
                // There is a picture for each level but often fewer chips; without this check the
                // index would run past the list. The colour is that of the chip's owner, not of
                // the player who took it.
                if (level < player.IneptChips.Count)
                    chip.Picture = pictures.Fail(colors[player.IneptChips[level].Owner]);
            }
        }
        return Task.FromResult<IEventReceiver?>(null);
    }

    /// <summary>Ends when everybody is where they are now.</summary>
    public async Task Show(CancellationToken cancellationToken, SkipToken skipToken)
    {
        await ui.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(1, cancellationToken, skipToken);
        var moving = new List<Task>();
        foreach (var (player, column) in columns.Where(column => column.Player.LastTakenIneptChips.Count > 0))
        {
            var now = player.IneptChips.Count;
            var before = now - player.LastTakenIneptChips.Count;
            // Not awaited here: all movements of all columns start together and are awaited as one
            // at the end.
            moving.Add(column.Avatar.SlideTo(column.PlaceBelow(now), 1, Ease.InOutQuart, cancellationToken, skipToken));
            moving.Add(Tween.Run(
                before, now, 1, Ease.InOutQuart, chips => column.NameBase.Color = Danger(chips), cancellationToken, skipToken));
            // Picks the levels from before up to now - 1. From 1 to 3 chips these are levels 1 and
            // 2, popping in after 0.5 and 0.61 seconds, while the avatar is still sliding. This
            // relies on the newest chips being last in IneptChips. Counts past the last level add
            // nothing, as there is no picture for them.
            moving.AddRange(column.Chips.Take(now).Skip(before).Select((chip, number) => Pop(chip.Object, 0.5f + 0.11f * number)));
        }
        // An empty list means that nobody took a chip, which has a sound of its own.
        SoundHolder.Play(moving.Count > 0 ? Se.OskaryResultIconDown : Se.OskaryResultIconDraw, skipToken);
        await Task.WhenAll(moving);
        // Both conditions must hold for the same player: chips taken in this round, and a total
        // beyond MaxIneptChips. It waits for the movements, so the sound comes when the avatar has
        // arrived.
        if (columns.Any(column => column.Player is { LastTakenIneptChips.Count: > 0, IneptChips.Count: > Constant.MaxIneptChips }))
            SoundHolder.Play(Se.OskaryResultIconTo5, skipToken);

        async Task Pop(SceneObject chip, float after)
        {
            await Tween.Wait(after, cancellationToken, skipToken);
            await chip.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
        }
    }

    /// <summary>The name gets redder with each chip.</summary>
    private static Color Danger(float chips) => RoundResultLayout.End.WithAlpha(Math.Min(chips / RoundResultLayout.Levels, 1));
}

public sealed class RoundResultUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Oskary Round Result";

    public VelkText Description { get; } = mapper.Get<VelkText>("Desc");
    /// <summary>
    /// The path and the names below are those given in RoundResultLayout.Make.
    /// </summary>
    public UiLayout<RoundResultPlayerUiElements> Players { get; } = mapper.Layout<RoundResultPlayerUiElements>(
        "Result/Player", new HorizontalCenteringLayouter(mapper.Get<LayoutGroup>("Result"), Constant.MaxPlayers));
}

public sealed class RoundResultPlayerUiElements(UiMapper mapper) : ElementSet(mapper)
{
    /// <summary>
    /// Read once on creation, while the avatar is still at the top. PlaceBelow adds to this and not
    /// to the current position, so repeated calls don't add up.
    /// </summary>
    private readonly Vector2 highest = mapper.Get("Avatar").Rect.AnchoredPosition;

    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public VelkImage NameBase { get; } = mapper.Get<VelkImage>("Red");
    public SceneObject Self { get; } = mapper.Get("Self");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public RectTransform Avatar => Icon.LayoutRect;

    /// <summary>From the first that was taken.</summary>
    public VelkImage[] Chips { get; } =
        [.. Enumerable.Range(0, RoundResultLayout.Levels).Select(level => mapper.Get<VelkImage>($"Fail Chip {level}"))];

    /// <summary>Where the avatar hangs below so many chips.</summary>
    public Vector2 PlaceBelow(int chips) => highest + RoundResultLayout.Down(chips);
}
