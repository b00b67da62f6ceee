namespace GameScene.Krandel.Window;

/// <content>What the cards count, who has won with them, and what that brings.</content>
public sealed partial class InGameWindow
{
    private static readonly Shade Number = Palette.Title;

    /// <summary>Over a card that has just turned.</summary>
    public Task ShowNumber(Player player, CancellationToken cancellationToken, SkipToken skip)
    {
        var number = NumberOf(player.Id);
        number.Write($"{player.Hands[0]}", Number, Palette.Paper);
        return number.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skip);
    }

    /// <summary>This is the lowest card.</summary>
    public void PointOut(PlayerId player) => NumberOf(player).Base.Paint(Palette.Blue);

    /// <summary>The lowest card and the Krandel card together, as they lie there.</summary>
    /// <param name="isAtLeft">The Krandel card is the left one.</param>
    public async Task ShowSum(Player player, Card krandel, bool isAtLeft, CancellationToken cancellationToken, SkipToken skip)
    {
        var number = NumberOf(player.Id);
        var (card, sum) = (player.Hands[0], player.Hands[0].Value + krandel.Value);
        number.Text.Text = isAtLeft ? $"{krandel}+{card}={sum}" : $"{card}+{krandel}={sum}";
        number.Root.Transform.LocalScale = new(1.3f);
        await number.Root.Transform.ScaleTo(1, Seconds, Ease.OutBack, cancellationToken, skip);
    }

    /// <summary>Why one of several equal ones wins.</summary>
    public async Task ShowDraw(IReadOnlyList<Player> equals, CancellationToken cancellationToken, SkipToken skip)
    {
        foreach (var player in equals)
            Say(player.Id, KrandelText.MiniBalloonBattleDraw, Palette.Paper, Palette.Ink);
        Ui.Tale.Text.Text = Text.Get(KrandelText.DescriptionDraw);
        await Ui.Tale.Show(cancellationToken, skip);
        foreach (var player in equals)
            PanelOf(player.Id).Choices[0].Root.Active = false;
    }

    public Task ShowWinner(PlayerId winner, CancellationToken cancellationToken, SkipToken skip)
    {
        var number = NumberOf(winner);
        number.Base.Paint(Palette.Orange);

        // What the winner gets comes beside it, and may reach below it.
        number.Root.Transform.MoveToFront();
        Seats.ShowTurn([winner]);
        return Task.WhenAll(
            Pop(winner, KrandelText.MiniBalloonBattleWin, Palette.Orange, Palette.Paper, cancellationToken, skip),
            number.Root.Transform.ScaleTo(1.2f, Seconds, Ease.OutBack, cancellationToken, skip));
    }

    public Task ShowLosers(IReadOnlyList<PlayerId> losers, CancellationToken cancellationToken, SkipToken skip) => Task.WhenAll(losers.Select(loser =>
    {
        NumberOf(loser).Base.Paint(Palette.Quiet);
        return Pop(loser, KrandelText.MiniBalloonBattleLose, Palette.Quiet, Palette.Paper, cancellationToken, skip);
    }).ToArray());

    /// <summary>Whether the supporters were right.</summary>
    public Task ShowVotes(Board board, IReadOnlyList<Player> supporters, CancellationToken cancellationToken, SkipToken skip) =>
        Task.WhenAll(supporters.Where(supporter => supporter.BetOnPlayer != null).Select(supporter =>
            supporter.BetOnPlayer!.Value.Target == board.RoundWinner
                ? Pop(supporter.Id, KrandelText.MiniBalloonVoteWin, Palette.Orange, Palette.Paper, cancellationToken, skip)
                : Pop(supporter.Id, KrandelText.MiniBalloonVoteLose, Palette.Quiet, Palette.Paper, cancellationToken, skip)).ToArray());

    /// <summary>In place of the bets, what these players get back and win. Of those who have lost nothing more is said.</summary>
    public async Task SwitchScore(IReadOnlyList<Player> scored, CancellationToken cancellationToken, SkipToken skip)
    {
        Player[] won = [.. scored.Where(player => player.WinMedals > 0)];
        await Silence(scored.Except(won), cancellationToken, skip);
        foreach (var player in won)
        {
            var back = player.Passed ? player.BetOnPlayer!.Value.Bet : player.Bet;
            PanelOf(player.Id).Choices[1].Write($"+{player.WinMedals + back}", SeatLayout.Gold, Palette.Ink);
        }
        if (won.Length > 0)
            SoundHolder.Play(Se.KrandelCoinDisplayGetNum, skip);
        await Task.WhenAll([
            .. scored.Select(player => UpdateBet(player.Id, null, cancellationToken, skip, isSettled: true)),
            .. won.Select(player => PanelOf(player.Id).Choices[1].Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skip))]);
    }

    /// <summary>It is counted, and all that was said of these players goes.</summary>
    public async Task CloseScore(IReadOnlyList<Player> scored, CancellationToken cancellationToken, SkipToken skip)
    {
        await Task.WhenAll(scored.Select(player => UpdateMedalWithAnimation(player.Id, player.Medals, skip)).ToArray());
        await Silence(scored, cancellationToken, skip);
        foreach (var player in scored)
            (PanelOf(player.Id).Voted.Active, PanelOf(player.Id).BetValue.Active) = (false, false);
        Seats.ShowTurn([]);
    }

    /// <summary>Whoever has the most medals.</summary>
    public Task UpdateCrown(Board board, CancellationToken cancellationToken, SkipToken skip)
    {
        var most = board.PlayerOrder.Max(player => player.Medals);
        return UiAnimation.CrownAnimation(board.PlayerOrder.Select(player => (PanelOf(player.Id).Crown, player.Medals == most)), cancellationToken, skip);
    }

    public Task HideCrowns(CancellationToken cancellationToken, SkipToken skip) =>
        UiAnimation.CrownAnimation(places.Keys.Select(player => (PanelOf(player).Crown, false)), cancellationToken, skip);

    /// <summary>The game is over: only the plates are left, and they go when the result comes.</summary>
    public void ClearTable()
    {
        HideNumbers();
        Ui.SeatsOnTable.Enabled = false;
        Ui.Description.HideSoon();
    }

    /// <summary>Nothing is left of the round.</summary>
    public void HideNumbers()
    {
        foreach (var number in Ui.Numbers)
            number.Root.Active = false;
        foreach (var player in Ui.Players)
            player.HasPassed = false;
    }

    private Task Silence(IEnumerable<Player> players, CancellationToken cancellationToken, SkipToken skip) => Task.WhenAll(
        players.SelectMany(player => PanelOf(player.Id).Choices).Where(choice => choice.Root.Active)
            .Select(choice => choice.Root.PopOut(Seconds, cancellationToken, skip)).ToArray());

    private Task Pop(PlayerId player, KrandelText said, Shade plate, Color ink, CancellationToken cancellationToken, SkipToken skip)
    {
        Say(player, said, plate, ink);
        return PanelOf(player).Choices[0].Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skip);
    }
}
