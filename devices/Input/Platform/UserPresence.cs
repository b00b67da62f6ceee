/*
 * Turns what the player is doing into one translated line and hands it to the platform. Both entry
 * points give Show a state to compare and a function that composes the text, which Show runs only
 * when the state differs from the one kept in last.
 */
namespace PlatformEvent;

public enum PresenceText
{
    Title,
    InOfflineLobby,
    InLocalLobby,
    InOnlinePrivateLobby,
    InOnlinePublicLobby,
}

/// <summary>The line that tells friends what the player is doing.</summary>
public static class UserPresence
{
    private static object? last;

    public static void InTitle() => Show(PresenceText.Title, texts => texts.GetTranslator<PresenceText>().Get(PresenceText.Title));

    public static void InGame(PlayMode playMode, RoomType roomType, GameTitle gameTitle) => Show((playMode, roomType, gameTitle), texts =>
    {
        var key = playMode switch
        {
            PlayMode.Online when roomType == RoomType.WithAnyone => PresenceText.InOnlinePublicLobby,
            PlayMode.Online => PresenceText.InOnlinePrivateLobby,
            PlayMode.Offline => PresenceText.InOfflineLobby,
            _ => PresenceText.InLocalLobby,
        };
        return texts.GetTranslator<PresenceText>().Get(key, texts.GetTranslator<GameTitle>().Get(gameTitle));
    });

    private static void Show(object state, Func<ITranslator, string> compose)
    {
        // Enum and tuple compare by value though boxed, so a repeat stops here before any text is
        // loaded.
        if (state.Equals(last))
            return;
        last = state;
        PlatformServices.ShowPresence?.Invoke(compose(Static.Repository.Load(Tag<ITranslator>.Type)));
    }
}
