using Ui.Text;

namespace GameScene.Krandel.Window;

/// <summary>
/// Lies over the table for the whole game: the players with their medals and bets, what somebody is choosing between, and what this is all about. It
/// holds nothing of the game; the table tells it each step.
/// </summary>
/// <param name="skipToken">Whether answers come and go at once.</param>
public sealed partial class InGameWindow(
    ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, IPlayer> players, Func<SkipToken> skipToken)
    : TableWindow<InGameUiElements, KrandelText>(model, chatModel)
{
    private const float Seconds = 0.4f;
    private const float ReadingSeconds = 2.5f;

    /// <summary>By the round; the last one has words of its own.</summary>
    private static readonly KrandelText[] RoundTitles =
    [
        KrandelText.NaviRoundTitle1, KrandelText.NaviRoundTitle2, KrandelText.NaviRoundTitle3, KrandelText.NaviRoundTitle4, KrandelText.NaviRoundTitle5,
        KrandelText.NaviRoundTitle6, KrandelText.NaviRoundTitle7, KrandelText.NaviRoundTitle8, KrandelText.NaviRoundTitle9,
    ];

    private readonly Dictionary<PlayerId, int> places = [];
    private readonly Dictionary<PlayerId, int> medals = [];
    private readonly HashSet<PlayerId> deciding = [];
    private Answers answers = null!;

    private PlayerUiElements PanelOf(PlayerId player) => Ui.Players[places[player]];

    private PillUiElements NumberOf(PlayerId player) => Ui.Numbers[places[player]];

    /// <param name="order">As they sit around the table.</param>
    public void SetPlayers(Board board, IReadOnlyList<PlayerId> order)
    {
        foreach (var (number, player) in order.Index())
        {
            places.Add(player, number);
            Seats.Seat(player, players[player], Ui.Players[number]);
            UpdateMedal(player, board.Players[player].Medals);
        }
        Seats.SetAudience(Ui.Audiences);
    }

    /// <summary>The plates go to their places, and with them what lies over the own hand.</summary>
    public void Arrange(Arrangement arrangement, IReadOnlyDictionary<PlayerId, SeatPlace> seats)
    {
        Ui.SeatsOnTable.Arrangement = Ui.Notes.Arrangement = arrangement;
        Seats.Arrange(seats.ToDictionary(seat => seat.Key, seat => seat.Value.Plate), default, SkipToken.Always).Detach();
        foreach (var (player, seat) in seats)
        {
            PanelOf(player).TurnTo(seat);
            NumberOf(player).Root.Rect.AnchoredPosition = seat.Number;
        }
        Seats.ShowTurn(deciding);
        Ui.Prizes.Root.Rect.AnchoredPosition = new(0, arrangement.PrizeHeight - 19);
        foreach (var mark in Ui.Marks)
            mark.Root.Rect.AnchoredPosition = mark.Root.Rect.AnchoredPosition with { Y = arrangement.HandHeight - 11 };
    }

    /// <summary>The plates of those who decide now step forward.</summary>
    public void TurnStart(params IReadOnlyList<PlayerId> turn)
    {
        deciding.UnionWith(turn);
        Seats.ShowTurn(deciding);
    }

    public void TurnEnd(PlayerId player)
    {
        deciding.Remove(player);
        Seats.ShowTurn(deciding);
    }

    public void UpdateMedal(PlayerId player, int count)
    {
        medals[player] = count;
        PanelOf(player).Score.Text = $"{count}";
    }

    /// <summary>Ends when the number has settled.</summary>
    public Task UpdateMedalWithAnimation(PlayerId player, int count, SkipToken skip)
    {
        if (medals[player] >= count)
        {
            UpdateMedal(player, count);
            return Task.CompletedTask;
        }
        medals[player] = count;
        return UiAnimation.Gain(PanelOf(player).Score, $"{count}", skip, (Palette.Orange.Lower, Palette.Ink));
    }

    /// <summary>Says for a moment that the player gets a medal.</summary>
    public async Task ShowGift(PlayerId player, CancellationToken cancellationToken, SkipToken skip)
    {
        var gift = PanelOf(player).Choices[0];
        gift.Write("+1", SeatLayout.Gold, Palette.Ink);
        await gift.Root.PopIn(0.3f, Ease.OutBack, cancellationToken, skip);
        await Tween.Wait(0.7f, cancellationToken, skip);
        await gift.Root.PopOut(0.2f, cancellationToken, skip);
    }

    /// <param name="bet">None when the player gives it up, or when it has been paid.</param>
    public Task UpdateBet(PlayerId player, int? bet, CancellationToken cancellationToken, SkipToken skip, bool isSettled = false)
    {
        var (panel, before) = (PanelOf(player), PanelOf(player).BetValue.Active);
        panel.HasPassed = bet == null && !isSettled;
        if (bet == null)
            return before ? panel.BetValue.PopOut(Seconds, cancellationToken, skip) : Task.CompletedTask;
        panel.ShowBet(bet);
        return before ? Task.CompletedTask : panel.BetValue.PopIn(Seconds, Ease.OutBack, cancellationToken, skip);
    }

    /// <summary>What a supporter has put on somebody; on whom, nobody sees yet.</summary>
    public Task ShowStake(PlayerId supporter, int bet, CancellationToken cancellationToken, SkipToken skip)
    {
        PanelOf(supporter).ShowBet(bet);
        return PanelOf(supporter).BetValue.PopIn(Seconds, Ease.OutBack, cancellationToken, skip);
    }

    /// <summary>Says above the plate that the player has nothing left.</summary>
    public void UpdateViewAllIn(PlayerId player, bool isAllIn)
    {
        if (isAllIn)
            Say(player, KrandelText.MedalCountAllIn, Palette.Red, Palette.Paper);
    }

    /// <summary>Lets the others see what a player chooses between. Both hover until the player has decided.</summary>
    public async Task ShowThinking(PlayerId player, KrandelText first, KrandelText second, CancellationToken cancellationToken, SkipToken skip)
    {
        var choices = PanelOf(player).Choices;
        choices[0].Write(Text.Get(first), Palette.Paper, Palette.Ink);
        choices[1].Write(Text.Get(second), Palette.Paper, Palette.Ink);

        // Side by side there is no room to overshoot.
        await Task.WhenAll(choices.Select(choice => choice.Root.PopIn(0.3f, Ease.OutQuart, cancellationToken, skip)).ToArray());
        foreach (var choice in choices)
            Hover(choice.Root.Transform).Detach();

        static async Task Hover(Transform choice)
        {
            var height = MathF.Abs(choice.LocalPosition.Y);
            using var decided = CancellationTokenSource.CreateLinkedTokenSource(Tween.Renew(choice), choice.Object.Lifetime);
            try
            {
                await Tween.Swing(1.6f, rest: 0, Ease.OutSine, way => Lift(3 * way), decided.Token);
            }
            finally
            {
                if (!choice.Object.IsDestroyed)
                    Lift(0);
            }

            // Away from the plate, at whose other side it can be meanwhile.
            void Lift(float away) => choice.LocalPosition = choice.LocalPosition with { Y = MathF.CopySign(height + away, choice.LocalPosition.Y) };
        }
    }

    /// <summary>What has been chosen lights up, and then all of it goes. Nothing happens where nothing was shown.</summary>
    public async Task ShowDecision(PlayerId player, int chosen, CancellationToken cancellationToken, SkipToken skip)
    {
        var choices = PanelOf(player).Choices;
        if (!choices[chosen].Root.Active)
            return;
        foreach (var choice in choices)
            Tween.Renew(choice.Root.Transform);
        choices[1 - chosen].Root.Active = false;
        choices[chosen].Base.Paint(Palette.Blue);
        choices[chosen].Text.Color = Palette.Paper;
        choices[chosen].Root.Transform.LocalScale = new(1.15f);
        await choices[chosen].Root.Transform.ScaleTo(1, Seconds, Ease.OutBack, cancellationToken, skip);
        await Tween.Wait(0.5f, cancellationToken, skip);
        choices[chosen].Root.Active = false;
    }

    /// <summary>The medals of this device's player are on that one.</summary>
    public void ShowVote(PlayerId target) => PanelOf(target).Voted.Active = true;

    public Task ShowMaxNumber(int number, CancellationToken cancellationToken, SkipToken skip)
    {
        (Ui.MaxNumber.Title.Text, Ui.MaxNumber.Value.Text) = (Text.Get(KrandelText.TitleMaxCard), $"{number}");
        SoundHolder.Play(Se.KrandelInfoMaxNum, skip);
        return DescriptionUiElements.Show(Ui.MaxNumber.Root, ReadingSeconds, cancellationToken, skip);
    }

    public Task ShowRound(int current, int total, CancellationToken cancellationToken, SkipToken skip)
    {
        Ui.RoundNavi.Round.Text = $"{Texts.Of<UiText>().Get(UiText.RoundTitle)} {current}/{total}";
        Ui.RoundNavi.Text.Text = Text.Get(current == total ? KrandelText.NaviRoundTitleLast : RoundTitles[current - 1]);
        SoundHolder.Play(Se.KrandelInfoTurnNum, skip);
        return DescriptionUiElements.Show(Ui.RoundNavi.Root, ReadingSeconds, cancellationToken, skip);
    }

    /// <summary>Tells what the stacks before the throne are.</summary>
    public Task ShowPrizes(CancellationToken cancellationToken, SkipToken skip)
    {
        Ui.Prizes.Write(Text.Get(KrandelText.NotePrizes), Palette.Paper, Palette.Ink);
        return DescriptionUiElements.Show(Ui.Prizes.Root, ReadingSeconds, cancellationToken, skip);
    }

    public Task ShowDescription(CancellationToken cancellationToken, SkipToken skip)
    {
        Ui.Description.Text.Text = Text.Get(KrandelText.DescriptionGameRule);
        return DescriptionUiElements.ShowOnly(Ui.Description.Root, cancellationToken, skip);
    }

    public Task HideDescription(CancellationToken cancellationToken, SkipToken skip) =>
        DescriptionUiElements.HideOnly(Ui.Description.Root, cancellationToken, skip);

    /// <summary>What a bet can bring, for as long as people bet.</summary>
    public Task ShowNote(KrandelText note, int? prize, CancellationToken cancellationToken, SkipToken skip)
    {
        Ui.BetNote.Text.Text = Text.Get(note, prize);
        return DescriptionUiElements.ShowOnly(Ui.BetNote.Root, cancellationToken, skip);
    }

    public Task HideNote(CancellationToken cancellationToken, SkipToken skip) =>
        DescriptionUiElements.HideOnly(Ui.BetNote.Root, cancellationToken, skip);

    public async Task ShowPhase(KrandelText title, CancellationToken cancellationToken, SkipToken skip)
    {
        await Ui.PhaseTitle.Show(Text.Get(title), cancellationToken, skip);
        await Ui.PhaseTitle.Hide(cancellationToken, skip);
    }

    protected override void Fill()
    {
        answers = new Answers(Ui.Answers, Model, Receiver, skipToken);
        Ui.Notes.HasChat = Model.ChatSystemEnabled;
    }

    /// <summary>Above the plate, until something else is said there.</summary>
    private void Say(PlayerId player, KrandelText said, Shade plate, Color ink)
    {
        var pill = PanelOf(player).Choices[0];
        pill.Write(Text.Get(said), plate, ink);
        (pill.Root.Active, pill.Root.Transform.LocalScale) = (true, Vector3.One);
    }
}
