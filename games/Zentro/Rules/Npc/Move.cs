namespace GameScene.Zentro;

public enum MoveKind
{
    TakeCardFromPile,
    TakeCardFromMarket,
    PutCardToEstablished,
    PutCardToMarket,
}

/// <summary>A move as a search sees it: all cards of a company are alike.</summary>
/// <param name="Company">None for whatever lies on the pile.</param>
public readonly record struct Move(MoveKind Kind, Company? Company = null);
