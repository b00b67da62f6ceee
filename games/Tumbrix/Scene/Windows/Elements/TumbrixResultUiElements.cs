namespace GameScene.Tumbrix;

/// <summary>The places, what the pile was like, and a way to see its fall once more.</summary>
public sealed class TumbrixResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    private SceneObject[] hidden = [];

    public static string Address => "Tumbrix Result";

    public RecordUiElements Record { get; } = mapper.Child<RecordUiElements>("Record");
    public KeymapTextButtonUiElements Replay { get; } = mapper.Child<KeymapTextButtonUiElements>("Replay Button");

    /// <summary>A replay needs the picture. Whoever has seen enough can go on in the middle of it.</summary>
    public void Show(bool isShown)
    {
        if (!isShown)
            hidden = [.. Root.Children.ToArray().Where(child => child.Active && child != Back.Root && child != Record.Root)];
        foreach (var child in hidden)
            child.Active = isShown;
    }
}

public sealed class RecordUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public VelkText MaxChest { get; } = mapper.Get<VelkText>("Coffers");
    public VelkText MaxArea { get; } = mapper.Get<VelkText>("Area");
}
