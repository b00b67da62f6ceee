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
        model, match.Board.IsSolo ? SoloRows(match, record) : Rows(match, colors), closing, Se.TumbrixResultEnd),
    IWindowView<TumbrixResultUiElements, UiText>
{
    private readonly ILobbyModel model = model;
    private readonly ICategoryTranslator<TumbrixText> words = Texts.Of<TumbrixText>();
    private bool isReplaying;

    public new async Task<IEventReceiver?> LoadAsync(IWindow window, TumbrixResultUiElements ui, ICategoryTranslator<UiText> text)
    {
        var receiver = await base.LoadAsync(window, ui, text);
        ui.Reason.Text = match.Board.IsSolo ? "" : GetReason(match.Board.GetRanking());
        ui.Record.Title.Text = words.Get(TumbrixText.WordRecord);
        (ui.Record.MaxChest.Text, ui.Record.MaxArea.Text) = ($"{record.MaxChestCount}", $"{Math.Round(record.MaxAreaSize)} m²");
        ui.Replay.Text = words.Get(TumbrixText.ButtonReplay);
        ui.Replay.Set(UiControlInput.Square);
        ui.Replay.OnClickEvent(model, Se.Submit, Replay);
        ((MenuEventReceiver)receiver!).Set(new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = ui.Replay.Button });
        return receiver;
    }

    protected override string GetHeading(ICategoryTranslator<UiText> text) =>
        match.Board.IsSolo ? text.Get(UiText.CommonHighScore) : base.GetHeading(text);

    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        var (left, date) = (place.Mapper.Get<VelkText>("Left"), place.Mapper.Get<VelkText>("Date"));
        (place.Mapper.Get("Lost").Active, place.Mapper.Get("Chest").Active) = (!match.Board.IsSolo, !match.Board.IsSolo);
        (left.Object.Active, date.Object.Active) = (!match.Board.IsSolo, match.Board.IsSolo);
        if (row.Player is BestGame { Score: var score })
        {
            place.Self.Active = score.UnixTime == record.PlayDate;
            place.Rank.Text = row.Rank > 0 ? $"{row.Rank}" : "";
            place.Check.Root.Active = false;
            date.Text = $"{words.Get(TumbrixText.ResultTime, $"{TimeSpan.FromMilliseconds(score.Time):m\\:ss}")}\n{DateTimeOffset.FromUnixTimeSeconds(score.UnixTime).LocalDateTime:d}";
            return;
        }
        var player = match.Board.Players[match.Seats.First(seat => seat.Value == row.Player).Key];
        left.Text = $"{player.UnplacedOwnedChests}";
        place.Score.Color = InGameWindow.PenaltyChestsColor(player.PenaltyChests.Count, match.Board.PenaltyChestLimit);
        place.Mapper.Child<ChestsUiElements>("Penalties").Show(player.PenaltyChests.Select(chest => colors[chest.Owner.Id]));
        if (player.PenaltyChests.Count > 0)
            place.Name.Object.Rect.AnchoredPosition += new Vector2(0, 5);
    }

    /// <summary>The first thing in which the winner and the next player differ.</summary>
    private string GetReason(IReadOnlyList<(int Rank, Player Player)> ranking)
    {
        var (best, next) = (ranking[0].Player, ranking.FirstOrDefault(place => place.Rank > 1).Player);
        var penalties = best.PenaltyChests.Count;
        return next == null || next.PenaltyChests.Count != penalties ? words.Get(TumbrixText.ReasonPenalties, penalties)
            : next.LostChests != best.LostChests ? words.Get(TumbrixText.ReasonLost, best.LostChests, next.LostChests)
            : words.Get(TumbrixText.ReasonLeft, best.UnplacedOwnedChests, next.UnplacedOwnedChests);
    }

    /// <summary>Equals share a place, and the next ones come as many places later.</summary>
    private static ResultRow[] Rows(Match match, IReadOnlyDictionary<PlayerId, Color> colors)
    {
        var ranking = match.Board.GetRanking();
        return
        [
            .. ranking.Select(place => new ResultRow(
                match.Seats[place.Player.Id], 1 + ranking.Count(other => other.Rank < place.Rank), $"{place.Player.PenaltyChests.Count}",
                place.Rank == 1, colors[place.Player.Id])),
        ];
    }

    /// <summary>This game is always among them, without a place if it wasn't good enough.</summary>
    private static ResultRow[] SoloRows(Match match, GameRecord record)
    {
        const int Most = 8;
        var own = match.ScoreOf(match.Seats.Values.Single(), record);
        var saved = Static.Repository.LoadOrDefault(Tag<TumbrixPlayRecord>.Type)?.HighScore ?? [];
        var best = TumbrixPlayRecordHighScore.Sort([.. saved.Where(score => score.UnixTime != own.UnixTime), own]);
        var isAmong = best.Contains(own);
        return
        [
            .. (isAmong ? best : [.. best.Take(Most - 1), own]).Select((score, place) => new ResultRow(
                new BestGame(score), score == own && !isAmong ? -1 : place + 1, $"{score.Score}", place == 0)),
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
            await replay(Ui.Root.Lifetime);
        }
        finally
        {
            isReplaying = false;
            if (!Ui.Root.IsDestroyed)
                Ui.Show(true);
        }
    }

    /// <summary>Who played an earlier game.</summary>
    private sealed record BestGame(TumbrixPlayRecordHighScore Score) : IPlayer
    {
        public UserName Name => Score.Name;

        public IconId Icon => Score.Icon;

        public Color32 Color => Score.Color;

        public InRoomUniquePlayerId InRoomUniquePlayerId => default;
    }
}
