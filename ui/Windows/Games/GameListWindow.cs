/*
 * Lets the player pick a single game from the grid and keeps it in Result. Choose sets Result and
 * closes the window; a press outside, or the Square key, closes it and leaves Result null. The
 * opener reads Result after the close.
 */
namespace Ui.Window;

/// <summary>All games at once, to choose one.</summary>
public sealed class GameListWindow(IModel model, GameTitle defaultTitle) : GameGridWindow(model, defaultTitle)
{
    private readonly IModel model = model;

    /// <summary>None until a game was chosen.</summary>
    public GameTitle? Result { get; private set; }

    protected override (VelkSelectable Back, ActiveTextButtonUiElements? Below) SetUp(
        IWindow window, GameListUiElements ui, ICategoryTranslator<UiText> translator, MenuEventReceiver receiver, GameListElements games)
    {
        ui.MultipleSelect.Root.Active = false;
        ui.WindowBase.RaycastTarget = true;
        var outside = window.Barrier!.SetupButton();
        outside.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        receiver.Set(new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = outside });
        return (outside, null);
    }

    protected override Task Choose(GameTitle game, IWindow window)
    {
        // Has to come before closing, since the opener looks at the result as soon as the window
        // has closed.
        Result = game;
        return window.Close(model);
    }
}
