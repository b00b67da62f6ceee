/*
 * Pins the bytes in which moves are written, so that a change to their layout is noticed, and
 * checks that an incomplete bid can still be read.
 */
using Game.Ombrel;
using GameScene.Ombrel;

namespace Ludaro.Ombrel.Tests;

public sealed class RecordTests
{
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputBid(new(2), [new(20), new(33)]), "92D20000000192" + "9102" + "9291149121" },
        { new InputBid(new(0), []), "92D20000000192" + "9100" + "90" },
        { new InputResultClose(new("ab")), "92D20000000291" + "91A26162" },
        { new InputResultCloseAll([new("ab")]), "92D20000000391" + "9191A26162" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Reading and writing again must give the same bytes. Comparing bytes instead of objects
        // means that the moves and their lists need no equality of their own.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }

    /// <summary>It must come to the board, which refuses it.</summary>
    [Theory]
    [InlineData("9201919102")]
    [InlineData("9201929102C0")]
    public void ABidWithoutItsStonesCanBeRead(string bytes) =>
        Assert.Null(Assert.IsType<InputBid>(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes))).Stones);
}
