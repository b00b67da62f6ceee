/*
 * Plays the end of a round from a board that already holds the outcome. RoundResult leads through
 * it: settle the table, reveal and compare if at least two players battled, name the winner, pay,
 * show the remaining cards, clean up. Pay moves the medals between betMedals, roundBonusMedals and
 * holdingMedals, and a list is emptied only after its medals have reached the winner. Cleanup also
 * serves the final scene, so it must leave cards and fold chips ready for either a new round or
 * the closing picture.
 */
namespace GameScene.Krandel;

/// <content>The cards turn one by one, the Krandel card goes to the lowest, and the medals to the highest.</content>
public sealed partial class View
{
    /// <summary>From one card to the next: long enough to compare it.</summary>
    private const float RevealSeconds = 1.45f;

    private async Task RoundResult(RoundResult result, CancellationToken token)
    {
        var board = result.Board;
        Player[] battled = [.. board.Participants];
        Player[] passed = [.. board.Supporters];
        var winner = board.RoundWinner!;
        window.Line.Hide();
        // Bet animations still running have to finish first, since the steps below move cards and
        // medals on the same table.
        await Task.WhenAll(updateBetOnPlayerAnimation);
        sounds.Stop(0.5f);
        await BeforeBattle(board, token);
        // A lone player has nobody to compare with, so the reveal and the move of the Krandel card
        // are left out and that card turns up later in RevealRest.
        if (battled.Length > 1)
        {
            Play(Se.KrandelInfoBattleStart);
            await Task.WhenAll(window.ShowPhase(KrandelText.PhaseOpen, token, SkipToken), window.HideCrowns(token, SkipToken));
            Play(Music.Battle);
            await Wait(0.6f, token);
            await Reveal(battled, token);
            await UniteWithLowest(board, token);
            sounds.Stop(1);
            await Wait(1.5f, token);
        }
        Play(Music.Result);
        await TellWinner(board, battled, token);
        // Takes away the line that TellWinner shows for a lone winner.
        window.Tell(null);
        await ShowUntilPressed(() => Pay(board, passed, token));
        // After a battle only the passed cards are still hidden. Otherwise everybody's are, and
        // they turn in seat order from the winner: with A, B, C, D and winner B, the order is B,
        // C, D, A.
        await ShowUntilPressed(() => RevealRest(
            battled.Length > 1 ? passed : [.. board.PlayerOrder.SkipWhile(IsBefore), .. board.PlayerOrder.TakeWhile(IsBefore)], token));
        await startPlayer.ScaleTo(0, 0.3f, Ease.OutQuart, token, SkipToken);
        startPlayer.Object.Active = false;
        sounds.Stop(0.5f);
        // When the game is over, ShowWinner does its own Cleanup.
        if (board.Phase != Phase.GameResult)
            await Task.WhenAll(Cleanup(token), window.HideDescription(token, SkipToken));

        bool IsBefore(Player player) => player != winner;
    }

    /// <summary>What is out of play goes, and every hidden card lies where it was dealt.</summary>
    private Task BeforeBattle(Board board, CancellationToken token) => Task.WhenAll([
        .. board.Krandel.Skip(1).Select(card => Leave(CardOf(card), 1, Ease.InOutQuart, token)),
        .. board.PlayerOrder.Select(player => LayHidden(CardOf(player.Hands[0]), seats[player.Id], player.Id.Value, 0.5f, token))]);

    private async Task Reveal(Player[] battled, CancellationToken token)
    {
        Play(Se.KrandelCardMatchCardFloat);
        // Heights are measured from the table, not from the card: all float at 0.05, and each goes
        // up to 0.15 for its turn and back to 0.05.
        await Task.WhenAll(battled.Select(player => Lift(player, 0.05f)).ToArray());
        await Wait(0.5f, token);
        foreach (var player in battled)
        {
            await Lift(player, 0.15f);
            Play(Se.KrandelCardMatchCardTurn);
            var card = CardOf(player.Hands[0]);
            await Task.WhenAll(Turn(card, Quaternion.Identity, 0.5f, Ease.OutBack, token), window.ShowNumber(player, token, SkipToken));
            await Rise(card, 0.05f, 0.2f, Ease.OutQuart, token);
            // Lifting, turning and sinking take 0.2 + 0.5 + 0.2 = 0.9 seconds, so 0.55 remain of
            // the 1.45.
            await Wait(RevealSeconds - 0.9f, token);
        }

        Task Lift(Player player, float height) => Rise(CardOf(player.Hands[0]), height, 0.2f, Ease.OutQuart, token);
    }

    /// <summary>It lies down beside the lowest card, and both count together.</summary>
    private async Task UniteWithLowest(Board board, CancellationToken token)
    {
        // The favoured player is taken to exist, which is why this runs only after a battle.
        var (lowest, krandel) = (board.RoundKrandelFavoredPlayer!, CardOf(board.Krandel.Top));
        var place = seats[lowest.Id].Discard + new Vector3(0, 0.03f, 0);
        window.PointOut(lowest.Id);
        // Straight up first, so that the arc starts clear of the throne.
        await Rise(krandel, ThroneTop.Y + 0.4f, 0.4f, Ease.OutQuart, token);
        Play(Se.KrandelCardKrandelUnite);
        await Task.WhenAll(
            krandel.ArcTo(place, lift: 0.3f, 0.7f, token, SkipToken),
            krandel.ScaleTo(seats[lowest.Id].CardScale * 1.1f, 0.7f, Ease.InOutQuart, token, SkipToken));
        await window.ShowSum(lowest, board.Krandel.Top, isAtLeft: seats[lowest.Id].Side != 0 || seats[lowest.Id].IsBelowEdge, token, SkipToken);
    }

