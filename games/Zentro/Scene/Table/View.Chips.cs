namespace GameScene.Zentro;

/// <content>Each chip lies at the head of its company's column, with whoever shows the most of it.</content>
public sealed partial class View
{
    private const float ChipSpeed = 6;

    /// <summary>Keeps the chips that a player has at the columns, when these move.</summary>
    private Task SlideChips(Player player, IReadOnlyList<Card> established, CancellationToken token) => Task.WhenAll(
        PositionsOf(player.Id).CalcAntiMonopolyChipPosition(player, established)
            .Where(entry => chipOwners.TryGetValue(entry.Company, out var owner) && owner == player.Id)
            .Select(entry => (Chip: chips[(int)entry.Company], entry.Place)).Where(entry => !IsAt(entry.Chip, entry.Place))
            .Select(entry => new CardMotion(0.8f).Run(entry.Chip, entry.Place, token, SkipToken)).ToArray());

    /// <summary>A chip that has changed hands flies to its new owner, and everybody looks at it.</summary>
    private async Task AntiMonopolyChipAnimation(Board board, CancellationToken token)
    {
        foreach (var player in board.Players)
        {
            foreach (var (company, place) in PositionsOf(player.Id).CalcAntiMonopolyChipPosition(player, player.Established))
            {
                if (!chipOwners.TryGetValue(company, out var owner) || owner != player.Id)
                    window.TellMove(ZentroText.MoveChip, player.Id, company);
                await BringChip(chips[(int)company], place, token);
                chipOwners[company] = player.Id;
            }
        }
    }

    private async Task BringChip(Transform chip, Place place, CancellationToken token)
    {
        var seconds = Vector3.Distance(chip.Position, place.Position) / ChipSpeed;
        if (seconds < InPlace)
            return;
        await Task.WhenAll(
            Move(chip, place.Raised(0.8f).Position, seconds, Ease.InOutExpo, token), Turn(chip, place.Rotation, seconds, Ease.InOutExpo, token));
        using var closeUp = await CloseUp(place.Raised(0.25f).Position, distance: 3, token);
        Play(Se.ZentroChipMove);
        await Move(chip, place.Position, 0.3f, Ease.OutBounce, token);
        await closeUp.Return(token, SkipToken);
    }
}
