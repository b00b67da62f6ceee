/*
 * Runs the game round by round: the board is set up, the face is made and guessed, and the round
 * is scored or, with an empty face, skipped. Each move goes through Take, which checks it and
 * changes the board or the face, and then through Show, which publishes what came of it. The face,
 * the latest codes and the guesses belong to one round and are cleared at its start. Whether
 * guessing follows the making or runs beside it depends on the mode of the match.
 */
namespace GameScene.Pindle;

/// <summary>One game from the first face to the closed result.</summary>
public sealed partial class InGameFlow(Match match) : InGameFlow<IGameInputEvent, IGameViewEvent>(match)
{
    private readonly Board board = match.Board;
    private readonly List<ChipLayout> face = [];
    /// <summary>
    /// By chip, the code of the record that last laid or released it in this round.
    /// </summary>
    private readonly Dictionary<ChipId, CommandCode> latest = [];
    private readonly List<InputGuess> guesses = [];
    /// <summary>
    /// In seconds of GameTime; ChoicesOf measures the time of a simulated guess from here.
    /// </summary>
    private double guessingBegan;

    /// <inheritdoc cref="Match.Face"/>
    public IReadOnlyList<ChipLayout> Face => face;

    /// <summary>The milliseconds that the slowest guess of this round took, of those who are there.</summary>
    public int LongestGuess => guesses.Select(guess => guess.Time).Where(time => time < NpcController.SlowestTime).DefaultIfEmpty().Max();

    /// <summary>
    /// False as long as the face is being made, since a face without chips may still get some then.
    /// </summary>
    private bool IsEmpty => board.Phase != Phase.MakeFace && face.Count == 0;

    protected override Task Begin() => Publish(new Setup(board));

    protected override async Task Play()
    {
        await Publish(new GameStart(board));
        while (board.Phase != Phase.Result)
        {
            board.SetUp();
            // Must come before TurnStart is published: whoever handles that event can read Face,
            // and would still find the chips of the round before.
            face.Clear();
            latest.Clear();
            guesses.Clear();
            await Publish(new TurnStart(board));
            await Publish(new MakeFace(board));
            await (match.GuessesWhileMaking ? MakeAndGuess() : MakeThenGuess());
            await (IsEmpty ? Skip() : Score());
            await Publish(new TurnEnd(board));
        }
        match.Decide<PindlePlayRecord>(match.Count, board.GetAchievements);
        await CloseByEveryone(
            (closed, needClose) => Publish(new ShowGameResult(board, closed, needClose)),
            user => new InputResultClose(user), users => new InputResultCloseAll(users));
    }

    /// <summary>A hand is seen only while its player makes the face.</summary>
    protected override bool Fits(IGameViewEvent passing) => passing is not IHandEvent hand
        || (board.Phase == Phase.MakeFace && hand.Player == board.FaceMaker.Id && Constant.FaceParts.ContainsKey(hand.ChipId));

    private async Task MakeThenGuess()
    {
        // IsLast lets the face maker go on laying and releasing; only the finish ends this wait.
        await WaitForAll<IMove>([board.FaceMaker.Id], Take, Show, IsLast);
        if (IsEmpty)
            return;
        await BeginGuessing();
        if (!match.IsAtOneDevice)
            await WaitForAll<IMove>(Guessers(), Take, Show);
        // At one device the guesses are taken here, one seat after the other, until the board's
        // turn comes back to the face maker.
        while (board.TurnPlayer != board.FaceMaker)
            await Show(await Wait<IMove>(board.TurnPlayer.Id, Take));
    }

    private async Task MakeAndGuess()
    {
        // Comes before the wait, so that the time of a guess runs from the start of the making.
        await BeginGuessing();
        await WaitForAll<IMove>([board.FaceMaker.Id, .. Guessers()], Take, Show, IsLast);
    }

    private Task BeginGuessing()
    {
        guessingBegan = GameTime.Time;
        return Publish(new Guess(board));
    }

