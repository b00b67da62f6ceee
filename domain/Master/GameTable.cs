/*
 * Holds one row for each game, from which MainMaster takes its list and its lookup by title. Row
 * fills in the common values with every switch off, and the with-expressions then turn on or
 * replace what differs for a game.
 */
namespace Master;

/// <summary>The games, in the order in which they came.</summary>
internal static class GameTable
{
    /// <summary>
    /// Titles must be unique, because MainMaster builds a dictionary from them. A replaced value
    /// leaves its siblings alone: Morvane's box is Mrv, while its icon and website stay morvane.
    /// Tessaly allows computers but also sets NpcToPlayer, so its HasComputers is false.
    /// </summary>
    public static GameMaster[] Rows { get; } =
    [
        Row(GameTitle.Morvane, 1, (2, 6, 6), 30, "8+", 2, "Ilvo Tarn", "Mera Quist") with
        {
            GameBox = "Mrv", AllowGuest = true, AllowNpc = true, DrawsSeats = true, EnableGameBoxDecoration = true,
        },
        Row(GameTitle.Ruskle, 1, (3, 8, 6), 5, "8+", 1, "Dessa Orl") with { AllowGuest = true, FreeCommunication = true },
        Row(GameTitle.Zentro, 1, (3, 4, 4), 15, "10+", 3, "Corvin Haddal") with { AllowNpc = true, DrawsSeats = true },
        Row(GameTitle.Tessaly, 1, (2, 5, 5), 40, "10+", 3, "Nim Averro") with { AllowGuest = true, AllowNpc = true, NpcToPlayer = true },
        Row(GameTitle.Pindle, 2, (3, 8, 6), 10, "9+", 1, "Dessa Orl") with { AllowGuest = true, FreeCommunication = true },
        Row(GameTitle.Oskary, 3, (2, 5, 5), 15, "9+", 2, "Pell Brandow") with { AllowNpc = true, Website = "oskary-the-case" },
        Row(GameTitle.Ombrel, 4, (2, 4, 4), 15, "8+", 3, "Sovi Lanther") with { AllowNpc = true },
        Row(GameTitle.Halvex, 5, (3, 5, 5), 10, "9+", 2, "Corvin Haddal") with { AllowNpc = true },
        Row(GameTitle.Ferrow, 6, (2, 8, 6), 5, "6+", 1, "Tavi Monsk") with
        {
            SingleOfflineMode = true, AllowGuest = true, RequiredControllers = true, AllowNpc = true,
        },
        Row(GameTitle.Glimmet, 7, (2, 8, 6), 15, "7+", 1, "Nim Averro") with
        {
            SingleOfflineMode = true, AllowGuest = true, FreeCommunication = true,
        },
        Row(GameTitle.Krandel, 8, (3, 8, 6), 15, "8+", 2, "Pell Brandow") with { AllowNpc = true },
        Row(GameTitle.Tumbrix, 9, (2, 8, 6), 20, "7+", 1, "Tavi Monsk", "Sovi Lanther") with
        {
            SingleOfflineMode = true, AllowGuest = true, AllowNpc = true,
        },
    ];

    /// <summary>
    /// The tuple runs minimum, maximum, recommended, but GameMaster takes the maximum first, so the
    /// two are swapped below; (2, 8, 6) means 2 to 8 players, best with 6.
    /// </summary>
    private static GameMaster Row(
        GameTitle title, int version, (int Min, int Max, int Recommended) players, int minutes, string age, int difficulty,
        params string[] designers)
    {
        // Lowered the same way under every system language, since it serves as icon name and as
        // part of the web address.
        var name = title.ToString().ToLowerInvariant();
        return new GameMaster(
            title, title.ToString(), players.Max, players.Min, players.Recommended, false, false, false, minutes, age, false, false, false,
            name, difficulty, version, designers, false, name);
    }
}
