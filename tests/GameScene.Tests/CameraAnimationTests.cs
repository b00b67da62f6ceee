/*
 * Runs the camera's zoom and winner shots on a test table and measures where the camera ends and
 * what it shows. A zoom is awaited for a handle that can go on with Next, go back with Return or
 * be disposed. The position noted in the constructor, before any shot, is what the camera has to
 * come back to.
 */
using System.Numerics;

namespace Ludaro.GameScene.Tests;

public sealed class CameraAnimationTests : IDisposable
{
    private readonly TestTable table = new();
    private readonly Vector3 home;

    public CameraAnimationTests() => home = Camera.Position;

    private Transform Camera => table.Camera.Transform;

    public void Dispose() => table.Dispose();

    [Fact]
    public void ComesCloseGoesOnAndReturns()
    {
        var before = table.Host.Loop.Time.Elapsed;
        var zoom = table.Await(() => CameraAnimation.Zoom(new ZoomParameters { TargetObject = table.Piece(1), Distance = 2 }));
        Assert.InRange(table.Host.Loop.Time.Elapsed - before, 0.7, 0.76);
        Assert.Equal(2, Vector3.Distance(Camera.Position, new Vector3(1, 0, 0)), 0.001f);
        // The target has to be in the middle of the screen, which is (640, 360) at 1280 by 720.
        Assert.Equal(new Vector2(640, 360), Vector2.Round(table.Camera.WorldToScreen(new Vector3(1, 0, 0))));

        table.Await(() => zoom.Next(new ZoomParameters { TargetPosition = Vector3.Zero, Distance = 1, Wait = 0 }));
        Assert.Equal(1, Camera.Position.Length(), 0.001f);
        table.Await(() => zoom.Return());
        Assert.Equal(home, Camera.Position);
        table.Await(() => zoom.Next(new ZoomParameters()));
        // Disposing without Return must bring the camera home too, and at once, since no frame
        // passes before the check.
        zoom.Dispose();
        Assert.Equal(home, Camera.Position);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 720)]
    [InlineData(600, 1000)]
    [InlineData(950, 1000)]
    public void TheWinnerAndAllOthersAreBesideTheListOfTheResultOrAboveIt(int width, int height)
    {
        var others = new float[] { -1.9f, -0.8f, 1 };
        table.Await(() => CameraAnimation.ShowWinner(
            table.Piece(0), height: 1, view: CameraAnimation.LowView, sides: WinnerFrame.SidesOf(others, half: 0.2f)));
        // The screen changes only after the shot is set, so the framing has to follow the new
        // size.
        table.Host.Screen.Size = new Vector2(width, height);
        table.Frames(3);

        var unit = table.Canvas.Get<Canvas>()!.UnitPixels;
        // On a tall screen the list takes a strip along the bottom, otherwise 306 units at the
        // right; the players must be in what remains.
        var list = width < height ? new Vector2(width, ResultLayout.TallHeight * unit) : new Vector2(width - 306 * unit, 0);
        foreach (var place in others.Append(0))
        {
            var seen = table.Camera.WorldToScreen(new Vector3(place, 0.5f, 0));
            Assert.InRange(seen.X, 0, list.X);
            Assert.InRange(seen.Y, list.Y, height);
        }
    }

    [Fact]
    public void WhateverCutsItShortTheCameraIsBackWhereItWas()
    {
        using var cancelled = new CancellationTokenSource();
        Task zooming = null!;
        // The zoom is only started here, not awaited, so that it can be cancelled halfway.
        table.Do(() => zooming = CameraAnimation.Zoom(new ZoomParameters { Distance = 1 }, cancelled.Token));
        table.Frames(5);
        Assert.NotEqual(home, Camera.Position);
        cancelled.Cancel();
        table.Frames(2);
        Assert.True(zooming.IsCanceled);
        Assert.Equal(home, Camera.Position);

        var zoom = table.Await(() => CameraAnimation.Zoom(new ZoomParameters { Distance = 1 }, skipToken: SkipToken.Always));
        Assert.NotEqual(home, Camera.Position);
        zoom.Dispose();
        Assert.Equal(home, Camera.Position);
    }
}
