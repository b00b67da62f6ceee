/*
 * Keeps the focused place and turns each direction into a step to a neighbour in places. Select
 * asks Next for the new index and publishes that place through Selecting. Next compares X
 * positions, read anew at each press, because a higher index may lie to the left or to the right.
 */
namespace GameScene.Tessaly;

/// <summary>Moves the focus along the track: up towards the rover, down towards the base, and sideways to the neighbour on that side.</summary>
/// <param name="ahead">Where Up begins.</param>
/// <param name="behind">Where Down begins.</param>
/// <param name="places">From the base on.</param>
public sealed class PlaceUiSelector(int ahead, int behind, VelkSelectable[] places) : IUiSelector
{
    private readonly ReactiveProperty<VelkSelectable?> selecting = new(null);

    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting => selecting;

    public bool IsActive => true;

    public bool Select(UiDirection direction, bool continuous)
    {
        // IndexOf gives -1 without a focus, which Next takes as the start. True means that nothing
        // moved.
        if (Next(Array.IndexOf(places, selecting.Value), direction) is not { } next)
            return true;
        selecting.Value = places[next];
        return false;
    }

    public IDisposable FreezeSelecting() => Disposable.Empty;

    /// <summary>
    /// With several places the focus stays empty until the first direction picks ahead or behind.
    /// </summary>
    public void Activate(UiDirection? direction) => selecting.Value = places.Length == 1 ? places[0] : null;

    public void Dispose() => selecting.Dispose();

    private int? Next(int focus, UiDirection direction)
    {
        if (places.Length == 0)
            return null;
        if (focus < 0)
        {
            var isAheadRight = XOf(ahead) >= XOf(behind);
            return direction switch
            {
                UiDirection.Up => ahead,
                UiDirection.Down => behind,
                UiDirection.Right => isAheadRight ? ahead : behind,
                _ => isAheadRight && XOf(ahead) != XOf(behind) ? behind : ahead,
            };
        }
        // The lower index is tested first: at 3, with both 2 and 4 to the right, Right leads to 2.
        foreach (var (next, along) in new[] { (focus - 1, UiDirection.Down), (focus + 1, UiDirection.Up) })
        {
            if (next < 0 || next >= places.Length)
                continue;
            var side = XOf(next) - XOf(focus);
            if (direction == along || (side > 0 && direction == UiDirection.Right) || (side < 0 && direction == UiDirection.Left))
                return next;
        }
        return null;
    }

    private float XOf(int place) => places[place].Transform.Position.X;
}
