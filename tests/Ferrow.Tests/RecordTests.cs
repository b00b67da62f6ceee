/*
 * Pins the exact bytes that Records writes for finished, synchronised and temporary moves, built
 * from one set of tiles that Tiles makes anew for each row that needs it.
 */
using Game.Ferrow;
using GameScene.Ferrow;

namespace Ludaro.Ferrow.Tests;

public sealed class RecordTests
{
    private const string Square = "9199" + "92910000" + "92910100" + "92910200" + "92910300"
        + "92910400" + "92910500" + "92910600" + "92910700" + "92910801";

    public static TheoryData<IGameInputEvent, string> Layouts => new()
    {
        { new InputFinish(new(2), 5_000_000_000, Tiles(), FinishType.TimeUp), "92D200000003" + "949102CF000000012A05F200" + Square + "02" },
        { new InputRoundStartSync(new("ab")), "92D200000004" + "9191A26162" },
        { new InputRoundStartSyncAll([new("ab")]), "92D200000005" + "919191A26162" },
        { new InputViewTemporaryEvent(new SyncTileState(new(1), Tiles())), "92D200000000" + "9192D200000001" + "929101" + Square },
        {
            new InputViewTemporaryEvent(new SyncClock(3, 100, [new(new(1), Tiles())])),
            "92D200000000" + "9192D200000002" + "93036491" + "929101" + Square
        },
    };

    [Theory]
    [MemberData(nameof(Layouts))]
    public void MovesHaveTheirExactBytes(IGameInputEvent move, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(move)));
        // Reading back is judged by writing again, so the moves need no equality of their own: a
        // value lost in reading would change the bytes.
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(Records.Read<IGameInputEvent>(Convert.FromHexString(bytes)))));
    }

    private static TileSetSyncData Tiles()
    {
        // One tile is turned over so that the sides aren't all alike in the expected bytes.
        var tiles = new TileSet();
        tiles.Flip(new TileId(8));
        return tiles.GetSyncData();
    }
}
