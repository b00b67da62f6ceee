using Multiplay;

namespace GameScene;

/// <summary>
/// Who may send what: a move comes from whoever sits there, an answer from its user, and the host speaks for computers and for those
/// who are away.
/// </summary>
public sealed class SeatRights<TInput>(GameSetupParams setup) : IGameRights
    where TInput : class
{
    private readonly IReadOnlyDictionary<PlayerId, IPlayer> seats = SeatOrder.Of(setup);

    /// <summary>What counts is kept, and under its own code: otherwise who comes later would play another game.</summary>
    public bool Allows(byte[] record, CommandCode code, Speaker speaker)
    {
        var input = Records.Read<TInput?>(record);
        return (input is not IInGameEvent { Code: var own } || own == code)
            && MaySay(input, speaker)
            && (input is not ITemporaryInput<object> { Event: var passing } || MaySay(passing, speaker));
    }

    private bool MaySay(object? said, Speaker speaker) => said switch
    {
        ISeatEvent move => MayMove(move.Player, speaker),
        IUserEvent answer => speaker.SpeaksFor(answer.User),
        IHostEvent => speaker.IsHost,
        _ => true,
    };

    private bool MayMove(PlayerId seat, Speaker speaker) =>
        seats.TryGetValue(seat, out var player) && (player is IUserOrGuestPlayer person ? speaker.SpeaksFor(person.Id) : speaker.IsHost);
}
