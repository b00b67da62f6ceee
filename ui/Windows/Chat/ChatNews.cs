namespace Ui.Window;

/// <summary>Calls players to what the chat hides: to new texts while its log isn't seen, and to their turn while it lies over the table.</summary>
internal static class ChatNews
{
    /// <param name="mode">Only the main chat shows the log.</param>
    public static void Follow(ILobbyModel model, ReadOnlyReactiveProperty<ChatMode> mode, ChatUiElements ui, IDisposer disposer)
    {
        var hasNews = new ReactiveProperty<bool>(false);
        model.Chat.Where(said => !said.Self && said.Body is TextChatBody).Subscribe(_ => hasNews.Value = true).AddTo(disposer);
        model.WindowOpen.CombineLatest(mode, hasNews, ValueTuple.Create).Subscribe(now =>
        {
            var (isOpen, shown, isNew) = now;
            (ui.TriggerNewBadge.Active, ui.Mini.NewBadge.Active) = (isNew && !isOpen, isNew);
            if (isOpen && shown == ChatMode.Main)
                hasNews.Value = false;
        }).AddTo(disposer);
        model.IsAwaited.Subscribe(isAwaited => ui.YourTurn.SetActive(isAwaited)).AddTo(disposer);
    }
}
