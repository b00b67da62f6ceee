namespace Ui.UiElements;

/// <summary>The layouts of all windows, by the addresses of their element sets.</summary>
public static class Layouts
{
    public static void Add()
    {
        WindowLayouts.Add(AlertUiElements.StaticAddress, AlertLayout.Make);
        WindowLayouts.Add(BoxViewUiElements.StaticAddress, BoxViewLayout.Make);
        WindowLayouts.Add(ChatUiElements.StaticAddress, ChatLayout.Make);
        WindowLayouts.Add(ChatMuteUiElements.StaticAddress, ChatMuteLayout.Make);
        WindowLayouts.Add(CommonInGameUiElements.StaticAddress, InGameLayout.Make);
        WindowLayouts.Add(ControllerConnectUiElements.StaticAddress, ControllerConnectLayout.Make);
        WindowLayouts.Add(CursorUiElements.StaticAddress, CursorLayout.Make);
        WindowLayouts.Add(FriendInviteUiElements.StaticAddress, static _ => { });
        WindowLayouts.Add(GameListUiElements.StaticAddress, GameListLayout.Make);
        WindowLayouts.Add(GameSelectUiElements.StaticAddress, GameSelectLayout.Make);
        WindowLayouts.Add(InGameMenuUiElements.StaticAddress, InGameMenuLayout.Make);
        WindowLayouts.Add(IntroUiElements.StaticAddress, IntroLayout.Make);
        WindowLayouts.Add(LobbyOptionUiElements.StaticAddress, LobbyOptionLayout.Make);
        WindowLayouts.Add(LobbyUiElements.StaticAddress, LobbyLayout.Make);
        WindowLayouts.Add(ManualUiElements.StaticAddress, ManualLayout.Make);
    }
}
