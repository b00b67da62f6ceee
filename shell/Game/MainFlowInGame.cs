/*
 * Runs one game from its set-up to its disposal. Flow creates the game from the model's setup,
 * lets Play run it and then reports the end to the model; a cancellation of its own token ends
 * quietly, while one that comes from elsewhere is raised as an error. Play opens the screen once
 * the game says that loading is finished, and beside it SaveOutcome waits for the result and
 * stores it. The watch over controllers and the question before closing last until this object is
 * disposed.
 */
using Ui.Text;
using UiModel;

namespace Zabo.Scene;

/// <summary>One game of a room: from the set-up of its table, unseen, until its result is saved and the screen covered again.</summary>
public sealed partial class MainFlowInGame(MainFlowOperator mainFlowOperator, LobbyModel model) : DisposableDisposer
{
    /// <summary>Whether the game goes on without this device. Nearby everything goes through the host.</summary>
    private bool OthersGoOn => model.OnlineMembers.CurrentValue.Length > 1 && !(model.PlayMode == PlayMode.BleMode && model.IsHost.CurrentValue);

    /// <summary>Ends in the same way when the host quits the game. Only a game that was played to its end is finished here.</summary>
    public async Task Flow(CancellationTokenSource gameFlowCancellationTokenSource, CancellationToken cancellationToken)
    {
        if (model.Game.CurrentValue is not { } setup)
            return;
        var game = GameList.Find(setup.Rule.Title).CreateFlow(setup, mainFlowOperator.Transition);
        try
        {
            cancellationToken.ThrowIfCancellationRequested();
            await game.Setup(model, model, model);
            MainFlow.LetGoOfMemory();
            await Play(game, setup, gameFlowCancellationTokenSource, cancellationToken);
            model.GameFinish(setup);
        }
        catch (OperationCanceledException) when (cancellationToken.IsCancellationRequested)
        {
            // Quit, or the room is gone: whoever cancelled it knows how to go on.
        }
        catch (OperationCanceledException stray)
        {
            // Nobody asked for an end here. Swallowed like a quit, this would leave the room in a
            // game that no longer runs.
            throw new InvalidOperationException("A part of the game was cancelled although the game goes on.", stray);
        }
        finally
        {
            // The flow's own token may be cancelled by now and could cut this wait short, and then
            // the steps below, disposal included, would be skipped.
            await Frame.LastUpdate(CancellationToken.None);
            // A game that loaded and ran to its end has set this in Play already; one that was
            // cancelled or failed after loading has not.
            if (!mainFlowOperator.IsLoading)
                mainFlowOperator.IsLoading = true;
            game.Dispose();
        }
    }

    private async Task Play(IMainFlow game, GameSetupParams setup, CancellationTokenSource pass, CancellationToken token)
    {
        var title = setup.Rule.Title;
        var isPlayer = setup.Players.OfType<IUserOrGuestPlayer>().Any(player => player.Id == model.UserId);
        // Stays false when the game ends before it has reported LoadingFinished. The transition
        // was never opened then, so it isn't closed after the run either.
        var isSynced = false;
        using var events = new Subject<InGameFlowEvent>();
        events.Where(happened => happened == InGameFlowEvent.LoadingFinished).Take(1).Subscribe(_ =>
        {
            isSynced = true;
            mainFlowOperator.IsLoading = false;
            mainFlowOperator.Transition.Open(model).Detach();
            model.SetClock();
            if (!isPlayer && model.PlayMode != PlayMode.Offline)
                AlertWindow.Open(model, AlertText.Watching);
        });
        await Static.Repository.Commit(UpdatePlayRecordStarted(title, isPlayer), model.UpdatePlayedTogether());
        InviteUtil.SubscribeInvite(model, pass).AddTo(this);
        WatchControllers(setup);
        AskBeforeClosing();

        // Started before the game runs and awaited only afterwards, so the result can be stored
        // while the game still shows its end.
        var saving = SaveOutcome();
        try
        {
            await game.Run(events.AsObserver(), token);
        }
        catch (OperationCanceledException) when (game.Outcome.IsCompletedSuccessfully)
        {
            // Whoever leaves its result keeps what the game has brought.
            await saving;
            // Thrown on so that Flow still sees a cancelled game and doesn't call GameFinish for
            // it.
            throw;
        }
        if (isSynced)
        {
            await mainFlowOperator.Transition.Close(model);
            mainFlowOperator.IsLoading = true;
        }
        // Waits for the commits to end, and brings up an exception from saving that would
        // otherwise go unnoticed.
        await saving;

        async Task SaveOutcome()
        {
            var (ownRecord, achievements) = await game.Outcome;
            // From here on the window closes without a question, since leaving can't lose the game
            // any more.
            model.IsGameDecided = true;
            // Room and seed together tell one game from another. Who comes back to a game already
            // counted gets neither counts nor a draw a second time.
            if (!IsFirstEnd(new CountedGame(model.RoomId, setup.RandomSeed)))
                return;
            await SaveRecords(title, isPlayer, UpdatePlayRecordFinished(title, isPlayer), ownRecord, achievements, model.RandomEachUser);
        }
    }

