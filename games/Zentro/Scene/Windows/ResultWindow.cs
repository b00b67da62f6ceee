/*
 * Builds the result rows from the board's ranking and hands them to the base window, which loads
 * the layout and provides the heading after a game. One flag, isGameOver, selects the ranking, the
 * sound, the heading and the reason. After a round LoadAsync also makes room for coins and company
 * plates, and Fill completes the plates when it reaches the first place. Everything shown is read
 * from the board passed in, so nothing here changes the game.
 */
using System.Numerics;
using Ui.Text;
using VelkCore.Repository;

namespace GameScene.Zentro.Window;

/// <summary>The places after a round, by coins, and after the game, by the points of all rounds.</summary>
public sealed class ResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing, bool isGameOver)
    : ResultWindow<ZentroResultUiElements>(
        model, Rows(board, players, isGameOver), closing, isGameOver ? Se.ZentroGameEnd : Se.ZentroRoundEnd)
{
    private readonly ICategoryTranslator<ZentroText> texts = Texts.Of<ZentroText>();

    protected override bool IsGameOver => isGameOver;

    public override Task<IEventReceiver?> LoadAsync(IWindow window, ZentroResultUiElements ui, ICategoryTranslator<UiText> text)
    {
        // AddCoins widens the row under Result/Player and shows the coin and score that
        // ZentroResultLayout.Make has hidden, so it comes before the base class loads the window.
        if (!isGameOver)
            ZentroResultLayout.AddCoins(ui.Root);
        ui.Mapper.Get("Veil").Active = !isGameOver;
        // The task is kept and not awaited, so the winner is moved as soon as the base call
        // returns it, not when loading ends.
        var loading = base.LoadAsync(window, ui, text);

        // Above it stand the companies.
        if (!isGameOver)
            ui.Winner.Object.Rect.AnchoredPosition = new Vector2(0, -ResultLayout.ReasonHeight);
        return loading;
    }

    protected override string GetHeading(ICategoryTranslator<UiText> text) =>
        isGameOver ? base.GetHeading(text) : text.Get(UiText.CommonInGameTextRoundResult, board.FinishedRounds);

    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        // Ranks come from the position in the list, so just one row has rank 1 and the plates are
        // filled once.
        if (row.Rank == 1 && !isGameOver)
            ShowCompanies();
        var points = board.PlayerOf(players.SeatOf(row.Player)).RoundPoint;
        place.Mapper.Get("Round Score/Title").Active = row.Rank == 1;
        place.Mapper.Get<VelkText>("Round Score/Total").Text = $"{points.Sum()}";
        // Needs at least one entry in RoundPoint after a round. The format keeps a sign even on
        // zero: 3 gives "+3", -2 gives "-2" and 0 gives "+0".
        place.Mapper.Get<VelkText>("Round Score/Current").Text = isGameOver ? "" : $"{points[^1]:+0;-0;+0}";
    }

    /// <summary>The payday at a glance.</summary>
    private void ShowCompanies()
    {
        var trades = board.GetTradeDetail();
        foreach (var company in Constant.Companies)
        {
            var plate = Ui.Mapper.Get($"{company}");
            plate.Active = true;
            plate.Find("Name").Get<VelkText>()!.Text = Companies.NameOf(company);
            // The order matters: no trade, then a tie with the highest count, then a winner whom
            // nobody pays. Otherwise the losers' numbers are added up and multiplied by the chip
            // value, so 2 and 1 bring three times FlippedCapitalChipValue.
            plate.Find("Most").Get<VelkText>()!.Text = trades.GetValueOrDefault(company) switch
            {
                null => texts.Get(ZentroText.PaydayNone),
                { Winner: null } => texts.Get(ZentroText.ResultTie, board.Players.Max(player => player.CountEstablished(company))),
                { Winner: { } winner, Losers.Count: 0 } => texts.Get(ZentroText.ResultAlone, players[winner].Name),
                { Winner: { } winner, Losers: var losers } =>
                    $"{players[winner].Name} +{Constant.FlippedCapitalChipValue * losers.Values.Sum()}",
            };
        }
    }

    /// <summary>What brought the first place, or what a place in a round brings.</summary>
    protected override string GetReason()
    {
        var winner = board.PlayerOf(board.GetGameRanking()[0]);
        // A broken tie is named after any round, but after a game only if Round is 1 and the
        // player put ahead is also the winner.
        if (board.GetTieBreak() is var (ahead, byPayday) && (!isGameOver || (board.Round == 1 && ahead == winner.Id)))
            return texts.Get(byPayday ? ZentroText.ReasonPayday : ZentroText.ReasonTurnOrder, players[ahead].Name);
        // The first two arms take all rounds and games with Round 1, so GetGameLead decides only
        // for the remaining games.
        return (isGameOver, board.Round, board.GetGameLead()) switch
        {
            (false, _, _) => texts.Get(ZentroText.ReasonRound),
            (_, 1, _) => texts.Get(ZentroText.ReasonCoins, winner.CalcScore()),
            (_, _, GameLead.Points) => texts.Get(ZentroText.ReasonPoints, winner.RoundPoint.Sum()),
            (_, _, GameLead.FirstPlaces) => texts.Get(ZentroText.ReasonFirsts),
            (_, _, GameLead.SecondPlaces) => texts.Get(ZentroText.ReasonSeconds),
            _ => texts.Get(ZentroText.ReasonLastRound),
        };
    }

    /// <summary>
    /// Place is the index plus one, so players with equal scores still get different ranks: the
    /// ranking must already have broken ties.
    /// </summary>
    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, bool isGameOver) =>
    [
        .. (isGameOver ? board.GetGameRanking() : board.GetRoundRanking()).Select((player, place) =>
            new ResultRow(players[player], place + 1, $"{board.PlayerOf(player).CalcScore()}", HasCrown: isGameOver && place == 0)),
    ];
}

public sealed class ZentroResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Zentro Result";
}
