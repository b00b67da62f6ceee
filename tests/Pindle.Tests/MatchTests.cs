/*
 * Plays whole games at a table of several simulated devices and checks that they agree on the
 * face, the guesses and the end. Each test gets its table from Begin, steps it with PassUntil to a
 * chosen moment, and then interferes by seating a latecomer, cutting a seat off or queueing
 * records. Most then let PassToTheEnd finish the game. MatchOf and BoardOf read the state as one
 * seat holds it, so the same question can be put to the host and to a guest.
 */
using Game;
using Game.Pindle;
using GameScene.Pindle;
using R3;

namespace Ludaro.Pindle.Tests;

/// <summary>Whole games at a table of several devices, nothing shown.</summary>
public sealed class MatchTests : TestProgram
{
    public static TheoryData<PindleGameMode> Modes => [PindleGameMode.OrderAnswer, PindleGameMode.QuickAnswer];

    [Theory]
    [MemberData(nameof(Modes))]
    public void MembersFinishWithEqualBoardsAndALateOneSeesTheFaceAsItIs(PindleGameMode mode)
    {
        using var table = Begin(mode, "Mira", "Toni", "Ada", "Bo");
        // Stops in the middle of a face, in the second round, so that a latecomer has both a
        // finished round and a half-laid face to catch up on.
        table.PassUntil(() => BoardOf(table, 0).Round == 2 && MatchOf(table, 0).Face.Count == 3);

        // The maker is a guest here, and isn't content with the first chip: the room keeps only its last place.
        var (maker, chip) = (BoardOf(table, 0).FaceMaker.Id, MatchOf(table, 0).Face[0]);
        Assert.NotEqual(0, maker.Value);
        // The count is taken first because the maker may have laid this chip more than once
        // already; the wait below is for exactly five more.
        var (events, before) = (MatchOf(table, maker.Value).InputEvents, CountOf(chip, 0));
        for (var i = 0; i < 5; i++)
            events.Queue(new InputMakeFaceParts(events.GetUniqueCommandCode(), maker, chip));
        table.PassUntil(() => CountOf(chip, 0) == before + 5);
        for (var i = 0; i < 10; i++)
            table.Step();
        var late = table.Sit("Late");
        table.Play(late);
        table.PassUntil(() => late.Match.IsSynced);
        var face = MatchOf(table, 0).Face;
        // The game may go on while the late seat catches up, so only as many of its chips are
        // compared as seat 0 has. Late is seat 4, after the four players 0 to 3.
        Assert.Equal(face, MatchOf(table, 4).Face.Take(face.Count));
        // Seat 0 has before + 5 moves of this chip in its history, the latecomer only before: the
        // five repeats didn't reach it one by one, yet its face is equal.
        Assert.Equal(before, CountOf(chip, 4));
        table.PassToTheEnd();
        Assert.Equal((Phase.Result, 4), (BoardOf(table, 4).Phase, BoardOf(table, 4).Round));

        int CountOf(ChipLayout layout, int seat) =>
            MatchOf(table, seat).History.OfType<InputMakeFaceParts>().Count(move => move.ChipLayout!.Id == layout.Id);
    }

    /// <summary>They leave in the middle of their own face, and the host is one of them.</summary>
    [Theory]
    [MemberData(nameof(Modes))]
    public void ForThoseWhoLeftTheFaceStaysAsItIsAndTheGuessIsWrong(PindleGameMode mode)
    {
        using var table = Begin(mode, "Mira", "Toni", "Ada", "Bo");
        // Player 0 sits at the host, so this is the moment when the host itself is laying a face,
        // with two chips down.
        table.PassUntil(() => BoardOf(table, 0).FaceMaker.Id.Value == 0 && MatchOf(table, 0).Face.Count == 2);
        var round = BoardOf(table, 0).Round;
        // The list of seats closes up: from here on seat 0 is the next device, while PlayerId 0 is
        // still the one who left.
        table.CutOff(table.Seats[0]);
        var chips = 0;
        MatchOf(table, 0).ViewEvents.Subscribe<MakeFaceResult>((_, _) =>
        {
            // Keeps the number from the first result that has chips; the faces of later rounds
            // must not overwrite it.
            chips = chips > 0 ? chips : MatchOf(table, 0).Face.Count;
            return Task.CompletedTask;
        });
        var guesses = new List<InputGuess>();
        MatchOf(table, 0).Taken.Subscribe(move =>
        {
            if (move is InputGuess { Player.Value: 0 } guess)
            {
                Assert.NotEqual(BoardOf(table, 0).CorrectCard, guess.Card);
                guesses.Add(guess);
            }
        });
        table.PassToTheEnd();
        // One guess for each round still to come: had the host left in round 1, there would be
        // three.
        Assert.Equal((2, 4 - round), (chips, guesses.Count));
    }

