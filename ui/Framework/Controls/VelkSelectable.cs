using Ludaro.Engine;
using R3;
using VelkCore;

namespace VelkUi;

/// <summary>A control that can have the focus.</summary>
public abstract class VelkSelectable : Component, IVelkUi
{
    /// <summary>Told when the control is used: a button was clicked, a text field was entered.</summary>
    public abstract Observable<Unit> OnSelect { get; }

    public abstract bool IsActive { get; }

    /// <summary>Since when it has been seen, where it is now and answering what it does now.</summary>
    [NotCopied]
    public double Since { get; set; } = double.MinValue;

    /// <summary>Whether the latest press counts for it.</summary>
    public bool IsMeant => Core.Host.Presses.Judge(Object, Since) == Verdict.Counts;

    /// <summary>Uses the control as a click does.</summary>
    public abstract void Select();

    /// <summary>The focus went elsewhere.</summary>
    public abstract void Unselect();

    /// <summary>It answers something new.</summary>
    protected void Renew() => Since = Math.Max(Since, Core.Host.Loop.Time.Elapsed);

    protected override void OnEnabled() => Renew();
}
