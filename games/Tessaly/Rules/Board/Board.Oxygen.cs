/*
 * Carries a turn from spending a card to rolling dice, with a second roll for a Rookie, and later
 * handles drawing at a generator. Phase decides which public method may run next, and each checks
 * with Require before it changes anything. Cards go from hands to discardPile, by Reshuffle to
 * drawPile, and back to hands. Dice and shuffles share one random source, so the order of its
 * calls must stay the same for boards to stay alike.
 */
using VelkCore.Random;

namespace Game.Tessaly;

/// <content>Oxygen cards are spent on dice, and drawn at generators until a storm comes.</content>
public sealed partial class Board
{
    public bool CanConsumeOxygen(PlayerId id, CardId card) =>
        IsTurn(id, Phase.ConsumeOxygen) && TurnPlayer.OxygenCards.Any(held => held.Id == card);

    public void ConsumeOxygen(PlayerId id, CardId card)
    {
        Require(CanConsumeOxygen(id, card));
        var spent = TurnPlayer.OxygenCards.First(held => held.Id == card);
        TurnPlayer.OxygenCards = [.. TurnPlayer.OxygenCards.Where(held => held != spent)];
        // Roll takes the number of dice from this card, so it must be set before the phase lets
        // anyone roll.
        TurnPlayer.LastConsumedOxygen = spent;
        discardPile.Add(spent);
        Phase = Phase.RollDice;
    }

    public void RollDice(PlayerId id)
    {
        Require(IsTurn(id, Phase.RollDice));
        Roll(BonusOf);
        Phase = TurnPlayer.Role == Role.Rookie ? Phase.ReRollDice : Phase.TakeAction;
    }

    /// <param name="reRoll">Or the dice stay as they are.</param>
    public void ReRollDice(PlayerId id, bool reRoll)
    {
        Require(IsTurn(id, Phase.ReRollDice));
        if (reRoll)
        {
            // The old roll has to be taken back before Roll overwrites the dice and points it
            // reads. If 1 and 2 become 3 and 3, the gained points go up by 3, down by 3, then up
            // by 6.
            Count(sign: -1);
            Roll(_ => 0);
        }
        Phase = Phase.TakeAction;
    }

    /// <param name="draw">Or the turn ends.</param>
    public bool CanReplenishOxygen(PlayerId id, bool draw) => IsTurn(id, Phase.ReplenishOxygen)
        && TurnPlayer.Position is OgsSpace generator && (!draw || (!generator.IsBroken && TurnPlayer.AvailableCapacity > 0));

    /// <summary>The player can go on drawing while there is room for more and the generator works.</summary>
    public void ReplenishOxygen(PlayerId id, bool draw)
    {
        // Passing this also proves that the player stands on an OgsSpace, which the cast below
        // relies on.
        Require(CanReplenishOxygen(id, draw));
        if (draw)
            Draw((OgsSpace)TurnPlayer.Position);
        // Asked again because the draw may have broken the generator or filled the container.
        // Otherwise the phase stays, and the same player chooses once more.
        if (!draw || !CanReplenishOxygen(id, draw: true))
            PassTurn();
    }

    /// <summary>What a role adds to the dice.</summary>
    public static int BonusOf(Player player) => player.Role switch
    {
        Role.MoodMaker when player.LastRolledDice.Distinct().Count() == 1 => 3,
        Role.Athlete when player.Position is OgsSpace { IsBroken: false } => 2,
        _ => 0,
    };

    private void Roll(Func<Player, int> bonus)
    {
        TurnPlayer.LastRolledDice =
            [.. Enumerable.Range(0, TurnPlayer.LastConsumedOxygen!.Oxygen).Select(_ => Constant.Dice[random.NextRange(Constant.Dice.Count)])];
        // The dice must be stored first, since BonusOf reads them: a MoodMaker with 2 and 2 gets 4
        // + 3 = 7. The second property keeps the full total for Count.
        TurnPlayer.ActionPoint = TurnPlayer.ActionPointsAtTurnStarting = TurnPlayer.LastRolledDice.Sum() + bonus(TurnPlayer);
        Count(sign: 1);
    }

    /// <summary>Adds the last roll to what the player has done, or takes it away.</summary>
    private void Count(int sign)
    {
        var (sum, dice) = (TurnPlayer.Statistics, TurnPlayer.LastRolledDice);
        TurnPlayer.Statistics = sum with
        {
            GainActionPoints = sum.GainActionPoints + sign * TurnPlayer.ActionPointsAtTurnStarting,
            ThrowDice = sum.ThrowDice + sign * dice.Count,
            DiceRolls = sum.DiceRolls + sign * dice.Sum(),
        };
    }

    /// <summary>One storm is in play from the beginning, and each shuffle brings another.</summary>
    private void Deal()
    {
        // Five players with three cards each use up all 15 oxygen cards, leaving just the storm in
        // the discard pile. With two players nine oxygen cards join it.
        remainStormCards.AddRange(Constant.Cards.OfType<MagneticStormCard>());
        var oxygen = new Stack<OxygenCard>(Constant.Cards.OfType<OxygenCard>().Shuffle(random));
        foreach (var player in playerOrder)
            player.OxygenCards = [.. Enumerable.Range(0, Constant.OpeningHands).Select(_ => oxygen.Pop())];
        DiscardNextStorm();
        // A stack lists its top first, so reversing keeps the top card last, as in the piles.
        discardPile.AddRange(oxygen.Reverse());
    }

    private void DiscardNextStorm()
    {
        // Once the four storms are in play, further shuffles add none.
        if (remainStormCards.Count == 0)
            return;
        discardPile.Add(remainStormCards[^1]);
        remainStormCards.RemoveAt(remainStormCards.Count - 1);
    }

    private void Draw(OgsSpace generator)
    {
        PileShuffledAtLastTimeReplenished = drawPile.Count == 0;
        if (PileShuffledAtLastTimeReplenished)
            Reshuffle();
        var card = drawPile[^1];
        drawPile.RemoveAt(drawPile.Count - 1);
        TurnPlayer.LastDrawnCard = card;
        if (card is OxygenCard oxygen)
        {
            TurnPlayer.OxygenCards = [.. TurnPlayer.OxygenCards, oxygen];
            return;
        }
        // The storm takes no room in the hand. It goes to the discard pile and so returns with a
        // later shuffle.
        generator.IsBroken = true;
        discardPile.Add(card);
        TurnPlayer.Statistics = TurnPlayer.Statistics with { BeHitByStorm = TurnPlayer.Statistics.BeHitByStorm + 1 };
    }

    private void Reshuffle()
    {
        var sum = TurnPlayer.Statistics;
        // Counted before the discard pile is emptied below.
        TurnPlayer.Statistics = sum with
        {
            PileShuffle = sum.PileShuffle + 1, RemainsAtPileShuffled = sum.RemainsAtPileShuffled + discardPile.Count,
        };
        discardPile.ShuffleInPlace(random);
        drawPile.AddRange(discardPile);
        discardPile.Clear();
        // Must follow Clear: the new storm then waits in the discard pile until the next shuffle
        // instead of being lost.
        DiscardNextStorm();
    }
}
