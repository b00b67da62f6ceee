using System.Security.Cryptography;
using System.Text;
using Ludaro.Online;
using MessagePack;
using VelkCore.Repository;

namespace Multiplay;

/// <summary>Nobody but this device knows it: by it the online service recognises a player who comes back.</summary>
[MessagePackObject]
public sealed record DeviceKey([property: Key(0)] byte[] Value) : IStorable<DeviceKey, DeviceSpecificStorage>
{
    private const int Size = 32;

    private static readonly DeviceKey Fresh = new(RandomNumberGenerator.GetBytes(Size));

    /// <summary>Of the player whose first program this device has started.</summary>
    public UserId CreateUser() => new(ProvenId.Create(SecretOf("")));

    /// <summary>What the service is to know of this key. The own player proves the id with it; whoever else plays here has another one.</summary>
    public Guid GetSecret(UserId user) => SecretOf(user == CreateUser() ? "" : user.Value);

    /// <summary>Made at the first use. Where it can't be kept, it holds for this run of the program.</summary>
    public static DeviceKey Get()
    {
        if (Static.Repository.TryLoad(Tag<DeviceKey>.Type, out var known) && known.Value is { Length: Size })
            return known;
        if (Static.Repository.TryGetStorage<DeviceSpecificStorage>(out _))
            Static.Repository.Commit(Command.Save(Fresh)).Detach();
        return Fresh;
    }

    private Guid SecretOf(string user) => new(HMACSHA256.HashData(Value, Encoding.UTF8.GetBytes(user)).AsSpan(0, 16));
}
