/*
 * Sets one colour on a button's graphics according to its state: normal, pressed or disabled. The
 * graphics are collected once, when the reaction is made, and every change goes through Show.
 * Nothing is coloured until the first event arrives.
 */
using Ludaro.Engine;

namespace VelkUi.SceneComponent;

/// <summary>Darkens all that a button shows, but not the buttons that lie in it.</summary>
public sealed class DefaultButtonReaction(VelkButton button) : IButtonReaction
{
    public static readonly Color NormalColor = Color.White;
    public static readonly Color DisabledColor = new(100 / 255f, 100 / 255f, 100 / 255f);
    public static readonly Color PressedColor = new(200 / 255f, 200 / 255f, 200 / 255f);

    /// <summary>
    /// The list is filled here and not renewed, so graphics that join the button later keep their
    /// colour.
    /// </summary>
    private readonly IVelkGraphic[] graphics = [.. GetChildrenGraphics(button)];

    public static IEnumerable<IVelkGraphic> GetChildrenGraphics(VelkButton button) => GraphicsOf(button.Object);

    public void OnInteractableChanged(bool isInteractable) => Show(isInteractable ? NormalColor : DisabledColor);

    public void OnPointerDown(PointerEvent pointer) => Show(PressedColor);

    public void OnPointerUp(PointerEvent pointer) => Show(NormalColor);

    public void OnPointerExit(PointerEvent pointer) => Show(NormalColor);

    public void OnSelect()
    {
    }

    public void OnButtonDisabled()
    {
    }

    private static IEnumerable<IVelkGraphic> GraphicsOf(SceneObject item)
    {
        if (item.Get<IVelkGraphic>() is { } own)
            yield return own;
        for (var i = 0; i < item.Children.Count; i++)
        {
            // Skips the child with all that lies under it. Only children are tested, so the
            // button's own object, where the walk begins, is still included.
            if (item.Children[i].Get<VelkSelectable>() != null)
                continue;
            foreach (var graphic in GraphicsOf(item.Children[i]))
                yield return graphic;
        }
    }

    private void Show(Color color)
    {
        foreach (var graphic in graphics)
            graphic.MultipleColor = color;
    }
}
