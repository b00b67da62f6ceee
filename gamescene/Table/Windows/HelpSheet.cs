namespace GameScene;

/// <summary>A sheet to be read over the table. A touch anywhere closes it, and so does any button of a controller.</summary>
public abstract class HelpSheet<TUi, TText>(IModel model) : DisposableDisposer, IWindowView<TUi, TText>
    where TUi : IWindowUiElements
    where TText : struct, Enum
{
    private static readonly UiControlInput[] Keys =
        [UiControlInput.Submit, UiControlInput.Triangle, UiControlInput.Square, UiControlInput.Cancel, UiControlInput.Start];

    public Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<TText> text)
    {
        Fill(ui, text);

        // It can fill the screen, so touches go through the paper to what lies behind it.
        window.Root.Find("Sheet").Get<HitArea>()!.IsTarget = false;
        var behind = window.Barrier!.SetupButton();
        behind.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(model, window, Keys.ToDictionary(key => key, _ => behind)));
    }

    protected abstract void Fill(TUi ui, ICategoryTranslator<TText> text);
}
