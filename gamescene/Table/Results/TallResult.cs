using System.Numerics;

namespace GameScene;

/// <summary>In a tall window all of a result is larger, so that it can be read from as far away as in others.</summary>
public sealed class TallResult : Component, IUpdate
{
    /// <summary>Of the window, for the longest list below the winner.</summary>
    private const float LeastHeight = 980;
    private const float Largest = 1.35f;
    private const float CanvasWidth = 800;

    /// <summary>Now.</summary>
    public static float Factor =>
        ScreenUtility.IsTall ? Math.Clamp(CanvasWidth / ScreenUtility.GetAspectRate() / LeastHeight, 1, Largest) : 1;

    public void Update()
    {
        var factor = Factor;
        Object.Rect.LocalScale = new Vector3(factor);
        Object.Rect.SizeDelta = Object.Parent!.Rect.Size * (1 / factor - 1);
    }
}
