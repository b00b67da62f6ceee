/*
 * Turns input into changes of the shared selection. Icons select a game directly, flicks and held
 * arrows or shoulder buttons go through Step, and OpenList takes over the result of the list
 * window; all of them end in Select. FollowSwitches shows or hides the controls by EnableSelect
 * and EnableByChat, and Step relies on that, as it does nothing while its arrow is hidden.
 */
using System.Numerics;
using Master;

namespace Ui.Window;

/// <content>What players can do: go along the shelf, look at a box closely, and see all games at once.</content>
public sealed partial class GameSelectWindow
{
    private bool CanHold => WindowManager.Instance.AllowTouchObject(model);

    private void Bind(IWindow window)
    {
        foreach (var (title, icon) in icons.ByTitle)
            icon.Button.OnClickEvent(model, () => Select(title)).AddTo(this);
        ui.Info.OnClickEvent(model, () => model.OpenWhenPossible(
            new BoxViewWindow(model, selectingGame, zoomBoxViewOffset), WindowLayer.Menu)).AddTo(this);
        ui.GameListIcon.Button.RaycastPadding = new(-10);
        ui.GameListIcon.Button.OnClickEvent(model, Se.Submit, () => OpenList(window.Root.Lifetime)).AddTo(this);
        // Only a release strictly between the two arrows, where the chosen box belongs, moves the
        // focus to the info button.
        up.Where(place => place.X > PrevRoot.Position.X && place.X < NextRoot.Position.X)
            .Subscribe(_ => ui.Info.Button.Select()).AddTo(this);
        // Flicking to the left pulls the shelf along, so the next box on the right is chosen.
        flick.Subscribe(way => Step(way == FlickDirection.Left ? 1 : -1)).AddTo(this);
        BindArrows(window);
        EnableInfo.CombineLatest(EnableByChat, (info, noChat) => info && noChat).Subscribe(ShowInfo).AddTo(this);
        FollowSwitches();
    }

    private void BindArrows(IWindow window)
    {
        var (prev, next) = (ui.Prev.Root.GetOrAdd<TouchImage>(), ui.Next.Root.GetOrAdd<TouchImage>());
        prev.RaycastPadding = next.RaycastPadding = new(-10, -5, 5, -5);
        new ArrowRepeat(HeldWay, Step).Run(window.Root.Lifetime).Detach();

        int HeldWay()
        {
            var (isNext, isPrev) = (next.Holding, prev.Holding);
            var controllers = InputManager.Controllers.CurrentValue;
            // Any one controller is enough, and touch counts the same as a shoulder button.
            for (var i = 0; i < controllers.Count; i++)
                (isNext, isPrev) = (isNext || controllers[i].InGame.R1Pressing, isPrev || controllers[i].InGame.L1Pressing);
            // Opposite directions cancel out: R1 on one controller and L1 on another give 0, as
            // does holding nothing.
            return isNext != isPrev && window.Root.ActiveInTree && CanHold ? isNext ? 1 : -1 : 0;
        }
    }

    /// <summary>
    /// Choosing a game also turns its box back to the front.
    /// </summary>
    private void Select(GameTitle title) => selectingGame.Value = (title, GameTitleInfo.Front);

    /// <summary>To the right for more than zero, round at the ends. The shelf runs to the left.</summary>
    private void Step(int way)
    {
        // Flicks arrive even while browsing is off, so the visible arrow decides whether a step is
        // allowed.
        if (!(way > 0 ? ui.Next : ui.Prev).Root.ActiveInTree)
            return;
        var games = MainMaster.GameAll;
        var index = Array.FindIndex(games, game => game.Title == selectingGame.Value.Title);
        // Moving right lowers the index, and adding the length keeps it from going negative: of 10
        // games, a step right from index 0 gives 9, a step left from 9 gives 0.
        Select(games[(index - way + games.Length) % games.Length].Title);
    }

    private async Task OpenList(CancellationToken token)
    {
        var chosen = selectingGame.Value.Title;
        var list = await model.OpenWhenPossible(new GameListWindow(model, chosen), WindowLayer.Menu);
        using (model.ReduceDisableInputs())
            await list.OnCloseAsync(token);
        // Null means closed without a choice. The selection is read afresh, as it may have changed
        // meanwhile, and picking the same game again leaves its box as it is.
        if (list.View.Result is { } title && title != selectingGame.Value.Title)
            Select(title);
    }

    private void ShowInfo(bool shown)
    {
        ui.Info.SetActive(shown);
        // Without the info button a box must not stay turned to another side.
        if (!shown && selectingGame.Value.Info != GameTitleInfo.Front)
            Select(selectingGame.Value.Title);
    }

    private void FollowSwitches()
    {
        var row = ui.GameIconsRoot;
        var beside = row.AnchoredPosition;
        // Moved to the middle of the screen only to read which anchored X that is. The place
        // beside the controls has to be read before, and the subscription below sets the final
        // one.
        row.Position = row.Position with { X = Core.Host.Screen.Size.X / 2 };
        var centered = beside with { X = row.AnchoredPosition.X };
        EnableSelect.CombineLatest(EnableByChat, (select, noChat) => (select, noChat)).Subscribe(state =>
        {
            var canBrowse = state is (ScrollbarState.Selectable, true);
            ui.Prev.Root.Active = ui.Next.Root.Active = ui.GameListIcon.Root.Active = canBrowse;
            row.Object.Active = state.noChat && state.select != ScrollbarState.Hide;
            row.AnchoredPosition = canBrowse ? beside : centered;
            foreach (var icon in icons.ByTitle.Values)
                icon.Button.Interactable = canBrowse;
        }).AddTo(this);
    }
}
