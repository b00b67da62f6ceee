using System.Diagnostics;

namespace Ludaro.Online.Service;

/// <summary>
/// Who has been in a room, by what only their devices know: nobody else comes as one of them while they are away. When these are too many,
/// whoever stayed for the shortest time is forgotten, so that a crowd that passes through pushes out only itself.
/// </summary>
internal sealed class KnownPlayers
{
    private readonly Dictionary<string, Player> players = [];

    public bool IsAnother(Member member) => players.TryGetValue(member.UserId, out var known) && known.Secret != member.Secret;

    public void Enter(Member member)
    {
        if (players.Count >= Limits.KnownPlayers && !players.ContainsKey(member.UserId))
            players.Remove(players.Where(entry => entry.Value.Connections == 0).MinBy(entry => entry.Value.Stayed).Key);
        players.TryAdd(member.UserId, new Player(member.Secret));
        var player = players[member.UserId];
        player.Connections++;
        player.Stayed -= Stopwatch.GetTimestamp();
    }

    public void Leave(Member member)
    {
        var player = players[member.UserId];
        player.Connections--;
        player.Stayed += Stopwatch.GetTimestamp();
    }

    private sealed class Player(Guid secret)
    {
        public Guid Secret { get; } = secret;

        public int Connections { get; set; }

        /// <summary>How long they have been there in all, while they are away.</summary>
        public long Stayed { get; set; }
    }
}
