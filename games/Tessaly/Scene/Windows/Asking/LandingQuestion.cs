/*
 * Lets the first explorers of this device's people land, one after the other. Ask picks the
 * players to be asked and awaits Land for each in board order; Land shows the player's line and a
 * question with a single button, then lets the button race the countdown. No value comes back: the
 * caller only learns that all turns are over, or gets the exception of a cancellation.
 */
using Ui.Window;

namespace GameScene.Tessaly;

/// <summary>Everybody at this device lets their first explorer land, one after the other, each with a time of their own.</summary>
internal sealed class LandingQuestion(Match match, Window.TessalyWindows windows, ILobbyModel model)
{
    public async Task Ask(CancellationToken cancellationToken)
    {
        // Of own players with the same LocalIndex only the first is asked: indices 0, 0, 1 lead to
        // two questions.
        var own = match.Board.PlayerOrder.Select(player => player.Id).Where(match.MyPlayerIds.Contains)
            .DistinctBy(player => (match.Seats[player] as IUserOrGuestPlayer)?.LocalIndex).ToArray();

        // One person with all explorers has nothing to wait for.
        if (model.PlayMode == PlayMode.Offline && own.Length == 1 && match.MyPlayerIds.Count > 1)
            return;
        try
        {
            foreach (var player in own)
                await Land(player, cancellationToken);
        }
        finally
        {
            windows.InGame.Hold(null);
        }
    }

    private async Task Land(PlayerId player, CancellationToken cancellationToken)
    {
        var (window, profile) = (windows.InGame, match.Seats[player]);
        window.Hold(player);
        window.Line.Show(profile);
        using var calling = AskedPlayers.Call(profile);
        CommonInGameWindow.ControllerVibration(model, profile, default);
        if (model.PlayMode != PlayMode.Offline || match.MyPlayerIds.Count == 1)
            windows.Time.Start(TimeUiElements.OnlyOneSelectTime, match.TimeLimit, enableSe: false, myTurn: true);
        using var done = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken);
        var answer = window.Answers.Ask(
            profile, window.Text.Get(TessalyText.HintLand),
            [new Answer<bool>(window.Text.Get(TessalyText.ButtonPutMyPlayerObject), true, Sign: Signs.Down)], done.Token);
        var over = windows.Time.CountdownFinished.FirstAsync(isOver => isOver, done.Token);
        await Task.WhenAny(answer, over);
        // WhenAny doesn't throw when a task is cancelled, so this has to be checked by hand.
        cancellationToken.ThrowIfCancellationRequested();
        // Brings out an exception of the question; the value is true in any case.
        if (answer.IsCompleted)
            await answer;
        // Ends whichever of the two still waits, without touching the caller's token.
        done.Cancel();
    }
}
