/*
 * Moves the hand that holds a piece, frame by frame, over a raft with nobody on it, and checks
 * where the piece may end up. Take gives the hand a piece, Push makes the same move for some
 * frames, and a Push of nothing for one frame stands for letting go. Keys and dragging differ:
 * keys stop at borders, while a drag may go beyond and is put right on release.
 */
using System.Numerics;
using Game.Tumbrix;
using GameScene.Tumbrix;
using PhysicsSimulator;

namespace Ludaro.Tumbrix.Tests;

/// <summary>Where the frame goes that shows the place of a piece.</summary>
public sealed class PlacingHandTests : IDisposable
{
    /// <summary>
    /// Half the raft's width: its edge lies this far from the middle along both axes.
    /// </summary>
    private const float Edge = 6.5f;

    private readonly PlacementTest test = new(new SimulatorWrapper(Raft.ForMany, 1));
    private readonly PlacingHand hand;

    public PlacingHandTests() => hand = new PlacingHand(test);

    public void Dispose() => test.Dispose();

    /// <summary>Held for too long, they would push the plank into the sea.</summary>
    [Fact]
    public void KeysStopBeforeTheEdgeAndAgainWhereTheSeaBegins()
    {
        hand.Take(PutObjectState.PutLumber, default, Quaternion.Identity, lumber: null);
        // 200 frames of 0.1 would be 20 units, but the keys hold the plank between 5 and 6.
        Push(new(0, 0.1f), frames: 200);
        Assert.InRange(hand.Cursor.Y, Edge - 1.5f, Edge - 0.5f);
        // Letting go once lets the next push pass the first stop. That push ends between 6.5 and
        // 7.6, where the plank still touches the raft.
        Push(default, frames: 1);
        Push(new(0, 0.1f), frames: 200);
        Assert.InRange(hand.Cursor.Y, Edge, Edge + 1.1f);
        Assert.True(hand.Try().IsOk);
    }

    /// <summary>And not where only its end touches the raft; but who wants it there gets it.</summary>
    [Fact]
    public void APlankThatIsLetGoOverTheSeaIsBackWhereItHolds()
    {
        hand.Take(PutObjectState.PutLumber, default, Quaternion.Identity, lumber: null);
        // 40 frames of 0.3 are 12 units. There the plank's end still reaches the raft, so letting
        // go leaves it where it is.
        Push(new(0.3f, 0), frames: 40, isDragged: true);
        Push(default, frames: 1);
        Assert.True(hand.Try().IsOk);
        Assert.Equal(12, hand.Cursor.X, 0.01f);
        // Another 12 units take it to 24, out of reach of the raft. It comes back to within 6.5,
        // where it lies well, and not to 12, where it would only just touch.
        Push(new(0.3f, 0), frames: 40, isDragged: true);
        Assert.False(hand.Try().IsSupported);
        Push(default, frames: 1);
        Assert.True(hand.Try().IsOk);
        Assert.InRange(hand.Cursor.X, 0, Edge);
    }

    /// <summary>Also where the hand is far beside it.</summary>
    [Fact]
    public void APersonStaysOnThePlank()
    {
        var plank = new Posture(new Vector3(0, 2, 3), Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.6f));
        test.Place(PutObjectState.PutLumber, plank);
        hand.Take(PutObjectState.PutHuman, plank.Position, Quaternion.Identity, plank);
        // The hand is dragged 9 and 6 units away, off the turned plank, yet the person's place
        // stays on it. Letting go brings the hand back too.
        Push(new(0.3f, 0.2f), frames: 30, isDragged: true);
        Assert.True(hand.IsBesidePlank && hand.Try().IsOk);
        Push(default, frames: 1);
        Assert.True(!hand.IsBesidePlank && hand.Try().IsOk);
        // With keys the hand never gets beside the plank.
        Push(new(-0.3f, 0.2f), frames: 30);
        Assert.True(!hand.IsBesidePlank && hand.Try().IsOk);
    }

    [Fact]
    public void APersonGetsToTheEndOfAPlankThatSticksOutFar()
    {
        var plank = new Posture(new Vector3(13, 2, 0), Quaternion.Identity);
        test.Place(PutObjectState.PutLumber, plank);
        hand.Take(PutObjectState.PutHuman, plank.Position, Quaternion.Identity, plank);
        // The hand goes 18 units on from 13, far past the plank's end. The person stops beyond 19,
        // though the raft ends at 6.5.
        Push(new(0.3f, 0), frames: 60, isDragged: true);
        Assert.True(hand.Try() is { IsOk: true, Position.X: > 19 });
    }

    private void Push(Vector2 move, int frames, bool isDragged = false)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            // Try follows each move, as the place is looked for in every frame and not only at the
            // end of a push.
            hand.Move(new PlacingWish(move, 0, isDragged, false, false));
            hand.Try();
        }
    }
}
