/*
 * Picks the grid place that a direction leads to, from the current place and the places on offer
 * alone. The strict search is the base: the row and column searches use its helpers, the default
 * tries it first and then falls back to them, and the looping ones build on the default. The logic
 * sits in static methods that call each other, and Calc only passes on to them. A larger Y counts
 * as further down.
 */
namespace Ui;

/// <summary>Finds the next place of the focus among those that can take it; none when there is no way.</summary>
public interface IGridPositionCalculator
{
    /// <summary>
    /// The current place may be among the positions; as it lies at distance 0, it isn't ahead of
    /// itself.
    /// </summary>
    Vector2Int? Calc(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions);
}

/// <summary>Only straight ahead.</summary>
public sealed class StrictGridPositionCalculator : IGridPositionCalculator
{
    /// <summary>
    /// From (0,0) going Right with (2,0) and (1,1) on offer, the answer is (2,0): the hole at (1,0)
    /// is skipped and the other row isn't looked at.
    /// </summary>
    public static Vector2Int? CalcStatic(Vector2Int current, UiDirection direction, Vector2Int[] positions) => direction switch
    {
        UiDirection.Up or UiDirection.Down =>
            Nearest(positions.Where(place => place.X == current.X), place => Ahead(place.Y - current.Y, direction)),
        UiDirection.Left or UiDirection.Right =>
            Nearest(positions.Where(place => place.Y == current.Y), place => Ahead(place.X - current.X, direction)),
        _ => null,
    };

    public Vector2Int? Calc(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions) =>
        CalcStatic(current, direction, positions);

    /// <summary>How far something lies in a direction; not above 0 when it lies behind.</summary>
    internal static int Ahead(int difference, UiDirection direction) =>
        direction is UiDirection.Down or UiDirection.Right ? difference : -difference;

    internal static Vector2Int? Nearest(IEnumerable<Vector2Int> places, Func<Vector2Int, int> distance)
    {
        var ahead = places.Where(place => distance(place) > 0).ToArray();
        // The empty case is taken out first because MinBy throws on an empty sequence of a value
        // type.
        return ahead.Length == 0 ? null : ahead.MinBy(distance);
    }
}

/// <summary>Up and down to the next row that has anything, and there to what is closest.</summary>
public sealed class VerticalBaseNearGridPositionCalculator : IGridPositionCalculator
{
    /// <summary>
    /// From (2,0) going Down with (3,1) and (2,2), the next row wins over the straight line and the
    /// answer is (3,1). Left and Right stay strict.
    /// </summary>
    public static Vector2Int? CalcStatic(Vector2Int current, UiDirection direction, Vector2Int[] positions)
    {
        if (direction is not (UiDirection.Up or UiDirection.Down))
            return StrictGridPositionCalculator.CalcStatic(current, direction, positions);
        // Only the row of this place matters; its column is chosen afresh below.
        var next = StrictGridPositionCalculator.Nearest(
            positions, place => StrictGridPositionCalculator.Ahead(place.Y - current.Y, direction));
        // With two equally close the smaller X wins: from X 2, (1,1) comes before (3,1).
        return next == null
            ? null
            : positions.Where(place => place.Y == next.Value.Y)
                .OrderBy(place => Math.Abs(place.X - current.X)).ThenBy(place => place.X).First();
    }

    public Vector2Int? Calc(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions) =>
        CalcStatic(current, direction, positions);
}

/// <summary>Left and right to the next column that has anything, and there to what is closest.</summary>
public static class HorizontalBaseNearGridPositionCalculator
{
    /// <summary>
    /// The same search with the axes exchanged: Up and Down stay strict, and of two equally close
    /// places in the column the one with the smaller Y wins.
    /// </summary>
    public static Vector2Int? CalcStatic(Vector2Int current, UiDirection direction, Vector2Int[] positions)
    {
        if (direction is not (UiDirection.Left or UiDirection.Right))
            return StrictGridPositionCalculator.CalcStatic(current, direction, positions);
        var next = StrictGridPositionCalculator.Nearest(
            positions, place => StrictGridPositionCalculator.Ahead(place.X - current.X, direction));
        return next == null
            ? null
            : positions.Where(place => place.X == next.Value.X)
                .OrderBy(place => Math.Abs(place.Y - current.Y)).ThenBy(place => place.Y).First();
    }
}

/// <summary>Straight ahead, and only when nothing is there, to the next row or column.</summary>
public sealed class DefaultGridPositionCalculator : IGridPositionCalculator
{
    /// <summary>
    /// From (2,0) going Down with (3,1) and (2,2), the straight line wins and the answer is (2,2);
    /// without (2,2) it would be (3,1).
    /// </summary>
    public static Vector2Int? CalcStatic(Vector2Int current, UiDirection direction, Vector2Int[] positions) =>
        StrictGridPositionCalculator.CalcStatic(current, direction, positions)
        ?? (direction is UiDirection.Up or UiDirection.Down
            ? VerticalBaseNearGridPositionCalculator.CalcStatic(current, direction, positions)
            : HorizontalBaseNearGridPositionCalculator.CalcStatic(current, direction, positions));

    public Vector2Int? Calc(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions) =>
        CalcStatic(current, direction, positions);
}

/// <summary>As the default, and a fresh press at an edge goes on at the other one.</summary>
public sealed class DefaultLoopGridPositionCalculator : IGridPositionCalculator
{
    public static Vector2Int? CalcStatic(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions)
    {
        var next = DefaultGridPositionCalculator.CalcStatic(current, direction, positions);
        // A held key stops at the edge. Max and Min below would throw without any positions, so
        // that case leaves here too.
        if (next != null || continuous || positions.Length == 0)
            return next;
        // Starts one step beyond the opposite edge of the whole grid, so each place lies ahead: in
        // a row of X 0 to 2, Right from 2 searches from -1 and finds 0.
        var outside = direction switch
        {
            UiDirection.Up => current with { Y = positions.Max(place => place.Y) + 1 },
            UiDirection.Down => current with { Y = positions.Min(place => place.Y) - 1 },
            UiDirection.Right => current with { X = positions.Min(place => place.X) - 1 },
            UiDirection.Left => current with { X = positions.Max(place => place.X) + 1 },
            _ => throw new ArgumentOutOfRangeException(nameof(direction)),
        };
        // The own column or row still comes first here. A lone control finds itself, so the answer
        // is then the current place and not null.
        return DefaultGridPositionCalculator.CalcStatic(outside, direction, positions);
    }

    public Vector2Int? Calc(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions) =>
        CalcStatic(current, direction, continuous, positions);
}

/// <summary>As the default, with a way around only to the left and the right.</summary>
public sealed class DefaultLeftRightLoopGridPositionCalculator : IGridPositionCalculator
{
    /// <summary>
    /// Up and Down stop at the edge even on a fresh press.
    /// </summary>
    public static Vector2Int? CalcStatic(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions) =>
        direction is UiDirection.Left or UiDirection.Right
            ? DefaultLoopGridPositionCalculator.CalcStatic(current, direction, continuous, positions)
            : DefaultGridPositionCalculator.CalcStatic(current, direction, positions);

    public Vector2Int? Calc(Vector2Int current, UiDirection direction, bool continuous, Vector2Int[] positions) =>
        CalcStatic(current, direction, continuous, positions);
}
