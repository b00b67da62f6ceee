using PhysicsSimulator;

namespace GameScene.Tumbrix;

/// <summary>Where person and chest stand on the plank of their turn.</summary>
public static class OnPlank
{
    private const float BesideHuman = 3;

    /// <summary>To that side of the person where more of the plank is left.</summary>
    public static Vector3 ChestPlace(Posture plank, Vector3 human)
    {
        var along = Seen(plank, human).X;
        return At(plank, along + (along > 0 ? -BesideHuman : BesideHuman));
    }

    /// <summary>Whoever aims beside the plank means its edge.</summary>
    public static Vector3 Nearest(Posture plank, PieceShape piece, Vector3 wanted)
    {
        var room = (PieceShape.Lumber.Size - new Vector3(piece.Size.X)) / 2;
        var place = Seen(plank, wanted);
        return At(plank, Math.Clamp(place.X, -room.X, room.X), Math.Clamp(place.Z, -room.Z, room.Z));
    }

    private static Vector3 At(Posture plank, float along, float across = 0) =>
        plank.Position + Vector3.Transform(new Vector3(along, 0, across), plank.Rotation);

    private static Vector3 Seen(Posture plank, Vector3 place) =>
        Vector3.Transform(place - plank.Position, Quaternion.Inverse(plank.Rotation));
}
