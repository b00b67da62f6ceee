/*
 * Reads position and size under the old anchors or pivot, then writes back what keeps the
 * rectangle in place under the new ones.
 */
using System.Numerics;
using Ludaro.Engine;

namespace VelkUi;

/// <summary>Changes what a rectangle hangs on while it stays where it is.</summary>
public static class LayoutRectExtension
{
    public static void SetAnchorWithKeepingPosition(this RectTransform rect, float minX, float minY, float maxX, float maxY)
    {
        var (place, size) = (rect.LocalPosition, rect.Size);
        (rect.AnchorMin, rect.AnchorMax) = (new Vector2(minX, minY), new Vector2(maxX, maxY));
        (rect.Size, rect.LocalPosition) = (size, place);
    }

    public static void SetPivotWithKeepingPosition(this RectTransform rect, float x, float y)
    {
        var pivot = new Vector2(x, y);
        // The position follows the pivot: from 0.5 to 0 at a width of 200, it moves 100 to the
        // left.
        var place = rect.LocalPosition + new Vector3((pivot - rect.Pivot) * rect.Size, 0);
        (rect.Pivot, rect.LocalPosition) = (pivot, place);
    }
}
