using System.Numerics;

namespace Ui.UiElements;

/// <summary>Five friends on the name of the game, in the room that menus leave free at the left.</summary>
internal static class TitleLayout
{
    private const float FriendStep = 84;

    /// <summary>How high the second friend wears the goggles, as a part of the friend's height.</summary>
    private const float GogglesHeight = 0.65f;

    private static readonly Vector2 FriendSize = new(96, 160);

    public static void Make(SceneObject window)
    {
        var room = AddLogo(window, "Type", "Type Traditional Chinese", "Type Simplified Chinese");
        room.Text("Tagline", 19, Palette.Paper, Build.Middle, new(0, -130), new(430, 30)).Outlined();
        room.Text("Type JA", "ルダロ", 15, Palette.Paper, Build.Middle, new(0, -155), new(120, 20)).Outlined();
        window.VersionText();
    }

    /// <summary>The lettering is the same in all languages; each can have its own picture.</summary>
    public static SceneObject AddLogo(SceneObject window, params string[] letterings)
    {
        var room = window.Cover("Room");
        room.Rect.Fill(right: 320);
        AddFriends(room.Box("Logo", Build.Middle, new(0, 70), new(FriendStep * 4 + FriendSize.X, FriendSize.Y)));
        foreach (var lettering in letterings)
            room.Box(lettering, Build.Middle, new(0, -50), new(450, 131)).Shipped("Title/Name");
        return room;
    }

    private static void AddFriends(SceneObject logo)
    {
        foreach (var (friend, i) in new[] { "A", "B", "C", "D", "E" }.Select((friend, i) => (friend, i)))
            AddFriend(logo, friend, i).Rect.SetPivotWithKeepingPosition(0.5f, 0);
        AddFriend(logo, "F", 1).Rect.SetPivotWithKeepingPosition(0.5f, GogglesHeight);
    }

    private static SceneObject AddFriend(SceneObject logo, string name, int place) =>
        logo.Box(name, default, new(place * FriendStep, 0), FriendSize).Shipped($"Title/{name}");
}
