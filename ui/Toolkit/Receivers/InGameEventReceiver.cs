namespace Ui;

/// <summary>Opens the menu of a running game.</summary>
public sealed class InGameEventReceiver(IModel model, VelkButton menuButton) : IEventReceiver
{
    public UiEventType Receive(IUiEvent uiEvent)
    {
        if (uiEvent is not ZaboControllerUiEvent pressed)
            return UiEventType.Ignore;
        if (!model.Takes(pressed))
            return UiEventType.Used;
        if (pressed.Input != UiControlInput.Start)
            return InputManager.ModeChangedFrame && !KeymapImage.IsShownAlways(pressed.Input) ? UiEventType.Used : UiEventType.Ignore;
        menuButton.Select();
        return UiEventType.Used;
    }

    public void Dispose()
    {
    }
}
