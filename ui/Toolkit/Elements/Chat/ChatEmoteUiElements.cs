namespace Ui.UiElements;

/// <summary>Two emotes, one above the other.</summary>
public sealed class ChatEmoteUiElements : ElementSet, IListItem
{
    public ChatEmoteButtonUiElements Top { get; private set; } = null!;
    public ChatEmoteButtonUiElements Bottom { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Top = mapper.Child<ChatEmoteButtonUiElements>("Top Emote Button");
        Bottom = mapper.Child<ChatEmoteButtonUiElements>("Bottom Emote Button");
    }

    public void Activate()
    {
    }

    public void Deactivate()
    {
        Top.Button.ClearClickEvents();
        Bottom.Button.ClearClickEvents();
    }
}
