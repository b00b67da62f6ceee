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
        var everybodys = KeymapImage.FindForEverybody(pressed.Input);

        // While nobody is asked there is no focus that could be shown.
        var byFocus = everybodys == null && !KeymapImage.IsShownAlways(pressed.Input) && AskedPlayers.Current is not { Players.CurrentValue.Count: 0 };
        switch (Core.Host.Presses.Judge(everybodys ?? window.Root, byFocus: byFocus))
        {
            case Verdict.TooSoon:
                return UiEventType.Used;
            case Verdict.WakesFocus when IsClear(pressed.Input):
                return UiEventType.Ignore;
            case Verdict.WakesFocus:
                Core.Host.Presses.NoteAnswer();
                return UiEventType.Used;
            default:
                return UiEventType.Ignore;
        }
    }

    public void Dispose()
    {
    }

    /// <summary>The question at the table takes the key itself.</summary>
    private static bool IsClear(UiControlInput input) =>
        WindowManager.Instance.Windows.CurrentValue.Any(open => open.Receiver is MenuEventReceiver menu && menu.IsClear(input));
}
