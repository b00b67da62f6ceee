/*
 * Builds the row of buttons for a turn and waits until one is pressed. Ask serves the turn player
 * and returns the chosen item, while Show draws the same row for the others without letting them
 * press. Both go through ItemsOf for the order and Fill for the looks. ObstacleTo is the one
 * source of what is blocked: it decides the colour, the focus, the explanation and what the choice
 * is given. The taking back of an action has no button in the row but uses the guide's back
 * button.
 */
namespace GameScene.Tessaly;

/// <summary>Something in the menu of a turn: an action, or else its end or the taking back of the last action.</summary>
public readonly record struct MenuItem(ActionType? Action, bool IsRevert = false);

/// <summary>Everything that the turn player can do, what it costs, and why not. The others see it, too.</summary>
public sealed class ActionMenu(
    InGameUiElements ui, Guide guide, ICategoryTranslator<TessalyText> texts, MenuEventReceiver receiver, Choices choices)
{
    /// <summary>
    /// The seven actions and the end of the turn, as the Inspector has them. Others have seven
    /// buttons, and the back button isn't counted.
    /// </summary>
    public const int Most = 8;

    /// <summary>
    /// The order here is the order of the buttons.
    /// </summary>
    private static readonly ActionType[] Actions =
    [
        ActionType.Move, ActionType.ActivateOgs, ActionType.DevelopRoute, ActionType.ContainerSharing, ActionType.GatherSupply,
        ActionType.AbandonSupply, ActionType.FaceUpSupplyChip,
    ];

    /// <param name="latest">What was chosen before: the focus begins there, or else at what can still be done.</param>
    public async Task<MenuItem> Ask(Board board, IPlayer profile, MenuItem latest, CancellationToken cancellationToken)
    {
        var player = board.TurnPlayer;
        var items = ItemsOf(player);
        var buttons = Fill(board, items, isOwn: true);
        Choice<MenuItem>? revert = null;
        // The back button shows only while there is something to take back; otherwise revert stays
        // null and isn't offered.
        if (board.CanRevertAction(player.Id))
        {
            (ui.Guide.Back.Text, ui.Guide.Back.Root.Active) = (texts.Get(TessalyText.ActionRevert), true);
            revert = new Choice<MenuItem>(ui.Guide.Back.Button, new MenuItem(null, IsRevert: true));
        }
        guide.Say(texts.Get(TessalyText.AskAction));
        try
        {
            // An item that isn't in the row or is now blocked gives way to the first one that is
            // free. There is always such a one, since the end of the turn never has an obstacle.
            // So after the last affordable move the focus goes on to the next possible action.
            var focus = Array.IndexOf(items, latest);
            if (focus < 0 || ObstacleTo(board, latest) != null)
                focus = Array.FindIndex(items, item => ObstacleTo(board, item) == null);
            // Blocked items are handed over too, together with their reason; choices gets null for
            // the free ones.
            var asking = choices.Ask(
                all => new HorizontalSelector(all, focus, DirectionalSelectorOption.Loop),
                [.. items.Zip(buttons, (item, button) => new Choice<MenuItem>(button.Button, item, ObstacleTo(board, item)))], profile,
                cancellationToken, revert);
            // The back button must come last: Explain takes the number after the last item for it.
            // The result is awaited inside the try, so that the looks are followed and the menu
            // stays up until the answer is there.
            using var looks = Looks.Follow(receiver, [.. buttons.Select(button => button.Button), ui.Guide.Back.Button], Explain);
            return await asking;
        }
        finally
        {
            Hide();
        }

        void Explain(int number)
        {
            // A negative number means that nothing is looked at, and the general question comes
            // back. With 7 items, 0 to 6 are the row and 7 is the back button.
            var item = number < 0 ? (MenuItem?)null : number < items.Length ? items[number] : new MenuItem(null, IsRevert: true);
            guide.ShowCost(player, item?.Action);
            guide.Say(item is { } seen ? Describe(board, seen) : texts.Get(TessalyText.AskAction));
        }
    }

    /// <summary>For those who watch.</summary>
    /// <param name="considered">What the turn player has pressed.</param>
    public void Show(Board board, ActionType? considered)
    {
        var items = ItemsOf(board.TurnPlayer);
        // The check for null matters: the end of the turn has no action either, and would be
        // marked whenever nothing is considered.
        foreach (var (item, button) in items.Zip(Fill(board, items, isOwn: false)))
            button.Active.Active = considered != null && item.Action == considered;
        guide.ShowCost(board.TurnPlayer, considered);
    }

    public void Hide()
    {
        // Ask comes here on cancellation as well, when the window may be gone already.
        if (ui.Root.IsDestroyed)
            return;
        ui.Actions.Edit().Dispose();
        ui.Guide.Back.Root.Active = false;
        guide.Arrange();
    }

    private static MenuItem[] ItemsOf(Player player) =>
    [
        .. Actions.Where(action => action != ActionType.FaceUpSupplyChip || player.Role == Role.Inspector).Select(action => new MenuItem(action)),
        new MenuItem(null),
    ];

    private ActionButtonUiElements[] Fill(Board board, MenuItem[] items, bool isOwn)
    {
        guide.ShowPoints(board.TurnPlayer, cost: 0);
        using var edit = ui.Actions.Edit();
        return [.. items.Select(item => Fill(edit.Create(), board, item, isOwn))];
    }

    private ActionButtonUiElements Fill(ActionButtonUiElements button, Board board, MenuItem item, bool isOwn)
    {
        var player = board.TurnPlayer;
        var isSpecial = item.Action is { } special && player.IsSpecial(special);
        // An obstacle outweighs the rest, so blocked buttons look alike to everybody. They stay
        // interactable for the turn player all the same, since that depends on isOwn alone.
        var (plate, ink) = ObstacleTo(board, item) != null ? ((Shade)Palette.Quiet, Palette.Paper.WithAlpha(0.7f))
            : isOwn ? (Palette.Blue, Palette.Paper) : (Palette.Paper, Palette.Ink);
        button.Base.Paint(plate);
        button.Star.Active = isSpecial;
        (button.Sign.Color, button.Text.Color, button.Interactable) = (ink, ink, isOwn);
        button.Sign.Picture = item.Action is { } action ? TessalySigns.Of(action) : player.ReturnedThisTurn ? TessalySigns.Home : Signs.Check;
        button.Text.Text = texts.Get(item.Action?.ToName() ?? player.ToEnd());
        // A move has no single price, as it depends on the steps, and the end costs nothing. This
        // condition also guarantees that there is an action to read the cost of below.
        button.Cost.Active = item.Action is not (null or ActionType.Move);
        if (button.Cost.Active)
            button.Number.Text = $"{player.CostOf(item.Action!.Value)}";
        return button;
    }

    /// <summary>
    /// Null means free. Items without an action, the end and the taking back, are never blocked.
    /// </summary>
    private string? ObstacleTo(Board board, MenuItem item) =>
        item.Action is { } action && board.FindObstacle(action) is { } obstacle ? texts.Get(obstacle.ToText()) : null;

    private string Describe(Board board, MenuItem item)
    {
        // This has to come first: a taking back has no action either, and would be described as
        // the end of the turn.
        if (item.IsRevert)
            return texts.Get(TessalyText.RevertText);
        if (item.Action is not { } action)
            return texts.Get(board.TurnPlayer.ToEndDesc());
        var text = texts.Get(action.ToDesc());
        // The reason of an obstacle goes before the hint about the role. The check of a supply
        // gets no such hint, since only the Inspector has it in the menu at all.
        return ObstacleTo(board, item) is { } obstacle ? $"{obstacle} {text}"
            : action != ActionType.FaceUpSupplyChip && board.TurnPlayer.IsSpecial(action) ? $"{texts.Get(TessalyText.HintRole)} {text}" : text;
    }
}
