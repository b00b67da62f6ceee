namespace Game.Tessaly;

/// <summary>Who can go how far.</summary>
public static class Movement
{
    /// <summary>The robot gets no farther than the second space where it can stop.</summary>
    private const int RobotStops = 2;

    /// <summary>The space so many steps away; none beyond the ends.</summary>
    public static Space? Away(this Space from, int step)
    {
        var space = from;
        for (var left = Math.Abs((long)step); left > 0 && space != null; left--)
            space = space.Next(forward: step > 0);
        return space;
    }

    /// <summary>Where it stands, then towards the base, then towards the rover.</summary>
    public static List<(int Step, Space Space)> GetAvailableMoveSteps(this Robot robot)
    {
        List<(int, Space)> ways = [(0, robot.Position)];
        foreach (var direction in new[] { -1, 1 })
        {
            var stops = 0;
            for (var step = direction; stops < RobotStops && robot.Position.Away(step) is { } space; step += direction)
            {
                if (!Robot.CanStop(space))
                    continue;
                stops++;
                ways.Add((step, space));
            }
        }
        return ways;
    }

    /// <summary>Everything that the player's points are enough for: towards the base, then towards the rover, the nearest first.</summary>
    public static List<(int Step, Space Space, int Cost)> GetAvailableMoveSteps(this Player player)
    {
        List<(int, Space, int)> ways = [];
        foreach (var direction in new[] { -1, 1 })
        {
            var counted = 0;
            for (var step = direction; player.Position.Away(step) is { } space; step += direction)
            {
                if (!player.CanSkip(space))
                    counted++;
                var cost = player.CostOf(counted, space);
                if (cost > player.ActionPoint)
                    break;
                if (player.CanStop(space))
                    ways.Add((step, space, cost));
            }
        }
        return ways;
    }

    /// <summary>An inventor can stand on route pieces. Only one can have the rover.</summary>
    public static bool CanStop(this Player player, Space space) => space switch
    {
        BaseSpace => true,
        RoverSpace rover => !rover.IsRidden,
        _ => player.Role == Role.Inventor ? space.Pieces.All(piece => piece is RoutePiece) : space.Pieces.Count == 0,
    };

    /// <summary>Costs nothing to pass.</summary>
    public static bool CanSkip(this Player player, Space space) => space switch
    {
        BaseSpace => false,
        RoverSpace rover => rover.IsRidden,
        _ => space.Pieces.Count > 0,
    };

    /// <summary>The rover is twice as fast, and getting aboard takes the rest of a turn.</summary>
    /// <param name="counted">The spaces on the way that cost something, the last included.</param>
    private static int CostOf(this Player player, int counted, Space end)
    {
        var speed = player.IsRidingRover ? 2 : 1;
        var cost = (counted + (player.CanSkip(end) ? 1 : 0) + speed - 1) / speed;
        return end is RoverSpace { IsRidden: false } ? Math.Max(cost, player.ActionPoint) : cost;
    }
}
