/*
 * Lets the player tick several games and join public matching with them. The ticks live in one
 * reactive array that starts from the stored selection; Choose replaces it, and a subscription in
 * SetUp shows it on the boxes. Save writes it back, and runs on going back, on submitting and when
 * the window is disposed.
 */
using Ui.Window.TitleMenu;

namespace Ui.Window;

/// <summary>All games at once, to tick those that the player would play with anyone.</summary>
public sealed class GameMultipleSelectWindow(
    ITitleModel model, GameTitle defaultSelectingGameTitle, Subject<IOutGameMenuOperation> operation)
    : GameGridWindow(model, defaultSelectingGameTitle)
{
    /// <summary>In the order in which they were ticked.</summary>
    private readonly ReactiveProperty<GameTitle[]> selecting = new(LoadSelecting());

    protected override (VelkSelectable Back, ActiveTextButtonUiElements? Below) SetUp(
        IWindow window, GameListUiElements ui, ICategoryTranslator<UiText> translator, MenuEventReceiver receiver, GameListElements games)
    {
        var beside = ui.MultipleSelect;
        beside.Description.Text = translator.Get(UiText.DescriptionMultipleGameSelect);
        beside.Submit.Text = translator.Get(UiText.ButtonLudaro);
        beside.Submit.OnClickEvent(model, Se.Submit, Submit).AddTo(this);
        beside.Back.Text = translator.Get(UiText.ButtonBack);
        beside.Back.Set(UiControlInput.Cancel);
        beside.Back.OnClickEvent(model, Se.Cancel, async () =>
        {
            await Save();
            await window.Close(model);
        }).AddTo(this);
        // Covers a close that does not go through the back button. Disposal can't await, so the
        // save runs detached.
        Disposable.Create(() => Save().Detach()).AddTo(this);
        // Runs at once with the loaded selection, so the boxes of games must exist by now to get
        // their first marks.
        selecting.Subscribe(chosen =>
        {
            foreach (var (title, item) in games.Items)
                item.Selected.Active = chosen.Contains(title);
        }).AddTo(this);
        return (beside.Back.Button, beside.Submit);
    }

    protected override Task Choose(GameTitle game, IWindow window)
    {
        var chosen = selecting.Value;
        // A new array is assigned instead of changing the old one, because only an assignment
        // notifies the subscriber. With A and B ticked, choosing A leaves B; choosing A again
        // gives B, A.
        selecting.Value = chosen.Contains(game) ? [.. chosen.Where(other => other != game)] : [.. chosen, game];
        return Task.CompletedTask;
    }

    private static GameTitle[] LoadSelecting() =>
        Static.Repository.LoadOrDefault(Tag<GameListSelecting>.Type, () => GameListSelecting.Default).Selecting;

    private async Task Submit()
    {
        await Save();
        await PublicMatchingWindow.Join(model, operation, selecting.Value);
    }

    /// <summary>The same games in another order are nothing new.</summary>
    private async Task Save()
    {
        // Both sides are sorted before comparing, so a stored A, B and a ticked B, A cause no
        // commit.
        if (!LoadSelecting().Order().SequenceEqual(selecting.Value.Order()))
            await Static.Repository.Commit(Command.Save(new GameListSelecting(selecting.Value)));
    }
}
