/*
 * Sets the table and frames each turn. Setup puts the people in their places and readies the
 * hands, GameStart plays the opening and only then lets the player turn the view, and TurnStart
 * and TurnEnd mark where a turn begins and ends. The handlers that open a move call StartClock
 * after their first look at the pile, so that the camera's way costs no time to decide.
 */
namespace GameScene.Tumbrix;

/// <content>The table is set, and one turn follows the other.</content>
public sealed partial class View
{
    private void AddRaft(Raft raft)
    {
        components.GetGround(raft).Instantiate(scene.World).Transform.LocalPosition = raft.Position;
        // From units of the pile to those of the world: a width of 20 becomes 2.
        water.RaftWidth = raft.Width * TableScene.Scale;
    }

    private async Task Setup(Setup setup, CancellationToken token)
    {
        foreach (var human in setup.PlacedHumans)
            manager.Add(human, default);
        // Who has no place on the raft begins in the water, so that People finds them, too.
        foreach (var human in setup.Board.Humans.Values.Where(human => !human.Placed))
            floating.Add(human.Id, Vector3.Zero);
        var shark = components.GetShark.Instantiate(scene.World).Transform;
        (shark.LocalPosition, shark.LocalRotation) = (new Vector3(17, 0, 16), Rotation.Euler(0, 25, 0));
        window.SetPlayer(setup.Board, colors);
        Hands.Setup(match, scene, manager, window.Placing);
        await Frame.Next(token);
    }

    private async Task GameStart(GameStart start, CancellationToken token)
    {
        await ShowUntilPressed(() => Open(start.Board, token));
        Hands.CameraControlEnabled = window.CameraControlVisible = true;
    }

    /// <summary>The view goes round the raft and back, so that everybody knows that it can.</summary>
    private async Task Open(Board board, CancellationToken token)
    {
        var gaze = scene.GazePoint;
        await Task.WhenAll(window.ShowPlayers(token, SkipToken), Look(PilePicture.Side, 0.9f, token));
        // Only shown for now: GameStart enables the control when the opening is over.
        window.CameraControlVisible = true;
        if (!board.IsSolo)
        {
            await ShowTurning(to: -50, way: -1);
            await ShowTurning(to: 0, way: 1);
            window.Placing.ShowCameraTurning(0);
        }
        await window.GameStart(board, token, SkipToken);

        // With the button lit that does it.
        Task ShowTurning(float to, int way)
        {
            Play(Se.TumbrixRotationCamera);
            window.Placing.ShowCameraTurning(way);
            return gaze.TurnTo(to, 0.8f, Ease.InOutQuart, token, SkipToken);
        }
    }

    private async Task TurnStart(TurnStart start, CancellationToken token)
    {
        Play(Music.Choose);
        if (start.Board.IsSolo)
            return;
        window.Line.Show(match.Seats[start.TurnPlayer]);
        await Task.WhenAll(
            window.Seats.TurnStart(start.TurnPlayer, token, SkipToken),
            windows.Common.TurnStart(match.Seats[start.TurnPlayer], windows.Time, token, SkipToken), Look(PilePicture.Choosing, 0.3f, token));
    }

    private void TurnEnd(TurnEnd end)
    {
        window.Seats.RoundFinish();
        window.Line.Hide();
        // Counts down in every game, but Pace reads it only when one plays alone: 2, 1.9, 1.805
        // and so on, until the fourteenth turn's end reaches 1.
        soloPace = Math.Clamp(soloPace * 0.95f, 1, 2);
    }

    private void StartClock(PlayerId turn)
    {
        // With zero seconds or less there is no clock.
        if (match.SecondsToDecide > 0)
            windows.Time.Start(match.SecondsToDecide, match.IsHere(turn), SkipToken);
    }
}
