using Ui.Text;
using Ui.Window;

namespace GameScene.Glimmet.Window;

/// <content>What the players of this device are asked, one at a time.</content>
public sealed partial class InGameWindow
{
    private const float Seconds = 0.35f;

    /// <summary>One player draws at a device that several share: the others close their eyes.</summary>
    public Task CallDrawer(PlayerId seat, CancellationToken cancellationToken)
    {
        var player = match.Seats[seat];
        Guide.Hide();
        return match.IsMakeOnly
            ? AskReady(
                player, Text.Get(GlimmetText.NaviStartMakeDifferencesMakeOnly), Text.Get(GlimmetText.HintMakeOnly, match.Board.Differences),
                cancellationToken)
            : AskReady(player, Text.Get(GlimmetText.NaviStartMakeDifferences, player.Name), Text.Get(GlimmetText.HintCloseEyes), cancellationToken);
    }

    /// <summary>The drawing is done, and everybody may look again: those with closed eyes feel it, too.</summary>
    public Task OpenEyes(PlayerId drawer, CancellationToken cancellationToken)
    {
        if (match.IsMakeOnly)
        {
            return AskReady(
                null, Text.Get(GlimmetText.NaviFinishMakeDifferencesMakeOnly), Text.Get(GlimmetText.HintShowPicture, match.Board.Differences),
                cancellationToken);
        }
        SoundHolder.Play(Se.GlimmetOpenYourEyes);
        foreach (var seat in match.MyPlayerIds.Where(seat => seat != drawer))
            CommonInGameWindow.ControllerVibration(Model, match.Seats[seat], default);
        Guide.Hide();
        return AskReady(null, Text.Get(GlimmetText.NaviFinishMakeDifferences), Text.Get(GlimmetText.HintOpenEyes), cancellationToken);
    }

    /// <summary>One of the pictures, by its number. The keys begin in the middle.</summary>
    public async Task<int> ChoosePicture(IPlayer player, int differences, CancellationToken cancellationToken)
    {
        Guide.Say(Text.Get(GlimmetText.NaviSelectIllust, differences), isCall: true);
        var choices = Ui.Options.Select((option, number) => new Choice<int>(option.Button, number)).ToArray();
        var focus = new SerialDisposable();
        try
        {
            foreach (var option in Ui.Options)
            {
                option.Text.Text = Text.Get(GlimmetText.ButtonSelectIllust);
                option.Root.Active = true;
            }
            focus.Disposable = Receiver.Selecting.WhereNotNull().Skip(1).Subscribe(_ => SoundHolder.Play(Se.GlimmetChoosePictCursor));
            return await Ask(Se.GlimmetChoosePict, marksAll: false).Ask(
                buttons => new PictureSelector(buttons, first: 1), choices, player, cancellationToken);
        }
        finally
        {
            focus.Dispose();
            if (!Ui.Root.IsDestroyed)
            {
                foreach (var option in Ui.Options)
                    option.Root.Active = false;
            }
        }
    }

    /// <summary>Who of this device saw a line? Each presses the own plate, also whoever was wrong and has to wait.</summary>
    public async Task<PlayerId> ChooseAnswerPlayer(IReadOnlyList<PlayerId> finders, CancellationToken cancellationToken)
    {
        var choices = finders.Select(id => new Choice<PlayerId>(panels[id].Choice, id)).ToArray();
        Guide.Say(Text.Get(GlimmetText.NaviSelectAnswerPlayer), isCall: true);
        using var focus = Receiver.Selecting.WhereNotNull().Skip(1).Subscribe(_ => SoundHolder.Play(Se.GlimmetAnswerChooseAnswerPlayer));

        // Several see the same line and press at once: that doesn't take the name at which the keys begin.
        if (InputManager.Mode.CurrentValue == InputMode.Gamepad)
            Core.Host.Presses.NoteQuestion(isRace: true);
        try
        {
            foreach (var choice in choices)
                choice.Button.Object.Active = true;
            return await Ask(Se.Submit).Ask(
                buttons => new HorizontalSelector(buttons, DirectionalSelectorOption.Loop), choices, null, cancellationToken);
        }
        finally
        {
            if (!Ui.Root.IsDestroyed)
            {
                foreach (var choice in choices)
                    choice.Button.Object.Active = false;
                Guide.Hide();
            }
        }
    }

