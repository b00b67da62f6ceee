using Ui.Text;
using Ui.Window;

namespace GameScene.Pindle.Window;

/// <content>The cards are dealt, and only the face maker learns which one is meant.</content>
public sealed partial class InGameWindow
{
    /// <summary>As long as people at other devices wait. Whoever lays the face keeps the card in sight.</summary>
    private const float SecondsToRead = 3;

    /// <summary>From the lower edge of the window to the middle of a button below the cards.</summary>
    private const float BelowCards = 32;

    /// <summary>From the middle of the window to that of a column of cards.</summary>
    private const float ToColumn = 112;

    private const float CallSeconds = 0.33f;

    /// <summary>Beyond the edge of the screen.</summary>
    private const float CallAway = 750;

    /// <param name="stopMusic">Called when everybody has seen enough.</param>
    public async Task ShowCards(Board board, Action stopMusic, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Announce(PindleText.PhaseShowCards, cancellationToken, skipToken);
        var isMaker = Viewer == board.FaceMaker.Id;
        if (match.IsAtOneDevice && !skipToken.IsRequested)
            await CallMaker(board, cancellationToken, skipToken);
        await cards.Deal(board.Options, isShuffled: isMaker, cancellationToken, skipToken);
        await ui.PhaseTitle.Hide(cancellationToken, skipToken);
        if (match.IsAtOneDevice)
        {
            while (!await SecretCall.ShowAlone(
                alone => cards.ShowTarget(board.CorrectCard, () => Read(board, alone, skipToken), alone, skipToken), cancellationToken))
            {
                cards.HideTarget();
                ui.Ok.Root.Active = false;
                await CallMaker(board, cancellationToken, skipToken);
            }
        }
        else if (isMaker)
        {
            await cards.ShowTarget(
                board.CorrectCard, () => Tween.Wait(SecondsToRead, cancellationToken, skipToken), cancellationToken, skipToken);
        }
        else
        {
            await Say(false, PindleText.NaviCheckTitleOther, match.Seats[board.FaceMaker.Id].Name);
            await Tween.Wait(3.4f, cancellationToken, skipToken);
            await ui.Navi.Navi!.Hide(cancellationToken, skipToken);
        }
        MakeRoom(cards.Rise);
        await cards.LayDown(cancellationToken, skipToken);
        if (isMaker)
            cards.Pulse(board.CorrectCard);
        stopMusic();
        if (!match.IsAtOneDevice)
            return;
        await ui.Dark.Lighten(cancellationToken, skipToken);
        foreach (var id in match.MyPlayerIds)
            CommonInGameWindow.ControllerVibration(model, match.Seats[id], skipToken);
        await ui.PhaseTitle.Show(common.Get(UiText.SecretOver), cancellationToken, skipToken);
        await ui.PhaseTitle.Hide(cancellationToken, skipToken);
    }

    /// <summary>As the window is now, unless they move.</summary>
    public bool ArrangeCards()
    {
        var inRow = cards.InRow;
        if (!cards.ArrangeAnew())
            return false;
        MakeRoom(cards.Rise);
        if (cards.InRow != inRow)
            voting.OrderAnew();
        return true;
    }

    public Task HideCards(CancellationToken cancellationToken, SkipToken skipToken) => cards.Hide(cancellationToken, skipToken);

    /// <summary>Everybody else looks away until the face maker is alone with the screen.</summary>
    private async Task CallMaker(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var maker = (IUserOrGuestPlayer)match.Seats[board.FaceMaker.Id];
        await ui.Dark.Darken(cancellationToken, skipToken);
        await Call((IPlayer)maker, PindleText.DescCheckTitle, cancellationToken, skipToken);
        await WaitClickButton(maker, cancellationToken, skipToken);
        await EndCall(cancellationToken, skipToken);
    }

