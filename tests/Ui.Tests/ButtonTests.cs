/*
 * Checks how a button turns clicks and Select calls into handler calls, reactions and tints. xUnit
 * builds a new instance for each test, so a test starts with its own program, model and empty
 * list, and Dispose ends the program afterwards. Handlers and the Reaction class write words into
 * that one list, so its order is the order of events. A ButtonReaction that a test wants is saved
 * in the static repository before the button is added.
 */
using System.Numerics;
using R3;
using VelkCore.Repository;

namespace Ludaro.Ui.Tests;

public sealed class ButtonTests : IDisposable
{
    private readonly TestProgram program = new();
    private readonly TestModel model = new();
    private readonly List<string> happened = [];

    public void Dispose() => program.Dispose();

    [Fact]
    public void AClickCountsOnlyWhileTheModelIsOperable()
    {
        var button = MakeButton();
        button.OnSelect.Subscribe(_ => happened.Add("select"));
        // OnSelect fires once per binding that takes the click, just before its handler, hence two
        // "select" entries for one click. The returned disposable removes this binding alone.
        var first = button.OnClickEvent(model, () => happened.Add("first"));
        button.OnClickEvent(model, () => happened.Add("second"));
        program.Click(button.Object);
        Assert.Equal(["select", "first", "select", "second"], happened);

        happened.Clear();
        first.Dispose();
        // The model is busy until the using ends, so this click reaches no handler.
        using (model.Processing())
            program.Click(button.Object);
        button.Interactable = false;
        program.Click(button.Object);
        Assert.Empty(happened);
        button.Interactable = true;
        program.Frames();
        button.Select();
        Assert.Equal(["select", "second"], happened);
        button.ClearClickEvents();
        // With no binding left, Select does not raise OnSelect either, so the count stays at two.
        button.Select();
        Assert.Equal(2, happened.Count);
    }

    [Fact]
    public void WhileAClickIsHandledNoOtherCountsOnThatModel()
    {
        // The task stays open until the test breaks it, which keeps the model busy long after the
        // handler has returned.
        var dialog = new TaskCompletionSource();
        // Buttons are 80 wide, so a neighbour at 100 does not overlap the first.
        var (button, neighbour) = (MakeButton(), MakeButton(100));
        button.OnClickEvent(model, () =>
        {
            happened.Add("open");
            return dialog.Task;
        });
        // Passed over even in the first click, because the handler bound before it has already
        // taken the same model.
        button.OnClickEvent(model, () => happened.Add("later binding"));
        neighbour.OnClickEvent(model, () => happened.Add("neighbour"));
        neighbour.OnClickEvent(new TestModel(), () => happened.Add("other model"));
        program.Click(button.Object);
        program.Click(button.Object);
        program.Click(neighbour.Object);
        Assert.Equal(["open", "other model"], happened);
        // Has to be set before the task breaks, or the message would not reach the list.
        program.Host.Loop.Failed = failure => happened.Add(failure.Message);
        dialog.SetException(new InvalidOperationException("The dialog broke."));
        program.Frames(2);
        Assert.Equal("The dialog broke.", happened[^1]);
        // A handler that fails must give the model back too, or the neighbour's binding to it
        // would stay dead.
        Assert.Equal(0, model.DisableInputsCount.Value);
        program.Click(neighbour.Object);
        Assert.Equal(["neighbour", "other model"], happened[^2..]);
    }

    [Fact]
    public void TheReactionHearsOfWhatTheButtonTakes()
    {
        Static.Repository.Save(new ButtonReaction(_ => new Reaction(happened)));
        var group = program.Box("Group", 0, 0, 100, 100).Add<UiGroup>();
        var button = MakeButton(parent: group.Object);
        program.Click(button.Object);
        program.Mouse.Move(default);
        button.Select();
        program.Frames();
        // The click and the Select call together leave a single "select" here.
        Assert.Equal(["down", "up", "select", "exit"], happened);

        happened.Clear();
        // The button's own Interactable is untouched: the group alone makes it unusable, and the
        // reaction hears of it once.
        group.Interactable = false;
        program.Frames(3);
        program.Click(button.Object);
        button.Select();
        Assert.True(button.IsActive);
        button.SetActive(false);
        Assert.Equal(["usable False", "disabled"], happened);
    }

    [Fact]
    public void WithoutAnotherReactionAPressDarkensTheButtonAndNotTheOneInIt()
    {
        Static.Repository.Save(new ButtonReaction(_ => null));
        var button = program.Box("Button", 0, 0, 80, 40);
        button.Add<HitArea>();
        var inner = program.Box("Inner", 0, 0, 10, 10, button);
        var face = program.Box("Face", 0, 0, 80, 40, button);
        foreach (var item in (SceneObject[])[inner, face])
        {
            item.Add<Panel>();
            item.Add<VelkImage>();
        }
        // The inner box is a button of its own, so the outer one must leave its tint white while
        // it darkens the face.
        inner.Add<VelkButton>();
        var whole = button.Add<VelkButton>();
        Color[] Tints() => [face.Get<Panel>()!.Tint, inner.Get<Panel>()!.Tint];

        program.Point(button);
        program.Mouse.Set(PointerButton.Main, true);
        program.Frames();
        Assert.Equal([new Color(200 / 255f, 200 / 255f, 200 / 255f), Color.White], Tints());
        program.Mouse.Set(PointerButton.Main, false);
        program.Frames();
        Assert.Equal([Color.White, Color.White], Tints());
        whole.Interactable = false;
        program.Frames();
        Assert.Equal([new Color(100 / 255f, 100 / 255f, 100 / 255f), Color.White], Tints());
    }

    [Fact]
    public void AButtonThatGivesWayIsStillClickedAtItsEdge()
    {
        Static.Repository.Save(new ButtonReaction(button => new global::Ui.DefaultButtonReaction(button)));
        var button = MakeButton();
        button.OnClickEvent(model, () => happened.Add("click"));
        program.Frames();
        // Taken before the press, since the point would move with the button once it shrinks.
        var edge = button.Object.Rect.ToWorld(new Vector3(button.Object.Rect.Corner + new Vector2(3, 20), 0));
        program.Mouse.Move(new Vector2(edge.X, edge.Y));
        program.Mouse.Set(PointerButton.Main, true);
        program.Frames(20);
        // At 0.85 the 80 wide button is 68 wide. If it shrinks about its middle, each side moves
        // in by 6, past the pointer 3 from the edge, yet the release must still count as a click.
        Assert.Equal(0.85f, button.Transform.LocalScale.X, 0.01f);
        program.Mouse.Set(PointerButton.Main, false);
        program.Frames(20);
        Assert.Equal(["click"], happened);
        Assert.Equal(default, button.Object.Get<HitArea>()!.HitPadding);
    }

    private VelkButton MakeButton(float x = 0, SceneObject? parent = null)
    {
        var box = program.Box("Button", x, 0, 80, 40, parent);
        box.Add<HitArea>();
        return box.Add<VelkButton>();
    }

    /// <summary>
    /// Holds the test's own list, not a copy, so its words fall in order among those of the
    /// handlers.
    /// </summary>
    private sealed class Reaction(List<string> happened) : IButtonReaction
    {
        public void OnInteractableChanged(bool isInteractable) => happened.Add($"usable {isInteractable}");

        public void OnPointerDown(PointerEvent pointer) => happened.Add("down");

        public void OnPointerUp(PointerEvent pointer) => happened.Add("up");

        public void OnPointerExit(PointerEvent pointer) => happened.Add("exit");

        public void OnSelect() => happened.Add("select");

        public void OnButtonDisabled() => happened.Add("disabled");
    }
}
