using Master.Definition;
using Multiplay;
using VelkMultiplay;
using Zabo.Misc;

namespace UiModel;

/// <summary>What the title menu can do: open a table, change the language, open pages on the web.</summary>
/// <param name="restart">Begins again at the title, with everything in the new language.</param>
public sealed partial class TitleModel(ModelRoot modelRoot, SceneObject loadingCover, Action restart) : ITitleModel, IModelBody, IDisposable
{
    private readonly ReactiveProperty<string?> onlineRegion = new();
    private ILobby? lobby;
    private Connection? connection;

    public ReactiveProperty<int> DisableInputsCount => modelRoot.DisableInputsCount;

    public ReactiveProperty<int> ProcessingCount => modelRoot.ProcessingCount;

    ReadOnlyReactiveProperty<int> IModel.ProcessingCount => ProcessingCount;

    public Language Language { get; } = TextManager.Language;

    public bool LocalSupported => false;

    public bool BleLocalSupported => true;

    /// <summary>Nothing on the desktop keeps people from talking to each other.</summary>
    public bool IsFreeCommunicationAvailable => true;

    /// <summary>The region of the last online connection.</summary>
    public ReadOnlyReactiveProperty<string?> OnlineRegion => onlineRegion;

    public Task<Result<Connection>> CreateOfflineRoom(GameTitle gameTitle, GuestPlayer[] guests, DumpRoomState? dumpRoomState = null) =>
        Enter(ConnectOffline, (mode, user, time) =>
            mode.CreateRoom(gameTitle, user, guests, time, IsFreeCommunicationAvailable, dumpRoomState));

    public Task<Result<Connection>> CreateBleLocalRoom(GameTitle gameTitle) =>
        Enter(ConnectNearby, (mode, user, time) => mode.CreateRoom(gameTitle, user, time, IsFreeCommunicationAvailable));

    /// <summary>What can't be a code isn't looked for.</summary>
    public Task<Result<Connection>> JoinBleLocalRoom(RoomId roomId, CancellationToken givenUp = default) =>
        roomId.ValidateBasedOnRandomCreatedRoomIdFormat()
            ? Enter(ConnectNearby, (mode, user, time) => mode.JoinRoom(roomId, user, time, IsFreeCommunicationAvailable, givenUp))
            : NotExists();

    public Task<Result<(RoomInfo[] Rooms, int Count)>> FetchLocalRooms() => Unreachable<(RoomInfo[], int)>();

    /// <summary>Gives up the way to other players, not the room that was entered through it.</summary>
    public async Task DisconnectAll()
    {
        if (lobby is { } held)
            await held.DisposeAsync();
        (lobby, onlineRegion.Value) = (null, null);
    }

    /// <summary>The dialog that somebody left for the title, once.</summary>
    public AutoOpenDialog? PopAutoOpenDialog()
    {
        var dialog = Static.Repository.LoadOrDefault(Tag<AutoOpenDialog>.Type);
        Static.Repository.Remove(Tag<AutoOpenDialog>.Type);
        return dialog;
    }

    public void OpenContactPage() => OpenPage(WebsiteSettings.Contact);

    public void OpenTwitterPage() => OpenPage(WebsiteSettings.Twitter);

    public void OpenOfficialWebsite() => OpenPage(WebsiteSettings.Official);

    /// <summary>When the texts can't be read or the choice not be saved, everything stays as it was.</summary>
    public async Task ChangeLanguage(Language? language)
    {
        loadingCover.Active = true;
        var preferences = Static.Repository.LoadOrDefault(Tag<ZaboPreferences>.Type, () => ZaboPreferences.Default);
        var before = preferences.Language;
        try
        {
            await TextManager.Load(language);
            preferences.Language = language;
            await Static.Repository.Commit(Command.Save(preferences));
        }
        catch
        {
            loadingCover.Active = false;
            preferences.Language = before;
            _ = Static.Repository.Commit(Command.Save(preferences));
            await TextManager.Load(Language);
            throw;
        }
        restart();
    }

    public void Dispose()
    {
        connection?.Dispose();
        lobby?.DisposeAsync().AsTask().Detach();
    }

    private static Task<Result<Connection>> NotExists() => Task.FromResult(
        VelkCore.Result.Failure<Connection>(new JoinRoomException(JoinRoomExceptionReason.NotExists, "Room code format error.")));

    private static void OpenPage(string? address)
    {
        if (address != null)
            WebsiteSettings.Open(address);
    }

    private Task<Result<OfflineMode>> ConnectOffline() =>
        Connect(() => Task.FromResult(VelkCore.Result.Success(OfflineMode.Connect())), _ => null);

    private Task<Result<BleMode>> ConnectNearby() => Connect(BleMode.Connect, _ => null);

    /// <summary>The way that is there already, or a new one in its place.</summary>
    private async Task<Result<TMode>> Connect<TMode>(Func<Task<Result<TMode>>> connect, Func<TMode, string?> regionOf)
        where TMode : class, ILobby
    {
        if (lobby is TMode { Active: true } held)
            return VelkCore.Result.Success(held);
        if (lobby is { } other)
            await other.DisposeAsync();
        lobby = null;
        var mode = await connect();
        if (mode.IsSuccess)
            (lobby, onlineRegion.Value) = (mode.Value, regionOf(mode.Value));
        return mode;
    }

    private async Task<Result<Connection>> Enter<TMode>(
        Func<Task<Result<TMode>>> connect, Func<TMode, UserProfile, ulong, Task<Result<IRoomConnection>>> open)
    {
        var connectTime = (ulong)DateTime.UtcNow.Ticks;
        using var processing = this.Processing();
        var mode = await connect();
        if (!mode.IsSuccess)
            return VelkCore.Result.Failure<Connection>(mode.Exception!);
        var room = await open(mode.Value, UserProfile.Get(), connectTime);
        if (!room.IsSuccess)
            return VelkCore.Result.Failure<Connection>(room.Exception!);
        try
        {
            return VelkCore.Result.Success(connection = new Connection(room.Value, connectTime));
        }
        catch (Exception damage)
        {
            // Its host tells rubbish of it: there are other tables.
            MainLoop.Current.Noted($"Table {room.Value.RoomId.Value} can't be entered: {damage}");
            room.Value.Dispose();
            return VelkCore.Result.Failure<Connection>(new JoinRoomException(JoinRoomExceptionReason.NotExists, damage.Message));
        }
    }

    /// <summary>Nearby tables are found by their codes, not by a list.</summary>
    private async Task<Result<T>> Unreachable<T>()
    {
        using var processing = this.Processing();
        await DisconnectAll();
        return VelkCore.Result.Failure<T>(new NotSupportedException("Other devices can't be reached."));
    }
}
