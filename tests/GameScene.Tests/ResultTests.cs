/*
 * Checks the animations, chat balloons, music and layout around a game's result. A test builds
 * labels on a TestTable, starts an animation inside table.Do, moves time on with table.Pass, and
 * then reads scales, active flags or the task's state. The steps depend on each other, since the
 * times passed within a test add up. Chat is a small chat model whose balloons are set by the
 * test, with end times counted from the current ChatTime.
 */
using System.Numerics;
using Ludaro.Ui.Pieces;
using R3;
using Ui;
using Ui.UiElements;
using VelkSound;

namespace Ludaro.GameScene.Tests;

public sealed class ResultTests : IDisposable
{
    private readonly TestTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void TheRowsPopUpPlaceByPlaceAndTheWinnersPulse()
    {
        using var closed = new CancellationTokenSource();
        RectTransform[] rows = [table.Label(), table.Label(), table.Label()];
        // The first number is the place. Row 0 came second and appears first, while the two
        // winners share place 1 and have to wait.
        var targets = new[] { (2, rows[0]), (1, rows[1]), (1, rows[2]) };
        Task counting = null!;
        table.Do(() => counting = UiAnimation.ResultWindowAnimation(targets, Se.CommonWinner, lastResult: true, closed.Token));
        Assert.Equal([0, 0, 0], Scales(rows));
        table.Pass(1.1);
        Assert.Equal([1, 0, 0], Scales(rows));
        // 2.5 seconds have passed by now and the winners are still being shown. At 3.3 seconds the
        // first winner is close to its normal size, and by 3.7 the task is done.
        table.Pass(0.8 + 0.6);
        Assert.False(counting.IsCompleted);
        table.Pass(0.8);
        Assert.Equal(1, Scales(rows)[1], 0.02f);
        table.Pass(0.4);
        Assert.True(counting.IsCompletedSuccessfully);
        closed.Cancel();

        // With a token that is already cancelled, the task must end as cancelled, not as
        // completed.
        table.Do(() => counting = UiAnimation.ResultWindowAnimation(targets, Se.CommonWinner, true, closed.Token));
        table.Frames();
        Assert.True(counting.IsCanceled);
        // Skipping finishes within the call, without a frame passing, and must still leave the
        // rows in their final state: 1 for the second place and 1.1 for both winners.
        table.Do(() => counting = UiAnimation.ResultWindowAnimation(targets, Se.CommonWinner, true, skipToken: SkipToken.Always));
        Assert.True(counting.IsCompletedSuccessfully);
        Assert.Equal([1, 1.1f, 1.1f], Scales(rows));
    }

    [Fact]
    public void WhoeverPressesNeedNotHearTheLastSoundToItsEnd()
    {
        // The sound objects and the holder have to exist before the sound is loaded, and the
        // loaded sound is kept until the test ends.
        table.Do(Sounds.Create);
        Static.Repository.Save(new SoundHolder());
        using var fanfare = table.Await(() => SoundHolder.Load(new Dictionary<Se, string> { [Se.KrandelResultEnd] = "zabo_se_krandel_result_end" }));
        var presses = new Subject<Unit>();
        var showing = Show();
        // The press ends the wait for the sound within a few frames.
        presses.OnNext(Unit.Default);
        table.Frames();
        Assert.True(showing.IsCompletedSuccessfully);
        // A Subject does not replay, so the earlier press has no effect on this second showing. It
        // ends by itself once two more seconds have passed.
        showing = Show();
        table.Pass(2);
        Assert.True(showing.IsCompletedSuccessfully);

        Task Show()
        {
            Task showing = null!;
            var rows = new[] { (1, table.Label()) };
            table.Do(() => showing = UiAnimation.ResultWindowAnimation2(rows, Se.KrandelResultEnd, lastResult: true, presses));
            // Adds up to 3.1 seconds, after which the task is still waiting, so what follows tests
            // the end of that wait.
            table.Pass(0.5 + 0.8 + 0.6 + 1 + 0.2);
            Assert.False(showing.IsCompleted);
            return showing;
        }
    }

    [Fact]
    public void ANameBobsUntilItsTurnIsOver()
    {
        var name = table.Label();
        name.Object.Add<Label>();
        var text = name.Object.Add<VelkText>();
        // The 4 is the height at which the name rests. After 0.8 seconds it is about 3.5 above
        // that, and disposing the turn must bring it back to exactly 4, wherever the movement was.
        var turn = table.Do(() => UiAnimation.TurnNameAnimation(text, 4));
        table.Pass(0.8);
        Assert.Equal(7.5f, name.LocalPosition.Y, 0.05f);
        table.Pass(0.2);
        turn.Dispose();
        table.Frames(2);
        Assert.Equal(4, name.LocalPosition.Y);
    }

    [Fact]
    public void OnlyCrownsThatChangeMove()
    {
        SceneObject[] crowns = [table.Label().Object, table.Label().Object, table.Label().Object];
        crowns[1].Active = false;
        // The first crown is taken away, the second appears, and the third is already there and
        // stays. Scale and active flag have to agree at the end: 0 for the hidden crown, 1 for the
        // others.
        table.Await(() => UiAnimation.CrownAnimation([(crowns[0], false), (crowns[1], true), (crowns[2], true)]));
        Assert.Equal([false, true, true], crowns.Select(crown => crown.Active));
        Assert.Equal([0, 1, 1], Scales([.. crowns.Select(crown => crown.Rect)]));
    }

