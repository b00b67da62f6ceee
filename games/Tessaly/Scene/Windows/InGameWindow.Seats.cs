namespace GameScene.Tessaly.Window;

/// <content>Who sits where, and what they carry.</content>
public sealed partial class InGameWindow
{
    private readonly Dictionary<PlayerId, ExplorerUiElements> seats = [];
    private readonly Dictionary<PlayerId, Backpack> backpacks = [];
    private readonly Dictionary<PlayerId, Color> pieceColors = [];
    private ExplorerUiElements[] panels = [];

    public IReadOnlyDictionary<PlayerId, Color> PieceColors => pieceColors;

    /// <summary>Gives a player the next free seat.</summary>
    public void SetPlayer(PlayerId id, IPlayer player, Color color)
    {
        var panel = panels[seats.Count];
        (seats[id], backpacks[id], pieceColors[id]) = (panel, new Backpack(panel), color);
        Seats.Seat(id, player, panel, piece: color);
    }

    /// <summary>Shows what those who only watch say.</summary>
    public void SetAudience() => Seats.SetAudience(Ui.Audiences);

    public void ShowRole(PlayerId player, Role role) => seats[player].Role.Text = Text.Get(role.ToName());

    /// <inheritdoc cref="Backpack.Show"/>
    public void ShowHand(Player player, bool isOpen = false) => backpacks[player.Id].Show(player, isOpen);

    /// <summary>Rings around what is about to be used or swapped.</summary>
    public void Mark(PlayerId player, CardId[] cards, SupplyChipId[] supplies) => backpacks[player].Mark(Things(cards, supplies));

    /// <inheritdoc cref="Backpack.TakeOut"/>
    public Task TakeOut(PlayerId player, CardId[] cards, SupplyChipId[] supplies, SkipToken skipToken) =>
        backpacks[player].TakeOut(Things(cards, supplies), skipToken);

    /// <inheritdoc cref="Backpack.Open"/>
    public void Open(Player player, SupplyChip chip) => backpacks[player.Id].Open(chip);

    private static Held[] Things(CardId[] cards, SupplyChipId[] supplies) =>
        [.. cards.Select(card => (Held)card), .. supplies.Select(supply => (Held)supply)];
}
