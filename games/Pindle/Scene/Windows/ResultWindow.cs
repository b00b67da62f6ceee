namespace GameScene.Pindle.Window;

/// <summary>Who has the most points; equals share a place.</summary>
public sealed class ResultWindow(ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing)
    : ResultWindow<PindleResultUiElements>(model, Rows(board, players), closing, Se.PindleRoundAllEnd)
{
    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
    [
        .. board.PlayerOrder.GroupBy(player => player.Point).OrderByDescending(equals => equals.Key)
            .SelectMany((equals, place) => equals.Select(player =>
                new ResultRow(players[player.Id], place + 1, $"{player.Point}", place == 0 && player.Point > 0))),
    ];
}

public sealed class PindleResultUiElements : ResultUiElements, IWindowUiElements
{
    /// <summary>From the middle of the screen to that of the winner's face.</summary>
    private const float Aside = -192;

    public PindleResultUiElements(UiMapper mapper)
        : base(mapper)
    {
        var (heading, button) = (mapper.Get("Winner").Rect, mapper.Get("Back Button").Rect);
        heading.AnchoredPosition = new(Aside, 172);
        button.AnchoredPosition = button.AnchoredPosition with { X = Aside };
    }

    public static string Address => "Pindle Result";
}
