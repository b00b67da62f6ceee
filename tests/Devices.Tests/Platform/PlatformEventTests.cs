/*
 * Checks what the program tells the platform, and what it takes from it: achievements, invitations
 * and presence. Tests put recording fakes or delegates into the static PlatformServices, call the
 * static classes Achievements, InviteSubscriber and UserPresence, and compare the records. Because
 * those hooks outlive a test, Dispose sets them back to null before the program ends.
 */
using PlatformEvent;
using VelkCore;
using VelkMultiplay;
using VelkTextMaster;
using ZaboCore;

namespace Ludaro.Devices.Tests;

public sealed class PlatformEventTests : IDisposable
{
    private readonly TestProgram program = new();

    public void Dispose()
    {
        (PlatformServices.Achievements, PlatformServices.FetchInvitation, PlatformServices.ShowPresence) = (null, null, null);
        program.Dispose();
    }

    [Fact]
    public void ProgressIsToldToThePlatformInPercentWhileThePlayerIsSignedIn()
    {
        var service = new AchievementService();
        Achievements.Initialize();
        // With no service set this must pass quietly.
        Achievements.UpdatePlayCount(25);
        Assert.False(Achievements.EnableOpenAchievements);
        PlatformServices.Achievements = service;
        Achievements.UpdatePlayCount(25);
        Assert.Empty(service.Reported);
        service.IsSignedIn = true;
        // The same count as before is reported now, so the calls made without a signed-in player
        // did not mark it as done.
        Achievements.UpdatePlayCount(25);
        Achievements.UpdateGameCount(3);
        Achievements.UpdateIcon(60);
        Achievements.Unlock([GameAchievement.Tumbrix5.ToAchievementId(), new AchievementId("Special1"), new AchievementId("Game12-6")]);
        Assert.Equal(
            [
                "PlayCount1 100", "PlayCount50 50", "PlayCount100 25", "GameCount4 75", "GameCount7 42.86",
                "Icon10 100", "Icon50 100", "Icon100 60", "Game12-5 100", "Special1 100",
            ],
            service.Reported);
    }

    [Fact]
    public void OnlyChangesAreCommitted()
    {
        var backEnd = new BackEnd();
        Achievements.Initialize(backEnd);
        // Nothing has changed yet, so this does not reach the back end, and neither does the third
        // Commit, which follows the second without a change.
        Achievements.Commit();
        Achievements.UpdateIcon(1);
        Achievements.Commit();
        Achievements.Commit();
        Assert.Equal(1, backEnd.Commits);
    }

    [Fact]
    public void OneInvitationAtATimeWaitsForItsAnswer()
    {
        var waiting = Invite("Start");
        // The delegate reads the variable at each call, so assigning waiting later changes what
        // the platform seems to hold.
        PlatformServices.FetchInvitation = () => waiting;
        program.Host.Loop.Do(InviteSubscriber.Initialize);
        Assert.Null(InviteSubscriber.Receive.CurrentValue);
        program.Pass(1.1);
        Assert.Null(InviteSubscriber.Receive.CurrentValue);
        // The invitation that was there at the start counts as accepted without a question, and it
        // can be taken out once.
        Assert.True(InviteSubscriber.AcceptedTryPop(out var accepted));
        Assert.Equal((waiting, false), (accepted, InviteSubscriber.AcceptedTryPop(out _)));

        var next = waiting = Invite("Next");
        program.Pass(1.1);
        // Emptied so that the platform does not offer the same invitation again.
        waiting = null;
        // One that arrives while another waits for its answer is dropped, and the earlier one
        // stays.
        InviteSubscriber.SetReceive(Invite("Too late"));
        Assert.Same(next, InviteSubscriber.Receive.CurrentValue);
        InviteSubscriber.ProcessReceive(accept: false);
        // Declining clears the waiting invitation and leaves nothing to pop.
        Assert.Equal((null, false), (InviteSubscriber.Receive.CurrentValue, InviteSubscriber.AcceptedTryPop(out _)));

        static Invitation Invite(string region) => new(default, region, new RoomId(""), null);
    }

    [Fact]
    public void FriendsReadWhatThePlayerDoesNow()
    {
        program.Await(() => TextMasterLoader.Load("TextMaster_Release_en"));
        // Set before anybody listens, so the same call below is no change and shows nothing.
        UserPresence.InTitle();
        var shown = new List<string>();
        PlatformServices.ShowPresence = shown.Add;
        UserPresence.InTitle();
        UserPresence.InGame(PlayMode.Online, RoomType.WithAnyone, GameTitle.Morvane);
        UserPresence.InGame(PlayMode.Online, RoomType.WithAnyone, GameTitle.Morvane);
        UserPresence.InGame(PlayMode.Online, RoomType.WithFriendsAllGames, GameTitle.Ruskle);
        UserPresence.InGame(PlayMode.BleMode, RoomType.WithFriendsAllGames, GameTitle.Ruskle);
        UserPresence.InTitle();
        UserPresence.InGame(PlayMode.Offline, RoomType.WithFriendsAllGames, GameTitle.Ruskle);
        Assert.Equal(
            [
                "Playing Morvane online", "Playing Ruskle online with friends", "Playing Ruskle with people nearby", "Choosing a game",
                "Playing Ruskle at home",
            ],
            shown);
    }

    private sealed class AchievementService : IAchievementService
    {
        public List<string> Reported { get; } = [];

        public bool IsSignedIn { get; set; }

        public void Show()
        {
        }

        /// <summary>
        /// Rounds to two decimals and drops trailing zeros, so that the expected texts stay short.
        /// </summary>
        public void Report(AchievementId achievement, double progress) => Reported.Add($"{achievement} {progress:0.##}");
    }

    /// <summary>
    /// Counts commits and ignores the updates, so the knowledge of whether something changed must
    /// lie in Achievements.
    /// </summary>
    private sealed class BackEnd : IAchievements
    {
        public int Commits { get; private set; }

        public bool EnableOpenAchievements => false;

        public void OpenAchievements()
        {
        }

        public void Commit() => Commits++;

        public void UpdatePlayCount(int plays)
        {
        }

        public void UpdateGameCount(int games)
        {
        }

        public void UpdateIcon(int icons)
        {
        }

        public void Unlock(AchievementId[] achievements)
        {
        }
    }
}
