/*
 * Maps the names that can be asked for to the code that builds their scene. A caller gets an
 * action from TryFind and runs it with the host and a further text, which samples without inner
 * choices ignore. Names that aren't in All are tried as a GameTitle and lead to GameSample.
 */
using System.Diagnostics.CodeAnalysis;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>Small scenes that show one part of the engine alone, for the step <c>show</c>.</summary>
public static class Sample
{
    /// <summary>By name; each gets what stands behind its name.</summary>
    public static Dictionary<string, Action<GameHost, string>> All { get; } = new()
    {
        ["Text"] = (host, _) => TextSample.Show(host),
        ["Controls"] = (host, _) => ControlSample.Show(host),
        ["Effects"] = (host, _) => EffectSample.Show(host),
        ["Physics"] = (host, _) => PhysicsSample.Show(host),
        ["Input"] = (host, _) => InputSample.Show(host),
        ["Night"] = (host, _) => NightSample.Show(host),
        ["Table"] = (host, _) => new TableSample(host).Run().Detach(),
        ["Guides"] = (host, _) => new GuideSample(host).Run().Detach(),
        ["Strokes"] = (host, _) => StrokeSample.Show(host),
        ["Windows"] = WindowSample.Show,
        ["Options"] = (host, _) => OptionsSample.Show(host),
        ["Menus"] = MenuSample.Show,
        ["Nearby"] = NearbySample.Show,
        ["Lesson"] = LessonSample.Show,
        ["Shelf"] = ShelfSample.Show,
    };

    /// <summary>A sample or a game.</summary>
    public static bool TryFind(string name, [MaybeNullWhen(false)] out Action<GameHost, string> show)
    {
        // The table comes first, so a sample hides a game title of the same name. A miss leaves
        // show null, and it stays null unless the name parses as a title; the null check below is
        // therefore the result.
        if (!All.TryGetValue(name, out show) && Enum.TryParse<GameTitle>(name, out var title))
            show = (host, what) => GameSample.Show(host, title, what);
        return show != null;
    }

    /// <summary>A window on a plain ground.</summary>
    internal static SceneObject Window(GameHost host, string name)
    {
        // The ground and the returned object are both children of the canvas; callers put their
        // content into the latter.
        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        canvas.Cover("Ground").With(new Panel { Radius = 0, Color = Color.Hex("3F7FC4"), LowerColor = Color.Hex("244F93") });
        return canvas.Cover(name);
    }
}
