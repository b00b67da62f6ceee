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
        WindowLayouts.Add(CreateTableUiElements.StaticAddress, CreateTableLayout.Make);
        WindowLayouts.Add(CursorUiElements.StaticAddress, CursorLayout.Make);
        WindowLayouts.Add(EnterCodeUiElements.StaticAddress, EnterCodeLayout.Make);
        WindowLayouts.Add(FriendInviteUiElements.StaticAddress, static _ => { });
        WindowLayouts.Add(GameListUiElements.StaticAddress, GameListLayout.Make);
        WindowLayouts.Add(GameSelectUiElements.StaticAddress, GameSelectLayout.Make);
        WindowLayouts.Add(InGameMenuUiElements.StaticAddress, InGameMenuLayout.Make);
        WindowLayouts.Add(IntroUiElements.StaticAddress, IntroLayout.Make);
        WindowLayouts.Add(LobbyOptionUiElements.StaticAddress, LobbyOptionLayout.Make);
        WindowLayouts.Add(LobbyUiElements.StaticAddress, LobbyLayout.Make);
        WindowLayouts.Add(ManualUiElements.StaticAddress, ManualLayout.Make);
        WindowLayouts.Add(MenuBaseUiElements.StaticAddress, MenuBaseLayout.Make);
        WindowLayouts.Add(MessageDialogUiElements.StaticAddress, MessageDialogLayout.Make);
        WindowLayouts.Add(OnlinePublicMenuUiElements.StaticAddress, OnlinePublicMenuLayout.Make);
        WindowLayouts.Add(OptionsUiElements.StaticAddress, OptionsLayout.Make);
        WindowLayouts.Add(PlayerEditDetailUiElements.StaticAddress, PlayerEditDetailLayout.Make);
        WindowLayouts.Add(PlayerEditUiElements.StaticAddress, PlayerEditLayout.Make);
        WindowLayouts.Add(PublicMatchingUiElements.StaticAddress, PublicMatchingLayout.Make);
        WindowLayouts.Add(TableListUiElements.StaticAddress, TableListLayout.Make);
        WindowLayouts.Add(TextListUiElements.StaticAddress, TextListLayout.Make);
        WindowLayouts.Add(TitleCommonUiElements.StaticAddress, TitleCommonLayout.Make);
        WindowLayouts.Add(TitleHeaderUiElements.StaticAddress, HeaderLayout.Make);
        WindowLayouts.Add(TitleUiElements.StaticAddress, TitleLayout.Make);
        WindowLayouts.Add(UnlockIconUiElements.StaticAddress, UnlockLayout.MakeIcon);
        WindowLayouts.Add(UnlockMedalUiElements.StaticAddress, UnlockLayout.MakeMedal);
        WindowLayouts.Add(UserIconSelectUiElements.StaticAddress, UserIconSelectLayout.Make);
    }
}
