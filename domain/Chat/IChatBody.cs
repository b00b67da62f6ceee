/*
 * Defines the kinds of chat message and how they are serialized, with IChatBodyFormatter giving
 * each kind a number.
 */
using MessagePack;

namespace ZaboCore;

/// <summary>What a chat message says.</summary>
[MessagePackFormatter(typeof(IChatBodyFormatter))]
public interface IChatBody;

[MessagePackObject]
public sealed record TextChatBody([property: Key(0)] string? Message) : IChatBody;

[MessagePackObject]
public sealed record EmoteChatBody([property: Key(0)] int Emote) : IChatBody;

[MessagePackObject]
public sealed record NpcEmoteChatBody(
    [property: Key(0)] InRoomUniquePlayerId NpcInRoomUniquePlayerId, [property: Key(1)] int Emote) : IChatBody;

public sealed class IChatBodyFormatter : UnionFormatter<IChatBody>
{
    public IChatBodyFormatter()
    {
        // Sender and receiver must agree on these numbers, so a new kind needs an unused one.
        Add<TextChatBody>(0);
        Add<EmoteChatBody>(1);
        Add<NpcEmoteChatBody>(2);
    }
}
