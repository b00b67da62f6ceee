namespace GameScene;

/// <content>Where everybody needs everybody, the people of the host play for whoever is away.</content>
public abstract partial class Match<TInput, TView>
{
    private readonly Dictionary<PlayerId, IPlayer> absent = [];

    /// <summary>If the seat's user is away now, the host decides for it until that user is back.</summary>
    public void PlayForAbsent(PlayerId seat)
    {
        if (!Synced.Value || !Connection.IsHost.CurrentValue || absent.ContainsKey(seat) || !IsAway(seat))
            return;
        var player = absent[seat] = seats[seat];
        seats[seat] = new GuestPlayer(Model.UserId, player.Name, player.Icon, player.Color, LocalIndex: 0, ConvertFromNpcIndex: seat.Value + 1);
    }

    /// <summary>Also in the middle of a decision.</summary>
    private void GiveBack()
    {
        PlayerId[] back = [.. absent.Keys.Where(seat => !IsAway(seat))];
        foreach (var seat in back)
        {
            absent.Remove(seat, out var player);
            seats[seat] = player!;
        }
        if (back.Length > 0)
            Flow.AskAgain();
    }

    private bool IsAway(PlayerId seat) =>
        Users.TryGetValue(seat, out var user) && Connection.Members.CurrentValue.All(member => member.Profile.UserId != user);
}
