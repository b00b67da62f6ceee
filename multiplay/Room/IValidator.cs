namespace VelkMultiplay;

/// <summary>Decides at the host who may join, and at every member who may say what.</summary>
public interface IValidator
{
    /// <summary>The reason of a refusal, or nothing.</summary>
    int? Validate(ValidateState state);

    /// <summary>Whether a seat is kept for somebody who is away.</summary>
    /// <param name="provenUser">Who that is; none where nobody can tell.</param>
    bool IsMissed(string? provenUser) => false;

    /// <summary>
    /// Whether a member may join with these properties, asked at the host before letting them in, and then at every member. Nobody comes as
    /// somebody else.
    /// </summary>
    /// <param name="provenUser">Who that is; none where nobody can tell.</param>
    bool AllowsJoin(IRoomConnection room, InRoomConnectionId member, IReadOnlyDictionary<int, byte[]> properties, string? provenUser) => true;

    /// <summary>Whether somebody may change a property.</summary>
    /// <param name="room">Where it is changed.</param>
    /// <param name="sender">Who changes it.</param>
    /// <param name="member">Whose it is; none: the room's.</param>
    /// <param name="key">Which.</param>
    /// <param name="bytes">What it is to be.</param>
    bool AllowsChange(IRoomConnection room, InRoomConnectionId sender, InRoomConnectionId? member, int key, byte[] bytes) => true;

    /// <summary>Asked in the order of the room, so that all members decide alike. What one may not say is neither heard nor kept.</summary>
    /// <param name="room">Where it is said.</param>
    /// <param name="sender">Who says it.</param>
    /// <param name="code">Under which code the room is to keep it; none: it only passes by.</param>
    /// <param name="bytes">What is said.</param>
    bool Allows(IRoomConnection room, InRoomConnectionId sender, CommandCode? code, byte[] bytes) => true;

    /// <summary>Whether a member may take back what the room keeps, asked in the same way.</summary>
    /// <param name="room">Where it is kept.</param>
    /// <param name="sender">Who takes it back.</param>
    /// <param name="min">The first code.</param>
    /// <param name="max">The last code.</param>
    /// <param name="messages">How many the room keeps under them.</param>
    bool AllowsDeletion(IRoomConnection room, InRoomConnectionId sender, CommandCode min, CommandCode max, int messages) => true;

    /// <summary>Hears what was kept from before this member came.</summary>
    void Learn(byte[] bytes)
    {
    }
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
