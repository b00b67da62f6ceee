using System.Numerics;
using Ludaro.Engine;
using VelkCore;

namespace VelkUi;

/// <summary>Keeps a rectangle within the part of the screen that nothing covers, and the canvas at its size there.</summary>
public sealed class CanvasSafeArea : Component, IUpdate
{
    private Canvas canvas = null!;
    private Vector2 defaultReferenceSize;
    private Vector2 lastScreen;

    public RectTransform? SafeAreaRect { get; set; }

    /// <summary>The area that was applied last.</summary>
    public (Vector2 Corner, Vector2 Size) SafeArea { get; private set; }

    public static (Vector2 Corner, Vector2 Size) GetSafeArea() => Core.Host.Screen.SafeArea;

    public void Update()
    {
        // A window can become the full screen and keep its area, below the notch.
        var (now, screen) = (GetSafeArea(), Core.Host.Screen.Size);
        if (now == SafeArea && screen == lastScreen)
            return;
        (SafeArea, lastScreen) = (now, screen);
        ApplySafeArea(now);
    }

    public void ApplySafeArea((Vector2 Corner, Vector2 Size) area)
    {
        if (SafeAreaRect == null)
            return;
        var screen = Core.Host.Screen.Size;
        SafeAreaRect.Fill();
        (SafeAreaRect.AnchorMin, SafeAreaRect.AnchorMax) = (area.Corner / screen, (area.Corner + area.Size) / screen);
        var unit = MathF.Min(area.Size.X / defaultReferenceSize.X, area.Size.Y / defaultReferenceSize.Y);
        canvas.ReferenceSize = defaultReferenceSize + (screen - area.Size) / unit;
    }

    protected override void OnCreated()
    {
        canvas = Object.Get<Canvas>() ?? throw new InvalidOperationException($"{Object.FullPath} is no canvas.");
        defaultReferenceSize = canvas.ReferenceSize;
    }
}
