/*
 * Shows one box closely, with GameTitleInfo as the state that everything follows. The buttons only
 * write Info; the subscriptions made in LoadAsync answer to it: Show adapts the controls,
 * WatchReader times the reading, and Front closes the window. The state lives in selectingGame,
 * which is passed in, so its other subscribers see each step as well. Medals and website are set
 * up once, for the title chosen at loading.
 */
using Master;
using Master.Definition;
using PlatformEvent;

namespace Ui.Window;

/// <summary>A game's box seen close: from the front, from the back, and near enough to read it. The box itself belongs to the shelf.</summary>
public sealed class BoxViewWindow(
    IModel model, ReactiveProperty<(GameTitle Title, GameTitleInfo Info)> selectingGame, ReactiveProperty<float> zoomViewOffset)
    : DisposableDisposer, IWindowView<BoxViewUiElements, UiText>
{
    /// <summary>
    /// How long BackZoom has to last before WatchReader unlocks the medal.
    /// </summary>
    private const float SecondsOfAReader = 20;

    private static readonly AchievementId Reader = new("Special1");

    private BoxViewUiElements ui = null!;
    /// <summary>
    /// Set once the medal has been unlocked from this window, so that zooming in again starts no
    /// further wait. Each new window begins with false.
    /// </summary>
    private bool isReaderKnown;

    /// <summary>
    /// The value is a tuple, so it is replaced as a whole: the title is kept, and the assignment is
    /// what tells the subscribers.
    /// </summary>
    private GameTitleInfo Info
    {
        get => selectingGame.Value.Info;
        set => selectingGame.Value = (selectingGame.Value.Title, value);
    }

    public Task<IEventReceiver?> LoadAsync(IWindow window, BoxViewUiElements elements, ICategoryTranslator<UiText> translator)
    {
        ui = elements;
        // Has to come before the subscriptions. They receive the current value at once, and a
        // Front still standing there would close the window while it loads.
        Info = GameTitleInfo.FrontWithMedal;
        // A change of the title alone, with the same Info, passes nothing on.
        var info = selectingGame.Select(game => game.Info).DistinctUntilChanged();
        info.SubscribeToTask(WatchReader).AddTo(this);
        // Take(1) lets the window close only once, even if Info comes to Front again.
        info.Where(now => now == GameTitleInfo.Front).Take(1).Subscribe(_ => window.Close(model).Detach()).AddTo(this);
        AddMedals(translator);
        SetUpZoom();
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        // Doesn't close the window itself: it sets Front, and the subscription above closes. A
        // Front set from elsewhere through selectingGame thus ends the window the same way.
        ui.Back.OnClickEvent(model, Se.None, () => Info = GameTitleInfo.Front).AddTo(this);
        SetUpWebsite(translator);
        var viewer = AddViewer();
        // The current value arrives at once, so this first call also gives the controls their
        // starting look.
        info.Subscribe(now => Show(now, viewer)).AddTo(this);
        var buttons = new Dictionary<UiControlInput, VelkButton>
        {
            [UiControlInput.R3] = ui.Back.Button,
            [UiControlInput.Square] = ui.OpenWeb.Button,
            [UiControlInput.L1] = ui.ZoomOut,
            [UiControlInput.R1] = ui.ZoomIn,
        };
        return Task.FromResult<IEventReceiver?>(new MenuEventReceiver(model, window, new NullSelector(), ui.Back.Button, buttons));
    }

    /// <summary>There is a hidden medal for those who read the whole back.</summary>
    private async Task WatchReader(GameTitleInfo info, CancellationToken token)
    {
        if (info != GameTitleInfo.BackZoom || isReaderKnown)
            return;
        // The flag and the unlocking come after the wait, so a wait that the token ends early
        // leaves the medal to be won another time.
        await Frame.Delay(SecondsOfAReader, token);
        isReaderKnown = true;
        Achievements.Unlock([Reader]);
        Achievements.Commit();
    }

    /// <summary>
    /// Creates one entry for each achievement of the title, won or not. Without saved achievements
    /// the default set is used.
    /// </summary>
    private void AddMedals(ICategoryTranslator<UiText> translator)
    {
        var won = Static.Repository.LoadOrDefault(Tag<UnlockedAchievements>.Type, () => UnlockedAchievements.Default).Unlocked;
        var names = new GameAchievementTranslator(translator);
        using var medals = ui.Medals.Edit();
        foreach (var achievement in GameAchievementExtensions.GameAchievementsMap[selectingGame.Value.Title])
        {
            var (medal, isWon) = (medals.Create(), won.Contains(achievement));
            medal.Title.Text = names.GetName(achievement);
            medal.Description.Text = names.GetDescription(achievement, allowNewLine: true);
            // Titles and descriptions of medals not yet won stay readable, but fainter.
            medal.Title.Color = medal.Description.Color = Color.White.WithAlpha(isWon ? 1 : 0.7f);
            (medal.Owned.Active, medal.NotOwned.Active) = (isWon, !isWon);
            medal.OwnedIcon.Picture = isWon ? AchievementIcon.Get(achievement) : null;
        }
    }

    private void SetUpZoom()
    {
        ui.ZoomOutKeymap.Set(UiControlInput.L1);
        ui.ZoomInKeymap.Set(UiControlInput.R1);
        // Negative padding widens the area that can be hit. Each button grows by 10 on three sides
        // and by 3 on the fourth, which is a different side for the two.
        ui.ZoomOut.RaycastPadding = new(-10, -3, -10, -10);
        ui.ZoomIn.RaycastPadding = new(-10, -10, -10, -3);
        // One step back at a time: BackZoom, BackWithMedal, FrontWithMedal. There it stays, so
        // zooming out never reaches Front and never closes the window.
        ui.ZoomOut.OnClickEvent(model, Se.None, () => Info = Info switch
        {
            GameTitleInfo.BackZoom => GameTitleInfo.BackWithMedal,
            GameTitleInfo.BackWithMedal => GameTitleInfo.FrontWithMedal,
            var same => same,
        }).AddTo(this);
        // The same steps the other way, ending at BackZoom. Writing an unchanged state has no
        // effect on the subscribers to info, as repeated values are filtered out.
        ui.ZoomIn.OnClickEvent(model, Se.None, () => Info = Info switch
        {
            GameTitleInfo.FrontWithMedal => GameTitleInfo.BackWithMedal,
            GameTitleInfo.BackWithMedal => GameTitleInfo.BackZoom,
            var same => same,
        }).AddTo(this);
    }

    private void SetUpWebsite(ICategoryTranslator<UiText> translator)
    {
        // Null where the platform doesn't open addresses freely, or where the title has none for
        // this language. Button and key picture then both disappear, and no click is set up.
        var address = PlatformUtil.FreeOpenUrl(PlatformUtil.GetPlatform())
            ? MainMaster.Find(selectingGame.Value.Title).GetWebsiteUrl(LanguageMemo.Language)
            : null;
        ui.OpenWeb.SetActive(address != null);
        ui.OpenWebKeymap.SetActive(address != null);
        if (address == null)
            return;
        ui.OpenWeb.Text = translator.Get(UiText.ButtonOfficialWebsite);
        ui.OpenWebKeymap.Set(UiControlInput.Square);
        ui.OpenWeb.OnClickEvent(model, Se.Submit, () => OpenWebsite(address)).AddTo(this);
    }

    private async Task OpenWebsite(string address)
    {
        var dialog = await MessageDialogWindow.Open(model, DialogType.YesNo, MessageDialogText.ConfirmOfficialWebsite);
        DialogResult answer;
        using (model.ReduceDisableInputs())
            answer = await dialog.View.Result;
        // The dialog is closed before the page opens, and an answer other than Ok opens nothing.
        await dialog.OnCloseAsync();
        if (answer == DialogResult.Ok)
            WebsiteSettings.Open(address);
    }

    /// <summary>Lies behind all controls.</summary>
    private BoxViewer AddViewer()
    {
        var cover = new SceneObject("DragCover", ui.Root, ui: true);
        cover.Rect.Fill();
        // Behind the buttons, so that they are hit first and the cover gets only what misses them.
        cover.Transform.MoveToBack();
        var viewer = cover.Add(new BoxViewer { ZoomViewOffset = zoomViewOffset });
        viewer.Up.Subscribe(_ => ui.Back.Button.Select()).AddTo(this);
        return viewer;
    }

    /// <summary>
    /// Sets everything from the state alone, so it can be called in any order of states. In
    /// BackZoom, for example, zooming in is off, zooming out and dragging are on, and the medals
    /// are hidden.
    /// </summary>
    private void Show(GameTitleInfo info, BoxViewer viewer)
    {
        Set(ui.ZoomIn, ui.ZoomInRoot, info is GameTitleInfo.FrontWithMedal or GameTitleInfo.BackWithMedal);
        Set(ui.ZoomOut, ui.ZoomOutRoot, info is GameTitleInfo.BackWithMedal or GameTitleInfo.BackZoom);
        viewer.EnableDrag = info == GameTitleInfo.BackZoom;
        ui.MedalsRoot.Active = info is GameTitleInfo.FrontWithMedal or GameTitleInfo.BackWithMedal;

        static void Set(VelkButton button, UiGroup root, bool usable)
        {
            button.Interactable = usable;
            root.Alpha = usable ? 1 : 0.5f;
            // An unusable button is no target either, so a drag that begins on it can reach the
            // cover behind.
            button.Object.Get<Graphic>()!.IsTarget = usable;
        }
    }
}
