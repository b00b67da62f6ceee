/*
 * Brings the pieces down from the sky: supplies during the mission, and explorers once their
 * players are ready. Rain drops everything but the explorers. PutMyPlayerObject follows
 * window.Landing, holds the explorer named there before the camera and lands it when the value
 * changes. PutMyPlayerObjectAll lands whoever is left and waits for all, with landed as the shared
 * record of who is on the way.
 */
namespace GameScene.Tessaly;

/// <content>Supplies rain onto the planet, and when all know their roles, the people land.</content>
public sealed partial class View
{
    private const float High = 3;

    /// <summary>Those who have been sent down, and are there when their tasks are over.</summary>
    private readonly Dictionary<PlayerId, Task> landed = [];

    private async Task PutMyPlayerObject(PutMyPlayerObject put, CancellationToken token)
    {
        window.ShowTable(put.Board);
        Sync(put.Board, token, [.. pieces.Explorers.Values, pieces.Robot]).Detach();
        PlayerId? shown = null;
        // Each new value lands the explorer shown before and then shows the next. With A, B and
        // null in turn, B makes A land, and null makes B land and shows nobody.
        window.Landing.SubscribeToTask(token, async (landing, latest) =>
        {
            if (shown is { } ready)
                landed[ready] = Land(put.Board, ready, token);
            shown = landing;
            if (landing is { } player)
                await ShowToCamera(pieces.Explorers[player], latest);
        }).AddTo(this);
        await ShowUntilPressed(() => PlayWait(Jingle.TessalyGameStart, token));
        Play(Music.Calm, fadeTime: 1);
    }

    /// <summary>The way lies there before anybody has to choose.</summary>
    private async Task Rain(Board board, CancellationToken token)
    {
        var explorers = pieces.Explorers.Values.ToHashSet();
        // Each piece starts 0.03 seconds after the one before, so the eleventh starts after 0.3
        // seconds.
        await Task.WhenAll(places.Of(board).Where(piece => !explorers.Contains(piece.Key)).ToArray().Select(
            (piece, i) => Fall(piece.Key, piece.Value, 0.03f * i, token)));
    }

    private async Task PutMyPlayerObjectAll(PutMyPlayerObjectAll put, CancellationToken token)
    {
        windows.Time.Hide();
        // Whoever is in landed has started already and must not fall a second time. Adding to
        // landed inside the loop is allowed, because the loop runs over the explorers' keys.
        foreach (var player in pieces.Explorers.Keys.Where(player => !landed.ContainsKey(player)))
            landed[player] = Land(put.Board, player, token);
        var robot = put.Board.RobotExists ? Fall(pieces.Robot, places.Of(put.Board)[pieces.Robot], 0.5f, token) : Task.CompletedTask;
        // Takes in the tasks begun in PutMyPlayerObject, so that Sync below doesn't move an
        // explorer that is still falling.
        await Task.WhenAll([.. landed.Values, robot]);
        ShowHands(put.Board);
        await Sync(put.Board, token);
    }

    private async Task Fall(SceneObject piece, Place place, float delay, CancellationToken token)
    {
        var item = piece.Transform;
        (item.Position, item.Rotation) = (place.Position + new Vector3(0, High, 0), place.Rotation);
        await Wait(delay, token);
        // A hidden piece stays hidden above its place until its delay is over.
        piece.Active = true;
        await Move(item, place.Position, 0.7f, Ease.OutBounce, token);
    }

    /// <summary>Holds an explorer before the camera until its player lets it land.</summary>
    private async Task ShowToCamera(SceneObject explorer, CancellationToken token)
    {
        // Without a camera the explorer stays as it is, and Land leaves out the lift if it is
        // hidden.
        if (Core.Host.Scene.MainCamera?.Transform is not { } camera)
            return;
        var item = explorer.Transform;
        var place = camera.Position + 2.9f * camera.Forward + 0.13f * camera.Right - 0.12f * camera.Up;
        explorer.Active = true;
        // It stands at its final place while LookAt works out the direction. After that it is
        // moved up by 0.6 to slide in, so the angle is right where it comes to rest.
        item.Position = place;
        item.LookAt(camera.Position);
        item.LocalRotation *= Rotation.About(Vector3.UnitY, -70);
        item.Position = place + 0.6f * camera.Up;
        await Move(item, place, 0.6f, Ease.OutQuart, token);
        while (!explorer.IsDestroyed)
        {
            // 15 degrees a second, a full turn in 24 seconds, whatever the frame rate.
            item.LocalRotation *= Rotation.About(Vector3.UnitY, Core.DeltaTime * 15);
            await Frame.Next(token);
        }
    }

    private async Task Land(Board board, PlayerId player, CancellationToken token)
    {
        var (explorer, place) = (pieces.Explorers[player], places.Standing(board, SceneElements.Base, board.Players[player], true, false));
        // An explorer in view is first lifted by 1.5, as Fall then puts it high above its place at
        // once.
        if (explorer.Active)
            await Move(explorer.Transform, explorer.Transform.Position + new Vector3(0, 1.5f, 0), 0.3f, Ease.InQuart, token);
        await Fall(explorer, place, Chance() * 0.3f, token);
    }
}
