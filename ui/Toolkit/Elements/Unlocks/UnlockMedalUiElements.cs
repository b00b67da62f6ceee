/*
 * Binds the notice of a new medal that UnlockLayout.MakeMedal builds, for the same animation as
 * the notice of a new avatar.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Tells of a new medal.</summary>
public sealed class UnlockMedalUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements, IUnlockItemUiElements
{
    public static string Address => "New Medal";

    public SceneObject NoticeRoot { get; } = mapper.Get("New Medal Notice");
    public RectTransform Light { get; } = mapper.Get<RectTransform>("Light");
    public RectTransform IconBody { get; } = mapper.Get<RectTransform>("Icon");
    /// <summary>
    /// The path follows the nesting in MakeMedal, level by level.
    /// </summary>
    public VelkImage Icon { get; } = mapper.Get<VelkImage>("Icon/Icon Group/Masked Image/Image");
    public VelkText Title { get; } = mapper.Get<VelkText>("Text");
    public VelkText Description { get; } = mapper.Get<VelkText>("Desc");
    public Vector2 DefaultPosition { get; } = mapper.Get("New Medal Notice").Rect.AnchoredPosition;

    /// <summary>
    /// The animation gets the outer box, not the image inside it.
    /// </summary>
    public Transform IconRoot => IconBody;
}
