/*
 * Shows the end of a game in one of two forms, chosen by whether the board is solo. The
 * constructor prepares the rows: the ranking of all players, or the best saved games with this one
 * among them. Fill then writes each row, and hands solo rows to FillSolo, which also remembers the
 * row of this game. Reveal needs that row for its animation, so filling must come first. Record
 * and replay button follow once the rows are shown, and Replay hides the window while the last
 * fall runs again.
 */
using System.Globalization;
using GameScene.Tumbrix.Text;
using Ui.Text;
using VelkCore.Repository;

namespace GameScene.Tumbrix.Window;

/// <summary>Who knocked down the fewest chests of the others; or, for a single player, the best games so far.</summary>
/// <param name="replay">Shows the last fall once more.</param>
public sealed class ResultWindow(
    ILobbyModel model, Match match, GameRecord record, IReadOnlyDictionary<PlayerId, Color> colors, ResultClosing closing,
    Func<CancellationToken, Task> replay)
    : ResultWindow<TumbrixResultUiElements>(
        model, match.Board.IsSolo ? SoloRows(match, record) : Rows(match, colors), closing, Se.TumbrixResultEnd)
{
    private readonly ILobbyModel model = model;
    private readonly ICategoryTranslator<TumbrixText> words = Texts.Of<TumbrixText>();
    /// <summary>
    /// True from the press until the replay ends, so that a second press in between does nothing.
    /// </summary>
    private bool isReplaying;

    /// <summary>Of this game among the best ones alone.</summary>
    private RectTransform? ownRow;

    /// <summary>
    /// A solo game gets its sound in RevealBestGames instead, at its own row.
    /// </summary>
    protected override bool EndsWithFanfare => !match.Board.IsSolo;

    public override async Task<IEventReceiver?> LoadAsync(IWindow window, TumbrixResultUiElements ui, ICategoryTranslator<UiText> text)
    {
        // The base class must load first: its receiver is extended below, so that the Square key
        // works like a click on the replay button. That receiver has to be a MenuEventReceiver, or
        // the cast throws.
        var receiver = await base.LoadAsync(window, ui, text);
        // Math.Round takes a half to the even number, so an area of 12.5 is shown as 12.
        ui.Record.Title.Text = words.Get(TumbrixText.WordRecord);
        (ui.Record.MaxChest.Text, ui.Record.MaxArea.Text) = ($"{record.MaxChestCount}", $"{Math.Round(record.MaxAreaSize)} m²");
        ui.Replay.Text = words.Get(TumbrixText.ButtonReplay);
        ui.Replay.Set(UiControlInput.Square);
        ui.Replay.OnClickEvent(model, Se.Submit, () => Replay().Detach());
        ((MenuEventReceiver)receiver!).Set(new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = ui.Replay.Button });
        return receiver;
    }

    protected override string GetHeading(ICategoryTranslator<UiText> text) =>
        match.Board.IsSolo ? text.Get(UiText.CommonHighScore) : base.GetHeading(text);

    /// <summary>What the pile was like comes last, together with the buttons: until then there is nothing to watch again.</summary>
    protected override async Task Reveal(
        IReadOnlyList<(int Rank, RectTransform Row)> places, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var (record, home) = (Ui.Record.LayoutRect, Ui.Record.LayoutRect.AnchoredPosition);
        // The record box is 190 wide and starts 14 from the left edge, so 220 moves it fully out
        // of view.
        record.AnchoredPosition = home - new Vector2(220, 0);
        Ui.Replay.Root.Active = false;
        await (match.Board.IsSolo
            ? RevealBestGames([.. places.Select(place => place.Row)], cancellationToken, skipToken)
            : base.Reveal(places, cancellationToken, skipToken));
        // Neither animation is awaited, so Reveal is done while they still run.
        record.SlideTo(home, 0.4f, Ease.OutBack, cancellationToken, skipToken).Detach();
        Ui.Replay.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken).Detach();
    }

    /// <summary>
    /// Positions are shifted relative to where they are, here and in FillSolo, so filling the same
    /// row twice would move its name twice.
    /// </summary>
    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        if (row.Player is BestGame { Score: var score })
        {
            FillSolo(place, score, row.Rank);
            return;
        }
        var player = match.Board.Players[match.Seats.SeatOf(row.Player)];
        place.Mapper.Get<VelkText>("Left").Text = $"{player.UnplacedOwnedChests}";
        place.Score.Color = InGameWindow.PenaltyChestsColor(player.PenaltyChests.Count, match.Board.PenaltyChestLimit);
        // Groups the penalty chests by owner in the order of play: with the order A, B, the chests
        // B, A, B are shown as A, B, B.
        var width = place.Mapper.Child<ChestsUiElements>("Penalties").Show(
            match.Board.PlayerOrder.SelectMany(owner => player.PenaltyChests.Where(chest => chest.Owner == owner)).Select(chest => colors[chest.Owner.Id]));
        // The paper reaches PaperEdge beyond the chests on both sides, so a width of 40 gives 48.
        // Without penalties it is hidden, or an empty strip of 8 would remain.
        var paper = place.Mapper.Get("Penalties Paper");
        (paper.Active, paper.Rect.Size) = (width > 0, paper.Rect.Size with { X = width + TumbrixResultLayout.PaperEdge * 2 });
        if (player.PenaltyChests.Count > 0)
            place.Name.Object.Rect.AnchoredPosition += new Vector2(0, 5);
    }

    /// <summary>The fanfare belongs to this game, wherever it is among them.</summary>
    private async Task RevealBestGames(RectTransform[] games, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // All rows shrink to nothing before the first wait, so none is seen before its turn.
        foreach (var game in games)
            game.LocalScale = default;
        await Tween.Wait(0.5f, cancellationToken, skipToken);
        foreach (var game in games)
        {
            if (game == ownRow)
            {
                await UiAnimation.Distinguish([game], Se.TumbrixResultNewRecord, cancellationToken, skipToken);
                continue;
            }
            SoundHolder.Play(Se.CommonScore, skipToken);
            await game.ScaleTo(1, 0.5f, Ease.OutBack, cancellationToken, skipToken);
        }
    }

    /// <summary>An earlier game comes with the day and with how long it took; this one stands out, wherever it is.</summary>
    private void FillSolo(ResultPlayerUiElements place, TumbrixPlayRecordHighScore score, int rank)
    {
        var (lost, date, time) = (place.Mapper.Get("Lost"), place.Mapper.Get<VelkText>("Date"), place.Mapper.Get<VelkText>("Time"));
        // A solo row has no penalties or remaining chests to tell; the date and time take their
        // place.
        lost.Active = place.Mapper.Get("Left").Active = place.Mapper.Get("Penalties").Active = place.Mapper.Get("Penalties Paper").Active = false;
        (date.Object.Active, time.Object.Active, place.Check.Root.Active) = (true, true, false);
        // The play date identifies this game among the saved ones.
        if (score.UnixTime == record.PlayDate)
            (place.Self.Active, ownRow) = (true, place.RectTransform);
        else
            place.Check.Root.Transform.LocalScale = Vector3.Zero;
        // SoloRows gives -1 to a game that missed the list, which leaves its place blank.
        place.Rank.Text = rank > 0 ? $"{rank}" : "";
        place.Name.Object.Rect.AnchoredPosition += new Vector2(0, 7);
        place.Mapper.Get("Chest").Rect.AnchoredPosition = new(-78, 7);
        place.Score.Object.Rect.AnchoredPosition = new(-44, 7);
        date.Text = DateTimeOffset.FromUnixTimeSeconds(score.UnixTime).LocalDateTime
            .ToString(Texts.Of<UiText>().Get(UiText.FormatDateTime), CultureInfo.InvariantCulture);
        // The time is in milliseconds: 125,000 becomes 2:05. Minutes run on past an hour, so
        // 3,725,000 becomes 62:05.
        time.Text = words.Get(TumbrixText.ResultTime, $"{score.Time / 60_000}:{score.Time / 1000 % 60:00}");
    }

    /// <summary>The first thing in which the winner and the next player differ.</summary>
    protected override string GetReason()
    {
        if (match.Board.IsSolo)
            return "";
        var ranking = match.Board.GetRanking();
        // Next is the first player below rank 1, not simply the second entry, since several may
        // share the lead. If all do, it is null and the penalties are given as the reason.
        var (best, next) = (ranking[0].Player, ranking.FirstOrDefault(place => place.Rank > 1).Player);
        var penalties = best.PenaltyChests.Count;
        // With 2 penalties each but 5 and 3 lost chests, the lost chests are named; only if these
        // are equal too do the unplaced ones count.
        return next == null || next.PenaltyChests.Count != penalties ? words.Get(TumbrixText.ReasonPenalties, penalties)
            : next.LostChests != best.LostChests ? words.Get(TumbrixText.ReasonLost, best.LostChests, next.LostChests)
            : words.Get(TumbrixText.ReasonLeft, best.UnplacedOwnedChests, next.UnplacedOwnedChests);
    }

    private static ResultRow[] Rows(Match match, IReadOnlyDictionary<PlayerId, Color> colors) =>
    [
        .. match.Board.GetRanking().Select(place => new ResultRow(
            match.Seats[place.Player.Id], place.Rank, $"{place.Player.PenaltyChests.Count}", place.Rank == 1, colors[place.Player.Id])),
    ];

    /// <summary>This game is always among them, without a place if it wasn't good enough.</summary>
    private static ResultRow[] SoloRows(Match match, GameRecord record)
    {
        const int Most = 8;
        var own = match.ScoreOf(match.Seats.Values.Single(), record);
        // Without a saved record the list holds only this game.
        var saved = Static.Repository.LoadOrDefault(Tag<TumbrixPlayRecord>.Type)?.HighScore ?? [];
        // Any saved entry with the same time is taken out first, so this game isn't listed twice
        // if it has already been saved.
        var best = TumbrixPlayRecordHighScore.Sort([.. saved.Where(score => score.UnixTime != own.UnixTime), own]);
        var isAmong = best.Contains(own);
        // If sorting dropped this game, it goes last after at most 7 others, so the list stays
        // within 8. The first place is marked only with a score above zero.
        return
        [
            .. (isAmong ? best : [.. best.Take(Most - 1), own]).Select((score, place) => new ResultRow(
                new BestGame(score), score == own && !isAmong ? -1 : place + 1, $"{score.Score}", place == 0 && score.Score > 0)),
        ];
    }

    private async Task Replay()
    {
        if (isReplaying)
            return;
        isReplaying = true;
        Ui.Show(false);
        try
        {
            // Tied to the lifetime of the window, so closing it can cancel the replay.
            await replay(Ui.Root.Lifetime);
        }
        finally
        {
            // Runs after a failed or cancelled replay too, so the button works again; the window
            // is shown only if it still exists.
            isReplaying = false;
            if (!Ui.Root.IsDestroyed)
                Ui.Show(true);
        }
    }

    /// <summary>Who played an earlier game.</summary>
    private sealed record BestGame(TumbrixPlayRecordHighScore Score) : IPlayer
    {
        /// <summary>
        /// Name, icon and color come from the saved score, so ResultRow can treat an old game like
        /// a player; Fill recognizes it by its type.
        /// </summary>
        public UserName Name => Score.Name;

        public IconId Icon => Score.Icon;

        public Color32 Color => Score.Color;

        /// <summary>
        /// The same for all saved games, so it can't tell them apart.
        /// </summary>
        public InRoomUniquePlayerId InRoomUniquePlayerId => default;
    }
}
