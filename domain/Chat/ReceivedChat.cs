namespace ZaboCore;

/// <summary>Other versions may send more than this one can write or show.</summary>
public static class ReceivedChat
{
    /// <summary>The longest text that can be written.</summary>
    public const int MaxLength = 30;

    /// <summary>The message with its text cut to its length; none for an unknown emote.</summary>
    public static DisplayChatMessage? Limit(DisplayChatMessage message)
    {
        IChatBody? body = message.Body switch
        {
            TextChatBody text => new TextChatBody(StringUtility.Cut((text.Message ?? "").ReplaceLineEndings(" "), MaxLength)),
            EmoteChatBody { Emote: var emote } when !Emote.Exists(emote) => null,
            NpcEmoteChatBody { Emote: var emote } when !Emote.Exists(emote) => null,
            var other => other,
        };
        return body == null ? null : message with { Body = body };
    }
}
