/*
 * Pins down the bytes in which the moves of a game are written, so that a changed field, order or
 * type shows as a failing row. Layouts pairs records with their bytes, and the test goes both
 * ways.
 */
using System.Numerics;
using Game.Pindle;
using GameScene.Pindle;

namespace Ludaro.Pindle.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// The hex digits must be upper case, as Convert.ToHexString writes them. The joints in the
    /// strings are only for reading.
    /// </summary>
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputGuess(new(2), new(17), 3500), "92D200000003" + "939102" + "9111" + "CD0DAC" },
        { new InputMakeFaceFinish(new(1)), "92D200000002" + "919101" },
        { new InputMakeFacePartsRelease(new(10_001), new(1), new(5)), "92D200000006" + "9391CD2711" + "9101" + "9105" },
        {
            new InputMakeFaceParts(new(10_001), new(1), new(new(5), new(1, 0, 0), Quaternion.Identity)),
            "92D200000001" + "9391CD2711" + "9101" + "939105" + "93CA3F800000CA00000000CA00000000"
            + "94CA00000000CA00000000CA00000000CA3F800000"
        },
        {
            new InputViewTemporaryEvent(new ReleaseChip(new(0), new(24), true)),
            "92D200000000" + "91" + "92D200000004" + "93" + "9100" + "9118" + "C3"
        },
        {
            new InputViewTemporaryEvent(new MoveChip(new(0), new(1), 6, null, 90)),
            "92D200000000" + "91" + "92D200000002" + "9591009101" + "06C0" + "CA42B40000"
        },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Reads by the interface alone, so the bytes must tell the type of the record; writing it
        // again shows that nothing was lost.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
