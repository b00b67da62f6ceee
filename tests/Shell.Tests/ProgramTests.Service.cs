/*
 * Shows what a player meets when a table is in another region, when the service dies and when it
 * stops answering. The tests start, kill or pause real service processes while the program runs on
 * the loop it shares with the friends. Clicks and waits come from the other parts of ProgramTests.
 */
using Multiplay;
using VelkUi;

namespace Ludaro.Shell.Tests;

// The room service is lost, slow, or more than one.
public sealed partial class ProgramTests
{
    [Fact]
    public void ACodeIsLookedForInEveryRegionUnlessThePlayerHasChosenOne()
    {
        using var friends = new OnlineFriends(program);
        using var american = new RoomServiceProcess();
        var noted = new List<string>();
        program.Host.Loop.Noted = noted.Add;
        var otto = friends.Open("Otto", RoomType.WithFriendsAllGames, seats: 4);
        // Otto opened his table while his service was the only region. Now that service is "eu"
        // and the empty one is "us", so a search in "us" alone must fail and a search everywhere
        // must find him.
        OnlineSettings.Current = OnlineSettings.Current with
        {
            Regions = new Dictionary<string, Uri[]> { ["us"] = [american.Rooms], ["eu"] = [friends.Service.Rooms] },
        };
        Start();
        Click("Online");
        Click("With friends");
        WaitFor("Code InputField");
        program.Await(() => Static.Repository.Commit(Command.Save(new ZaboPreferences { ServerSelect = "us" })));
        Enter(otto.RoomId.Value);
        Expect("There is no such table.");
        Assert.Contains($"us: there is no table {otto.RoomId.Value}. All servers are asked only if", Assert.Single(noted));
        program.Await(() => Static.Repository.Commit(Command.Save(new ZaboPreferences())));
        Enter(otto.RoomId.Value);
        WaitFor("Leave table");
        WaitForMembers(otto, 2);
    }

    [Fact]
    public void WhoLosesTheServiceCanTryToGoBackUntilItIsThereAgain()
    {
        using var friends = new OnlineFriends(program);
        Start();
        Click("Online");
        Click("With friends");
        Click("Create");
        Click("Create");
        WaitFor("Leave table");
        var code = ReadCode();
        Click("Add NPC Button");
        Click("Start");
        WaitFor("Place your diver");
        friends.Service.Kill();
        Click("Yes");
        // Gives the first question time to go, so that the "Yes" awaited next belongs to the
        // question after the failed attempt.
        program.Pass(1);
        WaitFor("Yes");
        Assert.True(Reads("The connection was lost."));
        // The new process takes the old port, because the program still uses the same address. It
        // knows nothing of the earlier game, yet the player gets a table with the same code.
        using var service = new RoomServiceProcess("--Port", $"{friends.Service.Rooms.Port}");
        Click("Yes");
        Expect("The game from before is gone.");
        WaitFor("Leave table");
        Assert.Equal(code, ReadCode());
        service.Kill();
        Click("No");
        Click("Online");

        string ReadCode() => WaitFor("Code Button").Find<VelkText>("Text").Text;
    }

    [Fact]
    public void WhoIsTiredOfWaitingForTheServiceIsBackInTheMenuAtOnce()
    {
        using var friends = new OnlineFriends(program);
        Start();
        Click("Online");
        Click("With friends");
        Click("Create");
        using (friends.Service.Pause())
        {
            Click("Create");
            Click("Cancel");
            WaitFor("Create Button");
            // A late answer would have time to show here. Neither the waiting window nor an error
            // may be left over.
            program.Pass(1);
            Assert.Null(Find("Cancel"));
            Assert.Null(Find("Close"));
        }
        Click("Create");
        WaitFor("Leave table");
    }
}
