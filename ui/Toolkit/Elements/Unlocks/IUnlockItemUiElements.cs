using System.Numerics;

namespace Ui.UiElements;

/// <summary>What the animation of all notices about something new needs of them.</summary>
public interface IUnlockItemUiElements
{
    /// <summary>Seen while the notice is shown.</summary>
    SceneObject Root { get; }

    /// <summary>The panel, which comes to <see cref="DefaultPosition"/> and leaves from there.</summary>
    SceneObject NoticeRoot { get; }

    /// <summary>Turns behind the picture.</summary>
    RectTransform Light { get; }

    Transform IconRoot { get; }

    /// <summary>Where the panel belongs, also while it is on its way.</summary>
    Vector2 DefaultPosition { get; }
}
