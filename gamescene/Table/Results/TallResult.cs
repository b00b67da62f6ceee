using System.Numerics;

namespace GameScene;

/// <summary>In a tall window the list of the result is larger and stands below the winner.</summary>
public sealed class TallResult : Component, IUpdate
{
    private const float Size = 1.45f;

    /// <summary>From the lower edge to the middle of the list: the button is below it.</summary>
    private const float ListHeight = 362;

    private const float WinnerHeight = 0.71f;
    private const float NarrowestAspect = 1.05f;

    private (Vector2 Picture, bool IsTall) seen;

    /// <summary>Of winner, list and button in other windows.</summary>
    private Vector2[]? homes;

    /// <summary>None where the list is beside the winner.</summary>
    public static WinnerFrame? Frame => ScreenUtility.IsTall ? new WinnerFrame(new(0.56f, WinnerHeight), NarrowestAspect) : null;

    public static void Make(SceneObject window)
    {
        ResultLayout.Make(window);
        window.Add(new TallResult());
    }

    public void Update()
    {
        var picture = Object.Rect.Size;
        if (seen == (picture, ScreenUtility.IsTall))
            return;
        seen = (picture, ScreenUtility.IsTall);
        RectTransform[] parts = [.. new[] { "Winner", "Result", "Back Button" }.Select(name => Object.Find(name).Rect)];
        homes ??= [.. parts.Select(part => part.AnchoredPosition)];
        var list = parts[1];
        var head = WinnerHeight + 0.15f * picture.X / picture.Y / NarrowestAspect + 0.03f;
        Vector2[] places = seen.IsTall
            ? [
                new(0, (head - 0.5f) * picture.Y), new((list.Size.X * Size - picture.X) / 2, ListHeight - picture.Y / 2), homes[2] with { X = 0 },
            ]
            : homes;
        foreach (var (part, place) in parts.Zip(places))
            part.AnchoredPosition = place;
        list.LocalScale = new(seen.IsTall ? Size : 1);
    }

    protected override void OnEnabled() => Update();
}
