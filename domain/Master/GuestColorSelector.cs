namespace Master;

/// <summary>Gives the guests of a device colours of their own. The user is player 1, the first guest player 2.</summary>
public interface IGuestColorSelector
{
    Color32 Get(int playerNumber);
}

/// <summary>The colours of the table in their order, without the user's.</summary>
public sealed class RandomGuestColorSelector(ColorId ignore) : IGuestColorSelector
{
    private readonly Color32[] colors = [.. MainMaster.UserColorAll.Where(row => row.Id != ignore).Select(row => row.Color)];

    public Color32 Get(int playerNumber) => colors[playerNumber - 2];
}

public static class GuestColorSelectorFactory
{
    public static IGuestColorSelector Create(ColorId ignore) => new RandomGuestColorSelector(ignore);
}
