using System.Numerics;
using R3;

namespace Ui;

/// <summary>A row of a list with controls in it, from left to right.</summary>
public interface ISelectableListElement
{
    VelkSelectable[] GetSelectables();
}

/// <summary>Moves the focus through a long list, of which only the rows in sight exist, and scrolls it along.</summary>
public sealed class VerticalListSelector<T> : DisposableDisposer, IUiSelector
    where T : class, IMappedObject
{
    private readonly UiList<T> target;
    private readonly float additionalSpace;
    private readonly int selectableMaxIndex;
    private readonly ReactiveProperty<VelkSelectable?> selecting = new();
    private int selectingIndex;
    private int selectingInColumnIndex;
    private Vector2 size;

    /// <param name="additionalSpace">Room that is kept between the focused row and the edge.</param>
    /// <param name="selectableMaxIndex">How many rows can have the focus; below zero all.</param>
    public VerticalListSelector(UiList<T> target, (int Row, int Column) defaultIndex, float additionalSpace, int selectableMaxIndex = -1)
    {
        (this.target, this.additionalSpace, this.selectableMaxIndex) = (target, additionalSpace, selectableMaxIndex);
        ((selectingIndex, selectingInColumnIndex), size) = (defaultIndex, target.View.Object.Rect.Size);
        foreach (var (index, row) in target.InSight)
            FollowClicks(index, row);
        target.Shown += OnShown;
        Disposable.Create(() => target.Shown -= OnShown).AddTo(this);

        // A row that has left the view is soon filled for another entry.
        target.View.Scrolled += OnScrolled;
        Disposable.Create(() => target.View.Scrolled -= OnScrolled).AddTo(this);
        UpdateSelectingState();
        if (InputManager.Active)
            InputManager.Mode.Where(mode => mode == InputMode.Gamepad).Subscribe(_ => FindFocus()).AddTo(this);
        Disposable.Create(() => Tween.Renew(this)).AddTo(this);
    }

    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting => selecting;

    public bool IsActive => target.Count > 0;

    /// <summary>The last row that can have the focus; -1 in an empty list.</summary>
    private int LastIndex => selectableMaxIndex >= 0 ? Math.Min(selectableMaxIndex, target.Count) - 1 : target.Count - 1;

    public bool Select(UiDirection direction, bool continuous)
    {
        switch (direction)
        {
            case UiDirection.Up when target.Count > 0 && selectingIndex > 0:
                selectingIndex--;
                Scroll();
                break;
            case UiDirection.Down when selectingIndex < LastIndex:
                selectingIndex++;
                Scroll();
                break;
            case UiDirection.Right when target.Count > 0:
                selectingInColumnIndex++;
                break;
            case UiDirection.Left when target.Count > 0:
                selectingInColumnIndex--;
                break;
            default:
                return true;
        }
        UpdateSelectingState();
        return false;
    }

    public IDisposable FreezeSelecting() => Disposable.Empty;

    public void Activate(UiDirection? direction)
    {
    }

    public void UpdateSelectingState()
    {
        VelkSelectable[] controls = target.TryGet(selectingIndex, out var row) ? ((ISelectableListElement)row).GetSelectables() : [];
        if (controls.Length > 0)
            selectingInColumnIndex = Math.Clamp(selectingInColumnIndex, 0, controls.Length - 1);
        selecting.Value = controls.Length > 0 ? controls[selectingInColumnIndex] : null;
    }

    public void Scroll()
    {
        var (from, to) = (target.View.Offset, target.OffsetTo(selectingIndex, ListPlace.Nearest, additionalSpace));
        if (from != to)
            Tween.Run(0.25f, Ease.OutQuart, way => target.View.Offset = from + (to - from) * way, Tween.Renew(this)).Detach();
    }

    /// <summary>A window that takes another shape must not cut the row that has the focus.</summary>
    private void OnScrolled()
    {
        UpdateSelectingState();
        if (size == target.View.Object.Rect.Size)
            return;
        size = target.View.Object.Rect.Size;
        if (InputManager.Active && InputManager.Mode.CurrentValue == InputMode.Gamepad)
            Scroll();
    }

    private void OnShown(int index, T row)
    {
        FollowClicks(index, row);
        if (index == selectingIndex)
            UpdateSelectingState();
    }

    private void FollowClicks(int index, T row)
    {
        if (row is not ISelectableListElement element || row is not IDisposer disposer)
            return;
        foreach (var control in element.GetSelectables())
        {
            control.OnSelect.Subscribe(_ =>
            {
                selectingIndex = index;
                UpdateSelectingState();
            }).AddTo(disposer);
        }
    }

    /// <summary>A controller takes over: a focus that is half in sight comes in, and one that is out of sight to the middle.</summary>
    private void FindFocus()
    {
        UpdateSelectingState();
        int[] inSight = [.. target.InSight.Select(entry => entry.Index)];
        if (inSight.Length == 0 || LastIndex < 0)
            return;
        if (selecting.Value == null)
            selectingIndex = Math.Min(LastIndex, inSight[inSight.Length / 2]);
        Scroll();
        UpdateSelectingState();
    }
}
