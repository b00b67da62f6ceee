namespace GameScene.Halvex;

/// <summary>Tells when the window has got another size, or something covers another part of it.</summary>
public sealed class WindowWatch : Component, IUpdate
{
    private (Vector2, (Vector2, Vector2)) seen = Now;

    public Action Changed { get; set; } = () => { };

    private static (Vector2, (Vector2, Vector2)) Now => (Core.Host.Screen.Size, Core.Host.Screen.SafeArea);

    public void Update()
    {
        if (Now == seen)
            return;
        seen = Now;
        Changed();
    }
}
