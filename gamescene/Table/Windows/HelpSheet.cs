namespace GameScene;

/// <summary>A sheet to be read over the table. A touch beside it closes it, and so does any button of a controller.</summary>
public abstract class HelpSheet<TUi, TText>(IModel model) : DisposableDisposer, IWindowView<TUi, TText>
    where TUi : IWindowUiElements
    where TText : struct, Enum
{
    private static readonly UiControlInput[] Keys =
        [UiControlInput.Submit, UiControlInput.Triangle, UiControlInput.Square, UiControlInput.Cancel, UiControlInput.Start];

    public Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<TText> text)
    {
        Fill(ui, text);
        var outside = window.Barrier!.SetupButton();
        outside.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(model, window, Keys.ToDictionary(key => key, _ => outside)));
    }

    protected abstract void Fill(TUi ui, ICategoryTranslator<TText> text);
}
