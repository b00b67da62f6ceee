namespace Ui.Window;

/// <summary>The last messages of the room, without those of muted people.</summary>
internal sealed class ChatLog(UiList<ChatMessageUiElements> list)
{
    private const int Longest = 50;

    private readonly List<DisplayChatMessage> messages = [];

    public void Add(DisplayChatMessage received)
    {
        if (ReceivedChat.Limit(received) is not { } message)
            return;
        messages.Add(message);
        if (messages.Count > Longest)
            messages.RemoveAt(0);
        Update();
    }

    /// <summary>What they have said is gone for good.</summary>
    public void Remove(UserId[] muted)
    {
        messages.RemoveAll(message => muted.Contains(message.Profile.UserId));
        Update();
    }

    /// <summary>Rests on the newest message.</summary>
    private void Update()
    {
        list.Show(messages.Count, (row, index) => row.Set(messages[index]));
        list.View.Stop();
        list.View.Offset = list.View.Farthest;
    }
}
