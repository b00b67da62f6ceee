namespace GameScene.Tumbrix.Window;

/// <summary>All windows of one game, as its table fills and moves them.</summary>
public sealed class TumbrixWindows(Match match, ILobbyModel model, IChatModel chatModel, ComponentAsset components) : GameWindows(model)
{
    public InGameWindow InGame { get; } = new(match, model, chatModel, components);

    public async Task Open(ITransition transition)
    {
        await Preload(InGameUiElements.Address, TumbrixResultUiElements.Address);
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: false, TimeUiElements.CountdownRedNormal);
        InGame.Line.Follow(match).AddTo(this);
    }

    /// <summary>Done when the result can be read; it stays.</summary>
    /// <param name="replay">Shows the last fall once more.</param>
    public Task ShowResult(
        ShowGameResult result, IReadOnlyDictionary<PlayerId, Color> colors, Func<CancellationToken, Task> replay,
        CancellationToken cancellationToken, SkipToken skipToken) => ShowResult(
        match, result.Closed, result.NeedClose, closing => new ResultWindow(Model, match, result.Record, colors, closing, replay), cancellationToken,
        skipToken, InGame.Seats);
}
