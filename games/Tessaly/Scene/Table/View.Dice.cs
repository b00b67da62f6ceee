/*
 * Carries a roll from the dice in the hand to the counted points. DiceRollStart takes dice and
 * lets them shake, DiceRollStop puts them away, and the two result handlers throw them through
 * Roll and count the points with ShowPoints. The fields dice, diceCard and shaken tell whether the
 * dice in the hand fit the roll that arrives; TakeDice and PutDiceAway keep them in step.
 */
namespace GameScene.Tessaly;

/// <content>An oxygen card becomes dice, and the dice become points.</content>
public sealed partial class View
{
    /// <summary>
    /// Stays set after the throw, while the dice lie on the table, until PutDiceAway disposes of
    /// it.
    /// </summary>
    private DiceRoll? dice;

    /// <summary>That the dice in the hand are paid with.</summary>
    private CardId? diceCard;

    /// <summary>How many dice somebody has in the hand.</summary>
    private int shaken;

    /// <summary>By the number on it: which side of a die that is.</summary>
    private static int FaceOf(int number) => number switch { 1 => 1, 2 => 0, _ => 3 };

    private async Task DiceRollStart(DiceRollStart start, CancellationToken token)
    {
        window.Mark(start.Player, start.Card is { } card ? [card] : [], []);
        if (start.DiceNum is 2 or 3)
            TakeDice(start.Card, start.DiceNum, start.Random);
        if (match.Board.Phase == Phase.ReRollDice)
            await window.Options.Choose(1, token, SkipToken);
        else if (!match.IsHere(start.Player))
            window.Guide.Hide();
    }

    private async Task DiceRollStop(DiceRollStop stop, CancellationToken token)
    {
        window.Mark(stop.Player, [], []);
        PutDiceAway();
        if (match.Board.Phase != Phase.ReRollDice)
        {
            Watch(match.Board, TessalyText.NaviSelectCardOther);
            return;
        }

        // Whoever could roll again and thinks twice still has what was rolled before.
        await window.ShowDice(match.Board.TurnPlayer.LastRolledDice.Sum(), token, SkipToken);
        // Comes after PutDiceAway, which hides the dice display, and after the old sum is shown
        // again.
        await OfferReRoll(match.Board, token);
    }

    private Task OfferReRoll(Board board, CancellationToken token) => Offer(board, TessalyText.ButtonKeep, TessalyText.ActionReRollDice, token);

    private async Task RollDiceResult(RollDiceResult result, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        var (board, player) = (result.Board, result.Board.TurnPlayer);
        var card = pieces.Cards[result.Input.CardId];
        window.Guide.Hide();
        await Roll(board, result.Input.CardId, token);
        ShowHands(board);
        Appear(card);
        // The board already counts this card among the discarded, so its height is the count less
        // one: with 5 cards on the pile it lies at height 4.
        var place = BoardPlaces.Pile(scene.DiscardPosition, board.DiscardPile.Count - 1).Askew(board.DiscardPile.Count - 1, 2);
        card.Transform.Rotation = place.Rotation;
        await Task.WhenAll(
            card.Transform.ArcTo(place.Position, 0.18f, 0.6f, token, SkipToken, falling: 0.75f),
            ShowPoints(player, Board.BonusOf(player), token));
    }

    private async Task ReRollDiceResult(ReRollDiceResult result, CancellationToken token)
    {
        using var pause = windows.Time.Pause(token);
        // Option 1 is rolling again and option 0 is keeping, the same numbering as in
        // DiceRollStart.
        await window.Options.Choose(result.Input.ReRoll ? 1 : 0, token, SkipToken);
        if (!result.Input.ReRoll)
        {
            // Whoever had them in the hand has let the time run out, or has left.
            if (shaken > 0)
                PutDiceAway();
            return;
        }
        await Roll(result.Board, null, token);
        await ShowPoints(result.Board.TurnPlayer, bonus: 0, token);
    }

    /// <summary>Takes the dice first where nobody was seen to.</summary>
    private async Task Roll(Board board, CardId? card, CancellationToken token)
    {
        var numbers = board.TurnPlayer.LastRolledDice;
        // The dice in the hand are used when number and card both match. Otherwise new ones are
        // taken with a seed made from the board: in turn 4 without a card that is 4 * 31 + 17 =
        // 141.
        if (shaken != numbers.Count || diceCard != card)
            TakeDice(card, numbers.Count, SeedOf(board, card));
        // From here on the dice count as thrown. The next Roll therefore takes new ones, as 0 does
        // not match its count.
        shaken = 0;
        var still = dice!.Throw([.. numbers.Select(FaceOf)], token, SkipToken);
        await Wait(0.2f, token);
        Play(Se.TessalyDiceThrow);
        await Task.WhenAll(still, Wait(0.6f, token));
    }

    /// <summary>The same on every table.</summary>
    internal static uint SeedOf(Board board, CardId? card) => (uint)(board.TurnCount * 31 + (card?.Value ?? 17));

    /// <summary>
    /// Shows the sum, then a notice if there is a bonus, then counts the points up one by one. Five
    /// points take 5 * 0.06 = 0.3 seconds; with no points the loop is passed over.
    /// </summary>
    private async Task ShowPoints(Player player, int bonus, CancellationToken token)
    {
        await window.ShowDice(player.LastRolledDice.Sum(), token, SkipToken);
        if (bonus > 0)
        {
            Play(Se.TessalySkillActivate);
            await window.ShowNotice(
                player.Role == Role.MoodMaker ? TessalyText.NaviSpecialMoodMaker : TessalyText.NaviSpecialAthlete, 1.2f, token, SkipToken);
        }
        window.Guide.Say("");
        for (var point = 1; point <= player.ActionPoint; point++)
        {
            window.Guide.ShowPoints(player, cost: 0, counted: point);
            Play(Se.TessalyApCharge);
            await Wait(0.06f, token);
        }
        await Wait(0.2f, token);
    }

    private void TakeDice(CardId? card, int count, uint random)
    {
        // Has to come before the fields are set, because it disposes of the former dice and sets
        // shaken to 0.
        PutDiceAway();
        (diceCard, shaken) = (card, count);
        // The throws are stored from two dice on: 2 dice use index 0 and 3 dice index 1. A smaller
        // count would fall outside the list.
        dice = new DiceRoll(diceThrows[count - 2], [.. Enumerable.Repeat(components.GetDice, count)], scene.DiceRollRoot.Object, random);
        if (!SkipToken.IsRequested)
            Shake(dice).Detach();
    }

    /// <summary>
    /// Can be called with no dice there. diceCard keeps its value, but with shaken at 0 Roll does
    /// not take that for dice in the hand.
    /// </summary>
    private void PutDiceAway()
    {
        window.HideDice();
        dice?.Dispose();
        (dice, shaken) = (null, 0);
    }

    /// <summary>
    /// Gets the dice as an argument, so it stays with its own roll when the field is replaced. The
    /// looping sound is disposed of as soon as Spin ends.
    /// </summary>
    private static async Task Shake(DiceRoll dice)
    {
        using var sound = SoundHolder.Get(Se.TessalyDiceReady)?.PlayLoops();
        await dice.Spin(Core.Host.Random);
    }
}
