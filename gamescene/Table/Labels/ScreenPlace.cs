using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>Works out where on the screen things of the user interface belong. All places are pixels.</summary>
internal static class ScreenPlace
{
    /// <summary>Less than that, in pixels, is no movement.</summary>
    private const float Still = 0.001f;

    /// <summary>Where a point of the table is seen. What lies behind the camera is far outside, on its own side.</summary>
    public static Vector2 Of(Vector3 world, Camera camera)
    {
        var forward = camera.Transform.Forward;
        var ahead = Vector3.Dot(world - camera.Transform.Position, forward);
        return camera.WorldToScreen(world + forward * MathF.Max(camera.Near - ahead, 0));
    }

    public static void Put(RectTransform element, Vector2 place)
    {
        var now = element.Position;
        if (MathF.Abs(now.X - place.X) > Still || MathF.Abs(now.Y - place.Y) > Still || now.Z != 0)
            element.Position = new Vector3(place, 0);
    }

    /// <summary>An offset in the units of the element's surroundings.</summary>
    public static Vector2 Scale(RectTransform element, Vector2 offset)
    {
        var pixels = Vector3.TransformNormal(new Vector3(offset, 0), element.Parent?.Matrix ?? Matrix4x4.Identity);
        return new Vector2(pixels.X, pixels.Y);
    }

    /// <summary>What labels must not leave: the rectangle of all windows, or the canvas where there are none.</summary>
    public static RectTransform FindArea(RectTransform element)
    {
        var area = element;
        var isFound = false;
        for (Transform? at = element; at is RectTransform rect; at = at.Parent)
        {
            var isManager = rect.Object.Get<WindowManager>() != null;
            if (isManager || !isFound)
                area = rect;
            isFound |= isManager;
        }
        return area;
    }

    /// <summary>
    /// The nearest place at which everything that the element shows lies within the area. Where there is no room for it, its left and lower
    /// edges do.
    /// </summary>
    public static Vector2 Keep(RectTransform element, Vector2 place, RectTransform area, SceneObject? except = null)
    {
        var shown = Measure(element, except);
        var (low, high) = CornersOf(area);
        return Vector2.Max(Vector2.Min(place, high - shown.High), low - shown.Low);
    }

    /// <summary>How far what the element shows reaches from its place, left and down, right and up.</summary>
    public static (Vector2 Low, Vector2 High) Measure(RectTransform element, SceneObject? except)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        AddShown(element.Object, except, ref low, ref high);
        var place = new Vector2(element.Position.X, element.Position.Y);
        return low.X > high.X ? default : (low - place, high - place);
    }

    /// <summary>Lower left and upper right.</summary>
    public static (Vector2 Low, Vector2 High) CornersOf(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetCorners(corners);
        return (new Vector2(corners[0].X, corners[0].Y), new Vector2(corners[2].X, corners[2].Y));
    }

    public static Vector2 MiddleOf(RectTransform rect)
    {
        var (low, high) = CornersOf(rect);
        return (low + high) / 2;
    }

    private static void AddShown(SceneObject item, SceneObject? except, ref Vector2 low, ref Vector2 high)
    {
        if (!item.Active || item == except)
            return;
        if (item.Get<Graphic>() != null)
        {
            var (from, to) = CornersOf(item.Rect);
            (low, high) = (Vector2.Min(low, Vector2.Min(from, to)), Vector2.Max(high, Vector2.Max(from, to)));
        }
        foreach (var child in item.Children)
            AddShown(child, except, ref low, ref high);
    }
}
