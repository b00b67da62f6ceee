using System.Numerics;
using Game.Tumbrix;
using GameScene.Tumbrix;
using PhysicsSimulator;

namespace Ludaro.Tumbrix.Tests;

/// <summary>Where the frame goes that shows the place of a piece.</summary>
public sealed class PlacingHandTests : IDisposable
{
    private const float Edge = 6.5f;

    private readonly PlacementTest test = new(new SimulatorWrapper(Raft.ForMany, 1));
    private readonly PlacingHand hand;
    private Posture? accepted;

    public PlacingHandTests() => hand = new PlacingHand(test);

    public void Dispose() => test.Dispose();

    /// <summary>Held for too long, they would push the plank into the sea.</summary>
    [Fact]
    public void KeysStopBeforeTheEdgeAndAgainWhereTheSeaBegins()
    {
        hand.Take(PutObjectState.PutLumber, default, Quaternion.Identity, lumber: null);
        Push(new(0, 0.1f), frames: 200);
        Assert.InRange(hand.Cursor.Y, Edge - 1.5f, Edge - 0.5f);
        Push(default, frames: 1);
        Push(new(0, 0.1f), frames: 200);
        Assert.InRange(hand.Cursor.Y, Edge, Edge + 1.1f);
        Assert.True(hand.Try().IsOk);
    }

    [Fact]
    public void APlankThatIsLetGoOverTheSeaIsBackWhereItMayLie()
    {
        hand.Take(PutObjectState.PutLumber, default, Quaternion.Identity, lumber: null);
        Push(new(0, 1), frames: 12, isDragged: true);
        Assert.False(hand.Try().IsSupported);
        Push(default, frames: 1);
        Assert.True(hand.Try().IsOk);
    }

    /// <summary>Also where the hand is far beside it.</summary>
    [Fact]
    public void APersonStaysOnThePlank()
    {
        var plank = new Posture(new Vector3(0, 2, 3), Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.6f));
        test.Place(PutObjectState.PutLumber, plank);
        hand.Take(PutObjectState.PutHuman, plank.Position, Quaternion.Identity, plank);
        Push(new(0.3f, 0.2f), frames: 30, isDragged: true);
        Assert.True(hand.IsBesidePlank && hand.Try().IsOk);
        Push(default, frames: 1);
        Assert.True(!hand.IsBesidePlank && hand.Try().IsOk);
        Push(new(-0.3f, 0.2f), frames: 30);
        Assert.True(!hand.IsBesidePlank && hand.Try().IsOk);
    }

    private void Push(Vector2 move, int frames, bool isDragged = false)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            hand.Move(new PlacingWish(move, 0, isDragged, false, false), accepted);
            if (hand.Try() is { IsOk: true } seating)
                accepted = new Posture(seating.Position, hand.Rotation);
        }
    }
}
