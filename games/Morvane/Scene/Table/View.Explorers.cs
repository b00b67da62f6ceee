namespace GameScene.Morvane;

/// <content>The players put their explorers into the submarine, and turns begin.</content>
public sealed partial class View
{
    private const int InSubmarine = -1;

    /// <summary>In a row beside the submarine.</summary>
    private const int BackAboard = -2;

    /// <summary>How large an explorer is that is held before the camera.</summary>
    private const float BeforeCamera = 0.74f;

    /// <summary>Own explorers that were put in, and are there when their tasks are over.</summary>
    private readonly Dictionary<PlayerId, Task> placed = [];
    private CompositeDisposable? turn;

    /// <summary>Where an explorer stands, and which way it looks there on its way down.</summary>
    private (Vector3 Position, Quaternion Rotation) PlaceOf(IReadOnlyBoard board, PlayerId player, int position)
    {
        if (position >= 0)
        {
            var height = ChipHeight * Math.Max(board.BoardChips[position].Count, 1);
            return (scene.ChipPosition[position].Position with { Y = height }, scene.ChipDirection[position].Rotation);
        }
        var row = scene.BoardReturnPosition;
        var (place, players) = (Array.IndexOf(match.OrderedPlayers, player), board.Players.Count);
        var fromMiddle = place - (players - 1) / 2f;

        // As close together as the hull behind them is long, every other one a step ahead, so that everybody is seen.
        return position == InSubmarine
            ? (row.Position + new Vector3(MathF.Min(0.7f / players, 0.2f) * fromMiddle, ChipHeight, place % 2 == 0 ? 0.09f : -0.09f), row.Rotation)
            : (row.Position + new Vector3(0.2f * fromMiddle, 0, 0), row.Rotation);
    }

    private Task PutMyExplorer(PutMyExplorer put, CancellationToken token)
    {
        if (Core.Host.Scene.MainCamera is not { } camera)
            return Task.CompletedTask;
        PlayerId? shown = null;
        window.PutMyExplorerSelecting.SubscribeToTask(token, async (selecting, latest) =>
        {
            var before = shown;
            shown = selecting;
            if (before is { } ready)
                placed[ready] = PutIn(put.Board, ready, token);
            if (selecting is { } player)
            {
                if (match.Model.PlayMode != PlayMode.Offline || match.MyPlayerIds.Count <= 1)
                    windows.Time.Start(TimeUiElements.OnlyOneSelectTime, match.TimeLimit, enableSe: false, myTurn: true);
                await ShowToCamera(player, camera.Transform, latest);
            }
        }).AddTo(this);
        return Task.CompletedTask;
    }

    /// <summary>Holds an explorer before the camera and turns it until its player has put it in.</summary>
    private async Task ShowToCamera(PlayerId player, Transform camera, CancellationToken token)
    {
        playerUis[player].NamePlate.Object.Active = false;
        var explorer = explorers[player].Transform;
        var place = camera.Position + camera.Forward - 0.075f * camera.Up;
        explorer.Position = place;
        explorer.LookAt(camera.Position);
        explorer.LocalRotation *= Rotation.About(Vector3.UnitX, 20);
        explorer.Position = place + 0.5f * camera.Up;
        explorer.LocalScale = new Vector3(BeforeCamera);
        explorer.Object.Active = true;
        await Move(explorer, place, 1, Ease.OutQuart, token);
        while (!explorer.Object.IsDestroyed)
        {
            explorer.LocalRotation *= Rotation.About(Vector3.UnitY, Core.DeltaTime * 15);
            await Frame.Next(token);
        }
    }

    private async Task PutIn(IReadOnlyBoard board, PlayerId player, CancellationToken token)
    {
        var explorer = explorers[player].Transform;
        await Move(explorer, explorer.Position + 1.5f * explorer.Up, 0.4f, Ease.InQuart, token);
        playerUis[player].NamePlate.Object.Active = true;
        explorer.LocalScale = Vector3.One;
        HoldOver(board, player, explorer);
        await Fall(board, player, token);
    }

    /// <summary>Also brings down those whose players were too slow.</summary>
    private async Task PutMyExplorerAll(PutMyExplorerAll put, CancellationToken token)
    {
        windows.Time.Hide();
        var late = explorers.Keys.Where(player => !placed.ContainsKey(player)).Select(player => DropIn(put.Board, player, token));
        await Task.WhenAll([.. placed.Values, .. late]);
        window.Seats.ChatFromPieces.Value = true;
    }

    /// <summary>In the first row and at the submarine a name would lie over the track of the air.</summary>
    private static bool HasRoomForName(int position) => position >= TableScene.InRow;

    private async Task TurnStart(TurnStart start, CancellationToken token)
    {
        turn = [];
        var player = start.Board.TurnPlayer;
        window.Line.Show(match.Seats[player]);
        await window.Seats.TurnStart(player, token, SkipToken);
        windows.Time.Start(match.TimeLimit, match.IsHere(player), SkipToken);
        using var pause = windows.Time.Pause(token);
        var ui = playerUis[player];
        ui.NamePlate.MoveToFront();
        ui.NameIsShown = HasRoomForName(start.Board.PlayerOf(player).Position);
        UiAnimation.TurnNameAnimation(ui.Name, ui.NameInitY).AddTo(turn);
        await windows.Common.TurnStart(match.Seats[player], windows.Time, token, SkipToken);
    }
}
