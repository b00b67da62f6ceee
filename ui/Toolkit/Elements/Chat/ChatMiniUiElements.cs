namespace Ui.UiElements;

/// <summary>The chat with emotes only.</summary>
public sealed class ChatMiniUiElements : ElementSet
{
    public KeymapButtonUiElements ModeChange { get; private set; } = null!;
    public SceneObject NewBadge { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        ModeChange = mapper.Child<KeymapButtonUiElements>("Toggle Button");
        NewBadge = mapper.Get("Toggle Button/New Badge");
    }
}