    /// <summary>Says on a photograph of the screen whose picture it is.</summary>
    public void SignPicture(IPlayer player)
    {
        Ui.MainPlayer.Show(player, Text.Get(GlimmetText.HeaderCreator, player.Name));
        Ui.MainPlayer.ShowNameOnly();
        Ui.Logo.Active = true;
    }

    /// <summary>Somebody who draws alone goes when the picture has been looked at long enough.</summary>
    /// <param name="compare">Another key than those that press something looks at it in another way.</param>
    public void ShowWayBack(Action compare)
    {
        Ui.Back.Text = Text.Get(GlimmetText.ButtonExit);
        Ui.Back.Set(UiControlInput.Cancel);
        Ui.Back.SetActive(true);
        Receiver.Set(new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Cancel] = Ui.Back.Button });
        Receiver.CustomEvent[UiControlInput.Square] = _ =>
        {
            compare();
            return UiEventType.Used;
        };
        Ui.Back.OnClickEvent(Model, Se.Submit, async () =>
        {
            var dialog = (await MessageDialogWindow.Open(Model, DialogType.YesNo, MessageDialogText.ConfirmGlimmetMakeOnly)).View;
            DialogResult answer;
            using (Model.ReduceDisableInputs())
                answer = await dialog.Result;
            await dialog.WaitClose();
            if (answer == DialogResult.Ok)
                await Model.QuitGame();
        });
    }

    /// <summary>Says over the picture what is to be done with it.</summary>
    public Task AnnounceDrawing(IPlayer player, CancellationToken cancellationToken)
    {
        Guide.Hide();
        return Spotting.Announce(
            $"{player.Name}", Text.Get(GlimmetText.NaviMakeDifferenceDescription, match.Board.Differences), player,
            Place("Edit"), Se.GlimmetExplainGameplay1, 2.5f, cancellationToken, default);
    }

    /// <summary>Gives the buttons beside a picture to somebody who draws.</summary>
    public EditUi StartDrawing(IUserOrGuestPlayer player)
    {
        var edit = new EditUi(Ui.Edit, Guide, Model, Receiver, Text, player);

        // Nothing is left of whoever has drawn before.
        edit.ShowLines(0, match.Board.Differences);
        edit.HideWorth();
        Ui.Edit.Root.Active = true;
        return edit;
    }

    /// <summary>Ends when somebody has pressed the button.</summary>
    /// <param name="player">Who has to; none for anybody.</param>
    private async Task AskReady(IPlayer? player, string words, string hint, CancellationToken cancellationToken)
    {
        var ready = Ui.Ready;
        ready.Icon.Root.Active = player != null;
        if (player != null)
        {
            ready.Icon.Icon = UserIcon.Get(player.Icon, player.Color);
            CommonInGameWindow.ControllerVibration(Model, player, default);
        }
        (ready.Text.Text, ready.Hint.Text, ready.Ok.Text) = (words, hint, Text.Get(GlimmetText.ButtonOk));
        try
        {
            // A key can only press what is there.
            var appearing = ready.Root.PopIn(Seconds, Ease.OutBack, cancellationToken, default);
            var answer = Ask(Se.Submit).Ask(
                buttons => new HorizontalSelector(buttons), [new Choice<bool>(ready.Ok.Button, true)], player, cancellationToken);
            ready.Ok.Root.StartActiveAnimation();
            await appearing;
            await answer;
            await ready.Root.PopOut(0.2f, cancellationToken, default);
        }
        finally
        {
            if (!Ui.Root.IsDestroyed)
                ready.Root.Active = false;
        }
    }

    private Choices Ask(Se pressed, bool marksAll = true) => new(Model, Receiver)
    {
        Pressed = pressed,
        MarksAll = marksAll,
    };
}
