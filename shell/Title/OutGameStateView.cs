namespace Zabo.Scene;

/// <summary>A screen of the title menu, which comes in, takes an answer, and leaves. It can be shown again.</summary>
public sealed class OutGameStateView
{
    private readonly IWindow window;
    private SkipSource showing = new();

    public OutGameStateView(IWindow window, IOutGameMenuView view)
    {
        (this.window, View) = (window, view);
        CommonUiAnimation.ResetButtons(view.AnimationUiElements);
    }

    public IOutGameMenuView View { get; }

    public void Show(CancellationToken token)
    {
        window.Root.Active = true;
        CommonUiAnimation.ShowButtons(View.AnimationUiElements, showing.Token, token).Detach();
    }

    public Task<IOutGameMenuOperation> WaitInput(CancellationToken token) => View.Operation.FirstAsync(token);

    /// <param name="skip">Nobody sees it go.</param>
    public async Task Hide(bool skip, CancellationToken token)
    {
        if (!skip)
            await Frame.Delay(0.15, token);
        showing.Request();
        showing = new SkipSource();
        await CommonUiAnimation.HideButtons(View.AnimationUiElements, skip ? SkipToken.Always : showing.Token, token);
    }

    public void SetInactive() => window.Root.Active = false;

    public void Close() => window.CloseImmediate();
}

/// <summary>A step on the way through the menu; its window is opened when the step is reached.</summary>
public sealed class OutGameMenuHistory(IOutGameMenuState state)
{
    public IOutGameMenuState State { get; } = state;

    public OutGameStateView? View { get; set; }
}
