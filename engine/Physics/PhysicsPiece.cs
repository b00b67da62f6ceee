using System.Numerics;

namespace Ludaro.Engine;

public enum PieceMotion
{
    /// <summary>An animation moves it, through all others.</summary>
    Carried,

    /// <summary>It stays where it is put, and others land on it or lean against it: a table, a wall without looks, a stack.</summary>
    Fixed,

    /// <summary>It falls, is pushed and comes to rest.</summary>
    Loose,
}

/// <summary>A scene object that physics knows. Its shape is in units of the table, whatever the object's scale.</summary>
public sealed class PhysicsPiece : Component
{
    private PhysicsBody? body;
    private int moves;

    public PhysicsShape Shape
    {
        get;
        set
        {
            field = value;
            Renew();
        }
    } = PhysicsShape.Box(Vector3.One);

    /// <summary>Who moves it now. It can change at any moment; a piece that becomes loose falls from where it is.</summary>
    public PieceMotion Motion
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Renew();
        }
    }

    /// <summary>Lies still until something touches it.</summary>
    public bool IsAtRest => body?.IsAtRest ?? true;

    /// <summary>
    /// Lets it fall from where it is, or from above what is there already. When skipping, it lies on the table at once, on others of its
    /// kind or beside them.
    /// </summary>
    public void Drop(SkipToken skip = default)
    {
        Motion = PieceMotion.Carried;
        if (IsRunning && Tree.Physics.World is { } world)
        {
            if (skip.IsRequested)
                (Transform.Position, Transform.Rotation) = RestingPlace.Find(world, Shape, Transform.Position, Transform.Rotation);
            else
                Transform.Position = RestingPlace.Clear(world, Shape, Transform.Position, Transform.Rotation);
        }
        Motion = PieceMotion.Loose;
        if (skip.IsRequested)
            body?.Rest();
    }

    protected override void OnEnabled() => Renew();

    protected override void OnDisabled() => Renew();

    /// <summary>An object that somebody moved, or that lies on a moved one, takes its body along. It falls anew from there.</summary>
    internal void FollowObject()
    {
        if (moves == Transform.MoveCount)
            return;
        moves = Transform.MoveCount;
        if (IsInPlace)
            return;
        if (Motion == PieceMotion.Loose && !IsAtPosition)
            body!.Velocity = Vector3.Zero;
        body!.Place(Transform.Position, Transform.Rotation);
    }

    internal void FollowBody()
    {
        if (Motion != PieceMotion.Loose || IsInPlace)
            return;
        (Transform.Position, Transform.Rotation) = (body!.Position, body.Rotation);
        moves = Transform.MoveCount;
    }

    private bool IsAtPosition => Vector3.DistanceSquared(body!.Position, Transform.Position) < 1e-10f;

    private bool IsInPlace => IsAtPosition && MathF.Abs(Quaternion.Dot(body!.Rotation, Transform.Rotation)) > 0.999999f;

    private void Renew()
    {
        if (body != null)
            Tree.Physics.Remove(this, body);
        body = null;
        if (!IsRunning || Motion == PieceMotion.Carried)
            return;
        body = Tree.Physics.Add(this);
        moves = Transform.MoveCount;
    }
}
