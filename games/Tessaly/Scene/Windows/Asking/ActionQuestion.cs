/*
 * Leads the turn player through menu, details and confirmation until there is one input event to
 * send. Each question returns null when the player goes back, and the loop around it then asks the
 * one before again. Nothing changes the board here: the answer only becomes a command. Meanwhile
 * tell lets the others see each step, and an empty message takes back what they saw.
 */
using Ui.Text;
using Ui.Window;

namespace GameScene.Tessaly;

/// <summary>What the turn player does next: an action with everything that it takes, its taking back, or the end of the actions.</summary>
/// <param name="tell">Shows the others what the player thinks about.</param>
internal sealed class ActionQuestion(Match match, Window.InGameWindow window, ILobbyModel model, Action<IGameViewTemporaryEvent> tell)
{
    /// <summary>
    /// Taken once, when the question is made, while Own and Profile are read from it anew each
    /// time.
    /// </summary>
    private readonly Board board = match.Board;

    private PlayerId Own => board.TurnPlayer.Id;

    private IPlayer Profile => match.Seats[Own];

    public async Task<IGameInputEvent> Ask(CancellationToken cancellationToken)
    {
        // Who comes back from an action finds it marked.
        var latest = new MenuItem(ActionType.Move);
        while (true)
        {
            latest = await window.Menu.Ask(board, Profile, latest, cancellationToken);
            if (latest.IsRevert)
                return new InputRevertAction(match.InputEvents.GetUniqueCommandCode(), Own);
            // No action means the end. Whoever declines to end returns to the menu, with the focus
            // still on that item.
            if (latest.Action is not { } action)
            {
                if (await AskWhetherToEnd(cancellationToken))
                    return new InputCommitAction(Own);
                continue;
            }
            tell(new TakeActionSelectMenu(Own, action));
            window.Guide.ShowCost(board.TurnPlayer, action);
            window.Guide.Say(window.Text.Get(action.ToQuestion()));
            // Null means that the player went back: the others are told that nothing is
            // considered, and the menu opens again.
            if (await AskFor(action, cancellationToken) is { } command)
                return new InputTakeAction(match.InputEvents.GetUniqueCommandCode(), Own, command);
            tell(new TakeActionSelectMenu(Own, null));
        }
    }

    /// <summary>One press shall not give up a whole turn: who has done nothing yet has to agree.</summary>
    private async Task<bool> AskWhetherToEnd(CancellationToken cancellationToken)
    {
        var player = board.TurnPlayer;
        // Without points left, or after any command in this turn, the end needs no second press.
        if (player.ActionPoint == 0 || player.Commands.Any())
            return true;
        window.Guide.Hide();
        return await window.QuickAnswers.Ask(
            Profile, window.Text.Get(TessalyText.AskEndTurn, player.ActionPoint),
            [
                new Answer<bool>(window.Text.Get(TessalyText.ButtonPlayOn), false, Sign: TessalySigns.Walk),
                new Answer<bool>(window.Text.Get(player.ToEnd()), true, Sign: Signs.Check),
            ], cancellationToken);
    }

    /// <summary>
    /// The remaining actions need only a place, and its command is complete as it comes from
    /// ActionOffers. The player is passed along for a move alone.
    /// </summary>
    private async Task<ActionCommand?> AskFor(ActionType action, CancellationToken cancellationToken) => action switch
    {
        ActionType.ContainerSharing => await AskForSwap(cancellationToken),
        ActionType.AbandonSupply => await AskWhatToDrop(cancellationToken),
        ActionType.FaceUpSupplyChip => await AskWhatToCheck(cancellationToken),
        _ => (await window.Places.Ask(
            ActionOffers.Of(board, action), TessalySigns.Of(action), BoardPlaces.PositionOf(board, board.TurnPlayer.Position), Profile, canGoBack: true,
            cancellationToken, action == ActionType.Move ? board.TurnPlayer : null))?.Value,
    };

