namespace GameScene.Pindle;

/// <summary>The chips on the face, the lowest first. The latest always lies on top, and all others close up below it.</summary>
public sealed class FaceStack(IReadOnlyDictionary<ChipId, Transform> chips)
{
    private readonly List<ChipId> order = [];

    public bool IsEmpty => order.Count == 0;

    public bool Contains(ChipId chip) => order.Contains(chip);

    /// <summary>Over the place where the chip waits.</summary>
    public float HeightOf(ChipId chip) => ChipPlaces.OnFace + ChipPlaces.OnNext * order.IndexOf(chip);

    public void Clear() => order.Clear();

    public void Put(ChipId chip)
    {
        order.Remove(chip);
        order.Add(chip);
        Restack();
    }

    public void Take(ChipId chip)
    {
        if (order.Remove(chip))
            Restack();
    }

    private void Restack()
    {
        foreach (var chip in order)
            chips[chip].LocalPosition = chips[chip].LocalPosition with { Y = HeightOf(chip) };
    }
}
