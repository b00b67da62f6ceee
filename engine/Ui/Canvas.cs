using System.Numerics;

namespace Ludaro.Engine;

/// <summary>
/// The surface that user-interface objects lie on. It covers the whole screen; its units are scaled so that at least
/// <see cref="ReferenceSize"/> of them fit. In the world its coordinates are screen pixels.
/// </summary>
public sealed class Canvas : Component, IUpdate
{
    private Vector2 referenceSize = new(800, 450);
    private Vector2 fitted;

    /// <summary>A higher order lies above.</summary>
    public int Order { get; set; }

    public Vector2 ReferenceSize
    {
        get => referenceSize;
        set
        {
            referenceSize = value;
            fitted = default;
            if (Object?.Tree != null)
                Fit();
        }
    }

    /// <summary>Pixels for one unit.</summary>
    public float UnitPixels { get; private set; } = 1;

    public void Update() => Fit();

    /// <summary>Takes on the size of the screen.</summary>
    public void Fit()
    {
        var screen = Tree.Screen.Size;
        if (screen == fitted)
            return;
        fitted = screen;
        UnitPixels = MathF.Min(screen.X / referenceSize.X, screen.Y / referenceSize.Y);
        var rect = Object.Rect;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, new Vector2(0.5f));
        rect.SizeDelta = screen / UnitPixels;
        rect.LocalScale = new Vector3(UnitPixels, UnitPixels, 1);
        rect.LocalPosition = new Vector3(screen / 2, 0);
    }

    protected override void OnEnabled()
    {
        Tree.Register.Canvases.Add(this);
        Fit();
    }

    protected override void OnDisabled() => Tree.Register.Canvases.Remove(this);
}