    private async Task Score()
    {
        board.CloseGuessing();
        await Publish(new GuessResult(board));
        board.GainPoints();
        await Publish(new GainPoints(board));
    }

    private Task Skip()
    {
        board.SkipThisRound();
        return Publish(new SkipRound());
    }

    private PlayerId[] Guessers() =>
        [.. board.PlayerOrder.Where(player => player.Role == Role.Guesser).Select(player => player.Id)];

    /// <summary>
    /// Changes the state and publishes nothing. A record without a layout doesn't match the first
    /// case and ends in the exception.
    /// </summary>
    private void Take(IMove move)
    {
        switch (move)
        {
            case InputMakeFaceParts { ChipLayout: { } layout }:
                RequireHand(move.Player, layout.Id);
                Require(IsPlace(layout));
                // A chip that is laid again loses its old entry and goes to the end, so each chip
                // is in the list at most once.
                face.RemoveAll(laid => laid.Id == layout.Id);
                face.Add(layout);
                Replace(layout.Id, move.Code);
                break;
            case InputMakeFacePartsRelease { Chip: var chip }:
                RequireHand(move.Player, chip);
                face.RemoveAll(laid => laid.Id == chip);
                Replace(chip, move.Code);
                break;
            case InputMakeFaceFinish:
                board.MakeFace(move.Player);
                break;
            case InputGuess guess:
                TakeGuess(guess);
                break;
            default:
                throw new ForbiddenMoveException("nothing is laid");
        }
    }

    /// <summary>The room keeps only the latest of each chip.</summary>
    private void Replace(ChipId chip, CommandCode code)
    {
        // A release counts as well: after laying with code a and releasing with code b, a is
        // forgotten and b stays until the chip is moved again.
        if (latest.TryGetValue(chip, out var before))
            match.InputEvents.Forget(before);
        latest[chip] = code;
    }

    /// <summary>Whatever way the records went: where speed counts, the fastest is first.</summary>
    private void TakeGuess(InputGuess guess)
    {
        // Comes before the list is changed, so a guess at which the board throws isn't kept and
        // isn't repeated below.
        board.Guess(guess.Player, guess.Card);
        guesses.Add(guess);
        if (!match.GuessesWhileMaking)
            return;
        // Tells the board all guesses again by time, and by player where times are equal. If 900
        // ms arrived first and 700 ms second, the board hears 700, then 700 and 900 once more.
        foreach (var (player, card, _) in guesses.OrderBy(taken => taken.Time).ThenBy(taken => taken.Player))
            board.Guess(player, card);
    }

    private Task Show(IMove move) => move switch
    {
        InputMakeFaceParts { ChipLayout: { } layout } => Publish(new MakeFaceParts(board, layout)),
        InputMakeFacePartsRelease { Chip: var chip } => Publish(new MakeFacePartsRelease(board, chip)),
        InputMakeFaceFinish => Publish(new MakeFaceResult(board, IsEmpty)),
        InputGuess guess => Publish(new GuessUpdate(board, guess, IsEmpty)),
        _ => Task.CompletedTask,
    };

    private void RequireHand(PlayerId player, ChipId chip) =>
        Require(board.Phase == Phase.MakeFace && player == board.FaceMaker.Id && Constant.FaceParts.ContainsKey(chip));

    /// <summary>The face maker lays one chip after the other.</summary>
    private static bool IsLast(IMove move) => move is InputMakeFaceFinish or InputGuess;

    /// <summary>
    /// One endless or undefined coordinate makes the squared length not finite. The rotation must
    /// have a squared length within 0.01 of 1; an undefined one fails too, as its comparison is
    /// false.
    /// </summary>
    private static bool IsPlace(ChipLayout layout) =>
        float.IsFinite(layout.Position.LengthSquared()) && MathF.Abs(layout.Rotate.LengthSquared() - 1) < 0.01f;
}
