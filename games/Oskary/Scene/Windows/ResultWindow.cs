namespace GameScene.Oskary.Window;

/// <summary>Who took the fewest wrong chips; equal detectives share a place.</summary>
public sealed class ResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing)
    : ResultWindow<OskaryResultUiElements>(model, Rows(board, players), closing, Se.OskaryResultEnd)
{
    private static ResultRow[] Rows(Board board, IReadOnlyDictionary<PlayerId, IPlayer> players) =>
        [.. board.GetRanking().Select(place =>
            new ResultRow(players[place.Player.Id], place.Rank, $"{place.Player.IneptChips.Count}", place.Rank == 1))];
}

public sealed class OskaryResultUiElements : ResultUiElements
{
    public const string StaticAddress = "Oskary Result";

    private static readonly Color WrongChip = Color.Hex("E3323F");

    public override string Address => StaticAddress;

    /// <summary>Here a score is nothing to be glad of.</summary>
    public override void Initialize(UiMapper mapper)
    {
        var mark = mapper.Get("Coin").Get<Panel>()!;
        (mark.Color, mark.LowerColor) = (WrongChip, WrongChip);
        base.Initialize(mapper);
    }
}
