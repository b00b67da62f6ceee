/*
 * Chooses the direction and the search for a computer player. Think turns the board into numbers,
 * estimates the turns home and the laps of air left, and hands both to the method for the phase.
 * Much more air than way home makes the diver bold, less makes it give up, and in between a coin
 * decides. The roll isn't decided here; GetLastTurnRequiredDice only judges how desperate it is.
 */
using VelkCore.Random;

namespace GameScene.Morvane;

/// <summary>How a computer player decides: it compares its way home with the air that will be left.</summary>
public static class PlayOutNpc
{
    private const int NoEmote = -1;

    /// <summary>A move, and an emote that goes with it (-1 for none).</summary>
    public static async Task<(IGameInputEvent Input, int Emote)> Think(
        PlayerId player, IReadOnlyBoard board, CancellationToken cancellationToken)
    {
        await Frame.Next(cancellationToken);
        // Checked after the wait, since the live board may have moved on in the meantime.
        if (!board.InPlay || board.TurnPlayer != player)
            throw new InvalidOperationException("It is not this player's turn.");
        var numbers = new ReversibleBoard(board);
        var risks = RiskFactors(board, numbers);
        var (home, air) = (numbers.GetEstimatedStepCount(player, risks), numbers.GetEstimatedTurnCount(risks));
        switch (board.Phase)
        {
            case Phase.ChangeDirection:
                var (back, emote) = TurnsBack(player, board, numbers, home, air);
                return (new InputChangeDirection(player, back), emote);
            case Phase.Search:
                return (new InputSearch(player, Search(player, board, numbers, home, air)), NoEmote);
            default:
                throw new InvalidOperationException($"There is nothing to think about in {board.Phase}.");
        }
    }

    /// <summary>Whether this may be the last turn of the round, and the roll that would still bring the diver home.</summary>
    public static (bool LastTurn, int Needed) GetLastTurnRequiredDice(IReadOnlyBoard board)
    {
        var player = board.PlayerOf(board.TurnPlayer);
        // Divers already home are left out. If the others carry 3 stacks and 3 air is left, their
        // breathing uses it up. The roll needed is the way home plus one for each carried stack,
        // less one for each diver to jump over: 2 stacks at position 5 with one diver below that
        // position make 2 + 5 + 1 - 1 = 7.
        IReadOnlyPlayer[] others = [.. board.Players.Values.Where(other => other.Id != player.Id && !other.Returned)];
        return (
            others.Sum(other => other.TakenChips.Count) >= board.Air,
            player.TakenChips.Count + player.Position + 1 - others.Count(other => other.Position < player.Position));
    }

    /// <summary>Who has much to lose is careful: 0.7 for the richest, 0.3 for the poorest.</summary>
    private static float[] RiskFactors(IReadOnlyBoard board, ReversibleBoard numbers)
    {
        // The factors are later looked up by seat number, so the order of the players must follow
        // their ids.
        float[] scores = [.. board.Players.Keys.Select(numbers.GetCurrentScore)];
        var (lowest, highest) = (scores.Min(), scores.Max());
        // Scores of 10, 15 and 20 give 0.3, 0.5 and 0.7. With a spread of 1 or less all get 0.5,
        // which also avoids dividing by zero.
        return [.. scores.Select(score => highest - lowest > 1 ? (score - lowest) * 0.4f / (highest - lowest) + 0.3f : 0.5f)];
    }

    private static (bool Back, int Emote) TurnsBack(PlayerId player, IReadOnlyBoard board, ReversibleBoard numbers, int home, int air)
    {
        // The rules come first: where just one direction is allowed, there is nothing to weigh.
        if (!board.CanChangeDirection(player, true))
            return (false, NoEmote);
        if (!board.CanChangeDirection(player, false))
            return (true, NoEmote);
        // Nobody still out carries a stack, so the air isn't shrinking and going on costs none.
        if (numbers.Air == numbers.NextTurnAir)
            return (false, NoEmote);
        if (numbers.Air < 1 || home >= air)
            return (true, NoEmote);
        // With 4 turns home, air for up to 4 laps has turned the diver back above; 5 to 8 leave it
        // to the coin, with an emote either way, and from 9 it goes on.
        return air <= home * 2 ? (Coin(), 38) : (false, NoEmote);
    }

    private static SearchOperation Search(PlayerId player, IReadOnlyBoard board, ReversibleBoard numbers, int home, int air)
    {
        SearchOperation nothing = new SearchOperation.NoOperation();
        SearchOperation take = new SearchOperation.TakeChip();
        var diver = board.PlayerOf(player);
        if (board.CanSearch(player, take))
        {
            // With 3 turns home, a diver on its way back takes the stack if the air lasts 6 laps
            // or more. Otherwise less than 3 laps leave it lying, and the coin decides the rest,
            // also for a diver still going down.
            if (air >= home * 2 && !diver.LookForward)
                return take;
            return home > air || Coin() ? nothing : take;
        }

        // A single stack is kept in any case. The first stack is only used to ask the board
        // whether dropping is possible now.
        if (diver.TakenChips.Count < 2 || !board.CanSearch(player, new SearchOperation.DropChip(diver.TakenChips[0])))
            return nothing;
        var values = numbers.TakenChips(player);
        // The values are in the same order as the diver's stacks, so the index of the cheapest
        // fits both lists.
        var least = Enumerable.Range(0, values.Count).MinBy(stack => values[stack]);
        var drop = new SearchOperation.DropChip(diver.TakenChips[least]);
        if (home >= air)
            return drop;
        // With 4 turns home, 9 laps or more keep everything, 5 to 8 leave it to the coin, and up
        // to 4 have dropped the stack above.
        return home * 2 < air || Coin() ? nothing : drop;
    }

    private static bool Coin() => LinqExtensions.DefaultRandom.Next() < 0.5;
}
