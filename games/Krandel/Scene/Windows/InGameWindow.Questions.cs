using Ui.Text;

namespace GameScene.Krandel.Window;

/// <content>The questions to the players of this device, one at a time. Each ends with the answer, or with its token.</content>
public sealed partial class InGameWindow
{
    private static readonly KrandelText[] Counts = [KrandelText.MedalCount1, KrandelText.MedalCount2, KrandelText.MedalCount3];

    /// <returns>Whether the player takes a card, and doesn't turn up a new Krandel card.</returns>
    public Task<bool> AskAction(Board board, Player player, CancellationToken cancellationToken) => answers.Ask(
        players[player.Id], TellWorth(board, player, KrandelText.NaviAction, KrandelText.NaviActionHighest),
        [
            new Answer<bool>(Text.Get(KrandelText.ButtonDrawHand), true, Text.Get(KrandelText.HintDrawHand), Sign: Signs.Take),
            new Answer<bool>(Text.Get(KrandelText.ButtonUpdateKrandel), false, Text.Get(KrandelText.HintUpdateKrandel, board.Krandel.Top), Sign: Signs.Crown),
        ], cancellationToken);

    /// <summary>The player has touched one of two cards, and can still think again.</summary>
    /// <returns>Whether it is discarded.</returns>
    public Task<bool> AskDiscard(PlayerId player, Card discarded, Card kept, CancellationToken cancellationToken) => answers.Ask(
        players[player], Text.Get(KrandelText.NaviTakeCard),
        [
            new Answer<bool>(Text.Get(KrandelText.ButtonDiscard, discarded), true, Text.Get(KrandelText.HintDiscard, kept), Sign: Signs.Check),
            new Answer<bool>(Texts.Of<UiText>().Get(UiText.ButtonCancel), false, IsBack: true),
        ], cancellationToken);

    /// <summary>Which of two cards goes: until one is touched the question alone is there.</summary>
    public void ShowDiscardQuestion()
    {
        (Ui.Answers.Question.Text, Ui.Answers.Question.Object.Active) = (Text.Get(KrandelText.NaviTakeCard), true);
    }

    /// <param name="discarded">Of the two in the own hand, from the left; none when nothing is chosen.</param>
    public void ShowMarks(int? discarded)
    {
        foreach (var (card, mark) in Ui.Marks.Index())
        {
            mark.Root.Active = discarded != null;
            if (card == discarded)
                mark.Write(Text.Get(KrandelText.MarkDiscard), Palette.Red, Palette.Paper);
            else
                mark.Write(Text.Get(KrandelText.MarkKeep), Palette.Blue, Palette.Paper);
        }
    }

    public void HideMarks()
    {
        ShowMarks(null);
        Ui.Answers.Question.Object.Active = false;
    }

    /// <returns>How much the player bets; none for passing.</returns>
    public async Task<int?> AskBet(Board board, Player player, CancellationToken cancellationToken)
    {
        for (var isBack = false; await AskWhetherToBet(board, player, isBack, cancellationToken); isBack = true)
        {
            if (await AskHowMuch(board, player, cancellationToken) is > 0 and var bet)
                return bet;
        }
        return null;
    }

    /// <returns>Whom the player supports, and with how much.</returns>
    public async Task<(PlayerId Target, int Bet)> AskSupport(Board board, Player player, Action<PlayerId?> chosen, CancellationToken cancellationToken)
    {
        PlayerId? before = null;
        while (true)
        {
            chosen(null);
            var target = await AskWhom(board, player, before, cancellationToken);
            (PanelOf(target).Voted.Active, before) = (true, target);
            chosen(target);
            var bet = await AskCount(
                player.Id, 1, medals => (medals <= player.Medals, Text.Get(KrandelText.HintSupport, 2 * medals)), cancellationToken);
            if (bet > 0)
                return (target, bet);
            PanelOf(target).Voted.Active = false;
        }
    }

