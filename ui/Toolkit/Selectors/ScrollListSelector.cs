/*
 * Turns up and down into an animated scroll of a list and reports no selected control.
 */
using System.Numerics;
using R3;

namespace Ui;

/// <summary>For lists without a focus: up and down only scroll.</summary>
public sealed class ScrollListSelector<T>(UiList<T> list, float delta) : IUiSelector
    where T : class, IMappedObject
{
    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting => new ReactiveProperty<VelkSelectable?>(null);

    public bool IsActive => true;

    /// <summary>
    /// The result is true in each case, even after a scroll, so the move is never reported as used
    /// up here.
    /// </summary>
    public bool Select(UiDirection direction, bool continuous)
    {
        var step = direction switch
        {
            UiDirection.Down => delta,
            UiDirection.Up => -delta,
            _ => 0,
        };
        if (step == 0)
            return true;
        var view = list.View;
        var from = view.Offset.Y;
        // Keeps the target inside the list: from 480 with a step of 50 and a farthest offset of
        // 500 it stops at 500. A farthest offset of zero or less holds it at 0.
        var to = Math.Clamp(from + step, 0, Math.Max(view.Farthest.Y, 0));
        Tween.Run(from, to, 0.3f, Ease.OutQuart, y => view.Offset = new Vector2(view.Offset.X, y), Tween.Renew(view)).Detach();
        return true;
    }

    public IDisposable FreezeSelecting() => Disposable.Empty;

    public void Activate(UiDirection? direction)
    {
    }

    public void Dispose()
    {
    }
}
