namespace Ui;

/// <summary>How the parts of a window come and go while it is open. Each movement ends the one before at once.</summary>
public sealed class MenuMovement(IModel model, Func<AnimationUiElements> parts)
{
    private SkipSource running = new();

    /// <summary>The window can be used while its parts are still on their way.</summary>
    public async Task Show()
    {
        var skip = Next();
        using var operable = model.DisableInputsCount.Value > 0 ? model.ReduceDisableInputs() : null;
        await CommonUiAnimation.ShowButtons(parts(), skip);
    }

    public Task Hide()
    {
        var skip = Next();
        return CommonUiAnimation.HideButtons(parts(), skip);
    }

    private SkipToken Next()
    {
        running.Request();
        running = new SkipSource();
        return running.Token;
    }
}
