using MessagePack;
using VelkCore.Random;

namespace ZaboCore;

/// <summary>What the host sends to every member at the start of a game: all that they must agree on.</summary>
[MessagePackObject]
public sealed record GameSetupParams(
    [property: Key(0)] GameRule Rule,
    [property: Key(1)] IPlayer[] Players,
    [property: Key(2)] int RandomSeed,
    [property: Key(3)] IReadOnlyDictionary<UserId, ulong> StartingUsers,
    [property: Key(4)] IReadOnlyDictionary<string, string> AdditionalParameters,
    [property: Key(5)] TitleSpecificParameter? TitleSpecificParameter)
{
    /// <summary>Whose the people's seats are: a user for each, also for those of guests. Others may play computers' seats.</summary>
    public IEnumerable<UserId> GetOwners() => Players.OfType<IUserOrGuestPlayer>()
        .Where(player => player is not GuestPlayer { IsNpcToPlayerConverted: true }).Select(player => player.Id);

    /// <summary>A seed for a game. Never 0, which some sources refuse.</summary>
    public static int DrawSeed(IRandom random) => random.NextRange(1, int.MaxValue);
}

/// <summary>What only one game needs to know.</summary>
[MessagePackFormatter(typeof(TitleSpecificParameterFormatter))]
public abstract record TitleSpecificParameter;

/// <summary>Who was the impostor lately.</summary>
[MessagePackObject]
public sealed record RuskleTitleSpecificParameter([property: Key(0)] IReadOnlyList<InRoomUniquePlayerId> RuskleMemory)
    : TitleSpecificParameter;

public sealed class TitleSpecificParameterFormatter : UnionFormatter<TitleSpecificParameter>
{
    public TitleSpecificParameterFormatter()
    {
        Add<RuskleTitleSpecificParameter>(0);
    }
}
