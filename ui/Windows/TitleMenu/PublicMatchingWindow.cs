/*
 * Offers a public game of the title that is in front on the shelf, with its manual, a choice of
 * several games and further ways to play. Load wires the buttons, which read the selected game
 * when they are pressed. Windows opened from here go through Open, which records them in above;
 * that value drives the zoom of the background and lets Dispose close them. Join is static, so
 * that a request for any set of games passes the same checks before it reaches the operation
 * subject.
 */
namespace Ui.Window.TitleMenu;

/// <summary>Beside the shelf of games: playing the one in front with anyone.</summary>
public sealed class PublicMatchingWindow(
    ITitleModel model, ReadOnlyReactiveProperty<GameTitle> selectingGame, ReadOnlyReactiveProperty<GameTitleInfo> selectingInfo)
    : TitleMenuWindow<PublicMatchingUiElements>(model)
{
    /// <summary>
    /// The window that was opened from this menu, or null while there is none.
    /// </summary>
    private readonly ReactiveProperty<IWindow?> above = new();

    /// <summary>Asks for a table of one of the games. The first time it explains what will happen.</summary>
    public static async Task Join(ITitleModel model, Subject<IOutGameMenuOperation> operation, GameTitle[] gameTitles)
    {
        // An empty selection ends with a message, and no operation is sent.
        if (gameTitles.Length == 0)
        {
            await MenuDialog.Ask(model, DialogType.CloseOnly, MessageDialogText.ErrorSelectGame);
            return;
        }
        // The memo is saved only after the player agrees, so whoever cancels gets the explanation
        // again next time. Storage is volatile, which brings it back after a restart as well.
        if (!Static.Repository.Exists(Tag<PublicMatchingMemoShown>.Type))
        {
            if (!await MenuDialog.Ask(model, DialogType.OkCancel, MessageDialogText.HelpAutoJoin))
                return;
            Static.Repository.Save(new PublicMatchingMemoShown());
        }
        operation.OnNext(new MatchingPublicRoomOperation(gameTitles));
    }

    public override void Dispose()
    {
        // The window above doesn't belong to this one and would otherwise stay open without its
        // menu.
        above.Value?.CloseImmediate();
        base.Dispose();
    }

    protected override (AnimationUiElements Moving, MenuEventReceiver Receiver) Load(
        IWindow window, PublicMatchingUiElements ui, ICategoryTranslator<UiText> translator)
    {
        var group = window.Root.GetOrAdd<UiGroup>();
        // While a window is above, BackZoom takes the place of the game's own info. Another game
        // selected meanwhile gives BackZoom again, and DistinctUntilChanged keeps that from
        // starting the animation anew.
        selectingInfo.CombineLatest(above, (info, above) => above == null ? info : GameTitleInfo.BackZoom).DistinctUntilChanged()
            .SubscribeToTask(group.OpenBoxDetailUiAnimation).AddTo(this);
        selectingGame.Subscribe(game => ui.Title.Text = translator.GetTranslator<GameTitle>().Get(game)).AddTo(this);
        (ui.Join.Text, ui.Join.BaseColor) = (translator.Get(UiText.ButtonLudaro), ColorPalette.ActiveButton);
        // The array holds one game, the one selected at the moment of the press.
        ui.Join.OnClickEvent(Model, Se.Submit, () => Join(Model, Answers, [selectingGame.CurrentValue])).AddTo(this);
        ui.HowToPlay.Text = translator.Get(UiText.MenuHowToPlay);
        ui.HowToPlay.OnClickEvent(Model, Se.Submit, () => Open(new ManualWindow(Model, selectingGame.CurrentValue, forDebug: false)))
            .AddTo(this);
        // The window for several games gets Answers itself, so its request doesn't have to come
        // back through this menu.
        ui.MultipleSelect.Text = translator.Get(UiText.ButtonMultipleGameSelect);
        ui.MultipleSelect.OnClickEvent(Model, Se.Submit, () =>
            Open(new GameMultipleSelectWindow(Model, selectingGame.CurrentValue, Answers))).AddTo(this);
        ui.AdvancedMenuKeymap.Set(UiControlInput.Triangle);
        // Negative padding makes the area that can be touched larger than the button by 10 on each
        // side.
        ui.AdvancedMenu.RaycastPadding = new(-10);
        ui.AdvancedMenu.OnClickEvent(Model, Se.Submit, () =>
            Open(new OnlinePublicMenuWindow(Model, Answers, selectingGame.CurrentValue))).AddTo(this);
        SetUpBack(ui.Back, translator);
        return (
            new AnimationUiElements([ui.Title.Root, ui.Join.Root, ui.HowToPlay.Root, ui.Line, ui.MultipleSelect.Root, ui.Back.Root]),
            new MenuEventReceiver(
                Model, window, new VerticalSelector([ui.Join.Button, ui.HowToPlay.Button, ui.MultipleSelect.Button]), ui.Back.Button,
                new Dictionary<UiControlInput, VelkButton> { [UiControlInput.Triangle] = ui.AdvancedMenu }));
    }

    /// <summary>Makes room for another window, as for a box that is looked at closely.</summary>
    private async Task Open<TView>(TView view)
        where TView : IWindowView
    {
        var window = await Model.OpenWhenPossible(view, WindowLayer.Options);
        // Set before the wait for closing starts. The other way round, a window that is already
        // closed could be recorded after its null and keep the zoom.
        above.Value = window;
        // Detached, so that the press ends as soon as the window is open and doesn't last until it
        // closes.
        ComeBackAfter().Detach();

        async Task ComeBackAfter()
        {
            await window.OnCloseAsync();
            // Lets the zoom return to the info of the game that is selected by then.
            above.Value = null;
        }
    }
}

/// <summary>There once the player knows how a table is found, until the program ends.</summary>
public sealed record PublicMatchingMemoShown : IStorable<PublicMatchingMemoShown, VolatileStorage>;
