/*
 * Tests the selectors that move the focus along a column or a row, alone and nested. Select
 * returns false if the selector used the direction and true if the input should go on to someone
 * else. The focus also follows a control that reports OnSelect, and a control that loses it gets
 * Unselect. FakeControl lets tests switch usability and count those losses.
 */
using R3;

namespace Ludaro.Ui.Tests;

public sealed class SelectorTests
{
    private readonly FakeControl[] controls = [.. Enumerable.Range(0, 5).Select(i => new SceneObject($"{i}").Add<FakeControl>())];

    [Fact]
    public void AFreshPressGoesAroundTheEndsAndAHeldOneStops()
    {
        using var selector = new VerticalSelector([.. controls[..3]], 1, DirectionalSelectorOption.Loop);
        // Made unusable after the selector was built, so usability has to be checked at each move.
        // From controls[2] a held press stops, while a fresh one goes around, skips controls[0]
        // and lands on controls[1].
        controls[0].Usable = false;
        Assert.Same(controls[1], selector.Selecting.CurrentValue);
        Assert.False(selector.Select(UiDirection.Down, continuous: false));
        Assert.True(selector.Select(UiDirection.Down, continuous: true));
        Assert.Same(controls[2], selector.Selecting.CurrentValue);
        Assert.False(selector.Select(UiDirection.Down, continuous: false));
        Assert.Same(controls[1], selector.Selecting.CurrentValue);
        Assert.Equal([controls[1], controls[2]], controls.Where(control => control.Left > 0));
        // Left lies across a vertical selector, which therefore passes it on.
        Assert.True(selector.Select(UiDirection.Left, continuous: false));

        // Only controls[1] is usable now. A fresh press goes around to where it began and still
        // counts as used; a held one is passed on.
        controls[2].Usable = false;
        Assert.False(selector.Select(UiDirection.Up, continuous: false));
        Assert.True(selector.Select(UiDirection.Up, continuous: true));
    }

    [Fact]
    public void TheFocusBeginsAtTheNextControlThatCanBeUsed()
    {
        // The search goes forward from index 1 to controls[3]. With only the first three there is
        // nothing usable ahead, so it turns back to controls[0].
        controls[1].Usable = controls[2].Usable = false;
        Assert.Same(controls[3], new HorizontalSelector([.. controls], 1, DirectionalSelectorOption.None).Selecting.CurrentValue);
        Assert.Same(controls[0], new HorizontalSelector([.. controls[..3]], 1, DirectionalSelectorOption.None).Selecting.CurrentValue);
        controls[0].Usable = false;
        using var none = new HorizontalSelector([.. controls[..3]]);
        Assert.Null(none.Selecting.CurrentValue);
        Assert.False(none.IsActive);
        Assert.True(new HorizontalSelector([]).Select(UiDirection.Right, continuous: false));
    }

    [Fact]
    public void ANestedSelectorIsEnteredFromTheNearSideAndThenKeepsItsPlace()
    {
        // The outer selector begins at controls[4]. Up enters the inner one at its near end,
        // controls[3], and moves on to controls[2]; two Downs lead back out to controls[4], and
        // the last Up enters at controls[3] again. Subscribing delivers the current value first,
        // hence six entries for five moves.
        var inner = new VerticalSelector([.. controls[1..4]]);
        using var outer = new VerticalSelector([controls[0], inner, controls[4]], 2, DirectionalSelectorOption.None);
        List<VelkSelectable?> path = [];
        outer.Selecting.Subscribe(path.Add);
        foreach (var direction in (UiDirection[])[UiDirection.Up, UiDirection.Up, UiDirection.Down, UiDirection.Down, UiDirection.Up])
            Assert.False(outer.Select(direction, continuous: true));
        Assert.Equal([controls[4], controls[3], controls[2], controls[3], controls[4], controls[3]], path);

        // The row is entered across its own direction, so it has no near end and keeps its start
        // index 1, controls[2]. Left and Right then go through the column to the row.
        var row = new HorizontalSelector([.. controls[1..3]], 1, DirectionalSelectorOption.None);
        using var column = new VerticalSelector([controls[0], row]);
        column.Select(UiDirection.Down, continuous: false);
        Assert.Same(controls[2], column.Selecting.CurrentValue);
        Assert.True(column.Select(UiDirection.Right, continuous: false));
        Assert.False(column.Select(UiDirection.Left, continuous: false));
        Assert.Same(controls[1], column.Selecting.CurrentValue);
    }

    [Fact]
    public void OnlyControlsThatBelongToTheSelectorTakeTheFocusWhenClicked()
    {
        using var selector = new VerticalSelector([.. controls[..3]]);
        controls[2].Select();
        Assert.Equal(2, selector.SelectingIndex.CurrentValue);
        // While frozen, the selector ignores a click on its own control. Releasing the handle
        // twice must count once.
        var frozen = selector.FreezeSelecting();
        controls[1].Select();
        Assert.Equal(2, selector.SelectingIndex.CurrentValue);
        frozen.Dispose();
        frozen.Dispose();

        // The focus was at index 2, which the new pair doesn't have, so it lands on the last one,
        // controls[0]. From then on controls[2] is a stranger, and its clicks must not move the
        // focus.
        selector.Set([controls[3], controls[0]]);
        Assert.Same(controls[0], selector.Selecting.CurrentValue);
        controls[2].Select();
        Assert.Same(controls[0], selector.Selecting.CurrentValue);
        controls[3].Select();
        Assert.Same(controls[3], selector.Selecting.CurrentValue);
        selector.Set([controls[4]]);
        Assert.Same(controls[4], selector.Selecting.CurrentValue);
        // An empty set must not hinder the next one, which names its own start index.
        selector.Set([]);
        selector.Set([.. controls], 4);
        Assert.Same(controls[4], selector.Selecting.CurrentValue);
    }

    private sealed class FakeControl : VelkSelectable
    {
        private readonly Subject<Unit> onSelect = new();

        public bool Usable { get; set; } = true;

        public int Left { get; private set; }

        public override Observable<Unit> OnSelect => onSelect;

        public override bool IsActive => Usable;

        /// <summary>
        /// Only reports the selection, as a clicked control would; moving the focus is left to the
        /// selector that listens.
        /// </summary>
        public override void Select() => onSelect.OnNext(Unit.Default);

        public override void Unselect() => Left++;
    }
}
