namespace GameScene.Ferrow;

/// <summary>Lets the tiles of somebody else follow their player: from one square that was sent to the next, move by move.</summary>
/// <param name="play">How a move is heard.</param>
public sealed class TileSyncAnimator<T>(T animator, Action<Se> play, Se putSe, Se flipSe)
    where T : ITileAnimator
{
    private const float Interval = 0.1f;

    private readonly ReusableCancellationToken running = new();

    /// <summary>What is shown once all moves are done.</summary>
    private TileSet shown = new();

    public T Animator => animator;

    public void SyncSoon(TileSet tileSet)
    {
        running.Cancel();
        animator.Reset(tileSet);
        shown = tileSet.Copy();
    }

    /// <summary>Ends what it was doing, and begins to move on. Who thinks for a while is heard of with the same tiles again and again.</summary>
    public void SyncAnimation(TileSetSyncData target)
    {
        if (shown.GetSyncData().Tiles.SequenceEqual(target.Tiles))
            return;
        running.Cancel();
        animator.Reset(shown);
        var (tiles, moves) = (shown, Expert.SolveWithCheating(shown, target));
        shown = new TileSet(target);
        Play(tiles, moves, running.Token).Detach();
    }

    private async Task Play(TileSet tiles, IReadOnlyList<Move> moves, CancellationToken token)
    {
        foreach (var move in moves)
        {
            Expert.ApplyMove(tiles, move);
            if (move is Move.Swap swap)
            {
                play(putSe);
                animator.Swap(tiles[swap.Position1], tiles[swap.Position2]);
            }
            else if (move is Move.Flip flip)
            {
                play(flipSe);
                animator.Flip(tiles[flip.Position]);
            }
            await Frame.Delay(Interval, token);
        }
    }
}
