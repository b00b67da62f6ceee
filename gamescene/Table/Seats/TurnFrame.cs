using System.Numerics;

namespace GameScene;

/// <summary>Lies behind the plate of whose turn it is, wherever that goes. To the next one in the same column it glides.</summary>
public sealed class TurnFrame : Component, ILastUpdate
{
    /// <summary>Around a plate, in its units.</summary>
    private const float Margin = 4;

    private RectTransform? plate;
    private Vector3 from;
    private float way = 1;

    public int Order => 0;

    /// <summary>Ends when it is there.</summary>
    public Task GoTo(RectTransform next, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var glides = Object.Active && plate?.Parent == next.Parent;
        (plate, from, Object.Active) = (next, Transform.Position, true);
        return Tween.Run(glides ? 0 : 1, 1, glides ? 0.2f : 0, Ease.OutQuart, Move, cancellationToken, skipToken);

        void Move(float next)
        {
            way = next;
            LastUpdate();
        }
    }

    public void LastUpdate()
    {
        if (plate is not { Object.IsDestroyed: false })
            return;
        Object.Rect.Size = plate.Size + new Vector2(2 * Margin);
        Transform.LocalScale = new Vector3(plate.Scale.X / Transform.Parent!.Scale.X);
        Transform.Position = Vector3.Lerp(from, plate.ToWorld(new Vector3(plate.Corner + plate.Size / 2, 0)), way);
    }
}
