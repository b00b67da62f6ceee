/*
 * Shows the payday of one company after another: the heading, a count for each owner, the payment,
 * and the winner's plate moving to its count and back. The table calls these methods in turn, and
 * each returned task ends with its animation. HighlightWinner keeps the home of the plate for
 * ReturnWinner, so the two belong together in this order. Players are found through the sides that
 * SetPlayer fills, which has to come first.
 */
using Ui.Text;

namespace GameScene.Zentro.Window;

/// <content>The cards of a company are counted for all players at once, and whoever has the most steps forward.</content>
public sealed partial class InGameWindow
{
    private const float Seconds = 0.3f;
    private const float WinnerScale = 1.2f;

    private static readonly Color WinnerColor = new(1, 0.92156863f, 0.015686275f);

    /// <summary>From the count to the winner's plate, where it covers no other count, and this one not the coins on it.</summary>
    private static readonly Vector2[] BesideCount = [new(134, 0), new(-54, 50), new(-54, 50), new(-54, 50)];

    /// <summary>
    /// There is room for one plate only: a second highlight before the return would overwrite the
    /// home of the first.
    /// </summary>
    private Vector3 winnerHome;

    /// <summary>Stays until it is hidden.</summary>
    public Task ShowRule(ZentroText rule, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.Rule.Text.Text = Text.Get(rule);
        return DescriptionUiElements.ShowOnly(Ui.Rule.Root, cancellationToken, skipToken);
    }

    public Task HideRule(CancellationToken cancellationToken, SkipToken skipToken) =>
        DescriptionUiElements.HideOnly(Ui.Rule.Root, cancellationToken, skipToken);

    /// <summary>The next company has its payday.</summary>
    public Task ShowPayday(Company company, CancellationToken cancellationToken, SkipToken skipToken)
    {
        (Ui.Payday.Company.Text, Ui.Payday.Base.Color) = (Companies.NameOf(company), Companies.ColorOf(company));
        // The text and the name above are set anew for each company, since TellPayment replaces
        // both.
        Ui.Payday.Text.Text = Text.Get(ZentroText.PaydayQuestion);
        return Ui.Payday.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
    }

    /// <summary>Who pays whom and what it brings, or why nobody pays.</summary>
    /// <param name="trade">None when nobody has a card of the company.</param>
    public void TellPayment(TradeDetail? trade)
    {
        // The order of the cases matters: the last one fits any trade, so a tie and a winner
        // without losers have to be caught before it.
        Ui.Payday.Text.Text = trade switch
        {
            null => Text.Get(ZentroText.PaydayNone),
            { Winner: null } => Text.Get(ZentroText.PaydayTie),
            { Winner: { } winner, Losers.Count: 0 } => Text.Get(ZentroText.PaydayAlone, NameOf(winner)),
            { Losers: var losers } => Text.Get(ZentroText.PaydayMost, Texts.Of<UiText>().List(
                losers.Select(loser => Text.Get(ZentroText.PaydayPays, NameOf(loser.Key), loser.Value)))),
        };
        // The heading changes only when somebody pays; after a tie, or with a lone owner, it keeps
        // the name of the company.
        if (trade is { Winner: { } paid, Losers.Count: > 0 })
        {
            // The losers' values are numbers of chips: 2 and 1 make 3 times
            // FlippedCapitalChipValue.
            Ui.Payday.Company.Text = Text.Get(
                ZentroText.PaydayGets, Companies.NameOf(trade.Company), NameOf(paid), Constant.FlippedCapitalChipValue * trade.Losers.Values.Sum());
        }
    }

    public Task HidePayday(CancellationToken cancellationToken, SkipToken skipToken) =>
        DescriptionUiElements.HideOnly(Ui.Payday.Root, cancellationToken, skipToken);

    /// <summary>
    /// Only owners get a count, and the others' stay hidden. The colour is set each time because
    /// HighlightWinner tints it.
    /// </summary>
    public Task ShowCounts(IReadOnlyList<PlayerId> owners, Company company, CancellationToken cancellationToken, SkipToken skipToken) =>
        Task.WhenAll(owners.Select(CountOf).Select(count =>
        {
            (count.Text.Text, count.Base.Color) = ("0", Companies.ColorOf(company));
            return count.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
        }).ToArray());

    /// <summary>
    /// Takes the new total, not a step. The number changes at once, and only the bounce from 1.3
    /// back to 1 takes time.
    /// </summary>
    public Task CountUp(PlayerId player, int cards, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var count = CountOf(player);
        count.Text.Text = $"{cards}";
        count.Root.Transform.LocalScale = new Vector3(1.3f);
        return count.Root.Transform.ScaleTo(1, Seconds, Ease.OutBack, cancellationToken, skipToken);
    }

    /// <summary>Ends when the winner's plate has come to the count.</summary>
    public async Task HighlightWinner(PlayerId winner, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var (count, panel) = (CountOf(winner), PanelOf(winner).Root.Transform);
        await Task.WhenAll(
            count.Root.Transform.ScaleTo(1.5f, Seconds, Ease.OutBack, cancellationToken, skipToken),
            count.Base.Object.Get<Graphic>()!.TintTo(WinnerColor, Seconds, Ease.OutQuart, cancellationToken, skipToken));
        // Has to be read before the plate moves.
        winnerHome = panel.LocalPosition;
        // The near plate and the others have different parents, so the place of the count is
        // converted into the space of the plate's own parent. The offset depends on the side: the
        // near plate goes 134 to the right, the others 54 to the left and 50 up. The depth stays
        // that of the home.
        var target = panel.Parent!.ToLocal(count.Root.Transform.Position) + new Vector3(BesideCount[sides[winner]], 0);
        panel.MoveToFront();
        await Task.WhenAll(
            panel.MoveLocalTo(target with { Z = winnerHome.Z }, Seconds, Ease.OutQuart, cancellationToken, skipToken),
            panel.ScaleTo(WinnerScale, Seconds, Ease.OutQuart, cancellationToken, skipToken));
    }

    public Task ReturnWinner(PlayerId winner, CancellationToken cancellationToken, SkipToken skipToken)
    {
        // Only the plate goes back; the count stays large and tinted until HideCounts takes it
        // away.
        var panel = PanelOf(winner).Root.Transform;
        return Task.WhenAll(
            panel.MoveLocalTo(winnerHome, Seconds, Ease.OutQuart, cancellationToken, skipToken),
            panel.ScaleTo(1, Seconds, Ease.OutQuart, cancellationToken, skipToken));
    }

    /// <summary>
    /// Goes through all players but hides only counts in sight; with none, the task is complete at
    /// once.
    /// </summary>
    public Task HideCounts(CancellationToken cancellationToken, SkipToken skipToken) => Task.WhenAll(
        sides.Keys.Select(CountOf).Where(count => count.Root.Active).Select(count => count.Root.PopOut(Seconds, cancellationToken, skipToken)).ToArray());

    private PlayerCountUiElements CountOf(PlayerId player) => Ui.PlayerCounts[sides[player]];
}
