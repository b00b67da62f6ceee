using Ui.Text;

namespace GameScene;

/// <summary>What lies over most tables: a column of seats, whose turn it is, what the player can do, and those who watch.</summary>
public abstract class TableUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UiLayout<SeatUiElements> Players { get; } = mapper.Layout<SeatUiElements>(
        "Players/Player", new VerticalLayouter(mapper.Get<LayoutGroup>("Players")));
    public AudiencesPivotRightUiElements Audiences { get; } = mapper.Child<AudiencesPivotRightUiElements>("Audiences");
    public AnswersUiElements Answers { get; } = mapper.Child<AnswersUiElements>("Answers");
    public SceneObject ActivePlayer { get; } = mapper.Get("Active Player");
    public TurnLineUiElements TurnLine { get; } = mapper.Child<TurnLineUiElements>("Turn Line");

    public static void AddTable(SceneObject window)
    {
        window.AddTurnLine();
        window.AddAudiences();
        window.AddAnswers();
        window.AddSeats();
    }
}

/// <summary>Seats everybody, follows whose turn it is, and asks. A game adds what only its table says.</summary>
public abstract class TableWindow<TUi, TText>(IMatch match, ILobbyModel model, IChatModel chatModel)
    : DisposableDisposer, IWindowView<TUi, TText>, INoBarrier
    where TUi : TableUiElements, IWindowUiElements
    where TText : struct, Enum
{
    public SeatPanels Seats { get; private set; } = null!;

    protected TUi Ui { get; private set; } = null!;

    protected ICategoryTranslator<TText> Text { get; private set; } = null!;

    protected Answers Answers { get; private set; } = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, TUi ui, ICategoryTranslator<TText> text)
    {
        var receiver = new MenuEventReceiver(model, window);
        (Ui, Text, Answers) = (ui, text, new Answers(ui.Answers, model, receiver, () => match.IsSynced ? default : SkipToken.Always));
        ui.ActivePlayer.Active = ui.TurnLine.Root.Active = false;
        Seats = new SeatPanels(model, chatModel, ui.ActivePlayer).AddTo(this);
        using (var seats = ui.Players.Edit())
        {
            foreach (var seat in match.OrderedPlayers)
                Seats.Seat(seat, match.Seats[seat], seats.Create());
        }
        Seats.SetAudience(ui.Audiences);
        new TurnLine(ui.TurnLine, model).Follow(match).AddTo(this);
        Fill();
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    protected abstract void Fill();
}
