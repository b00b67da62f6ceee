namespace Game.Krandel;

/// <content>Everybody bets on the own card, and whoever passes then stakes medals on another player.</content>
public sealed partial class Board
{
    /// <summary>Reaches the present bet, or as much of it as the player has.</summary>
    public void Call(PlayerId player)
    {
        RequireTurn(player, Phase.Bet);
        TurnPlayer.RaiseTo(Math.Min(CallMedals, TurnPlayer.Stake));
        EndBet();
    }

    public void Raise(PlayerId player, int raiseTo)
    {
        RequireTurn(player, Phase.Bet);
        Require(raiseTo > CallMedals);
        Require(raiseTo <= Constant.RaiseMax);
        Require(raiseTo <= TurnPlayer.Stake);
        TurnPlayer.RaiseTo(raiseTo);
        CallMedals = raiseTo;
        EndBet();
    }

    /// <summary>What the player has bet so far stays on the table.</summary>
    public void Pass(PlayerId player)
    {
        RequireTurn(player, Phase.Bet);
        TurnPlayer.Pass();
        EndBet();
    }

    /// <summary>All supporters do so at once, each one time.</summary>
    public void BetOnPlayer(PlayerId player, PlayerId betOn, int bet)
    {
        Require(Phase == Phase.BetOnPlayer);
        Require(players.TryGetValue(player, out var supporter) && supporter is { Passed: true, BetOnPlayer: null });
        Require(players.TryGetValue(betOn, out var target) && !target.Passed);
        Require(bet is >= 1 and <= Constant.BetOnPlayerMax && bet <= supporter.Medals);
        supporter.Support(target, bet);
        if (Supporters.All(other => other.BetOnPlayer != null))
            Phase = Phase.RoundResult;
    }

    /// <summary>The next is whoever has bet less than the others and still can bet more.</summary>
    private void EndBet()
    {
        var turn = Array.IndexOf(playerOrder, TurnPlayer);
        var next = Enumerable.Range(turn + 1, playerOrder.Length).Select(index => playerOrder[index % playerOrder.Length])
            .FirstOrDefault(player => player is { Passed: false, AllIn: false } && player.Bet < CallMedals);
        if (Participants.Count() < 2)
            Phase = Phase.RoundResult;
        else if (next != null)
            TurnPlayer = next;
        else
            Phase = Supporters.Any() ? Phase.BetOnPlayer : Phase.RoundResult;
    }
}
