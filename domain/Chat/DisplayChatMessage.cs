namespace ZaboCore;

/// <summary>A message that has arrived, with its sender.</summary>
public sealed record DisplayChatMessage(bool Self, UserProfile Profile, IChatBody Body)
{
    /// <summary>True when the text is markup of the program's own; what people wrote is shown as it stands.</summary>
    public bool IsMarkup => Body is not TextChatBody;

    public string? ToDisplayString() => Body switch
    {
        TextChatBody text => text.Message,
        EmoteChatBody emote => Emote.CreateRawString(emote.Emote),
        NpcEmoteChatBody emote => Emote.CreateRawString(emote.Emote),
        _ => throw new InvalidOperationException($"Unknown body {Body}"),
    };
}
