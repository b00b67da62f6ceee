namespace Ui.Window;

/// <summary>
/// A page of the options. Its title, the entries of its list and its way back come in from the right, and leave there while another
/// page is open.
/// </summary>
public abstract class OptionsWindowBase(IModel model)
    : DisposableDisposer, IWindowView<OptionsUiElements, UiText>, IWindowCustomAnimation, IOptionsPage
{
    /// <summary>Room that is kept between the focused row and the edge of its list.</summary>
    private const float RowSpace = 30;

    private MenuMovement movement = null!;
    private OptionsUiElements ui = null!;
    private bool isAway;

    /// <summary>Which list of the layout a page fills.</summary>
    public enum ListType
    {
        Element,
        Icon,
        Color,
        Player,
    }

    public abstract ListType OptionListType { get; }

    protected IModel Model { get; } = model;

    private AnimationUiElements AnimationUiElements => OptionListType switch
    {
        ListType.Element => AnimationUiElements.Create(ui.Title, ui.Back, ui.ElementList),
        ListType.Icon or ListType.Color => AnimationUiElements.Create(ui.Title, ui.Back, ui.IconList),
        ListType.Player => AnimationUiElements.Create(ui.Title, ui.Back, ui.PlayerList),
        var unknown => throw new ArgumentException($"Unknown {unknown}"),
    };

    public async Task<IEventReceiver?> LoadAsync(IWindow window, OptionsUiElements elements, ICategoryTranslator<UiText> translator)
    {
        ui = elements;
        ui.Base.Active = false;
        ui.Note.SetActive(false);
        ui.BottomNote.SetActive(false);
        ui.ElementListRoot.Active = OptionListType == ListType.Element;
        ui.IconListRoot.Active = OptionListType == ListType.Icon;
        ui.ColorListRoot.Active = OptionListType == ListType.Color;
        ui.PlayerListRoot.Active = OptionListType == ListType.Player;
        var receiver = await DoLoadAsync(window, ui, translator);
        CommonUiAnimation.ResetButtons(AnimationUiElements);
        movement = new MenuMovement(Model, () => AnimationUiElements);
        return receiver;
    }

    /// <summary>A page with a sheet of its own lets it come first and go last.</summary>
    public virtual Task OpenAnimation(SceneObject root)
    {
        if (!ui.Base.Active)
            return ShowButtons();
        var color = ui.BaseImage.Color;
        ui.BaseImage.Color = color.WithAlpha(0);
        return Task.WhenAll(ui.BaseImage.TintTo(color, 0.2f, Ease.OutQuart, root.Lifetime), ShowButtons());
    }

    public virtual async Task CloseAnimation(SceneObject root)
    {
        await HideButtons();
        if (!ui.Base.Active)
            return;
        using var operable = Model.ReduceDisableInputs();
        await ui.BaseImage.TintTo(ui.BaseImage.Color.WithAlpha(0), 0.3f, Ease.OutQuart, root.Lifetime);
    }

    public Task ShowButtons()
    {
        isAway = false;
        ui.ElementListRoot.GetOrAdd<UiGroup>().Alpha = 1;
        return movement.Show();
    }

    /// <summary>A window that grows meanwhile brings more rows in sight, which nobody shall see.</summary>
    public async Task HideButtons()
    {
        isAway = true;
        await movement.Hide();
        if (isAway && !ui.ElementListRoot.IsDestroyed)
            ui.ElementListRoot.GetOrAdd<UiGroup>().Alpha = 0;
    }

    /// <summary>Fills the page.</summary>
    protected abstract Task<IEventReceiver?> DoLoadAsync(
        IWindow window, OptionsUiElements ui, ICategoryTranslator<UiText> translator);

    /// <summary>Makes room for another page, and comes back when that one has closed, or when it fails to open.</summary>
    protected async Task Open<T>(IWindow window, T page)
        where T : OptionsWindowBase
    {
        try
        {
            await HideButtons();
            await Utils.Open(Model, window, page, selfIsToplevel: true);
        }
        finally
        {
            if (!window.Root.IsDestroyed)
                await ShowButtons();
        }
    }

    /// <summary>Asks a question about something while this page waits.</summary>
    protected Task<bool> Ask(MessageDialogText question, string about) => MenuDialog.Ask(Model, DialogType.YesNo, question, about);

    /// <summary>Sets the title and the way back, which closes the page when what comes before is done.</summary>
    protected void SetFrame(IWindow window, ICategoryTranslator<UiText> translator, string title, Func<Task>? beforeClose = null)
    {
        ui.Title.Text = title;
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(Model, Se.Cancel, async () =>
        {
            if (beforeClose != null)
                await beforeClose();
            await window.Close(Model);
        }).AddTo(this);
    }

    /// <summary>How controllers move through the page's list.</summary>
    protected MenuEventReceiver CreateReceiver<T>(IWindow window, UiList<T> list, int start = 0)
        where T : class, IMappedObject =>
        new(Model, window, new VerticalListSelector<T>(list, (start, 0), RowSpace), ui.Back.Button);
}
