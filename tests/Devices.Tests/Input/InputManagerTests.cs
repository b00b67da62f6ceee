/*
 * Checks the shared state of InputManager: the input mode and key pictures, the numbers of
 * controllers, vibration, and the choice of controllers for players. Every test starts with a
 * keyboard as controller 1, then connects, presses or removes devices through the test program and
 * reads the static properties. Numbers follow a device's name when it returns, since its id may
 * have changed. Some changes are asserted directly after Connect or Disconnect, without a frame,
 * so they must take effect at once.
 */
using Ludaro.Engine;
using VelkCore.Repository;
using Zabo.Input;
using ZaboCore;
using static Ludaro.Devices.Tests.InputProgram;

namespace Ludaro.Devices.Tests;

public sealed class InputManagerTests : IDisposable
{
    private readonly InputProgram program = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void TheModeAndThePicturesOfKeysFollowWhatThePlayerHolds()
    {
        AssertMode(InputMode.Gamepad, InputModeKeymap.Keyboard);
        program.Click(program.Canvas);
        AssertMode(InputMode.Touch, InputModeKeymap.Pointer);
        program.Keyboard.Set(Key.P, true);
        program.Frames();
        // P has no part in the controls, so pressing it leaves the mode as it was, whereas Z below
        // changes it.
        AssertMode(InputMode.Touch, InputModeKeymap.Pointer);

        program.Keyboard.Set(Key.Z, true);
        program.Frames();
        AssertMode(InputMode.Gamepad, InputModeKeymap.Keyboard);
        Assert.True(InputManager.ModeChangedFrame);
        program.Keyboard.Set(Key.Z, false);
        program.Frames();
        // The flag holds for the frame of the change and is gone one frame later.
        Assert.False(InputManager.ModeChangedFrame);

        program.Click(program.Canvas);
        var pad = Pad(1);
        program.Host.Input.Connect(pad);
        // Connecting is enough to leave Touch; no button has been pressed yet.
        AssertMode(InputMode.Gamepad, InputModeKeymap.Gamepad);
        program.Press(Key.Up);
        AssertMode(InputMode.Gamepad, InputModeKeymap.Keyboard);
        Assert.IsType<Keyboard>(InputManager.ActiveController!.Device);
        program.Press(pad, PadButton.West);
        AssertMode(InputMode.Gamepad, InputModeKeymap.Gamepad);
        Assert.Same(pad, InputManager.ActiveController!.Device);

        // Back to Touch first, so that a change caused by Expect can be seen.
        program.Click(program.Canvas);
        ControllerId?[] ids = [.. InputManager.Controllers.CurrentValue.Select(controller => controller.ControllerId)];
        InputManager.IsShared = true;
        program.Do(() => InputManager.Expect(ids));
        // Expecting everybody changes nothing. Expecting just the gamepad, as below, switches the
        // mode and pictures to it without a press.
        AssertMode(InputMode.Touch, InputModeKeymap.Pointer);
        program.Do(() => InputManager.Expect(ids[^1..]));
        AssertMode(InputMode.Gamepad, InputModeKeymap.Gamepad);
        // The click falls inside the lifetime of what IgnorePointers returns, so the mode stays
        // with the gamepad.
        using (program.Do(InputManager.IgnorePointers))
            program.Click(program.Canvas);
        AssertMode(InputMode.Gamepad, InputModeKeymap.Gamepad);

        static void AssertMode(InputMode mode, InputModeKeymap keymap) =>
            Assert.Equal((mode, keymap), (InputManager.Mode.CurrentValue, InputManager.ModeKeymap.CurrentValue));
    }

    /// <summary>A scene that has failed is loaded anew, whoever was asked in it.</summary>
    [Fact]
    public void WhenTheInputEndsNobodyIsAskedAloneAnyMore()
    {
        // No controller has the number 99, so controller 1 is not asked until the restriction ends
        // with the InputManager.
        program.Do(() => InputManager.Expect([new ControllerId(99)]));
        Assert.False(program.Host.Presses.IsAsked(new ControllerId(1)));
        program.Do(program.Scene.Root.GetBelow<InputManager>()!.Object.Destroy);
        program.Frames();
        Assert.True(program.Host.Presses.IsAsked(new ControllerId(1)));
    }

