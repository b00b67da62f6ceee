/*
 * Shows a single supply large in front of the camera before it goes where it belongs. Look and
 * Reveal both begin with TurnOver, which brings the supply in from the left and flips it. Look
 * then sends it off the table again, while Reveal hands it on to Line or Drop and doesn't wait for
 * them. The steps that reckon from the camera give up at once when the animations are skipped or
 * there is no main camera.
 */
namespace GameScene.Tessaly;

/// <content>Supplies are turned over, large and before everybody.</content>
public sealed partial class View
{
    private const float RevealedSize = 2;

    /// <summary>Who checks a supply lets all see it, and keeps it.</summary>
    private async Task Look(Player player, SupplyChipId id, CancellationToken token)
    {
        // First throws if the player doesn't hold this supply, so the id has to come from the
        // player's own chips.
        var chip = player.SupplyChips.First(chip => chip.Id == id);
        Play(Se.TessalySkillActivate);
        await TurnOver(chip, token);
        Play(chip.Undamaged ? Se.TessalyOpenSupplyOkSkill : Se.TessalyOpenSupplyNg);
        window.ShowHand(player);
        await Wait(0.8f, token);
        await PutAway(pieces.Supplies[id], token);
    }

    /// <summary>One supply of the homecoming: a good one joins the row below, a damaged one falls.</summary>
    /// <param name="good">So many good ones there are with it.</param>
    private async Task Reveal(Board board, Player player, SupplyChip chip, int good, CancellationToken token)
    {
        const int Sounds = 10;
        await TurnOver(chip, token, isKnown: chip.IsFacedUp);
        // The sound climbs with the count of good supplies: good 1 plays Ok1 itself, good 4 the
        // third one after it, and from 10 on it stays at the ninth after it. This relies on ten
        // sounds in a row in Se, and on good being at least 1 for an undamaged chip.
        if (!chip.IsFacedUp)
            Play(chip.Undamaged ? Se.TessalyOpenSupplyOk1 + (Math.Min(good, Sounds) - 1) : Se.TessalyOpenSupplyNg);
        window.Open(player, chip);
        if (chip.Undamaged)
            window.Count(good, board);
        // What follows is detached, so the caller can turn the next supply while this one is still
        // flying to its row or falling.
        await Wait(0.55f, token);
        (chip.Undamaged ? Line(pieces.Supplies[chip.Id], good - 1, board, token) : Drop(pieces.Supplies[chip.Id], token)).Detach();
    }

    /// <param name="isKnown">Everybody has seen it before: it comes as it is.</param>
    private async Task TurnOver(SupplyChip chip, CancellationToken token, bool isKnown = false)
    {
        if (SkipToken.IsRequested || Core.Host.Scene.MainCamera?.Transform is not { } camera)
            return;
        // The covered side is the rotation that faces the camera, and the open side is the same
        // rotation turned by Over. Over stands on the right, so it turns the supply about its own
        // axes.
        var (supply, covered) = (pieces.Supplies[chip.Id], FacingCamera(camera));
        var (item, open) = (supply.Transform, covered * BoardPlaces.Over);
        (item.Position, item.Rotation, item.LocalScale, supply.Active) =
            (BeforeCamera(camera, new(-1.2f, 0.1f)), isKnown ? open : covered, Vector3.One, true);
        await Task.WhenAll(
            Move(item, BeforeCamera(camera, new(0.14f, 0.06f)), 0.35f, Ease.OutQuart, token),
            item.ScaleTo(RevealedSize, 0.35f, Ease.OutQuart, token, SkipToken));
        Play(Se.TessalyChipTurn);
        await Turn(item, open, 0.4f, Ease.InOutQuart, token);
    }

    private async Task Line(SceneObject supply, int number, Board board, CancellationToken token)
    {
        if (SkipToken.IsRequested || Core.Host.Scene.MainCamera?.Transform is not { } camera)
            return;
        // The row is spaced for the larger of what there is and what the mission demands. Up to 7
        // supplies lie 0.17 apart; from 8 on they close up, as with 10, where 1.3 / 10 gives 0.13.
        var good = Math.Max(board.UndamagedSupplies, board.MissionConditionUndamagedSupplies);
        var step = MathF.Min(0.17f, 1.3f / good);
        // The row is centred on 0.14, and number counts from 0. With 5 supplies the first lies at
        // 0.14 - 2 * 0.17 = -0.20 and the last at 0.48. The size follows the step, so that closer
        // supplies are also smaller.
        await Task.WhenAll(
            Move(supply.Transform, BeforeCamera(camera, new(0.14f + (number - (good - 1) / 2f) * step, -0.48f)), 0.4f, Ease.InOutQuart, token),
            supply.Transform.ScaleTo(step * 3.7f, 0.4f, Ease.InOutQuart, token, SkipToken));
    }

    private async Task Drop(SceneObject supply, CancellationToken token)
    {
        if (SkipToken.IsRequested || Core.Host.Scene.MainCamera?.Transform is not { } camera)
            return;
        await Move(supply.Transform, supply.Transform.Position - 1.6f * camera.Up, 0.5f, Ease.InQuart, token);
        supply.Active = false;
    }

    /// <summary>
    /// TurnOver leaves the supply at RevealedSize, and Go never touches the scale. Without the
    /// reset here it would come back to the table too large.
    /// </summary>
    private async Task PutAway(SceneObject supply, CancellationToken token)
    {
        await Leave(supply, token);
        supply.Transform.LocalScale = Vector3.One;
    }

    /// <summary>So far to the right and up, where everybody looks.</summary>
    private static Vector3 BeforeCamera(Transform camera, Vector2 place) =>
        camera.Position + 5 * camera.Forward + place.X * camera.Right + place.Y * camera.Up;

    /// <summary>With what lies on top.</summary>
    private static Quaternion FacingCamera(Transform camera) => Rotation.Look(camera.Up, -camera.Forward);
}
