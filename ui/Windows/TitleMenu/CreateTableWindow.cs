/*
 * Lets the player choose the size and the text chat of an online table and then asks for that
 * table. Load gets the stored config and builds two option buttons, whose Apply writes to the
 * config or to maxPlayers. Both are read again when the create button is pressed. The chat choice
 * lives in the repository and outlasts this window, while the number of players is a field that
 * starts at 8 in a new one.
 */
namespace Ui.Window.TitleMenu;

/// <summary>What a new online table for friends is like.</summary>
public sealed class CreateTableWindow(ITitleModel model, GameTitle selectingGameTitle) : TitleMenuWindow<CreateTableUiElements>(model)
{
    private const int Fewest = 2;
    private const int Most = 8;

    private int maxPlayers = Most;
    private CreateTableConfig config = null!;

    protected override (AnimationUiElements Moving, MenuEventReceiver Receiver) Load(
        IWindow window, CreateTableUiElements ui, ICategoryTranslator<UiText> translator)
    {
        // Has to come before the option buttons are built, since TextChat reads config for its
        // current choice. A new config is saved at once; later changes set its property without
        // another Save.
        if (!Static.Repository.TryLoad(Tag<CreateTableConfig>.Type, out config!))
            Static.Repository.Save(config = new CreateTableConfig());
        ui.Title.Text = translator.Get(UiText.MenuCreateTable);
        ui.Create.Text = translator.Get(UiText.ButtonCreate);
        ui.Create.OnClickEvent(Model, Se.Submit, () => Create(window)).AddTo(this);
        SetUpBack(ui.Back, translator);
        var selector = new VerticalSelector([ui.MaxPlayers.Button, ui.TextChat.Button, ui.Create.Button]);
        var receiver = new MenuEventReceiver(Model, window, selector, ui.Back.Button);
        OptionSelector.SetupNormal(this, window, Model, translator, receiver, [TextChat(ui, translator), MaxPlayers(ui, translator)]);
        return (
            new AnimationUiElements([ui.Title.Root, ui.MaxPlayers.Root, ui.TextChat.Root, ui.Create.Root, ui.Back.Root]), receiver);
    }

    /// <summary>
    /// Index 0 enables the chat and 1 disables it. Options, Current and Apply have to keep to the
    /// same order.
    /// </summary>
    private OptionButton TextChat(CreateTableUiElements ui, ICategoryTranslator<UiText> translator) => new()
    {
        Title = UiText.ConfigRoomChat,
        Button = new ReactiveProperty<TextButtonUiElements?>(ui.TextChat),
        Options = [new(translator.Get(UiText.ConfigEnable)), new(translator.Get(UiText.ConfigDisable))],
        Current = config.EnableTextChat.Value ? 0 : 1,
        Apply = index => Set(() => config.EnableTextChat.Value = index == 0),
    };

    /// <summary>
    /// The index is the number of players less Fewest. The seven options run from 2 to 8, so the
    /// default of 8 is index 6, and index 3 sets 5 players.
    /// </summary>
    private OptionButton MaxPlayers(CreateTableUiElements ui, ICategoryTranslator<UiText> translator) => new()
    {
        Title = UiText.ConfigRoomMaxPlayers,
        Button = new ReactiveProperty<TextButtonUiElements?>(ui.MaxPlayers),
        Options = [.. Enumerable.Range(Fewest, Most - Fewest + 1)
            .Select(count => new OptionButtonItem(translator.Get(UiText.ConfigRoomMaxPlayersValue, count)))],
        Current = maxPlayers - Fewest,
        Apply = index => Set(() => maxPlayers = Fewest + index),
    };

    /// <summary>
    /// Apply wants a task, so a change that is done at once is wrapped in a finished one.
    /// </summary>
    private static Task Set(Action change)
    {
        change();
        return Task.CompletedTask;
    }

    /// <summary>Three keys held together make a table for a single game.</summary>
    private async Task Create(IWindow window)
    {
        // Checked at the moment of the press. Without an active controller the pattern doesn't
        // match either, so the usual table for all games is made.
        if (InputManager.ActiveController?.InGame is not { TrianglePressing: true, L1Pressing: true, R1Pressing: true })
        {
            await Create(selectingGameTitle, RoomType.WithFriendsAllGames);
            return;
        }
        var games = await Model.OpenWhenPossible(new GameListWindow(Model, selectingGameTitle), window.Layer);
        // Held just for the wait, as the player has to be able to use the list that was opened
        // from this press.
        using (Model.ReduceDisableInputs())
            await games.OnCloseAsync(window.Root.Lifetime);
        // A list that is closed without a choice gives null, and then no table is made and this
        // menu stays.
        if (games.View.Result is { } chosen)
            await Create(chosen, RoomType.WithFriendsSingleGame);
    }

    /// <summary>
    /// Both kinds of table end here, so they get the same chat setting and number of players.
    /// </summary>
    private Task Create(GameTitle game, RoomType type) => Answer(new CreateOnlineRoomOperation(
        game, new TableConfig(type, config.EnableTextChat.Value, maxPlayers), CallbackScreen.OnlineWithFriend));
}