    /// <summary>A computer that has slept brings them in another order, and somebody may have tried another one meanwhile.</summary>
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)]
    public void WhoeverComesBackIsWhoTheyWere(bool withAnother, int first)
    {
        Gamepad[] pads = [Pad(1), Pad(2)];
        foreach (var pad in pads)
            program.Host.Input.Connect(pad);
        foreach (var pad in pads)
            program.Host.Input.Disconnect(pad);
        if (withAnother)
            program.Host.Input.Connect(Pad(3));
        foreach (var pad in withAnother ? pads : pads.Reverse())
            program.Host.Input.Connect(new Gamepad(pad.Id + 10, pad.Name, pad.Family));
        // Sorting makes the result independent of the order in which the gamepads came back.
        Assert.Equal([("Pad 1", first), ("Pad 2", 3)], InputManager.Controllers.CurrentValue
            .Select(one => (one.Device.Name, one.ControllerId.Value)).Where(one => one.Name is "Pad 1" or "Pad 2").Order());
    }

    /// <summary>On another evening friends bring other ones, and the program is still open.</summary>
    [Fact]
    public void WhoeverHasTheNumberOfSomebodyWhoIsGoneIsStillWhoTheyWere()
    {
        Gamepad[] gone = [Pad(1), Pad(2)], pads = [Pad(3), Pad(4)];
        foreach (var evening in new[] { gone, pads })
        {
            foreach (var pad in evening)
                program.Host.Input.Connect(pad);
            foreach (var pad in evening)
                program.Host.Input.Disconnect(pad);
        }
        // Pad 4 returns first. Given the lowest free number it would get 2, but it gets its own 3
        // back; the older owners of 2 and 3, Pad 1 and Pad 2, no longer count.
        foreach (var pad in pads.Reverse())
            program.Host.Input.Connect(new Gamepad(pad.Id + 10, pad.Name, pad.Family));
        // The list is in the order of connection, and the keyboard at its start is skipped.
        Assert.Equal([("Pad 4", 3), ("Pad 3", 2)], InputManager.Controllers.CurrentValue.Skip(1).Select(one => (one.Device.Name, one.ControllerId.Value)));
    }

    [Fact]
    public void ControllersKeepTheirNumbersAndAFreeOneIsGivenAgain()
    {
        Gamepad[] pads = [Pad(1), Pad(2, GamepadFamily.PlayStation), Pad(3, GamepadFamily.Xbox)];
        foreach (var pad in pads)
            program.Host.Input.Connect(pad);
        Assert.Equal([1, 2, 3, 4], Numbers());
        // The gamepad connected last sets the type until a button is pressed on another one.
        Assert.Equal(InputGamepadType.Xbox, InputManager.GamepadType.CurrentValue);
        program.Press(pads[1], PadButton.West);
        Assert.Equal(InputGamepadType.Ps, InputManager.GamepadType.CurrentValue);

        // Others have other letters at the same places.
        program.Press(pads[0], PadButton.West);
        Assert.Equal(InputGamepadType.Common, InputManager.GamepadType.CurrentValue);
        program.Press(pads[1], PadButton.West);
        program.Host.Input.Disconnect(pads[1]);
        // When the active gamepad goes, the type comes from Pad 3, the latest of those left, and
        // not from Pad 1.
        Assert.Equal(InputGamepadType.Xbox, InputManager.GamepadType.CurrentValue);
        program.Host.Input.Disconnect(pads[2]);
        Assert.Equal(InputGamepadType.Common, InputManager.GamepadType.CurrentValue);
        program.Host.Input.Connect(Pad(4));
        // The numbers 3 and 4 are both free, and the newcomer gets the lower one.
        Assert.Equal([1, 2, 3], Numbers());
        Assert.Equal("Pad 4", InputManager.Controllers.CurrentValue[^1].Device.Name);

        static IEnumerable<int> Numbers() => InputManager.Controllers.CurrentValue.Select(one => one.ControllerId.Value);
    }

    [Fact]
    public void AnUnknownDeviceIsLeftAlone()
    {
        program.Host.Input.Connect(new Wheel());
        program.Frames(2);
        program.Click(program.Canvas);
        Assert.Equal(InputMode.Touch, InputManager.Mode.CurrentValue);
        // The keyboard is still the single controller, and frames and clicks go on working with
        // the unknown device connected.
        Assert.Single(InputManager.Controllers.CurrentValue);
    }

    [Fact]
    public void AGamepadShakesForAMomentAndTheLatestTimeCounts()
    {
        var pad = Pad(1);
        program.Host.Input.Connect(pad);
        var controller = InputManager.Controllers.CurrentValue[^1];
        program.Host.Loop.Do(() => controller.Vibration());
        program.Pass(0.3);
        Assert.Equal((0.3f, 0f), pad.Motors);
        program.Host.Loop.Do(() => controller.Vibration(1, 1, 0.2f));
        program.Pass(0.15);
        Assert.Equal((1f, 1f), pad.Motors);
        // The second shake was to last 0.2 seconds and 0.25 have passed. The motors stand still,
        // so the first shake neither resumes nor prolongs it.
        program.Pass(0.1);
        Assert.Equal((0f, 0f), pad.Motors);
        program.Host.Loop.Do(() => controller.Vibration());
        program.Host.Input.Disconnect(pad);
        // Disconnecting stops the motors immediately, with no frame in between.
        Assert.Equal((0f, 0f), pad.Motors);
    }

    [Theory]
    [InlineData(2, 2, 2, false, "0:2 1:1")]
    [InlineData(4, 2, 2, false, "too few")]
    [InlineData(5, 4, 5, false, "too few, not asked")]
    [InlineData(5, 4, 5, false, "0:5 1:4 2:3 3:2 4:1", false)]
    [InlineData(2, 2, 2, true, "back")]
    public void PlayersChooseTheirControllers(int players, int connected, int chosen, bool back, string expected, bool isFirst = true)
    {
        // Starts at 1 because the keyboard is already one of the connected controllers.
        for (var i = 1; i < connected; i++)
            program.Host.Input.Connect(Pad(i));
        var asked = false;
        InputManager.ControllerConnectFlow = _ =>
        {
            asked = true;
            return Task.FromResult<(ControllerId[], bool)>(([.. Enumerable.Range(0, chosen).Select(i => new ControllerId(chosen - i))], back));
        };
        var (map, isTooFew, isBack) = program.Await(() => InputManager.ReconnectDeviceFlow(isFirst, new DefaultControllerConnectOptions(players)));
        // Players without a controller are left out, and the others are written as index:number.
        var mapped = string.Join(' ', Enumerable.Range(0, players).Where(i => map.Get(i) != null).Select(i => $"{i}:{map.Get(i)}"));
        // Going back is looked at first, so it wins over whatever the map holds.
        Assert.Equal(expected, isBack ? "back" : isTooFew ? "too few" + (asked ? "" : ", not asked") : mapped);
    }

    [Fact]
    public void NobodyIsAskedForControllersWhenThereIsNone()
    {
        program.Host.Input.Disconnect(program.Keyboard);
        // Throws if it is called, so the test fails should anybody be asked.
        InputManager.ControllerConnectFlow = _ => throw new InvalidOperationException();
        var (map, isTooFew, isBack) = program.Await(() => InputManager.ReconnectDeviceFlow(true, new DefaultControllerConnectOptions(2)));
        Assert.Equal((0, false, false), (map.GetUsingControllerIds().Length, isTooFew, isBack));
    }

    /// <summary>
    /// Neither a keyboard nor a gamepad, so InputManager has no controller for it.
    /// </summary>
    private sealed class Wheel() : InputDevice(50, "Wheel");
}
