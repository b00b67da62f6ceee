namespace GameScene.Ferrow;

/// <summary>How the people of this device have played so far, for the next game until the program ends.</summary>
public sealed class FerrowControlTypeMemo : IStorable<FerrowControlTypeMemo, VolatileStorage>
{
    private readonly List<FerrowControlTypePlayer> list = [];

    /// <summary>Who has a name of their own is known by it, at whichever place they sit.</summary>
    public FerrowControllerControlType Get(UserName name, int localIndex)
    {
        FerrowControlTypePlayer[] known = [.. list.Where(player => player.Name == name)];
        var player = known is [var only] ? only : known.FirstOrDefault(player => player.LocalIndex == localIndex);
        return player?.Controller ?? FerrowControllerControlType.DefaultNormal;
    }

    public void Save(IReadOnlyList<FerrowControlTypePlayer> players)
    {
        list.RemoveAll(known => players.Any(player => player.Name == known.Name));
        list.AddRange(players);
    }
}

public sealed record FerrowControlTypePlayer(UserName Name, int LocalIndex, FerrowControllerControlType Controller);

/// <summary>How each player of this device moves tiles with a controller: chosen before, changed while playing, and kept.</summary>
public sealed class ControlTypes
{
    private readonly IReadOnlyDictionary<PlayerId, IUserOrGuestPlayer> people;
    private readonly Dictionary<PlayerId, ReactiveProperty<FerrowControllerControlType>> types = [];

    public ControlTypes(Match match)
    {
        people = match.MyPlayerIds.ToDictionary(id => id, id => (IUserOrGuestPlayer)match.Seats[id]);
        var memo = Static.Repository.LoadOrNew(Tag<FerrowControlTypeMemo>.Type);
        foreach (var (id, player) in people)
            types.Add(id, new(memo.Get(player.Name, player.LocalIndex)));
        if (User is { } user)
            types[user].Value = Static.Repository.LoadOrNew(Tag<FerrowConfig>.Type).ControllerControlType;
    }

    public ReactiveProperty<FerrowControllerControlType> this[PlayerId player] => types[player];

    /// <summary>Whose choice is saved with the program's options.</summary>
    private PlayerId? User => people.Where(player => player.Value is UserPlayer).Select(player => (PlayerId?)player.Key).FirstOrDefault();

    public async Task Save()
    {
        var memo = Static.Repository.LoadOrNew(Tag<FerrowControlTypeMemo>.Type);
        memo.Save([.. people.Select(player =>
            new FerrowControlTypePlayer(player.Value.Name, player.Value.LocalIndex, types[player.Key].Value))]);
        Static.Repository.Save(memo);
        if (User is { } user)
            await Match.Save(Command.Change(Tag<FerrowConfig>.Type, config => config.ControllerControlType = types[user].Value));
    }
}
