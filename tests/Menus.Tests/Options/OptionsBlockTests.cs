/*
 * Blocks and unblocks people through the options window by the labels of its buttons, then
 * compares the stored record.
 */
namespace Ludaro.Menus.Tests;

public sealed class OptionsBlockTests : OptionsHand
{
    [Fact]
    public void PeopleAreBlockedAndUnblocked()
    {
        // Numbers 3 to 51 make 49 blocked people, one below the limit of 50: P2 still fits and P1
        // is refused.
        Keep(Command.Save(new PlayedTogether
        {
            Recently = [Somebody(1), Somebody(2)],
            Blocked = [.. Enumerable.Range(3, 49).Select(Somebody)],
        }));
        Open(new OptionsBlockWindow(Model));
        Program.Pass(1);
        Press("Recent players", "P2", "Yes", "P1", "Yes");
        Assert.Equal("Your block list is full.\nUnblock someone first.", Page.Find<VelkText>("Content/Text").Text);
        Press("Close", "Back", "Blocked players");
        Assert.Equal("Blocked players 50/50", Title);
        Press("P51", "No", "P51", "Yes");
        Assert.Equal("Blocked players 49/50", Title);
        // P51 keeps its row without the mark, below P2, who was added last.
        Assert.Equal([true, false], Page.Find("Users/Scroll/Content").Children.Take(2).Select(row => row.Find("Blocked").Active));
        Press("Back");
        var blocked = Stored(Tag<PlayedTogether>.Type, "Records")!.Blocked;
        // 3 to 50 remain in order, with 2 at the end.
        Assert.Equal([.. Enumerable.Range(3, 48), 2], blocked.Select(profile => int.Parse(profile.UserId.Value)));
    }

    private static UserProfile Somebody(int number) => new(new($"{number}"), new($"P{number}"), default, default);
}
