/*
 * Shows on the table what the turn player is considering, doing, taking back and ending. The
 * handlers that take a thought mark the cards and chips in question and tell those who look on
 * what is being weighed. The handlers that take a result pause the clock, end the watching and
 * show the hands of the new board. A done action first plays the animation that fits its command,
 * and both it and an undone one finish with Sync on the new board.
 */
namespace GameScene.Tessaly;

/// <content>What the turn player considers, does and takes back.</content>
public sealed partial class View
{
    private void TakeAction(TakeAction action)
    {
        window.HideDice();
        if (!match.IsHere(action.Board.TurnPlayer.Id))
            window.Watch(action.Board, null);
    }

    private void TakeActionSelectMenu(TakeActionSelectMenu thought)
    {
        if (match.IsHere(thought.Player))
            return;
        Play(Se.TessalyMenuOtherPlayer);
        window.Mark(thought.Player, [], []);
        window.Watch(match.Board, thought.ActionType);
    }

    private void SelectContainerSharingState(SelectContainerSharingState thought)
    {
        // Everybody's marks are emptied first. When the target changes from one player to another,
        // the former one is in neither of the calls below and would keep its marks.
        foreach (var player in match.Board.Players.Keys)
            window.Mark(player, [], []);
        window.Mark(thought.Player, thought.CardsA ?? [], thought.ChipsA ?? []);
        // A target who is not among the board's players counts as no partner: nothing is marked
        // for them, and the plain watching for ContainerSharing is shown.
        PlayerId? partner = thought.Target is { } target && match.Board.Players.ContainsKey(target) ? target : null;
        if (partner != null)
            window.Mark(partner.Value, thought.CardsB ?? [], thought.ChipsB ?? []);
        if (match.IsHere(thought.Player))
            return;
        if (partner != null)
            window.WatchSwapping(match.Board, partner.Value);
        else
            window.Watch(match.Board, ActionType.ContainerSharing);
    }

    private void SelectAbandonSupplyChip(SelectAbandonSupplyChip thought)
    {
        // Without a chip the list is empty, which takes away the mark of the chip considered
        // before. This comes before the check for the own player, who needs the mark too.
        window.Mark(thought.Player, [], thought.Chip is { } chip ? [chip] : []);
        if (match.IsHere(thought.Player))
            return;
        if (thought.Chip != null)
            window.WatchDropping(match.Board);
        else
            window.Watch(match.Board, ActionType.AbandonSupply);
    }

    private async Task TakeActionResult(TakeActionResult result, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        // The player is read from the result's board, so position, points and hand are those after
        // the action.
        var (board, player) = (result.Board, result.Board.Players[result.Player]);
        window.EndWatching();
        window.Guide.ShowPoints(player, cost: 0);
        window.Guide.Say(window.Text.Get(result.Command.Type.ToName()));
        // The generator, the slab and the gathered chip are looked up on the space next to the
        // player, forward or back as the command says. The last arm casts to ContainerSharing, so
        // a new kind of command without an arm of its own throws here.
        await (result.Command switch
        {
            MoveCommand move => ShowMove(board, player, move, token),
            ActivateOgs generator => Build(board, pieces.Generators[((OgsSpace)player.Position.Next(generator.Forward)!).OgsChipId], Se.TessalySetOgs, token),
            DevelopRoute slab => Build(board, SlabOn(player.Position.Next(slab.Forward)!), Se.TessalySetRoute, token),
            GatherSupply gathered => Gather(board, player, gathered, token),
            AbandonSupply dropped => Drop(board, dropped, token),
            FaceUpSupplyChip look => Look(player, look.Chip, token),
            _ => Share(board, player, (ContainerSharing)result.Command, token),
        });
        ShowHands(board);
        await Sync(board, token);
    }

