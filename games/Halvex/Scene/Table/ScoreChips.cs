namespace GameScene.Halvex;

/// <summary>
/// What a round has brought us goes from the pedestal into the ring and stays there until the end. Points below zero show the chips' other
/// sides.
/// </summary>
public sealed class ScoreChips(ComponentAsset components, SceneObject world)
{
    private const float Seconds = 0.5f;
    private const float GoldenAngle = 137.5f;

    private static readonly Vector3 Heap = TableScene.At(-2.5f, 0.02f, 0.35f);

    private readonly SceneObject root = new("Score Chips", world);
    private int kept;

    public void PutAway() => root.Active = false;

    public Task Give(int points, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var upright = Rotation.Look(TableScene.At(0, 0, 1)) * Rotation.About(Vector3.UnitZ, points < 0 ? 180 : 0);
        return Task.WhenAll(ChipFaces.OfScore(points).Select(async (faces, i) =>
        {
            var (chip, place) = (components.CreateChip(faces, root).Transform, NextPlace());
            (chip.Position, chip.Rotation) = (TableScene.Pedestal + TableScene.At(0, 0.04f * i, -0.6f), upright);
            chip.LocalScale = Vector3.Zero;
            await chip.ScaleTo(1.7f, 0.2f, Ease.OutBack, cancellationToken, skipToken);
            await Tween.Wait(0.05f * i, cancellationToken, skipToken);
            await Task.WhenAll(
                chip.ArcTo(place, lift: 0.7f, Seconds, cancellationToken, skipToken),
                chip.ScaleTo(1, Seconds, Ease.InQuart, cancellationToken, skipToken));
        }).ToArray());
    }

    /// <summary>Each beside those that lie there.</summary>
    private Vector3 NextPlace()
    {
        var (sin, cos) = MathF.SinCos(GoldenAngle * kept * MathF.PI / 180);
        return Heap + TableScene.At(cos, 0, sin) * (0.21f * MathF.Sqrt(kept++));
    }
}
