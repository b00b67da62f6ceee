namespace GameScene.Ferrow;

/// <summary>Moves the tiles on the table.</summary>
public sealed class Tile3dAnimator(IReadOnlyDictionary<TileId, TileObject> tileObjects) : ITileAnimator
{
    private const float Seconds = 0.15f;

    /// <summary>A tile rises while it turns over, so that its edge clears the tray.</summary>
    private const float Lift = 0.3f;

    private const float SecondsToNext = 0.07f;
    private const float SecondsToJump = 0.5f;
    private const float JumpHeight = 0.7f;

    /// <summary>In degrees; with more, neighbours would touch.</summary>
    private const float Swing = 16;

    public void Reset(TileSet tileSet)
    {
        foreach (var (id, piece) in tileObjects)
        {
            var tile = tileSet[id];
            Tween.Renew(piece.Transform);
            Tween.Renew(piece.MeshTransform);
            piece.Transform.LocalPosition = TableScene.PlaceOf(tile.Position);
            piece.Selecting = piece.IsLifted = false;
            Turn(piece.MeshTransform, tile, tile.Side == Side.Back ? 180 : 360);
            piece.MeshTransform.LocalPosition = Vector3.Zero;
        }
    }

    public void Swap(Tile a, Tile b)
    {
        foreach (var tile in new[] { a, b })
        {
            var piece = tileObjects[tile.Id].Transform;
            piece.MoveLocalTo(TableScene.PlaceOf(tile.Position), Seconds, Ease.InQuart, Tween.Renew(piece)).Detach();
        }
    }

    /// <summary>Always the same way round. It rises at once, so that a tap is answered before the turn can be seen.</summary>
    public void Flip(Tile tile)
    {
        var (mesh, start) = (tileObjects[tile.Id].MeshTransform, tile.Side == Side.Back ? 0 : 180);
        Tween.Run(Seconds, Ease.Linear, way =>
        {
            Turn(mesh, tile, start + 180 * Ease.InQuart.At(way));
            mesh.LocalPosition = new Vector3(0, way < 1 ? MathF.Sin(way * MathF.PI) * Lift : 0, 0);
        }, Tween.Renew(mesh)).Detach();
    }

    /// <summary>They jump and swing, wave by wave from the upper left. The picture stays up: it is the right one.</summary>
    public void Celebrate(TileSet tileSet)
    {
        foreach (var position in Position.All)
            Jump(tileSet[position], tileObjects[tileSet[position].Id].MeshTransform).Detach();

        static async Task Jump(Tile tile, Transform mesh)
        {
            var (token, end) = (Tween.Renew(mesh), tile.Side == Side.Back ? 180 : 360);
            await Tween.Wait((tile.Position.X + tile.Position.Y) * SecondsToNext, token);
            await Tween.Run(SecondsToJump, Ease.Linear, way =>
            {
                Turn(mesh, tile, end, way < 1 ? MathF.Sin(way * 2 * MathF.PI) * Swing : 0);
                mesh.LocalPosition = new Vector3(0, way < 1 ? MathF.Sin(way * MathF.PI) * JumpHeight : 0, 0);
            }, token);
        }
    }

    /// <summary>Every tile lies a little askew, each time the same way on all tables.</summary>
    private static void Turn(Transform mesh, Tile tile, float angle, float swing = 0) => mesh.LocalRotation =
        Rotation.Euler(0, (tile.Id.Value * 7 + (int)tile.Pattern * 5) % 13 / 2f - 3 + swing, angle);
}
