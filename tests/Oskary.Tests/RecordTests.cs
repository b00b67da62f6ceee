/*
 * Writes four input events with Records and compares the bytes with fixed hex strings, so that a
 * change of their layout fails here.
 */
using GameScene.Oskary;

namespace Ludaro.Oskary.Tests;

public sealed class RecordTests
{
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputDeclareCriminal(new(2), 1), "92D20000000192" + "910201" },
        { new InputResultClose(new("ab")), "92D20000000291" + "91A26162" },
        { new InputResultCloseAll([new("ab")]), "92D20000000391" + "9191A26162" },
        { new InputViewTemporaryEvent(null), "92D20000000091" + "C0" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Compares bytes once more after reading, which needs no equality between the events
        // themselves.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
