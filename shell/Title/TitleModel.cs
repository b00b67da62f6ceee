using Master.Definition;
using Multiplay;
using VelkMultiplay;
using Zabo.Misc;

namespace UiModel;

/// <summary>What the title menu can do: open a table, change the language, open pages on the web.</summary>
/// <param name="restart">Begins again at the title, with everything in the new language.</param>
public sealed class TitleModel(ModelRoot modelRoot, SceneObject loadingCover, Action restart) : ITitleModel, IModelBody, IDisposable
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

    public async Task<Result<Connection>> CreateOfflineRoom(GameTitle gameTitle, GuestPlayer[] guests, DumpRoomState? dumpRoomState = null)
    {
        var connectTime = (ulong)DateTime.UtcNow.Ticks;
        using var processing = this.Processing();
        var mode = await ConnectOffline();
        var room = await mode.CreateRoom(gameTitle, UserProfile.Get(), guests, connectTime, IsFreeCommunicationAvailable, dumpRoomState);
        return room.IsSuccess
            ? VelkCore.Result.Success(connection = new Connection(room.Value, connectTime))
            : VelkCore.Result.Failure<Connection>(room.Exception!);
    }

    public Task<Result<Connection>> CreateOnlineRoom(GameTitle gameTitle, TableConfig config, string? fixedRegion, RoomId? fixedRoomId) =>
        Unreachable<Connection>();

    public Task<Result<Connection>> JoinOnlineRoom(RoomId roomId, string? fixedServer) => Unreachable<Connection>();

    public Task<Result<Connection>> CreateBleLocalRoom(GameTitle gameTitle) => Unreachable<Connection>();

    public Task<Result<Connection>> JoinBleLocalRoom(RoomId roomId) => Unreachable<Connection>();

    public Task<Result<(RoomInfo[] Rooms, int Count)>> FetchOnlineRooms() => Unreachable<(RoomInfo[], int)>();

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

    private static void OpenPage(string? address)
    {
        if (address != null)
            WebsiteSettings.Open(address);
    }

    private async Task<OfflineMode> ConnectOffline()
    {
        if (lobby is OfflineMode { Active: true } held)
            return held;
        await DisconnectAll();
        var mode = OfflineMode.Connect();
        lobby = mode;
        return mode;
    }

    /// <summary>There is no way to tables on other devices yet.</summary>
    private async Task<Result<T>> Unreachable<T>()
    {
        using var processing = this.Processing();
        await DisconnectAll();
        return VelkCore.Result.Failure<T>(new NotSupportedException("Other devices can't be reached."));
    }
}
