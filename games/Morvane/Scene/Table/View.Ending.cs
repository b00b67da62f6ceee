namespace GameScene.Morvane;

/// <content>The end: everybody stands together on the beach, the best diver on the treasures that decided it.</content>
public sealed partial class View
{
    private const float ExplorerHeight = 0.245f;

    /// <summary>From higher up the diver would leave the picture.</summary>
    private const int HighestPile = 7;

    /// <summary>Of the others, around the winner.</summary>
    private static readonly Vector3[] Around =
        [new(-0.24f, 0, 0.1f), new(0.21f, 0, 0.12f), new(-0.45f, 0, 0.16f), new(-0.36f, 0, 0.42f), new(0.25f, 0, 0.45f)];

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        foreach (var ui in playerUis.Values)
            ui.NamePlate.Object.Active = false;
        await Task.WhenAll(Common.ResultWindowMusic(SkipToken, token), ShowWinner(result.Board, token));
        windows.Time.StartGameResult(match.Model.PlayMode);
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);
    }

    /// <summary>The best diver jumps for joy. Of equals, the one who plays here.</summary>
    private async Task ShowWinner(IReadOnlyBoard board, CancellationToken token)
    {
        var best = board.Ranking[0].OrderByDescending(diver => match.IsHere(diver.Id)).First();
        Gather([.. board.Ranking.SelectMany(rank => rank).Where(diver => diver.Id != best.Id)]);
        var winner = explorers[best.Id];
        var ground = PileUp(best.PointChips);
        (winner.Transform.Position, winner.Transform.Rotation) = (scene.ResultCenter with { Y = ground }, scene.BoardPosition.Rotation);
        var others = Around.Take(explorers.Count - 1).Select(place => place.X);
        await CameraAnimation.ShowWinner(
            winner, ExplorerHeight, token, SkipToken, CameraAnimation.LowView, WinnerFrame.SidesOf(others, 0.09f));
        for (var jump = 0; jump < 2; jump++)
        {
            await Rise(winner.Transform, ground + 0.1f, 0.16f, Ease.OutSine, token);
            await Rise(winner.Transform, ground, 0.16f, Ease.InSine, token);
        }
    }

    /// <summary>They look to the winner in their middle.</summary>
    private void Gather(IReadOnlyList<IReadOnlyPlayer> others)
    {
        foreach (var shadow in shadows.Values)
            shadow.GroundHeight = 0;
        foreach (var (diver, place) in others.Zip(Around))
        {
            var explorer = explorers[diver.Id].Transform;
            explorer.Position = scene.ResultCenter + place;
            explorer.Rotation = scene.BoardPosition.Rotation * Rotation.About(Vector3.UnitY, place.X < 0 ? 25 : -25);
        }
    }

    /// <summary>The most precious treasures lie on each other, and nothing else on the beach.</summary>
    /// <returns>How high they reach.</returns>
    private float PileUp(IEnumerable<Chip> won)
    {
        foreach (var chip in chips.Values)
            chip.Active = false;
        var top = scene.ResultCenter.Y;
        foreach (var treasure in won.OrderBy(chip => -chip.Level).Take(HighestPile))
        {
            top += ChipHeight;
            var chip = chips[treasure.Id];
            chip.Active = true;
            chip.Transform.Position = scene.ResultCenter with { Y = top };
            chip.Transform.Rotation = Flip * Rotation.About(Vector3.UnitY, treasure.Id.Value * 47 % 40 - 20);
        }
        return top;
    }
}
