/*
 * Tests changes to objects that already exist: inserting a parent, turning a box into a button and
 * back, and telling taps from drags. Each test builds its objects in a new TestProgram and, where
 * input matters, drives them with a simulated mouse and passing frames.
 */
using System.Numerics;
using R3;
using Ui;
using ZaboCore;

namespace Ludaro.Ui.Tests;

public sealed class SceneObjectTests : IDisposable
{
    private readonly TestProgram program = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void AnObjectStaysWhereItIsWhenAParentIsInserted()
    {
        var sheet = program.Box("Sheet", 10, 20, 300, 200);
        var badge = program.Box("Badge", 0, 0, 0, 0, sheet);
        // Filled with margins, the badge takes its size from its parent, so an inserted parent of
        // the wrong size would change it.
        badge.Rect.Fill(10, 20, 30, 40);
        var (place, size) = (badge.Transform.Position, badge.Rect.Size);
        var between = badge.InsertParentObject("Badge Root");
        Assert.Equal((place, size), (badge.Transform.Position, badge.Rect.Size));
        Assert.Equal((sheet, Vector3.Zero), (between.Parent, between.Transform.LocalPosition));

        // The table is moved and turned, so the die's local and world positions differ and a
        // mix-up would show.
        var table = new SceneObject("Table", program.Scene.Root);
        (table.Transform.LocalPosition, table.Transform.LocalRotation) = (new Vector3(1, 2, 3), Rotation.Euler(0, 90, 0));
        var die = new SceneObject("Die", table);
        die.Transform.LocalPosition = new Vector3(0, 0, 1);
        var at = die.Transform.Position;
        // The new parent is unrotated in the world although the table is turned. Positions are
        // compared with Near because of rounding, and the second half proves that Near still
        // notices a difference of 0.01.
        Assert.Equal(Quaternion.Identity, die.InsertParentObject("Die Root").Transform.Rotation);
        Assert.True(at.Near(die.Transform.Position) && !at.Near(at + new Vector3(0.01f, 0, 0)));
    }

    [Fact]
    public void AnythingShownCanBecomeAButton()
    {
        var chip = program.Box("Chip", 0, 0, 50, 50);
        program.Box("Face", 0, 0, 50, 50, chip).Add<Panel>();
        var clicks = 0;
        var model = new TestModel();
        chip.SetupButton().OnClickEvent(model, () => clicks++);
        program.Click(chip);
        chip.DisableButton();
        program.Click(chip);
        // The same button comes back, but without its old handler: this click counts nothing, and
        // the last one adds one, not two.
        Assert.Same(chip.Get<VelkButton>(), chip.SetupButton());
        program.Click(chip);
        Assert.Equal(1, clicks);
        chip.SetupButton().OnClickEvent(model, () => clicks++);
        program.Pass(0.6);
        program.Click(chip);
        Assert.Equal(2, clicks);
    }

    [Theory]
    [InlineData(false, 2, 0.2f)]
    [InlineData(true, 1, 0.06f)]
    public void AFingerThatMovesALittleStillTapsABoxThatCantBeDragged(bool canDrag, int expectedTaps, float expectedOffset)
    {
        var box = program.Box("Box", 0, 0, 200, 200);
        var offset = new ReactiveProperty<float>();
        var viewer = box.Add(new BoxViewer { ZoomViewOffset = offset, EnableDrag = canDrag });
        program.Frames();
        var taps = 0;
        viewer.Up.Subscribe(_ => taps++);
        // This plain click is one tap in both cases. The next press moves by a fifth of the
        // screen's height before release: without dragging it is a second tap, with dragging it
        // isn't.
        program.Click(box);
        program.Mouse.Set(PointerButton.Main, true);
        program.Frames();
        program.Mouse.Move(program.Mouse.Position + new Vector2(0, program.Host.Screen.Size.Y * 0.2f));
        program.Frames();
        program.Mouse.Set(PointerButton.Main, false);
        program.Frames();
        Assert.Equal((expectedTaps, expectedOffset), (taps, MathF.Round(offset.Value, 2)));
    }
}
