using R3;

namespace Ui;

/// <summary>What the windows of the title menu ask for.</summary>
public interface ITitleModel : IModel
{
    Language Language { get; }

    bool LocalSupported { get; }

    bool BleLocalSupported { get; }

    bool IsFreeCommunicationAvailable { get; }

    ReadOnlyReactiveProperty<string?> OnlineRegion { get; }

    /// <summary>The rooms and how many the service knows.</summary>
    Task<Result<(RoomInfo[] Rooms, int Count)>> FetchOnlineRooms();

    Task<Result<(RoomInfo[] Rooms, int Count)>> FetchLocalRooms();

    void OpenContactPage();

    void OpenTwitterPage();

    void OpenOfficialWebsite();

    /// <summary>None: the language of the device.</summary>
    Task ChangeLanguage(Language? language);

    Task DisconnectAll();
}
