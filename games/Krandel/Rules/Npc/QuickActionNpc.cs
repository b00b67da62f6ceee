using VelkCore.Random;

namespace GameScene.Krandel;

/// <summary>The move of somebody who doesn't answer: any that is allowed.</summary>
public static class QuickActionNpc
{
    /// <summary>One of three passes; else all bets are equally likely.</summary>
    public static IGameInputEvent Action(PlayerId id, Board board)
    {
        IGameInputEvent[] moves = [.. ListMoves(id, board)];
        var mayPass = board.Phase == Phase.Bet;
        return mayPass && LinqExtensions.DefaultRandom.NextRange(3) == 0 ? moves[0] : moves[(mayPass ? 1 : 0)..].Sample();
    }

    /// <summary>Everything that the rules allow the player now. While they bet, passing comes first.</summary>
    public static IEnumerable<IGameInputEvent> ListMoves(PlayerId id, Board board)
    {
        var player = board.Players[id];
        return board.Phase switch
        {
            Phase.Action => [new InputActionTakeCard(id), new InputActionUpdateKrandel(id)],
            Phase.Discard => player.Hands.Select(card => new InputDiscardCard(id, card.Id)),
            Phase.Bet => [
                new InputBetPass(id), new InputBetCall(id),
                .. UpTo(Math.Min(Constant.RaiseMax, player.Stake)).Where(bet => bet > board.CallMedals).Select(bet => new InputBetRaise(id, bet))],
            Phase.BetOnPlayer => board.Participants.SelectMany(
                target => UpTo(Math.Min(Constant.BetOnPlayerMax, player.Medals)).Select(bet => new InputBetOnPlayer(id, target.Id, bet))),
            _ => throw new InvalidOperationException($"Nobody moves in {board.Phase}"),
        };

        static IEnumerable<int> UpTo(int most) => Enumerable.Range(1, most);
    }
}
