using VelkCore.Random;

namespace GameScene;

/// <content>Where every person answers. Computers and those who are away aren't waited for.</content>
public abstract partial class InGameFlow<TInput, TView>
{
    private const int HappyEmote = 69;

    private Func<UserId, TInput>? answerOf;

    /// <summary>The people who play.</summary>
    protected UserId[] InGameUsers { get; } = [.. match.Setup.Players.OfType<IUserOrGuestPlayer>().Select(player => player.Id).Distinct()];

    /// <summary>What the user would answer where everybody is asked.</summary>
    internal TInput? AnswerOf(UserId user) => answerOf?.Invoke(user);

    /// <summary>Asks everybody, and goes on when the host says that all who are present have answered.</summary>
    /// <param name="users">Who is asked.</param>
    /// <param name="ask">Tells the table, with those who have answered so far.</param>
    /// <param name="answer">What a user answers.</param>
    /// <param name="finish">The host's word.</param>
    /// <returns>The answers that count, the same for all members.</returns>
    protected async Task<TAnswer[]> Everyone<TAnswer, TFinish>(
        UserId[] users, Func<ReadOnlyReactiveProperty<UserId[]>, Task> ask, Func<UserId, TAnswer> answer, Func<UserId[], TFinish> finish)
        where TAnswer : class, TInput, IUserEvent
        where TFinish : class, TInput, IEveryoneChoiceFinishEvent
    {
        using var everyone = new EveryoneChoiceFlow<TAnswer, TFinish, TInput>();
        using var answered = everyone.Received.Select(answers => answers.Select(answer => answer.User).ToArray()).ToReadOnlyReactiveProperty([]);
        answerOf = answer;
        await ask(answered);
        var number = ++waits;
        using (answered.Subscribe(ready => awaited.Value = new Decision(number, [], [.. users.Except(ready)])))
        {
            // What else arrives is no answer.
            while (await everyone.Wait(
                match.Model.IsHost, match.Model.Members, users, match.Synced, Read,
                answers => match.InputEvents.Queue(finish([.. answers.Select(answer => answer.User)])), Running) is not Complete)
            {
            }
        }
        (awaited.Value, answerOf) = (null, null);
        await Frame.Delay(0.1, Running);
        return everyone.Answers;
    }

    /// <summary>Shows the result until everybody has closed it; where no player is there, the host watches and closes.</summary>
    /// <param name="ask">Also learns whether the user of this device has to close it.</param>
    protected Task CloseByEveryone<TAnswer, TFinish>(
        Func<ReadOnlyReactiveProperty<UserId[]>, bool, Task> ask, Func<UserId, TAnswer> answer, Func<UserId[], TFinish> finish)
        where TAnswer : class, TInput, IUserEvent
        where TFinish : class, TInput, IEveryoneChoiceFinishEvent
    {
        var isAnybodyThere = match.Model.Members.CurrentValue.Any(member => InGameUsers.Contains(member.Profile.UserId));
        UserId[] closing = isAnybodyThere ? InGameUsers : [match.Model.Host.CurrentValue];
        return Everyone(closing, closed => ask(closed, closing.Contains(match.Model.UserId)), answer, finish);
    }

    /// <summary>The simulated member is happy with the result and closes it.</summary>
    protected void CloseForGhost(Func<UserId, TInput> close) => AnswerForGhost(LinqExtensions.DefaultRandom.NextRange(6f, 10f), ghost =>
    {
        match.Model.SendChat(new EmoteChatBody(HappyEmote));
        return close(ghost);
    });

    /// <summary>Answers for the simulated member, if there is one.</summary>
    protected void AnswerForGhost(float after, Func<UserId, TInput> answer)
    {
        if (Static.Repository.TryLoad(Tag<GhostClient>.Type, out var ghost))
            Answer().Detach();

        async Task Answer()
        {
            await Frame.Delay(after, Running);
            match.InputEvents.Queue(answer(ghost.UserId));
        }
    }
}
