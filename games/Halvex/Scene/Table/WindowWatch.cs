namespace GameScene.Halvex;

/// <summary>Tells when the window has got another size.</summary>
public sealed class WindowWatch : Component, IUpdate
{
    private Vector2 size = Core.Host.Screen.Size;

    public Action Changed { get; set; } = () => { };

    public void Update()
    {
        if (Tree.Screen.Size == size)
            return;
        size = Tree.Screen.Size;
        Changed();
    }
}
