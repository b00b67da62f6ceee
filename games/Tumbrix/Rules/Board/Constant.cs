namespace Game.Tumbrix;

public static class Constant
{
    public const int MinPlayers = 1;
    public const int MaxPlayers = 8;
    public const int Humans = 5;

    /// <summary>Lost chests that make one unlucky.</summary>
    public const int ManyLost = 3;

    /// <summary>Chests placed alone that are worth a medal.</summary>
    public const int GoodSoloScore = 10;
    public const int GreatSoloScore = 30;

    public static int ChestsPerPlayer(int players) => players switch
    {
        1 => 50,
        2 => 21,
        3 => 14,
        4 or 5 or 6 => 7,
        7 => 6,
        8 => 5,
        _ => throw new ArgumentOutOfRangeException(nameof(players), players, null),
    };
}
