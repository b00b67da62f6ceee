/*
 * Pins the written form of moves byte by byte, since devices must be able to read each other's
 * messages. Each move is paired with its expected hex text, and one theory checks both directions.
 */
using Game.Morvane;
using GameScene.Morvane;
using VelkCore;

namespace Ludaro.Morvane.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// The cases include a null operation and nested values, where a layout may change unnoticed.
    /// </summary>
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputChangeDirection(new(2), true), "92D20000000092" + "9102C3" },
        { new InputRollDiceAndMove(new(0), [3, 5]), "92D20000000192" + "9100920305" },
        { new InputSearch(new(1), new SearchOperation.DropChip([Constant.Chips[20]])),
            "92D20000000292" + "9101" + "92D200000002" + "9191" + "939114030A" },
        { new InputSearch(new(1), null), "92D20000000292" + "9101C0" },
        { new InputViewTemporaryEvent(new DiceRollStart(200)), "92D20000000391" + "92D20000000191CCC8" },
        { new InputPutMyExplorerAll([new("ab")]), "92D20000000791" + "9191A26162" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Reads the bytes and writes the result again. Comparing bytes needs no equality on the
        // moves themselves.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
