using System.Numerics;
using MessagePack;

namespace Game;

/// <summary>A moment of a drawn line: seconds since its beginning, where the pen was and how fast it moved.</summary>
[MessagePackObject]
public sealed record StrokePoint(
    [property: Key(0)] float Time, [property: Key(1)] Vector2 Position, [property: Key(2)] Vector2 Velocity);

[MessagePackObject]
public sealed record LineStroke([property: Key(0)] IReadOnlyList<StrokePoint>? Points);

[MessagePackObject]
public sealed record StrokePoint3(
    [property: Key(0)] float Time, [property: Key(1)] Vector3 Position, [property: Key(2)] Vector3 Velocity);

[MessagePackObject]
public sealed record LineStroke3([property: Key(0)] IReadOnlyList<StrokePoint3>? Points);
