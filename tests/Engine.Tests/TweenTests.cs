/*
 * Tests easing curves and the tweens that move transforms over time. Tweens are started as tasks,
 * host.Pass or host.Frames lets simulated time go by, and positions and task states are then
 * compared. A cancellation token stops a tween where it is, while a skip token takes it to its
 * end.
 */
using System.Numerics;

namespace Ludaro.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>Values of the curves at a quarter and at three quarters of the time, from their published formulas.</summary>
    [Theory]
    [InlineData(Ease.Linear, 0.25f, 0.75f)]
    [InlineData(Ease.OutSine, 0.382683f, 0.92388f)]
    [InlineData(Ease.InQuart, 0.003906f, 0.316406f)]
    [InlineData(Ease.OutQuart, 0.683594f, 0.996094f)]
    [InlineData(Ease.InOutQuart, 0.03125f, 0.96875f)]
    [InlineData(Ease.InExpo, 0.005524f, 0.176777f)]
    [InlineData(Ease.OutBack, 0.817410f, 1.064133f)]
    [InlineData(Ease.InOutBack, -0.099682f, 1.099682f)]
    [InlineData(Ease.OutBounce, 0.472656f, 0.972656f)]
    [InlineData(Ease.OutElastic, 0.911612f, 1.005524f)]
    [InlineData(Ease.InOutElastic, 0.011969f, 0.988031f)]
    public void EasingCurvesAreTheStandardOnes(Ease ease, float quarter, float threeQuarters)
    {
        // For InQuart, 0.25 to the fourth power is 0.003906 and 0.75 to the fourth is 0.316406.
        // The Back and Elastic curves may leave the range from 0 to 1 on their way.
        Assert.Equal(quarter, ease.At(0.25f), 1e-4f);
        Assert.Equal(threeQuarters, ease.At(0.75f), 1e-4f);
    }

    [Fact]
    public void EveryCurveBeginsAndEndsExactly() => Assert.All(Enum.GetValues<Ease>(), ease =>
    {
        Assert.Equal(0, ease.At(0), 1e-5f);
        Assert.Equal(1, ease.At(1), 1e-5f);
    });

    [Fact]
    public void CancellingStopsInPlaceAndSkippingJumpsToTheEnd()
    {
        var (first, second) = (Add(), Add());
        var (cancel, skip) = (new CancellationTokenSource(), new SkipSource());
        var moves = new[] { Move(first, cancel.Token, default), Move(second, default, skip.Token) };
        host.Pass(0.5);
        Assert.Equal(5, first.Position.X, 0.1f);
        cancel.Cancel();
        skip.Request();
        host.Frames();
        // Both requests take effect with the next frame. The cancelled move ends as cancelled and
        // stays near 5, while the skipped one counts as completed and stands at exactly 10.
        Assert.True(moves[0].IsCanceled && moves[1].IsCompletedSuccessfully);
        Assert.Equal(5, first.Position.X, 0.1f);
        Assert.Equal(10, second.Position.X);

        var third = Add();
        // With a skip that is already requested, the task is complete on return, and no frame is
        // needed.
        Assert.True(Move(third, default, SkipToken.Always).IsCompletedSuccessfully);
        Assert.Equal(10, third.Position.X);
        Assert.True(Tween.Wait(5, default, SkipToken.Always).IsCompletedSuccessfully);

        // Renew gives a token for the transform and cancels the one it gave before, so a newer
        // tween can take over from an older one.
        var again = Tween.Run(1, Ease.Linear, _ => { }, Tween.Renew(first));
        Tween.Renew(first);
        host.Frames();
        Assert.True(again.IsCanceled);

        Task Move(Transform item, CancellationToken token, SkipToken skipped) =>
            item.MoveTo(new Vector3(10, 0, 0), 1, Ease.Linear, token, skipped);
    }
    [Fact]
    public void AxesMoveByThemselvesAndTurnsGoAllTheWayRound()
    {
        var item = Add();
        var parent = Add();
        parent.Position = new Vector3(100, 0, 0);
        item.SetParent(parent, keepPlace: false);
        host.Do(() =>
        {
            item.MoveLocalAxisTo(0, 4, 1, Ease.Linear).Detach();
            item.MoveLocalAxisTo(1, 4, 1, Ease.InQuad).Detach();
            item.TurnBy(Vector3.UnitY, 540, 1, Ease.Linear).Detach();
        });
        host.Pass(0.5);
        // Halfway, the linear axis is at 4 * 0.5 = 2 and the quadratic one at 4 * 0.25 = 1. The
        // parent at X 100 would show if world positions were used.
        Assert.Equal(2, item.LocalPosition.X, 0.1f);
        Assert.Equal(1, item.LocalPosition.Y, 0.1f);
        // 540 degrees end where 180 do, so blending straight between the two rotations would show
        // 90 here and not 270. At this speed a hundredth of a second is worth 5.4 degrees, hence
        // the wide tolerance.
        Assert.Equal(270, item.LocalEuler.Y, 10f);
        host.Pass(0.6);
        Assert.Equal(new Vector3(4, 4, 0), item.LocalPosition);
        Assert.Equal(180, item.LocalEuler.Y, 0.1f);
    }

    private Transform Add() => new SceneObject("Item", host.Scene.Root).Transform;
}
