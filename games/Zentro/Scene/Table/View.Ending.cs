namespace GameScene.Zentro;

/// <content>The end: towers of coins side by side, each with its owner's picture, before the bosses of all companies.</content>
public sealed partial class View
{
    private const float CoinHeight = 0.0415f;

    /// <summary>After several rounds a point is worth that many coins of a tower.</summary>
    private const int CoinsOfPoint = 3;

    private const float LowestWinner = 0.7f;

    private static readonly Vector3 Podium = new(0, 0, -1.75f);

    /// <summary>To the left of the winner, by place.</summary>
    private static readonly float[] Aside = [0, -0.52f, -1.02f, -1.5f];

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        windows.Time.StartGameResult(match.Model.PlayMode);
        using var pause = windows.Time.Pause(token);
        var heights = TowerHeights(result.Board);
        ClearTable();
        var towers = result.Board.GetGameRanking().Select((player, place) => Build(player, place, heights[player])).ToArray();
        foreach (var (number, boss) in table.Bosses.Index())
            boss.Position = Podium + new Vector3(0.46f * number - 1.85f, 0, 0.7f + number % 2 * 0.42f);
        var height = Math.Max(LowestWinner, CoinHeight * heights.Values.Max());
        await CameraAnimation.ShowWinner(
            towers[0], height, token, SkipToken, CameraAnimation.LowView, WinnerFrame.SidesOf(Aside.Take(towers.Length), 0.35f));
        await windows.ShowResult(result, token, SkipToken);
    }

    /// <summary>What decides the game, in coins: the coins themselves, or the points of several rounds.</summary>
    private static Dictionary<PlayerId, int> TowerHeights(Board board)
    {
        var lowest = board.Players.Min(player => player.RoundPoint.Sum());
        return board.Players.ToDictionary(
            player => player.Id, player => board.Round == 1 ? player.CalcScore() : CoinsOfPoint * (player.RoundPoint.Sum() - lowest + 1));
    }

    private void ClearTable()
    {
        foreach (var piece in cards.Values.Concat(chips.Select(chip => chip.Object)))
            piece.Active = false;
        foreach (var coin in purses.Values.SelectMany(purse => purse.Regular.Concat(purse.Flipped)))
            coin.Object.Active = false;
    }

    private SceneObject Build(PlayerId owner, int place, int coins)
    {
        var tower = new SceneObject($"Tower {place}", scene.Cards);
        tower.Transform.Position = Podium + new Vector3(Aside[place], 0, place == 0 ? 0 : 0.1f);
        for (var i = 0; i < coins; i++)
        {
            var coin = components.GetCoin.Instantiate(tower).Transform;
            coin.LocalScale = new Vector3(1.5f, 1.15f, 1.5f);
            coin.LocalPosition = new Vector3(Spread(0.012f), 0.02f + CoinHeight * i, Spread(0.012f));
            coin.LocalRotation = Rotation.About(Vector3.UnitY, Spread(180));
        }
        Portrait.Add(tower, match.Seats[owner], height: 0.15f, distance: 0.26f, size: 0.3f);
        return tower;
    }
}
