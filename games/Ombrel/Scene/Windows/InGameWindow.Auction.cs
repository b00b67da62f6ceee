using Ui.Text;

namespace GameScene.Ombrel.Window;

/// <content>What everybody owns, and one sealed auction.</content>
public sealed partial class InGameWindow
{
    /// <param name="delay">From one stone of the hand to the next.</param>
    /// <param name="animatesCount">Counts them one by one.</param>
    public async Task AddStones(
        PlayerId player, IReadOnlyList<Stone> added, float delay, bool animatesCount, CancellationToken token, SkipToken skip)
    {
        var panel = panels[player];
        var from = int.Parse(panel.StonesCount.Text);
        var to = from + added.Count;
        for (var count = from + 1; count <= to && animatesCount; count++)
        {
            panel.StonesCount.Text = $"{count}";
            SoundHolder.Play(Se.OmbrelGainNumJewels, skip);
            panel.StonesCountRoot.Transform.LocalScale = new Vector3(1.4f);
            await panel.StonesCountRoot.Transform.ScaleTo(1, 0.3f, Ease.OutBack, token, skip);
        }
        panel.StonesCount.Text = $"{to}";
        if (added.Count == 0)
            return;
        if (player != viewed?.Id)
        {
            await Tween.Wait(delay * (to - 1) + 0.4f, token, skip);
            return;
        }
        await Hand.Add(added, delay, token, skip);
        UpdateIsOvereagerState(null);
    }

    public Task RemoveStones(PlayerId player, IReadOnlyList<Stone> removed, CancellationToken token, SkipToken skip)
    {
        var count = panels[player].StonesCount;
        count.Text = $"{int.Parse(count.Text) - removed.Count}";
        if (removed.Count == 0)
            return Task.CompletedTask;
        return player == viewed?.Id ? Hand.Remove(removed, token, skip) : Tween.Wait(1, token, skip);
    }

    /// <summary>Shows which stones may be bid, and what the prize would lead to.</summary>
    public async Task AuctionStart(CancellationToken token, SkipToken skip)
    {
        var prize = board.PrizeStones.CountBy(stone => stone.Color).ToDictionary();
        Hand.Offer([.. Constant.Colors.Where(color => !prize.ContainsKey(color))], canChoose: own.Count > 0);
        UpdateIsOvereagerState(prize);
        if (own.Count == 0)
            return;
        Say(ui.NaviSelf, OmbrelText.NaviAuctionSelf);
        await ui.NaviSelf.Navi!.Show(isSelf: true, token, skip);
    }

    /// <summary>All choose at the same time; those who still do step forward, and are named to those who have chosen.</summary>
    public void TellBidding(IReadOnlyList<PlayerId> choosing)
    {
        Seats.ShowTurn(choosing);
        if (choosing.Count > 0)
        {
            var isOwn = choosing.Any(own.Contains);
            var awaited = isOwn ? text.Get(OmbrelText.You) : commonText.List(choosing.Select(player => $"{players[player].Name}"));
            Headline.Say(text.Get(OmbrelText.EverybodyBids), commonText.Get(UiText.InGameWaitingFor, awaited), isOwn);
        }
    }

    /// <summary>Above the tray stands when the round ends, or that the chosen stones would end it.</summary>
    public void TellEnd(bool isNear)
    {
        var line = ui.TrashLimit.Value;
        line.Text = isNear ? text.Get(OmbrelText.BidEndsRound) : text.Get(OmbrelText.TextStoneTrashTotal, StoneMax);
        line.Color = isNear ? Palette.Mine : Palette.Paper;
    }

    /// <summary>Somebody's bid is made. Who is done reads whom the table waits for.</summary>
    public void Bid(PlayerId player, CancellationToken token, SkipToken skip)
    {
        if (player != viewed?.Id || own.Count == 0)
            return;
        ui.NaviSelf.Navi!.Hide(token, skip).Detach();
        if (board.Players[player].Holdings.Count == 0)
            UpdateIsOvereagerState(null);
        if (board.Players.Values.Any(other => !other.HasBid))
            Wait().Detach();

        async Task Wait()
        {
            await Tween.Wait(0.4f, token, skip);
            if (board.Phase != Phase.BidAtAuction)
                return;
            Say(ui.NaviOther, OmbrelText.NaviAuctionOther);
            await ui.NaviOther.Navi!.Show(isSelf: false, token, skip);
        }
    }

