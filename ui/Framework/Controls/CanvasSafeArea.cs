using System.Numerics;
using Ludaro.Engine;
using VelkCore;

namespace VelkUi;

/// <summary>Keeps a rectangle within the part of the screen that nothing covers, and the canvas at its size there.</summary>
public sealed class CanvasSafeArea : Component, IUpdate
{
    private Canvas canvas = null!;
    private Vector2 defaultReferenceSize;

    public RectTransform? SafeAreaRect { get; set; }

    /// <summary>The area that was applied last.</summary>
    public (Vector2 Corner, Vector2 Size) SafeArea { get; private set; }

    public static (Vector2 Corner, Vector2 Size) GetSafeArea() => Core.Host.Screen.SafeArea;

    public void Update()
    {
        var now = GetSafeArea();
        if (now == SafeArea)
            return;
        SafeArea = now;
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
