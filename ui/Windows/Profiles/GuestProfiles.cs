using Master;
using Master.Definition;
using VelkCore.Random;

namespace Ui.Window;

/// <summary>The guests of one set-up: where they come from, and what is remembered of them.</summary>
public sealed class GuestProfiles
{
    private readonly UserProfile user = UserProfile.Get();

    public GuestProfiles(int count) => Guests = CreateDefaultGuests(count);

    /// <summary>One for each seat. The first guest is player 2.</summary>
    public IReadOnlyList<ReactiveProperty<EditableGuestProfile>> Guests { get; }

    /// <summary>Those who played here before, oldest first.</summary>
    public GuestHistory[] History { get; private set; } =
        Static.Repository.LoadOrDefault(Tag<GuestHistoryHolder>.Type, () => GuestHistoryHolder.Default).History;

    /// <summary>Keeps names and icons for the next set-up, and gives the guests as players.</summary>
    public GuestPlayer[] SaveStoredGuestDefaultName()
    {
        var seats = Static.Repository.Load(Tag<StoredGuestDefaultName>.Type).Stored;
        var now = Guests.Select(guest => new StoredGuestProfile(guest.Value.Name, guest.Value.Icon));
        Static.Repository.Save(new StoredGuestDefaultName([.. now, .. seats[Guests.Count..]]));
        return [.. Guests.Select((guest, seat) =>
            new GuestPlayer(user.UserId, guest.Value.Name, guest.Value.Icon, guest.Value.Color, seat + 1, 0))];
    }

    /// <summary>Each name stands once in the history, where it played last.</summary>
    public async Task SaveGuestHistory()
    {
        var history = History.ToList();
        foreach (var guest in Guests.Select(guest => guest.Value))
        {
            history.RemoveAll(entry => entry.Name == guest.Name);
            history.Add(new GuestHistory(guest.Name, guest.Icon, guest.Color));
        }
        GuestHistory[] latest = [.. history.TakeLast(GuestHistoryHolder.Limit)];
        await Static.Repository.Commit(Command.Save(new GuestHistoryHolder(latest)));
        History = latest;
    }

    private ReactiveProperty<EditableGuestProfile>[] CreateDefaultGuests(int count)
    {
        var icons = MainMaster.UserIconForPlayer(UnlockedItems.Load());
        if (!Static.Repository.TryLoad(Tag<StoredGuestDefaultName>.Type, out var seats))
            Static.Repository.Save(seats = Draw(icons));
        var colors = GuestColorSelectorFactory.Create(user.Color);
        return [.. seats.Stored.Take(count).Select((guest, seat) =>
            new ReactiveProperty<EditableGuestProfile>(new(guest.Name, guest.Icon, colors.Get(seat + 2))))];
    }

    /// <summary>Different people with different icons, and none with the user's.</summary>
    private StoredGuestDefaultName Draw(UserIconMaster[] icons)
    {
        var names = Static.Repository.Load(Tag<ITranslator>.Type).GetTranslator<GuestMasterId>(Tag<IHashedId>.Type);
        var guests = MainMaster.GuestAll.Shuffle(LinqExtensions.DefaultRandom);
        var faces = icons.Where(icon => icon.Id != user.Icon).Shuffle(LinqExtensions.DefaultRandom);
        return new([.. guests.Zip(faces).Take(StoredGuestDefaultName.Seats)
            .Select(pair => new StoredGuestProfile(UserName.Create(names.Get(pair.First.Id)), pair.Second.Id))]);
    }
}
