namespace GameScene.Pindle;

/// <summary>Finds the chip that is meant by a place of the table.</summary>
internal static class ChipPicking
{
    /// <summary>Squares of distances: the larger a chip, the farther from its middle it is meant.</summary>
    private static float ReachOf(FaceChipShapes shape) => shape switch
    {
        FaceChipShapes.A or FaceChipShapes.B or FaceChipShapes.C or FaceChipShapes.D => 0.06f,
        FaceChipShapes.I or FaceChipShapes.J => 0.04f,
        _ => 0.05f,
    };

    /// <summary>
    /// On the face the highest, and among small ones on top the nearest; only then those that wait.
    /// </summary>
    public static ChipId? Find(IReadOnlyDictionary<ChipId, Transform> chips, FaceStack face, Vector3 place)
    {
        var near = chips.Where(chip => Distance(chip.Value) < ReachOf(Constant.FaceParts[chip.Key])).ToArray();
        var onFace = near.Where(chip => face.Contains(chip.Key)).OrderByDescending(chip => face.HeightOf(chip.Key)).ToArray();
        var smallOnTop = onFace.TakeWhile(chip => Constant.FaceParts[chip.Key] >= FaceChipShapes.K).ToArray();
        return smallOnTop.Length > 0 ? Nearest(smallOnTop) : onFace.Length > 0 ? onFace[0].Key : near.Length > 0 ? Nearest(near) : null;

        ChipId Nearest(KeyValuePair<ChipId, Transform>[] found) => found.MinBy(chip => Distance(chip.Value)).Key;

        float Distance(Transform chip) => (chip.Position with { Y = 0 } - place with { Y = 0 }).LengthSquared();
    }
}
