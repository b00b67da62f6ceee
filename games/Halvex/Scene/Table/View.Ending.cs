/*
 * Builds the closing picture of a game from pieces already on the table. ShowGameResult clears
 * away window parts and chips, and ShowWinner then turns the card objects into a wheel and stands
 * portraits before and beside it. Music and picture run together, and the result window opens when
 * both are done.
 */
namespace GameScene.Halvex;

/// <content>The end: whoever has won on the pedestal before a wheel of cards, and everybody else beside it.</content>
public sealed partial class View
{
    private const int Spokes = 20;

    /// <summary>As low as the other games' endings, along our own axis.</summary>
    private static readonly Quaternion LowView = Rotation.Look(TableScene.At(0, -0.38f, 1));

    /// <summary>Of the others, in a row at both sides of the pedestal.</summary>
    private static readonly float[] Aside = [-1.66f, 1.66f, -2.32f, 2.32f];

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        window.MakeRoom();
        // PutAllInPlace returns while this is null, so a change of the window can't pull cards out
        // of the wheel.
        shown = null;
        chips.PutAway();
        scoreChips.PutAway();
        await Task.WhenAll(Common.ResultWindowMusic(SkipToken, token), ShowWinner(result.Board, token));
        windows.Time.StartGameResult(match.Model.PlayMode);
        // Held until the method ends, so the time just started stands still while the result is
        // shown.
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);
    }

    /// <summary>The one who plays here first.</summary>
    private Task ShowWinner(Board board, CancellationToken token)
    {
        // Equal ranks are sorted by who plays on this device, so of two winners the local one gets
        // the first place.
        PlayerId[] order =
        [
            .. board.GetRanking().Select(place => (place.Rank, place.Player.Id))
                .OrderBy(place => place.Rank).ThenByDescending(place => match.IsHere(place.Id)).Select(place => place.Id),
        ];
        // Ends whatever still moves a card, such as the bobbing of the set, which would go on
        // writing its position.
        foreach (var piece in cards.Values)
            Tween.Renew(piece.Transform);
        foreach (var (i, piece) in cards.Values.Index())
        {
            piece.Active = i < Spokes;
            // Twenty spokes lie 18 degrees apart: card 5 is turned by 90.
            var spoke = Rotation.Look(TableScene.At(0, 1, 0), TableScene.At(0, 0, -1)) * Rotation.About(Vector3.UnitY, 360f * i / Spokes);
            piece.Transform.Rotation = spoke;
            piece.Transform.LocalScale = new Vector3(1.25f, 0.1f, 1.25f);
            // Each spoke stands 0.006 nearer to the camera than the one before, so overlapping
            // cards don't share a plane.
            piece.Transform.Position = TableScene.Pedestal + TableScene.At(0, 0.6f, 0.4f - 0.006f * i)
                + Vector3.Transform(Vector3.UnitZ, spoke) * 0.75f;
        }
        var winners = board.GetRanking().Count(place => place.Rank == 1);
        // Centred on the pedestal: a single winner stands at 0, two at -0.475 and 0.475.
        foreach (var (i, player) in order.Take(winners).Index())
            Stand(player, TableScene.Pedestal + TableScene.At(0.95f * (i - (winners - 1) / 2f), 0, -0.02f * i), 1.15f);
        var others = Aside.Take(order.Length - winners).ToArray();
        // Zip ends with the shorter list, so no more than the four places of Aside are filled.
        foreach (var (player, place) in order.Skip(winners).Zip(others))
            Stand(player, TableScene.At(place, 0, -0.2f), 0.64f);
        var stage = new SceneObject("Stage", scene.World) { Transform = { Position = TableScene.Pedestal } };
        return CameraAnimation.ShowWinner(stage, 1.95f, token, SkipToken, LowView, WinnerFrame.SidesOf(others, 0.34f));
    }

    private void Stand(PlayerId player, Vector3 place, float size)
    {
        var stand = new SceneObject($"Portrait {player}", scene.World);
        stand.Transform.Position = place;
        Portrait.Add(stand, match.Seats[player], height: size * 0.52f, distance: 0, size);
    }
}
