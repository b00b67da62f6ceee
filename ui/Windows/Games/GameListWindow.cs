namespace Ui.Window;

/// <summary>All games at once, to choose one.</summary>
public sealed class GameListWindow : DisposableDisposer, IWindowView<GameListUiElements, UiText>
{
    private readonly IModel model;
    private readonly GameTitle defaultTitle;
    private readonly ReactiveProperty<GameListElements.Sort> sortMemo;

    public GameListWindow(IModel model, GameTitle defaultTitle)
    {
        (this.model, this.defaultTitle) = (model, defaultTitle);
        var memo = Static.Repository.LoadOrDefault(Tag<GameListSortMemo>.Type) ?? new GameListSortMemo();
        Static.Repository.Save(memo);
        sortMemo = memo.Sort;
    }

    /// <summary>None until a game was chosen.</summary>
    public GameTitle? Result { get; private set; }

    public Task<IEventReceiver?> LoadAsync(IWindow window, GameListUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var games = new GameListElements(ui.ItemPrefab);
        games.Setup();
        ui.MultipleSelect.Root.Active = false;
        ui.WindowBase.RaycastTarget = true;
        var outside = window.Barrier!.SetupButton();
        outside.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        var receiver = new MenuEventReceiver(
            model, window, new NullSelector(), outside, new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Square] = outside });
        receiver.ShowCursor.Value = false;
        ui.Sort.OnClickEvent(model, Se.Submit, () => sortMemo.Value = GameListElements.GetNext(sortMemo.Value)).AddTo(this);
        foreach (var (title, item) in games.Items)
        {
            item.Button.OnClickEvent(model, Se.Submit, () =>
            {
                Result = title;
                return window.Close(model);
            }).AddTo(this);
        }
        var isFirst = true;
        sortMemo.Subscribe(sort =>
        {
            ui.Sort.Text = translator.Get(
                UiText.LabelAndValue, translator.Get(UiText.WordSortTitle), translator.Get(GameListElements.GetText(sort)));
            var grid = games.Update(sort, isFirst ? defaultTitle : null);
            receiver.Set(new VerticalSelector([ui.Sort.Button, grid], isFirst ? 1 : 0, DirectionalSelectorOption.None), outside);
            isFirst = false;
        }).AddTo(this);
        receiver.Selecting.Subscribe(control => ShowFocus(ui, games, control)).AddTo(this);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    private static void ShowFocus(GameListUiElements ui, GameListElements games, VelkSelectable? control)
    {
        ui.Sort.Active = control == ui.Sort.Button;
        foreach (var item in games.Items.Values)
        {
            var isFocused = control == item.Button;
            item.Active.Active = isFocused;
            item.Root.SetActiveAnimationMaxScale(1.15f);
            item.Root.SetActiveAnimation(isFocused);
        }
    }
}
