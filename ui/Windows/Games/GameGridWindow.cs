/*
 * Builds a menu of game boxes below a sort button and leaves the surroundings and the effect of a
 * choice to subclasses. LoadAsync calls SetUp first, because the back control and the optional
 * lower button it returns go into each selector. A click on the sort button only changes the
 * order; the subscription to it then relabels the button, rearranges the grid and gives the
 * receiver a new selector.
 */
namespace Ui.Window;

/// <summary>All games at once, in an order that can be changed.</summary>
/// <param name="defaultTitle">Where the focus begins.</param>
public abstract class GameGridWindow(IModel model, GameTitle defaultTitle) : DisposableDisposer, IWindowView<GameListUiElements, UiText>
{
    /// <summary>
    /// Shared beyond this window, so the chosen order outlives it; only the subscriptions are
    /// disposed here.
    /// </summary>
    private readonly ReactiveProperty<GameListElements.Sort> order = GameListSortMemo.Shared.Sort;

    public Task<IEventReceiver?> LoadAsync(IWindow window, GameListUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var games = new GameListElements(ui.ItemPrefab);
        games.Setup();
        var receiver = new MenuEventReceiver(model, window);
        receiver.ShowCursor.Value = false;
        var (back, below) = SetUp(window, ui, translator, receiver, games);
        ui.Sort.OnClickEvent(model, Se.Submit, () => order.Value = GameListElements.GetNext(order.Value)).AddTo(this);
        foreach (var (title, item) in games.Items)
            item.Button.OnClickEvent(model, Se.Submit, () => Choose(title, window)).AddTo(this);
        var isFirst = true;
        // Runs at once with the current order, so the receiver has a selector before it is
        // returned.
        order.Subscribe(sort =>
        {
            ui.Sort.Text = translator.Get(
                UiText.LabelAndValue, translator.Get(UiText.WordSortTitle), translator.Get(GameListElements.GetText(sort)));
            var grid = games.Update(sort, isFirst ? defaultTitle : null);
            IVelkUi[] column = below == null ? [ui.Sort.Button, grid] : [ui.Sort.Button, grid, below.Button];
            // The focus begins in the grid (1). After a re-sort it begins at 0, the sort button
            // that was just pressed.
            receiver.Set(new VerticalSelector(column, isFirst ? 1 : 0, DirectionalSelectorOption.None), back);
            isFirst = false;
        }).AddTo(this);
        receiver.Selecting.Subscribe(control =>
        {
            ShowFocus(ui, games, control);
            if (below != null)
                below.Active = control == below.Button;
        }).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>Fills what stands around the boxes, and gives the way back and a button below the boxes, if there is one.</summary>
    protected abstract (VelkSelectable Back, ActiveTextButtonUiElements? Below) SetUp(
        IWindow window, GameListUiElements ui, ICategoryTranslator<UiText> translator, MenuEventReceiver receiver, GameListElements games);

    protected abstract Task Choose(GameTitle game, IWindow window);

    private static void ShowFocus(GameListUiElements ui, GameListElements games, VelkSelectable? control)
    {
        ui.Sort.Active = control == ui.Sort.Button;
        // Only the new focus is known, so all boxes are visited to switch the former one off; null
        // clears them all.
        foreach (var item in games.Items.Values)
        {
            var isFocused = control == item.Button;
            item.Active.Active = isFocused;
            item.Root.SetActiveAnimationMaxScale(1.15f);
            item.Root.SetActiveAnimation(isFocused);
        }
    }
}
