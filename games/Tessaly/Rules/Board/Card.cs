namespace Game.Tessaly;

/// <summary>There is one of each for all games: hands and piles hold these.</summary>
public abstract record Card(CardId Id);

/// <param name="Oxygen">So many dice it is worth.</param>
public sealed record OxygenCard(CardId Id, int Oxygen) : Card(Id);

/// <summary>Breaks the generator at which it is drawn.</summary>
public sealed record MagneticStormCard(CardId Id) : Card(Id);
