namespace Ui.UiElements;

/// <summary>The layouts of all windows, by the addresses of their element sets.</summary>
public static class Layouts
{
    private static readonly Dictionary<string, Action<SceneObject>> All = new()
    {
        [AlertUiElements.StaticAddress] = AlertLayout.Make,
        [BoxViewUiElements.StaticAddress] = BoxViewLayout.Make,
        [ChatUiElements.StaticAddress] = ChatLayout.Make,
        [ChatMuteUiElements.StaticAddress] = ChatMuteLayout.Make,
        [CommonInGameUiElements.StaticAddress] = InGameLayout.Make,
        [ConnectingUiElements.StaticAddress] = static window => window.BackButton(),
        [ControllerConnectUiElements.StaticAddress] = ControllerConnectLayout.Make,
        [CreateTableUiElements.StaticAddress] = CreateTableLayout.Make,
        [CursorUiElements.StaticAddress] = CursorLayout.Make,
        [EnterCodeUiElements.StaticAddress] = EnterCodeLayout.Make,
        [FriendInviteUiElements.StaticAddress] = static _ => { },
        [GameListUiElements.StaticAddress] = GameListLayout.Make,
        [GameSelectUiElements.StaticAddress] = GameSelectLayout.Make,
        [InGameMenuUiElements.StaticAddress] = InGameMenuLayout.Make,
        [IntroUiElements.StaticAddress] = IntroLayout.Make,
        [KeyboardUiElements.StaticAddress] = KeyboardLayout.Make,
        [LobbyOptionUiElements.StaticAddress] = LobbyOptionLayout.Make,
        [LobbyUiElements.StaticAddress] = LobbyLayout.Make,
        [ManualUiElements.StaticAddress] = ManualLayout.Make,
        [MenuBaseUiElements.StaticAddress] = MenuBaseLayout.Make,
        [MessageDialogUiElements.StaticAddress] = MessageDialogLayout.Make,
        [OnlinePublicMenuUiElements.StaticAddress] = OnlinePublicMenuLayout.Make,
        [OptionsUiElements.StaticAddress] = OptionsLayout.Make,
        [PlayerEditDetailUiElements.StaticAddress] = PlayerEditDetailLayout.Make,
        [PlayerEditUiElements.StaticAddress] = PlayerEditLayout.Make,
        [PublicMatchingUiElements.StaticAddress] = PublicMatchingLayout.Make,
        [TableListUiElements.StaticAddress] = TableListLayout.Make,
        [TextListUiElements.StaticAddress] = TextListLayout.Make,
        [TitleCommonUiElements.StaticAddress] = TitleCommonLayout.Make,
        [TitleHeaderUiElements.StaticAddress] = HeaderLayout.Make,
        [TitleUiElements.StaticAddress] = TitleLayout.Make,
        [UnlockIconUiElements.StaticAddress] = UnlockLayout.MakeIcon,
        [UnlockMedalUiElements.StaticAddress] = UnlockLayout.MakeMedal,
        [UserIconSelectUiElements.StaticAddress] = UserIconSelectLayout.Make,
    };

    public static IEnumerable<string> Addresses => All.Keys;

    public static void Add()
    {
        foreach (var (address, make) in All)
            WindowLayouts.Add(address, make);
    }
}
