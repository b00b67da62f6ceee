/*
 * Keeps one index into an array of elements and derives the focused control from it. Directions
 * come through Select, clicks through the subscriptions made in FollowElements, and both write the
 * index. Selecting then switches to the control at that place, or to whatever a nested selector
 * there has selected, and the control left behind is unselected. A direction goes to the innermost
 * selector first and passes outward until one of them takes it.
 */
using R3;
using VelkCore;

namespace VelkUi;

public enum DirectionalSelectorOption
{
    None,

    /// <summary>A fresh press goes on at the other end; a held one stops.</summary>
    Loop,
}

/// <summary>Moves the focus along a row of controls and nested selectors, in their order, past those that can't be used.</summary>
public abstract class DirectionalSelector : DisposableDisposer, IUiSelector
{
    private readonly ReactiveProperty<int> selectingIndex = new(0);
    private readonly SerialDisposable clicks = new();
    private IVelkUi[] velkUis;
    private VelkSelectable? previous;
    private int freeze;
    private bool activated;

    protected DirectionalSelector(IVelkUi[] elements, int defaultIndex, DirectionalSelectorOption option)
    {
        (velkUis, Option) = (elements, option);
        // Without a direction, nested selectors aren't activated, so their first real entry can
        // still choose an end. If defaultIndex is 2 of three and that element is inactive, the
        // walk finds nothing without Loop, the index stays 0, and the next call settles on the
        // first active element.
        SelectDown(null, defaultIndex, continuous: false);
        SelectActiveObject();
        clicks.AddTo(this);
        FollowElements();
        // Subscribing evaluates Focused at once, so the elements and the index must be settled by
        // now.
        Selecting = selectingIndex.Select(Focused).Switch().Do(LeavePrevious).ToReadOnlyReactiveProperty().AddTo(this);
    }

    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting { get; }

    /// <summary>The place of the focus; who sets it moves the focus there.</summary>
    public ReactiveProperty<int> SelectingIndex => selectingIndex;

    public DirectionalSelectorOption Option { get; set; }

    public bool IsActive => velkUis.Any(element => element.IsActive);

    public int Answers => Array.TrueForAll(velkUis, element => element is VelkSelectable) ? velkUis.Count(element => element.IsActive) : 0;

    /// <summary>Leads to lower indices.</summary>
    protected abstract UiDirection Minus { get; }

    /// <summary>Leads to higher indices.</summary>
    protected abstract UiDirection Plus { get; }

    public bool Select(UiDirection direction, bool continuous)
    {
        if (velkUis.Length == 0)
            return true;
        var index = selectingIndex.Value;
        // A row inside a column returns true for Down, so the column goes on to its own index; if
        // the row moves for Right, this ends here with false.
        if (velkUis[index] is IUiSelector nested && !nested.Select(direction, continuous))
            return false;
        if (direction == Minus)
            return !SelectUp(direction, index - 1, continuous);
        if (direction == Plus)
            return !SelectDown(direction, index + 1, continuous);
        return true;
    }

    public bool SelectUp(UiDirection? direction, int start, bool continuous) =>
        Walk(direction, start, -1) || (Wraps(continuous) && Walk(direction, velkUis.Length - 1, -1));

    /// <summary>
    /// With three elements and the focus on 2, Plus starts at 3 and the first walk ends at once;
    /// Loop then walks from 0, but not for a held press.
    /// </summary>
    public bool SelectDown(UiDirection? direction, int start, bool continuous) =>
        Walk(direction, start, 1) || (Wraps(continuous) && Walk(direction, 0, 1));

    public IDisposable FreezeSelecting()
    {
        freeze++;
        return Disposable.Create(() => freeze--);
    }

    /// <summary>Only the first entry chooses an end; later ones find the focus where it was left.</summary>
    public void Activate(UiDirection? direction)
    {
        if (activated)
            return;
        activated = true;
        // A row entered by Down matches neither branch and keeps its index.
        if (direction == Minus)
            selectingIndex.Value = Math.Max(velkUis.Length - 1, 0);
        else if (direction == Plus)
            selectingIndex.Value = 0;
        SelectActiveObject();
    }

    public void SelectActiveObject()
    {
        var index = selectingIndex.Value;
        if (index >= 0 && index < velkUis.Length && velkUis[index].IsActive)
            return;
        var first = Array.FindIndex(velkUis, element => element.IsActive);
        if (first >= 0)
            selectingIndex.Value = first;
    }

    /// <summary>Takes other elements. The focus stays at its place, or goes to the given one.</summary>
    public void Set(IVelkUi[] elements, int? index = null)
    {
        velkUis = elements;
        FollowElements();
        // Index 4 with three new elements becomes 2; an empty array gives -1 and publishes
        // nothing. OnNext publishes even an unchanged index, which setting Value would not, so
        // Selecting turns to the new element.
        var target = Math.Min(index ?? selectingIndex.Value, elements.Length - 1);
        if (target != -1)
            selectingIndex.OnNext(target);
    }

    private bool Wraps(bool continuous) => Option == DirectionalSelectorOption.Loop && !continuous;

    private bool Walk(UiDirection? direction, int start, int step)
    {
        for (var i = start; i >= 0 && i < velkUis.Length; i += step)
        {
            if (!velkUis[i].IsActive)
                continue;
            // This precedes the index change, so that Selecting switches to a nested selector
            // whose focus is already in place.
            if (direction != null && velkUis[i] is IUiSelector nested)
                nested.Activate(direction);
            selectingIndex.Value = i;
            return true;
        }
        return false;
    }

    /// <summary>A control that is clicked takes the focus, as long as it belongs to this selector.</summary>
    private void FollowElements()
    {
        var subscriptions = new CompositeDisposable();
        for (var i = 0; i < velkUis.Length; i++)
        {
            var index = i;
            if (velkUis[i] is VelkSelectable control)
                subscriptions.Add(control.OnSelect.Where(_ => freeze == 0).Subscribe(_ => selectingIndex.Value = index));
            else if (velkUis[i] is IUiSelector nested && !Disposer.Contains(nested))
                nested.AddTo(this);
        }
        // Replacing the old set disposes it, so clicks on former controls no longer move the
        // focus.
        clicks.Disposable = subscriptions;
    }

    private Observable<VelkSelectable?> Focused(int index) => !IsActive
        ? Observable.Return<VelkSelectable?>(null)
        : velkUis[index] switch
        {
            IUiSelector nested => nested.Selecting,
            VelkSelectable control => Observable.Return<VelkSelectable?>(control),
            _ => throw new InvalidOperationException(),
        };

    /// <summary>
    /// Leaving a nested selector doesn't change that selector's own index, so its control has to be
    /// unselected here.
    /// </summary>
    private void LeavePrevious(VelkSelectable? next)
    {
        if (previous is { Exists: true })
            previous.Unselect();
        previous = next;
    }
}
