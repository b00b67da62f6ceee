using Zabo.Input;

namespace GameScene.Oskary;

/// <summary>Beside the suspect that a controller points at: arrows to where else it can go.</summary>
public sealed class SelectionCursor : Component, IUpdate
{
    private int? shown;

    /// <summary>Where the suspects lie.</summary>
    public Vector3[] Places { get; set; } = [];

    public PersonTileSelector? Selector { get; set; }

    public void Update()
    {
        var focus = InputManager.Mode.CurrentValue == InputMode.Gamepad ? Selector?.Focus : null;
        if (focus is { } suspect && focus != shown)
            Object.Rect.Follow3dPosition(Places[suspect]);
        shown = focus;
        var swing = 49 + 2 * MathF.Sin(Core.Time * MathF.PI / 0.8f);
        Show("Left", focus > 0, -swing);
        Show("Right", focus < Constant.Suspects - 1, swing);
    }

    private void Show(string arrow, bool isThere, float place)
    {
        var item = Object.Find(arrow);
        item.Active = isThere;
        item.Rect.AnchoredPosition = new(place, 0);
    }
}
