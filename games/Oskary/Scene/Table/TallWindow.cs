namespace GameScene.Oskary;

/// <summary>A very tall window has room above the table: there the scene of the crime is nearer, and what is known of it larger.</summary>
internal static class TallWindow
{
    /// <summary>From 0 to 1.</summary>
    public static float Room => Math.Clamp((0.75f - ScreenUtility.GetAspectRate()) / 0.15f, 0, 1);
}

internal sealed class TallCamera : Component, IUpdate
{
    private const float Wide = 1.7f;
    private const float Tall = 1.25f;

    /// <summary>How much farther away the camera sees as much as in other windows.</summary>
    public static float Farther => Wide / Aspect - 1;

    private static float Aspect => float.Lerp(Wide, Tall, TallWindow.Room);

    public void Update() => Object.Get<Camera>()!.NarrowestAspect = Aspect;

    protected override void OnEnabled() => Update();
}

internal sealed class TallPanel : Component, IUpdate
{
    public void Update() => Transform.LocalScale = new Vector3(1 + 0.25f * TallWindow.Room);
}
