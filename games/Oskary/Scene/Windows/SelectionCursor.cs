/*
 * Keeps two arrows beside the focused suspect. Update compares the selector's focus with the one
 * last shown and, only on a change, moves the object and renews both arrows through Show. Places
 * must be filled before a suspect gets the focus, which is an index into it.
 */
namespace GameScene.Oskary;

/// <summary>Beside the suspect that a controller points at: arrows to where else it can go.</summary>
public sealed class SelectionCursor : Component, IUpdate
{
    private const float Beside = 49;

    private int? shown;

    /// <summary>Where the suspects lie.</summary>
    public Vector3[] Places { get; set; } = [];

    public PersonTileSelector? Selector { get; set; }

    public void Update()
    {
        var focus = Selector?.Focus;
        if (focus == shown)
            return;
        shown = focus;
        if (focus is { } suspect)
            Object.Rect.Follow3dPosition(Places[suspect]);
        // Comparing a null focus gives false, so without focus both arrows hide. Of three
        // suspects, 0 has only the right arrow, 1 both and 2 only the left.
        Show(Object.Find("Left").Rect, focus > 0, -1);
        Show(Object.Find("Right").Rect, focus < Places.Length - 1, 1);
    }

    private static void Show(RectTransform arrow, bool isThere, int side)
    {
        var renewed = Tween.Renew(arrow);
        arrow.Object.Active = isThere;
        if (isThere)
            Swing().Detach();

        async Task Swing()
        {
            using var ended = CancellationTokenSource.CreateLinkedTokenSource(renewed, arrow.Object.Lifetime);
            // The arrow lies 47 from the middle when way is 0 and 51 when it is 1; side mirrors
            // this for the left one.
            await Tween.Swing(0.8f, rest: 0, Ease.OutSine, way => arrow.AnchoredPosition = new(side * (Beside - 2 + 4 * way), 0), ended.Token);
        }
    }
}
