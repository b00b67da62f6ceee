using System.Buffers.Binary;
using System.Text;

namespace VelkMultiplay.Ble;

/// <summary>What a guest tells everyone in the network: the code that it looks for, and at which port the host reaches it.</summary>
internal sealed record Announcement(string RoomCode, ushort Port)
{
    public const int LongestSize = 64;

    private const int PortSize = sizeof(ushort);

    /// <summary>Programs of another version don't understand each other.</summary>
    private static readonly byte[] Mark = Encoding.ASCII.GetBytes($"Ludaro {ZaboCore.Version.MatchingVersion()} ");

    public byte[] Write()
    {
        var port = new byte[PortSize];
        BinaryPrimitives.WriteUInt16BigEndian(port, Port);
        return [.. Mark, .. port, .. Encoding.ASCII.GetBytes(RoomCode)];
    }

    /// <summary>Nothing for what is no announcement.</summary>
    public static Announcement? Read(ReadOnlySpan<byte> bytes)
    {
        if (!bytes.StartsWith(Mark) || bytes.Length < Mark.Length + PortSize)
            return null;
        bytes = bytes[Mark.Length..];
        var code = new RoomId(Encoding.ASCII.GetString(bytes[PortSize..]));
        return code.ValidateBasedOnRandomCreatedRoomIdFormat()
            ? new Announcement(code.Value, BinaryPrimitives.ReadUInt16BigEndian(bytes))
            : null;
    }
}
