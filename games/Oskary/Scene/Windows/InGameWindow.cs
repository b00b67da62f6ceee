using Ui.Text;
using VelkCore.Repository;

namespace GameScene.Oskary.Window;

/// <summary>
/// Lies over the table for the whole game: the seats with what each detective has looked at, the people with alibis, and what happens now.
/// It holds nothing of the game; the table tells it each step.
/// </summary>
public sealed partial class InGameWindow(
    ILobbyModel model, IChatModel chatModel, IReadOnlyDictionary<PlayerId, IPlayer> players,
    IReadOnlyDictionary<PlayerId, DetectiveChip> colors, Pictures pictures)
    : TableWindow<InGameUiElements, OskaryText>(model, chatModel)
{
    /// <summary>Where the seats wait: so far to the left.</summary>
    private const float Outside = 300;

    private static readonly Color[] ScoreColors =
        [Palette.Ink, Color.Hex("8C2F39"), Color.Hex("B02A37"), Color.Hex("CF2233"), Color.Hex("E3323F"), Color.Hex("FF0000")];

    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    private readonly string roundTitle =
        Texts.Of<UiText>().Get(UiText.RoundTitle);

    private IDisposable beating = Disposable.Empty;

    /// <summary>The more wrong chips, the redder.</summary>
    public static Color ColorForScore(int score) => ScoreColors[score is >= 0 and < 5 ? score : 5];

    protected override void Fill()
    {
        Ui.Alibi.Active = false;
        Ui.TilesDetail.Text = "";
        (Ui.HeaderDescription.Root.Active, Ui.HeaderDescription.Text.Text) = (false, Text.Get(OskaryText.HeaderDescription));
        (Ui.RoundNavi.Text.Text, Ui.PhaseDescription.Text.Text) =
            (Text.Get(OskaryText.RoundStartMessage), Text.Get(OskaryText.RoundStartDescription));
        Ui.AlibiTitle.Text = Text.Get(OskaryText.AlibiListTitle);
        ExplainLooks();
        Ui.Navi.SetupNaviComponent(enableAnimation: true);
    }

    private void ExplainLooks()
    {
        Ui.Looks.Active = false;
        foreach (var (mark, picture, words) in new[]
        {
            ("Seen", pictures.Seen, OskaryText.LookSeen), ("Unseen", pictures.Unseen, OskaryText.LookUnseen),
            ("Accused", pictures.Accused, OskaryText.LookAccused),
        })
        {
            Ui.Looks.Find($"{mark}/Sign").Get<VelkImage>()!.Picture = picture;
            Ui.Looks.Find($"{mark}/Text").Get<VelkText>()!.Text = Text.Get(words);
        }
    }

    /// <summary>Seats everybody in the order of play, still outside of the screen.</summary>
    public void SetPlayer(Board board)
    {
        using (var seats = Ui.Players.Edit())
        {
            foreach (var player in board.PlayerOrder)
                panels.Add(player.Id, seats.Create());
        }
        foreach (var (id, panel) in panels)
        {
            Seats.Seat(id, players[id], panel, piece: colors[id].ToColor());
            panel.SetPictures(pictures, colors[id]);
            panel.SetScore(0);
            panel.LayoutRect.AnchoredPosition -= new Vector2(Outside, 0);

            // What is said by now may be long enough to be seen.
            panel.Root.Active = false;
        }
        Seats.SetAudience(Ui.Audiences);
    }

    /// <summary>One after the other they come in and get their colours.</summary>
    public async Task ShowPlayers(CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Task.WhenAll(panels.Values.Select((panel, row) => Enter(panel, row * 0.06f)).ToArray());
        await Task.WhenAll(panels.Values.Select((panel, row) => Color(panel.DetectiveChip.Object, row * 0.06f)).ToArray());

        async Task Enter(PlayerUiElements panel, float after)
        {
            await Tween.Wait(after, cancellationToken, skipToken);
            panel.Root.Active = true;
            var home = panel.LayoutRect.AnchoredPosition + new Vector2(Outside, 0);
            await panel.LayoutRect.SlideTo(home, 0.5f, Ease.OutBack, cancellationToken, skipToken);
        }

        async Task Color(SceneObject chip, float after)
        {
            await Tween.Wait(after, cancellationToken, skipToken);
            SoundHolder.Play(Se.OskaryChipReady, skipToken);
            await chip.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken);
        }
    }

    /// <summary>Puts the seats into the order of this round, and crowns those who lead.</summary>
    public Task SortPlayerList(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        PlayerId[] leaders = [.. board.GetRanking().Where(place => place.Rank == 1).Select(place => place.Player.Id)];
        if (leaders.Length == panels.Count)
            leaders = [];
        var sorting = Seats.Sort([.. board.PlayerOrder.Select(player => player.Id)], cancellationToken, skipToken);
        var crowns = UiAnimation.CrownAnimation(
            panels.Select(panel => (panel.Value.Crown, leaders.Contains(panel.Key))), cancellationToken, skipToken);
        return Task.WhenAll(sorting, crowns);
    }

    public void SetUseTiles(IReadOnlyList<PersonTile> tiles) => Ui.TilesDetail.Text =
        $"{Text.Get(OskaryText.GameNumberInformation, panels.Count)}:\n{string.Join(' ', tiles)}";

    /// <summary>Somebody is dead.</summary>
    public Task ShowRoundStart(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.RoundNavi.Round.Text = $"{roundTitle} {board.Round}/{Constant.MaxRound}";
        return DescriptionUiElements.Show(Ui.RoundNavi.Root, 2.5f, cancellationToken, skipToken);
    }

    /// <summary>What the detectives do from now on; who is guilty stays in sight.</summary>
    public async Task RoundStart(CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Ui.PhaseDescription.Show(cancellationToken, skipToken);
        await Task.WhenAll(
            Ui.HeaderDescription.Root.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken),
            Ui.Looks.PopIn(0.4f, Ease.OutBack, cancellationToken, skipToken));
    }

    public Task HidePhase(CancellationToken cancellationToken, SkipToken skipToken) => Ui.PhaseTitle.Hide(cancellationToken, skipToken);

    /// <summary>The seat of whose turn it is steps forward, and the marks of the people whom that one knows beat.</summary>
    public Task TurnStart(PlayerId player, CancellationToken cancellationToken, SkipToken skipToken)
    {
        beating = new CompositeDisposable(
            looks.Where(look => look.Player == player).Select(look => UiAnimation.Beat(look.Mark)).ToArray());
        return Seats.TurnStart(player, cancellationToken, skipToken);
    }

    public void TurnFinish()
    {
        Seats.TurnFinish();
        beating.Dispose();
    }

    public Task LookTile(Player player, CancellationToken cancellationToken, SkipToken skipToken) =>
        panels[player.Id].ShowLooks(player.UnseenIndex, cancellationToken, skipToken);

    /// <param name="places">Where the suspects lie.</param>
    public void FollowCursor(PersonTileSelector selector, Vector3[] places) =>
        (Ui.SelectionCursor.Selector, Ui.SelectionCursor.Places) = (selector, places);

    /// <summary>Tells the turn player what to do, and the others who thinks.</summary>
    public Task ThinkingStart(PlayerId player, bool isOwn, CancellationToken cancellationToken, SkipToken skipToken)
    {
        if (isOwn)
            Ui.Navi.SetText(Text, OskaryText.NaviTurnSelf);
        else
            Ui.Navi.SetText(Text, OskaryText.NaviTurnOther, players[player].Name);
        return Ui.Navi.Navi!.Show(isOwn, cancellationToken, skipToken);
    }

    public Task ThinkingFinish(CancellationToken cancellationToken, SkipToken skipToken) =>
        Ui.Navi.Navi!.Hide(cancellationToken, skipToken);

    public void ChipDrop(PlayerId player, int declaredIndex) => panels[player].Look[declaredIndex].Select.SetActive(true);

    public async Task RoundResultStart(CancellationToken cancellationToken, SkipToken skipToken)
    {
        Seats.RoundFinish();
        Line.Hide();
        await Ui.PhaseTitle.Show(Text.Get(OskaryText.TruthExplained), cancellationToken, skipToken);
    }

    /// <summary>Who did it, and by which rule, until the round is cleared away.</summary>
    public Task TellCulprit(IReadOnlyList<PersonTile> suspects, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var letter = (char)('A' + Board.GetCriminalIndex(suspects));
        Ui.Navi.SetText(Text, suspects.Any(suspect => suspect.IsReverser) ? OskaryText.CulpritLowest : OskaryText.CulpritHighest, letter);
        return Ui.Navi.Navi!.Show(isSelf: true, cancellationToken, skipToken);
    }

    /// <summary>Clears what belonged to the round.</summary>
    public async Task RoundFinished(CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.TilesDetail.Text = "";
        await Task.WhenAll(
            Ui.Navi.Navi!.Hide(cancellationToken, skipToken), Ui.HeaderDescription.Root.PopOut(0.4f, cancellationToken, skipToken),
            Ui.Looks.PopOut(0.4f, cancellationToken, skipToken), Ui.Alibi.PopOut(0.4f, cancellationToken, skipToken),
            UiAnimation.CrownAnimation(panels.Values.Select(panel => (panel.Crown, false)), cancellationToken, skipToken));
        foreach (var panel in panels.Values)
            panel.ClearLooks();
    }

    public void UpdateScore(Board board)
    {
        foreach (var player in board.Players.Values)
            panels[player.Id].SetScore(player.IneptChips.Count);
    }

    /// <summary>Nobody is in danger any more.</summary>
    public void ShowGameResult()
    {
        Ui.TilesDetail.Text = "";
        foreach (var panel in panels.Values)
            panel.StopBlinkScore();
    }
}
