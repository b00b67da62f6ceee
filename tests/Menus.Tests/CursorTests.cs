/*
 * Checks where the cursor window draws its pointer, when it hides and which window it belongs to.
 * The constructor opens the cursor first and it stays open, while the tests open dialogs beneath
 * it and move the focus by keys, clicks or directly. Time has to pass before a position is
 * compared, because the cursor glides from one control to the next.
 */
using System.Numerics;
using Ludaro.Ui.Pieces;

namespace Ludaro.Menus.Tests;

public sealed class CursorTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly TestModel model = new();
    private readonly Window<CursorWindow> cursor;

    public CursorTests() => cursor = program.Await(() => WindowManager.Instance.OpenAsync(model, new CursorWindow(), WindowLayer.Cursor));

    public void Dispose() => program.Dispose();

    private SceneObject Body => cursor.Root.Find("Cursor");

    [Fact]
    public void ItPointsAtTheFocusAndGlidesWithIt()
    {
        Assert.False(Body.Active);
        var dialog = Open();
        program.Pass(0.5);
        var (yes, no) = (dialog.Root.Find("OK Button"), dialog.Root.Find("Cancel Button"));
        AssertPointsAt(yes);
        // Appearing on the first focus makes no sound; only a move does.
        Assert.Empty(program.Heard());

        program.Press(UiControlInput.Down);
        Assert.Equal([Se.Cursor], program.Heard());
        // Right after the press the cursor is still on its way, at least 1 below the upper button
        // and 1 above the lower. After 0.2 seconds it has arrived.
        Assert.InRange(Body.Transform.Position.Y, no.Transform.Position.Y + 1, yes.Transform.Position.Y - 1);
        program.Pass(0.2);
        AssertPointsAt(no);

        // When the focused control itself moves, the cursor follows within the next frames and
        // doesn't glide after it.
        program.Do(() => no.Transform.LocalPosition += new Vector3(30, 20, 0));
        program.Frames();
        AssertPointsAt(no);
        no.Add(new CursorPosition { X = -55 });
        // The focus goes away and comes back, so that the cursor is placed anew with the
        // CursorPosition just added.
        program.Press(UiControlInput.Up);
        program.Press(UiControlInput.Down);
        program.Pass(0.2);
        AssertPointsAt(no, 55);
        Assert.True(cursor.Root.Find("Ring").Rect.Size.X > no.Rect.Size.X + 55);

        var middle = Body.Transform.Position;
        // The cursor lies over the menu, so a pointer at its middle has to reach what is beneath
        // and not a part of the cursor.
        Assert.NotEqual(Body, program.Host.Ui.HitAt(new(middle.X, middle.Y))?.Parent);
        program.Click(program.Canvas);
        program.Frames();
        Assert.False(Body.Active);
    }

    /// <summary>
    /// The ring would cover the sign of a key on the focused button, so the cursor shows that sign
    /// itself. It must come after the ring among the siblings, lie within 0.1 of the button's own
    /// sign, and go when the sign is hidden or the focus moves on.
    /// </summary>
    [Fact]
    public void TheRingLeavesTheSignOfAKeyToBeSeen()
    {
        var dialog = Open();
        program.Pass(0.5);
        var (key, above) = (dialog.Root.Find("OK Button").Key("Keymap", Vector2.One, new(4, 6)), cursor.Root.Find("Key"));
        key.Add(new KeymapImage());
        program.Frames();
        Assert.False(above.Active);
        program.Do(() => key.Active = true);
        program.Frames();
        Assert.True(above.Active && above.Transform.SiblingIndex > cursor.Root.Find("Ring").Transform.SiblingIndex);
        Assert.InRange(Vector3.Distance(key.Find("Image").Transform.Position, above.Transform.Position), 0, 0.1f);
        program.Press(UiControlInput.Down);
        program.Pass(0.2);
        Assert.False(above.Active);
    }

    [Fact]
    public void ItBelongsToTheUppermostWindowThatHasAFocus()
    {
        var first = Open();
        var second = Open();
        program.Pass(0.5);
        // The cursor's root moves to the place right after the window it points into, so windows
        // further up still cover it.
        Assert.Equal(second.Root.Transform.SiblingIndex + 1, cursor.Root.Transform.SiblingIndex);
        AssertPointsAt(second.Root.Find("OK Button"));
        // The alert is opened last but takes no focus. Cancel therefore still reaches the second
        // dialog, and the cursor passes to the first.
        program.Do(() => AlertWindow.Open(model, AlertText.ChatLimit));
        program.Pass(0.1);
        program.Press(UiControlInput.Cancel);
        program.Pass(0.5);
        Assert.Equal(first.Root.Transform.SiblingIndex + 1, cursor.Root.Transform.SiblingIndex);
        AssertPointsAt(first.Root.Find("OK Button"));
        program.Do(() => first.Root.Find("OK Button").Active = false);
        program.Frames();
        Assert.False(Body.Active);
        program.Press(UiControlInput.Cancel);
        program.Pass(0.5);
        Assert.False(Body.Active);
    }

    [Fact]
    public void ItHidesWhileSomebodyChatsOrWrites()
    {
        var dialog = Open();
        program.Pass(0.5);
        // ActiveForChat counts only while the cursor belongs to the chat layer. Here it belongs to
        // the dialog, so false hides nothing.
        cursor.View.ActiveForChat.Value = false;
        Assert.True(Body.Active);
        var field = program.Box("Field", 0, 0, 100, 20);
        program.Do(() => field.Add(new InputField { Events = program.Host.Ui }).Select());
        program.Frames();
        Assert.False(Body.Active);
        program.Do(() => program.Host.Ui.SetFocus(null));
        program.Frames();
        Assert.True(Body.Active);
        // The same receiver is now given for the chat layer, and ActiveForChat, still false from
        // before, takes effect.
        program.Do(() => cursor.View.Set(WindowLayer.Chat, dialog.View.EventReceiver));
        program.Frames(2);
        Assert.False(Body.Active);
        cursor.View.ActiveForChat.Value = true;
        Assert.True(Body.Active);
    }

    private Window<MessageDialogWindow> Open() =>
        program.Await(() => MessageDialogWindow.Open(model, DialogType.YesNo, MessageDialogText.ConfirmQuitGame));

    /// <summary>
    /// The cursor's right edge has to touch the control's left edge, and both need the same middle
    /// height. The distance is in canvas units and the corners are in world units, so it is
    /// multiplied by UnitPixels: with a unit of 2, a distance of 55 means 110 further left.
    /// </summary>
    private void AssertPointsAt(SceneObject control, float distance = 0)
    {
        Assert.True(Body.Active);
        Span<Vector3> own = stackalloc Vector3[4], target = stackalloc Vector3[4];
        Body.Rect.GetCorners(own);
        control.Rect.GetCorners(target);
        var unit = program.Canvas.Get<Canvas>()!.UnitPixels;
        Assert.Equal(target[0].X - distance * unit, own[2].X, 0.1f);
        Assert.Equal((target[0].Y + target[1].Y) / 2, (own[0].Y + own[1].Y) / 2, 0.1f);
    }
}
