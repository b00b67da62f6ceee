/*
 * Switches a control's ring on when it is selected and off when the selection moves on, until the
 * returned subscription is disposed.
 */
using R3;
using Ui;
using VelkUi;

namespace Ludaro.Stage.Samples.Stack;

/// <summary>Shows the ring of the control that has the focus.</summary>
internal static class FocusRing
{
    public static IDisposable Follow(MenuEventReceiver receiver)
    {
        VelkSelectable? shown = null;
        return receiver.Selecting.Subscribe(control =>
        {
            Show(shown, false);
            Show(shown = control, true);
        });
    }

    /// <summary>
    /// Does nothing for null, as before the first selection, or for a control that no longer
    /// exists.
    /// </summary>
    private static void Show(VelkSelectable? control, bool show)
    {
        if (control is { Exists: true })
            new UiMapper(control.Object).Get("./Active").Active = show;
    }
}
