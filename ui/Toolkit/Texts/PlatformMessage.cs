/*
 * Chooses message texts by play mode and turns message exceptions into dialog texts.
 */
using Ui.Text;

namespace Ui;

public static class PlatformMessage
{
    /// <summary>Who can be met at the tables of a list.</summary>
    public static string GetInfoFindTableDescription(ICategoryTranslator<UiText> translator, PlayMode playMode)
    {
        // Built before the choice because each supported mode uses it, alone, inside another text
        // or on a second line.
        var online = translator.Get(UiText.InfoFindTableDescriptionOnline, ZaboCore.Version.MatchingVersion());
        return playMode switch
        {
            PlayMode.Online => online,
            PlayMode.Local => translator.Get(UiText.InfoFindTableDescriptionLocalSwitch, online),
            PlayMode.BleMode => $"{translator.Get(UiText.InfoFindTableDescriptionLocalSmartphone)}\n{online}",
            _ => throw new InvalidOperationException($"Unknown {playMode}"),
        };
    }
}

/// <summary>
/// The two enums are matched by name, not by value, so renaming a member in just one of them makes
/// Enum.Parse throw. A value outside the exception's enum throws before that.
/// </summary>
public static class ZaboMessageExceptionExtensions
{
    /// <summary>The dialog text of the same name.</summary>
    public static MessageDialogText ToDialogText(this ZaboMessageException exception) => Enum.IsDefined(exception.Type)
        ? Enum.Parse<MessageDialogText>(exception.Type.ToString())
        : throw new ArgumentOutOfRangeException(nameof(exception), exception.Type, null);
}
