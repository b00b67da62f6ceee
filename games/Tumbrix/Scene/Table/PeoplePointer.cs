/*
 * Turns presses of the main button into the person meant. Each frame Update passes on new presses
 * that are not on the interface, and Press picks the nearest person on the screen. Camera and
 * People have to be set before the first press.
 */
namespace GameScene.Tumbrix;

/// <summary>Tells whom a pointer presses, on the pile or in the water.</summary>
public sealed class PeoplePointer : Component, IUpdate
{
    /// <summary>Of the picture's height.</summary>
    private const float Reach = 0.07f;

    private readonly Subject<HumanId> pressed = new();

    [NotCopied]
    public Camera Camera { get; set; } = null!;

    /// <summary>Who can be seen where.</summary>
    [NotCopied]
    public Func<IReadOnlyDictionary<HumanId, SceneObject>> People { get; set; } = null!;

    public Observable<HumanId> Pressed => pressed;

    public void Update()
    {
        foreach (var device in Core.Host.Input.Devices)
        {
            if (device is Pointer pointer && pointer.Buttons.WasPressed(PointerButton.Main) && !WindowManager.Instance.IsSelectingUi(pointer.Position))
                Press(pointer);
        }
    }

    private void Press(Pointer pointer)
    {
        var place = pointer.Position;
        // People must return somebody, since MinBy throws on an empty dictionary.
        var nearest = People().MinBy(human => Vector2.Distance(Camera.WorldToScreen(human.Value.Transform.Position), place));
        // On a screen 1000 high the press must be less than 70 away. Presses out of reach are
        // never put to Judge.
        if (Vector2.Distance(Camera.WorldToScreen(nearest.Value.Transform.Position), place) < Reach * Core.Host.Screen.Size.Y
            && Core.Host.Presses.Judge(null, with: pointer.Kind) == Verdict.Counts)
            pressed.OnNext(nearest.Key);
    }
}
