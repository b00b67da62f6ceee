namespace Ui.Window.TitleMenu;

/// <summary>A screen of the title menu that is a column of choices.</summary>
public abstract class ChoiceMenuWindow(ITitleModel model) : TitleMenuWindow<TitleCommonUiElements>(model)
{
    /// <summary>Room that is kept between the focused row and the edge of its list.</summary>
    private const float RowSpace = 30;

    protected abstract UiText Title { get; }

    /// <summary>The choice that has the focus first.</summary>
    protected abstract int Start { get; }

    protected virtual bool Scrolls => false;

    protected abstract IEnumerable<(string Label, Func<Task> Press)> Choices(ICategoryTranslator<UiText> translator);

    protected override (AnimationUiElements Moving, MenuEventReceiver Receiver) Load(
        IWindow window, TitleCommonUiElements ui, ICategoryTranslator<UiText> translator)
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
        SetUpBack(ui.Back, translator);
        var selector = new VerticalListSelector<TitleElementUiElements>(ui.Buttons, (start, 0), RowSpace);
        return (
            AnimationUiElements.Create(ui.Title, ui.Back, ui.Buttons), new MenuEventReceiver(Model, window, selector, ui.Back.Button));
    }
}
