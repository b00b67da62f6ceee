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
        if (!isShaking)
            return;
        isShaking = false;
        dice?.Dispose();
    }

    private void TakeDice(uint random)
    {
        if (isShaking)
            return;
        isShaking = true;
        dice?.Dispose();
        window.Dice.Root.Active = false;
        var second = match.UsesExpansionDie ? components.GetExpansionDie : components.GetDice;
        dice = new DiceRoll(diceThrows, [components.GetDice, second], scene.DiceRollRoot.Object, random);
        if (!SkipToken.IsRequested)
            Shake(dice).Detach();
    }

    private static async Task Shake(DiceRoll dice)
    {
        using var sound = SoundHolder.Get(Se.MrvDiceReady)?.PlayLoops();
        await dice.Spin(Core.Host.Random);
    }

    /// <summary>Takes the dice first where nobody was seen to: computers don't shake them.</summary>
    private async Task ThrowDice(uint random, int[] faces, CancellationToken token)
    {
        TakeDice(random);
        isShaking = false;
        var still = dice!.Throw(faces, token, SkipToken);
        await Wait(0.3f, token);
        SoundHolder.Play(Se.MrvDiceThrow, SkipToken);
        await Task.WhenAll(still, Wait(0.5f, token));
    }

    /// <summary>The best diver gets up, comes near and jumps for joy. Of equals, the one who plays here.</summary>
    private async Task ShowWinner(IReadOnlyBoard board, CancellationToken token)
    {
        const float Height = 0.245f;
        var winner = explorers[board.Ranking[0].OrderByDescending(diver => IsSelf(diver.Id)).First().Id];
        var (place, ground) = (winner.Transform, scene.ResultCenter.Y);
        await Task.WhenAll(
            Turn(place, scene.BoardPosition.Rotation, 0.5f, Ease.OutQuart, token), Rise(place, ground, 0.3f, Ease.OutQuart, token),
            CameraAnimation.ShowWinner(winner, Height, token, SkipToken));
        for (var jump = 0; jump < 2; jump++)
        {
            await Rise(place, ground + 0.1f, 0.16f, Ease.OutSine, token);
            await Rise(place, ground, 0.16f, Ease.InSine, token);
        }
    }

    private async Task ShowGameResult(ShowGameResult result, CancellationToken token)
    {
        foreach (var ui in playerUis.Values)
            ui.NamePlate.Object.Active = false;
        window.Seats.ChatFromPieces.Value = false;
        window.GameFinish();
        await Task.WhenAll(Common.ResultWindowMusic(SkipToken, token), ShowWinner(result.Board, token));
        windows.Time.StartGameResult(model.PlayMode);
        using var pause = windows.Time.Pause(token);
        await windows.ShowResult(result, token, SkipToken);
    }
}
