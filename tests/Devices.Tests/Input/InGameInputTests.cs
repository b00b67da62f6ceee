/*
 * Checks how the buttons and sticks of a gamepad become events for windows and inputs for the
 * game. The constructor starts a program with one gamepad already connected and finds its
 * controller. Tests then change the gamepad's state, let frames or seconds pass, and compare what
 * the window was offered in program.Events with what the game heard through program.Listen. Time
 * matters, because a change becomes visible when a frame runs.
 */
using System.Numerics;
using Ludaro.Engine;
using VelkCore.Repository;
using VelkUi;
using Zabo.Input;
using static Ludaro.Devices.Tests.InputProgram;

namespace Ludaro.Devices.Tests;

public sealed class InGameInputTests : IDisposable
{
    private readonly Gamepad pad = Pad(1);
    private readonly InputProgram program;
    private readonly Controller controller;

    public InGameInputTests()
    {
        program = new InputProgram(pad);
        controller = InputManager.Controllers.CurrentValue.Single(one => one.Device == pad);
    }

    public void Dispose() => program.Dispose();

    [Fact]
    public void AHeldDirectionRepeatsAndAnotherOneBeginsAnew()
    {
        // Without an open window nothing would be recorded in Events.
        program.OpenWindow();
        pad.Set(PadButton.Up, true);
        program.Frames();
        Assert.Equal(["Up"], Heard());
        program.Pass(0.35);
        Assert.Equal([], Heard());
        program.Pass(0.1);
        // The first repeat falls between 0.35 and 0.45 seconds after the press.
        Assert.Equal(["Up again"], Heard());
        program.Pass(0.5);
        // Five more in half a second means one about every 0.1 seconds, quicker than the first
        // wait.
        Assert.Equal(5, Heard().Length);

        pad.Set(PadButton.Up, false);
        // Both axes are far out, and the larger one decides: 1 against 0.9 gives Right and no Up.
        pad.Tilt(right: true, new Vector2(1, 0.9f));
        program.Frames();
        Assert.Equal(["Right by the right stick"], Heard());
        // The wait starts anew with the new direction. Were the old rhythm kept, a repeat would be
        // heard within these 0.35 seconds.
        program.Pass(0.35);
        Assert.Equal([], Heard());
        pad.Tilt(right: true, default);
        program.Pass(1);
        Assert.Equal([], Heard());
        Assert.False(controller.InGame.RightPressingConsume());

        // Between two frames of a slow machine.
        pad.Set(PadButton.Down, true);
        pad.Set(PadButton.Down, false);
        program.Pass(1);
        // The press is heard although it was over before the frame, and a whole second brings no
        // repeat.
        Assert.Equal(["Down"], Heard());

        // Empties the list after reading it, so each assertion sees what came since the one
        // before.
        string[] Heard()
        {
            string[] heard =
            [
                .. program.Events.Select(one =>
                    one.Input + (one.Continuous ? " again" : "") + (one.IsSubStickEvent ? " by the right stick" : "")),
            ];
            program.Events.Clear();
            return heard;
        }
    }

    [Theory]
    [InlineData(0.25f, 0)]
    [InlineData(0.3f, -0.3f)]
    public void AWornStickMovesNothingByItself(float x, float y)
    {
        program.OpenWindow();
        pad.Tilt(right: false, new Vector2(x, y));
        program.Pass(1);
        program.Press(pad, PadButton.Down);
        program.Pass(1);
        // A single event shows both that the stick was silent and that it did not disturb the
        // button.
        Assert.Equal(UiControlInput.Down, Assert.Single(program.Events).Input);
    }

