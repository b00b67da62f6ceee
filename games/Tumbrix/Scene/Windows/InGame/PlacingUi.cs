using GameScene.Tumbrix.Text;
using Ui.Text;

namespace GameScene.Tumbrix.Window;

/// <summary>What the player sees of placing: which step it is, the buttons, and why a place is forbidden. The hand asks it what is pressed.</summary>
public sealed class PlacingUi
{
    private const float PopSeconds = 0.3f;

    /// <summary>How long a piece has to stay on a forbidden place until the player is told why.</summary>
    private const float CautionSeconds = 0.5f;

    /// <summary>So long it says what to do, before it says how.</summary>
    private const float SecondsToRead = 3;

    /// <summary>A piece has to be allowed that long until the reason goes: along an edge it changes all the time.</summary>
    private const float ReasonSeconds = 0.25f;

    private readonly InGameUiElements ui;
    private readonly ICategoryTranslator<TumbrixText> text;
    private TumbrixText? told;
    private PutObjectState shown;
    private double lastCaution;
    private double began;

    public PlacingUi(InGameUiElements ui, ICategoryTranslator<TumbrixText> text, ICategoryTranslator<UiText> common)
    {
        (this.ui, this.text) = (ui, text);
        var control = ui.ObjectControl;
        control.Put.Text.Text = text.Get(TumbrixText.OperationPut);
        control.Back.Text.Text = common.Get(UiText.ButtonBack);
        control.Put.Key.Set(UiControlInput.Submit);
        control.Back.Key.Set(UiControlInput.Cancel);
        control.RotateLeft.Key.Set(UiControlInput.L1);
        control.RotateRight.Key.Set(UiControlInput.R1);
        ui.CameraControl.Left.Set(UiControlInput.L1);
        ui.CameraControl.Right.Set(UiControlInput.R1);
    }

    /// <summary>1 while the piece is to turn clockwise, -1 for the other way.</summary>
    public int Turning => (ui.ObjectControl.RotateRight.Touch.Holding ? 1 : 0) - (ui.ObjectControl.RotateLeft.Touch.Holding ? 1 : 0);

    /// <summary>The same for the view.</summary>
    public float CameraTurning =>
        (ui.CameraControl.Right.Touch.Holding ? 0.75f : 0) - (ui.CameraControl.Left.Touch.Holding ? 0.75f : 0);

    public bool TakePut() => ui.ObjectControl.Put.TakeClick();

    public bool TakeBack() => ui.ObjectControl.Back.TakeClick();

    /// <param name="isReady">A key is held with which the others turn the view.</param>
    public void ShowCameraTurning(float turning, bool isReady = false)
    {
        var both = isReady && turning == 0;
        (ui.CameraControl.Left.Active.Active, ui.CameraControl.Right.Active.Active) = (both || turning < 0, both || turning > 0);
    }

    /// <summary>Shows all who was lifted and has to stand on the plank.</summary>
    public void ShowLifted(Sprite person) => ui.Steps.Person.Sign.Picture = person;

    /// <summary>Marks what is done and what comes now, for those who watch too.</summary>
    public void ShowStep(PutObjectState step)
    {
        ui.Steps.Root.Active = step is >= PutObjectState.PutLumber and <= PutObjectState.Finished;
        foreach (var (i, mark) in ui.Steps.Steps.Index())
        {
            var (own, isNow) = (PutObjectState.PutLumber + i, PutObjectState.PutLumber + i == step);
            (mark.Active.Active, mark.Inactive.Active) = (isNow, own < step);
            if (mark != ui.Steps.Person)
                mark.Sign.Color = isNow ? Palette.Paper : Palette.Quiet;
            mark.Root.SetActiveAnimation(isNow);
        }
    }

    /// <summary>Lets a player of this device place a piece.</summary>
    /// <param name="hasPlace">It has been at a good place.</param>
    /// <param name="reason">Why it may not stand where the hand is.</param>
    public void Show(PutObjectState step, bool hasPlace, TumbrixText? reason)
    {
        var control = ui.ObjectControl;
        if (shown != step)
        {
            if (shown == PutObjectState.None)
                began = GameTime.Time;
            (shown, lastCaution) = (step, 0);
            ShowStep(step);
            control.Root.Active = true;
            control.Back.Root.Active = step > PutObjectState.PutLumber;
        }
        control.Put.Root.Active = hasPlace;
        control.Put.Base.Paint(reason == null ? Palette.Blue : Palette.Quiet);
        control.Put.Root.SetActiveAnimation(hasPlace && reason == null);
        Tell(reason);
    }

    public void Hide()
    {
        if (ui.Root.IsDestroyed)
            return;
        (shown, told) = (PutObjectState.None, null);
        ui.ObjectControl.Root.Active = ui.Warning.Root.Active = false;
    }

    /// <summary>A reason, or else how it is done.</summary>
    private void Tell(TumbrixText? reason)
    {
        var saysHow = InputManager.Mode.CurrentValue != InputMode.Gamepad && GameTime.Time - began > SecondsToRead;
        TumbrixText? hint = saysHow ? TumbrixText.DescriptionTouchOperation : null;
        var sinceCaution = GameTime.Time - lastCaution;
        if (reason != null)
            lastCaution = GameTime.Time;
        if (told == (reason ?? hint) || (reason == null && sinceCaution < ReasonSeconds))
            return;
        var isNew = told == null || (reason != null && !ui.Warning.Icon.Active);
        told = reason ?? hint;
        if (told is not { } now)
        {
            ui.Warning.Root.Active = false;
            ui.Navi.Navi!.Show(isSelf: true).Detach();
            return;
        }
        ui.Navi.Hide();
        (ui.Warning.Text.Text, ui.Warning.Icon.Active) = (text.Get(now), reason != null);
        if (reason != null && sinceCaution > CautionSeconds)
            SoundHolder.Play(Se.TumbrixEditCaution);
        if (isNew)
            ui.Warning.Root.PopIn(PopSeconds, Ease.OutBack, Tween.Renew(ui.Warning), default).Detach();
    }
}
