namespace Ui.Window.TitleMenu;

/// <summary>A screen of the title menu: it only says what the players want.</summary>
public abstract class TitleMenuWindow<TUi>(ITitleModel model) : DisposableDisposer, IWindowView<TUi, UiText>, IOutGameMenuView
    where TUi : IWindowUiElements
{
    public virtual Observable<IOutGameMenuOperation> Operation => Answers;

    public AnimationUiElements AnimationUiElements { get; private set; } = null!;

    public MenuEventReceiver MenuEventReceiver { get; private set; } = null!;

    protected ITitleModel Model { get; } = model;

    /// <summary>For windows that answer in this one's place.</summary>
    protected Subject<IOutGameMenuOperation> Answers { get; } = new();

    public Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<UiText> translator)
    {
        (AnimationUiElements, MenuEventReceiver) = Load(window, ui, translator);
        return Task.FromResult<IEventReceiver?>(MenuEventReceiver);
    }

    /// <summary>Fills the screen, and gives what comes and goes with it and how controllers move through it.</summary>
    protected abstract (AnimationUiElements Moving, MenuEventReceiver Receiver) Load(
        IWindow window, TUi ui, ICategoryTranslator<UiText> translator);

    protected virtual void SetUpBack(KeymapTextButtonUiElements back, ICategoryTranslator<UiText> translator)
    {
        back.Text = translator.Get(UiText.ButtonBack);
        back.Set(UiControlInput.Cancel);
        back.OnClickEvent(Model, Se.Cancel, () => Answer(new PopOperation())).AddTo(this);
    }

    protected Task Answer(IOutGameMenuOperation answer)
    {
        Answers.OnNext(answer);
        return Task.CompletedTask;
    }

    protected Task Open(IOutGameMenuState next) => Answer(new ChangeOperation(next));
}
