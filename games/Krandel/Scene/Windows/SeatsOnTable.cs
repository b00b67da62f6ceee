namespace GameScene.Krandel;

/// <summary>Keeps the plates beside the cards of their players while the camera comes near.</summary>
public sealed class SeatsOnTable : Component, ILastUpdate
{
    /// <summary>Less than that is no movement.</summary>
    private const float Still = 0.05f;

    public int Order => 0;

    public void LastUpdate()
    {
        if (Tree.MainCamera is not { } camera)
            return;
        var (rect, (middle, scale)) = ((RectTransform)Transform, TableScene.Seen(camera));
        if (Vector2.Distance(rect.AnchoredPosition, middle) > Still)
            (rect.AnchoredPosition, rect.LocalScale) = (middle, new(scale));
    }
}
