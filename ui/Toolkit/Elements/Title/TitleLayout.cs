using System.Numerics;

namespace Ui.UiElements;

/// <summary>Five friends on the name of the game, in the room that menus leave free at the left.</summary>
internal static class TitleLayout
{
    private const int Friends = 5;
    private const float FriendStep = 84;

    /// <summary>How high the second friend wears the goggles, as a part of the friend's height.</summary>
    private const float GogglesHeight = 0.65f;

    private static readonly Vector2 FriendSize = new(96, 160);
    private static readonly Color Shadow = new(0.1f, 0.04f, 0.01f, 0.6f);

    public static void Make(SceneObject window)
    {
        // The room around the lamp is dim.
        window.Cover("Dusk", -2000).With(Build.Flat(Shadow.WithAlpha(0.34f), 0));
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
        AddLight(room);
        AddFriends(room.Box("Logo", Build.Middle, new(0, 70), new(FriendStep * 4 + FriendSize.X, FriendSize.Y)));
        foreach (var lettering in letterings)
            room.Box(lettering, Build.Middle, new(0, -50), new(450, 131)).Shipped("Title/Name");
        return room;
    }

    /// <summary>A lamp shines on the friends, and all of them throw a shadow.</summary>
    private static void AddLight(SceneObject room)
    {
        AddGlow("Lamp", new(0, 40), new(330, 200), new Color(1, 0.8f, 0.5f, 0.55f), 150);
        AddGlow("Middle of the lamp", new(0, 40), new(200, 110), new Color(1, 0.93f, 0.75f, 0.5f), 110);
        for (var i = 0; i < Friends; i++)
            AddGlow($"Shadow {i}", new((i - Friends / 2) * FriendStep + 12, -8), new(66, 12), Shadow, 14);
        AddGlow("Shadow of the name", new(6, -62), new(404, 88), Shadow, 20);

        void AddGlow(string name, Vector2 at, Vector2 size, Color color, float blur) => room.Box(name, Build.Middle, at, size)
            .With(new Panel { Hollow = true, ShadowColor = color, ShadowBlur = blur, ShadowDrop = 0.01f });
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
