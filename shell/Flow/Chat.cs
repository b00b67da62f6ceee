using UiModel;

namespace Zabo.Scene;

/// <summary>The one chat window of a room. It stays open from the lobby into every game and back.</summary>
public sealed class Chat : DisposableDisposer
{
    private Window<ChatWindow>? window;

    public async Task Load(LobbyModel model, ReadOnlyReactiveProperty<GameTitleInfo> selectingInfo, CancellationToken token) =>
        window = await model.OpenWhenPossible(new ChatWindow(model, selectingInfo), WindowLayer.Chat, token);

    public void GameStart() => window?.View.GameStart();
}
