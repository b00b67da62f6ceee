/*
 * Pins the bytes in which moves are written, so that a change of their layout is noticed. Each
 * move is written and compared with its expected bytes, and these are then read and written again.
 */
using Game;
using GameScene.Glimmet;
using VelkCore;

namespace Ludaro.Glimmet.Tests;

public sealed class RecordTests
{
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputResultClose(new("ab")), "92D200000001" + "9191A26162" },
        { new InputResultCloseAll([new("ab")]), "92D200000002" + "919191A26162" },
        { new InputMakeDifference(new(2), new(5), [new LineStroke([])]), "92D200000003" + "9391029105919190" },
        { new InputRoundStartSync(new(2)), "92D200000004" + "919102" },
        { new InputSpotDifferenceChallenge(new(2), 1, 300), "92D200000007" + "93910201CD012C" },
        { new InputSpotDifferenceFinished(new(2)), "92D20000000A" + "919102" },
        { new InputOfflineWaitMakeStart(new(2)), "92D20000000B" + "919102" },
        { new InputOfflineWaitMakeFinish(new(2)), "92D20000000C" + "919102" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Reading gets nothing but the bytes and the interface, so they must tell which move it
        // is. Whatever the reader lost would be missing when the move is written again.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
