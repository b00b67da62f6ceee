/*
 * Keeps one pool for each stone colour and one for coins. A piece is reset on its way out, not on
 * its way back, so whatever size, turn or motion it was returned with doesn't matter.
 */
namespace GameScene.Ombrel;

/// <summary>Lends stones and coins; those given back are used again before new ones are made.</summary>
public sealed class StoneObjectPool(ComponentAsset components, SceneObject world)
{
    private readonly Dictionary<StoneColor, GameSceneObjectPool<StoneObject>> stones = Constant.Colors.ToDictionary(
        color => color, color => new GameSceneObjectPool<StoneObject>(world.Transform, components.GetStoneObject(color)));

    private readonly GameSceneObjectPool<StoneObject> medals = new(world.Transform, components.GetMedalObject);

    /// <summary>Stones that are out now.</summary>
    public int RentCount => stones.Values.Sum(pool => pool.Rented.Count);

    public StoneObject Rent(StoneColor color) => Reset(stones[color].Rent());

    public StoneObject RentMedal() => Reset(medals.Rent());

    /// <summary>Takes them off the table.</summary>
    public void Return(IEnumerable<StoneObject> pieces)
    {
        // A piece without a colour is a coin and goes to the medals, which RentCount leaves out.
        foreach (var piece in pieces)
            (piece.Color is { } color ? stones[color] : medals).Return(piece);
    }

    /// <summary>
    /// The piece stays Carried at the world's origin until its renter places it.
    /// </summary>
    private static StoneObject Reset(StoneObject piece)
    {
        (piece.Piece.Motion, piece.Size) = (PieceMotion.Carried, 1);
        var place = piece.Transform;
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (default, Quaternion.Identity, Vector3.One);
        return piece;
    }
}
