using System.Diagnostics;
using Ludaro.Engine;
using Master;
using Multiplay;
using VelkCore;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>People who meet through the real service. Their programs share one loop here.</summary>
public abstract class OnlineTest : TestProgram
{
    private const int Seats = 8;

    private ulong lastConnectTime;

    protected OnlineTest(params string[] settings)
    {
        Service = new RoomServiceProcess(settings);
        Use(Service);
        Host.Loop.Noted = Noted.Add;

        // The service needs real time.
        Host.Loop.Add(FramePhase.DeviceEvents, () => Thread.Sleep(1));
    }

    protected RoomServiceProcess Service { get; }

    /// <summary>What the log of the program would say.</summary>
    protected List<string> Noted { get; } = [];

    /// <summary>Whoever connects from now on does it there.</summary>
    protected static void Use(RoomServiceProcess service) => OnlineSettings.Current = new OnlineSettings
    {
        Regions = new Dictionary<string, Uri[]> { [""] = [service.Rooms] },
        Configuration = service.Configuration,
    };

    protected OnlineMode Connect(string name)
    {
        UserProfile.Mock = Profile(name);
        return Await(() => OnlineMode.Connect(null)).Value;
    }

    protected Connection Open(string name, RoomType type = RoomType.WithFriendsAllGames, RoomId? code = null)
    {
        var room = TryOpen(name, type, code).Value;
        return Do(() => new Connection(room, lastConnectTime));
    }

    protected Result<IRoomConnection> TryOpen(string name, RoomType type = RoomType.WithFriendsAllGames, RoomId? code = null)
    {
        var (mode, profile) = (Connect(name), Profile(name));
        var summary = SessionProperty.Create(GameTitle.Morvane, [profile], 1, 1, Seats, true, false);
        return Await(() => mode.CreateRoom(GameTitle.Morvane, profile, summary, type, true, Seats, ++lastConnectTime, true, code));
    }

    protected Result<IRoomConnection> TryJoin(string name, RoomId code)
    {
        var mode = Connect(name);
        return Await(() => mode.JoinRoom(code, Profile(name), ++lastConnectTime, true));
    }

    protected Connection Join(string name, RoomId code)
    {
        var room = TryJoin(name, code).Value;
        return Do(() => new Connection(room, lastConnectTime));
    }

    protected void Until(Func<bool> condition) => Await(() => Frame.Until(condition));

    /// <summary>Until the news of who is at the table has reached these members.</summary>
    protected void UntilAllSee(string[] names, params Connection[] members) =>
        Until(() => members.All(member => Names(member).SequenceEqual(names)));

    /// <summary>Asks the service again and again, until it has heard of what others did.</summary>
    /// <param name="describe">What to say of it when that never comes.</param>
    protected void Retry(Func<bool> attempt, Func<string>? describe = null)
    {
        for (var patience = Stopwatch.StartNew(); !attempt(); Frames())
            {
            if (patience.Elapsed > Patience)
                Assert.Fail(describe?.Invoke() ?? "The service never hears of it.");
        }
    }

    protected static string[] Names(Connection connection) =>
        [.. connection.Members.CurrentValue.Select(member => member.Profile.UserId.Value)];

    public override void Dispose()
    {
        // First: the base fails the test for what went wrong in it.
        Service.Dispose();
        UserProfile.Mock = null;
        OnlineSettings.Current = new OnlineSettings();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static UserProfile Profile(string name) =>
        new(new UserId(name), new UserName(name), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[0].Id);
}
