/*
 * Plays the closing scene once the game has a result. GameResult clears the table window and then
 * runs ShowWinner beside the result window, holding the pause until both are done. ShowWinner
 * sweeps the table with Cleanup, sets winners on the throne and others at Guests through Portray,
 * and moves camera and sun together. Rain comes last and drops the medals that holdingMedals has
 * gathered for the winners over the game.
 */
using GameScene.Krandel.Window;

namespace GameScene.Krandel;

/// <content>The end is a picture: whoever is richest sits crowned on the throne, in a rain of medals, and the others stand around.</content>
public sealed partial class View
{
    private const float PictureHeight = 0.96f;
    private const int MostRaining = 36;

    /// <summary>Beside the throne, the next places first.</summary>
    private static readonly Vector2[] Guests = 
    [
        new(-1.08f, 0.2f), new(0.98f, 0.35f), new(-1.42f, -0.25f), new(0.98f, -0.5f), new(-1, -0.7f), new(-1.85f, 0.1f), new(-0.62f, 0.8f),
    ];

    private async Task GameResult(GameResult result, CancellationToken token)
    {
        await Common.ResultWindowMusic(SkipToken, token);
        windows.Time.StartGameResult(match.Model.PlayMode);
        using var pause = windows.Time.Pause(token);
        window.ClearTable();
        await Task.WhenAll(ShowWinner(result.Board, token), windows.ShowResult(result, token, SkipToken));
    }

    private async Task ShowWinner(Board board, CancellationToken token)
    {
        await Cleanup(token);
        foreach (var card in cards.Values)
            card.Object.Active = false;
        var ranking = board.GetRanking();
        Player[] winners = [.. ranking.Where(place => place.Rank == 1).Select(place => place.Player)];
        // The losers' heaps go back to the pool; the winners' stay rented because Rain drops them
        // again.
        foreach (var medal in board.PlayerOrder.Except(winners).SelectMany(loser => holdingMedals[loser.Id]))
            medals.Return(medal);
        var middle = new SceneObject("Winners", scene.Root);
        middle.Transform.Position = TableScene.Throne with { Y = 0.1f };
        foreach (var (i, winner) in winners.Index())
        {
            // Centres the row on the throne: two winners stand at -0.25 and 0.25, three at -0.5, 0
            // and 0.5, and from three on the portraits shrink to 0.75.
            var aside = 0.5f * (i - (winners.Length - 1) / 2f);
            var frame = Portray(winner.Id, ThroneTop + new Vector3(aside, 0, 0.12f), winners.Length > 2 ? 0.75f : 1);
            components.GetCrown.Instantiate(frame).Transform.LocalPosition = new Vector3(0, 0.6f, 0);
        }
        // Skip below relies on the ranking listing the winners first. There are seven places, so
        // Take and Zip leave out whoever comes after them.
        var guests = Guests.Take(ranking.Count - winners.Length).ToArray();
        foreach (var (guest, place) in ranking.Skip(winners.Length).Zip(guests))
            Portray(guest.Player.Id, TableScene.Throne + new Vector3(place.X, 0, place.Y), 0.72f);
        await Task.WhenAll(
            CameraAnimation.ShowWinner(
                middle, PictureHeight, token, SkipToken, CameraAnimation.LowView, WinnerFrame.SidesOf(guests.Select(place => place.X), 0.35f)),
            Turn(scene.Sun, Rotation.Look(new Vector3(0.4f, -0.75f, 0.75f)), 0.9f, Ease.InOutQuart, token));
        Rain([.. winners.SelectMany(winner => holdingMedals[winner.Id]).Take(MostRaining)]);
    }

    private SceneObject Portray(PlayerId player, Vector3 place, float size)
    {
        var frame = components.GetFrame.Instantiate(scene.World);
        frame.Transform.Position = place;
        Portrait.Add(frame, match.Seats[player], height: 0.33f, distance: 0.16f, size: 0.5f);
        frame.Transform.LocalScale = new Vector3(size);
        return frame;
    }

    /// <summary>What was won pours over the cushion.</summary>
    private void Rain(IReadOnlyList<FlyingChip> won)
    {
        foreach (var (i, medal) in won.Index())
        {
            medal.Piece.Motion = PieceMotion.Carried;
            var aside = 1.3f * (Chance() - 0.5f);
            // Each medal starts 0.06 above the one before, so they come down in turn; with 36 of
            // them the last starts 3.3 above the throne.
            medal.Transform.Position = TableScene.Throne + new Vector3(aside, 1.2f + 0.06f * i, -0.25f - 0.35f * Chance());
            medal.Drop(SkipToken);
        }
    }
}
