using System.Diagnostics;

namespace Ludaro.Online.Service;

/// <summary>
/// Who has been in a room, by what only their devices know: nobody else comes as one of them while they are away. When these are too many,
/// whoever stayed for the shortest time is forgotten, so that a crowd that passes through pushes out only itself.
/// </summary>
internal sealed class KnownPlayers
{
    private readonly Dictionary<string, Player> players = [];

    public bool IsAnother(Member member) =>
        !member.IsProven && players.TryGetValue(member.UserId, out var known) && known.Secret != member.Secret && !known.IsForgotten;

    /// <summary>Changes nothing for a member who is there.</summary>
    public void Enter(Member member)
    {
        if (players.TryGetValue(member.UserId, out var last) && (last.IsForgotten || (member.IsProven && last.Secret != member.Secret)))
            players.Remove(member.UserId);
        if (players.Count >= Limits.KnownPlayers && !players.ContainsKey(member.UserId))
            players.Remove(players.Where(entry => entry.Value.Connections.Count == 0).MinBy(entry => entry.Value.Stayed).Key);
        players.TryAdd(member.UserId, new Player(member.Secret, member.IsProven));
        var player = players[member.UserId];
        if (player.Connections.Add(member))
            player.Stayed -= Stopwatch.GetTimestamp();
    }

    public void Leave(Member member)
    {
        if (!players.TryGetValue(member.UserId, out var player) || !player.Connections.Remove(member))
            return;
        player.Left = Stopwatch.GetTimestamp();
        player.Stayed += player.Left;
    }

    private sealed class Player(Guid secret, bool isProven)
    {
        private static readonly long ShortestMemory = 60 * Stopwatch.Frequency;

        public Guid Secret { get; } = secret;

        public HashSet<Member> Connections { get; } = [];

        /// <summary>How long they have been there in all, while they are away.</summary>
        public long Stayed { get; set; }

        public long Left { get; set; }

        /// <summary>
        /// Away for longer than they were there, unless the name is their own. Otherwise a short visit under somebody's name would keep the
        /// real one out for good.
        /// </summary>
        public bool IsForgotten =>
            !isProven && Connections.Count == 0 && Stopwatch.GetTimestamp() - Left > Math.Max(Stayed, ShortestMemory);
    }
}
