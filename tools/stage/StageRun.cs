/*
 * Drives the whole program through scripted steps, with virtual input in place of a person. Run
 * splits each line into a word and its rest, and Do looks the word up in the table of steps. The
 * first word that isn't a setting opens the program; settings such as size and language can stand
 * before it. Steps let time pass only through Frames, which also raises whatever exception the
 * program's loop has reported. Controls and pieces are found by name in the scene, and pointers
 * are sent to their places on the screen.
 */
using System.Globalization;
using System.Numerics;
using Ludaro.App;
using Ludaro.Engine;
using Ludaro.Stage.Samples;
using SDL;
using VelkCore;
using VelkCore.Repository;

namespace Ludaro.Stage;

/// <summary>Runs the real program and does with it what a text says, one step a line.</summary>
public sealed partial class StageRun : IDisposable
{
    /// <summary>
    /// Names used by "key", "pad", "press" and "release". On a pad, Submit and Enter are the same
    /// button, and so are Cancel and Escape; only the keys tell them apart.
    /// </summary>
    private static readonly Dictionary<string, (Key Key, PadButton Button)> Inputs = new()
    {
        ["Submit"] = (Key.Z, PadButton.South),
        ["Cancel"] = (Key.X, PadButton.East),
        ["Enter"] = (Key.Enter, PadButton.South),
        ["Escape"] = (Key.Escape, PadButton.East),
        ["Triangle"] = (Key.S, PadButton.North),
        ["Square"] = (Key.A, PadButton.West),
        ["Up"] = (Key.Up, PadButton.Up),
        ["Right"] = (Key.Right, PadButton.Right),
        ["Down"] = (Key.Down, PadButton.Down),
        ["Left"] = (Key.Left, PadButton.Left),
        ["R1"] = (Key.W, PadButton.RightShoulder),
        ["L1"] = (Key.Q, PadButton.LeftShoulder),
        ["Menu"] = (Key.E, PadButton.Start),
        ["Stick"] = (Key.D, PadButton.LeftStick),
    };

    /// <summary>While nothing is drawn, no frame waits for the clock: each counts as so long. Sums of this are exact, so that all goes alike.</summary>
    private const double SecondsUnseen = 1.0 / 64;

    private readonly string folder;
    /// <summary>
    /// A fresh folder for each run, so that no saved data of an earlier one has an effect. Dispose
    /// deletes it.
    /// </summary>
    private readonly DirectoryInfo saves = Directory.CreateTempSubdirectory("ludaro-stage-");
    /// <summary>
    /// Initializers run from top to bottom, so the virtual screen exists before the host and the
    /// window are made. Dispose takes it away after both.
    /// </summary>
    private readonly VirtualScreen screen = new();
    /// <summary>
    /// The fixed seed gives each run the same random numbers.
    /// </summary>
    private readonly GameHost host = Start.CreateHost(new Random(1));
    private readonly SdlWindow window;
    private readonly VirtualHands hands;
    private readonly Dictionary<int, VirtualPad> pads = [];
    private readonly Dictionary<string, Action<string>> steps;
    /// <summary>
    /// Set from the loop when something in the program throws, and raised as a StageException by
    /// Frames.
    /// </summary>
    private Exception? failure;
    private FilmRecorder? film;
    /// <summary>
    /// Turns true with the first step that isn't a setting and stays so, even over several calls of
    /// Run.
    /// </summary>
    private bool isOpen;

    public StageRun(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
        window = new SdlWindow(host, new WindowOptions("Ludaro") { VerticalSync = false });
        hands = new VirtualHands(host);
        // Keeps the first exception, as later ones may only follow from it.
        host.Loop.Failed = thrown => failure ??= thrown;
        // The words a text can use. The steps "show" and "enter" do nothing here, because Open has
        // done their work by then. A new word that may stand before the start must be named in Do
        // as well.
        steps = new()
        {
            ["size"] = Resize,
            ["notch"] = CoverEdges,
            ["language"] = SetLanguage,
            ["quality"] = name => host.Renderer!.Quality = (RenderQuality)(typeof(RenderQuality).GetProperty(name)
                ?? throw new StageException($"there is no quality '{name}'")).GetValue(null)!,
            ["show"] = _ => { },
            ["enter"] = _ => { },
            ["window"] = name => WaitFor(() => FindActive(name) != null, $"no window '{name}' has opened"),
            ["click"] = Click,
            ["scroll"] = Scroll,
            ["touch"] = Touch,
            ["key"] = name => Tap(name, down => hands.Key(CodeOf(name), down)),
            ["pad"] = PressPad,
            ["plug"] = PlugPad,
            ["unplug"] = UnplugPad,
            ["press"] = Hold,
            ["move"] = MoveHeld,
            ["release"] = Release,
            ["type"] = hands.Type,
            ["speed"] = factor => host.Loop.Time.Scale = Number(factor),
            ["wait"] = seconds => Wait(Number(seconds)),
            ["picture"] = TakePicture,
            ["draw"] = what => host.Loop.WaitsForWorkers = !(window.Draws = what != "off"),
            ["film"] = _ => (film, window.Draws, host.Loop.WaitsForWorkers) = (new FilmRecorder(host, window), true, true),
            ["cut"] = SaveFilm,
        };
    }

