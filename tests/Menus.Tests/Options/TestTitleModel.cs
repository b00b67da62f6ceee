/*
 * Answers the windows' requests without a network or a browser. Pages to open, language changes
 * and disconnects are added to Asked in the order they come, and their tasks are already complete,
 * so an await goes straight on.
 */
using R3;

namespace Ludaro.Menus.Tests;

/// <summary>Notes what the windows ask for.</summary>
internal sealed class TestTitleModel : ITitleModel
{
    public List<string> Asked { get; } = [];

    public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

    public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);

    public Language Language => Language.English;

    public bool LocalSupported => false;

    public bool BleLocalSupported => true;

    public bool IsFreeCommunicationAvailable => true;

    public ReadOnlyReactiveProperty<string?> OnlineRegion { get; } = new ReactiveProperty<string?>(null);

    /// <summary>
    /// This throws at the call itself, not through a returned task.
    /// </summary>
    public Task<VelkCore.Result<(RoomInfo[] Rooms, int Count)>> FetchOnlineRooms() => throw new NotSupportedException();

    public Task<VelkCore.Result<(RoomInfo[] Rooms, int Count)>> FetchLocalRooms() => throw new NotSupportedException();

    public void OpenContactPage() => Asked.Add("contact");

    public void OpenTwitterPage() => Asked.Add("twitter");

    public void OpenOfficialWebsite() => Asked.Add("website");

    /// <summary>
    /// English is noted as "language English"; null leaves nothing after the space.
    /// </summary>
    public Task ChangeLanguage(Language? language) => Ask($"language {language}");

    public Task DisconnectAll() => Ask("disconnect");

    private Task Ask(string what)
    {
        Asked.Add(what);
        return Task.CompletedTask;
    }
}
