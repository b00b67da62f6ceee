/*
 * Creates the pieces of a game and plays the beginning of each round. Setup comes first: it fills
 * the dictionaries of tiles, chips and detectives that the other parts of the view look up by id.
 * RoundStart then runs ShowCrime, the alibis and the call to the detectives. ShowCrime shows the
 * row of all tiles with ShowRow, lets LaySuspects rearrange them in the dark, and switches the
 * lamp on only when the camera is back at rest.
 */
namespace GameScene.Oskary;

/// <content>Everything that lies on the table, and the row of all tiles with which a round begins.</content>
public sealed partial class View
{
    private const float TilePitch = 0.0235f * TableScene.Scale;

    private static readonly Vector3 BoardCenter = new Vector3(-0.06f, 0, 0.32f) * TableScene.Scale;
    /// <summary>
    /// Five units to the players' left of the centre, where the row goes when it has been seen.
    /// </summary>
    private static readonly Vector3 BoardLeft = BoardCenter + new Vector3(0.5f, 0, 0) * TableScene.Scale;

    /// <summary>Nearer to the players, for the row of tiles, and so far away that all of it is seen.</summary>
    private static Vector3 RowCamera => new(0, -0.3f, -TallCamera.Farther * TableScene.CameraDistance);
    private static Vector3 BetweenRounds => RowCamera with { Y = -0.45f };

    /// <summary>
    /// May run only once for a view: adding the same id to the dictionaries again would throw.
    /// </summary>
    private void Setup(Setup setup)
    {
        var board = setup.Board;
        table.Find("E").Active = board.Players.Count == 2;
        scene.SpotLight.Active = false;
        scene.MainCamera.LocalPosition = BetweenRounds;
        foreach (var tile in board.AllTiles)
            tiles.Add(tile.Id, new PersonTileObject(Add(components.GetPersonTile(tile))));
        foreach (var player in board.Players.Values)
        {
            // One icon for each player, put on all of that player's chips.
            var icon = new ChipIcon(match.Seats[player.Id]).AddTo(this);
            foreach (var chip in player.DetectiveChips)
            {
                chips.Add(chip.Id, new DetectiveChipElements(Add(components.GetDetectiveChip(colors[player.Id]))));
                icon.PutOn(chips[chip.Id].IconRoot);
            }
            var detective = Add(components.GetPlayerChip(colors[player.Id]));
            Portrait.Add(detective, match.Seats[player.Id], height: 0.0075f, distance: 0.1f, size: 0.0135f);
            detectives.Add(player.Id, detective.Transform);
        }
        window.SetPlayer(board);
        (windows.Common.Round.Current, windows.Common.Round.Total) = (1, Constant.MaxRound);
    }

    private SceneObject Add(SceneObject template)
    {
        var piece = template.Instantiate(scene.World);
        // The world position, not the local one, because ChipSpawn was read as such and the parent
        // enlarges its children tenfold.
        piece.Transform.Position = scene.ChipSpawn;
        return piece;
    }

    private Task GameStart(GameStart start, CancellationToken token) => ShowUntilPressed(async () =>
    {
        Play(Music.Alibi);
        await Wait(0.4f, token);
        await window.ShowPlayers(token, SkipToken);
        await Wait(1, token);
    });

    private async Task RoundStart(RoundStart round, CancellationToken token)
    {
        var board = round.Board;
        // The criminal of the round before may still hover, and that would overwrite the height at
        // which ShowRow lays the tile.
        hovering.Cancel();
        windows.Common.Round.Current = board.Round;
        await ShowUntilPressed(() => ShowCrime(board, token));
        await ShowUntilPressed(() => ShowAlibis(board, token));
        sounds.Stop(0.75f);
        await ShowUntilPressed(async () =>
        {
            await Wait(1, token);
            Play(Se.OskaryPhaseCallDetective);
            await window.RoundStart(token, SkipToken);
        });
        Play(Music.Detective);
    }