    /// <summary>What the own card counts, and what as the lowest, which the highest there is can't be.</summary>
    private string TellWorth(Board board, Player player, KrandelText usual, KrandelText highest) => player.Hands[0] == board.AllCards[^1]
        ? Text.Get(highest, player.Hands[0])
        : Text.Get(usual, player.Hands[0], player.Hands[0].Value + board.Krandel.Top.Value);

    private Task<bool> AskWhetherToBet(Board board, Player player, bool isBack, CancellationToken cancellationToken)
    {
        var hint = Text.Get(
            player.Bet > 0 ? KrandelText.HintCallInAll : player.Stake <= board.CallMedals ? KrandelText.HintCallAllIn : KrandelText.HintCall,
            Math.Min(player.Stake, board.CallMedals));
        Player[] others = [.. board.Participants.Where(other => other != player)];
        var passing = others is [var last] ? Text.Get(KrandelText.HintPassLast, players[last.Id].Name) : Text.Get(KrandelText.HintPass);
        return answers.Ask(
            players[player.Id], TellWorth(board, player, KrandelText.NaviBetTop, KrandelText.NaviBetTopHighest),
            [
                new Answer<bool>(Text.Get(KrandelText.ButtonPass), false, passing, Sign: Signs.Close),
                new Answer<bool>(
                    Text.Get(player.Bet == 0 ? KrandelText.ButtonCall : KrandelText.ButtonRaise), true,
                    hint, Sign: Signs.Medal),
            ], cancellationToken, focus: isBack ? 1 : 0);
    }

    /// <returns>0 when the player thinks again.</returns>
    private Task<int> AskHowMuch(Board board, Player player, CancellationToken cancellationToken)
    {
        return AskCount(
            player.Id, Math.Min(board.CallMedals, player.Stake), medals => (medals <= player.Stake, Text.Get(HintOf(medals))),
            cancellationToken);

        KrandelText HintOf(int medals) => medals == player.Stake ? KrandelText.MedalCountAllIn
            : medals > board.CallMedals || board.Participants.All(other => other.Bet == 0) ? KrandelText.HintCountRaise
            : KrandelText.HintCountCall;
    }

    /// <param name="lowest">The fewest that can be bet.</param>
    /// <param name="look">Whether the player has so many, and what comes of it.</param>
    private Task<int> AskCount(PlayerId player, int lowest, Func<int, (bool IsEnough, string Hint)> look, CancellationToken cancellationToken) => answers.Ask(
        players[player], Text.Get(KrandelText.NaviBetCount),
        [
            .. Enumerable.Range(lowest, Constant.RaiseMax - lowest + 1).Select(medals =>
            {
                var (isEnough, hint) = look(medals);
                return new Answer<int>(Text.Get(Counts[medals - 1]), medals, hint, Barred: isEnough ? null : Text.Get(KrandelText.HintCountShort));
            }),
            new Answer<int>(Texts.Of<UiText>().Get(UiText.ButtonBack), 0, IsBack: true),
        ], cancellationToken);

    /// <summary>Each of those who are still in has a button at the plate, from the left.</summary>
    private async Task<PlayerId> AskWhom(Board board, Player player, PlayerId? before, CancellationToken cancellationToken)
    {
        PlayerId[] targets = [.. board.Participants.Select(target => target.Id).OrderBy(target => PanelOf(target).LayoutRect.AnchoredPosition.X)];
        var buttons = targets.Select(target => PanelOf(target).VoteButton).ToArray();
        foreach (var target in targets)
            PanelOf(target).ShowVoteButton(Text.Get(KrandelText.ButtonBet));
        (Ui.Answers.Question.Text, Ui.Answers.Question.Object.Active) = (Text.Get(KrandelText.NaviBetPlayer), true);
        try
        {
            return await new Choices(Model, Receiver).Ask(
                all => new PictureSelector(all, before == null ? 0 : Array.IndexOf(targets, before.Value)),
                [.. targets.Zip(buttons, (target, button) => new Choice<PlayerId>(button.Button, target))], players[player.Id], cancellationToken);
        }
        finally
        {
            if (!Ui.Root.IsDestroyed)
            {
                foreach (var button in buttons)
                    button.SetActive(false);
                Ui.Answers.Question.Object.Active = false;
            }
        }
    }
}
