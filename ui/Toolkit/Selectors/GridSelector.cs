/*
 * Holds the focused grid place and turns it into the control that has the focus. Select asks the
 * calculator chosen by the type for the next place among the active controls and stores it; the
 * change runs Focus, which unselects the old control and yields the new one through Selecting.
 * Controls are fixed at construction, but which of them are active is looked up anew at each
 * question.
 */
using R3;

namespace Ui;

public enum GridSelectorType
{
    Default,
    Strict,
    VerticalBaseNear,
    DefaultLoop,
    DefaultLeftRightLoop,
}

/// <summary>Moves the focus between controls on a grid that may have holes: x grows to the right, y downwards.</summary>
public sealed class GridSelector : DisposableDisposer, IUiSelector
{
    private readonly IGridPositionCalculator calculator;
    private readonly Dictionary<Vector2Int, VelkSelectable> selectables;
    private readonly ReactiveProperty<Vector2Int> selectingPosition;
    private VelkSelectable? previous;

    public GridSelector((Vector2Int Position, VelkSelectable Control)[] controls, Vector2Int initPosition, GridSelectorType type)
    {
        calculator = type switch
        {
            GridSelectorType.Default => new DefaultGridPositionCalculator(),
            GridSelectorType.Strict => new StrictGridPositionCalculator(),
            GridSelectorType.VerticalBaseNear => new VerticalBaseNearGridPositionCalculator(),
            GridSelectorType.DefaultLoop => new DefaultLoopGridPositionCalculator(),
            GridSelectorType.DefaultLeftRightLoop => new DefaultLeftRightLoopGridPositionCalculator(),
            _ => throw new ArgumentException($"Unknown {type}"),
        };
        // Two controls at one place make this throw. It must be filled before the next line, which
        // looks for active places.
        selectables = controls.ToDictionary(control => control.Position, control => control.Control);
        selectingPosition = new ReactiveProperty<Vector2Int>(GetNearSelectablePosition(initPosition)).AddTo(this);
        // Focus has a side effect, so it is subscribed once here and shared; it runs at once for
        // the first place.
        Selecting = selectingPosition.Select(Focus).ToReadOnlyReactiveProperty().AddTo(this);
    }

    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting { get; }

    public ReadOnlyReactiveProperty<Vector2Int> SelectingPosition => selectingPosition;

    public bool IsActive => true;

    public int Answers => ActivePositions.Length;

    private Vector2Int[] ActivePositions => [.. selectables.Where(pair => pair.Value.IsActive).Select(pair => pair.Key)];

    /// <summary>
    /// True means that there was no way and the focus stayed, false that a place was found.
    /// </summary>
    public bool Select(UiDirection direction, bool continuous)
    {
        if (calculator.Calc(selectingPosition.Value, direction, continuous, ActivePositions) is not { } next)
            return true;
        // An equal value isn't sent on, so a loop that leads back to the same place leaves the
        // control untouched.
        selectingPosition.Value = next;
        return false;
    }

    public IDisposable FreezeSelecting() => Disposable.Empty;

    public void Activate(UiDirection? direction)
    {
    }

    /// <summary>The place itself or, when it can't be used, the nearest in its row, and then the nearest row.</summary>
    public Vector2Int GetNearSelectablePosition(Vector2Int position)
    {
        var active = ActivePositions;
        // The row counts before the column: for (2,1) with (2,2) and (0,1) active, the answer is
        // (0,1). With nothing active the wanted place comes back as it is.
        return active.Length == 0
            ? position
            : active.OrderBy(place => Math.Abs(place.Y - position.Y)).ThenBy(place => Math.Abs(place.X - position.X)).First();
    }

    private VelkSelectable? Focus(Vector2Int position)
    {
        // The old control may have been destroyed since it got the focus.
        if (previous is { Exists: true })
            previous.Unselect();
        // Null when no control was given for this place.
        return previous = selectables.GetValueOrDefault(position);
    }
}
