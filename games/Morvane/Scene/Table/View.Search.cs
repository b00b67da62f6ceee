/*
 * Shows what a diver does on its space. Search asks for the confirmation, lifts the explorer out
 * of the way, lets TakeChips or DropChips exchange the stack and a blank, and sets the explorer
 * down again. The board already holds the result. Blanks go round between two collections:
 * waitingBlanks holds those out of sight, lyingBlanks those on the track, and each move of a blank
 * must update both.
 */
namespace GameScene.Morvane;

/// <content>A diver takes the stack it stands on, or leaves one of its own on an empty space.</content>
public sealed partial class View
{
    /// <summary>They mark the empty spaces, by the space.</summary>
    private readonly Dictionary<int, Transform> lyingBlanks = [];
    /// <summary>
    /// Setup fills it with one blank for each chip. Dequeue would throw on an empty queue.
    /// </summary>
    private readonly Queue<Transform> waitingBlanks = [];

    private async Task Search(Search search, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player, operation) = (search.Board, search.Board.PlayerOf(search.Player), search.Input.Operation!);
        await windows.ConfirmSearch(player, operation, token, SkipToken);
        // Nothing has been lifted yet, so only the pause has to end, and the using does that.
        if (operation is SearchOperation.NoOperation)
            return;
        var explorer = explorers[player.Id].Transform;
        var space = scene.ChipPosition[player.Position];
        var lifted = explorer.Position + new Vector3(0, 0.5f, 0);
        // Looks at a point 0.2 above the explorer, 0.4 of the way up. The using also disposes of
        // the close-up if the search breaks off before Return.
        using var closeUp = await CloseUp(Vector3.Lerp(explorer.Position, lifted, 0.4f), SearchDistance, token);
        await Move(explorer, lifted, 0.2f, Ease.InOutQuart, token);
        switch (operation)
        {
            case SearchOperation.TakeChip:
                await TakeChips(player, space, token);
                break;
            case SearchOperation.DropChip drop:
                await DropChips(player, drop.Chip, space, token);
                break;
            default:
                throw new InvalidOperationException($"Unknown Operation {operation}");
        }
        SoundHolder.PlayDelay(0.3f, Se.MrvFall, SkipToken);
        // Asked anew instead of going back to the old position, as the stack below has changed.
        var place = PlaceOf(board, player.Id, player.Position).Position;
        shadows[player.Id].GroundHeight = place.Y;
        await Move(explorer, place, 0.6f, Ease.OutBounce, token);
        await closeUp.Return(token, SkipToken);
    }

    private async Task TakeChips(IReadOnlyPlayer player, Transform space, CancellationToken token)
    {
        Play(Se.MrvChipPick);
        // The stack just taken is the last one the player carries. Reversed, its top chip leaves
        // first, and each waits for the one above it.
        foreach (var chip in player.TakenChips[^1].Reverse())
            await PutAway(chips[chip.Id].Transform, token);
        heldChips[player.Id].Update(player);
        var blank = waitingBlanks.Dequeue();
        lyingBlanks.Add(player.Position, blank);
        blank.Rotation = space.Rotation;
        await PutDown(blank, space.Position, token);
    }

    private async Task DropChips(IReadOnlyPlayer player, IReadOnlyList<Chip> stack, Transform space, CancellationToken token)
    {
        // Relies on a blank lying here, as TakeChips left it. It has to be away before the chips
        // come down on the same place.
        lyingBlanks.Remove(player.Position, out var blank);
        await PutAway(blank!, token);
        waitingBlanks.Enqueue(blank!);
        heldChips[player.Id].Update(player);
        Play(Se.MrvChipDrop);
        // From the bottom up, each chip awaited, so the next one lands on it.
        foreach (var (height, chip) in stack.Index())
            await PutDown(chips[chip.Id].Transform, space.Position + new Vector3(0, ChipHeight * height, 0), token);
    }

    /// <summary>Up and out of sight.</summary>
    private Task PutAway(Transform piece, CancellationToken token)
    {
        var away = scene.ChipSpawnPosition.Position;
        return Task.WhenAll(Rise(piece, away.Y, 0.3f, Ease.InOutQuart, token), Glide(piece, away, 0.5f, Ease.InOutQuart, token));
    }

    /// <summary>Over its place first, then down.</summary>
    private async Task PutDown(Transform piece, Vector3 place, CancellationToken token)
    {
        // The way across starts here without being awaited. The descent begins after half of it,
        // and both end at about half a second; awaiting it last also brings up its errors.
        var across = Glide(piece, place, 0.5f, Ease.OutQuart, token);
        await Wait(0.25f, token);
        await Rise(piece, place.Y, 0.25f, Ease.InQuart, token);
        await across;
    }
}
