using Ludaro.Engine;
using R3;

namespace VelkUi;

/// <summary>A control that can have the focus.</summary>
public abstract class VelkSelectable : Component, IVelkUi
{
    /// <summary>Told when the control is used: a button was clicked, a text field was entered.</summary>
    public abstract Observable<Unit> OnSelect { get; }

    public abstract bool IsActive { get; }

    /// <summary>Uses the control as a click does.</summary>
    public abstract void Select();

    /// <summary>The focus went elsewhere.</summary>
    public abstract void Unselect();
}
