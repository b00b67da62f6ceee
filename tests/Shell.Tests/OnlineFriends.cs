using Ludaro.Online;
using Multiplay;
using R3;
using VelkMultiplay;
using VelkMultiplay.Realtime;

namespace Ludaro.Shell.Tests;

/// <summary>
/// People at the real room service, which the program finds too. They share the program's loop, each with a connection of their own.
/// </summary>
internal sealed class OnlineFriends : IDisposable
{
    private readonly TestProgram program;
    private ulong friends;

    public OnlineFriends(TestProgram program)
    {
        this.program = program;
        OnlineSettings.Current = new OnlineSettings
        {
            Regions = new Dictionary<string, Uri[]> { [""] = [Service.Rooms] },
            Configuration = Service.Configuration,
        };

        // The service needs real time, and after two minutes a host sends away whoever hasn't sat down.
        program.Host.Loop.Add(FramePhase.DeviceEvents, () => Thread.Sleep(1));
    }

    public RoomServiceProcess Service { get; } = new();

    public void Dispose()
    {
        Service.Dispose();
        OnlineSettings.Current = new OnlineSettings();
    }

    public Connection Open(string name, RoomType type, int seats, bool isInGame = false)
    {
        var user = Profile(name);
        var summary = SessionProperty.Create(GameTitle.Morvane, [user], 1, 1, seats, true, isInGame);
        var friend = Sit(name, mode => mode.CreateRoom(GameTitle.Morvane, user, summary, type, true, seats, friends, true));
        program.Await(async () =>
        {
            // The service hears one after the other: when it hands on the greeting, its list has the table.
            var greeting = friend.Chat.FirstAsync();
            friend.UpdatePublicVisibleState(type == RoomType.WithAnyone);
            friend.Publish(new EmoteChatBody(0));
            await greeting;
        });
        return friend;
    }

    /// <summary>A table in the list whose host answers nobody.</summary>
    /// <returns>The members there.</returns>
    public Func<int> OpenSilent(string name)
    {
        var summary = SessionProperty.Create(GameTitle.Morvane, [Profile(name)], 1, 1, 4, true, false);
        var properties = new Dictionary<RealtimeRoomPropertyKey, object>
        {
            [RealtimeRoomPropertyKey.C0] = 0, [RealtimeRoomPropertyKey.C1] = 0, [RealtimeRoomPropertyKey.SessionProperty] = Records.Write(summary),
        }.ToRealtimeHashtable();
        var members = 0;
        UserProfile.Mock = Profile(name);
        program.Await(async () =>
        {
            var client = new RealtimeNativeConnectionWrapper(uint.MaxValue, new CustomRealtimeAuthentication()).Client;
            client.Listen(notice => members += notice is Entered or MemberEntered ? 1 : 0);
            client.Connect(new RealtimeConnectionSettings(OnlineMode.RealtimeAppId, ZaboCore.Version.MatchingVersion(), "", [Service.Rooms]));
            await Frame.Until(() => client.IsConnected);
            client.Send(new CreateRoom("AAA111", 16, IsVisible: true, IsOpen: true, properties, [.. properties.Keys]));
            await Frame.Until(() => client.Room != null);
        });
        UserProfile.Mock = null;
        return () => members;
    }

    /// <summary>A table in the list whose host tells rubbish of it.</summary>
    public void OpenDamaged(string name)
    {
        var user = Profile(name);
        var summary = SessionProperty.Create(GameTitle.Morvane, [user], 1, 1, 4, true, false);
        var room = Enter(name, mode => mode.CreateRoom(GameTitle.Morvane, user, summary, RoomType.WithAnyone, true, 4, friends, true));
        program.Do(() =>
        {
            room.SetRoomProperty(0, [77]);
            room.SetRoomSearchPropertyKey(RealtimeRoomPropertyKey.C1, 0);
        });
    }

    public Connection Join(string name, RoomId code) => Sit(name, mode => mode.JoinRoom(code, Profile(name), friends, true));

    private Connection Sit(string name, Func<OnlineMode, Task<Result<IRoomConnection>>> enter)
    {
        var room = Enter(name, enter);
        return program.Do(() => new Connection(room, friends));
    }

    private IRoomConnection Enter(string name, Func<OnlineMode, Task<Result<IRoomConnection>>> enter)
    {
        UserProfile.Mock = Profile(name);
        friends++;
        var room = program.Await(async () => await enter((await OnlineMode.Connect(null)).Value)).Value;
        UserProfile.Mock = null;
        return room;
    }

    private static UserProfile Profile(string name) =>
        new(new UserId(name), new UserName(name), MainMaster.UserIconAll[0].Id, MainMaster.UserColorAll[0].Id);
}
