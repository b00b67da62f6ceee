namespace Game.Tessaly;

/// <summary>Why an action can't be taken. Of several reasons the last is the one to tell: it is the nearest to being gone.</summary>
public enum Obstacle
{
    /// <summary>Nobody is ever offered it.</summary>
    Never,
    NobodyBeside,

    /// <summary>Things are swapped only out on the way.</summary>
    AtBase,
    NothingToShare,
    NothingCarried,
    NothingToGather,
    NothingFaceDown,
    DroppedTooOften,
    OnceATurn,
    NoneLeft,
    NoFreeSpace,
    Riding,
    ContainerFull,

    /// <summary>The neighbour can't carry that much.</summary>
    OtherContainerFull,
    TooFewPoints,
}