    /// <summary>Whoever comes back starts behind the slowest of them, but not behind somebody who is away.</summary>
    [Fact]
    public void TheFastestGuessCountsFirstWhateverWayItCame()
    {
        using var table = Begin(PindleGameMode.QuickAnswer, "Mira", "Toni", "Ada", "Bo", "Eli");
        var board = BoardOf(table, 0);
        table.PassUntil(() => board.Phase == Phase.MakeFace && MatchOf(table, 0).Awaited.CurrentValue != null);
        PlayerId[] guessers = [.. board.Players.Keys.Where(id => id != board.FaceMaker.Id)];
        // Every guess is queued at its own guesser's seat and all name the right card, so only the
        // times can decide the order.
        foreach (var (id, time) in guessers.Zip([800, 500, 500, NpcController.SlowestTime]))
            MatchOf(table, id.Value).InputEvents.Queue(new InputGuess(id, board.CorrectCard, time));
        table.PassUntil(() => board.Votes.Count == 4);
        // Sorted by time, 500, 500, 800 and then the slowest; the two equal ones stay in the order
        // of their seats.
        Assert.Equal([guessers[1], guessers[2], guessers[0], guessers[3]], board.Votes.Select(vote => vote.Player.Id));
        Assert.Equal(800, MatchOf(table, 0).LongestGuess);
    }

    /// <summary>Nothing of it ends the game, or changes the face.</summary>
    [Fact]
    public void RecordsThatMakeNoSenseCountForNobody()
    {
        using var table = Begin(PindleGameMode.OrderAnswer, "Mira", "Toni", "Ada");
        var board = BoardOf(table, 0);
        table.PassUntil(() => MatchOf(table, 0).Face.Count == 1);
        var (maker, other) = (board.FaceMaker.Id, board.Players.Keys.First(id => id != board.FaceMaker.Id));
        ChipLayout layout = new(new(3), default, System.Numerics.Quaternion.Identity);
        // Each pair is the seat that sends and what it sends. The first four come from somebody
        // who isn't the face maker, under their own name or the maker's; the last four come from
        // the maker, with a chip, place or layout that can't be.
        foreach (var (sender, record) in new (PlayerId, IGameInputEvent)[]
        {
            (other, new InputMakeFaceParts(new(90_001), other, layout)),
            (other, new InputMakeFaceParts(new(90_002), maker, layout)),
            (other, new InputMakeFaceFinish(maker)),
            (other, new InputGuess(other, board.CorrectCard, 0)),
            (maker, new InputMakeFaceParts(new(90_003), maker, layout with { Id = new(28) })),
            (maker, new InputMakeFaceParts(new(90_004), maker, layout with { Position = new(float.NaN, 0, 0) })),
            (maker, new InputMakeFaceParts(new(90_005), maker, null)),
            (maker, new InputViewTemporaryEvent(new MoveChip(maker, new(99), 0, null, 0))),
        })
            MatchOf(table, sender.Value).InputEvents.Queue(record);
        table.PassUntil(() => board.Phase == Phase.Guess);
        // All layouts above have chip 3 or 28, so a record that was taken would show here. It
        // needs a seeded game in which the maker doesn't lay chip 3 anyway.
        Assert.DoesNotContain(MatchOf(table, 0).Face, chip => chip.Id.Value is 3 or 28);
        Assert.Empty(board.Votes);
        table.PassToTheEnd();
    }

    /// <summary>
    /// Seats people in the order of their names, so that the index of a seat is also the value of
    /// its PlayerId until somebody leaves. The fixed seed makes each run the same game; the caller
    /// disposes the table.
    /// </summary>
    private GameTable Begin(PindleGameMode mode, params string[] people)
    {
        var table = new GameTable(Host, GameTitle.Pindle, seed: 7);
        foreach (var name in people)
            table.Sit(name);
        table.Begin(people.Length, rule => rule with { PindleGameMode = mode });
        return table;
    }

    private static Match MatchOf(GameTable table, int seat) => (Match)table.Seats[seat].Match;

    private static Board BoardOf(GameTable table, int seat) => MatchOf(table, seat).Board;
}
