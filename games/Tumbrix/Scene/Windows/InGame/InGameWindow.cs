using GameScene.Tumbrix.Text;
using Ui.Text;

namespace GameScene.Tumbrix.Window;

/// <summary>
/// Lies over the table for the whole game: the seats, who can be lifted, how pieces are placed, and what came of it. It holds nothing of the game: the table
/// tells it each step.
/// </summary>
public sealed partial class InGameWindow(Match match, ILobbyModel model, IChatModel chatModel, ComponentAsset components)
    : TableWindow<InGameUiElements, TumbrixText>(model, chatModel)
{
    private const float PopSeconds = 0.4f;

    /// <summary>From the edge of the screen.</summary>
    private const float Away = 300;

    /// <summary>Nowhere else is it said how one wins. A press goes on.</summary>
    private const float SecondsToReadGoal = 5;

    private readonly Dictionary<PlayerId, PlayerUiElements> panels = [];
    private IReadOnlyDictionary<PlayerId, Color> colors = null!;
    private bool areCameraButtonsShown;

    public PlacingUi Placing { get; private set; } = null!;

    /// <summary>Somebody doesn't want to see more of a replay.</summary>
    public Observable<Unit> SkipRequest => skipRequest;

    /// <summary>The view can be turned.</summary>
    public bool CameraControlVisible
    {
        set
        {
            if (areCameraButtonsShown == value)
                return;
            areCameraButtonsShown = value;
            var (buttons, token) = (Ui.CameraControl.Root, Tween.Renew(Ui.CameraControl));
            (value ? buttons.PopIn(PopSeconds, Ease.OutBack, token, default) : buttons.PopOut(PopSeconds, token, default)).Detach();
        }
    }

    protected override void Fill()
    {
        var common = Texts.Of<UiText>();
        Placing = new PlacingUi(Ui, Text, common);

        // Above the chat's button stand the chests, and above them the steps.
        Model.MakeRoomForChat(new(0, OutcomeLayout.AbovePlaced - InGameLayout.Bottom), Ui.Steps.LayoutRect);
        Ui.Navi.SetupNaviComponent(enableAnimation: true);
        Ui.Navi.Navi!.MaxScale = 1.04f;
        Ui.Ok.Text = common.Get(UiText.ButtonOk);
        Ui.Ok.Set(UiControlInput.Submit);
        Ui.Replay.Text.Text = Text.Get(TumbrixText.WordReplay);
        Ui.Replay.Text.Object.Add(new ReplayBlink());
        Ui.Skip.Text = Text.Get(TumbrixText.ButtonSkip);
        Ui.Skip.Set(UiControlInput.Cancel);
        Ui.Skip.OnClickEvent(Model, Se.Submit, () => skipRequest.OnNext(Unit.Default));
        Ui.DroppedDescription.Text.Text = Text.Get(TumbrixText.WordFall);
        Ui.Safe.Text.Text = Text.Get(TumbrixText.WordSuccess);
        Ui.SoloDescription.Text.Text = Text.Get(TumbrixText.DescriptionSinglePlay);
        Ui.Counter.ChestTitle.Text = Text.Get(match.Board.IsSolo ? TumbrixText.WordChestsCount : TumbrixText.WordRemaining);
        Ui.CounterMinus.ChestTitle.Text = Text.Get(TumbrixText.WordRemaining);
        Ui.CounterMinus.PenaltyTitle.Text = Text.Get(TumbrixText.WordMinus);
        Ui.Dropped.Title.Text = Text.Get(TumbrixText.WindowDroppedChestsTitle);
        Ui.Dropped.Mine.Text.Text = Text.Get(TumbrixText.WindowDroppedChestsMine);
        Ui.Dropped.Others.Text.Text = Text.Get(TumbrixText.WindowDroppedChestsOthers);
        Ui.Spinner.Find("Sign").Add(new Spinner());
        AddSymbols();
        Receiver.ShowCursor.Value = false;
    }

    /// <summary>Seats everybody in the order of play, by turns at the left and at the right. The seats are seen once they slide in.</summary>
    public void SetPlayer(Board board, IReadOnlyDictionary<PlayerId, Color> chestColors)
    {
        colors = chestColors;
        using (var left = Ui.PlayersLeft.Edit())
        using (var right = Ui.PlayersRight.Edit())
        {
            foreach (var (player, (column, _)) in Common.CalcPlayerUiPosition(match.OrderedPlayers))
                panels.Add(player, column == 0 ? left.Create() : right.Create());
        }
        foreach (var (id, panel) in panels)
        {
            Seats.Seat(id, match.Seats[id], panel, piece: colors[id]);
            panel.MyChestIcon.Color = colors[id];
            panel.PenaltySign.Active = panel.PenaltyChests.Object.Active = !board.IsSolo;
            SyncScore(board, id);
            panel.Root.Active = false;
        }
        Seats.SetAudience(Ui.Audiences);
    }

    /// <summary>The seats slide in from both sides.</summary>
    public Task ShowPlayers(CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(Se.TumbrixPlayerList, skipToken);
        return Task.WhenAll(Slide(Ui.PlayersLeft.Elements, -Away), Slide(Ui.PlayersRight.Elements, Away));

        Task Slide(IReadOnlyList<PlayerUiElements> column, float from) => Task.WhenAll(column.Select(async (panel, row) =>
        {
            var home = panel.LayoutRect.AnchoredPosition;
            (panel.Root.Active, panel.LayoutRect.AnchoredPosition) = (true, home + new Vector2(from, 0));
            await Tween.Wait(0.06f * row, cancellationToken, skipToken);
            await panel.LayoutRect.SlideTo(home, 0.5f, Ease.OutBack, cancellationToken, skipToken);
        }).ToArray());
    }

    /// <summary>Says what the game is about.</summary>
    public async Task GameStart(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        Ui.Description.Text.Text = board.IsSolo
            ? Text.Get(TumbrixText.GameRuleSinglePlay)
            : Text.Get(TumbrixText.GameRuleMultiPlay, board.PenaltyChestLimit);
        SoundHolder.Play(Se.TumbrixGamePurpose, skipToken);
        await Ui.Description.Show(SecondsToReadGoal, cancellationToken, skipToken);
        if (board.IsSolo)
            await Ui.SoloDescription.Root.PopIn(PopSeconds, Ease.OutBack, cancellationToken, skipToken);
        else
            Ui.PlacedChestsCounter.Root.Active = true;
    }

    /// <summary>Says what happens now, to whose turn it is or to the others.</summary>
    public void Say(PlayerId turn, TumbrixText own, TumbrixText others)
    {
        var isOwn = match.IsHere(turn);
        if (isOwn)
            Ui.Navi.SetSelfText(Text, own);
        else
            Ui.Navi.SetOtherText(Text, others, match.Seats[turn].Name);
        Ui.Navi.Navi!.Show(isOwn).Detach();
    }

    public void SayNothing() => Ui.Navi.Hide();

    /// <summary>Only for a wait that is longer than usual.</summary>
    public void ShowProcessing(bool isShown) => Ui.Spinner.Active = isShown;

    /// <summary>The end has a picture of its own.</summary>
    public void StartGameResult()
    {
        SayNothing();
        Ui.PlacedChestsCounter.Root.Active = Ui.SoloDescription.Root.Active = false;
        CameraControlVisible = false;
        Line.Hide();
    }
}
