/*
 * Checks where labels on the window plane end up when they follow pieces in 3D space or other
 * labels. A test attaches a follower, moves the piece, the camera or the screen, lets frames run
 * and compares the label with what the camera's own projection gives for the finished frame.
 * Further checks cover staying inside the screen or an area, where a pushed label or part must
 * find its way back, and that a scene at rest neither moves nor allocates.
 */
using System.Numerics;
using Ui.UiElements;

namespace Ludaro.GameScene.Tests;

public sealed class LabelTests : IDisposable
{
    /// <summary>
    /// Built anew for each test case, as xUnit creates an instance per case. This matters here
    /// because tests change the screen's size and the camera.
    /// </summary>
    private readonly TestTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void ALabelIsNeverBehindItsPieceNorTheCamera()
    {
        var piece = table.Piece(0);
        var label = table.Label();
        var balloon = table.Label();

        // In the order that would be wrong if each simply came after the one before.
        var pointing = table.Do(() => balloon.FollowUiObject(label, new Vector2(0, 30)));
        var following = table.Do(() => label.Follow3dObject(piece, new Vector2(0, 5), new Vector3(0, 0.2f, 0)));
        // Added after both followers, this moves piece and camera during LateUpdate. A follower
        // that had already worked out its place in the same pass would be one frame behind.
        piece.Add(new Late(() =>
        {
            piece.Transform.Position += new Vector3(0.01f, 0, 0.02f);
            table.Camera.Transform.Position += new Vector3(-0.02f, 0.01f, 0);
        }));
        for (var frame = 0; frame < 5; frame++)
        {
            table.Frames();
            // Worked out after the frame, so it uses the final places of piece and camera.
            var seen = table.Camera.WorldToScreen(piece.Transform.Position + new Vector3(0, 0.2f, 0));
            // Offsets are in window units and the screen has 1.6 times as many: 5 becomes 8 here.
            // The balloon adds its own 30 to the label's 5, so 35 becomes 56.
            Near(seen + new Vector2(0, 5 * 1.6f), label);
            Near(seen + new Vector2(0, 35 * 1.6f), balloon);
        }

        following.Dispose();
        pointing.Dispose();
        var left = label.Position;
        // The piece and the camera go on moving in these frames, so an unchanged position proves
        // that following has ended.
        table.Frames(2);
        Assert.Equal(left, label.Position);
        piece.Destroy();
        table.Do(() => label.Follow3dObject(table.Piece(0.5f)));
        // No frame is asked for in between: following a new piece places the label with the call
        // itself.
        Near(table.Camera.WorldToScreen(new Vector3(0.5f, 0, 0)), label);
    }

    [Fact]
    public void ALabelThatComesWithItsPieceIsNowhereElseBefore()
    {
        var (piece, label) = (table.Piece(0), table.Label());
        // An inactive label gets no updates of its own, yet following starts now. It is switched
        // on late in the very frame in which the piece jumps, and must not be seen at the old
        // place.
        label.Object.Active = false;
        table.Do(() => label.Follow3dObject(piece));
        piece.Add(new Late(() =>
        {
            label.Object.Active = true;
            piece.Transform.Position = new Vector3(0.3f, 0, 0);
        }));
        table.Frames();
        Near(table.Camera.WorldToScreen(new Vector3(0.3f, 0, 0)), label);
    }

    /// <summary>
    /// The widths give screens narrower and wider than 16:9 at the same height, so the borders lie
    /// elsewhere in window units.
    /// </summary>
    [Theory]
    [InlineData(960, 720)]
    [InlineData(1280, 720)]
    [InlineData(1680, 720)]
    public void LabelsStayOnTheScreenAndReturn(int width, int height)
    {
        table.Host.Screen.Size = new Vector2(width, height);
        var piece = table.Piece(0);
        var label = table.Label();
        // Wider than any of the screens, so it can't fit and shows which side wins.
        var wide = table.Label(width: 4000);
        // Has no follower of its own. It stays visible only if the label counts its children when
        // it is kept on the screen.
        var sign = table.Label(parent: label.Object);
        (sign.Pivot, sign.AnchoredPosition) = (Vector2.Zero, new Vector2(0, 15));
        table.Do(() => label.Follow3dObject(piece, keepInScreen: true));
        table.Do(() => wide.Follow3dObject(piece, keepInScreen: true));
        foreach (var place in new Vector3[] { new(-9, 0, 0), new(9, 0, 0), new(0, 0, 9), new(0, 0, -2.5f), new(3, 0, -9), new(0, 9, -9) })
        {
            piece.Transform.Position = place;
            table.Frames();
            foreach (var corner in Corners(label).Concat(Corners(sign)))
            {
                Assert.InRange(corner.X, -0.01f, width + 0.01f);
                Assert.InRange(corner.Y, -0.01f, height + 0.01f);
            }
            // Corner 0 lies on the left edge. A label that is too wide starts at the screen's left
            // border and runs out on the right, so its beginning can be seen.
            Assert.Equal(0, Corners(wide)[0].X, 0.01f);
        }
        piece.Transform.Position = Vector3.Zero;
        table.Frames();
        // The origin is seen in the middle of the screen. The label must return there exactly,
        // with nothing left over from the pushes before.
        Near(new Vector2(width, height) / 2, label);
    }

