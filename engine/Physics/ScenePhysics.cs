using System.Numerics;

namespace Ludaro.Engine;

/// <summary>Moves the loose pieces of a scene, in game time, after the animations of the frame; it rests while all lie still.</summary>
public sealed class ScenePhysics
{
    private readonly MainLoop loop;
    private readonly List<PhysicsPiece> pieces = [];
    private double time;

    internal ScenePhysics(MainLoop loop)
    {
        this.loop = loop;
        loop.Add(FramePhase.LateUpdate, () => loop.Guard(this, static physics => physics.Run()));
    }

    /// <summary>All solid pieces of the scene; nothing while there are none.</summary>
    public PhysicsWorld? World { get; private set; }

    internal PhysicsBody Add(PhysicsPiece piece)
    {
        World ??= new PhysicsWorld(PhysicsSettings.Table);
        pieces.Add(piece);
        return World.Add(
            piece.Shape, piece.Transform.Position, piece.Transform.Rotation, piece.Motion == PieceMotion.Fixed, piece);
    }

    internal void Remove(PhysicsPiece piece, PhysicsBody body)
    {
        pieces.Remove(piece);
        body.Remove();
        if (pieces.Count > 0)
            return;
        World!.Dispose();
        World = null;
    }

    private void Run()
    {
        if (World == null)
            return;
        foreach (var piece in pieces)
            piece.FollowObject();
        if (World.IsAtRest)
        {
            time = 0;
            return;
        }
        for (time += loop.Time.Delta; time >= World.Settings.StepSeconds && !World.IsAtRest; time -= World.Settings.StepSeconds)
            World.Step();
        foreach (var piece in pieces)
            piece.FollowBody();
    }
}
