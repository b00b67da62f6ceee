using MessagePack;

namespace Game.Pindle;

/// <summary>How a chip lies on the face, seen from the place where it waits beside it.</summary>
[MessagePackObject]
public sealed record ChipLayout(
    [property: Key(0)] ChipId Id, [property: Key(1)] Vector3 Position, [property: Key(2)] Quaternion Rotate);
