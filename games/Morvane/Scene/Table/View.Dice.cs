/*
 * Leads one pair of dice from hand to table. TakeDice creates them and marks them as shaken,
 * DiceRollStop puts them away unthrown, and ThrowDice throws those in the hand or takes new ones
 * first. The flag isShaking decides between these cases, while the field dice keeps the last roll
 * until the next replaces it.
 */
namespace GameScene.Morvane;

/// <content>The dice, from the player's hand to the table.</content>
public sealed partial class View
{
    private DiceRoll? dice;

    /// <summary>Somebody has them in the hand.</summary>
    private bool isShaking;

    private async Task DiceRollStart(DiceRollStart start, CancellationToken token)
    {
        if (confirmDirection != null)
            await confirmDirection(token);
        TakeDice(start.Random);
    }

    private async Task DiceRollStop(DiceRollStop stop, CancellationToken token)
    {
        if (offerDirections != null)
            await offerDirections(token);
        // Dice that were already thrown stay on the table.
        if (!isShaking)
            return;
        isShaking = false;
        dice?.Dispose();
    }

    private void TakeDice(uint random)
    {
        // Dice in the hand are kept, and the new random number is ignored.
        if (isShaking)
            return;
        isShaking = true;
        dice?.Dispose();
        window.Dice.Root.Active = false;
        // The first die is an ordinary one in both cases; only the second varies.
        var second = match.UsesExpansionDie ? components.GetExpansionDie : components.GetDice;
        dice = new DiceRoll(diceThrows, [components.GetDice, second], scene.DiceRollRoot.Object, random);
        // When skipping, the dice are still made, since ThrowDice needs them; only the shaking is
        // left out.
        if (!SkipToken.IsRequested)
            Shake(dice).Detach();
    }

    private static async Task Shake(DiceRoll dice)
    {
        // The loop lasts as long as the spin, and ends with it.
        using var sound = SoundHolder.Get(Se.MrvDiceReady)?.PlayLoops();
        await dice.Spin(Core.Host.Random);
    }

    /// <summary>Takes the dice first where nobody was seen to: computers don't shake them.</summary>
    private async Task ThrowDice(uint random, int[] faces, CancellationToken token)
    {
        TakeDice(random);
        // Cleared before the throw, so that a later DiceRollStop doesn't take the dice off the
        // table.
        isShaking = false;
        // Not awaited yet, so the sound comes 0.3 seconds into the throw. The method ends when the
        // dice lie still, but not before 0.8 seconds in all.
        var still = dice!.Throw(faces, token, SkipToken);
        await Wait(0.3f, token);
        Play(Se.MrvDiceThrow);
        await Task.WhenAll(still, Wait(0.5f, token));
    }
}
