/*
 * Answers the title's menus from memory. Tables, usually made by MakeTables, is what a fetch
 * returns, unless Failure is set, which then takes its place. Opening pages, changing the language
 * and disconnecting only leave a word in Asked, and their tasks are complete at once.
 */
using Master;
using R3;
using Ui;
using VelkCore;
using VelkMultiplay;
using ZaboCore;
using Result = VelkCore.Result;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>What the menus of the title ask for, with tables that others have opened. It notes what it was asked.</summary>
public sealed class SampleTitle : ITitleModel
{
    public List<string> Asked { get; } = [];

    public RoomInfo[] Tables { get; set; } = [];

    /// <summary>Stands for a service that can't be reached, or that refuses the player.</summary>
    public Exception? Failure { get; set; }

    public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

    public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);

    public Language Language => LanguageMemo.Language;

    public bool LocalSupported => false;

    public bool BleLocalSupported => true;

    public bool IsFreeCommunicationAvailable => true;

    public ReadOnlyReactiveProperty<string?> OnlineRegion { get; init; } = new ReactiveProperty<string?>(null);

    /// <summary>Some wait, some play, some are full.</summary>
    public static RoomInfo[] MakeTables(int count, GameTitle game)
    {
        var most = MainMaster.Find(game).MaxPlayer;
        return [.. Enumerable.Range(0, count).Select(Make)];

        RoomInfo Make(int number)
        {
            // Between 1 and the game's maximum. With a maximum of 4, tables 0 to 3 get 1, 4, 3 and
            // 2 people, so the second one is full.
            var people = 1 + number * 7 % most;
            // Guests start at the table's own number, so neighbouring tables differ. Numbers wrap
            // at 40: table 39 with two people has guests 39 and 0.
            UserProfile[] users = [.. Enumerable.Range(number, people).Select(guest => SamplePeople.Get(guest % 40))];
            // Every fifth table is in a game: numbers 3, 8, 13 and so on.
            return new(
                new($"T{number}"), people, most,
                SessionProperty.Create(game, users, people, people, most, enableTextChat: false, isInGame: number % 5 == 3));
        }
    }

    /// <summary>
    /// Tables and Failure are read at the call, so a test can change them between two fetches. A
    /// failure comes back as a result and isn't thrown; the count is 0 whatever the tables.
    /// </summary>
    public Task<Result<(RoomInfo[] Rooms, int Count)>> FetchOnlineRooms() => Task.FromResult(
        Failure == null ? Result.Success((Tables, 0)) : Result.Failure<(RoomInfo[], int)>(Failure));

    public Task<Result<(RoomInfo[] Rooms, int Count)>> FetchLocalRooms() => FetchOnlineRooms();

    public void OpenContactPage() => Asked.Add("contact");

    public void OpenTwitterPage() => Asked.Add("twitter");

    public void OpenOfficialWebsite() => Asked.Add("website");

    public Task ChangeLanguage(Language? language) => Ask($"language {language}");

    public Task DisconnectAll() => Ask("disconnect");

    private Task Ask(string what)
    {
        Asked.Add(what);
        return Task.CompletedTask;
    }
}
