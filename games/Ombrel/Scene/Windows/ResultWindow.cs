namespace GameScene.Ombrel.Window;

/// <summary>Who has the most points. No two players share a place.</summary>
public sealed class ResultWindow(
    ILobbyModel model, Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, ResultClosing closing,
    IReadOnlyDictionary<PlayerId, Color> cups)
    : ResultWindow<OmbrelResultUiElements>(model, Rows(board, players, cups), closing, Se.OmbrelResultEnd)
{
    private static ResultRow[] Rows(
        Board board, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyDictionary<PlayerId, Color> cups) =>
        [.. board.GetRanking().Select(place => new ResultRow(
            players[place.Player.Id], place.Rank, $"{place.Player.Point}", place.Rank == 1, cups[place.Player.Id]))];
}

public sealed class OmbrelResultUiElements : ResultUiElements
{
    public const string StaticAddress = "Ombrel Result";

    public override string Address => StaticAddress;
}
