using R3;

namespace ZaboCore;

/// <summary>A message over a seat: until when it shows, the frame in which it came, and what it says.</summary>
public sealed record ChatBalloon(double Until, int Frame, DisplayChatMessage Message);

/// <summary>What windows and tables ask of the chat.</summary>
public interface IChatModel
{
    ReadOnlyReactiveProperty<bool> WindowOpen { get; }

    ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloon(UserId userId);

    ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloonForNpc(InRoomUniquePlayerId inRoomUniquePlayerId);

    ReadOnlyReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> GetChatBalloonAll();
}

public static class ChatTime
{
    /// <summary>The clock of the chat, in seconds of game time.</summary>
    public static double Time => Core.Host.Loop.Time.Elapsed;
}
