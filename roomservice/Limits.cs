namespace Ludaro.Online.Service;

/// <summary>What one member may ask for. Who wants more doesn't speak for the program, and is dropped.</summary>
internal static class Limits
{
    public const int Members = 16;

    /// <summary>Players that a room knows again.</summary>
    public const int KnownPlayers = 100;

    /// <summary>Bytes of a login. What isn't logged in yet gets no more memory than that.</summary>
    public const int Login = 4096;

    /// <summary>Bytes of anything else. With what the service adds it must fit into a message to the others.</summary>
    public const int Request = Frames.LongestMessage - 100;

    /// <summary>Bytes that masters hear of who isn't let in. A player needs less than 1000, and again for each new master.</summary>
    public const int Introduction = 4096;

    /// <summary>Bytes that wait while a member is held back, besides the request that is read.</summary>
    public const int ReadAhead = 64 * 1024;

    /// <summary>Rooms in a list. With all their properties they must fit into a message; of more some are chosen by chance.</summary>
    public const int Listed = 100;

    /// <summary>Of them from one address, so that one person can't hide all others.</summary>
    public const int ListedFromOne = 20;

    private const int Properties = 16;
    private const int PropertyBytes = 1024;
    private const int NameLength = 32;
    private const int VersionLength = 16;
    private const int UserLength = 64;
    private const int FilterLength = 200;

    public static void Check(Login login)
    {
        Require(uint.TryParse(login.Nickname, out var id) && id.ToString() == login.Nickname, "nickname");
        Require(login.UserId is { Length: <= UserLength }, "user");
        Require(login.Version is { Length: > 0 and <= VersionLength }, "version");
    }

    public static void Check(CreateRoom wish)
    {
        CheckName(wish.Name);
        Require(wish.MostMembers is > 0 and <= Members, "number of members");
        Require(wish.Listed is { Length: <= Properties } && wish.Listed.All(IsName), "listed properties");
        Check(wish.Properties);
    }

    public static void Check(SendEvent message) => Require(message.Targets is not { Length: > Members }, "targets");

    public static void Check(ListRooms wish) => Require(wish.Filter is { Length: <= FilterLength }, "filter");

    public static void CheckName(string name) => Require(IsName(name), "name");

    public static void Check(Dictionary<string, PropertyValue> properties) => Require(
        properties is { Count: <= Properties } && properties.All(property => IsName(property.Key))
            && properties.Values.Sum(value => (long)(value.Bytes?.Length ?? 0)) <= PropertyBytes,
        "properties");

    private static bool IsName(string? text) => text is { Length: > 0 and <= NameLength } && text.All(char.IsAsciiLetterOrDigit);

    private static void Require(bool condition, string subject)
    {
        if (!condition)
            throw new InvalidDataException($"Beyond the limits: {subject}.");
    }
}
