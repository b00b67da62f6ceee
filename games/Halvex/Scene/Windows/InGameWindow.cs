using Ui.Text;
using Ui.Window;

namespace GameScene.Halvex.Window;

/// <summary>
/// Lies over the ring for the whole game: the players with what they have in this round, whose set has to be beaten, and the questions to
/// the player of this device. It holds nothing of the game; the table tells it each step.
/// </summary>
/// <param name="order">As they sit around the table, the first of them below.</param>
/// <param name="theme">How the cards look.</param>
/// <param name="skipToken">Whether answers come and go at once.</param>
public sealed partial class InGameWindow(
    ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, IPlayer> players, IReadOnlyList<PlayerId> order,
    ThemeHalvex theme, Func<SkipToken> skipToken)
    : TableWindow<InGameUiElements, HalvexText>(model, chatModel)
{
    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    private PlayerId? setOwner;
    private Window<HelpWindow>? help;

    public Answers Answers { get; private set; } = null!;

    public Steps Steps { get; private set; } = null!;

    public SelectionCursorUiElements SelectionCursor => Ui.SelectionCursor;

    protected override void Fill()
    {
        foreach (var seat in Ui.Players)
            seat.Root.Active = false;
        foreach (var (player, place) in order.Zip(SeatPlaces.Of(order.Count)))
        {
            var panel = Ui.Players[place];
            panels.Add(player, panel);

            // Who only watches reads below the large hand whose it is.
            if (place == 0 && !players.Values.Any(other => other.IsHere(Model)))
            {
                var corner = panel.Root.Parent!.Rect;
                corner.AnchorMin = corner.AnchorMax = new(0.5f, 0);
                panel.LayoutRect.AnchoredPosition = new(0, 60);
            }
            Seats.Seat(player, players[player], panel);
            panel.TotalText.Text = panel.Score.Text = "0";
            CountCards(player, 0);
            panel.Cards.Active = place != 0;
            panel.CardSign.Color = Color.Hex(theme == ThemeHalvex.Circus ? "C22431" : "24479E");
            panel.Root.Active = panel.StartPlayer.Active = false;
        }

        // Below the plates at the right they cover only what is won already. Five players have two there.
        var lower = order.Count < Constant.MaxPlayers ? 0 : SeatPlaces.BetweenPlates;
        Ui.Audiences.LayoutRect.AnchoredPosition = new(-14, -159 - lower);
        Ui.Audiences.Root.Add(new TallPlace { At = Vector2.One, Offset = new(-89, -244 - lower * TallSize.Usual) });
        Seats.SetAudience(Ui.Audiences);
        Answers = new Answers(Ui.Answers, Model, Receiver, skipToken);
        Steps = new Steps(Ui.Steps, Model, Receiver, skipToken);
        Ui.Help.Set(UiControlInput.Square);
        Ui.Help.OnClickEvent(Model, Se.Submit, OpenHelp);
        Receiver.CustomEvent[UiControlInput.Square] = _ =>
        {
            Ui.Help.Button.Select();
            return UiEventType.Used;
        };
        Ui.ActiveSetOwner.RectTransform.Follow3dPosition(TableScene.Pedestal + TableScene.At(0, 0, -1.3f));
    }

    /// <summary>They come one after the other.</summary>
    public Task ShowPlayers(CancellationToken cancellationToken, SkipToken skip) => Task.WhenAll(panels.Values.Select(async (panel, i) =>
    {
        await Tween.Wait(0.06f * i, cancellationToken, skip);
        await panel.Root.PopIn(0.5f, Ease.OutBack, cancellationToken, skip);
    }).ToArray());

    public UserName NameOf(PlayerId player) => players[player].Name;

    /// <summary>What it takes to beat the set on the table.</summary>
    public string Tell(Tableau look)
    {
        var (cards, type, number) = (look.ActiveStrength.Cards, look.ActiveStrength.SetType, look.ActiveStrength.Number);
        var highest = Constant.HighestNumber(order.Count);
        return cards == 0 ? Text.Get(HalvexText.BeatNothing)
            : type == SetType.Matching && number == highest ? Text.Get(HalvexText.BeatHighest, cards + 1)
            : cards == 1 ? Text.Get(HalvexText.BeatSingle, number)
            : type == SetType.Matching ? Text.Get(HalvexText.BeatMatching, cards, number, cards + 1)
            : Text.Get(number + cards > highest ? HalvexText.BeatHighestRun : HalvexText.BeatConsecutive, cards, cards + 1);
    }

    /// <summary>Points, cards and chips of everybody, and whose set it is.</summary>
    public void Show(Tableau look)
    {
        foreach (var (player, panel) in panels)
        {
            var hand = look.HandOf(player);
            if (panel.Score.Text != $"{hand.Score}")
                UiAnimation.Gain(panel.Score, $"{hand.Score}", skipToken()).Detach();
            CountCards(player, hand.Cards.Count);
            panel.HalvexAndShowChip.Paint(hand.CanUseHalvexAndShow ? Palette.Blue : Palette.Quiet.WithAlpha(0.3f));
        }
        ShowOwner(look.ActiveSet.Count > 0 ? look.Owner : null, $"{look.HandOf(look.Owner).Score}");
    }

    public void CountCards(PlayerId player, int count) => panels[player].CardsText.Text = $"{count}";

    /// <summary>Nothing has to be beaten now.</summary>
    public void HideOwner() => ShowOwner(null, "");

    /// <summary>A new one pops up, and new points jump.</summary>
    private void ShowOwner(PlayerId? player, string points)
    {
        var (ui, isNew) = (Ui.ActiveSetOwner, player != setOwner);
        (setOwner, ui.Root.Active) = (player, player != null);
        if (player is not { } owner)
            return;
        var profile = players[owner];
        (ui.Icon.Icon, ui.Name.Text) = (UserIcon.Get(profile.Icon, profile.Color), $"{profile.Name}");
        if (isNew)
        {
            ui.Points.Text = points;
            ui.Root.PopIn(0.4f, Ease.OutBack, Tween.Renew(ui), skipToken()).Detach();
        }
        else if (ui.Points.Text != points)
        {
            UiAnimation.Gain(ui.Points, points, skipToken()).Detach();
        }
    }

    /// <summary>Nobody overlooks who has taken and shown.</summary>
    public void UseChip(PlayerId player) =>
        panels[player].HalvexAndShowChip.Object.PopIn(0.5f, Ease.OutBack, default, skipToken()).Detach();

    /// <summary>The points of all rounds, and crowns for those who lead. A new round begins at nought.</summary>
    public Task ShowTotals(Board board, CancellationToken cancellationToken, SkipToken skip)
    {
        var most = Math.Max(board.Players.Max(player => player.Score), 1);
        foreach (var player in board.Players)
        {
            var panel = panels[player.Id];
            (panel.TotalText.Text, panel.Score.Text) = ($"{player.Score:0;−0}", "0");
        }
        return UiAnimation.CrownAnimation(
            board.Players.Select(player => (panels[player.Id].Crown, player.Score == most)), cancellationToken, skip);
    }

    /// <summary>What somebody's cards cost at the end of a round.</summary>
    public Task ShowPenalty(PlayerId player, int points, CancellationToken cancellationToken, SkipToken skip)
    {
        var gain = panels[player].Gain;
        gain.Text = points > 0 ? $"−{points}" : Text.Get(HalvexText.WordNoMinusPoint);
        gain.Color = points > 0 ? Color.Hex("FF8A80") : Palette.Mine;
        return gain.Object.PopIn(0.4f, Ease.OutBack, cancellationToken, skip);
    }

    /// <summary>Takes it off the points of the round. Those of whoever loses nothing keep still.</summary>
    public Task ApplyPenalty(Player player, CancellationToken cancellationToken, SkipToken skip)
    {
        var (panel, points) = (panels[player.Id], $"{player.LastRoundGainScore:0;−0}");
        return Task.WhenAll(
            panel.Gain.Object.PopOut(0.3f, cancellationToken, skip),
            panel.Score.Text == points ? Task.CompletedTask : UiAnimation.Gain(panel.Score, points, skip));
    }

    public Task ShowRound(Board board, CancellationToken cancellationToken, SkipToken skip) => Ui.PhaseTitle.Show(
        $"{Texts.Of<UiText>().Get(UiText.RoundTitle)} {board.CurrentRound}/{board.GameEndRound}", cancellationToken, skip);

    public Task ShowRoundEnd(Board board, CancellationToken cancellationToken, SkipToken skip) => Ui.PhaseTitle.Show(
        Texts.Of<UiText>().Get(UiText.CommonInGameTextRoundFinish, board.CurrentRound), cancellationToken, skip);

    public Task HideTitle(CancellationToken cancellationToken, SkipToken skip) => Ui.PhaseTitle.Hide(cancellationToken, skip);

    /// <summary>The end is a picture, and a list where spectators were heard: now that is above the winner.</summary>
    public void MakeRoom()
    {
        if (!ScreenUtility.IsTall)
            Ui.Audiences.LayoutRect.AnchoredPosition = new(-318, -40);
        Ui.Help.Root.Active = false;
        if (help is { Root.IsDestroyed: false })
            help.CloseImmediate();
    }

    private async Task OpenHelp() => help = await Model.OpenWhenPossible(new HelpWindow(Model, theme), WindowLayer.Menu, default);
}
