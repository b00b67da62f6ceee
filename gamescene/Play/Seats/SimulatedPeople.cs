/*
 * Answers for the seats and the user present on this member without a button being pressed. Each
 * change of the awaited decision or of the sync state runs Follow, which starts a detached Decide
 * for a question not yet taken up. Decide waits, chooses, acts the choice out and queues it in
 * match.InputEvents, unless the decision has moved on meanwhile.
 */
using VelkCore.Random;

namespace GameScene;

/// <summary>People who play by themselves: at each moment they choose among what a person could choose, through the same records.</summary>
internal sealed class SimulatedPeople<TInput, TView> : DisposableDisposer
    where TInput : class, IInGameEvent
    where TView : class
{
    private readonly Match<TInput, TView> match;
    private readonly InGameFlow<TInput, TView> flow;
    private readonly IRandom random;
    private readonly float secondsToThink;
    /// <summary>
    /// The question each seat last took up. A further move or a refusal within the same decision
    /// changes the tuple, so the seat decides again.
    /// </summary>
    private readonly Dictionary<PlayerId, (int, int, bool)> decided = [];
    private int answered;

    public SimulatedPeople(Match<TInput, TView> match, InGameFlow<TInput, TView> flow, IRandom random, float secondsToThink)
    {
        (this.match, this.flow, this.random, this.secondsToThink) = (match, flow, random, secondsToThink);
        var ended = this.CreateCancellationToken();
        match.Awaited.CombineLatest(match.Synced, (decision, isSynced) => isSynced ? decision : null)
            .Subscribe(decision => Follow(decision, ended))
            .AddTo(this);
    }

    private void Follow(Decision? decision, CancellationToken ended)
    {
        if (decision == null)
            return;
        foreach (var seat in decision.Seats.Where(match.IsHere))
        {
            var question = decision.NextMoveOf(seat);
            if (decided.GetValueOrDefault(seat) == question)
                continue;
            // Noted before the delay begins, so that another notification of the same question
            // starts no second answer.
            decided[seat] = question;
            // The choice is made inside the callback, after the delay, so it is drawn from what
            // the seat can do then.
            Decide(now => now.NextMoveOf(seat) == question, () => match.Repetition is { } earlier
                ? earlier.Next(seat, ended)
                : Task.FromResult(flow.ChoicesOf(seat).ToArray().Sample(random)), ended).Detach();
        }
        if (decision.Users.Contains(match.Model.UserId) && answered != decision.Number)
        {
            answered = decision.Number;
            Decide(now => now.Number == decision.Number, () => Task.FromResult(flow.AnswerOf(match.Model.UserId)!), ended).Detach();
        }
    }

    private async Task Decide(Func<Decision, bool> isAsked, Func<Task<TInput>> choose, CancellationToken ended)
    {
        await Frame.Next(ended);
        await Frame.Delay(secondsToThink * (0.5 + random.Next()), ended);
        if (!IsStillAsked())
            return;
        var choice = await choose();
        await flow.ActOut(choice, ended);
        if (IsStillAsked())
            match.InputEvents.Queue(choice);

        // Asked after each long wait: a choice queued late would answer a question that is already
        // settled.
        bool IsStillAsked() => match.Awaited.CurrentValue is { } now && isAsked(now);
    }
}
