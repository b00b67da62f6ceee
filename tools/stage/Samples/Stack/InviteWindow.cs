/*
 * Puts a question with two answers on the screen and closes on either. The caller can wait for the
 * close, as GuestsWindow.Invite does; which answer was given isn't passed on.
 */
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkCore;
using VelkUi;

namespace Ludaro.Stage.Samples.Stack;

/// <summary>Asks before anybody is invited.</summary>
internal sealed class InviteWindow(IModel model, string question) : DisposableDisposer, IWindowView<InviteUiElements, UiText>
{
    public Task<IEventReceiver?> LoadAsync(IWindow window, InviteUiElements ui, ICategoryTranslator<UiText> translator)
    {
        // Shown as it comes, so the caller has to make literal what isn't meant as markup.
        ui.Question.Text = question;
        (ui.Yes.Text, ui.No.Text) = ("Yes, please", "Not today");
        ui.Yes.OnClickEvent(model, () => window.Close(model));
        ui.No.OnClickEvent(model, () => window.Close(model));
        // The No button is also given by itself, in the place where GuestsWindow gives its Close
        // button.
        var receiver = new MenuEventReceiver(model, window, new HorizontalSelector([ui.Yes.Button, ui.No.Button]), ui.No.Button);
        FocusRing.Follow(receiver).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);
    }
}

internal sealed class InviteUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Invite";

    public VelkText Question { get; } = mapper.Get<VelkText>("Question");

    public ActiveTextButtonUiElements Yes { get; } = mapper.Child<ActiveTextButtonUiElements>("Yes Button");

    public ActiveTextButtonUiElements No { get; } = mapper.Child<ActiveTextButtonUiElements>("No Button");
}