    private async Task TakeActionRevert(TakeActionRevert revert, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        window.EndWatching();
        Play(Se.TessalyUndo);
        window.Guide.ShowPoints(revert.Board.TurnPlayer, cost: 0);
        ShowHands(revert.Board);
        await Sync(revert.Board, token);
    }

    private async Task TakeActionEnd(TakeActionEnd end, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        window.EndWatching();
        ShowHands(end.Board);
        if (end.Board.IsEndingPhase)
            sounds.Stop(fadeTime: 0);
        // The jingle is awaited and holds up what follows, while the plain sound for the end of a
        // turn is just started.
        if (end.Board.Players[end.Player].IsReturned)
            await SoundHolder.PlayWait(Jingle.TessalyReturnBase, token, SkipToken);
        else
            Play(Se.TessalyTurnEnd);
    }

    /// <summary>
    /// Single throws unless exactly one RoutePiece lies on the space, so call this with a board on
    /// which the slab is already laid.
    /// </summary>
    private SceneObject SlabOn(Space space) => pieces.Slabs[space.Pieces.OfType<RoutePiece>().Single().RoutePieceId];

    /// <summary>The others make room, and then it comes down on its place.</summary>
    private async Task Build(Board board, SceneObject piece, Se sound, CancellationToken token)
    {
        // This is awaited before PutDown, so that the place is free when the piece arrives.
        await Sync(board, token, piece);
        await PutDown(piece, places.Of(board)[piece], sound, token);
    }

    /// <summary>
    /// Two movements: half a second to a point 0.3 above the place while turning, then a drop of
    /// 0.4 seconds. The sound starts between them, together with the drop.
    /// </summary>
    private async Task PutDown(SceneObject piece, Place place, Se sound, CancellationToken token)
    {
        Appear(piece);
        await Task.WhenAll(
            Move(piece.Transform, place.Raised(0.3f).Position, 0.5f, Ease.InOutExpo, token),
            Turn(piece.Transform, place.Rotation, 0.5f, Ease.InOutExpo, token));
        Play(sound);
        await Move(piece.Transform, place.Position, 0.4f, Ease.OutBounce, token);
    }

    /// <summary>
    /// The supply leaves the table first, then the hand is shown, then the mark drops onto the
    /// space. So the chip is not seen on the table and in the hand at once.
    /// </summary>
    private async Task Gather(Board board, Player player, GatherSupply gathered, CancellationToken token)
    {
        var mark = pieces.Gathered[((CollectedSpace)player.Position.Next(gathered.Forward)!).CollectedChipId];
        Play(Se.TessalyGatherSupply);
        await Leave(pieces.Supplies[gathered.Chip], token);
        window.ShowHand(player);
        var place = places.Of(board)[mark];
        (mark.Transform.Position, mark.Transform.Rotation, mark.Active) = (place.Raised(0.3f).Position, place.Rotation, true);
        await Move(mark.Transform, place.Position, 0.4f, Ease.OutBounce, token);
    }

    private async Task Drop(Board board, AbandonSupply dropped, CancellationToken token)
    {
        var supply = pieces.Supplies[dropped.Chip];
        // The hand has to lose the chip before Build lets it appear on the table.
        ShowHands(board);
        await Build(board, supply, Se.TessalyAbandonSupply, token);
    }

    /// <summary>What goes to the other side is gone here before it is there.</summary>
    private async Task Share(Board board, Player player, ContainerSharing sharing, CancellationToken token)
    {
        await Wait(0.3f, token);
        // Both sides give at the same time, and the hands are redrawn from the new board when both
        // are done.
        await Task.WhenAll(
            window.TakeOut(player.Id, sharing.SentOxygenCards, sharing.SentSupplyChips, SkipToken),
            window.TakeOut(sharing.Target, sharing.ReceivedOxygenCards, sharing.ReceivedSupplyChips, SkipToken));
        Play(Se.TessalyShareOxygen);
        ShowHands(board);
        await Wait(0.5f, token);
    }
}
