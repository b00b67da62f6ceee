/*
 * Connects settings to their buttons: left, right and the small arrows move to a neighbouring
 * choice, while a press on the button opens a window with the choices. Both public methods lead
 * into one Setup, whose local functions share the model, the receiver and the optional page. A
 * step and a pick in the window meet in Choose, which stores the index, redraws the label and
 * applies it. Clicks are bound when a button is published, so Setup may run before the window has
 * made its buttons.
 */
using R3;
using Ui.Text;

namespace Ui;

/// <summary>A window of settings, whose own buttons make room while a choice is open.</summary>
public interface IOptionsPage : IDisposer
{
    /// <summary>
    /// Awaited before the choices are opened, so the page's buttons are out of the way by then.
    /// </summary>
    Task HideButtons();

    /// <summary>
    /// Awaited once the choices have closed, and also when opening them failed, but not if the
    /// window is already destroyed.
    /// </summary>
    Task ShowButtons();
}

/// <summary>Settings on buttons: left and right step through the choices, a press shows them all.</summary>
public static class OptionSelector
{
    public static void SetupNormal(
        IDisposer disposer, IWindow window, IModel model, ICategoryTranslator<UiText> translator, MenuEventReceiver receiver,
        OptionButton[] buttons) => Setup(disposer, null, window, model, translator, receiver, buttons);

    public static void SetupInOption(
        IOptionsPage self, IWindow window, IModel model, ICategoryTranslator<UiText> translator, MenuEventReceiver receiver,
        OptionButton[] buttons) => Setup(self, self, window, model, translator, receiver, buttons);

    private static void Setup(
        IDisposer disposer, IOptionsPage? page, IWindow window, IModel model, ICategoryTranslator<UiText> translator,
        MenuEventReceiver receiver, OptionButton[] buttons)
    {
        receiver.CustomEvent[UiControlInput.Right] = _ => Step(1);
        receiver.CustomEvent[UiControlInput.Left] = _ => Step(-1);
        foreach (var option in buttons)
        {
            // Subscribing delivers the present value at once; it is null while the button doesn't
            // exist, and the binding then waits for a later value.
            option.Button.Subscribe(elements =>
            {
                if (elements == null)
                    return;
                option.UpdateText(translator);
                elements.Button.OnClickEvent(model, Se.Submit, () => Open(option)).AddTo(disposer);
                foreach (var arrow in elements.Button.Object.Children.Where(child => child.Name is "Less" or "More"))
                {
                    // A setting that can't be changed here shows no arrows, though left and right
                    // input still reaches Change and opens the reason.
                    arrow.Active = option.SpecialDialog == null;
                    BindArrow(option, elements.Button, arrow.Get<VelkButton>()!, arrow.Name == "Less" ? -1 : 1);
                }
            }).AddTo(disposer);
        }

        void BindArrow(OptionButton option, VelkButton button, VelkButton arrow, int delta)
        {
            // Change plays the sound itself, and only if EnableSe allows it.
            arrow.Silent = true;
            arrow.OnClickEvent(model, () => Change(option, button, delta).Detach()).AddTo(disposer);
        }

        UiEventType Step(int delta)
        {
            foreach (var option in buttons)
            {
                // Just the button that has the focus steps; the input counts as used even if none
                // matches.
                if (option.Button.CurrentValue?.Button is { IsActive: true } button && button == receiver.Selecting.CurrentValue)
                    Change(option, button, delta).Detach();
            }
            return UiEventType.Used;
        }

        async Task Change(OptionButton option, VelkButton button, int delta)
        {
            if (!model.IsOperable().CurrentValue || !button.Interactable || option.Options.Length == 0)
                return;
            if (option.EnableSe)
                SoundHolder.Play(Se.Submit);
            // CurrentInRange pulls a stale index back before the step: with 3 options and Current
            // at 7 it gives 2, so a step to the left asks for 1.
            if (option.SpecialDialog is { } reason)
                await IStandardWindows.Current.OpenMessage(model, DialogType.CloseOnly, reason);
            else
                await Choose(option, ZaboMath.Loop(option.CurrentInRange + delta, option.Options.Length));
        }

        async Task Open(OptionButton option)
        {
            if (option.SpecialDialog is { } reason)
            {
                await IStandardWindows.Current.OpenMessage(model, DialogType.CloseOnly, reason);
                return;
            }
            if (page != null)
                await page.HideButtons();
            // The page's buttons were hidden above, so they have to come back even when opening or
            // waiting throws.
            try
            {
                // Without a page the window gets a background of its own. Closing it without a
                // choice hands null to the callback, and nothing is applied.
                var choices = await IStandardWindows.Current.OpenChoices(
                    model, window.Layer, option.Title, option.Options, option.Current, option.EnableSe, background: page == null,
                    chosen => chosen is { } index ? Choose(option, index) : Task.CompletedTask);
                using (model.ReduceDisableInputs())
                    await choices.OnCloseAsync(window.Root.Lifetime);
            }
            finally
            {
                if (page != null && !window.Root.IsDestroyed)
                    await page.ShowButtons();
            }
        }

        // Current has to be set before UpdateText reads it; the label shows the new choice while
        // Apply is still running.
        Task Choose(OptionButton option, int index)
        {
            option.Current = index;
            option.UpdateText(translator);
            return option.Apply(index);
        }
    }
}