    [Fact]
    public void WhatStandsBehindTheCameraIsOutOfSight()
    {
        var label = table.Label();
        table.Do(() => label.Set3dObjectPosition(new Vector3(0.3f, 3, -5)));
        // A plain projection mirrors points behind the camera and could put them within the
        // picture, so the label has to be moved outside the windows' rectangle.
        Assert.False(table.Windows.Rect.Contains(new Vector2(label.Position.X, label.Position.Y)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(150)]
    public void APartOfALabelIsPushedInAloneAndComesBack(float left)
    {
        // With 150 the area starts to the right of the screen's border, which shows that the given
        // area is used and not the screen.
        var area = new SceneObject("Area", table.Windows, ui: true).Rect.Fill(left: left);
        var piece = table.Piece(0);
        var label = table.Label();
        var choice = table.Label(200, label.Object);
        table.Do(() => choice.Object.Add(new KeepInScreen { Area = area }));
        table.Do(() => label.Follow3dObject(piece));
        piece.Transform.Position = new Vector3(-2.3f, 0, 0);
        table.Frames();
        // The label itself stays on its piece. Only its child, with KeepInScreen, is moved.
        Near(table.Camera.WorldToScreen(piece.Transform.Position), label);
        Assert.Equal(Corners(area)[0].X, Corners(choice)[0].X, 0.01f);
        piece.Transform.Position = Vector3.Zero;
        table.Frames();
        // The push is taken back completely once there is space: the child is centred on its label
        // again.
        Assert.Equal(label.Position.X, choice.Position.X, 0.01f);
    }

    [Fact]
    public void TheArrowOfABalloonGoesOnPointing()
    {
        var seat = table.Label();
        seat.AnchoredPosition = new Vector2(375, 0);
        var balloon = table.Label(100);
        var arrow = table.Label(5, balloon.Object);
        arrow.AnchoredPosition = new Vector2(0, -10);
        table.Do(() =>
        {
            balloon.FollowUiObject(seat, keepInScreen: true);
            // The arrow is handed over after following has begun, together with its resting place,
            // from which the opposite shift is reckoned.
            var follower = balloon.Object.Get<FollowUiObject>()!;
            (follower.CounterTarget, follower.CounterTargetDefaultPosition) = (arrow, new Vector2(0, -10));
        });
        table.Frames();
        // The windows reach 400 to each side and the balloon takes 50 of it, so it stops at 350.
        // The arrow makes up for the missing 25 to point at the seat at 375.
        Assert.Equal(350, balloon.AnchoredPosition.X, 0.01f);
        Assert.Equal(25, arrow.AnchoredPosition.X, 0.01f);
        Assert.Equal(seat.Position.X, arrow.Position.X, 0.01f);

        // Far away it points there from the balloon's end.
        seat.AnchoredPosition = new Vector2(-2000, 0);
        table.Frames(3);
        Assert.Equal(-350, balloon.AnchoredPosition.X, 0.01f);
        // The seat lies 1650 beyond the balloon, but the arrow stops at 32 from its middle so that
        // it doesn't leave the balloon.
        Assert.Equal(-32, arrow.AnchoredPosition.X, 0.01f);
        seat.AnchoredPosition = Vector2.Zero;
        table.Frames();
        Assert.Equal(new Vector2(0, -10), arrow.AnchoredPosition);
    }

    [Fact]
    public void ALabelCanFollowToTheSidesOnly()
    {
        var piece = table.Piece(1, 1);
        piece.Transform.Rotation = Rotation.Euler(0, 90, 0);
        var label = table.Label();
        // The offset turns with the piece: 0.5 forwards, turned by 90 degrees around Y, is 0.5
        // along X, as expected below.
        table.Do(() => label.Follow3dObjectLikeChild(piece, offset3d: new Vector3(0, 0, 0.5f)).SyncY = false);
        var height = label.Position.Y;
        piece.Transform.Position = Vector3.Zero;
        table.Frames();
        Assert.Equal(table.Camera.WorldToScreen(new Vector3(0.5f, 0, 0)).X, label.Position.X, 0.01f);
        // Moving the piece from depth 1 to 0 changes its height on the screen. With SyncY off the
        // label must not take part in that.
        Assert.Equal(height, label.Position.Y);
    }

    [Fact]
    public void NothingIsMadeNorMovedWhileNothingChanges()
    {
        var labels = Enumerable.Range(0, 12).Select(i =>
        {
            var label = table.Label();
            // Pieces stand from -2 to 1.3. Every second label is kept on the screen, so both ways
            // of following are measured.
            table.Do(() => label.Follow3dObject(table.Piece(i * 0.3f - 2), keepInScreen: i % 2 == 0));
            table.Do(() => table.Label(200, label.Object).Object.Add<KeepInScreen>());
            return label;
        }).ToArray();
        // The first frames may still place labels and allocate, so they are run before counting
        // starts.
        table.Frames(3);
        var moves = labels.Sum(label => label.MoveCount + label.Children[0].Rect.MoveCount);
        var before = GC.GetAllocatedBytesForCurrentThread();
        table.Frames(100);
        // 2000 bytes in 100 frames are 20 a frame. On a 64-bit runtime the smallest object takes
        // 24, so even one new object per frame would fail.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 2000);
        Assert.Equal(moves, labels.Sum(label => label.MoveCount + label.Children[0].Rect.MoveCount));
    }

    /// <summary>
    /// Compares X and Y only, as depth has no meaning for a place on the screen.
    /// </summary>
    private static void Near(Vector2 expected, RectTransform label)
    {
        Assert.Equal(expected.X, label.Position.X, 0.01f);
        Assert.Equal(expected.Y, label.Position.Y, 0.01f);
    }

    private static Vector3[] Corners(RectTransform rect)
    {
        // GetCorners fills an array of four that the caller provides. A new one each time lets
        // tests hold the corners of several labels at once.
        var corners = new Vector3[4];
        rect.GetCorners(corners);
        return corners;
    }

    /// <summary>
    /// Runs a test's work within the LateUpdate pass, the moment at which followers are most easily
    /// overtaken.
    /// </summary>
    private sealed class Late(Action work) : Component, ILateUpdate
    {
        public void LateUpdate() => work();
    }
}
