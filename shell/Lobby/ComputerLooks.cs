using VelkCore.Random;

namespace UiModel;

/// <summary>Computers have faces and colours that nobody else at the table has; people may look alike.</summary>
internal static class ComputerLooks
{
    /// <summary>Changes only what a computer doesn't have yet, or what somebody else has too.</summary>
    public static void Choose(LobbyPlayer[] seats)
    {
        var icons = MainMaster.UserIconForNpc(UnlockedItems.Load()).Select(icon => icon.Id);
        var colors = MainMaster.UserColorAll.Where(row => row.Random).Select(row => row.Color);
        foreach (var (i, seat) in seats.Index())
        {
            if (seat.Player is not NpcPlayer computer)
                continue;
            IPlayer[] others = [.. seats.Where(other => other != seat).Select(other => other.Player)];
            seats[i] = seat with
            {
                Player = computer with
                {
                    Icon = Choose(computer.Icon, icons.Except(others.Select(other => other.Icon))),
                    Color = Choose(computer.Color, colors.Except(others.Select(other => other.Color))),
                },
            };
        }
    }

    private static T Choose<T>(T worn, IEnumerable<T> free) => free.Contains(worn) ? worn : free.ToArray().Sample();
}
