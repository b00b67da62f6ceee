/*
 * Pins the exact bytes in which moves are written, since devices and stored games must be able to
 * read each other's records. A move is written and compared with its bytes, then the bytes are
 * read and written again, which shows that reading loses nothing.
 */
using System.Numerics;
using Game.Tumbrix;
using GameScene.Tumbrix;

namespace Ludaro.Tumbrix.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// The bytes are MessagePack. In the first row 92 is an array of two, D200000003 the number of
    /// the kind of move, 93 its three fields, 9101 and 9103 the ids 1 and 3 in arrays of their own,
    /// and C3 true. A changed field order or number shows up here.
    /// </summary>
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputRemoveHuman(new(1), new(3), true), "92D200000003" + "93" + "9101" + "9103" + "C3" },
        { new InputPutObjectsApply(new(2)), "92D200000008" + "919102" },
        {
            new InputPutObjectsLumber(new(10_001), new(7), new(1, 0, 0), Quaternion.Identity, new(0)),
            "92D200000005" + "95" + "91CD2711" + "9107" + "93CA3F800000CA00000000CA00000000"
            + "94CA00000000CA00000000CA00000000CA3F800000" + "9100"
        },
        {
            new InputRemoveHumanSimulation(new(new() { [new(5)] = new([new(0, new(Vector3.Zero, Quaternion.Identity), Vector3.Zero)], -1) })),
            "92D200000004" + "91" + "91" + "81" + "9105" + "92" + "91" + "9300" + "9293CA00000000CA00000000CA00000000"
            + "94CA00000000CA00000000CA00000000CA3F800000" + "93CA00000000CA00000000CA00000000" + "FF"
        },
        { new InputViewTemporaryEvent(new RemoveHumanSelecting(new(2), new(0))), "92D200000000" + "91" + "92D200000001" + "9291029100" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
