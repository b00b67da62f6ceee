using System.Numerics;

namespace Ui.UiElements;

/// <summary>Any button.</summary>
public interface IButtonUiElements : IListItem, IMappedObject
{
    SceneObject Root { get; }

    VelkButton Button { get; }

    void SetActive(bool active);
}

/// <summary>A button with a label.</summary>
public interface ITextButtonUiElements : IButtonUiElements;

/// <summary>A button that can be marked as the chosen one.</summary>
public interface IActiveButtonUiElements : IButtonUiElements
{
    SceneObject ActiveObject { get; }

    /// <summary>Whether the mark is shown.</summary>
    bool Active { get; set; }

    /// <summary>Where the mark belongs, also while it is on its way to another button.</summary>
    Vector3 ActiveObjectLocalPosition { get; }
}
