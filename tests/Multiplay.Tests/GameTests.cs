/*
 * Plays whole games over the simulated network, with Mira as host and Toni as guest from the
 * constructor on. Start publishes a game setup, Play opens a member's in-game connection and
 * collects what it hears, and HeardByNewcomer shows what the room still keeps by letting somebody
 * join and leave. The tests compare these lists to check order, catching up and who may remove
 * stored records. Frames or Pass must run between an action and its check, or the messages have
 * not arrived yet.
 */
using Multiplay;
using VelkCore;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>Games at a table of several devices. Their records are plain texts here.</summary>
public sealed class GameTests : RoomTest
{
    private readonly SimulatedTable table;
    private readonly Connection mira;
    private readonly Connection toni;

    public GameTests()
    {
        table = new SimulatedTable(Network);
        // Whoever sits down first is the host, so the order of these two lines matters to the
        // tests about removal.
        mira = Await(() => table.Sit("Mira"));
        toni = Await(() => table.Sit("Toni"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void ALateMemberHearsTheGameFromItsBeginningAndPlaysOn(int delay)
    {
        Network.LongestDelay = delay;
        Start();
        Pass(2);
        var (first, second) = (Play(mira, startingUser: true), Play(toni, startingUser: true));
        // Mira publishes rounds 0, 3, 6 up to 18, which is 7 records, and Toni the other 13. Two
        // senders make the shared order worth checking, above all with delays.
        for (var i = 0; i < 20; i++)
        {
            (i % 3 == 0 ? first : second).Connection.Publish(EventCode.InGame, $"{i}");
            second.Connection.Publish(EventCode.Volatile, "cursor");
            Frames(2);
        }
        Pass(3);
        var late = Await(() => table.Sit("Late"));
        // Published after Late has joined but before it opens its game, so this record must be
        // kept for it in the meantime.
        first.Connection.Publish(EventCode.InGame, "meanwhile");
        var third = Play(late, startingUser: false);
        Pass(5);
        third.Connection.Publish(EventCode.InGame, "late");
        Pass(3);

        Assert.All([first, second, third], player => Assert.Single(player.Heard, record => record.Record == "synced"));
        Assert.Equal((mira.Id, "synced"), first.Heard[0]);
        Assert.Equal((toni.Id, "synced"), second.Heard[0]);
        // The last entry is Late's own record and its sync mark stands just before it: the whole
        // past comes first, then the mark, then new play.
        Assert.Equal((late.Id, "synced"), third.Heard[^2]);
        // The 20 numbered records, "meanwhile" and "late" make 22. A cursor would raise the count,
        // so volatile records must not be replayed.
        Assert.Equal(22, third.Heard.Count(record => record.Record != "synced"));
        Assert.Equal(Moves(first), Moves(second));
        Assert.Equal(Moves(first), Moves(third));

        static IEnumerable<(InRoomConnectionId, string)> Moves(Player player) =>
            player.Heard.Where(record => record.Record is not ("synced" or "cursor"));
    }

    [Fact]
    public void OneWhoCameBetweenTheSetupAndTheStartIsInStepAtOnce()
    {
        Pass(2);
        Start();
        Frames(3);
        // Toni opens the game before the host does and is not a starting user, yet must be in step
        // at once and hear the move after the mark.
        var player = Play(toni, startingUser: false);
        Play(mira, startingUser: true).Connection.Publish(EventCode.InGame, "move");
        Frames(3);
        Assert.Equal(["synced", "move"], player.Heard.Select(record => record.Record));
    }

    [Fact]
    public void OnlyTheHostRemovesAFinishedGameAndNeverTheNext()
    {
        var (heardByMira, heardByToni) = (Listen(mira.LobbyMessage), Listen(toni.LobbyMessage));
        Start();
        Frames(3);
        // A guest's finish and a guest's deletion of the full range must both leave the stored
        // start in place, so a newcomer still hears one message.
        toni.FinishGame(Game(heardByToni));
        Do(() => toni.DeleteStoredMessage(EventCode.Min, EventCode.Max));
        Assert.Single(HeardByNewcomer());
        mira.FinishGame(Game(heardByMira));
        Assert.Empty(HeardByNewcomer());

        // Keeps the setup of the first game. Finishing with it after the second start must not
        // remove the second game.
        var finished = Game(heardByMira);
        Start();
        Frames(3);
        mira.FinishGame(finished);
        Assert.Single(HeardByNewcomer());

        // The host leaves before it has come to the end.
        toni.FinishGame(Game(heardByToni));
        // Toni's earlier finish had no effect while Mira was host. Once she is gone and Toni takes
        // over, the game must disappear without another call.
        table.CutOff(mira);
        Frames(5);
        Assert.Empty(HeardByNewcomer());

        // Takes the newest lobby message and expects it to be a start, so frames must have passed
        // since Start.
        static GameSetupParams Game(List<ILobbyMessage> heard) => ((GameStart)heard[^1]).SetupParams;
    }

    /// <summary>Whoever comes later has the same game, whatever a guest does.</summary>
    [Fact]
    public void OnlyTheHostTakesRecordsBackAndNeverOneThatSharesItsCode()
    {
        Start();
        Pass(2);
        var (first, second) = (Play(mira, startingUser: true).Connection, Play(toni, startingUser: true).Connection);
        (uint, string)[] records = [(20_001, "replaced"), (20_002, "shared"), (20_002, "slipped in"), (20_004, "done"), (20_005, "undone")];
        foreach (var (code, record) in records)
            second.Publish(new(code), record);
        second.Publish(EventCode.InGame, "move");
        Frames(3);
        // A guest's deletion has no effect, so "move" is still there for Late.
        second.Delete(EventCode.InGame);
        first.Delete(new(20_001));
        // Two records share 20,002, so neither this call nor the range after it may remove them.
        // The last range takes both its ends, 20,004 and 20,005.
        first.Delete(new(20_002));
        first.Delete(new(20_002), new(20_004));
        first.Delete(new(20_004), new(20_005));
        Frames(3);
        var late = Play(Await(() => table.Sit("Late")), startingUser: false);
        Pass(2);
        Assert.Equal(["shared", "slipped in", "move", "synced"], late.Heard.Select(record => record.Record));
    }

    private void Start() => mira.Publish(new GameStart(new GameSetupParams(
        mira.GameRule.CurrentValue, [], 1, new Dictionary<UserId, ulong>(), new Dictionary<string, string>(), null)));

    /// <summary>What the room tells one who joins now.</summary>
    private List<ILobbyMessage> HeardByNewcomer()
    {
        Frames(3);
        // The frame number keeps the names of successive newcomers apart, since frames pass on
        // each call.
        var newcomer = Await(() => table.Sit($"Guest {Host.Loop.Time.Frame}"));
        var heard = Listen(newcomer.LobbyMessage);
        Frames(3);
        // Leaves again so that the next check starts from the same members.
        newcomer.Dispose();
        Frames(3);
        return heard;
    }

    private Player Play(Connection connection, bool startingUser)
    {
        var game = Do(() => connection.GetInGameConnection(startingUser, "synced"));
        return new Player(game, Listen(game.InGameMessage.ReadAll()));
    }

    /// <summary>
    /// Heard keeps growing while frames pass; it is no snapshot.
    /// </summary>
    private sealed record Player(InGameConnection<string> Connection, List<(InRoomConnectionId Sender, string Record)> Heard);
}