    /// <summary>Where everybody needs a controller, the game can't go on without one.</summary>
    private void WatchControllers(GameSetupParams setup)
    {
        IUserOrGuestPlayer[] people = [.. setup.Players.OfType<IUserOrGuestPlayer>()];
        if (model.PlayMode != PlayMode.Offline || people.Length < 2 || !MainMaster.Find(setup.Rule.Title).RequiredControllers)
            return;
        // Acts on the first change that leaves one of the players without a controller. Take(1)
        // keeps a second loss from opening another message and quitting again.
        Static.Repository.GetObservable(Tag<ControllerMap>.Type)
            .Where(change => people.Any(player => change.Value?.Get(player.LocalIndex) == null))
            .Take(1)
            .SubscribeToTask(async (_, token) =>
            {
                await Frame.Until(() => !WindowManager.Instance.WindowOpening, token);
                await Tell(MessageDialogText.ErrorControllerLost);
                // Tell takes no token, so the end of the subscription while the message was open
                // has to be noticed here, before a game is quit.
                token.ThrowIfCancellationRequested();
                await model.QuitGame();
            })
            .AddTo(this);
    }

    /// <summary>Who closes the window would lose a game that isn't decided yet.</summary>
    private void AskBeforeClosing()
    {
        // Shared by all attempts to close: while one question is open, further attempts are
        // refused without opening another.
        var isAsking = false;
        // The host needs its answer at once but the player's takes time. So this refuses, and Ask
        // quits later if the answer is yes.
        Core.Host.Closing = () =>
        {
            if (model.IsGameDecided || mainFlowOperator.IsLoading)
                return true;
            if (!isAsking)
                Ask().Detach();
            return false;
        };
        // Puts back a handler that agrees, so that closing no longer asks about a game that is
        // over.
        Disposable.Create(() => Core.Host.Closing = () => true).AddTo(this);

        async Task Ask()
        {
            isAsking = true;
            try
            {
                var dialog = await MessageDialogWindow.Open(model, DialogType.YesNo, OthersGoOn
                    ? MessageDialogText.ConfirmGameQuitInGame
                    : MessageDialogText.ConfirmGameQuitAndLose);
                using (model.ReduceDisableInputs())
                {
                    if (await dialog.View.Result == DialogResult.Ok)
                        Core.Host.Quit();
                }
            }
            finally
            {
                // Also reached when the dialog fails; otherwise the window would refuse to close
                // without ever asking again.
                isAsking = false;
            }
        }
    }

    private async Task Tell(MessageDialogText text)
    {
        var dialog = await MessageDialogWindow.Open(model, DialogType.CloseOnly, text);
        using (model.ReduceDisableInputs())
            await dialog.View.Result;
        // The caller goes on only when the window has closed, not as soon as it is answered.
        await dialog.View.WaitClose();
    }
}
