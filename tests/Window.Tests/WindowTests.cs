/*
 * Plays the program through a StageRun, which takes written steps such as "click" or "pad 1 Menu"
 * and passes frames. Most tests bring up a page, send input through steps, run.Hands, virtual
 * gamepads or raw SDL events, and then look at the scene, the devices or the picture. Input takes
 * effect when frames pass, so sending, passing frames and checking must stay in that order. The
 * drawing tests talk to the renderer directly and read pixels back; LookDown builds the small
 * scene that the light tests share. Each test has its own run and folder.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ludaro.App;
using Ludaro.Engine;
using Ludaro.Stage;
using Ludaro.Ui.Pieces;
using SDL;
using VelkCore.Repository;
using static SDL.SDL3;

namespace Ludaro.Window.Tests;

/// <summary>The real program in a real window.</summary>
public sealed class WindowTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("ludaro").FullName;
    private readonly StageRun run;

    public WindowTests() => run = new StageRun(folder) { Patience = TestHost.Patience.TotalSeconds };

    public void Dispose()
    {
        // The run ends before its folder is deleted, as it may still write there.
        run.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ANewPlayerGetsFromTheTitleIntoAGameAndBack()
    {
        run.Run(["size 960 540", "quality Low", "speed 4", "window Menu Base", "wait 16"]);
        Click("On this device", "Just me");
        run.Run(["wait 8"]);
        Click("Start", "Yes");

        // The game loads by the real clock, its opening takes the game's.
        run.Run(["window MRV In Game", "wait 8"]);
        Click("Place your diver");
        run.Run(["picture table"]);
        var picture = Texture.Decode("table", File.ReadAllBytes(Path.Combine(folder, "table.png")));
        Assert.Equal((960, 540), (picture.Width, picture.Height));
        // Steps of 37 and 53 wrap around the edges and scatter the samples over the picture:
        // sample 30 is at (150, 510). A blank or nearly plain picture would give few distinct
        // colours.
        var colors = Enumerable.Range(0, 5000).Select(i => picture[i * 37 % 960, i * 53 % 540]).Distinct().Count();
        Assert.True(colors > 500, $"The picture has only {colors} colours.");

        run.Run(["pad 1 Menu", "wait 4"]);
        Click("End game", "Yes", "Leave table", "Yes", "Together");

        void Click(params string[] texts)
        {
            // The wait after each click gives the next text time to appear.
            foreach (var text in texts)
                run.Run([$"click \"{text}\"", "wait 6"]);
        }
    }

    [Fact]
    public void WhatWasChangedOnAnOpenPageIsKeptWhenTheProgramEndsInAGame()
    {
        run.Run(
        [
            "size 640 360", "quality Low", "enter OfflineMorvane computers 1", "window MRV In Game", "wait 6",
            "pad 1 Menu", "window Pause", "wait 1", "click Option Button", "wait 1",
            "click \"Vibration: On\"", "wait 1", "click \"Off\"", "wait 1",
        ]);
        // The change is not on disk while the page is open, so the file found below must come from
        // the ending.
        Assert.Empty(Directory.GetFiles(LocalFile.SaveDataDirectoryPath, "Preference*.bin", SearchOption.AllDirectories));
        Start.Finish(run.Host);
        run.Frames(1);
        Assert.Single(Directory.GetFiles(LocalFile.SaveDataDirectoryPath, "Preference*.bin", SearchOption.AllDirectories));
    }

    [Fact]
    public void TheScreenStaysAwakeForWhoeverPlaysWithAGamepad()
    {
        run.Run(["size 640 360", "quality Low", "show Controls"]);
        Assert.True(SDL_ScreenSaverEnabled());
        run.Run(["pad 1 Right"]);
        Assert.False(SDL_ScreenSaverEnabled());
        // One step of 1000 lets the time without input run out without really waiting; the frame
        // after it passes the result on to the system.
        run.Host.Loop.Step(1000);
        run.Frames(1);
        Assert.True(SDL_ScreenSaverEnabled());
    }

    [Fact]
    public void AFailingStepNamesItselfAndItsLine()
    {
        // The missing button is waited for until patience runs out, so it is kept short here.
        run.Patience = 0.2;
        var failure = Assert.Throws<StageException>(() => run.Run(["show Controls", "", "click No Such Button"]));
        Assert.StartsWith("line 3, 'click No Such Button': there is no control", failure.Message);
        Assert.Contains("there is no step 'jump'", Assert.Throws<StageException>(() => run.Run(["jump"])).Message);
        Assert.Contains("a file shows one thing", Assert.Throws<StageException>(() => run.Run(["show Text"])).Message);
    }

    [Fact]
    public void WhatIsTypedArrivesInTheField()
    {
        // The caret moves back over one character before the x is typed, so it lands in front of
        // the last one.
        run.Run(["show Controls", "click Field", "type Mira 潜", "key Left", "type x"]);
        var field = run.Host.Scene.Root.GetBelow<InputField>()!;
        Assert.Equal("Mira x潜", field.Text);
        // A click on another control takes the focus away.
        run.Run(["click Try Button"]);
        Assert.False(field.HasFocus);
    }

    /// <summary>Some input methods drop it there, others hand it over themselves.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public unsafe void WhatIsBeingWrittenStaysOnceWhenAnotherWindowComesToTheFront(bool handsOver)
    {
        run.Run(["show Controls", "click Field"]);
        // The event carries a pointer and no copy, so the text stays pinned until the frames have
        // handled it. A u8 literal has a zero behind its last byte, which SDL needs to find the
        // end.
        fixed (byte* letter = "국"u8)
        {
            Push(new() { edit = new() { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = letter } });
            run.Frames(1);
            Push(new() { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST });
            // Here the input method delivers the text itself after the focus is lost; the field
            // must not add it a second time.
            if (handsOver)
                run.Hands.Type("국");
            run.Frames(1);
        }
        Assert.Equal("국", run.Host.Scene.Root.GetBelow<InputField>()!.Text);

        static void Push(SDL_Event happened) => SDL_PushEvent(&happened);
    }

    [Fact]
    public void WindowsOverEachOtherTakeMouseKeysAndGamepad()
    {
        // The name contains markup on purpose: it has to appear in the question as it was typed.
        run.Run(["quality Low", "show Windows", "click Name", "type Mira <b>", "key Enter"]);
        run.Run(["key Down", "key Down", "key Down", "key Submit"]);
        Assert.Equal("Mira <b>: invite Otto, number 2?", Question());
        // After Cancel the selection is still on number 2, so two steps down lead to number 4.
        run.Run(["pad 1 Cancel", "wait 0.3", "pad 1 Down", "pad 1 Down", "pad 1 Submit"]);
        Assert.Equal("Mira <b>: invite Bento, number 4?", Question());
        run.Run(["click No Button", "wait 0.3", "click Close Button", "wait 0.3"]);
        // Both the question and the window below it are closed by now.
        Assert.Empty(VelkUi.WindowManager.Instance.Windows.CurrentValue);

        string Question()
        {
            run.Run(["window Invite", "wait 0.2"]);
            // The label's text can hold zero width joiners, which nobody sees; they are taken out
            // before comparing.
            return run.Host.Scene.Root.Find<Label>("Question").Text.Replace("\u200D", "");
        }
    }

    /// <summary>X11 tells of it twice under some window managers. Touchpads end the first of two taps only as the second begins.</summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(0, 60, 2)]
    [InlineData(60, 0, 2)]
    public void AVeryShortClickCountsOnce(int millisecondsDown, int millisecondsBetween, int expected)
    {
        run.Run(["show Controls"]);
        var (button, clicks) = (run.Host.Scene.Root.Find("Try Button"), 0);
        button.GetBelow<Button>()!.Clicked += () => clicks++;
        // A complete click first, so that the events below come at the place of an earlier one.
        // Its own count is discarded.
        run.Run(["click Try Button", "wait 1"]);
        clicks = 0;
        // The time is kept by hand and written into the events, so the gaps don't depend on how
        // fast the test runs.
        var time = SDL_GetTicksNS();
        // With 0 and 0 all four events share one time and count as one click. With 0 and 60 the
        // second press comes 60 ms after the first release. With 60 and 0 it comes at the moment
        // of that release, but the first press lasted 60 ms, so there are two clicks.
        for (byte click = 1; click <= 2; click++)
        {
            Push(isDown: true, click);
            time += (ulong)millisecondsDown * SDL_NS_PER_MS;
            Push(isDown: false, click);
            time += (ulong)millisecondsBetween * SDL_NS_PER_MS;
        }
        run.Frames(5);
        Assert.Equal(expected, clicks);

        // At the place of the click before.
        unsafe void Push(bool isDown, byte click)
        {
            // The scene measures y from below and SDL from above: in a window 600 high, a place at
            // 100 is sent as 500.
            var place = TestHost.MiddleOf(button);
            var pressed = new SDL_Event
            {
                button = new SDL_MouseButtonEvent
                {
                    type = isDown ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
                    timestamp = time, button = (byte)SDLButton.SDL_BUTTON_LEFT, down = isDown, clicks = click,
                    x = place.X, y = run.Host.Screen.Size.Y - place.Y,
                },
            };
            SDL_PushEvent(&pressed);
        }
    }

    [Fact]
    public void FingersAndPensPressButtonsToo()
    {
        run.Run(["show Controls", "wait 0.1"]);
        var button = run.Host.Scene.Root.Find("Try Button");
        var place = new Vector2(button.Transform.Position.X, button.Transform.Position.Y) + new Vector2(20);
        foreach (var isDown in new[] { true, false })
        {
            // The second finger is down at the same time elsewhere and must not disturb the first.
            run.Hands.Touch(7, place, isDown);
            run.Hands.Touch(8, new Vector2(900, 500), isDown);
            run.Frames(1);
        }

        // It is gone as soon as it is lifted.
        foreach (var isDown in new[] { true, false, true, false })
        {
            // The pen arrives before it touches and leaves after it is lifted, the latter within
            // the same frame, so the release must count although the pen is already gone.
            if (isDown)
                run.Hands.BringPen(true);
            run.Hands.Pen(place, isDown);
            if (!isDown)
                run.Hands.BringPen(false);
            run.Frames(1);
        }
        // One tap by finger and two by pen.
        Assert.Equal("3 times", button.Find<Label>("Subtitle").Text);
        // The two fingers keep their pointers after lifting, and the pen that came twice is listed
        // once.
        Assert.Equal(
            [PointerKind.Mouse, PointerKind.Touch, PointerKind.Touch, PointerKind.Pen],
            run.Host.Input.Devices.OfType<Pointer>().Select(pointer => pointer.Kind));
    }

    [Theory]
    [InlineData("mouse", PointerKind.Mouse)]
    [InlineData("pen", PointerKind.Pen)]
    [InlineData("finger 2", PointerKind.Touch)]
    public void AStepCanHoldAPointerAndDrawWithIt(string device, PointerKind kind)
    {
        run.Run(["show Controls", $"press {device} List 0.5,0.2"]);
        var pointer = run.Host.Input.Devices.OfType<Pointer>().Single(one => one.Kind == kind);
        var (start, scroll) = (pointer.Position, run.Host.Scene.Root.GetBelow<ScrollView>()!);
        // The pointer was pressed at 0.5,0.2 and is dragged to 0.7,0.5 while held down.
        run.Run([$"move {device} List 0.5,0.5 0.7,0.5 in 0.3"]);
        Assert.True(pointer.Buttons.IsDown(PointerButton.Main));
        // The list's size is in canvas units, while pointers move in pixels.
        var size = run.Host.Scene.Root.Find("List").Rect.Size * run.Host.Scene.Root.GetBelow<Canvas>()!.UnitPixels;
        // The way is 0.2 of the width and 0.3 of the height, exact to one pixel.
        Assert.InRange(Vector2.Distance(start + size * new Vector2(0.2f, 0.3f), pointer.Position), 0, 1);
        Assert.InRange(scroll.Offset.Y, 50, 1000);
        run.Run([$"release {device}"]);
        Assert.False(pointer.Buttons.IsDown(PointerButton.Main));
        // Once released, the pointer can't be moved by a step.
        Assert.Contains("isn't down", Assert.Throws<StageException>(() => run.Run([$"move {device} List"])).Message);
    }

    [Fact]
    public void AStepCanHoldButtonsAndTiltSticks()
    {
        run.Run(["show Input", "press pad 1 Submit", "move pad 1 0,1 1,0 in 0.2", "press key Left", "wait 0.2"]);
        var pad = run.Host.Input.Devices.OfType<Gamepad>().Single();
        var keyboard = run.Host.Input.Devices.OfType<Keyboard>().Single();
        // Submit is the south button of the pad, and the stick has arrived at the last place named
        // in its step.
        Assert.Equal((true, new Vector2(1, 0)), (pad.Buttons.IsDown(PadButton.South), pad.LeftStick));
        Assert.True(keyboard.Keys.IsDown(Key.Left));
        run.Run(["release pad 1 Submit", "release key Left", "move pad 1 0,0 in 0", "wait 0.1"]);
        Assert.Equal((false, Vector2.Zero), (pad.Buttons.IsDown(PadButton.South), pad.LeftStick));
        Assert.False(keyboard.Keys.IsDown(Key.Left));
    }

    [Fact]
    public void GamepadsAreToldApartAndFeelTheirMotors()
    {
        // A function and not a list, since pads come and go during the test.
        var pads = () => run.Host.Input.Devices.OfType<Gamepad>().ToArray();
        using var xbox = new VirtualPad("One", GamepadFamily.Xbox);
        var playStation = new VirtualPad("Two", GamepadFamily.PlayStation);
        // New pads are noticed only as frames pass.
        run.Frames(3);
        Assert.Equal([GamepadFamily.Xbox, GamepadFamily.PlayStation], pads().Select(pad => pad.Family));

        playStation.Set(PadButton.East, true);
        playStation.TiltLeft(new Vector2(0, 1));
        run.Window.Step();
        Assert.Equal([false, true], pads().Select(pad => pad.Buttons.IsDown(PadButton.East)));
        Assert.Equal(new Vector2(0, 1), pads()[1].LeftStick);

        pads()[1].Motors = (0.5f, 1);
        Assert.Equal(0.5f, playStation.Motors.Low, 0.01f);
        // Only the pad that was addressed may shake.
        Assert.Equal((0, 0), xbox.Motors);

        playStation.Dispose();
        run.Frames(3);
        Assert.Equal(GamepadFamily.Xbox, Assert.Single(pads()).Family);
    }

    /// <summary>Some systems take a wheel and its pedal for a stick.</summary>
    [Fact]
    public void APedalThatRestsAtItsEdgePushesNothing()
    {
        using var pad = new VirtualPad();
        // Tilted before the first frame, so the program meets the stick already at its edge.
        pad.TiltLeft(new Vector2(0, 1));
        run.Frames(3);
        pad.TiltLeft(new Vector2(1, 1));
        run.Frames(1);
        // The first reading counts as rest: with y at 1 from the start, (1, 1) is reported as (1,
        // 0).
        Assert.Equal(new Vector2(1, 0), run.Host.Input.Devices.OfType<Gamepad>().Single().LeftStick);
    }

    /// <summary>Some desktops press keys for whoever holds a gamepad, for programs that know none.</summary>
    [Fact]
    public void WhatADesktopMakesOfAGamepadCountsOnce()
    {
        using VirtualPad pad = new("One"), other = new("Two");
        run.Frames(3);
        var (keyboard, presses) = (run.Host.Input.Devices.OfType<Keyboard>().Single(), 0);
        // Counts frames in which Enter or Right was newly pressed, so a key that is ignored or
        // merely held adds nothing.
        run.Host.Loop.Add(FramePhase.Update, () => presses += keyboard.Keys.WasPressed(Key.Enter) || keyboard.Keys.WasPressed(Key.Right) ? 1 : 0);
        // The key comes together with the matching button, so it is taken for the desktop's doing
        // and not for a second press.
        Press(isDown => pad.Set(PadButton.South, isDown), SDL_Scancode.SDL_SCANCODE_RETURN);
        Press(isDown => pad.TiltLeft(new Vector2(isDown ? 1 : 0, 0)), SDL_Scancode.SDL_SCANCODE_RIGHT);
        Assert.Equal(0, presses);

        // A friend has the keyboard, and somebody holds the stick, whose hand is never quite still.
        pad.TiltLeft(new Vector2(1, 0));
        run.Frames(1);
        // The stick was at the right before and only trembles by 0.1, so the key can't come from
        // it and counts as the friend's.
        Press(isDown => pad.TiltLeft(new Vector2(1, isDown ? 0.1f : 0)), SDL_Scancode.SDL_SCANCODE_RIGHT);
        // No pad does anything here, so Enter counts as well and makes two.
        Press(_ => { }, SDL_Scancode.SDL_SCANCODE_RETURN);
        Assert.Equal(2, presses);
        Press(isDown => pad.Set(PadButton.South, isDown), SDL_Scancode.SDL_SCANCODE_RETURN);
        Assert.Equal(2, presses);

        // While a friend holds the same, also with a stick or at the keyboard, its key is down and doesn't come again.
        pad.TiltLeft(default);
        // Three ways to hold Right: the other pad's button, its stick, and the keyboard alone.
        foreach (var hold in new Action<bool>[]
        {
            isDown => other.Set(PadButton.Right, isDown), isDown => other.TiltLeft(new Vector2(isDown ? 1 : 0, 0)), _ => { },
        })
        {
            Press(
                isDown =>
                {
                    hold(isDown);
                    run.Frames(1);
                    // While the friend holds Right, the first pad presses the same direction and
                    // no new key comes with it.
                    if (isDown)
                        Press(isOwnDown => pad.Set(PadButton.Right, isOwnDown), SDL_Scancode.SDL_SCANCODE_UNKNOWN);
                },
                SDL_Scancode.SDL_SCANCODE_RIGHT);
            // After the friend has let go, a key that comes with the pad's button must still be
            // recognised as the desktop's.
            Press(isDown => pad.Set(PadButton.Right, isDown), SDL_Scancode.SDL_SCANCODE_RIGHT);
        }
        // Just the third round adds a press, as there the key belonged to no pad.
        Assert.Equal(3, presses);

        // Other desktops press nothing: there it is the friend, who sometimes presses at the same moment.
        Press(isDown => pad.Set(PadButton.South, isDown), SDL_Scancode.SDL_SCANCODE_UNKNOWN);
        // The press before came without a key, which shows that this desktop makes none. From then
        // on Enter counts even in the same frame as the button: 3 and 4 make 7.
        for (var time = 0; time < 4; time++)
            Press(isDown => pad.Set(PadButton.South, isDown), SDL_Scancode.SDL_SCANCODE_RETURN);
        Assert.Equal(7, presses);

        void Press(Action<bool> press, SDL_Scancode key)
        {
            // A pause in real time keeps this press apart from the one before.
            Thread.Sleep(100);
            foreach (var isDown in new[] { true, false })
            {
                // The key is sent ahead of the pad's change, and with a plain press both are
                // handled in the same frame.
                run.Hands.Key(key, isDown);
                press(isDown);
                run.Frames(1);
            }
        }
    }

    [Fact]
    public void EachPlayerIsHeardWithAControllerOfTheirOwn()
    {
        run.Run(["show Input", "key Up", "pad 1 Submit", "pad 2 Right", "pad 1 Cancel"]);
        var cards = run.Host.Scene.Root.Find("Cards").Children;
        // Three controllers give three cards, in the order in which they were first used. The
        // first pad's later Cancel replaces its Submit and opens no new card.
        Assert.Equal(["Up", "Cancel", "Right"], cards.Select(card => card.Find<Label>("Last").Text));
    }

    [Fact]
    public void PicturesCanBeDrawnAndReadBack()
    {
        var renderer = run.Host.Renderer!;
        // Four pixels of four bytes: red, green, blue and white.
        byte[] colors = [255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255];
        using var source = new Texture("Source", 2, 2, colors) { Sharp = true };
        using var target = new RenderTarget("Target", 2, 2, PixelFormat.HalfFloats);
        var pixels = new float[16];
        renderer.Copy(source, target);
        renderer.Read(target, pixels);
        Assert.Equal([1, 0, 0, 1, 0, 1, 0, 1, 0, 0, 1, 1, 1, 1, 1, 1], pixels);

        // Half floats hold what bytes can't, and a shader of the caller's decides what comes out.
        using var result = new RenderTarget("Result", 2, 2, PixelFormat.HalfFloats);
        renderer.Copy(target, result, new Shader("Strong", "color.rgb = color.rgb * _Factor - 1.0;", "", "_Factor"), [5]);
        renderer.Read(result, pixels);
        // With a factor of 5 a full channel becomes 1 * 5 - 1 = 4 and an empty one -1. Alpha isn't
        // touched by the shader and stays 1.
        Assert.Equal([4, -1, -1, 1, -1, 4, -1, 1], pixels[..8]);

        renderer.Clear(target, Color.Clear);
        // Turns the flat plane upright by sending its z to the picture's y, and moves it by -0.5
        // and 0.5. One unit wide in a range from -1 to 1, it covers exactly the upper left pixel.
        var upperLeft = new Matrix4x4(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, -0.5f, 0.5f, 0, 1);
        renderer.DrawMesh(target, Mesh.Plane, new Material("Plain"), upperLeft, new Color(0, 1, 0));
        renderer.Read(target, pixels);
        Assert.Equal([0, 1, 0, 1], pixels[..4]);
        // The other three pixels keep the cleared value, alpha included.
        Assert.All(pixels[4..], value => Assert.Equal(0, value));
    }

    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(4, false, 0.5f)]
    [InlineData(4, true, 0.5f)]
    public void DrawnPicturesGetSmoothEdgesAndSmallerCopies(int samples, bool mipmaps, float edge)
    {
        var renderer = run.Host.Renderer!;
        using var target = new RenderTarget("Target", 8, 8, PixelFormat.HalfFloats) { Samples = samples, Mipmaps = mipmaps };
        // The column reaches from -1 to -0.375 across and over the full height, which is 2.5 of
        // the 8 pixels. The third pixel is therefore half covered: 0 with one sample, 0.5 with
        // four.
        var column = new Matrix4x4(0.625f, 0, 0, 0, 0, 0, 1, 0, 0, 2, 0, 0, -0.6875f, 0, 0, 1);
        renderer.Clear(target, Color.Black);
        renderer.DrawMesh(target, Mesh.Plane, new Material("Plain"), column, Color.White);
        var pixels = new float[8 * 8 * 4];
        renderer.Read(target, pixels);
        // The red values of the first four pixels in the top row.
        Assert.Equal([1, 1, edge, 0], [pixels[0], pixels[4], pixels[8], pixels[12]]);

        // Shown at an eighth of its size, only smaller copies still hold what lies beside the middle.
        using var small = new RenderTarget("Small", 1, 1, PixelFormat.HalfFloats);
        renderer.Copy(target, small);
        renderer.Read(small, pixels.AsSpan(0, 4));
        // The smallest copy holds the average, 2.5 / 8 = 0.3125. Without copies only the black
        // middle is read.
        Assert.Equal(mipmaps ? 2.5f / 8 : 0, pixels[0], 0.01f);
    }

    [Fact]
    public void ALampLightsOnlyItsConeAndOnlyWhileItIsOn()
    {
        // The sun and its surroundings give no light, so what is seen comes from the lamp.
        var (scene, look) = LookDown(new Sun { Strength = 0, Sky = Color.Black, Ground = Color.Black });
        var lamp = new SceneObject("Lamp", scene).With(new SpotLight { Angle = 40, Softness = 0.5f });
        (lamp.Transform.LocalPosition, lamp.Transform.LocalRotation) = (new Vector3(0, 1, 0), Rotation.Look(-Vector3.UnitY, Vector3.UnitZ));
        // From a height of 1 the camera sees 32 pixels per unit. Pixel 9 lies about 16 degrees off
        // the middle, in the soft edge of a cone that ends at 20; pixel 16 lies at about 27
        // degrees, outside.
        var lit = look([0, 9, 16]);
        Assert.True(lit[0] > 0.9f && lit[1] is > 0.1f and < 0.8f && lit[2] == 0, string.Join(' ', lit));
        lamp.Active = false;
        Assert.Equal([0, 0, 0], look([0, 9, 16]));
    }

    [Fact]
    public void ShadowsFollowWhatMovesAndStayWithWhatRests()
    {
        var (scene, look) = LookDown(new Sun { Sky = Color.Black, Ground = Color.Black, Reach = 3 });
        int[] places = [-20, 0, 20];
        // Dividing by 32 turns pixels into units, so each board hangs right above the pixel that
        // is read. The sun looks straight down and the shadow falls there.
        var boards = places.Select(place => AddSheet(scene, place / 32f, 0.2f, 0.3f)).ToArray();
        foreach (var board in boards)
            board.Layer = SceneLayer.Ui; // The camera doesn't see them, only their shadows.
        boards[1].Active = false;
        Assert.Equal([false, true, false], Lit());
        // Thirty quiet frames let the shadows come to rest before something moves, so an outdated
        // one would show.
        run.Frames(30);
        // The left board takes the place of the hidden middle one: its old shadow has to go and a
        // new one appear.
        boards[0].Transform.LocalPosition = boards[1].Transform.LocalPosition;
        Assert.Equal([true, false, false], Lit());
        run.Frames(30);
        boards[2].Active = false;
        Assert.Equal([true, false, true], Lit());

        bool[] Lit() => [.. look(places).Select(light => light > 0.5f)];
    }

    [Fact]
    public void APictureIsDarkButForItsLight()
    {
        run.Run(["size 800 450"]);
        var canvas = new SceneObject("Canvas", run.Host.Scene.Root, ui: true).With(new Canvas());
        canvas.Cover("White").With(new Panel { Radius = 0 });
        canvas.Cover("Light").With(new SpotLightImage { Position = new Vector2(0.25f, 0.5f), Scale = 0.25f, Softness = 0.2f });
        run.Frames(2);
        var picture = run.Host.Renderer!.Capture();
        // The light's middle is at x = 200. At a distance of 70 pixels the white is untouched,
        // from 110 on a quarter of it is left.
        Assert.Equal([0.25f, 1, 1, 0.25f, 0.25f], new[] { 90, 130, 270, 310, 799 }.Select(x => MathF.Round(picture[x, 225].R, 2)));
        // 90 pixels from the middle is the soft edge, between dark and full.
        Assert.InRange(picture[290, 225].R, 0.35f, 0.9f);
    }

    [Fact]
    public void AThousandWindowsLeaveNothingBehind()
    {
        run.Run(["size 640 360", "quality Low", "show Controls", "wait 0.5"]);
        // Without the limit the 1100 windows don't wait for a frame rate.
        run.Window.FrameLimit = int.MaxValue;
        var canvas = run.Host.Scene.Root.Find("Canvas");
        // A first hundred fills whatever is kept for reuse, so that the measurement starts from a
        // settled state.
        OpenAndClose(100);
        var (memory, objects) = (Memory(), canvas.Children.Count);
        OpenAndClose(1000);
        Assert.Equal(objects, canvas.Children.Count);
        // Growth of 200,000 bytes over 1000 windows allows 200 bytes for each, less than a window
        // left behind would take. Shrinking is no fault, within limits.
        Assert.InRange(Memory() - memory, -1_000_000, 200_000);
        Assert.Equal(1, ((GlRenderer)run.Host.Renderer!).AtlasPages);

        long Memory()
        {
            // What the renderer keeps for things no longer shown is dropped first, or it would
            // count as a leak.
            run.Host.Renderer!.ForgetUnseen();
            return GC.GetTotalMemory(true);
        }

        void OpenAndClose(int times)
        {
            for (var i = 0; i < times; i++)
            {
                var window = canvas.Cover("Passing");
                // The number makes each title a new text, so the atlas has to cope with changing
                // contents.
                window.With(Build.Paper()).Text("Title", $"Window {i}", 18, Palette.Ink, Build.Middle, default, new(160, 50));
                // The window is drawn once before it goes; otherwise the renderer would never have
                // met it.
                run.Frames(1);
                window.Destroy();
            }
            run.Frames(2);
        }
    }

    [Fact]
    public void TheWindowIsResizedAndClosed()
    {
        run.Run(["size 1024 768", "show Controls"]);
        // The canvas has its own units: 768 pixels for 600 units, or 1.28 pixels each.
        Assert.Equal(new Vector2(800, 600), run.Host.Scene.Root.Find("Canvas").Rect.Size);
        // The first question is answered with no and the window stays; the second with yes closes
        // it.
        var answers = new Queue<bool>([false, true]);
        run.Host.Closing = answers.Dequeue;
        run.Window.AskToClose();
        run.Frames(1);
        Assert.False(run.Window.IsClosed);
        run.Window.AskToClose();
        run.Frames(1);
        Assert.True(run.Window.IsClosed);

        // A second press on the button is no question to a game that is being left.
        run.Window.AskToClose();
        // The queue of answers is empty by now, so asking once more would throw here.
        run.Frames(1);
    }

    [Fact]
    public unsafe void TheFramesGoOnWhileThePlayerHoldsTheTitleBar()
    {
        run.Run(["show Controls"]);
        using var pad = new VirtualPad();
        run.Frames(3);
        // Each frame writes an opening sign and, once drawn, a closing one. P stands for the
        // opening of a frame that sees the button newly pressed.
        var (log, loop) = ("", run.Host.Loop);
        loop.Add(FramePhase.DeviceEvents, () => log += run.Host.Input.Devices.OfType<Gamepad>().Single().Buttons.WasPressed(PadButton.South) ? "P" : "(");
        // Pictures are also asked for in the middle of a frame. If that started a frame inside the
        // running one, the signs in the log would nest.
        loop.Add(FramePhase.Update, () => AskForPictures());
        loop.Add(FramePhase.Draw, () => log += ")");
        SDL_AddEventWatch(&Hold, 0);
        try
        {
            pad.Set(PadButton.South, true);
            run.Window.Step();
            // The two pictures asked for by Hold give two whole frames before the press has
            // reached the program; the step's own frame then sees it.
            Assert.Equal("()()P)", log);

            // It arrives where all failures do.
            loop.Add(FramePhase.Update, () => throw new TimeoutException());
            pad.Set(PadButton.South, false);
            // The exception arises in a frame run while SDL is telling of the button, and it still
            // comes out of Step. That frame isn't drawn, and no second one begins after it, so the
            // log gains a single sign.
            Assert.Throws<TimeoutException>(run.Window.Step);
            Assert.Equal("()()P)(", log);
        }
        finally
        {
            // The watch belongs to SDL and not to this run, so it would go on into later tests.
            SDL_RemoveEventWatch(&Hold, 0);
        }
    }

    /// <summary>While the system tells of a gamepad, it does what it does for as long as somebody holds the window.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static unsafe SDLBool Hold(nint user, SDL_Event* happened)
    {
        // The pushed events pass through this watch as well; without the check it would call
        // itself without end.
        if (happened->Type is SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP)
            AskForPictures();
        return true;
    }

    private static unsafe void AskForPictures()
    {
        var asked = new SDL_Event { window = new SDL_WindowEvent { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } };
        // SDL copies a pushed event, so one local value can be sent twice.
        for (var i = 0; i < 2; i++)
            SDL_PushEvent(&asked);
    }

    /// <summary>A white floor from above; the second result tells how light it is so many pixels to the right of the middle.</summary>
    private (SceneObject Scene, Func<int[], float[]> Look) LookDown(Sun sun)
    {
        const int Size = 64;
        var scene = new SceneObject("Scene", run.Host.Scene.Root);
        var picture = new RenderTarget("Picture", Size, Size);
        // Sun and camera share the place and the direction, one unit up and looking straight down.
        // With a field of view of 90 degrees the picture shows two units of floor.
        foreach (var item in new Component[] { sun, new Camera { FieldOfView = 90, Target = picture } })
        {
            var place = new SceneObject("Above", scene).With(item).Transform;
            (place.LocalPosition, place.LocalRotation) = (new Vector3(0, 1, 0), Rotation.Look(-Vector3.UnitY, Vector3.UnitZ));
        }
        // Four units wide, so the floor reaches beyond the edges of the picture.
        AddSheet(scene, 0, 0, 4);
        return (scene, places =>
        {
            // Changes made since the last look have to be drawn before the picture is read.
            run.Frames(2);
            var pixels = new float[Size * Size * 4];
            run.Host.Renderer!.Read(picture, pixels);
            // The red value in the middle row: 9 to the right is pixel 32 * 64 + 32 + 9 = 2089,
            // which starts at number 8356.
            return [.. places.Select(right => pixels[(Size / 2 * Size + Size / 2 + right) * 4])];
        });
    }

    /// <summary>
    /// Lays a flat white square into the scene, used both as the floor and as the boards that throw
    /// shadows.
    /// </summary>
    private static SceneObject AddSheet(SceneObject scene, float right, float height, float size)
    {
        var white = new Material("White") { Gloss = 0 };
        var sheet = new SceneObject("Sheet", scene).With(new MeshRenderer { Mesh = Mesh.Plane, Material = white });
        (sheet.Transform.LocalPosition, sheet.Transform.LocalScale) = (new Vector3(right, height, 0), new Vector3(size));
        return sheet;
    }
}
