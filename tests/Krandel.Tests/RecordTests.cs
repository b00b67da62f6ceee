/*
 * Pins the byte layout of the moves, so that a changed field order, type or number shows up as a
 * different hex string.
 */
using GameScene.Krandel;

namespace Ludaro.Krandel.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// The first part of each string carries the move's number, 0 to 9, and the second its
    /// arguments: 3, 1 and 200 of the last move end as 03, 01 and C8.
    /// </summary>
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputViewTemporaryEvent(new Synced(new(1), 1UL << 40)), "92D20000000091" + "92D200000000" + "929101CF0000010000000000" },
        { new InputResultClose(new("ab")), "92D20000000191" + "91A26162" },
        { new InputResultCloseAll([new("ab")]), "92D20000000291" + "9191A26162" },
        { new InputActionUpdateKrandel(new(2)), "92D20000000391" + "9102" },
        { new InputActionTakeCard(new(2)), "92D20000000491" + "9102" },
        { new InputDiscardCard(new(0), new(11)), "92D20000000592" + "9100910B" },
        { new InputBetCall(new(1)), "92D20000000691" + "9101" },
        { new InputBetRaise(new(2), 3), "92D20000000792" + "910203" },
        { new InputBetPass(new(1)), "92D20000000891" + "9101" },
        { new InputBetOnPlayer(new(3), new(1), 200), "92D20000000993" + "91039101CCC8" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Reading is checked by writing the result again; a field lost in reading would change the
        // bytes.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
