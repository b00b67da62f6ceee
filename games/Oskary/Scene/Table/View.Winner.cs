/*
 * Stages the end of the game around everybody of rank 1. The pieces vanish and the detectives move
 * while the spotlight is off, and it returns only when the camera has arrived, so the order of the
 * steps hides the rearranging. Ties are expected: spacing, camera height and light all grow with
 * the number of winners.
 */
namespace GameScene.Oskary;

/// <content>The light goes out, and on again over who has won.</content>
public sealed partial class View
{
    private const float DetectiveHeight = 0.32f;

    /// <summary>The best detectives stand where the body lay.</summary>
    private async Task ShowWinner(Board board, CancellationToken token)
    {
        Player[] winners = [.. board.GetRanking().Where(place => place.Rank == 1).Select(place => place.Player)];
        scene.SpotLight.Active = false;
        Play(Se.OskaryPhaseCallOccur);
        await Wait(0.6f, token);
        foreach (var piece in tiles.Values.Select(tile => tile.Root).Concat(chips.Values.Select(chip => chip.Root)))
            piece.Active = false;
        table.Find("Candlestick").Active = table.Find("Sign1").Active = false;

        var middle = new SceneObject("Winners", scene.Root);
        middle.Transform.Position = scene.DeadBodyPosition with { Y = 0 };
        foreach (var (number, winner) in winners.Index())
        {
            // Centres the row on the middle: two winners stand at 0.13 and -0.13, three at 0.26, 0
            // and -0.26.
            var aside = 0.26f * ((winners.Length - 1) / 2f - number);
            detectives[winner.Id].Position = middle.Transform.Position + new Vector3(aside, 0, 0);
            detectives[winner.Id].Rotation = Rotation.About(Vector3.UnitY, 180);
        }
        // Each further winner adds 30 percent: 0.32 for one, 0.416 for two.
        var height = DetectiveHeight * (1 + 0.3f * (winners.Length - 1));
        var view = Rotation.Look(new Vector3(0, -0.35f, -1));
        await CameraAnimation.ShowWinner(middle, height, token, SkipToken, view);
        Play(Se.OskaryLightOn);
        scene.PointLight(middle.Transform.Position, height * 1.5f);
        scene.SpotLight.Active = true;
        // Each starts 0.1 seconds after the one before, so the jumps run along the row.
        await Task.WhenAll(winners.Select((winner, number) => Jump(detectives[winner.Id], number * 0.1f)).ToArray());

        async Task Jump(Transform detective, float after)
        {
            await Wait(after, token);
            for (var jump = 0; jump < 2; jump++)
            {
                await Rise(detective, 0.12f, 0.16f, Ease.OutSine, token);
                await Rise(detective, 0, 0.16f, Ease.InSine, token);
            }
        }
    }
}
