/*
 * Holds the rules of the guessing game and the events it exchanges. GuessingFlow.Play waits for
 * the seat whose turn it is, lets GuessingMatch.Guess check and add the number, and publishes it
 * until the secret is hit; then it waits for everyone to close. The list of guesses is the only
 * state that changes, and turn, choices and the computers' moves are all derived from it.
 */
using Game;
using GameScene;
using MessagePack;
using R3;
using VelkMultiplay;

namespace Ludaro.Shell.Tests.Guessing;

/// <summary>Guess a number from 1 to 9 in turn; whoever hits it wins. It is never the 1 with which computers begin.</summary>
public sealed class GuessingMatch : Match<IGuessInput, IGuessView>
{
    private readonly GuessingFlow flow;

    public GuessingMatch(GameSetupParams setup, IRoomModel model, IInGameConnectionFactory connections)
        : base(setup, model, connections) => flow = new GuessingFlow(this);

    /// <summary>
    /// Ranges from 2 to 9 for a seed that is not negative: seed 13 gives 13 % 8 = 5, so 7.
    /// </summary>
    public int Secret => 2 + Setup.RandomSeed % 8;

    public List<InputGuess> Guesses { get; } = [];

    /// <summary>
    /// Moves on by itself with each added guess: with 3 seats and 4 guesses it is seat 1.
    /// </summary>
    public PlayerId Turn => new(Guesses.Count % Seats.Count);

    public override string State => string.Join(' ', Guesses);

    protected override InGameFlow<IGuessInput, IGuessView> Flow => flow;

    public override IGuessInput CreateMarker(InRoomConnectionId connection, ulong connectTime) =>
        new InputPassing(new Synced(connection, connectTime));

    protected override IDisposable CreateNpc(PlayerId seat) => new GuessingNpc(seat, this);

    public void Guess(InputGuess guess)
    {
        // The check comes before the add, because adding already passes the turn on.
        ForbiddenMoveException.Require(
            guess.Player == Turn && guess.Number is >= 1 and <= 9 && Guesses.All(earlier => earlier.Number != guess.Number));
        Guesses.Add(guess);
    }
}

public sealed class GuessingFlow(GuessingMatch match) : InGameFlow<IGuessInput, IGuessView>(match)
{
    public override IEnumerable<IGuessInput> ChoicesOf(PlayerId seat) =>
        Enumerable.Range(1, 9).Except(match.Guesses.Select(guess => guess.Number)).Select(number => new InputGuess(seat, number));

    protected override Task Begin() => Task.CompletedTask;

    protected override async Task Play()
    {
        // The condition reads the last guess, so one must be made first. Numbers cannot repeat, so
        // the loop ends after nine guesses at the latest.
        do
            await Publish(new Guessed(await Wait<InputGuess>(match.Turn, match.Guess)));
        while (match.Guesses[^1].Number != match.Secret);
        match.Decide<MorvanePlayRecord>((_, _) => { }, _ => []);
        await CloseByEveryone(
            (closed, needClose) => Publish(new Won(match.Guesses[^1].Player, closed, needClose)),
            user => new InputClose(user), users => new InputCloseAll(users));
    }
}

public sealed class GuessingNpc(PlayerId id, GuessingMatch match) : NpcController<IGuessInput, IGuessView>(id, match)
{
    protected override async Task<IGuessInput> Think(CancellationToken cancellationToken)
    {
        await Frame.Delay(1, cancellationToken);
        // Makes the same choice as QuickThink, only after a delay.
        return QuickThink();
    }

    /// <summary>
    /// Takes the lowest number still free. One is always left while the game runs, as the secret is
    /// among the nine.
    /// </summary>
    protected override IGuessInput QuickThink() =>
        new InputGuess(Id, Enumerable.Range(1, 9).First(number => match.Guesses.All(guess => guess.Number != number)));
}

[MessagePackFormatter(typeof(GuessInputFormatter))]
public interface IGuessInput : IInGameEvent;

[MessagePackObject]
public sealed record InputGuess([property: Key(0)] PlayerId Player, [property: Key(1)] int Number) : IGuessInput, ISeatEvent;

[MessagePackObject]
public sealed record InputClose([property: Key(0)] UserId User) : IGuessInput, IUserEvent;

[MessagePackObject]
public sealed record InputCloseAll([property: Key(0)] UserId[] Users) : IGuessInput, IEveryoneChoiceFinishEvent;

[MessagePackObject]
public sealed record InputPassing([property: Key(0)] Synced? Event) : IGuessInput, ITemporaryInput<IGuessView>
{
    /// <summary>
    /// MessagePack wants each public member either keyed or ignored, and this one is fixed by the
    /// type.
    /// </summary>
    [IgnoreMember]
    public CommandCode Code => EventCode.Volatile;

    IGuessView? ITemporaryInput<IGuessView>.Event => Event;
}

public sealed class GuessInputFormatter : UnionFormatter<IGuessInput>
{
    /// <summary>
    /// The number written with an input tells the reader which type follows, so each must stay
    /// unique and the same on all devices.
    /// </summary>
    public GuessInputFormatter()
    {
        Add<InputGuess>(0);
        Add<InputClose>(1);
        Add<InputCloseAll>(2);
        Add<InputPassing>(3);
    }
}

public interface IGuessView;

[MessagePackObject]
public sealed record Synced([property: Key(0)] InRoomConnectionId Connection, [property: Key(1)] ulong ConnectTime) : IGuessView, ISyncedEvent;

public sealed record Guessed(InputGuess Guess) : IGuessView;

/// <summary>
/// Closed is a live property, so the result window can follow who has closed after the event was
/// published.
/// </summary>
public sealed record Won(PlayerId Player, ReadOnlyReactiveProperty<UserId[]> Closed, bool NeedClose) : IGuessView;
