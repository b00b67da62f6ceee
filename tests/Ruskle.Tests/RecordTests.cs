/*
 * Pins the bytes that Records gives for moves, by comparing them as hexadecimal text with a fixed
 * layout for each sample move, among them an empty stroke and a vote for nobody.
 */
using Game;
using GameScene.Ruskle;

namespace Ludaro.Ruskle.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// The strings are joined before they're compared, so the places where they're split don't
    /// matter. The digits must be upper case, as Convert.ToHexString writes them.
    /// </summary>
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputViewTemporaryEvent(new Synced(new(7), 300)), "92D200000000" + "91" + "92D200000000" + "929107CD012C" },
        { new InputViewTemporaryEvent(new DrawingPoints(new(2), 3, [])), "92D200000000" + "91" + "92D200000001" + "9391020390" },
        { new InputChooseCategory(new(2), new(5)), "92D200000001" + "9291029105" },
        { new InputDraw(new(2), new LineStroke([])), "92D200000002" + "9291029190" },
        { new InputVote(new(2), null), "92D200000003" + "929102C0" },
        { new InputAnswerTitle(new(2), new(16)), "92D200000004" + "9291029110" },
        { new InputResultClose(new("ab")), "92D200000005" + "9191A26162" },
        { new InputResultCloseAll([new("ab")]), "92D200000006" + "919191A26162" },
        { new InputAnswerTitleReady(new(2)), "92D200000007" + "919102" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Read is told only the interface, so the bytes themselves must say which move they hold.
        // Writing the result again compares bytes, which needs no equality between moves.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