    private async Task Read(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        if (skipToken.IsRequested)
            return;
        var (button, balloon, home) = (ui.Ok.Root.Rect, ui.LookAway.Root.Rect, ui.Ok.Root.Rect.AnchoredPosition);
        Arrange();
        using var shape = Observable.EveryUpdate().Select(_ => ScreenUtility.GetAspectRate()).DistinctUntilChanged().Subscribe(_ => Arrange());
        ui.Ok.Text = common.Get(UiText.SecretSeen);
        ui.LookAway.SetText(text, PindleText.DescLookAway);
        try
        {
            await WaitClickButton((IUserOrGuestPlayer)match.Seats[board.FaceMaker.Id], cancellationToken, skipToken);
        }
        finally
        {
            if (!ui.Root.IsDestroyed)
                (button.AnchoredPosition, ui.Ok.Text, ui.LookAway.Root.Active) = (home, common.Get(UiText.SecretShow), false);
        }

        void Arrange()
        {
            // A wide window has no room below and above the marked card, but at the other column.
            var aside = cards.Scale > 1 ? 0 : -MathF.CopySign(ToColumn, ui.TitleMarker.LocalPosition.X);
            button.AnchoredPosition = new(aside, BelowCards - ui.Root.Rect.Size.Y / 2);

            // Between the marker and the number of the round there is just room for it in every language.
            balloon.AnchoredPosition = balloon.AnchoredPosition with { X = aside * 0.93f };
        }
    }

    /// <summary>What stands above the cards moves up with them.</summary>
    private void MakeRoom(float rise)
    {
        ui.Edit.Root.Rect.Fill(bottom: rise);
        var description = ui.PhaseDescription.Root.Rect;
        description.AnchoredPosition = new(0, InGameLayout.DescriptionBottom + description.Size.Y * description.Pivot.Y + rise);
    }

    /// <summary>Calls one of the players who share this device; the call flies in and stays.</summary>
    private async Task Call(IPlayer player, PindleText words, CancellationToken cancellationToken, SkipToken skipToken)
    {
        ui.PlayerNavi.SetText(player, text, words, player.Name);
        await FlyCall(CallAway, 0, Ease.OutBack, cancellationToken, skipToken);
        SoundHolder.Play(Se.CommonTurnMe, skipToken);
        CommonInGameWindow.ControllerVibration(model, player, skipToken);
    }

    private async Task EndCall(CancellationToken cancellationToken, SkipToken skipToken)
    {
        await FlyCall(0, -CallAway, Ease.InBack, cancellationToken, skipToken);
        ui.PlayerNavi.Root.Active = false;
    }

    private Task FlyCall(float from, float to, Ease ease, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var (call, home) = (ui.PlayerNavi.Root.Transform, ui.PlayerNavi.InitLocalPosition.X);
        return Tween.Run(
            home + from, home + to, CallSeconds, ease, x => call.LocalPosition = call.LocalPosition with { X = x }, cancellationToken,
            skipToken);
    }

    /// <summary>Only the controller of this player counts.</summary>
    private async Task WaitClickButton(IUserOrGuestPlayer player, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var clicked = new TaskCompletionSource();
        using var clicks = ui.Ok.Button.OnClickEvent(model, Se.Submit, () => clicked.TrySetResult());
        var keys = new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Submit] = ui.Ok.Button };
        receiver.Set(new NullSelector(), null, keys);
        using var calling = AskedPlayers.Call(player);
        try
        {
            await ui.Ok.Root.PopIn(PopSeconds, Ease.OutBack, cancellationToken, skipToken);
            if (match.SimulatedSeconds is { } seconds)
                await Tween.Wait(seconds, cancellationToken, skipToken);
            else
                await clicked.Task.WaitAsync(cancellationToken);
        }
        finally
        {
            if (!ui.Root.IsDestroyed)
                receiver.Set(new NullSelector(), null, null);
        }
        await ui.Ok.Root.PopOut(0.2f, cancellationToken, skipToken);
    }
}
