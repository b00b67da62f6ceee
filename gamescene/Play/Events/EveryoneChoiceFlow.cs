using R3;

namespace GameScene;

/// <summary>What a wait for everyone has brought.</summary>
public interface IEveryoneChoiceEventWrapper;

public record Complete : IEveryoneChoiceEventWrapper;

/// <summary>Everyone has answered.</summary>
public sealed record Complete<T>(T Value) : Complete;

/// <summary>Something else arrived; the caller deals with it and waits again.</summary>
public sealed record Throw<T>(T Value) : IEveryoneChoiceEventWrapper;

/// <summary>
/// Waits until every present user has answered. Answers reach members in different orders, so the host alone decides that it is
/// over and says whose answers count; everybody goes on once they hold exactly those.
/// </summary>
public sealed class EveryoneChoiceFlow<TAnswer, TFinish, TInput> : DisposableDisposer
    where TAnswer : class, TInput, IUserEvent
    where TFinish : class, TInput, IEveryoneChoiceFinishEvent
    where TInput : class
{
    private bool flowFinished;
    private TFinish? finishedEvent;

    public ReactiveProperty<(UserId User, TAnswer Answer)[]> Received { get; } = new([]);

    /// <summary>The first answer of each user whose answer counts, in the host's order. There when everyone has answered.</summary>
    public TAnswer[] Answers =>
        [.. finishedEvent!.Users.Distinct().Select(user => Received.Value.First(answer => answer.User == user).Answer)];

    public async Task<IEveryoneChoiceEventWrapper> Wait(
        ReadOnlyReactiveProperty<bool> isHost,
        ReadOnlyReactiveProperty<RoomMember[]> roomMembers,
        UserId[] all,
        ReadOnlyReactiveProperty<bool> synced,
        Func<CancellationToken, Task<TInput>> receiveMessage,
        Action<(UserId User, TAnswer Answer)[]> sendFinishEvent,
        CancellationToken cancellationToken)
    {
        while (true)
        {
            cancellationToken.ThrowIfCancellationRequested();
            var present = all.Where(user => roomMembers.CurrentValue.Any(member => member.Profile.UserId == user));
            if (isHost.CurrentValue && !flowFinished && synced.CurrentValue && HaveAnswered(present))
            {
                flowFinished = true;
                sendFinishEvent(Received.Value);
            }

            var roomChanges = Observable.Merge(
                isHost.AsUnitObservable().Skip(1), roomMembers.AsUnitObservable().Skip(1), synced.AsUnitObservable().Skip(1));
            var record = await Next(receiveMessage, roomChanges, cancellationToken);
            switch (record)
            {
                case TAnswer answer:
                    Received.Value = [.. Received.Value, (answer.User, answer)];
                    break;
                case TFinish finish when finish.Users != null:
                    (flowFinished, finishedEvent) = (true, finish);
                    break;
                case TFinish or null:
                    break;
                default:
                    return new Throw<TInput>(record);
            }
            if (finishedEvent != null && HaveAnswered(finishedEvent.Users))
                return new Complete<TFinish>(finishedEvent);
        }
    }

    /// <summary>The next record, or nothing when the room changed first.</summary>
    private static async Task<TInput?> Next(
        Func<CancellationToken, Task<TInput>> receiveMessage, Observable<Unit> roomChanges, CancellationToken cancellationToken)
    {
        using var reading = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        using var changes = roomChanges.Subscribe(_ => reading.Cancel());
        try
        {
            return await receiveMessage(reading.Token);
        }
        catch (OperationCanceledException) when (!cancellationToken.IsCancellationRequested && reading.IsCancellationRequested)
        {
            return null;
        }
    }

    private bool HaveAnswered(IEnumerable<UserId> users) => users.All(user => Received.Value.Any(answer => answer.User == user));
}
