/*
 * Shows a tile set as flat pictures, where a tile's id picks the picture and its position picks
 * the place. Reset puts everything right at once, while Swap and Flip run on without being
 * awaited. Slides are renewed by rectangle and turns by image, so one tile can do both at the same
 * time.
 */
namespace GameScene.Ferrow;

/// <summary>Moves the small pictures of a player's tiles at the seat.</summary>
public sealed class TileUiAnimator(ComponentAsset component, TilesUiElements ui) : ITileAnimator
{
    private static readonly Color WrongColor = new(1, 0.5f, 0.5f);

    /// <summary>
    /// Read once at creation, because the pictures themselves move away from these places later.
    /// </summary>
    private readonly Vector3[] positions = [.. ui.Tiles.Select(tile => tile.LayoutRect.LocalPosition)];

    public SceneObject Root => ui.Root;

    public void Reset(TileSet tileSet)
    {
        foreach (var (id, image) in ui.Tiles.Index())
        {
            var tile = tileSet[new TileId(id)];
            Tween.Renew(image);
            Tween.Renew(image.LayoutRect);
            image.Picture = component.GetTile2d(tile.Pattern);
            (image.LayoutRect.LocalScale, image.LayoutRect.LocalPosition) = (Vector3.One, positions[tile.Position.Index]);
        }
    }

    /// <summary>
    /// Both tiles must already have their new positions: if tile 4 now has index 7, picture 4
    /// slides to place 7.
    /// </summary>
    public void Swap(Tile a, Tile b)
    {
        foreach (var tile in new[] { a, b })
        {
            var rect = ui.Tiles[tile.Id.Value].LayoutRect;
            rect.MoveLocalTo(positions[tile.Position.Index], 0.2f, Ease.OutQuart, Tween.Renew(rect)).Detach();
        }
    }

    public void Flip(Tile tile)
    {
        var (image, picture) = (ui.Tiles[tile.Id.Value], component.GetTile2d(tile.Pattern));
        Turn(Tween.Renew(image)).Detach();

        async Task Turn(CancellationToken token)
        {
            // The picture changes at width 0, where nobody can see it.
            await Widen(0, token);
            image.Picture = picture;
            await Widen(1, token);
        }

        // Starts from the present width, so a turn begun halfway through another doesn't jump.
        Task Widen(float to, CancellationToken token) => Tween.Run(
            image.LayoutRect.LocalScale.X, to, 0.1f, Ease.OutQuart,
            width => image.LayoutRect.LocalScale = image.LayoutRect.LocalScale with { X = width }, token);
    }

    public void SetWrong(IEnumerable<TileId> tiles)
    {
        foreach (var id in tiles)
            ui.Tiles[id.Value].Color = WrongColor;
    }

    /// <summary>
    /// Reset leaves the colours alone, so the marks need this call.
    /// </summary>
    public void ResetWrong()
    {
        foreach (var tile in ui.Tiles)
            tile.Color = Color.White;
    }
}
