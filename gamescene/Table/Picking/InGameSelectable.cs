using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Marks a piece that players can be asked to pick, and knows how it is highlighted then.</summary>
public sealed class InGameSelectable : Component
{
    /// <summary>
    /// Copied for each choice. It carries an <see cref="InGameSelectableEffect"/> and, on the layer "Selectable", the collider by which
    /// pointers hit the piece.
    /// </summary>
    public SceneObject EffectTemplate { get; set; } = null!;

    /// <param name="selectableOrder">A higher one is drawn later.</param>
    public InGameSelectableEffect Selectable(int selectableOrder) => Selectable(selectableOrder, 1, Vector3.One);

    /// <param name="hitScale">Of the collider, along each axis.</param>
    public InGameSelectableEffect Selectable(int selectableOrder, float scale, Vector3 hitScale)
    {
        var highlight = EffectTemplate.Instantiate(Transform);
        highlight.Transform.LocalScale = new Vector3(scale);
        highlight.Get<Collider>()!.Size *= hitScale;
        var effect = highlight.Get<InGameSelectableEffect>()!;
        effect.DefaultScale = scale;
        effect.SetOrder(selectableOrder);
        effect.Selectable();
        return effect;
    }
}
