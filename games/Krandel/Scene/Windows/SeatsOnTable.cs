namespace GameScene.Krandel;

/// <summary>Keeps the plates beside the cards of their players, in a window of any size, and below a notch.</summary>
public sealed class SeatsOnTable : Component, ILastUpdate
{
    /// <summary>Less than that is no movement.</summary>
    private const float Still = 0.05f;

    public int Order => 0;

    public Arrangement Arrangement { get; set; } = Arrangement.Wide;

    public void LastUpdate()
    {
        if (Tree.MainCamera is not { } camera)
            return;
        var (rect, window, screen) = ((RectTransform)Transform, Transform.Parent!, Tree.Screen.Size);
        var (middle, scale) = Arrangement.Seen(camera, rect.Size with { Y = screen.Y / window.Scale.Y });
        middle.Y += window.ToLocal(new Vector3(screen / 2, 0)).Y;
        if (Vector2.Distance(rect.AnchoredPosition, middle) > Still || MathF.Abs(rect.LocalScale.X - scale) > 0.001f)
            (rect.AnchoredPosition, rect.LocalScale) = (middle, new(scale));
    }
}
