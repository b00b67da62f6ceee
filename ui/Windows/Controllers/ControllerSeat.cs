using Ludaro.Ui.Pieces;

namespace Ui.Window;

public enum ControllerState
{
    /// <summary>Nobody is here, or the button that took the seat is still held.</summary>
    Registered,

    Waiting,

    /// <summary>Holds the button to begin.</summary>
    Pressing,
}

/// <summary>A player's place, and the controller that has taken it.</summary>
internal sealed class ControllerSeat : DisposableDisposer
{
    private const float LightPlate = 80;

    private readonly ReactiveProperty<ControllerState> state = new(ControllerState.Registered);

    public ReactiveProperty<ControllerId?> Controller { get; } = new(null);

    public static Controller? Find(ControllerId? id) =>
        InputManager.Controllers.CurrentValue.FirstOrDefault(controller => controller.ControllerId == id);

    /// <summary>Looks at the button once a frame; true while it is held to begin.</summary>
    public bool IsHolding()
    {
        state.Value = Find(Controller.Value) switch
        {
            null => ControllerState.Registered,
            { InGame.SubmitPressing: false } => ControllerState.Waiting,
            _ when state.Value == ControllerState.Registered => ControllerState.Registered,
            _ => ControllerState.Pressing,
        };
        return state.Value == ControllerState.Pressing;
    }

    public void Leave()
    {
        SoundHolder.Play(Se.CommonGamepadDisconnected);
        Controller.Value = null;
    }

    /// <summary>Shows the seat from now on.</summary>
    public void ShowIn(ControllerConnectUiElements.ItemUiElements item)
    {
        Controller.Subscribe(id =>
        {
            (item.Connected.Root.Active, item.Disconnected.Root.Active) = (id != null, id == null);
            if (Find(id) is not { } controller)
                return;
            controller.Vibration();
            ShowDevice(item.Connected, controller.Type);
        }).AddTo(this);
        state.Subscribe(now =>
        {
            if (now == ControllerState.Pressing)
                SoundHolder.Play(Se.CommonGamepadPing);
            item.Connected.IconRoot.Transform.LocalScale = new(now == ControllerState.Pressing ? 1.2f : 1);
        }).AddTo(this);
    }

    private static void ShowDevice(ControllerConnectUiElements.ItemConnectedUiElements ui, InputGamepadType type)
    {
        var isKeyboard = type == InputGamepadType.Keyboard;
        ui.Keymap.Set(UiControlInput.Cancel, isKeyboard ? InputModeKeymap.Keyboard : InputModeKeymap.Gamepad, type);
        (ui.IconKeyboard.Active, ui.IconGamepad.Active) = (isKeyboard, !isKeyboard);

        // White can't be seen on yellow.
        var plate = ui.PlayerColor.Color;
        var isLight = ColorUtility.Rgb2Lab(plate.R, plate.G, plate.B)[0] > LightPlate;
        foreach (var icon in new[] { ui.IconKeyboard, ui.IconGamepad })
            icon.Get<VelkImage>()!.Color = isLight ? Palette.Ink : Palette.Paper;
    }
}
