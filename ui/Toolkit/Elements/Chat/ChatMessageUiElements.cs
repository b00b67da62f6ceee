/*
 * Shows one chat message on one of two mirrored faces that share a row. The constructor finds the
 * parts of both faces, fixes the side from which the plates grow and remembers the normal text
 * size. Set then picks a face by whether the message is the player's own, fills in name and
 * picture, and leaves text and plate to ChatBubble.
 */
namespace Ui.UiElements;

/// <summary>A message in the log: the player's own on one side, those of others on the other.</summary>
public sealed class ChatMessageUiElements : ElementSet
{
    /// <summary>
    /// Read once, before ChatBubble first changes the font size. Read later, it could be the
    /// enlarged size of an emote, which would grow again with the next one.
    /// </summary>
    private readonly float textSize;

    public ChatMessageUiElements(UiMapper mapper)
        : base(mapper)
    {
        SelfRoot = mapper.Get("Self");
        SelfName = mapper.Get<VelkText>("Self/Name");
        SelfIcon = mapper.Child<UserIconUiElements>("Self/Avatar");
        SelfText = mapper.Get<VelkText>("Self/Text/Text");
        SelfTextBase = mapper.Get<VelkImage>("Self/Text/Base");
        // ChatBubble changes the plate's size, which spreads from the pivot. With the pivot on the
        // right the own plate grows to the left; that of others grows to the right.
        SelfTextBase.LayoutRect.SetPivotWithKeepingPosition(1, 0.5f);
        OtherRoot = mapper.Get("Other");
        OtherName = mapper.Get<VelkText>("Other/Name");
        OtherIcon = mapper.Child<UserIconUiElements>("Other/Avatar");
        OtherText = mapper.Get<VelkText>("Other/Text/Text");
        OtherTextBase = mapper.Get<VelkImage>("Other/Text/Base");
        OtherTextBase.LayoutRect.SetPivotWithKeepingPosition(0, 0.5f);
        textSize = SelfText.FontSize;
    }

    public SceneObject SelfRoot { get; }
    public VelkText SelfName { get; }
    public UserIconUiElements SelfIcon { get; }
    public VelkText SelfText { get; }
    public VelkImage SelfTextBase { get; }
    public SceneObject OtherRoot { get; }
    public VelkText OtherName { get; }
    public UserIconUiElements OtherIcon { get; }
    public VelkText OtherText { get; }
    public VelkImage OtherTextBase { get; }

    public void Set(DisplayChatMessage message)
    {
        // Both roots are set, so an element that showed the other side before is right again.
        SelfRoot.Active = message.Self;
        OtherRoot.Active = !message.Self;
        var (name, icon, text, plate) = message.Self
            ? (SelfName, SelfIcon, SelfText, SelfTextBase)
            : (OtherName, OtherIcon, OtherText, OtherTextBase);
        name.Text = message.Profile.Name.ToString();
        icon.Icon = UserIcon.Get(message.Profile.Icon, message.Profile.Color);
        ChatBubble.Show(message, text, plate, textSize);
    }
}