    private async Task TellWinner(Board board, Player[] battled, CancellationToken token)
    {
        var winner = board.RoundWinner!;
        // The winner matches too, so more than one entry means a tie: with 7, 12 and 12 there are
        // two equals, and the draw is shown before the winner.
        Player[] equals = [.. battled.Where(player => board.BattleNumberOf(player) == board.BattleNumberOf(winner))];
        if (equals.Length > 1)
        {
            Play(Se.KrandelInfoYouDraw);
            await window.ShowDraw(equals, token, SkipToken);
        }
        else if (battled.Length == 1)
        {
            window.Tell(KrandelText.NaviAlone);
        }
        await ShowUntilPressed(async () =>
        {
            await Task.WhenAll(PlayWait(Se.KrandelInfoYouWin, token), window.ShowWinner(winner.Id, token, SkipToken));
            if (battled.Length > 1)
            {
                await Task.WhenAll(
                    PlayWait(Se.KrandelInfoYouLose, token),
                    window.ShowLosers([.. battled.Where(player => player != winner).Select(player => player.Id)], token, SkipToken));
            }
            await Wait(1.5f, token);
        });
    }

    /// <summary>First the supporters learn whether they were right.</summary>
    private async Task Pay(Board board, Player[] passed, CancellationToken token)
    {
        // Without a single bet on a player, both supporter steps are skipped. With one, the votes
        // are shown first, then the winner is paid, then the supporters.
        var isBacked = passed.Any(player => player.BetOnPlayer != null);
        if (isBacked)
            await TellSupporters(board, passed, token);
        await PayWinner(board, token);
        if (isBacked)
        {
            await Wait(0.5f, token);
            await PaySupporters(board, passed, token);
        }
        // Only now are all payments made, so the crown is judged on the final heaps.
        await window.UpdateCrown(board, token, SkipToken);
        await Wait(0.5f, token);
    }

    /// <summary>All bets and the prize of the round.</summary>
    private async Task PayWinner(Board board, CancellationToken token)
    {
        var (winner, battled) = (board.RoundWinner!, board.Participants.ToArray());
        await window.SwitchScore(battled, token, SkipToken);
        // Takes the rows of every player, including those pushed away by whoever passed. The
        // medals are copied into a new list, and the rows are cleared once they have arrived, so
        // that no medal stays in two lists.
        await GiveTo(winner.Id, [.. betMedals.Values.SelectMany(row => row)], token);
        foreach (var row in betMedals.Values)
            row.Clear();
        // Rounds count from 1 and the list from 0, so round 3 takes entry 2. The stack is emptied
        // but not removed, because Arrange relies on the index and Count.
        var prize = roundBonusMedals[board.CurrentRound - 1];
        await GiveTo(winner.Id, prize, token);
        prize.Clear();
        await window.CloseScore(battled, token, SkipToken);
    }

    private async Task TellSupporters(Board board, Player[] passed, CancellationToken token)
    {
        Play(Se.KrandelInfoYouHitWinner);
        await window.ShowVotes(board, passed, token, SkipToken);
        await Wait(1.5f, token);
    }

    private async Task PaySupporters(Board board, Player[] passed, CancellationToken token)
    {
        await window.SwitchScore(passed, token, SkipToken);
        // The stake already left the table in Stake, so the reward comes as newly rented medals: a
        // correct bet of 2 brings 4. Whoever placed no bet has no target and is filtered out,
        // which makes the later access to Bet valid.
        await Task.WhenAll(passed.Where(player => player.BetOnPlayer?.Target == board.RoundWinner).Select(player => GiveTo(
            player.Id, [.. Enumerable.Range(0, 2 * player.BetOnPlayer!.Value.Bet).Select(_ => RentMedal(arrangement.MedalSpawn))], token)).ToArray());
        await window.CloseScore(passed, token, SkipToken);
    }

    /// <summary>What the others had.</summary>
    private async Task RevealRest(Player[] players, CancellationToken token)
    {
        foreach (var player in players)
        {
            var card = CardOf(player.Hands[0]);
            Play(Se.KrandelCardUnusedTurn);
            // The arc ends where it began; it only lifts the card while it turns over.
            await Task.WhenAll(card.ArcTo(card.Position, lift: 0.2f, 0.4f, token, SkipToken), Turn(card, Quaternion.Identity, 0.4f, Ease.OutQuart, token));
        }
        await Wait(1.5f, token);
    }

    private async Task Cleanup(CancellationToken token)
    {
        pileNumber.Object.Active = false;
        window.HideNumbers();
        // Cards and fold chips leave together, each rising 0.1 before it flies off.
        Transform[] leaving = [.. cards.Values.Select(card => card.Transform), .. foldChips.Values];
        await Task.WhenAll(leaving.Select(async piece =>
        {
            await Rise(piece, piece.Position.Y + 0.1f, 0.2f, Ease.OutQuart, token);
            await Leave(piece, 0.8f, Ease.InQuart, token);
        }).ToArray());
        foreach (var chip in foldChips.Values)
            chip.Object.Destroy();
        // A chip in this dictionary also tells MoveSeat that a bet was pushed away, so none may
        // remain for the next round.
        foldChips.Clear();
        // Leave changes only the position; this resets rotation, scale and IsOut as well.
        PutAway();
    }

    private async Task Leave(Transform piece, float seconds, Ease ease, CancellationToken token)
    {
        await Move(piece, arrangement.MedalSpawn, seconds, ease, token);
        // Once at the spawn point, the piece jumps out of the picture instead of staying there.
        piece.Position = TableScene.Away;
    }
}
