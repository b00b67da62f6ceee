/*
 * Shows the details of the game that is selected on the shelf and keeps them up to date. LoadAsync
 * fills the fields and then sets up the subscriptions, which react to the shared selection, the
 * stored achievements and the input mode. ShowGame writes the texts and moves the icons,
 * FollowMedals rebuilds the medals, and FollowWidth watches the screen in a loop. The switches
 * EnableInfo, EnableByChat and EnableSelect are set from outside and decide which controls can be
 * seen.
 */
using System.Numerics;
using Master;

namespace Ui.Window;

/// <summary>Whether players may go along the shelf of games.</summary>
public enum ScrollbarState
{
    /// <summary>
    /// Arrows, list button and icons can be used, as long as EnableByChat is on.
    /// </summary>
    Selectable,
    /// <summary>
    /// The icons stay visible, centred and without reacting to presses; arrows and list button are
    /// gone.
    /// </summary>
    Unselectable,
    /// <summary>
    /// The icons disappear as well.
    /// </summary>
    Hide,
}

/// <summary>
/// Lies over the shelf of games: arrows, all games as icons, what the chosen one asks of its players, and its medals. It changes only the
/// selection that it shares with the shelf.
/// </summary>
public sealed partial class GameSelectWindow(
    IModel model, ReactiveProperty<(GameTitle Title, GameTitleInfo Info)> selectingGame, Observable<FlickDirection> flick,
    Observable<Vector2> up, ReactiveProperty<float> zoomBoxViewOffset)
    : DisposableDisposer, IWindowView<GameSelectUiElements, UiText>, INoBarrier
{
    /// <summary>
    /// Null until LoadAsync has run, as are the icons; PrevRoot, NextRoot and GameIcons throw if
    /// read earlier.
    /// </summary>
    private GameSelectUiElements ui = null!;
    private ICategoryTranslator<UiText> texts = null!;
    private GameIconRow icons = null!;
    /// <summary>
    /// Lets the first game appear without the animation; ShowGame clears it afterwards.
    /// </summary>
    private SkipToken skip = SkipToken.Always;

    public ReactiveProperty<bool> EnableInfo { get; } = new(true);

    /// <summary>Off while the lobby shows another window over the shelf.</summary>
    public ReactiveProperty<bool> EnableByChat { get; } = new(true);

    public ReactiveProperty<ScrollbarState> EnableSelect { get; } = new(ScrollbarState.Selectable);

    /// <summary>The chosen box belongs between these.</summary>
    public RectTransform PrevRoot => ui.Prev.LayoutRect;

    public RectTransform NextRoot => ui.Next.LayoutRect;

    /// <summary>
    /// Filled in LoadAsync with one copy of the badge per game.
    /// </summary>
    public Dictionary<GameTitle, NewGameBadgeUiElements> NewBadge { get; } = [];

    public IReadOnlyDictionary<GameTitle, GameIconUiElements> GameIcons => icons.ByTitle;

    public Task<IEventReceiver?> LoadAsync(IWindow window, GameSelectUiElements elements, ICategoryTranslator<UiText> translator)
    {
        (ui, texts, icons) = (elements, translator, new GameIconRow(elements.GameIcons));
        // Only a change of the side shown passes; going from one front to another starts nothing
        // here.
        selectingGame.Select(game => game.Info).DistinctUntilChanged()
            .SubscribeToTask(window.Root.GetOrAdd<UiGroup>().OpenBoxDetailUiAnimation).AddTo(this);
        ui.TableBadge.Root.Active = false;
        foreach (var game in MainMaster.GameAll)
        {
            var badge = ui.NewBadge.Duplicate();
            badge.Text.Text = texts.Get(UiText.BadgeNew);
            NewBadge.Add(game.Title, badge);
        }
        ShowKeys();
        selectingGame.SubscribeToTask(ShowGame).AddTo(this);
        FollowMedals();
        FollowWidth(window.Root.Lifetime).Detach();
        // Needs the row of icons laid out by the first ShowGame, and has to precede Bind, which
        // may move that row to the middle.
        Place();
        Bind(window);
        return Task.FromResult<IEventReceiver?>(new GameSelectEventReceiver(model, ui));
    }

    private void ShowKeys()
    {
        ui.Prev.ControllerKeymap.Set(UiControlInput.L1);
        ui.Next.ControllerKeymap.Set(UiControlInput.R1);
        ui.Info.Set(UiControlInput.R3);
        ui.GameListIcon.Keymap.Set(UiControlInput.Square);
        InputManager.ModeKeymap.Subscribe(mode =>
        {
            // Anything but the pointer counts as a controller, so exactly one of the two looks is
            // active.
            var byTouch = mode == InputModeKeymap.Pointer;
            ui.Prev.TouchRoot.Active = ui.Next.TouchRoot.Active = ui.GameListIcon.ButtonTouchRoot.Active = byTouch;
            ui.Prev.ControllerRoot.Active = ui.Next.ControllerRoot.Active = ui.GameListIcon.ButtonControllerRoot.Active = !byTouch;
        }).AddTo(this);
    }

    private async Task ShowGame((GameTitle Title, GameTitleInfo Info) selected, CancellationToken token)
    {
        var game = MainMaster.Find(selected.Title);
        ui.GameTitleInfo.Set(texts, game);
        ui.Designer.Text = texts.Get(UiText.WordDesignedBy, string.Join(" & ", game.Designer));
        await icons.Show(selected.Title, token, skip);
        // Reached only when the icons have been shown without an exception.
        skip = default;
    }

    private void FollowMedals() => selectingGame.Select(game => game.Title).DistinctUntilChanged()
        .CombineLatest(Static.Repository.GetObservable(Tag<UnlockedAchievements>.Type), (title, stored) => (title, stored.Value))
        .Subscribe(shown =>
        {
            // Nothing stored yet counts as the default set.
            var won = (shown.Value ?? UnlockedAchievements.Default).Unlocked;
            using var medals = ui.Medals.Edit();
            // A game without an entry in the map would throw here, even if it has no achievements.
            foreach (var achievement in GameAchievementExtensions.GameAchievementsMap[shown.title])
            {
                var medal = medals.Create();
                medal.Owned.SetActive(won.Contains(achievement));
                medal.NotOwned.SetActive(!won.Contains(achievement));
            }
        })
        .AddTo(this);

    /// <summary>On a narrow screen the boxes are larger beside the controls, which stand further out.</summary>
    private async Task FollowWidth(CancellationToken token)
    {
        for (var (before, now) = (0f, 0f); ; before = now)
        {
            // An aspect rate of 0.75 gives 5, and 0.6 gives 8.
            now = 20 * (1 - ScreenUtility.CalcAspectRate());
            if (now != before)
            {
                // Only the difference is applied, since the positions already hold the earlier
                // shift: going from 5 to 8 moves the controls by 3. The first pass starts from 0
                // and applies all of it.
                var outwards = new Vector2(now - before, 0);
                ui.Prev.LayoutRect.AnchoredPosition -= outwards;
                ui.Next.LayoutRect.AnchoredPosition += outwards;
                ui.Info.Button.LayoutRect.AnchoredPosition += outwards;
            }
            await Frame.Next(token);
        }
    }

    private void Place()
    {
        ui.GameTitleInfo.LayoutRect.Position = ui.GameTitleInfoCenterPosition.Position;
        ui.GameListIcon.LayoutRect.Position = icons.Last.LayoutRect.Position;
        // To the right of the last icon, the rightmost in the row. The offset has to follow the
        // line above, which overwrites the position.
        ui.GameListIcon.LayoutRect.AnchoredPosition += new Vector2(35, 0);
    }
}
