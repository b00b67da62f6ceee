/*
 * Fixes the form in which events and moves are written as bytes, so that a changed layout is
 * noticed. Layouts pairs events with their exact hex text, which must come out of writing and
 * survive reading and writing again; OtherFormsAreRead covers input that is accepted but not
 * written that way.
 */
using Game.Halvex;
using GameScene.Halvex;

namespace Ludaro.Halvex.Tests;

public sealed class RecordTests
{
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputResultClose(new("abc")), "92D2000000019191A3616263" },
        { new InputResultCloseAll([new("ab")]), "92D200000002919191A26162" },
        { new InputChangeCardsOrientation(new(1), true), "92D200000003929101C3" },
        { new InputMove(new(2), new Move.Show(3, 2)), "92D200000004929102" + "92D200000001920302" },
        { new InputMove(new(0), new Move.HalvexAndShow(new(1, Orientation.Down, 4), new(0, 5))), "92D200000004929100" + "92D2000000029293010104920005" },
        { Step(new SelectAction(NaviSelect.HalvexAndShow)), "92D2000000009192D200000001929101" + "92D2000000009102" },
        { Step(new RevertHalvexSubmitAction()), "92D2000000009192D200000001929101" + "92D20000000690" },
        { Step(new HalvexThinkingInsertAction(7, new(new(44), Orientation.Up))), "92D2000000009192D200000001929101" + "92D2000000049207" + "92912C00" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Compares bytes again and not events, so the check doesn't hang on how an event with a
        // list inside compares.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }

    /// <summary>Shorter numbers, missing fields and unknown moves are read too.</summary>
    [Fact]
    public void OtherFormsAreRead()
    {
        Assert.Equal(new InputMove(new(2), new Move.Show(3, 2)), Read("92049291029201920302"));
        // The cut drops the last byte, two hex digits, and another takes its place.
        Assert.Equal(new InputMove(new(2), new Move.HalvexAndShow(null, null)), Read("920492910292029100"[..^2] + "C0"));
        // An unknown move inside an event becomes null and the event keeps its player; alone, as
        // below, it reads as null.
        Assert.Equal(new InputMove(new(2), null), Read("92049291029207920302"));
        Assert.Null(Read("9207920302"));
    }

    private static InputViewTemporaryEvent Step(ITurnAction action) => new(new UpdateTurnState(new(1), action));

    private static IGameInputEvent? Read(string bytes) => Records.Read<IGameInputEvent?>(Convert.FromHexString(bytes));
}
