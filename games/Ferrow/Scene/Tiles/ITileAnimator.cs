namespace GameScene.Ferrow;

/// <summary>Shows how a player's tiles lie. The tiles are changed first, and then shown.</summary>
public interface ITileAnimator
{
    /// <summary>All at once; whatever still moves has ended.</summary>
    void Reset(TileSet tileSet);

    /// <summary>Lets two tiles go to where they lie now.</summary>
    void Swap(Tile a, Tile b);

    void Flip(Tile tile);
}
