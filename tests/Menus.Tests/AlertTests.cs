/*
 * Follows alerts through their short life: they fade out by themselves, let clicks through to what
 * is below, give way to a newer alert and leave the keys to the dialog under them. Time runs only
 * through the program's Pass and Frames, so the tests can look at exact moments, and Shown gives
 * the one window open then.
 */
namespace Ludaro.Menus.Tests;

public sealed class AlertTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly TestModel model = new();

    public void Dispose() => program.Dispose();

    [Fact]
    public void AnAlertComesAndGoesAndIsInNobodysWay()
    {
        var clicks = 0;
        var below = program.Box("Below", 0, -149, 900, 42);
        below.Transform.MoveToBack();
        below.Add<HitArea>();
        program.Do(() => below.SetupButton().OnClickEvent(model, () => clicks++));
        program.Do(() => AlertWindow.Open(model, AlertText.ChatLimit));
        program.Pass(0.5);
        Assert.Equal(1, Shown().Root.Get<UiGroup>()!.Alpha);
        program.Click(below);
        Assert.Equal(1, clicks);
        Assert.True(program.Do(() => WindowManager.Instance.AllowTouchObject(model)));
        program.Pass(1.9);
        // About 2.4 seconds after opening the alert is fading, and 0.2 later it is gone.
        Assert.InRange(Shown().Root.Get<UiGroup>()!.Alpha, 0, 0.9f);
        program.Pass(0.2);
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
    }

    [Fact]
    public void ANewAlertTakesThePlaceOfTheLastOne()
    {
        program.Do(() => AlertWindow.Open(model, AlertText.ChatLimit));
        program.Do(() => AlertWindow.Open(model, AlertText.ChatLimit));
        program.Pass(2);
        var first = Shown();
        program.Do(() => AlertWindow.Open(model, AlertText.OptionsEditName));
        // Four seconds after the first alert the new one must still be there, so it has its full
        // time and not the rest of the first one's.
        program.Pass(2);
        Assert.True(first.Root.IsDestroyed);
        var text = ShippedTexts.English.GetTranslator<AlertText>().Get(AlertText.OptionsEditName);
        Assert.Equal(text, Shown().Root.Find<VelkText>("Text").Text);
        program.Pass(1);
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
    }

    [Fact]
    public void NoKeyIsLostWhenAnAlertGoes()
    {
        var dialog = program.Await(() => MessageDialogWindow.Open(model, DialogType.YesNo, MessageDialogText.ConfirmQuitGame));
        program.Do(() => AlertWindow.Open(model, AlertText.ChatLimit));
        program.Pass(1);
        // The key must come in the very frames after the alert has gone, so the loop stops as soon
        // as only the dialog is left.
        while (WindowManager.Instance.Windows.CurrentValue.Length > 1)
            program.Frames();
        var result = dialog.View.Result;
        program.Press(UiControlInput.Submit);
        Assert.True(result.IsCompleted);
    }

    /// <summary>
    /// Fails unless exactly one window is open, so it also proves that alerts do not pile up.
    /// </summary>
    private static IWindow Shown() => Assert.Single(WindowManager.Instance.Windows.CurrentValue).Window;
}
