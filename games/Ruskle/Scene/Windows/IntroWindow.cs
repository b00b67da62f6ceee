using Ui.Text;
using Ui.Window;

namespace GameScene.Ruskle.Window;

/// <summary>
/// Tells everybody their role, and the artists the word. Where several share this device, one after the other takes it; nothing of role or
/// word is to be seen before that player has pressed OK, and nothing after the second time.
/// </summary>
/// <param name="patience">Seconds that simulated people look at things.</param>
public sealed class IntroWindow(
    ILobbyModel model, IReadOnlyDictionary<PlayerId, IPlayer> players, TitleMaster words, TimeUiElements time, TurnLine line, float? patience)
    : DisposableDisposer, IWindowView<IntroUiElements, RuskleText>, INoBarrier
{
    private const int ReadingSeconds = 10;
    private const float Seconds = 0.4f;
    private const float Way = 750;

    /// <summary>Those who may look again are looking away.</summary>
    private const float SecondsToLookUp = 3;

    /// <summary>
    /// Who presses OK once more, because it didn't seem to help, must not see the next player's word: it can't be had until nobody has pressed
    /// anything for so long.
    /// </summary>
    private const float HandOver = 0.8f;
    private const float LongestHandOver = 2;

    private readonly ICategoryTranslator<UiText> common = Texts.Of<UiText>();
    private IntroUiElements ui = null!;
    private ICategoryTranslator<RuskleText> text = null!;
    private MenuEventReceiver receiver = null!;
    private float quiet;

    public Task<IEventReceiver?> LoadAsync(IWindow window, IntroUiElements ui, ICategoryTranslator<RuskleText> text)
    {
        (this.ui, this.text) = (ui, text);
        ui.Ok.Text = common.Get(UiText.SecretSeen);
        ui.Ok.Set(UiControlInput.Submit);
        ui.Show.Text = common.Get(UiText.SecretShow);
        ui.Show.Set(UiControlInput.Submit);

        // Whose turn it is stands above it.
        ui.PhaseTitle.Text.FontSize = 18;
        receiver = new MenuEventReceiver(model, window);
        receiver.CustomEvent[UiControlInput.Submit] = _ =>
        {
            quiet = 0;
            return UiEventType.Used;
        };
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <param name="here">Those who play at this device, in the order of play.</param>
    /// <param name="secondsToCall">Nobody waits longer for a player to take the device; 0 for as long as it takes.</param>
    public async Task Show(Board board, IReadOnlyList<Player> here, int secondsToCall, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(Se.RusklePhaseTitle, skipToken);
        await ui.PhaseTitle.Show(text.Get(RuskleText.TitleCheckTitle), cancellationToken, skipToken);
        ui.Category.Text = common.Get(UiText.LabelAndValue, text.Get(RuskleText.UiTargetCategory), words.GetText(board.Category));
        await ui.Category.Object.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(1, cancellationToken, skipToken);
        if (here.Count > 1)
            await CallAll(board, here, secondsToCall, cancellationToken, skipToken);
        else
            await ShowToAll(board, here.Count == 1 ? here[0].Role : null, cancellationToken, skipToken);
    }

    private async Task CallAll(Board board, IReadOnlyList<Player> here, int secondsToCall, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var call = ui.Navi.RectTransform;
        var home = call.AnchoredPosition;
        await ui.Dark.Darken(cancellationToken, skipToken);
        foreach (var player in here)
        {
            while (!await ShowTo(player))
            {
            }
        }
        line.Hide();
        await Task.WhenAll(HideTitle(cancellationToken, skipToken), ui.Dark.Lighten(cancellationToken, skipToken));
        foreach (var player in here)
            CommonInGameWindow.ControllerVibration(model, players[player.Id], skipToken);
        ui.Splash.SetText(common, UiText.SecretOver);
        await ui.Splash.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(SecondsToLookUp, cancellationToken, skipToken);
        await ui.Splash.Root.PopOut(Seconds, cancellationToken, skipToken);

        // False when the player has to be called again.
        async Task<bool> ShowTo(Player player)
        {
            var profile = players[player.Id];
            line.Show(profile);
            ui.Navi.SetText(profile, text, RuskleText.NaviCheckTitleIntro, profile.Name);
            await Fly(Way, 0, Ease.OutBack);
            CommonInGameWindow.ControllerVibration(model, profile, skipToken);
            SoundHolder.Play(Se.RuskleThemeReady, skipToken);
            if (player != here[0])
                await WaitForQuiet(cancellationToken, skipToken);
            var isThere = await WaitFor(ui.Show, profile, secondsToCall, cancellationToken, skipToken);
            await Fly(0, -Way, Ease.InBack);
            ui.Navi.Root.Active = false;
            if (!isThere)
                return true;
            var isRead = await SecretCall.ShowAlone(Show, cancellationToken);
            await HideRole(cancellationToken, skipToken);
            return isRead;

            async Task Show(CancellationToken alone)
            {
                await ShowRole(board, player.Role, alone, skipToken);
                ui.Hint.SetText(text, RuskleText.NaviCheckTitle2);
                await WaitFor(ui.Ok, profile, secondsToCall, alone, skipToken);
            }
        }

        Task Fly(float from, float to, Ease ease) => Tween.Run(
            from, to, 0.33f, ease, way => call.AnchoredPosition = home + new Vector2(way, 0), cancellationToken, skipToken);
    }

    private async Task ShowToAll(Board board, Role? role, CancellationToken cancellationToken, SkipToken skipToken)
    {
        ui.Splash.SetText(text, RuskleText.TitleCheckNaviOnline);
        SoundHolder.Play(Se.RuskleThemeReady, skipToken);
        await ui.Splash.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
        await Tween.Wait(3, cancellationToken, skipToken);
        await ui.Splash.Root.PopOut(Seconds, cancellationToken, skipToken);
        await ShowRole(board, role, cancellationToken, skipToken);
        time.Start(ReadingSeconds, enableSe: false, myTurn: true);
        await Tween.Wait(patience ?? ReadingSeconds + 1, cancellationToken, skipToken);
        time.Hide();
        await HideRole(cancellationToken, skipToken);
        await HideTitle(cancellationToken, skipToken);
    }

    private Task HideTitle(CancellationToken cancellationToken, SkipToken skipToken) => Task.WhenAll(
        ui.PhaseTitle.Hide(cancellationToken, skipToken), ui.Category.Object.PopOut(Seconds, cancellationToken, skipToken));

    private Task ShowRole(Board board, Role? role, CancellationToken cancellationToken, SkipToken skipToken)
    {
        SoundHolder.Play(Se.RuskleThemeShow, skipToken);
        ui.Word.Set(text.Get(RuskleText.UiTargetTitle), role == Role.Artist ? words.GetText(board.Category, board.Title) : null);
        ui.Role.Text = role is { } known
            ? text.Get(RuskleText.NaviCheckTitle, text.Get(known == Role.Artist ? RuskleText.RoleArtist : RuskleText.RoleRuskle))
            : text.Get(RuskleText.NaviCheckTitleAudience);
        ui.RoleBase.Paint(role == Role.Ruskle ? Palette.Ink : Palette.Mist);
        (ui.Role.Color, ui.Mask.Active) = (role == Role.Ruskle ? Palette.Paper : Palette.Ink, role == Role.Ruskle);
        return ui.Word.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
    }

    /// <summary>The word is gone before the card is.</summary>
    private Task HideRole(CancellationToken cancellationToken, SkipToken skipToken)
    {
        ui.Word.Set("", "");
        ui.Role.Text = "";
        ui.RoleBase.Paint(Palette.Mist);
        ui.Mask.Active = false;
        return ui.Word.Root.PopOut(Seconds, cancellationToken, skipToken);
    }

    /// <summary>
    /// Where a device goes from hand to hand, nobody can tell whose the next press is, so that it can't be judged alone. Somebody who never stops
    /// pressing keeps nobody waiting.
    /// </summary>
    private async Task WaitForQuiet(CancellationToken cancellationToken, SkipToken skipToken)
    {
        var began = GameTime.Time;
        for (quiet = 0; quiet < HandOver && GameTime.Time < began + LongestHandOver && !skipToken.IsRequested; quiet += GameTime.DeltaTime)
        {
            await Frame.Next(cancellationToken);
            if (OnePointer.IsAnyDown)
                quiet = 0;
        }
    }

    /// <summary>Only the controller of that player counts, and a finger or the mouse of whoever has them.</summary>
    /// <returns>False when nobody pressed it in time.</returns>
    private async Task<bool> WaitFor(
        KeymapTextButtonUiElements button, IPlayer player, int seconds, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var pressed = new TaskCompletionSource();
        button.Root.Active = true;
        using var click = button.Button.OnClickEvent(model, Se.Submit, () => pressed.TrySetResult());
        receiver.Set(new NullSelector(), null, new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Submit] = button.Button });
        using var calling = AskedPlayers.Call(player);
        try
        {
            await button.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, skipToken);
            if (patience != null)
                pressed.TrySetResult();
            await Tween.Wait(patience ?? 0, cancellationToken, skipToken);
            if (seconds == 0)
                await pressed.Task.WaitAsync(cancellationToken);
            else
                await Task.WhenAny(pressed.Task, Frame.Delay(seconds, cancellationToken));
            cancellationToken.ThrowIfCancellationRequested();
            return pressed.Task.IsCompleted;
        }
        finally
        {
            if (!ui.Root.IsDestroyed)
            {
                (button.Root.Active, ui.Hint.Root.Active) = (false, false);
                receiver.Set(new NullSelector(), null, null);
            }
        }
    }
}