    private async Task ShowCrime(Board board, CancellationToken token)
    {
        // In the first round the camera is already there, since Setup put it there.
        if (board.Round > 1)
        {
            sounds.Stop(0.5f);
            await TurnCamera(BetweenRounds, token);
        }
        foreach (var chip in chips.Values)
            chip.Root.Active = false;
        HideMarks();
        await ShowEye(null, token);
        Play(Music.Alibi);
        await window.SortPlayerList(board, token, SkipToken);
        await ShowRow(board, token);

        Play(Se.OskaryPhaseCallOccur);
        await window.ShowRoundStart(board, token, SkipToken);
        // Switches the lamp off before any tile is moved; it stays off until the camera is at rest
        // and a second has passed.
        LaySuspects(board);
        await TurnCamera(Rest, token);
        await Wait(1, token);
        Play(Se.OskaryLightOn);
        scene.SpotLight.Active = true;
        await Wait(1, token);
    }

    /// <summary>All tiles in play turn over one after the other, from the lowest to those that are always innocent, and go aside.</summary>
    private async Task ShowRow(Board board, CancellationToken token)
    {
        // Innocent tiles all get the key 10, behind the numbered ones, and keep their order among
        // themselves.
        PersonTile[] row = [.. board.AllTiles.OrderBy(tile => tile.IsInnocent ? 10 : tile.Value)];
        var height = scene.SuspectPosition[0].Y;
        foreach (var (i, tile) in row.Index())
        {
            // "with" binds before "+", so the height is set on the centre alone, and the offset
            // adds nothing to it. The tiles start on the same side on which LaySuspects lays the
            // suspects.
            var piece = tiles[tile.Id].Transform;
            (piece.Position, piece.LocalRotation) = (Offset(i) + BoardCenter with { Y = height }, NextJitter());
        }
        Play(Se.OskaryTileAppearA);
        await scene.MainCamera.MoveLocalTo(RowCamera, 0.8f, Ease.InOutQuart, token, SkipToken);
        await Wait(0.3f, token);
        Play(Se.OskaryTileAppearB);
        // Each tile starts 0.06 seconds after its neighbour, so the eighth begins after 0.42
        // seconds.
        await Task.WhenAll(row.Index().Select(tile => HopOver(tiles[tile.Item.Id].Transform, tile.Index * 0.06f)).ToArray());
        window.SetUseTiles(row);
        await Wait(1.5f, token);
        await Task.WhenAll(row.Index().Select(tile =>
            Move(tiles[tile.Item.Id].Transform, Offset(tile.Index) + BoardLeft with { Y = height }, 1, Ease.InOutQuart, token)).ToArray());
        await Wait(1, token);

        // The first tile gets the largest X, which is at the players' left. With eight tiles the
        // row reaches from 0.8225 down to -0.8225 around its centre.
        Vector3 Offset(int i) => new(TilePitch * ((row.Length - 1) * 0.5f - i), 0, 0);

        async Task HopOver(Transform piece, float after)
        {
            await Wait(after, token);
            // The turn takes 0.3 seconds and the hop 0.6, so the tile has turned before its bounce
            // ends.
            await Task.WhenAll(Hop(), TurnOver(piece, 0.3f, Ease.OutQuart, token));

            async Task Hop()
            {
                await Rise(piece, height + 0.3f, 0.2f, Ease.OutQuart, token);
                await Rise(piece, height, 0.4f, Ease.OutBounce, token);
            }
        }
    }

    /// <summary>In the dark: when the light goes on, they lie there.</summary>
    private void LaySuspects(Board board)
    {
        scene.SpotLight.Active = false;
        // Clears the whole row first; only the tiles of this crime are then brought back.
        foreach (var tile in tiles.Values)
            tile.Transform.Position = scene.ChipSpawn;
        Lay(board.DeadBody, scene.DeadBodyPosition, Quaternion.Identity);
        foreach (var (i, suspect) in board.Suspects.Index())
            Lay(suspect, scene.SuspectPosition[i], Quaternion.Identity);
        if (board.SharedAlibi != null)
        {
            var beside = scene.DeadBodyPosition + new Vector3(0, 0, 0.03f * TableScene.Scale);
            // Turned by half a circle, so it shows the side that the body and the suspects hide.
            Lay(board.SharedAlibi, beside, Rotation.About(Vector3.UnitZ, 180));
        }

        // The jitter comes on top of the side, so that tiles lie slightly askew whichever way up
        // they are.
        void Lay(PersonTile tile, Vector3 place, Quaternion side) =>
            (tiles[tile.Id].Transform.Position, tiles[tile.Id].Transform.LocalRotation) = (place, side * NextJitter());
    }
}
