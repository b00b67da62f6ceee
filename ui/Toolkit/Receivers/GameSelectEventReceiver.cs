/*
 * Turns Square and R3 into selecting the game list button and the info button, and answers Ignore
 * for other inputs.
 */
using Ui.UiElements;

namespace Ui;

/// <summary>Two keys of the shelf of games; all others go to the windows below.</summary>
public sealed class GameSelectEventReceiver(IModel model, GameSelectUiElements elements) : IEventReceiver
{
    public UiEventType Receive(IUiEvent uiEvent)
    {
        if (uiEvent is not ZaboControllerUiEvent pressed)
            return UiEventType.Ignore;
        // Comes before the key is looked at, so a model that isn't operable uses up even unmapped
        // controller keys.
        if (!model.IsOperable().CurrentValue)
            return UiEventType.Used;
        var button = pressed.Input switch
        {
            UiControlInput.Square => elements.GameListIcon.Button,
            UiControlInput.R3 => elements.Info.Button,
            _ => null,
        };
        button?.Select();
        return button == null ? UiEventType.Ignore : UiEventType.Used;
    }

    public void Dispose()
    {
    }
}
