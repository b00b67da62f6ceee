/*
 * Turns a filter text into pairs of name and number once, and then tests listed rooms against
 * them.
 */
using System.Globalization;

namespace Ludaro.Online.Service;

/// <summary>Conditions on listed numbers, such as "C0 = 0 AND C1 = 1".</summary>
internal sealed class RoomFilter
{
    private readonly (string Name, int Number)[] conditions;

    public RoomFilter(string text)
    {
        string[] parts = text.Split(" AND ");
        // The example above gives (C0, 0) and (C1, 1). An empty text still yields one part, which
        // is no condition, and so throws.
        conditions = [.. parts.Select(part => part.Split(" = ") is [var name, var number]
            && int.TryParse(number, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
                ? (name, value)
                : throw new InvalidDataException($"No condition: {part}"))];
    }

    /// <summary>
    /// A property that is missing or holds bytes fails its condition.
    /// </summary>
    public bool Fits(ListedRoom room) => conditions.All(condition =>
        room.Properties.TryGetValue(condition.Name, out var value) && value.Bytes == null && value.Number == condition.Number);
}
