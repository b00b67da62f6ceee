namespace VelkMultiplay;

/// <summary>Decides at the host who may join.</summary>
public interface IValidator
{
    /// <summary>The reason of a refusal, or nothing.</summary>
    int? Validate(ValidateState state);
}

/// <summary>A request to join, and the room that it asks for.</summary>
/// <param name="Requester">Who asks.</param>
/// <param name="RequesterProperty">The member properties it would bring.</param>
/// <param name="RoomProperties">The properties of the room.</param>
/// <param name="MemberProperties">The properties of all who have joined.</param>
/// <param name="SyncingMemberProperties">Everyone else in the room; with properties once admitted.</param>
public sealed record ValidateState(
    InRoomConnectionId Requester,
    IReadOnlyDictionary<int, byte[]> RequesterProperty,
    IReadOnlyDictionary<int, byte[]> RoomProperties,
    IReadOnlyDictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>> MemberProperties,
    IReadOnlyDictionary<InRoomConnectionId, IReadOnlyDictionary<int, byte[]>?> SyncingMemberProperties);