    public void AuctionEnd(CancellationToken token, SkipToken skip)
    {
        ui.NaviOther.Navi!.Hide(token, skip).Detach();
        Hand.Withdraw();
        Headline.Hide();
    }

    public Task ShowCount(Player player, CancellationToken token, SkipToken skip)
    {
        if (player == viewed)
            Hand.MarkSelected(player.Holdings.Select(stone => stone.Id));
        return Counts.Show(player.Id, player.Holdings.Count, token, skip);
    }

    /// <summary>Says who gets the prize and, after a tie, why; until the line is hidden.</summary>
    public void TellWinner()
    {
        var winner = board.LastWinner;
        if (winner == null)
        {
            Headline.Say(text.Get(OmbrelText.NobodyBid));
            return;
        }
        var isTie = board.Players.Values.Count(player => player.Holdings.Count == winner.Holdings.Count) > 1;
        Headline.Say(
            text.Get(OmbrelText.AuctionWon, players[winner.Id].Name),
            text.Get(isTie ? OmbrelText.TieWon : OmbrelText.MostWon, winner.Holdings.Count), own.Contains(winner.Id));
    }

    /// <summary>The player's bid comes back.</summary>
    public void ReleaseStoneSelecting(PlayerId player)
    {
        if (player != viewed?.Id)
            return;
        Hand.MarkSelected([]);
        UpdateIsOvereagerState(null);
    }

    public async Task UpdateCoin(Player player, CancellationToken token, SkipToken skip)
    {
        var (panel, coins) = (panels[player.Id], player.RoundAuctionWins);
        (panel.CoinsCount.Text, panel.CoinsCountRoot.Active) = ($"{coins}", coins > 0);
        SoundHolder.Play(Se.OmbrelGainNumCoins, skip);
        panel.CoinsCountRoot.Transform.LocalScale = new Vector3(1.4f);
        await panel.CoinsCountRoot.Transform.ScaleTo(1, 0.3f, Ease.OutBack, token, skip);
    }

    /// <summary>Marks the colours of which the hand has too many, or would have with this prize.</summary>
    private void UpdateIsOvereagerState(IReadOnlyDictionary<StoneColor, int>? prize)
    {
        var (isNow, isNext) = (false, false);
        foreach (var color in Constant.ColorsWithoutGold)
        {
            var count = Hand.Count(color);
            var isTooMany = count >= Constant.Overeager;
            var becomesTooMany = !isTooMany && count + (prize?.GetValueOrDefault(color) ?? 0) >= Constant.Overeager;
            Hand.MarkOvereager(color, isTooMany || becomesTooMany);
            (isNow, isNext) = (isNow || isTooMany, isNext || becomesTooMany);
        }
        ui.StoneWarningRoot.Object.Active = isNow || isNext;
        ui.StoneWarningText.Text = text.Get(isNow ? OmbrelText.WarningStones : OmbrelText.WarningStonesAuction);
        if (isNow || isNext)
            ui.StoneWarningBase.Size = ui.StoneWarningBase.Size with { Y = ui.StoneWarningText.GetRenderedValues().Y + 11.5f };
    }

    /// <summary>The balloon's right edge stays beside the hand; in a tall window the hand lies above it.</summary>
    private void Say(NaviUiElements balloon, OmbrelText what)
    {
        balloon.SetText(text, what);
        var width = balloon.Mapper.Get<VelkImage>("./Base").LayoutRect.Size.X;
        balloon.LayoutRect.AnchoredPosition = balloon.LayoutRect.AnchoredPosition with { X = -width / 2 };
        ui.NaviSelfArrow.Rect.AnchoredPosition = ScreenUtility.IsTall ? new(0, InGameLayout.NaviSize.Y / 2 - 1) : new(width / 2 - 1, 0);
        ui.NaviSelfArrow.Transform.LocalRotation = Rotation.Euler(0, 0, ScreenUtility.IsTall ? 180 : 90);
    }
}
