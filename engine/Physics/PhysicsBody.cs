using System.Numerics;
using Jitter2.Dynamics;

namespace Ludaro.Engine;

/// <summary>A piece as its <see cref="PhysicsWorld"/> knows it.</summary>
public sealed class PhysicsBody
{
    internal PhysicsBody(PhysicsWorld world, RigidBody inner, PhysicsShape shape) => (World, Inner, Shape) = (world, inner, shape);

    public PhysicsWorld World { get; }

    public PhysicsShape Shape { get; }

    /// <summary>Whatever the body stands for; answers of the world lead back to it.</summary>
    public object? Owner { get; init; }

    /// <summary>Nothing moves it, and others land on it.</summary>
    public bool IsFixed => Inner.MotionType == MotionType.Static;

    /// <summary>Lies still until something touches it.</summary>
    public bool IsAtRest => !Inner.IsActive;

    public Vector3 Position => (Vector3)Inner.Position / World.Settings.Scale - Vector3.Transform(Shape.Center, Rotation);

    public Quaternion Rotation => Inner.Orientation;

    /// <summary>Units a second.</summary>
    public Vector3 Velocity
    {
        get => (Vector3)Inner.Velocity / World.Settings.Scale;
        set
        {
            Inner.Velocity = value * World.Settings.Scale;
            World.Wake();
        }
    }

    internal RigidBody Inner { get; }

    /// <summary>Seconds since it last lay still.</summary>
    internal float Unrest { get; set; }

    public void Place(Vector3 position, Quaternion rotation)
    {
        Inner.Orientation = rotation;
        Inner.Position = (position + Vector3.Transform(Shape.Center, rotation)) * World.Settings.Scale;
        World.Wake();
    }

    /// <summary>Puts it to rest where it is. It has to lie on something: it would float.</summary>
    public void Rest()
    {
        Inner.SetActivationState(false);
        World.Wake();
    }

    /// <summary>Takes it out of the world; what lay on it falls.</summary>
    public void Remove() => World.Remove(this);
}
