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
        ui.Question.Text = question;
        (ui.Yes.Text, ui.No.Text) = ("Yes, please", "Not today");
        ui.Yes.OnClickEvent(model, () => window.Close(model));
        ui.No.OnClickEvent(model, () => window.Close(model));
        var receiver = new MenuEventReceiver(model, window, new HorizontalSelector([ui.Yes.Button, ui.No.Button]), ui.No.Button);
        FocusRing.Follow(receiver).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);
    }
}

internal sealed class InviteUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Invite";

    public string Address => StaticAddress;

    public VelkText Question { get; private set; } = null!;

    public ActiveTextButtonUiElements Yes { get; private set; } = null!;

    public ActiveTextButtonUiElements No { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Question = mapper.Get<VelkText>("Question");
        Yes = mapper.Child<ActiveTextButtonUiElements>("Yes Button");
        No = mapper.Child<ActiveTextButtonUiElements>("No Button");
    }
}