    [Fact]
    public void TheLatestOfThoseWhoWatchAreHeard()
    {
        table.Await(UserIcon.Preload);
        // There are just two places, so a third valid message has to be left out. They are built
        // before UiMapper.Map runs on the windows.
        foreach (var place in new[] { "Audiecne 1", "Audiecne 2" })
        {
            var audience = table.Windows.Box(place, Build.Middle, default, new(100, 30));
            audience.Text("Name", 12, Palette.Ink, Build.Middle, default, new(80, 20));
            audience.Avatar("Avatar", Build.Middle, default, 20);
            audience.Balloon("Chat Message", Build.Middle, default);
        }
        var places = table.Do(() => UiMapper.Map<AudiencesPivotRightUiElements>(table.Windows));
        var chat = new Chat();
        using var watching = table.Do(() => UiAnimation.ChatAudience(chat, places, [new UserId("Player")]));
        // Player is left out for having a seat, and Gone because its time ended a second ago. Of
        // the other three, the two that end latest win: Last with 4 seconds and Second with 3,
        // while First with 2 finds no place.
        table.Do(() => chat.Say(("Player", 9), ("First", 2), ("Gone", -1), ("Last", 4), ("Second", 3)));
        Assert.Equal(["Last", "Second"], Heard());
        // After 3.5 seconds Second is over, and Last has half a second left.
        table.Pass(3.5);
        Assert.Equal(["Last"], Heard());
        // Say replaces the whole set, so Last disappears although its time is not up.
        table.Do(() => chat.Say(("New", 1)));
        Assert.Equal(["New"], Heard());
        table.Pass(1.5);
        Assert.Empty(Heard());

        IEnumerable<string> Heard() => places.Audiences.Where(place => place.Root.Active).Select(place => place.Name.Text);
    }

    [Fact]
    public void APlayersBalloonGoesWhenItsTimeIsOver()
    {
        var balloon = table.Do(() => UiMapper.Map<ChatBalloonUiElements>(table.Windows.Balloon("Chat Message", Build.Middle, default)));
        Task shown = null!;
        table.Do(() => shown = UiAnimation.ChatPlayer(balloon, Chat.Message("Mira"), 0, ChatTime.Time + 1, default));
        // The balloon ends at 1 second: at 0.9 it is fully open, and at 1.5 it is hidden and its
        // task has completed.
        table.Pass(0.9);
        Assert.Equal((true, 1f), (balloon.Root.Active, balloon.Root.Transform.LocalScale.X));
        table.Pass(0.6);
        Assert.Equal((false, true), (balloon.Root.Active, shown.IsCompletedSuccessfully));
    }

    [Fact]
    public void TheResultHasItsMusic()
    {
        table.Do(Sounds.Create);
        // The wait ends while the music goes on, so the source can be found playing and looping
        // afterwards.
        table.Await(() => Common.ResultWindowMusic(SkipToken.Always, default));
        var source = table.Scene.Root.Find<SoundSource>("BGM");
        Assert.True(source is { IsPlaying: true, Loop: true });
    }

    [Fact]
    public void PlayersStandInTwoColumns() => Assert.Equal(
        [(0, 0), (1, 0), (0, 1), (1, 1), (0, 2)], Common.CalcPlayerUiPosition([1, 2, 3, 4, 5]).Select(player => player.Cell));

    private static float[] Scales(RectTransform[] rows) => [.. rows.Select(row => row.LocalScale.X)];

    private sealed class Chat : IChatModel
    {
        private readonly ReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> balloons = new(new Dictionary<UserId, ChatBalloon>());

        public ReadOnlyReactiveProperty<bool> WindowOpen { get; } = new ReactiveProperty<bool>(false);

        public static DisplayChatMessage Message(string name) =>
            new(false, new UserProfile(new UserId(name), new UserName(name), default, default), new TextChatBody("Hello"));

        /// <summary>
        /// Sets a new dictionary, which tells the watchers. Negative seconds give a message that is
        /// already over, and a name given twice throws in ToDictionary.
        /// </summary>
        public void Say(params (string Name, double Seconds)[] all) => balloons.Value = all.ToDictionary(
            one => new UserId(one.Name), one => new ChatBalloon(ChatTime.Time + one.Seconds, 0, Message(one.Name)));

        /// <summary>
        /// The tests serve balloons through GetChatBalloonAll alone, so asking for a single one
        /// fails loudly.
        /// </summary>
        public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloon(UserId userId) => throw new NotSupportedException();

        public ReadOnlyReactiveProperty<ChatBalloon?> GetChatBalloonForNpc(InRoomUniquePlayerId inRoomUniquePlayerId) =>
            throw new NotSupportedException();

        public ReadOnlyReactiveProperty<IReadOnlyDictionary<UserId, ChatBalloon>> GetChatBalloonAll() => balloons;
    }
}
