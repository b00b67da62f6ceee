/*
 * Handles the two steps that wait for a group instead of the player on turn. Each opens a
 * collector, publishes an event that carries the live list of those who have answered, lets a
 * ghost answer in the background, and then waits in All. Answers of the ghost and the finishing
 * event both go through the input queue. Only after All returns are the closing events published,
 * following a short delay.
 */
using R3;
using VelkCore.Random;

namespace GameScene.Morvane;

/// <content>Where everyone answers: placing the explorers, and closing the result.</content>
public sealed partial class InGameFlow
{
    private async Task FlowPutMyExplorer()
    {
        using var everyone = new EveryoneChoiceFlow<InputPutMyExplorer, InputPutMyExplorerAll, IGameInputEvent>();
        await Publish(new PutMyExplorer(board, Users(everyone.Received)));
        await Publish(new InputWaiting(InGameFlowPhase.PutMyExplorer, board));
        ForGhost(ghost => Answer(LinqExtensions.DefaultRandom.Next(), new InputPutMyExplorer(ghost)));
        await All(everyone, inGameUsers, users => new InputPutMyExplorerAll(users));
        await Publish(new InputWaitFinished());
        await Frame.Delay(0.1, running);
        await Publish(new PutMyExplorerAll(board));
    }

    private async Task FlowGameResult()
    {
        // Players in one ranking group share a rank, and the next group gets the next number: with
        // A and B tied ahead of C, the ranks are 1, 1 and 2.
        foreach (var (rank, players) in board.Ranking.Index())
        {
            foreach (var player in players)
                recordRank[player.Id] = rank + 1;
        }
        Decided();

        // Where only computers play, the host watches and closes.
        UserId[] closing = inGameUsers.Length > 0 ? inGameUsers : [model.Host.CurrentValue];
        using var everyone = new EveryoneChoiceFlow<InputResultClose, InputResultCloseAll, IGameInputEvent>();
        await Publish(new ShowGameResult(board, Users(everyone.Received), closing.Contains(model.UserId)));
        // The two delays add up: the emote comes after 3 to 5, the closing answer after 6 to 10 in
        // all.
        ForGhost(async ghost =>
        {
            await Frame.Delay(LinqExtensions.DefaultRandom.NextRange(3f, 5f), running);
            model.SendChat(new EmoteChatBody(69));
            await Answer(LinqExtensions.DefaultRandom.NextRange(3f, 5f), new InputResultClose(ghost));
        });
        await All(everyone, closing, users => new InputResultCloseAll(users));
        await Frame.Delay(0.1, running);
        await Publish(new HideGameResult());
    }

    /// <summary>
    /// Passes on who has answered but drops what they answered.
    /// </summary>
    private static ReadOnlyReactiveProperty<UserId[]> Users<T>(ReactiveProperty<(UserId User, T Answer)[]> received) =>
        received.Select(answers => answers.Select(answer => answer.User).ToArray()).ToReadOnlyReactiveProperty([]);

    /// <summary>
    /// The work happens inside the condition: Wait is called again until it yields Complete, so the
    /// body stays empty. Its callback builds the finishing event from the users who answered and
    /// queues it.
    /// </summary>
    private async Task All<TAnswer, TFinish>(
        EveryoneChoiceFlow<TAnswer, TFinish, IGameInputEvent> everyone, UserId[] users, Func<UserId[], TFinish> finish)
        where TAnswer : class, IGameInputEvent, IUserEvent
        where TFinish : class, IGameInputEvent, IEveryoneChoiceFinishEvent
    {
        while (await everyone.Wait(
            model.IsHost, model.Members, users, synced, token => Wait(inputWaiting: false, token),
            answers => inputEventQueue.Queue(finish([.. answers.Select(answer => answer.User)])), running) is not Complete)
        {
        }
    }

    /// <summary>
    /// Does nothing without a registered ghost client. The action is detached, so the caller goes
    /// on to All while the ghost is still delaying.
    /// </summary>
    private void ForGhost(Func<UserId, Task> act)
    {
        if (Static.Repository.TryLoad(Tag<GhostClient>.Type, out var ghost))
            act(ghost.UserId).Detach();
    }

    private async Task Answer(double after, IGameInputEvent answer)
    {
        await Frame.Delay(after, running);
        inputEventQueue.Queue(answer);
    }
}
