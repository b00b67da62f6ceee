/*
 * Takes chat from the receiving channel to the balloons. ListenToChat handles one message after
 * another, masks its text and passes it to filteredChat, which SendChatLocal feeds directly with
 * the emotes of computers. ToDisplay decides whether a message may be shown here, and ShowBalloon
 * sets the speaker's balloon and plays the sound. Users and computers have a dictionary each,
 * whose entries are made on first request, so a view can ask for a balloon before anybody has
 * spoken.
 */
using System.Threading.Channels;
using Multiplay;

namespace UiModel;

// What is said, and the balloons over those who say it.
public sealed partial class LobbyModel
{
    private const double BalloonSeconds = 3;
    private const int MostSent = 5;
    private const double SentSeconds = 15;

    private readonly Channel<ChatMessage> receivedChat = Channel.CreateUnbounded<ChatMessage>();
    private readonly Subject<ChatMessage> filteredChat = new();
    private readonly Subject<DisplayChatMessage> chatLocal = new();
    private readonly Observable<DisplayChatMessage> chat;
    private readonly Dictionary<UserId, ReactiveProperty<ChatBalloon?>> balloons = [];
    private readonly Dictionary<InRoomUniquePlayerId, ReactiveProperty<ChatBalloon?>> npcBalloons = [];
    /// <summary>
    /// Users only, without computers. It gets a whole new dictionary with each new balloon, because
    /// changing the old one in place would notify nobody.
    /// </summary>
    private readonly ReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> allBalloons = new(new Dictionary<UserId, ChatBalloon>());
    /// <summary>
    /// Times of the last messages sent, oldest first, cut back to MostSent after each one.
    /// </summary>
    private readonly Queue<double> sent = [];
    private readonly ReactiveProperty<bool> windowOpen = new(false);
    private readonly bool configTextChatEnabled;

    /// <summary>Lets people chat in any room.</summary>
    public static bool ForceEnableChat { get; set; }

    public bool ChatSystemEnabled => ForceEnableChat || PlayMode is PlayMode.Online or PlayMode.Local;

    /// <summary>
    /// ForceEnableChat lifts only the condition on the room. Text still needs the consent of the
    /// connection and of the player's settings, while emotes need neither.
    /// </summary>
    public bool TextChatEnabled => ChatSystemEnabled && connection.EnableTextChat && configTextChatEnabled;

    public ReactiveProperty<UserId[]> MutedUsers { get; } = new([]);

    public Observable<DisplayChatMessage> Chat => chat;

    public ReadOnlyReactiveProperty<bool> WindowOpen => windowOpen;

    public void SetChatWindowState(bool open) => windowOpen.Value = open;

    /// <summary>False for who says too much at once.</summary>
    public override bool SendChat(IChatBody body)
    {
        // The oldest of the last five decides. Sent at 0, 2, 4, 6 and 8 seconds, a sixth is
        // refused at 14 and passes at 16. Refused ones aren't queued, so trying again doesn't
        // lengthen the wait.
        if (sent.Count == MostSent && sent.Peek() >= ChatTime.Time - SentSeconds)
            return false;
        sent.Enqueue(ChatTime.Time);
        if (sent.Count > MostSent)
            sent.Dequeue();
        return base.SendChat(body);
    }

    /// <summary>A computer's emote, seen on this device only.</summary>
    public override void SendChatLocal(NpcEmoteChatBody body) => filteredChat.OnNext(new ChatMessage(ConnectionId, body));

    public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloon(UserId userId) => BalloonOf(balloons, userId);

    public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloonForNpc(InRoomUniquePlayerId inRoomUniquePlayerId) =>
        BalloonOf(npcBalloons, inRoomUniquePlayerId);

    public ReadOnlyReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> GetChatBalloonAll() => allBalloons;

    private static ReactiveProperty<ChatBalloon?> BalloonOf<TKey>(Dictionary<TKey, ReactiveProperty<ChatBalloon?>> balloons, TKey key)
        where TKey : notnull
    {
        // Whoever comes first, the view or the message, creates the property; the other then finds
        // the same one.
        if (!balloons.TryGetValue(key, out var balloon))
            balloons[key] = balloon = new();
        return balloon;
    }

    /// <summary>In the order of their coming, however long the word filter takes. One that fails is left out.</summary>
    private async Task ListenToChat()
    {
        await foreach (var message in receivedChat.Reader.ReadAll(this.CreateCancellationToken()))
        {
            try
            {
                filteredChat.OnNext(message.Body is TextChatBody { Message: { } text }
                    ? message with { Body = new TextChatBody(await NgWordFilter.Mask(text, NgWordFilterType.Chat)) }
                    : message);
            }
            catch (Exception failure)
            {
                // Caught inside the loop, since an exception that got out would end the listening
                // and no later message would arrive.
                MainLoop.Current.Report(failure);
            }
        }
    }

    private DisplayChatMessage? ToDisplay(ChatMessage message)
    {
        // A sender who has left meanwhile isn't found any more, and the message is dropped.
        var member = Members.CurrentValue.FirstOrDefault(member => member.Id == message.Sender);
        if (member == null || MutedUsers.Value.Contains(member.Profile.UserId) || (message.Body is TextChatBody && !TextChatEnabled))
            return null;
        // Emotes of computers are sent under this device's connection, so the id alone would make
        // them look like the player's own.
        var self = member.Profile.UserId == UserId && message.Body is not NpcEmoteChatBody;
        return ReceivedChat.Limit(new DisplayChatMessage(self, member.Profile, message.Body));
    }

    private void ShowBalloon(DisplayChatMessage message)
    {
        // Said at second 10, the balloon carries 13 as its time.
        var balloon = new ChatBalloon(ChatTime.Time + BalloonSeconds, Core.FrameCount, message);
        if (message.Body is NpcEmoteChatBody npc)
        {
            BalloonOf(npcBalloons, npc.NpcInRoomUniquePlayerId).Value = balloon;
        }
        else
        {
            BalloonOf(balloons, message.Profile.UserId).Value = balloon;
            // Entries that were only asked for still hold null and are left out.
            allBalloons.Value = balloons.Where(entry => entry.Value.Value != null).ToDictionary(entry => entry.Key, entry => entry.Value.Value!);
        }
        PlayEmoteSe(message);
    }

    /// <summary>Own emotes are heard only when they have a sound of their own.</summary>
    private void PlayEmoteSe(DisplayChatMessage message)
    {
        if (message.Body is TextChatBody)
            return;
        // Text has returned above, so the rest must be one of the two emote kinds. A further kind
        // of body would fail in this cast.
        var se = Emote.GetChatSe(message.Body is NpcEmoteChatBody npc ? npc.Emote : ((EmoteChatBody)message.Body).Emote);
        // Computers' emotes carry the profile of this device's user, so the common sound is left
        // out for them as well.
        if (se != Se.CommonChatReceive || message.Profile.UserId != UserId)
            SoundHolder.Play(se);
    }
}
