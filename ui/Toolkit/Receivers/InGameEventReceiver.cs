namespace Ui;

/// <summary>Opens the menu of a running game. To the pieces on the table it lets only keys that were meant for them.</summary>
public sealed class InGameEventReceiver(IModel model, IWindow window, VelkButton menuButton) : IEventReceiver
{
    public UiEventType Receive(IUiEvent uiEvent)
    {
        if (uiEvent is not ZaboControllerUiEvent pressed)
            return UiEventType.Ignore;
        if (!model.IsOperable().CurrentValue)
            return UiEventType.Used;
        if (pressed.Input == UiControlInput.Start)
        {
            menuButton.Select();
            return UiEventType.Used;
        }
        var verdict = Core.Host.Presses.Judge(window.Root);
        if (verdict == Verdict.Counts && InputManager.ModeChangedFrame && !KeymapImage.IsShownAlways(pressed.Input))
        {
            // Whoever pressed sees the focus now.
            Core.Host.Presses.NoteAnswer();
            return UiEventType.Used;
        }
        return verdict == Verdict.TooSoon ? UiEventType.Used : UiEventType.Ignore;
    }

    public void Dispose()
    {
    }
}
