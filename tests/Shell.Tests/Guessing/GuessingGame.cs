/*
 * Puts a small number-guessing game on the screen. GuessingGame registers the scene and window
 * layouts and creates the match and its flow. GuessingMainFlow loads the scene, opens the windows
 * and then attaches the view, which shows published events, and the runner, which turns the
 * player's answer into an InputGuess. Both work through the same GuessingWindows, whose answers
 * and turn line exist only after the window has loaded, so opening comes first.
 */
using Game;
using GameScene;
using Ludaro.Ui.Pieces;
using Multiplay;
using R3;
using Ui;
using Ui.Text;
using Ui.UiElements;
using VelkUi;

namespace Ludaro.Shell.Tests.Guessing;

/// <summary>A second game beside the real ones. It shows what a game must bring along, and that the frame does the rest.</summary>
public sealed class GuessingGame(GameTitle title) : Game<IGuessInput>(title)
{
    public override void Provide(AssetStore assets)
    {
        // The address must match the one SetTable loads; the scene is built when the function is
        // called, not here.
        assets.Provide("Scene/Guessing", () => Task.FromResult(BuildScene()));
        WindowLayouts.Add(GuessingUiElements.Address, GuessingUiElements.Make);
        WindowLayouts.Add(GuessingResultUiElements.Address, ResultLayout.Make);
    }

    public override IMatch CreateMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections) =>
        new GuessingMatch(setup, model, connections);

    public override IMainFlow CreateFlow(GameSetupParams setup, ITransition transition) => new GuessingMainFlow(setup, transition);

    private static SceneObject BuildScene()
    {
        var scene = new SceneObject("Guessing");
        new SceneObject("Camera", scene).Add<Camera>();
        // SetTable finds the sign by this name.
        new SceneObject("Number", scene).Add(new TextSign { Height = 1 });
        return scene;
    }
}

internal sealed class GuessingMainFlow(GameSetupParams setup, ITransition transition) : MainFlow<GuessingMatch>
{
    protected override GuessingMatch CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var sign = (await LoadScene("Scene/Guessing")).Find<TextSign>("Number");
        // Windows, view and runner are all tied to this flow, so they are disposed with it.
        var windows = new GuessingWindows(Match, model).AddTo(this);
        await windows.Open(chatModel, transition);
        new GuessingView(Match, sign, windows).AddTo(this);
        new GuessingRunner(Match, windows).AddTo(this);
    }
}

internal sealed class GuessingView : TableView<IGuessView>
{
    public GuessingView(GuessingMatch match, TextSign sign, GuessingWindows windows)
        : base(match.ViewEvents)
    {
        OnSynced<Synced>();
        On<Guessed>((guessed, token) =>
        {
            sign.Text = $"{guessed.Guess.Number}";
            // The returned wait keeps the number on the sign for a while before the event counts
            // as shown; the token can cut it short.
            return Wait(1, token);
        });
        On<Won>(windows.ShowResult);
    }
}

internal sealed class GuessingRunner(GuessingMatch match, GuessingWindows windows)
    : ControllerRunner<IGuessInput, IGuessView>(match, windows.Time.CountdownFinished)
{
    /// <summary>
    /// A decision without seats gets no input. Otherwise the first seat is used and the window is
    /// asked for the number.
    /// </summary>
    protected override async Task<IGuessInput?> Ask(Decision decision, CancellationToken cancellationToken) =>
        decision.Seats.Count == 0 ? null : new InputGuess(decision.Seats[0], await windows.InGame.AskForNumber(cancellationToken));

    protected override IGuessInput? Standard(Decision decision) => null;
}

internal sealed class GuessingWindows(GuessingMatch match, ILobbyModel model) : GameWindows(model)
{
    public GuessingWindow InGame { get; } = new(match, model);

    public async Task Open(IChatModel chatModel, ITransition transition)
    {
        await Open(InGame);
        await OpenCommon(chatModel, transition, enableRound: false, countdownRed: 5);
        // Line is null until LoadAsync has run, so following the match has to wait for the window
        // to open.
        InGame.Line.Follow(match).AddTo(this);
    }

    public async Task ShowResult(Won won, CancellationToken token)
    {
        // False sorts before true, so the winner comes first and the others keep their order: with
        // seats 0, 1, 2 and winner 1 the rows are 1, 0, 2. Every row shows the same figure, the
        // number of guesses in the match.
        ResultRow[] rows = [.. match.Seats.OrderBy(seat => seat.Key != won.Player)
            .Select((seat, place) => new ResultRow(seat.Value, place + 1, $"{match.Guesses.Count}", place == 0))];
        // Closing only queues an InputClose for this user; the flow collects these in
        // CloseByEveryone.
        var closing = new ResultClosing(
            won.Closed, won.NeedClose, Time.CountdownFinished, () => match.InputEvents.Queue(new InputClose(Model.UserId)));
        // The inner await opens the window, the outer one lasts as long as Show does.
        await (await Open(new ResultWindow<GuessingResultUiElements>(Model, rows, closing, Se.Submit), ResultLayer, token)).Show(token, default);
    }
}

internal sealed class GuessingWindow(GuessingMatch match, ILobbyModel model)
    : DisposableDisposer, IWindowView<GuessingUiElements, UiText>, INoBarrier
{
    private Answers answers = null!;

    public TurnLine Line { get; private set; } = null!;

    public Task<IEventReceiver?> LoadAsync(IWindow window, GuessingUiElements ui, ICategoryTranslator<UiText> text)
    {
        // One receiver serves both the answers and the window, to which it is returned.
        var receiver = new MenuEventReceiver(model, window);
        (answers, Line) = (new Answers(ui.Answers, model, receiver, () => SkipToken.Always), new TurnLine(ui.TurnLine, model));
        return Task.FromResult<IEventReceiver?>(receiver);
    }

    /// <summary>
    /// Offers the three highest numbers not yet guessed: after 9 and 7 these are 5, 6 and 8. It
    /// needs at least one seat on this device, since it takes the first of MyPlayerIds.
    /// </summary>
    public Task<int> AskForNumber(CancellationToken token) => answers.Ask(
        match.Seats[match.MyPlayerIds[0]], "Which number?",
        [.. Enumerable.Range(1, 9).Except(match.Guesses.Select(guess => guess.Number)).TakeLast(3).Select(i => new Answer<int>($"{i}!", i))], token);
}

internal sealed class GuessingUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Guessing";

    public AnswersUiElements Answers { get; } = mapper.Child<AnswersUiElements>("Answers");

    public TurnLineUiElements TurnLine { get; } = mapper.Child<TurnLineUiElements>("Turn Line");

    /// <summary>
    /// Must add the pieces that the mapper looks up by name above.
    /// </summary>
    public static void Make(SceneObject window)
    {
        window.AddTurnLine();
        window.AddAnswers();
    }
}

/// <summary>
/// Adds only an address to the common result elements, so that Provide can register ResultLayout
/// for this game.
/// </summary>
internal sealed class GuessingResultUiElements(UiMapper mapper) : ResultUiElements(mapper), IWindowUiElements
{
    public static string Address => "Guessing Result";
}
