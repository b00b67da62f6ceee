/*
 * Binds the notice of a new avatar that UnlockLayout.MakeIcon builds, and gives the shared unlock
 * animation the parts it asks for.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Tells of a new avatar.</summary>
public sealed class UnlockIconUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements, IUnlockItemUiElements
{
    public static string Address => "New Icon";

    public SceneObject NoticeRoot { get; } = mapper.Get("New Icon Notice");
    public RectTransform Light { get; } = mapper.Get<RectTransform>("Light");
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Title { get; } = mapper.Get<VelkText>("Text");
    public VelkText Description { get; } = mapper.Get<VelkText>("Desc");
    /// <summary>
    /// Read once on construction, (-12, -8) from the layout, so it stays the same while the panel
    /// moves.
    /// </summary>
    public Vector2 DefaultPosition { get; } = mapper.Get("New Icon Notice").Rect.AnchoredPosition;

    public Transform IconRoot => Icon.Root.Transform;
}
