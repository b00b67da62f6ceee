/*
 * Fills the result list at the end of a game from the ranking of the board. Rows turns the ranking
 * into display rows while the base constructor is being called, and Fill then adds to a row the
 * line that splits the player's points by their source. GlimmetResultLayout.Make adjusts the
 * common layout and creates the "Parts" text that Fill looks up, so the name must stay the same in
 * both.
 */
using Ui.Text;

namespace GameScene.Glimmet.Window;

/// <summary>Who has the most points, and what they were for; equals share a place.</summary>
public sealed class ResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing)
    : ResultWindow<GlimmetResultUiElements>(model, Rows(board, players), closing, Se.GlimmetJglAllRoundEnd)
{
    private readonly ICategoryTranslator<GlimmetText> texts = Texts.Of<GlimmetText>();

    protected override bool EndsWithFanfare => true;

    protected override void Fill(ResultPlayerUiElements place, ResultRow row)
    {
        base.Fill(place, row);
        // A row knows only the displayed player, so the seat is looked up backwards to reach the
        // scores on the board.
        var player = board.Players[players.SeatOf(row.Player)];
        (GlimmetText For, int Points)[] parts =
        [
            (GlimmetText.ResultScore, player.SpotScore), (GlimmetText.ResultLate, player.FoundBonusScore),
            (GlimmetText.ResultBoldness, player.NotFoundBonusScore),
        ];
        // Sources without points are left out: 3, 0 and 2 show the first and the last. If all are
        // 0, the first still appears as "+0", so the line is never empty.
        place.Mapper.Get<VelkText>("Parts").Text = string.Join(
            "  ", parts.Where(part => part.Points > 0).DefaultIfEmpty(parts[0]).Select(part => texts.Get(part.For, $"+{part.Points}")));
    }

    /// <summary>
    /// The last argument needs points as well as rank 1: when everybody has 0, no row gets it.
    /// </summary>
    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
    [
        .. board.GetGameRanking().Select(place => new ResultRow(
            players[place.Player.Id], place.Rank, $"{place.Player.Score}", place is { Rank: 1, Player.Score: > 0 })),
    ];
}

public sealed class GlimmetResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Glimmet Result";
}

/// <summary>The winner's picture at the left, and in each row below the name what brought the points.</summary>
internal static class GlimmetResultLayout
{
    /// <summary>From the middle of the window to that of the picture.</summary>
    private const float Aside = -158;

    public static void Make(SceneObject window)
    {
        // Has to come first, since the lines below move what it has placed.
        ResultLayout.Make(window);
        var heading = window.Find("Heading");
        heading.Rect.Put(new(0.5f, 1), new(Aside, -10), new(430, 40));
        (heading.Get<TallPlace>()!.At, heading.Get<TallPlace>()!.Offset) = (new(0.4f, 1), new(0, -26));
        window.Find("Back Button").Rect.Put(new(0.5f, 0), new(Aside, 10), new(160, 42));
        var row = window.Find("Result/Player");
        row.Find("Coin").Active = false;
        // Relative to the common layout, unlike the name, which is placed outright.
        row.Find("Score").Rect.AnchoredPosition += new Vector2(12, 0);
        row.Find("Name").Rect.Put(new(0, 0.5f), new(92, 8), new(126, 24));
        // Shares the left edge 92 and the width 126 with the name, so both line up.
        row.Text("Parts", 11.5f, Palette.Quiet, new(0, 0.5f), new(92, -11), new(126, 16), HorizontalAlignment.Left);
    }
}
