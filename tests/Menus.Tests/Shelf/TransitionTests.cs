/*
 * Checks the screen transitions and the busy sign: when their tasks complete or are cancelled, and
 * whether the model's count of disabled inputs returns to zero. The dots queue their requests,
 * while the wipe and the busy sign let a newer request cancel the running one. Tests start a
 * request with program.Do, which keeps the task unawaited, then move time on with program.Pass and
 * look at the task.
 */
using R3;
using Zabo.Scene;

namespace Ludaro.Menus.Tests;

public sealed class TransitionTests : IDisposable
{
    private readonly TestProgram program = new();
    private readonly TestModel model = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void RequestsWaitForEachOtherAndHoldInputsBack()
    {
        var dots = Add<TransitionDots>();
        Assert.Equal((true, false), (dots.IsOpen, dots.Object.Active));
        program.Do(dots.CloseSoon);
        Assert.Equal((false, true), (dots.IsOpen, dots.Object.Active));

        // Both are requested at once, from the closed state. After 0.65 s the opening is complete
        // and the closing still waits; 0.6 s later that is complete too. Two pending requests
        // count as one hold on the inputs.
        var (open, close) = program.Do(() => (dots.Open(model), dots.Close(model)));
        program.Pass(0.3);
        // CloseSoon in the middle of an opening must not win over it: the dots are open at 0.65 s.
        program.Do(dots.CloseSoon);
        Assert.Equal(1, model.DisableInputsCount.Value);
        program.Pass(0.35);
        Assert.Equal((true, false, true), (open.IsCompleted, close.IsCompleted, dots.IsOpen));
        program.Pass(0.6);
        Assert.Equal((true, false, 0), (close.IsCompleted, dots.IsOpen, model.DisableInputsCount.Value));
    }

    [Fact]
    public void ATransitionThatGoesAwayGivesTheInputsBack()
    {
        var dots = Add<TransitionDots>();
        var closing = program.Do(() => dots.Close(model));
        program.Pass(0.2);
        // Destroying the object halfway cancels the task, and the hold on the inputs must be
        // released with it, or the menus would stay locked.
        program.Do(dots.Object.Destroy);
        program.Frames(2);
        Assert.Equal((true, 0, true), (closing.IsCanceled, model.DisableInputsCount.Value, dots.IsOpen));
    }

    [Fact]
    public void TheLatestWipeCounts()
    {
        var wipe = Add<TransitionWipe>();
        var closing = program.Do(() => wipe.Close(model));
        program.Pass(0.3);
        var opening = program.Do(() => wipe.Open(model));
        program.Pass(1.1);
        Assert.Equal((true, true, true), (closing.IsCanceled, opening.IsCompletedSuccessfully, wipe.IsOpen));
        Assert.Equal(0, model.DisableInputsCount.Value);
    }

    [Fact]
    public void TheBusySignComesHopsAndGoes()
    {
        var busy = program.Await(() => MainFlowUiUtil.CreateProcessing(program.Canvas.Transform, default));
        Assert.Equal((false, 0f, 0f), (busy.Object.Active, busy.Container.Transform.LocalScale.X, busy.Bg.Color.A));
        Assert.Equal(3, busy.Container.Children.Count(pawn => pawn.Active));

        var interrupted = program.Do(busy.Show);
        program.Pass(0.2);
        var hiding = program.Do(() => busy.Hide(animated: true));
        program.Pass(0.5);
        Assert.Equal((true, true, false), (interrupted.IsCanceled, hiding.IsCompletedSuccessfully, busy.Object.Active));

        program.Await(busy.Show);
        var pawns = busy.Container.Children.Where(pawn => pawn.Active).ToArray();
        program.Pass(1.36);
        // The pawns are 36 units apart (-48.3, -12.3, 23.7), but their places do not follow the
        // order of the children.
        Assert.Equal([-12.3f, 23.7f, -48.3f], pawns.Select(pawn => pawn.Transform.LocalPosition.X));
    }

    private T Add<T>()
        where T : Component, new() => program.Do(() =>
        {
            var cover = new SceneObject("Transition", program.Canvas, ui: true);
            cover.Rect.Fill();
            return cover.Add<T>();
        });
}
