namespace GameScene;

/// <summary>What lies over most tables: those who watch, whose turn it is, and a frame that goes from seat to seat.</summary>
public abstract class TableUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public AudiencesPivotRightUiElements Audiences { get; } = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
    public TurnLineUiElements TurnLine { get; } = mapper.Child<TurnLineUiElements>("Turn Line").Hidden();

    /// <summary>None where several play at once, or where the table itself shows it.</summary>
    public TurnFrame? TurnFrame { get; } = mapper.Root.FindAll("Turn Frame").FirstOrDefault()?.Hidden().Get<TurnFrame>();
}

/// <summary>
/// Lies over the table for the whole game. It knows who sits where and whose turn it is; a game adds what only its table says. It holds nothing
/// of the game: the table tells it each step.
/// </summary>
public abstract class TableWindow<TUi, TText>(ILobbyModel model, IChatModel chatModel)
    : DisposableDisposer, IWindowView<TUi, TText>, INoBarrier
    where TUi : TableUiElements, IWindowUiElements
    where TText : struct, Enum
{
    public SeatPanels Seats { get; private set; } = null!;

    public TurnLine Line { get; private set; } = null!;

    public ICategoryTranslator<TText> Text { get; private set; } = null!;

    protected ILobbyModel Model => model;

    protected IChatModel ChatModel => chatModel;

    protected TUi Ui { get; private set; } = null!;

    protected IWindow Window { get; private set; } = null!;

    /// <summary>Brings the controllers' input to whatever is asked.</summary>
    protected MenuEventReceiver Receiver { get; private set; } = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<TText> text)
    {
        (Window, Ui, Text) = (window, ui, text);
        Receiver = new MenuEventReceiver(model, window);
        Seats = new SeatPanels(model, chatModel, ui.TurnFrame).AddTo(this);
        Line = new TurnLine(ui.TurnLine, model);
        Fill();
        return Task.FromResult<IEventReceiver?>(Receiver);
    }

    /// <summary>Sets up what only this game has, before anybody sees it.</summary>
    protected abstract void Fill();
}
