namespace Ui.Window;

/// <summary>The room's code on a button, with an eye that tells what a press does.</summary>
public static class RoomCode
{
    private const string Hidden = "******";

    public static void UpdateCodeText(
        ILobbyModel model, TextButtonUiElements button, VelkImage visible, VelkImage invisible, ICategoryTranslator<UiText> translator)
    {
        var isShown = RoomIdVisibility.Show;
        button.Text = translator.Get(UiText.RoomId, isShown ? $"{model.RoomId}" : Hidden);
        visible.SetActive(!isShown);
        invisible.SetActive(isShown);
    }
}
