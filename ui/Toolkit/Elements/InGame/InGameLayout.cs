using System.Numerics;

namespace Ui.UiElements;

/// <summary>The upper right corner of every game, and the banner that flies through the middle when a turn begins.</summary>
internal static class InGameLayout
{
    private static readonly Vector2 Corner = new(1, 1);
    private static readonly Vector2 PillSize = new(104, 35);

    public static void Make(SceneObject window)
    {
        AddRound(window);
        AddTime(window);
        AddPause(window);
        AddAttention(window);
        AddYourTurn(window);
        AddOthersAsked(window);
    }

    /// <summary>Its plate goes on below the pause button, so that both are one.</summary>
    private static void AddRound(SceneObject window)
    {
        var round = window.Box("Round", Corner, new(-50, -11), PillSize).Centered();
        round.Cover("Plate").With(Build.Paper()).Rect.Fill(right: -39);
        round.Text("Title", 12.5f, Palette.Quiet, new(0, 0.5f), new(12, 0), new(46, 20), HorizontalAlignment.Right);
        round.Text("Current", 17, Palette.Ink, new(0, 0.5f), new(60, 0.5f), new(22, 24), HorizontalAlignment.Right);
        round.Text("Total", 13, Palette.Quiet, new(0, 0.5f), new(82, 0), new(20, 20), HorizontalAlignment.Left);
        round.Text("Current Only", 17, Palette.Ink, new(0, 0.5f), new(64, 0.5f), new(30, 24));
    }

    /// <summary>Dark, because the time of one's own turn is yellow. Without rounds it takes their place.</summary>
    private static void AddTime(SceneObject window)
    {
        var time = window.Box("Time", Corner, new(-162, -11), PillSize).Centered().With(Build.Plate(Palette.Ink));
        time.Ring("Active", PillSize.Y / 2);
        time.Text("Title", 12.5f, Palette.Paper, new(0, 0.5f), new(13, 0), new(38, 20), HorizontalAlignment.Left);
        time.Text("Current", 19, Palette.Paper, new(1, 0.5f), new(-12, 0.5f), new(38, 28), HorizontalAlignment.Right)
            .Get<Label>()!.OutlineColor = Palette.Paper;
    }

    private static void AddPause(SceneObject window)
    {
        var pause = window.Box("Pause", Corner, new(-11, -11), new(35)).With(Build.Flat(Palette.Paper)).ForEverybody();
        pause.SignButton("Button", Signs.Menu, ButtonLook.Dark, Build.Middle, default, 26);
        pause.WithKey();
    }

    /// <summary>Hangs below the pause button.</summary>
    private static void AddAttention(SceneObject window) =>
        window.HelpBalloon("Attention", Corner, new(-11, -57), new(210, 60), new(0.91f, 1), 180, 15, VerticalAlignment.Top);

    /// <summary>In the place where most tables say whose turn it is: there it covers nothing that anybody needs.</summary>
    private static void AddOthersAsked(SceneObject window)
    {
        var line = window.Cover("Others Asked");
        line.Box("Pill", new(0.5f, 1), new(0, -11), new(236, 35)).With(Build.Plate(Palette.Ink))
            .Text("Text", 15, Palette.Paper, Build.Middle, default, new(214, 31)).Wrapped(VerticalAlignment.Middle);
        line.Hidden();
    }

    private static void AddYourTurn(SceneObject window)
    {
        var turn = window.Box("Your Turn", Build.Middle, new(0, 40), new(400, 66))
            .With(new Panel { Color = Palette.Orange.Upper, LowerColor = Palette.Orange.Lower, ShadowDrop = 4, ShadowBlur = 9 });
        turn.Text("Text", 28, Palette.Paper, Build.Middle, default, new(290, 44));
        turn.Avatar("Avatar", new(0, 0.5f), new(8, 0), 50);
        turn.Indicator(new(0.5f, 0), new(0, 5));
    }
}
