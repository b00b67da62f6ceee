/*
 * Shows a row for each house rule and ties it to the lobby's model. LoadAsync must set ui first,
 * as the rows, the selector and both animations read from it. Show turns a HouseRule into an
 * OptionButton, whose Apply updates the rules field and passes it to the model. Subscriptions are
 * bound to this window with AddTo.
 */
namespace Ui.Window;

/// <summary>
/// The house rules of the game that the lobby has chosen. Every change is sent to the room at once. The shelf can still be used.
/// </summary>
public sealed class LobbyOptionWindow(ILobbyModel model)
    : DisposableDisposer, IWindowView<LobbyOptionUiElements, UiText>, IWindowCustomAnimation, INoBarrier
{
    /// <summary>
    /// Holds the changes made here, so that a second choice builds on the first. It is read from
    /// the model once, when the window is created.
    /// </summary>
    private GameRule rules = model.GameRule.CurrentValue;
    private LobbyOptionUiElements ui = null!;

    /// <summary>
    /// Built anew on each read, because the rows don't exist until LoadAsync has created them.
    /// </summary>
    private AnimationUiElements AnimationUiElements => new(ui.Title, ui.Back, [.. ui.Buttons.Elements.Select(row => row.Button)]);

    public Task<IEventReceiver?> LoadAsync(IWindow window, LobbyOptionUiElements elements, ICategoryTranslator<UiText> translator)
    {
        ui = elements;
        ui.Title.Text = translator.Get(UiText.MenuGameOptions);
        ui.Back.Text = translator.Get(UiText.ButtonBack);
        ui.Back.Set(UiControlInput.Cancel);
        ui.Back.OnClickEvent(model, Se.Cancel, () => window.Close(model)).AddTo(this);
        List<OptionButton> options = [];
        using (var rows = ui.Buttons.Edit())
        {
            foreach (var rule in new HouseRules(rules, model.PlayMode, translator).All)
                options.Add(Show(rule, rows.Create()));
        }
        CommonUiAnimation.ResetButtons(AnimationUiElements);
        var selector = new UiSelectorBarrier(new VerticalSelector([.. ui.Buttons.Elements.Select(row => row.Button.Button)]));
        var receiver = new MenuEventReceiver(model, window, selector, ui.Back.Button);
        OptionSelector.SetupNormal(this, window, model, translator, receiver, [.. options]);
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    public Task OpenAnimation(SceneObject root) => new MenuMovement(model, () => AnimationUiElements).Show();

    /// <summary>The lobby can be used meanwhile.</summary>
    public async Task CloseAnimation(SceneObject root)
    {
        // Disposed when the method ends, so input stays open until the buttons are hidden.
        using var operable = model.ReduceDisableInputs();
        await CommonUiAnimation.HideButtons(AnimationUiElements);
    }

    private OptionButton Show(HouseRule rule, LobbyOptionUiElements.LobbyOptionButtonUiElements row)
    {
        // Among the house rules, the dice rule alone has this title.
        var isDice = rule.Title == UiText.RuleMode;
        var option = new OptionButton
        {
            Title = rule.Title,
            ShowTitle = rule.ShowTitle,
            Button = new ReactiveProperty<TextButtonUiElements?>(row.Button),
            Options = [.. rule.Choices.Select(choice => new OptionButtonItem(choice))],
            Current = rule.Current,
            Apply = index =>
            {
                // Choose returns changed rules, so they must be stored before the room is told and
                // the die is compared.
                rules = rule.Choose(rules, index);
                model.UpdateGameRule(rules);
                return isDice && rules.DiceMorvane == DiceMorvane.ExpansionDie ? ExpansionDieMark.Remove() : Task.CompletedTask;
            },
            SpecialDialog = rule.Locked,
        };
        if (isDice)
        {
            ExpansionDieMark.IsShown.Subscribe(isNew =>
            {
                // The row and the choice carry the badge together, and both lose it once Remove
                // has saved the flag.
                row.NewBadge.Active = isNew;
                option.Options[(int)DiceMorvane.ExpansionDie] = option.Options[(int)DiceMorvane.ExpansionDie] with { NewBadge = isNew };
            }).AddTo(this);
        }
        return option;
    }
}
