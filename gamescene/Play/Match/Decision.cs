namespace GameScene;

/// <summary>What a game waits for.</summary>
/// <param name="Number">Another wait has another number.</param>
/// <param name="Seats">Whose moves are missing.</param>
/// <param name="Users">Whose answers are missing where everybody answers; nobody answers for a computer or somebody who is away.</param>
/// <param name="Answers">Who has moved since this wait began, one by one, and whether the rules took it.</param>
public sealed record Decision(
    int Number, IReadOnlyList<PlayerId> Seats, IReadOnlyList<UserId> Users, IReadOnlyList<(PlayerId Seat, bool IsTaken)>? Answers = null)
{
    /// <summary>Whether somebody at a device has to decide.</summary>
    public bool Asks(IReadOnlyList<PlayerId> seatsThere, UserId user) => Seats.Any(seatsThere.Contains) || Users.Contains(user);

    /// <summary>What people are asked: again only if they were refused, as they go on by themselves where a wait takes several moves.</summary>
    public (int Number, int Refused) QuestionTo(PlayerId seat) => (Number, AnswersOf(seat).Count(answer => !answer.IsTaken));

    /// <summary>What whoever decides one move at a time is asked: again after each answer.</summary>
    public (int Number, int Answered, bool WasRefused) NextMoveOf(PlayerId seat) =>
        (Number, AnswersOf(seat).Count(), AnswersOf(seat).LastOrDefault((seat, true)) is (_, false));

    public override string ToString() => $"{Number}: seats [{string.Join(' ', Seats)}] users [{string.Join(' ', Users)}]";

    private IEnumerable<(PlayerId Seat, bool IsTaken)> AnswersOf(PlayerId seat) => (Answers ?? []).Where(answer => answer.Seat == seat);
}