    /// <summary>
    /// Going back from the trays leads to the choice of the partner, and going back from there to
    /// the menu.
    /// </summary>
    private async Task<ActionCommand?> AskForSwap(CancellationToken cancellationToken)
    {
        while (true)
        {
            var offers = ActionOffers.Of(board, ActionType.ContainerSharing);
            // Sent in every round, so that a partner and marks from the round before vanish for
            // the others.
            tell(new SelectContainerSharingState(Own, null, null, null, null, null));
            window.Guide.Say(window.Text.Get(TessalyText.NaviContainerSharingSelf));
            var partner = await window.Places.Ask(
                offers, TessalySigns.Swap, BoardPlaces.PositionOf(board, board.TurnPlayer.Position), Profile, canGoBack: true, cancellationToken);
            if (partner == null)
                return null;
            var other = board.Players[((ContainerSharing)partner.Value).Target];
            // The empty lists show the others who the partner is before anything is marked. The
            // trays then get the same Tell to pass on further marks.
            Tell(new ContainerSharing(other.Id, [], [], [], []));
            if (await window.Trays.AskForSwap(board, other, (Profile, match.Seats[other.Id]), Tell, cancellationToken) is { } sharing)
                return sharing;
        }

        void Tell(ContainerSharing marked) => tell(new SelectContainerSharingState(
            Own, marked.Target, marked.SentOxygenCards, marked.SentSupplyChips, marked.ReceivedOxygenCards, marked.ReceivedSupplyChips));
    }

    private async Task<ActionCommand?> AskWhatToDrop(CancellationToken cancellationToken)
    {
        // Lives outside the loop, so that whoever comes back from the choice of the place finds
        // the supply still marked.
        Held? chosen = null;
        while (true)
        {
            tell(new SelectAbandonSupplyChip(Own, null));
            window.Guide.Say(window.Text.Get(TessalyText.NaviAbandonSupplySelf));
            // Only supplies can be put down, so other things that the player holds don't pass the
            // filter.
            chosen = await window.Trays.AskForOne(
                board.TurnPlayer, Profile, thing => thing.Supply != null, chosen, canGoBack: true, cancellationToken);
            if (chosen is not { Supply: { } chip })
                return null;
            tell(new SelectAbandonSupplyChip(Own, chip));
            window.Guide.Say(window.Text.Get(TessalyText.NaviAbandonSupplyPlaceSelf));
            var place = await window.Places.Ask(
                ActionOffers.Of(board, ActionType.AbandonSupply), Signs.PutDown, BoardPlaces.PositionOf(board, board.TurnPlayer.Position),
                Profile, canGoBack: true, cancellationToken);
            // The offers stand for places only; the supply chosen before is put into the command
            // here, whatever chip the offer carried.
            if (place != null)
                return (AbandonSupply)place.Value with { Chip = chip };
        }
    }

    /// <summary>It can't be taken back: the player has to agree.</summary>
    private async Task<ActionCommand?> AskWhatToCheck(CancellationToken cancellationToken)
    {
        // The board names the supplies that can still be checked. They are turned into Held so
        // that the trays can test what they show against this set.
        var hidden = board.GetAvailable(ActionType.FaceUpSupplyChip).Cast<FaceUpSupplyChip>().Select(command => (Held)command.Chip).ToHashSet();
        Held? chosen = null;
        while (true)
        {
            chosen = await window.Trays.AskForOne(board.TurnPlayer, Profile, hidden.Contains, chosen, canGoBack: true, cancellationToken);
            if (chosen is not { Supply: { } chip })
                return null;
            // Marks the supply in the hand while the dialog asks about it. A refusal clears the
            // mark and asks again; after a yes it stays until ShowHands clears it.
            window.Mark(Own, [], [chip]);
            var dialog = await MessageDialogWindow.Open(model, DialogType.YesNo, MessageDialogText.ConfirmTessalyCannotUndo);
            try
            {
                if (await dialog.View.Result.WaitAsync(cancellationToken) == DialogResult.Ok)
                    return new FaceUpSupplyChip(chip);
                window.Mark(Own, [], []);
            }
            finally
            {
                // WaitAsync gives up waiting on cancellation but leaves the dialog open, so it has
                // to be closed here, unless it is already gone.
                if (cancellationToken.IsCancellationRequested && !dialog.Root.IsDestroyed)
                    dialog.CloseImmediate();
            }
        }
    }
}
