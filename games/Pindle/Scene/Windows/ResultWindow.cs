/*
 * Shows the final ranking: Rows turns the board into finished rows before the base window gets
 * them, and the layout moves the common result list aside to make room for the faces.
 */
namespace GameScene.Pindle.Window;

/// <summary>Who has the most points; equals share a place.</summary>
public sealed class ResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing)
    : ResultWindow<PindleResultUiElements>(model, Rows(board, players), closing, Se.PindleRoundAllEnd)
{
    /// <summary>
    /// Points of 5, 5 and 3 give the places 1, 1 and 2: no place is left out after a tie. The last
    /// argument is true for all who share first place, but for nobody if the best has 0 points.
    /// </summary>
    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
    [
        .. board.PlayerOrder.GroupBy(player => player.Point).OrderByDescending(equals => equals.Key)
            .SelectMany((equals, place) => equals.Select(player =>
                new ResultRow(players[player.Id], place + 1, $"{player.Point}", place == 0 && player.Point > 0))),
    ];
}

public sealed class PindleResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Pindle Result";
}

/// <summary>The usual list beside all faces.</summary>
internal static class PindleResultLayout
{
    /// <summary>From the middle of the screen to that of the faces.</summary>
    private const float Aside = -192;

    public static void Make(SceneObject window)
    {
        ResultLayout.Make(window);
        var (heading, button) = (window.Find("Heading"), window.Find("./Back Button").Rect);
        heading.Rect.AnchoredPosition = new(Aside, 172);
        // The tall form has an offset of its own, so a move of the heading has to be made in both.
        heading.Get<TallPlace>()!.Offset = new(0, 212);
        button.AnchoredPosition = button.AnchoredPosition with { X = Aside };
    }
}
