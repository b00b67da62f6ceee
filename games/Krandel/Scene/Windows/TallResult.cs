namespace GameScene.Krandel.Window;

/// <summary>In a tall window the list of the result is larger and stands below the winner.</summary>
public sealed class TallResult : Component, IUpdate
{
    private const float Size = 1.45f;

    /// <summary>From the lower edge to the middle of the list: the button is below it.</summary>
    private const float ListHeight = 362;

    private const float WinnerHeight = 0.71f;
    private const float NarrowestAspect = 1.05f;

    private Vector2 seen;

    /// <summary>None where the list is beside the winner.</summary>
    public static WinnerFrame? Frame => IsTall ? new WinnerFrame(new(0.56f, WinnerHeight), NarrowestAspect) : null;

    private static bool IsTall => ScreenUtility.GetAspectRate() < 1;

    public static void Make(SceneObject window)
    {
        ResultLayout.Make(window);
        window.Add(new TallResult());
    }

    public void Update()
    {
        var picture = Object.Rect.Size;
        if (picture == seen || !IsTall)
            return;
        seen = picture;
        var (winner, list, button) = (Object.Find("Winner").Rect, Object.Find("Result").Rect, Object.Find("Back Button").Rect);
        var head = WinnerHeight + 0.15f * picture.X / picture.Y / NarrowestAspect + 0.03f;
        winner.AnchoredPosition = new(0, (head - 0.5f) * picture.Y);
        (list.AnchoredPosition, list.LocalScale) = (new((list.Size.X * Size - picture.X) / 2, ListHeight - picture.Y / 2), new(Size));
        button.AnchoredPosition = button.AnchoredPosition with { X = 0 };
    }

    protected override void OnEnabled() => Update();
}
