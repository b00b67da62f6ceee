namespace GameScene.Krandel;

/// <summary>Where a player's plate is, and beside it what lies on the table.</summary>
public sealed class SeatPlace
{
    /// <summary>Its middle, in the picture.</summary>
    public required Vector2 Plate { get; init; }

    /// <summary>What the card counts, in the picture: it leaves the numbers of the cards in sight.</summary>
    public required Vector2 Number { get; init; }

    /// <summary>-1 at the left, 1 at the right, 0 for the player of this device and straight across.</summary>
    public int Side { get; init; }

    /// <summary>The hidden card.</summary>
    public required Vector3 Card { get; init; }

    /// <summary>The one that was discarded, half under it.</summary>
    public required Vector3 Discard { get; init; }

    /// <summary>Of both cards: where there is room they are larger.</summary>
    public float CardScale { get; init; } = 1;

    /// <summary>The middle of the heap.</summary>
    public required Vector3 Medals { get; init; }

    /// <summary>The middle of a row.</summary>
    public required Vector3 Bet { get; init; }

    /// <summary>Where the bet goes when the player passes.</summary>
    public required Vector3 Pushed { get; init; }

    /// <summary>The chip of whoever has passed.</summary>
    public required Vector3 Passed { get; init; }

    /// <summary>The sign of whoever acts first.</summary>
    public required Vector3 First { get; init; }

    /// <summary>There is no room above the plate.</summary>
    public bool IsBelowEdge { get; init; }
}
