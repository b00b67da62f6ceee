namespace GameScene;

/// <summary>The lower left corner belongs to the chat's button, wherever people can write to each other.</summary>
public static class ChatCorner
{
    /// <summary>From both edges.</summary>
    public const float Size = 60;

    /// <summary>What would lie under the button goes out of its way.</summary>
    public static void MakeRoomForChat(this ILobbyModel model, Vector2 way, params ReadOnlySpan<RectTransform> covered)
    {
        if (!model.ChatSystemEnabled)
            return;
        foreach (var rect in covered)
            rect.AnchoredPosition += way;
    }
}
