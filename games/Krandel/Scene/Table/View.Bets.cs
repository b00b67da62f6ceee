/*
 * Shows the betting phase on the table and in the window. BetStart opens it; then Bet announces
 * each decision, and BetMade or BetPass shows how it came out, until BetFinish. Afterwards
 * BetOnPlayer asks all supporters together, UpdateBetOnPlayer shows each answer as it comes, and
 * BetOnPlayerFinish clears the clock and the message. Bets are awaited step by step, but the
 * supporters' medals fly unawaited and are gathered in updateBetOnPlayerAnimation.
 */
namespace GameScene.Krandel;

/// <content>Everybody bets or passes, and whoever has passed backs somebody who hasn't.</content>
public sealed partial class View
{
    /// <summary>
    /// Filled by Add, which throws for a player who is already in it. It must be emptied before the
    /// same player can pass again.
    /// </summary>
    private readonly Dictionary<PlayerId, Transform> foldChips = [];

    /// <summary>What is still flying when the last supporter has decided.</summary>
    private readonly List<Task> updateBetOnPlayerAnimation = [];

    private async Task BetStart(BetStart bets, CancellationToken token)
    {
        window.Line.Hide();
        Play(Music.Bets, 0.5f);
        Play(Se.KrandelInfoAskBattle);
        await window.ShowPhase(KrandelText.PhaseBet, token, SkipToken);
        await window.ShowNote(KrandelText.DescriptionBet, bets.Board.CurrentRoundPrize, token, SkipToken);
    }

    private async Task Bet(Bet bet, CancellationToken token)
    {
        await TurnStart(bet.Player, token);
        if (match.IsHere(bet.Player))
            return;
        // A player without a bet calls, and one who has already bet raises. Only for players
        // elsewhere; for one on this device TurnStart is all that happens here.
        var call = bet.Board.Players[bet.Player].Bet == 0 ? KrandelText.ButtonCall : KrandelText.ButtonRaise;
        await window.ShowThinking(bet.Player, call, KrandelText.ButtonPass, token, SkipToken);
    }

    private async Task BetMade(Board board, PlayerId id, CancellationToken token)
    {
        windows.Time.Hide();
        Play(Se.KrandelInfoOtherPlayChallenge);
        await window.ShowDecision(id, 0, token, SkipToken);
        var player = board.Players[id];

        // Somebody is very sure, or wants us to think so.
        var isDaring = betMedals[id].Count == 0 && player.Bet == Constant.RaiseMax;
        // The order of the cases counts: someone who goes all in with a bet of 3 is heard as all
        // in, not as 3. The last case takes a bet of 1 and whatever else is left.
        Play(player switch
        {
            { AllIn: true } => Se.KrandelCoinPlayBetAll,
            { Bet: 3 } => isDaring ? Se.KrandelCoinPlayBet3B : Se.KrandelCoinPlayBet3,
            { Bet: 2 } => Se.KrandelCoinPlayBet2,
            _ => Se.KrandelCoinPlayBet1,
        });
        window.UpdateMedal(id, player.Medals);
        // The medals and the number move together, and the turn ends only when both have arrived.
        await Task.WhenAll(LayBet(id, player.Bet, lift: isDaring ? 1 : 0.2f, token), window.UpdateBet(id, player.Bet, token, SkipToken));
        window.UpdateViewAllIn(id, player.AllIn);
        TurnEnd(id);
        await Wait(isDaring ? 0.8f : 0.3f, token);
    }

    private async Task BetPass(BetPass pass, CancellationToken token)
    {
        windows.Time.Hide();
        Play(Se.KrandelInfoOtherPlaySurrender);
        await window.ShowDecision(pass.Player, 1, token, SkipToken);
        Play(Se.KrandelCoinPlayBetSurrender);
        // The null stands for no bet, where BetMade gives a number.
        await Task.WhenAll(
            PushBetAway(pass.Player, token), LayFoldChip(pass.Player, token), window.UpdateBet(pass.Player, null, token, SkipToken));
        TurnEnd(pass.Player);
        await Wait(0.3f, token);
    }

    private async Task LayFoldChip(PlayerId player, CancellationToken token)
    {
        var (chip, place) = (components.GetFoldChip.Instantiate(scene.World).Transform, seats[player].Passed);
        // Entered before the chip flies, so that it is known even if the flight is cancelled
        // halfway.
        foldChips.Add(player, chip);
        chip.Position = arrangement.MedalSpawn;
        await Move(chip, place + new Vector3(0, 0.25f, 0), 0.5f, Ease.OutQuart, token);
        await Move(chip, place, 0.3f, Ease.OutBounce, token);
    }

    private async Task BetFinish(BetFinish finish, CancellationToken token)
    {
        window.Line.Hide();
        await window.HideNote(token, SkipToken);
        await Wait(0.5f, token);
    }

    /// <summary>All supporters are called at once.</summary>
    private async Task BetOnPlayer(BetOnPlayer support, CancellationToken token)
    {
        // Cleared before the early return, so that flights of an earlier round don't linger when
        // there are no supporters this time.
        updateBetOnPlayerAnimation.Clear();
        if (support.Players.Length == 0)
            return;
        foreach (var player in support.Players)
            lights[player].StartActivePlayer();
        window.TurnStart(support.Players);
        // Several supporters may sit at this device. An empty list means that we only watch, and
        // then a message takes the place of the question.
        var own = match.MyPlayerIds.Where(support.Players.Contains).ToArray();
        windows.Time.Start(match.TimeLimit, own.Length > 0, SkipToken);
        // Holds the clock until this method is left, so the time spent on showing the turn and the
        // note isn't taken from the player.
        using var pause = windows.Time.Pause(token);
        if (own.Length == 0)
        {
            window.Tell(KrandelText.NaviBetPlayerNoTarget);
            return;
        }
        await windows.Common.TurnStart(match.Seats[own[0]], windows.Time, token, SkipToken);
        await window.ShowNote(KrandelText.DescriptionBetOnPlayer, null, token, SkipToken);
    }

    /// <summary>The others go on choosing while the medals fly.</summary>
    private Task UpdateBetOnPlayer(UpdateBetOnPlayer support, CancellationToken token)
    {
        if (match.IsHere(support.Player))
        {
            windows.Time.MuteSe();
            window.HideNote(token, SkipToken).Detach();
            window.ShowVote(support.Target);
            if (!support.IsLast)
                window.Tell(KrandelText.NaviBetPlayerWait);
        }
        window.UpdateMedal(support.Player, support.Board.Players[support.Player].Medals);
        // Show starts at once, and its task is kept instead of awaited. The finished task returned
        // below lets the next supporter's answer be handled meanwhile.
        updateBetOnPlayerAnimation.Add(Show());
        return Task.CompletedTask;

        async Task Show()
        {
            // The light and the turn of this supporter end only after the medals have landed and
            // the stake is shown.
            await Task.WhenAll(Stake(support.Player, support.Bet, token), window.ShowStake(support.Player, support.Bet, token, SkipToken));
            TurnEnd(support.Player);
        }
    }

    /// <summary>
    /// Doesn't wait for medals that are still flying; their tasks stay in the list.
    /// </summary>
    private void BetOnPlayerFinish(BetOnPlayerFinish finish)
    {
        windows.Time.Hide();
        window.Tell(null);
    }
}
