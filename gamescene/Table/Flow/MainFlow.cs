using Ui.Text;
using Ui.Window;

namespace GameScene;

/// <summary>Everything that one game needs on this device, from the setting of the table to the record of the result.</summary>
public abstract class MainFlow<TMatch> : DisposableDisposer, IMainFlow
    where TMatch : class, IMatch
{
    public Task<(ICommitCommand<PlayRecordStorage>? PlayRecord, GameAchievement[] Achievements)> Outcome => Match.Outcome;

    IMatch IMainFlow.Match => Match;

    protected TMatch Match { get; private set; } = null!;

    public async Task Setup(ILobbyModel model, IChatModel chatModel, IInGameConnectionFactory inGameConnectionFactory)
    {
        Match = CreateMatch(model, inGameConnectionFactory).AddTo(this);
        Match.TimeRanOut.Subscribe(late => TellTimeRanOut(model, late)).AddTo(this);
        Match.Answered.Subscribe(arrived => HoldClock(model, arrived)).AddTo(this);
        Match.Awaited.Subscribe(decision => model.IsAwaited.Value = AskedHere(decision).Any() || decision?.Users.Contains(model.UserId) == true).AddTo(this);
        Disposable.Create(() => model.IsAwaited.Value = false).AddTo(this);
        var asked = new AskedPlayers(Match.MyPlayerIds.Select(seat => Match.Seats[seat])).AddTo(this);

        // Where everybody answers, the window knows who of this device has.
        Match.Awaited.Where(decision => decision is not { Users.Count: > 0 })
            .Subscribe(decision => asked.Ask(AskedHere(decision), Here(decision?.Answers?.Select(answer => answer.Seat)))).AddTo(this);
        await SetTable(model, chatModel);
        Match.SetupNpcs();

        IEnumerable<IPlayer> AskedHere(Decision? decision) => Here(decision?.Seats);

        IEnumerable<IPlayer> Here(IEnumerable<PlayerId>? seats) => (seats ?? []).Select(seat => Match.Seats[seat]).Where(player => player.IsHere(model));
    }

    public Task Run(Observer<InGameFlowEvent> inGameFlowEvent, CancellationToken cancellationToken) =>
        Match.Run(inGameFlowEvent, cancellationToken);

    protected abstract TMatch CreateMatch(IRoomModel model, IInGameConnectionFactory connections);

    /// <summary>Sets up table, windows and sounds. All of it ends with the game.</summary>
    protected abstract Task SetTable(ILobbyModel model, IChatModel chatModel);

    /// <summary>Tells the people of this device that the game has decided for one of them.</summary>
    /// <param name="late">Whose time is over; none where all had to answer.</param>
    protected virtual void TellTimeRanOut(ILobbyModel model, PlayerId? late) =>
        AlertWindow.Open(model, TimeOver(late, Texts.Of<AlertText>().Get(AlertText.TimeOver)));

    /// <summary>Where this device plays several seats, it names whose time is over: the next one may have the turn already.</summary>
    /// <param name="decided">What the game has done.</param>
    protected string TimeOver(PlayerId? late, string decided) => late is { } seat && (Match.MyPlayerIds is not [var own] || own != seat)
        ? Texts.Of<UiText>().Get(UiText.InGameTimeOverGuest, Match.Seats[seat].Name, decided)
        : Texts.Of<UiText>().Get(UiText.InGameTimeOver, decided);

    /// <summary>An answer that is on its way takes no time from whoever is far away, and they see at once that it was given.</summary>
    private static void HoldClock(ILobbyModel model, CancellationToken arrived)
    {
        if (model.Clock?.Pause(CancellationToken.None) is { } pause)
            arrived.Register(pause.Dispose);
    }

    /// <summary>The scene, with the table in its place.</summary>
    protected async Task<SceneObject> LoadScene(string address)
    {
        var generator = (await Scene.Load(address)).AddTo(this);
        var scene = generator.Instantiate();
        Disposable.Create(scene.Destroy).AddTo(this);
        return scene;
    }

    protected async Task<T> Load<T>(string address)
        where T : class => (await Core.LoadAddressable<T>(address)).AddTo(this).Value;
}
