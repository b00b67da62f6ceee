/*
 * Plays the reckoning of one player's round on a card that stands in line with the player's plate.
 * Show refills the grid on each call, then brings in the card, its lines and the total one after
 * the other; its task ends only after a last pause, so whoever awaits it can call Hide next.
 */
namespace GameScene.Ombrel.Window;

/// <summary>What the round has brought to one player: a line for each colour, one for the coins, and the total.</summary>
public sealed class ScoreCard(ScoreDeltaUiElements ui, Pictures pictures)
{
    /// <param name="above">The player's plate.</param>
    public async Task Show(Player player, StoneValues values, RectTransform above, CancellationToken token, SkipToken skip)
    {
        ui.Root.Transform.Position = ui.Root.Transform.Position with { X = above.Position.X };
        SoundHolder.Play(Se.OmbrelResultDisplayDetailWindows, skip);
        // Card and total are hidden before the lines are filled, so an earlier player's result
        // isn't seen changing.
        ui.TotalScoreRoot.Active = ui.Root.Active = false;
        using (var lines = ui.Grid.Edit())
        {
            foreach (var color in values.ColorRanking.Append(StoneColor.Gold))
            {
                var (count, score) = (player.Stocked[color], values.CalculateScore(color, player.Stocked[color]));
                // The mark needs both: a colour that is overeager but still has a score other than
                // 0 goes without it.
                Fill(lines.Create(), pictures.Stone(color), null, count, score.Score, isWasted: score is { Overeager: true, Score: 0 });
            }
            // A won auction is worth one point, so count and score are the same number.
            Fill(lines.Create(), null, pictures.Medal, player.RoundAuctionWins, player.RoundAuctionWins, isWasted: false);
        }
        foreach (var line in ui.Grid.Elements)
            line.Root.Active = false;
        ui.Root.Active = true;
        ui.Root.Transform.LocalScale = new Vector3(1.3f);
        await ui.Root.Transform.ScaleTo(1, 0.4f, Ease.OutBack, token, skip);

        SoundHolder.Play(Se.OmbrelResultDisplayDetail, skip);
        await Task.WhenAll(ui.Grid.Elements.Select(Appear).ToArray());
        await Tween.Wait(1, token, skip);
        // Worked out from the values, not by adding up the lines; ScoreOf leaves out the coins, so
        // they are added here.
        ui.TotalScore.SetTotalWithColor(values.ScoreOf(player) + player.RoundAuctionWins);
        ui.TotalScoreRoot.Active = true;
        SoundHolder.Play(Se.OmbrelResultDisplayTotalScore, skip);
        ui.TotalScoreRoot.Transform.LocalScale = new Vector3(1.3f);
        await ui.TotalScoreRoot.Transform.ScaleTo(1, 0.4f, Ease.OutBack, token, skip);
        await Tween.Wait(1, token, skip);

        async Task Appear(ScoreDeltaElementUiElements line, int i)
        {
            // Each line starts 0.05 seconds after the one above: the line at index 4 waits 0.2
            // seconds.
            await Tween.Wait(i * 0.05f, token, skip);
            await line.Root.PopIn(0.4f, Ease.OutBack, token, skip);
        }
    }

    public Task Hide(CancellationToken token, SkipToken skip) => ui.Root.PopOut(0.4f, token, skip);

    private static void Fill(ScoreDeltaElementUiElements line, Sprite? stone, Sprite? coin, int count, int score, bool isWasted)
    {
        (line.Stone.Picture, line.Coin.Picture) = (stone, coin);
        line.Stone.SetActive(stone != null);
        line.Coin.SetActive(coin != null);
        // Fades by count, not by score: stones that bring 0 stay bright, and only their score is
        // faded.
        line.Stone.Color = line.Coin.Color = line.Count.Color = ScoreTexts.Fade(count > 0);
        line.Count.Text = $"×{count}";
        line.Overeager.Active = isWasted;
        line.Score.SetScoreTextWithColor(score);
    }
}
