/*
 * Tests how a GridSelector moves the focus among controls at integer positions. The theory makes a
 * single step per row and compares the returned value and the new position; the other test checks
 * where the focus begins. Both use the same five places and a stub control that can be made
 * unusable.
 */
using R3;
using Ui;
using VelkCore;

namespace Ludaro.Ui.Tests;

public sealed class GridSelectorTests
{
    // Two rows; the lower one has a hole in the middle.
    private static readonly Vector2Int[] Places = [new(0, 0), new(1, 0), new(2, 0), new(0, 1), new(2, 1)];

    /// <summary>
    /// An expected null means that the focus stays and Select returns true, which passes the input
    /// on. Below (1, 0) is the hole: Strict gives up there, while Default moves to (0, 1).
    /// DefaultLoop goes from (2, 0) around to (0, 0), but not while the direction is held.
    /// </summary>
    [Theory]
    [InlineData(GridSelectorType.Strict, 1, 0, UiDirection.Down, false, null)]
    [InlineData(GridSelectorType.Default, 1, 0, UiDirection.Down, false, "0,1")]
    [InlineData(GridSelectorType.VerticalBaseNear, 2, 1, UiDirection.Up, false, "2,0")]
    [InlineData(GridSelectorType.Default, 0, 1, UiDirection.Right, false, "2,1")]
    [InlineData(GridSelectorType.Default, 2, 0, UiDirection.Right, false, null)]
    [InlineData(GridSelectorType.DefaultLoop, 2, 0, UiDirection.Right, false, "0,0")]
    [InlineData(GridSelectorType.DefaultLoop, 2, 0, UiDirection.Right, true, null)]
    [InlineData(GridSelectorType.DefaultLoop, 0, 0, UiDirection.Up, false, "0,1")]
    [InlineData(GridSelectorType.DefaultLeftRightLoop, 0, 0, UiDirection.Left, false, "2,0")]
    [InlineData(GridSelectorType.DefaultLeftRightLoop, 0, 0, UiDirection.Up, false, null)]
    public void TheFocusMoves(GridSelectorType type, int x, int y, UiDirection direction, bool held, string? expected)
    {
        using var selector = new GridSelector([.. Places.Select(place => (place, (VelkSelectable)new Control()))], new(x, y), type);
        var passedOn = selector.Select(direction, held);
        var (focusX, focusY) = selector.SelectingPosition.CurrentValue;
        Assert.Equal((expected == null, expected ?? $"{x},{y}"), (passedOn, $"{focusX},{focusY}"));
    }

    [Fact]
    public void ItBeginsAtTheNearestControlThatCanBeUsed()
    {
        // Only the upper row can be used. (2, 1) is closer to (5, 5), but it is skipped in favour
        // of (2, 0), which is controls[2].
        var controls = Places.Select(place => (Place: place, Control: (VelkSelectable)new Control { Usable = place.Y == 0 })).ToArray();
        using var selector = new GridSelector(controls, new(5, 5), GridSelectorType.Default);
        Assert.Same(controls[2].Control, selector.Selecting.CurrentValue);
    }

    private sealed class Control : VelkSelectable
    {
        public bool Usable { get; init; } = true;

        public override Observable<Unit> OnSelect => Observable.Empty<Unit>();

        public override bool IsActive => Usable;

        public override void Select()
        {
        }

        public override void Unselect()
        {
        }
    }
}