    public GameHost Host => host;

    /// <summary>How many seconds a step waits for something to appear.</summary>
    public double Patience { get; set; } = 90;

    public SdlWindow Window => window;

    public VirtualHands Hands => hands;

    /// <summary>Stops at the first step that fails, with a <see cref="StageException"/> that names it.</summary>
    public void Run(IEnumerable<string> lines)
    {
        // Empty lines and remarks count too, so that the number in a message is that of the line
        // in the text.
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            // Everything from the first # on is a remark, even inside quotes.
            var step = line.Split('#')[0].Trim();
            if (step.Length == 0)
                continue;
            // "click Paper" becomes "click" and "Paper"; a word alone gets an empty rest.
            var (word, rest) = step.Split(' ', 2) is [var first, var others] ? (first, others.Trim()) : (step, "");
            try
            {
                Do(word, rest);
            }
            catch (Exception thrown) when (thrown is StageException or FormatException or ObjectPathException)
            {
                // Only these three kinds get the line's number; other exceptions pass through as
                // they are.
                throw new StageException($"line {number}, '{step}': {thrown.Message}");
            }
        }
    }

    public void Dispose()
    {
        // Writes still under way get up to 5 seconds first, since their folder is deleted at the
        // end. Pads and window go before the host.
        PendingWrites.Finish(TimeSpan.FromSeconds(5));
        foreach (var pad in pads.Values)
            pad.Dispose();
        window.Dispose();
        host.Dispose();
        screen.Dispose();
        saves.Delete(recursive: true);
    }

    /// <summary>
    /// Always with a point for decimals, whatever the computer's own settings.
    /// </summary>
    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    private static SDL_Scancode CodeOf(string name) => SdlKeys.CodeOf(InputOf(name).Key);

    private static (Key Key, PadButton Button) InputOf(string name) => Inputs.TryGetValue(name, out var input)
        ? input
        : throw new StageException($"there is no input '{name}', only {string.Join(", ", Inputs.Keys)}");

    private void Do(string word, string rest)
    {
        if (!steps.TryGetValue(word, out var step))
            throw new StageException($"there is no step '{word}', only {string.Join(", ", steps.Keys)}");
        // "size 800 600" leaves the program closed; a "click" after it opens the program at its
        // title and is then carried out below like any other step.
        if (!isOpen && word is not ("size" or "notch" or "language" or "quality" or "draw"))
        {
            // What stands before belongs to the start of the program.
            isOpen = true;
            Open(word, rest);
        }
        else if (word is "show" or "enter")
        {
            throw new StageException("a file shows one thing, at its beginning");
        }
        step(rest);
        Frames(1);
    }

    /// <summary>The program itself, from its title or from a table on, or one of the small scenes.</summary>
    private void Open(string word, string rest)
    {
        var parts = rest.Split(' ', 2);
        // Set before anything opens, so the program finds and leaves its saved data in the
        // temporary folder.
        LocalFile.SaveDataDirectoryPath = saves.FullName;
        // Only "enter" reads an entrance from its rest. Any other word but "show" starts with
        // none, at the title.
        if (word != "show")
            Start.Open(host, word == "enter" ? Entrance.Read(rest) : null);
        else if (Sample.TryFind(parts[0], out var show))
            host.Loop.Do(() => show(host, parts.Length > 1 ? parts[1] : ""));
        else
            throw new StageException($"there is nothing to show named '{rest}', only {string.Join(", ", Sample.All.Keys)} and games");
    }

    public void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // A film takes the frames for itself. Without film or drawing each frame counts as
            // 1/64 second, so 64 of them make one.
            if (film != null)
                film.Step();
            else if (window.Draws)
                window.Step();
            else
                window.Step(SecondsUnseen);
            // Looked at after each frame, so the step during which the program failed is the one
            // that Run names.
            if (failure != null)
                throw new StageException($"the program failed: {failure}");
        }
    }

    private void Wait(double seconds)
    {
        var end = host.Loop.Time.Elapsed + seconds;
        // Goes by Elapsed, while WaitFor goes by RealElapsed. A time of zero or less runs no
        // frame.
        while (host.Loop.Time.Elapsed < end)
            Frames(1);
    }

    private void WaitFor(Func<bool> condition, string otherwise)
    {
        var end = host.Loop.Time.RealElapsed + Patience;
        // Tested before the first frame, so a condition that holds already costs no time.
        while (!condition())
        {
            if (host.Loop.Time.RealElapsed > end)
                throw new StageException($"{otherwise} within {Patience} seconds");
            Frames(1);
        }
    }

    private void Resize(string size)
    {
        var parts = size.Split(' ');
        var wanted = new Vector2(Number(parts[0]), Number(parts[1]));
        window.Resize((int)wanted.X, (int)wanted.Y);
        // Compared with the numbers as written, so the size must be given in whole pixels.
        WaitFor(() => host.Screen.Size == wanted, $"the window does not become {size}");
    }

    /// <summary>As if the device covered so much of the picture: at its top, and at both sides.</summary>
    private void CoverEdges(string pixels)
    {
        // "40 20" on 800 by 600 leaves an area from 20,0 that is 760 by 560. A single number
        // covers the top only. It goes by the present screen, so "size" belongs before "notch".
        var (top, sides) = pixels.Split(' ') is [var high, var wide] ? (Number(high), Number(wide)) : (Number(pixels), 0);
        host.Screen.SafeArea = (new Vector2(sides, 0), host.Screen.Size - new Vector2(2 * sides, top));
    }

    /// <summary>The uppermost active object with this path or, in quotes, with this text.</summary>
    private SceneObject? FindActive(string path) => host.Scene.Register.Canvases
        .OrderBy(canvas => canvas.Order)
        .SelectMany(canvas => path.StartsWith('"') ? LabelsBelow(canvas.Object, Plain(path.Trim('"'))) : canvas.Object.FindAll(path))
        .LastOrDefault(item => item.ActiveInTree);

    /// <summary>
    /// The whole text must match, not a part. Children come before the item itself, and FindActive
    /// takes the last active one, so on equal texts the outer label wins over those inside it.
    /// </summary>
    private static IEnumerable<SceneObject> LabelsBelow(SceneObject item, string text) =>
        item.Children.SelectMany(child => LabelsBelow(child, text)).Concat(item.Get<Label>() is { } label && Plain(label.Text) == text ? [item] : []);

    /// <summary>Without the marks that keep words in one line.</summary>
    private static string Plain(string text) => text.Replace("\u2060", "");

    /// <summary>Turns the wheel over a control: down for more than zero.</summary>
    private void Scroll(string rest)
    {
        var parts = rest.Split(' ', 2);
        hands.Move(MiddleOf(parts[1]).At);
        // The pointer has to be over the control for a frame before the wheel turns.
        Frames(1);
        hands.Turn(-Number(parts[0]));
        Frames(2);
    }

    private (RectTransform Rect, Vector2 At) MiddleOf(string path)
    {
        WaitFor(() => FindActive(path) != null, $"there is no control '{path}'");
        Frames(2);
        // Looked up once more after the two frames, so the place is where the control stands now,
        // not where it first appeared.
        var rect = FindActive(path)!.Rect;
        return (rect, PixelOf(rect, new Vector2(0.5f)));
    }

    private static Vector2 PixelOf(RectTransform rect, Vector2 point)
    {
        // The point is a share of the rectangle: with its corner at -50,-20 and a size of 100 by
        // 40, 0.5,0.5 is 0,0 in its own space. ToWorld then gives the pixel.
        var place = rect.ToWorld(new Vector3(rect.Corner + rect.Size * point, 0));
        return new Vector2(place.X, place.Y);
    }

    private void Click(string path)
    {
        // Called for its waiting: the control must be there before it makes sense to ask what
        // covers it.
        MiddleOf(path);
        if (FindCover(path) is { } cover)
        {
            WaitFor(() => FindCover(path) == null, $"a pointer at its middle, which hits {cover}, doesn't reach it");

            // Nobody means what has just come in.
            Wait(1);
        }
        // The place is read again, since the control may have moved while something covered it.
        Press(MiddleOf(path).At);
    }

    /// <summary>What a pointer at the middle of a control hits in its place.</summary>
    private string? FindCover(string path)
    {
        // Null means that the pointer gets through. A control that isn't active counts as covered,
        // by "nothing".
        if (FindActive(path)?.Rect is not { } rect)
            return "nothing";
        var hit = host.Ui.HitAt(PixelOf(rect, new Vector2(0.5f)));
        // Compares the nearest clickable objects above both, so hitting a label inside a button
        // counts as hitting the button.
        return hit?.GetAbove<IPointerClick>() is Component target && rect.Object.GetAbove<IPointerClick>() == target
            ? null
            : hit?.FullPath ?? "nothing";
    }

    private void Touch(string name)
    {
        WaitFor(() => FindPiece(name) != null, $"there is no piece '{name}'");
        Press(PixelOf(FindPiece(name)!));
    }

    /// <summary>
    /// Controls have a RectTransform, so leaving those out finds only what stands in the scene
    /// itself.
    /// </summary>
    private SceneObject? FindPiece(string name) =>
        host.Scene.Root.FindAll(name).Find(item => item.ActiveInTree && item.Transform is not RectTransform);

    /// <summary>A little above the place where the piece stands.</summary>
    private Vector2 PixelOf(SceneObject piece) =>
        host.Scene.MainCamera!.WorldToScreen(piece.Transform.Position + new Vector3(0, 0.05f, 0));

    private void Press(Vector2 at)
    {
        hands.Move(at);
        // One frame over the place before the press, then three held down, so the program sees
        // each state by itself.
        Frames(1);
        hands.Press(at, true);
        Frames(3);
        hands.Press(at, false);
        Frames(1);
    }

    private void Tap(string name, Action<bool> press)
    {
        // An unknown name throws here, before anything is pressed.
        _ = InputOf(name);
        press(true);

        // Not longer: on a busy machine a held direction would go on.
        Frames(1);
        press(false);
        Frames(1);
    }

    private void PressPad(string rest)
    {
        var parts = rest.Split(' ');
        // Fetched before the tap, because the first use plugs the pad in and lets frames pass.
        var pad = PadOf(int.Parse(parts[0], CultureInfo.InvariantCulture));
        Tap(parts[1], down => pad.Set(InputOf(parts[1]).Button, down));
    }

    /// <summary>Plugs it in when it is needed for the first time.</summary>
    private VirtualPad PadOf(int number)
    {
        if (!pads.TryGetValue(number, out var pad))
        {
            pads.Add(number, pad = new VirtualPad($"Pad {number}"));
            // Gives the program time to notice the new pad before its first button.
            Frames(3);
        }
        return pad;
    }

    /// <summary>One of a make, which has its own signs.</summary>
    private void PlugPad(string rest)
    {
        var parts = rest.Split(' ');
        // The number must be free, or Add throws: "plug" belongs before the first use of that pad.
        pads.Add(int.Parse(parts[0], CultureInfo.InvariantCulture), new VirtualPad($"Pad {parts[0]}", Enum.Parse<GamepadFamily>(parts[1])));
        Frames(3);
    }

    /// <summary>The program begins in the language of the computer.</summary>
    private void SetLanguage(string code)
    {
        host.Fonts.Language = code;
        // The two Chinese names are put the other way round in SystemLanguage; the other languages
        // are found under the same name in both. A code that no language has makes First throw.
        host.Language = code switch
        {
            "zh_CN" => SystemLanguage.ChineseSimplified,
            "zh_TW" => SystemLanguage.ChineseTraditional,
            _ => Enum.Parse<SystemLanguage>($"{Enum.GetValues<Language>().First(language => language.ToLanguageCode() == code)}"),
        };
    }

    private void UnplugPad(string number)
    {
        // Frees the number, so a later step can plug in a new pad under it.
        if (!pads.Remove(int.Parse(number, CultureInfo.InvariantCulture), out var pad))
            throw new StageException($"there is no pad {number}");
        pad.Dispose();
    }

    private void SaveFilm(string name)
    {
        // Without a film nothing is saved. The drawing that "film" turned on stays on until "draw
        // off".
        film?.Save(Path.Combine(folder, $"{name}.film"));
        (film, host.Loop.WaitsForWorkers) = (null, false);
    }

    private void TakePicture(string name)
    {
        // A window that hasn't been drawn for long takes its new size only now.
        var draws = window.Draws;
        window.Draws = true;
        // A frame of no length, so taking a picture doesn't move the program's time on. Whether
        // the window draws is put back right after it.
        window.Step(0);
        window.Draws = draws;
        host.Renderer!.DrawFrame();
        File.WriteAllBytes(Path.Combine(folder, $"{name}.png"), host.Renderer.Capture().ToPng());
    }
}

/// <summary>
/// A step that can't be done. Run catches it and throws a new one with the line in front.
/// </summary>
public sealed class StageException(string message) : Exception(message);
