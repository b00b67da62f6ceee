namespace Ui.Window;

/// <summary>
/// Leads the focus between the seats on the left and the menu on the right. Buttons at the seats show by themselves that they have it,
/// in place of the cursor.
/// </summary>
internal sealed class LobbyFocus : DisposableDisposer
{
    private const int HowToPlay = 1;
    private const int Start = 4;

    private readonly VerticalSelector menu;
    private readonly HorizontalSelector sides = new([]);
    private bool? wasHost;
    private GridSelector? lastGrid;

    public LobbyFocus(ILobbyModel model, IWindow window, LobbyUiElements ui, SeatList seats)
    {
        menu = new VerticalSelector(
            [ui.Code.Button, ui.HowToPlay.Button, ui.Invite.Button, ui.Option.Button, ui.Start.Button],
            model.IsHost.CurrentValue ? Start : HowToPlay, DirectionalSelectorOption.None);
        Receiver = new MenuEventReceiver(model, window);
        model.IsHost.CombineLatest(seats.Selector, (isHost, grid) => (isHost, grid)).Subscribe(now => Lead(now.isHost, now.grid)).AddTo(this);
        Receiver.Set(sides, ui.Leave.Button);
        Receiver.AddTo(this);
        IActiveButtonUiElements[] fixedButtons = [ui.AddNpcButton, ui.RemoveNpcButton];
        seats.Buttons.CombineLatest(Receiver.Selecting, (buttons, focused) => (buttons, focused)).Subscribe(now =>
        {
            IActiveButtonUiElements[] buttons = [.. now.buttons, .. fixedButtons];
            foreach (var button in buttons)
                button.Active = button.Button == now.focused;
            Receiver.ShowCursorWithAnimation.Value = !Array.Exists(buttons, button => button.Active);
        }).AddTo(this);
    }

    public MenuEventReceiver Receiver { get; }

    /// <summary>Only the host has something to do at the seats. Whoever becomes host or ceases to be it goes on in the menu.</summary>
    private void Lead(bool isHost, GridSelector? grid)
    {
        IVelkUi[] children = isHost && grid != null ? [grid, menu] : [menu];
        sides.Set(children, isHost == wasHost ? null : children.Length - 1);
        wasHost = isHost;
        if (lastGrid != null && lastGrid != grid)
            sides.Disposer.Remove(lastGrid);
        lastGrid = grid;
        menu.SelectUp(null, menu.SelectingIndex.CurrentValue, continuous: false);
    }
}
