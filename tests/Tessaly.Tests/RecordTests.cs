/*
 * Pins the exact bytes in which Records writes the inputs of a game. Each row of Layouts pairs an
 * input with its hex text, and the test compares both writing it and reading it back against that
 * text.
 */
using Game.Tessaly;
using GameScene.Tessaly;
using VelkCore;
using ZaboCore;

namespace Ludaro.Tessaly.Tests;

public sealed class RecordTests
{
    /// <summary>
    /// The texts are joined from pieces so that nested parts stand apart. Null, empty lists and
    /// negative numbers have rows as well.
    /// </summary>
    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputAssignRole(new(1), Role.Veteran), "92D20000000092" + "910101" },
        { new InputAssignRole(new(1), null), "92D20000000092" + "9101C0" },
        { new InputRollDice(new(0), new(5)), "92D20000000492" + "91009105" },
        { new InputTakeAction(new(11001), new(2), new MoveCommand(-3)), "92D20000000693" + "91CD2AF9" + "9102" + "92D20000000091FD" },
        {
            new InputTakeAction(new(11001), new(2), new ContainerSharing(new(1), [new(4)], [], [], [new(20)])),
            "92D20000000693" + "91CD2AF9" + "9102" + "92D20000000395" + "9101" + "919104" + "9090" + "919114"
        },
        { new InputRevertAction(new(11002), new(2)), "92D20000000792" + "91CD2AFA" + "9102" },
        { new InputReplenishOxygen(new(2), true), "92D20000000992" + "9102C3" },
        { new InputViewTemporaryEvent(new DiceRollStart(new(1), null, 200, 3)), "92D20000000A91" + "92D20000000394" + "9101C0CCC803" },
        { new InputPutMyPlayerObjectAll([new("ab")]), "92D20000000E91" + "9191A26162" },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Writing again what was read checks the reader too, without needing the events to be
        // comparable.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }
}
