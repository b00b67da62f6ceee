/*
 * Checks the way of input from a device to its listeners: to the actions of an ActionMap, through
 * their phases, and to a text field that has the focus. The tests set keys, buttons and sticks on
 * the devices and then let frames pass, in which the actions take up what has changed. What comes
 * out is gathered from events or read from the field. A focused field takes precedence over the
 * maps, which is why some tests watch both at once.
 */
using System.Numerics;
using System.Text;

namespace Ludaro.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void ActionsGoThroughTheirPhasesForTheirOwnDevice()
    {
        var (first, second) = (new Gamepad(10, "One", GamepadFamily.Xbox), new Gamepad(11, "Two", GamepadFamily.PlayStation));
        host.Host.Input.Connect(first);
        host.Host.Input.Connect(second);
        var log = new List<string>();
        // The map belongs to the first gamepad only. The same button on the second one and the
        // bound key Z must therefore leave no trace in the log.
        using var map = new ActionMap(
            host.Host.Input, first,
            new InputAction("Submit", ActionKind.Button, PadButton.South, Key.Z),
            new InputAction("Navigate", ActionKind.Value, InputBinding.Pad, InputBinding.LeftStick, InputBinding.RightStick));
        foreach (var action in map.Actions)
        {
            // The control is named only for Performed, as ActiveControl can be null.
            action.Changed += one =>
                log.Add($"{one.Name} {one.Phase}" + (one.Phase == ActionPhase.Performed ? $" {one.ActiveControl!.Name}" : ""));
        }
        map.Enabled = true;

        first.Set(PadButton.South, true);
        second.Set(PadButton.South, true);
        host.Keyboard.Set(Key.Z, true);
        // Two frames with the button held, but one Performed: holding doesn't repeat it.
        host.Frames(2);
        first.Set(PadButton.South, false);
        host.Frames();
        Assert.Equal(["Submit Started", "Submit Performed South", "Submit Canceled"], log);

        log.Clear();
        first.Set(PadButton.South, true);
        // Pressed and released between two frames. The press must not get lost: the action is down
        // for one frame and is cancelled in the next.
        first.Set(PadButton.South, false);
        host.Frames();
        Assert.True(map["Submit"].IsDown);
        host.Frames();
        Assert.Equal(["Submit Started", "Submit Performed South", "Submit Canceled"], log);

        log.Clear();
        // The slight tilt and the full one together may give only one Performed. The second has
        // the length 1, as 0.36 + 0.64 = 1.
        first.Tilt(right: true, new Vector2(0, 0.1f));
        host.Frames();
        first.Tilt(right: true, new Vector2(0.6f, 0.8f));
        host.Frames();
        Assert.Equal(1, map["Navigate"].Vector.Length(), 1e-4f);
        first.Tilt(right: true, Vector2.Zero);
        host.Frames();
        Assert.Equal(["Navigate Started", "Navigate Performed rightStick", "Navigate Canceled"], log);

        first.Set(PadButton.South, true);
        host.Frames();
        // Switching the map off cancels a held action at once, without another frame.
        map.Enabled = false;
        Assert.Equal(("Submit Canceled", false), (log[^1], map["Submit"].IsDown));
    }

    [Fact]
    public void APressReachesOneMapWhenAnotherIsSwitchedOffByIt()
    {
        var heard = new List<string>();
        var maps = new List<ActionMap>();
        foreach (var name in new[] { "first", "second", "third" })
        {
            // With null in place of a device the map isn't tied to a single one. All three maps
            // listen to the same key.
            var map = new ActionMap(host.Host.Input, null, new InputAction("Submit", ActionKind.Button, Key.Z)) { Enabled = true };
            map["Submit"].Changed += action =>
            {
                // Switching the map off below raises Canceled from within this very handler, so
                // phases other than Performed have to be turned away first.
                if (action.Phase != ActionPhase.Performed)
                    return;
                heard.Add(name);
                map.Enabled = false;
            };
            maps.Add(map);
        }
        host.Keyboard.Set(Key.Z, true);
        host.Frames(2);
        // Each map leaves while the press is being passed on. Nobody may be skipped for that or
        // hear it twice.
        Assert.Equal(["first", "second", "third"], heard);
    }

    [Fact]
    public void TheKeyThatEndsTextEntryPressesNothingElse()
    {
        var field = AddField();
        var pressed = 0;
        using var map = new ActionMap(host.Host.Input, null, new InputAction("Submit", ActionKind.Button, Key.Enter));
        map["Submit"].Changed += action => pressed += action.Phase == ActionPhase.Performed ? 1 : 0;
        map.Enabled = true;
        var submitted = 0;
        field.Submitted += () => submitted++;

        host.Click(field.Object);
        Assert.True(field.HasFocus);
        field.OnText("Mira");
        // Enter submits the text and takes the focus away, yet the action bound to the same key
        // stays at 0. Only the second tap, without a focused field, reaches the action.
        Tap(Key.Enter);
        Assert.Equal((1, 0, false), (submitted, pressed, field.HasFocus));
        Tap(Key.Enter);
        Assert.Equal((1, 1), (submitted, pressed));

        // Nor does one that is still held from before end the next text.
        host.Keyboard.Set(Key.Enter, true);
        field.Select();
        // A repeat of a key that went down before the field was selected is no new press and must
        // not submit.
        host.Keyboard.Set(Key.Enter, true, isRepeat: true);
        Assert.True(field.HasFocus);
        host.Keyboard.Set(Key.Enter, false);
    }

    [Fact]
    public void AFieldIsWrittenIntoAsEverywhere()
    {
        var field = AddField();
        // Null drops a character, anything else is what gets inserted. Here that means no hyphen,
        // capitals only, and nothing more once there are eight characters.
        field.Filter = (before, rune) => before.Length >= 8 || rune.Value == '-' ? null : Rune.ToUpperInvariant(rune);
        field.Select();
        field.OnText("a-b潜c");
        Assert.Equal("AB潜C", field.Text);
        // Left moves the caret between 潜 and C, so Backspace removes 潜 and the caret stays behind
        // the B.
        Tap(Key.Left);
        Tap(Key.Backspace);
        Assert.Equal("ABC", field.Text);

        // Text that is still being composed shows in the label at the caret, but isn't part of
        // Text yet.
        field.OnComposition("もぐ", 2);
        Assert.Equal(("ABC", "ABもぐC"), (field.Text, field.Label!.Text));
        // During a composition Backspace belongs to the composition and must not delete the B. The
        // text that arrives then takes the composition's place.
        Tap(Key.Backspace);
        field.OnText("潜");
        Assert.Equal("AB潜C", field.Text);

        // Shift with Home selects from the caret to the start, which is "AB潜", and the x replaces
        // all of it.
        host.Keyboard.Set(Key.LeftShift, true);
        Tap(Key.Home);
        host.Keyboard.Set(Key.LeftShift, false);
        field.OnText("x");
        Assert.Equal("XC", field.Text);
        field.OnComposition("국", 1);
        // Losing the focus keeps what was being composed: 국 goes in behind the X.
        field.Deselect();
        Assert.Equal("X국C", field.Text);
        field.Select();
        field.OnText("12345678\n\t9");
        Assert.Equal(8, field.Text.Length);
        Tap(Key.Escape);
        Assert.False(field.HasFocus);
        Assert.Null(host.Host.Input.TextTarget);

        field.Select();
        Assert.NotNull(host.Host.Input.TextTarget);
        field.Object.Destroy();
        // The field still has the focus when it is destroyed. After a frame the input must no
        // longer hold on to it.
        host.Frames();
        Assert.Null(host.Host.Input.TextTarget);
    }

    [Fact]
    public void TheCaretStaysInSightOfALongText()
    {
        var field = AddField();
        field.Select();
        // Forty letters outgrow the width of 120 as soon as each needs more than 3.
        for (var i = 0; i < 40; i++)
            field.OnText("W");
        var caret = field.Object.Find("Caret").Rect;
        var visible = field.Object.Rect;
        Assert.True(visible.Contains(new Vector2(caret.Position.X, caret.Position.Y), 1));
        // The way back counts as well: the text has to scroll to its start along with the caret.
        Tap(Key.Home);
        Assert.True(visible.Contains(new Vector2(caret.Position.X, caret.Position.Y), 1));
    }

    [Fact]
    public void DevicesComeAndGo()
    {
        var log = new List<string>();
        // IsConnected is read inside the event, so it must have changed before the event is
        // raised.
        host.Host.Input.DeviceChanged += device => log.Add($"{device.Name} {device.IsConnected}");
        var pad = new Gamepad(10, "Pad", GamepadFamily.Other);
        host.Host.Input.Connect(pad);
        host.Host.Input.Disconnect(pad);
        Assert.Equal(["Pad True", "Pad False"], log);
        Assert.DoesNotContain(pad, host.Host.Input.Devices);
    }

    /// <summary>
    /// A frame after each half, so that press and release are seen separately.
    /// </summary>
    private void Tap(Key key)
    {
        host.Keyboard.Set(key, true);
        host.Frames();
        host.Keyboard.Set(key, false);
        host.Frames();
    }

    /// <summary>
    /// Builds the least a field needs: an area to be clicked, a mask, a label as its child and the
    /// event system of the host, through which it gets the focus. The caret isn't made here, though
    /// a test finds it by name.
    /// </summary>
    private InputField AddField()
    {
        var item = host.Box("Field", 0, 0, 120, 30);
        item.Add<HitArea>();
        item.Add<Mask>();
        var label = host.Box("Text", 0, 0, 120, 30, item).Add(new Label { Horizontal = HorizontalAlignment.Left });
        return item.Add(new InputField { Events = host.Host.Ui, Label = label });
    }
}
