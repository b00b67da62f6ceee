/*
 * Fills the help sheet from the board, with a row for each player who has a role and one for each
 * listed action. InGameWindow opens it from its help button and closes it when the game finishes.
 * With roleOnly the action part is switched off and the sheet is sized to its roles.
 */
namespace GameScene.Tessaly.Window;

/// <summary>What the people at the table are good at, and, once the game has begun, what everybody can do.</summary>
public sealed class HelpWindow(IModel model, IReadOnlyDictionary<PlayerId, IPlayer> seats, Board board, bool roleOnly)
    : HelpSheet<HelpUiElements, TessalyText>(model)
{
    /// <summary>
    /// Rows appear in this order.
    /// </summary>
    private static readonly ActionType[] Actions =
    [
        ActionType.Move, ActionType.ActivateOgs, ActionType.DevelopRoute, ActionType.ContainerSharing, ActionType.GatherSupply,
        ActionType.AbandonSupply, ActionType.FaceUpSupplyChip,
    ];

    protected override void Fill(HelpUiElements ui, ICategoryTranslator<TessalyText> text)
    {
        (ui.RolesTitle.Text, ui.ActionsTitle.Text) = (text.Get(TessalyText.HelpRoles), text.Get(TessalyText.HelpActions));
        using (var roles = ui.Roles.Edit())
        {
            // Follows the order of play, so the rows do too.
            foreach (var player in board.PlayerOrder)
            {
                // Players who have not chosen yet get no row, which also keeps them out of the
                // count used for the size below.
                if (player.Role is not { } role)
                    continue;
                var row = roles.Create();
                // The indexer throws if a player on the board has no entry in seats.
                row.Avatar.Icon = UserIcon.Get(seats[player.Id].Icon, seats[player.Id].Color);
                (row.Name.Text, row.Text.Text) = (text.Get(role.ToName()), text.Get(role.ToDesc()));
            }
        }
        ui.ActionRoot.Active = !roleOnly;
        // Comes after the roles' edit has ended, and counts rows rather than players.
        if (roleOnly)
            ui.Sheet.Size = HelpLayout.SizeFor(ui.Roles.Elements.Count);
        using var actions = ui.Actions.Edit();
        foreach (var action in Actions)
        {
            var row = actions.Create();
            (row.Sign.Picture, row.Name.Text, row.Text.Text) = (TessalySigns.Of(action), text.Get(action.ToName()), text.Get(action.ToDesc()));
        }
    }
}
