/*
 * Adds helpers for the scene tree: wrapping an object in a new parent, copying a template with its
 * local transform reset, making buttons and comparing positions. SetupButton and DisableButton can
 * alternate on the same object, since the button component is kept and reused.
 */
using System.Numerics;
using VelkUi;

namespace ZaboCore;

public static class SceneObjectExtensions
{
    /// <summary>
    /// Squared, so that Near needs no square root; it stands for a distance of 0.001.
    /// </summary>
    private const float NearDistanceSquared = 1e-6f;

    /// <summary>Puts a new object between another and its parent, so that both can be moved and hidden apart.</summary>
    public static SceneObject InsertParentObject(this SceneObject target, string name)
    {
        var isRect = target.Transform is RectTransform;
        var between = new SceneObject(name, target.Parent, isRect);
        if (isRect)
            between.Rect.Fill();
        else
            between.Transform.Rotation = Quaternion.Identity;
        // A rect goes without keepPlace because its new parent was just filled; other objects ask
        // to keep their place.
        target.Transform.SetParent(between.Transform, keepPlace: !isRect);
        return between;
    }

    /// <summary>A copy that stands where its parent stands.</summary>
    public static SceneObject Instantiate(this SceneObject template, Transform parent)
    {
        var copy = template.Instantiate(parent.Object);
        copy.ResetTransform();
        return copy;
    }

    /// <inheritdoc cref="Instantiate(SceneObject, Transform)"/>
    public static T Instantiate<T>(this T template, Transform parent)
        where T : Component => template.Object.Instantiate(parent).Get<T>()!;

    public static void ResetTransform(this Transform transform) =>
        (transform.LocalPosition, transform.LocalScale, transform.LocalRotation) = (Vector3.Zero, Vector3.One, Quaternion.Identity);

    public static void ResetTransform(this SceneObject target) => target.Transform.ResetTransform();

    /// <summary>Makes a button of whatever the object shows.</summary>
    public static VelkButton SetupButton(this SceneObject root)
    {
        if (root.Get<VelkButton>() is { } existing)
        {
            // Handlers added earlier stay; only the switch is turned back on.
            existing.Interactable = true;
            return existing;
        }
        LetPointersHit(root);
        return root.Add<VelkButton>();
    }

    public static void DisableButton(this SceneObject root)
    {
        if (root.Get<VelkButton>() is not { } button)
            return;
        button.Interactable = false;
        // Without this, a later SetupButton would bring the old handlers back to life.
        button.ClearClickEvents();
    }

    public static bool Near(this Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < NearDistanceSquared;

    /// <summary>
    /// Walks the whole subtree, since what is shown may sit on a child and not on the root.
    /// </summary>
    private static void LetPointersHit(SceneObject item)
    {
        foreach (var component in item.Components)
        {
            if (component is Image or Panel)
                ((Graphic)component).IsTarget = true;
        }
        foreach (var child in item.Children)
            LetPointersHit(child);
    }
}
