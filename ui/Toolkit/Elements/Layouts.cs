/*
 * Pairs each window's address with the method that fills its root object, and passes the pairs to
 * WindowLayouts. The table is filled when the class is initialized, but nothing is registered
 * until Add runs. A layout creates named objects and the element set of the same address looks
 * them up by name, so an entry has to join a set to the layout that was written for it.
 */
namespace Ui.UiElements;

/// <summary>The layouts of all windows, by the addresses of their element sets.</summary>
public static class Layouts
{
    /// <summary>
    /// Keys are read from the sets' own Address, so a changed address needs no edit here. Entries
    /// are assigned by index: if two sets had the same address, the later one would replace the
    /// earlier without an exception. An entry that builds nothing still puts its address in
    /// Addresses.
    /// </summary>
    private static readonly Dictionary<string, Action<SceneObject>> All = new()
    {
        [AlertUiElements.Address] = AlertLayout.Make,
        [BoxViewUiElements.Address] = BoxViewLayout.Make,
        [ChatUiElements.Address] = ChatLayout.Make,
        [ChatMuteUiElements.Address] = ChatMuteLayout.Make,
        [CommonInGameUiElements.Address] = InGameLayout.Make,
        [ConnectingUiElements.Address] = static window => window.BackButton(),
        [ControllerConnectUiElements.Address] = ControllerConnectLayout.Make,
        [CreateTableUiElements.Address] = CreateTableLayout.Make,
        [CursorUiElements.Address] = CursorLayout.Make,
        [EnterCodeUiElements.Address] = EnterCodeLayout.Make,
        [FriendInviteUiElements.Address] = static _ => { },
        [GameListUiElements.Address] = GameListLayout.Make,
        [GameSelectUiElements.Address] = GameSelectLayout.Make,
        [InGameMenuUiElements.Address] = InGameMenuLayout.Make,
        [IntroUiElements.Address] = IntroLayout.Make,
        [KeyboardUiElements.Address] = KeyboardLayout.Make,
        [LobbyOptionUiElements.Address] = LobbyOptionLayout.Make,
        [LobbyUiElements.Address] = LobbyLayout.Make,
        [ManualUiElements.Address] = ManualLayout.Make,
        [MenuBaseUiElements.Address] = MenuBaseLayout.Make,
        [MessageDialogUiElements.Address] = MessageDialogLayout.Make,
        [OnlinePublicMenuUiElements.Address] = OnlinePublicMenuLayout.Make,
        [OptionsUiElements.Address] = OptionsLayout.Make,
        [PlayerEditDetailUiElements.Address] = PlayerEditDetailLayout.Make,
        [PlayerEditUiElements.Address] = PlayerEditLayout.Make,
        [PublicMatchingUiElements.Address] = PublicMatchingLayout.Make,
        [TableListUiElements.Address] = TableListLayout.Make,
        [TextListUiElements.Address] = TextListLayout.Make,
        [TitleCommonUiElements.Address] = TitleCommonLayout.Make,
        [TitleHeaderUiElements.Address] = HeaderLayout.Make,
        [TitleUiElements.Address] = TitleLayout.Make,
        [UnlockIconUiElements.Address] = UnlockLayout.MakeIcon,
        [UnlockMedalUiElements.Address] = UnlockLayout.MakeMedal,
        [UserIconSelectUiElements.Address] = UserIconSelectLayout.Make,
    };

    /// <summary>
    /// Reads the keys straight from the table, so it can be used before Add and registers nothing.
    /// </summary>
    public static IEnumerable<string> Addresses => All.Keys;

    public static void Add()
    {
        foreach (var (address, make) in All)
            WindowLayouts.Add(address, make);
    }
}
