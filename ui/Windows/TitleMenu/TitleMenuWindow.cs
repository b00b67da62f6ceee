namespace Ui.Window.TitleMenu;

/// <summary>A screen of the title menu that is a column of choices.</summary>
public abstract class TitleMenuWindow(ITitleModel model)
    : DisposableDisposer, IWindowView<TitleCommonUiElements, UiText>, IOutGameMenuView
{
    /// <summary>Room that is kept between the focused row and the edge of its list.</summary>
    private const float RowSpace = 30;

    private readonly Subject<IOutGameMenuOperation> operation = new();

    public virtual Observable<IOutGameMenuOperation> Operation => operation;

    public AnimationUiElements AnimationUiElements { get; private set; } = null!;

    public MenuEventReceiver MenuEventReceiver { get; private set; } = null!;

    protected ITitleModel Model { get; } = model;

    protected abstract UiText Title { get; }

    /// <summary>The choice that has the focus first.</summary>
    protected abstract int Start { get; }

    protected virtual bool Scrolls => false;

    public Task<IEventReceiver?> LoadAsync(IWindow window, TitleCommonUiElements ui, ICategoryTranslator<UiText> translator)
    {
        ui.Title.Text = translator.Get(Title);
        ui.Buttons.View.Enabled = Scrolls;
        using (var rows = ui.Buttons.Edit())
        {
            foreach (var (label, press) in Choices(translator))
            {
                rows.Add(row =>
                {
                    row.Button.Text = label;
                    row.Button.OnClickEvent(Model, Se.Submit, press);
                });
            }
        }
        var start = Math.Clamp(Start, 0, Math.Max(ui.Buttons.Count - 1, 0));
        ui.Buttons.ScrollTo(start, ListPlace.Middle);
        ui.Back.Set(UiControlInput.Cancel);
        SetUpBack(ui.Back, translator);
        var selector = new VerticalListSelector<TitleElementUiElements>(ui.Buttons, (start, 0), RowSpace);
        MenuEventReceiver = new MenuEventReceiver(Model, window, selector, ui.Back.Button);
        AnimationUiElements = AnimationUiElements.Create(ui.Title, ui.Back, ui.Buttons);
        return Task.FromResult<IEventReceiver?>(MenuEventReceiver);
    }

    protected abstract IEnumerable<(string Label, Func<Task> Press)> Choices(ICategoryTranslator<UiText> translator);

    protected virtual void SetUpBack(KeymapTextButtonUiElements back, ICategoryTranslator<UiText> translator)
    {
        back.Text = translator.Get(UiText.ButtonBack);
        back.OnClickEvent(Model, Se.Cancel, () => Answer(new PopOperation())).AddTo(this);
    }

    protected Task Answer(IOutGameMenuOperation answer)
    {
        operation.OnNext(answer);
        return Task.CompletedTask;
    }

    protected Task Open(IOutGameMenuState next) => Answer(new ChangeOperation(next));
}