    [Fact]
    public void AGameHearsOnlyWhatNoWindowHasUsed()
    {
        var heard = program.Listen(controller);
        program.OpenWindow();
        pad.Set(PadButton.South, true);
        program.Frames();
        // The window answers Ignore here, so the same press goes on to the game.
        Assert.Equal([InGameInput.Submit], heard);
        Assert.Equal((UiControlInput.Submit, controller.ControllerId), (program.Events[0].Input, program.Events[0].Controller));
        // A press can be consumed once; the second attempt fails although the button is still
        // down.
        Assert.True(controller.InGame.SubmitPressing && controller.InGame.SubmitPressingConsume() && !controller.InGame.SubmitPressingConsume());
        pad.Set(PadButton.South, false);
        program.Frames();
        Assert.False(controller.InGame.SubmitPressing);

        // Between two frames of a slow machine.
        pad.Set(PadButton.South, true);
        pad.Set(PadButton.South, false);
        program.Frames();
        Assert.True(controller.InGame.SubmitPressing && controller.InGame.SubmitPressingConsume());
        program.Frames();
        // A press that began and ended between two frames lasts for one frame and is gone in the
        // next, even for consuming.
        Assert.False(controller.InGame.SubmitPressing || controller.InGame.SubmitPressingConsume());
        heard.Clear();

        program.Answer = UiEventType.Used;
        pad.Set(PadButton.South, true);
        program.Frames();
        Assert.Empty(heard);
        // A window that answers Used takes the press from the game: the button counts as held, but
        // there is nothing left to consume.
        Assert.True(controller.InGame.SubmitPressing && !controller.InGame.SubmitPressingConsume());
    }

    [Fact]
    public void NothingHappensUntilAllWhoHoldTheInputsBackLetGo()
    {
        var heard = program.Listen(controller);
        var (first, second) = (InputManager.DisableControllerInputs(), InputManager.DisableControllerInputs());
        program.Press(pad, PadButton.South);
        first.Dispose();
        // Disposing the same hold twice must count once. Otherwise the second hold would be
        // cancelled too and the next press would be heard.
        first.Dispose();
        program.Press(pad, PadButton.South);
        Assert.Empty(heard);
        second.Dispose();
        program.Press(pad, PadButton.South);
        Assert.Equal([InGameInput.Submit], heard);
    }

    [Fact]
    public void AGamepadEndsTheWritingOfATextAndDoesNothingElseMeanwhile()
    {
        program.OpenWindow();
        var item = program.Box("Field", 0, 0, 120, 30);
        item.Add<HitArea>();
        var field = item.Add(new InputField { Events = program.Host.Ui });
        var submitted = 0;
        field.Submitted += () => submitted++;
        program.Click(item);
        program.Frames();
        Assert.True(InputManager.IsFocusingOnInputField.CurrentValue);
        program.Press(pad, PadButton.North);
        program.Press(pad, PadButton.Down);
        // North and Down leave the focus in the field and do not even change the mode from Touch.
        Assert.Equal((true, InputMode.Touch), (field.HasFocus, InputManager.Mode.CurrentValue));
        program.Press(pad, PadButton.South);
        // South submits the text and ends the writing.
        Assert.Equal((1, false), (submitted, field.HasFocus));

        field.Select();
        program.Frames();
        program.Press(pad, PadButton.East);
        // East ends the writing without submitting, so the count stays at 1.
        Assert.Equal((1, false), (submitted, field.HasFocus));
        Assert.Empty(program.Events);
    }

    [Fact]
    public void SubmitAndCancelCanChangePlaces()
    {
        // Saved before the gamepad is connected, because its type is asserted right after Connect,
        // with no frame between.
        Static.Repository.Save(new DetectControllerType(_ => (InputGamepadType.Switch, true)));
        var other = Pad(2);
        program.Host.Input.Connect(other);
        Assert.Equal(InputGamepadType.Switch, InputManager.GamepadType.CurrentValue);
        var heard = program.Listen(InputManager.Controllers.CurrentValue[^1]);
        program.Press(other, PadButton.South);
        program.Press(other, PadButton.East);
        // South gives Cancel here and East Submit, the reverse of what South gives in the other
        // tests.
        Assert.Equal([InGameInput.Cancel, InGameInput.Submit], heard);
    }
}
