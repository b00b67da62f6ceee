/*
 * Checks the larger pieces of the interface: the turn timer, chat balloons, reused list entries
 * and buttons that show a key. Elements are opened or mapped from scene objects, driven by passing
 * time or input on the TestProgram, and then read back through their texts, colours and edges.
 * What they look up in the static repository, such as the SoundHolder from the constructor or the
 * demo mode, is saved before the call that needs it. Timer texts are seconds rounded up, so 9.99
 * left reads "10".
 */
using System.Numerics;
using Ludaro.Ui.Pieces;
using R3;
using Ui;
using Ui.UiElements;
using VelkCore.Repository;
using Zabo.Input;
using ZaboCore;

namespace Ludaro.Ui.Tests;

public sealed class ElementTests : IDisposable
{
    private readonly TestProgram program = new();
    private readonly TestModel model = new();

    public ElementTests() => Static.Repository.Save(new SoundHolder());

    public void Dispose() => program.Dispose();

    [Fact]
    public void ACountdownWarnsWaitsAndEndsASecondAfterZero()
    {
        var time = program.Open<CommonInGameUiElements>().Time;
        time.CountdownRed = TimeUiElements.CountdownRedNormal;
        var finished = time.CountdownFinished;
        program.Do(() => time.Start(12, enableSe: true, myTurn: true));
        Assert.Equal(("12", ColorPalette.Mine, true), (time.CurrentText.Text, time.CurrentText.Color, time.Active.Active));
        // Leaves 9.99 seconds: the text rounds up to 10, and the count is already within the red
        // part.
        program.Pass(2.01);
        Assert.Equal(("10", new Color(1, 0, 0)), (time.CurrentText.Text, time.CurrentText.Color));

        // Pauses overlap, and the clock runs again only when the last one is disposed. So neither
        // stretch of 5 seconds counts, although the first pause ends between them.
        var (first, second) = (time.Pause(default), time.Pause(default));
        program.Pass(5);
        first.Dispose();
        program.Pass(5);
        program.Do(second.Dispose);
        // Silent time is used up before the visible count goes on: 9.99 + 3 - 3.9 leaves 9.09,
        // which still reads 10.
        time.AddSilentTime(3);
        program.Pass(3.9);
        Assert.Equal("10", time.CurrentText.Text);
        // Now 0.11 past zero. The text stops at 0, but the finish comes only a full second after
        // zero.
        program.Pass(9.2);
        Assert.Equal(("0", false), (time.CurrentText.Text, finished.CurrentValue));
        // At 1.11 past zero the finish is due, but this holds it back. Disposing it lets the
        // finish through at once, without another frame.
        var held = time.NoCallCountDownFinished();
        program.Pass(1);
        Assert.False(finished.CurrentValue);
        held.Dispose();
        Assert.True(finished.CurrentValue);
        // Stop also takes back a finish that has been told, so the next count starts with the
        // property at false.
        time.Stop();
        Assert.False(finished.CurrentValue);
    }

    [Fact]
    public void AWindowThatHangsGivesNobodyMoreTime()
    {
        var time = program.Open<CommonInGameUiElements>().Time;
        program.Do(() => time.Start(12, enableSe: false, myTurn: true));
        // One long frame counts in full: 12 - 6.25 leaves 5.75, shown as 6.
        program.Host.Loop.Step(6.25);
        Assert.Equal("6", time.CurrentText.Text);

        // A computer that has slept takes none.
        program.Host.Loop.Step(3600);
        Assert.Equal("6", time.CurrentText.Text);
        program.Host.Loop.Time.Scale = 2;
        // Time runs at double speed, so 2 seconds take 4 off the 5.75 and leave 1.75, shown as 2.
        // Unscaled it would read 4.
        program.Pass(2);
        Assert.Equal("2", time.CurrentText.Text);
    }

    [Fact]
    public void WhatIsSaidOfTheTimeLeftCountsForThePresentTurnOnly()
    {
        var time = program.Open<CommonInGameUiElements>().Time;
        Assert.Null(time.Left);
        time.Start(30, enableSe: false, myTurn: false);
        // Returns the function through which the real time left is told later. Until then this
        // counter is hidden rather than showing a guess.
        var set = time.AwaitLeft();
        Assert.False(time.Root.Active);
        set(12);
        program.Pass(2.5);
        // 12 - 2.5 is 9.5, and Left is rounded up just like the text. While paused, Left is null
        // and not the number on the screen.
        Assert.Equal(("10", 10, true), (time.CurrentText.Text, time.Left, time.Root.Active));
        using (time.Pause(default))
            Assert.Null(time.Left);
        time.Start(30, enableSe: false, myTurn: true);
        set(5);
        // The function belongs to the start it was fetched for, so the 5 meant for the earlier
        // turn does not touch the new 30.
        Assert.Equal(30, time.Left);

        set = time.AwaitLeft();
        // The wait after a start with myTurn false hid the counter; after this one, with myTurn
        // true, it stays in view.
        Assert.True(time.Root.Active);
        time.Start(30, enableSe: false, myTurn: false);
        set = time.AwaitLeft();
        // Hiding also ends the wait, so a late answer must not bring the counter back.
        time.Hide();
        set(5);
        program.Pass(1);
        Assert.Equal((null, false), (time.Left, time.Root.Active));
    }

    [Fact]
    public void WhoeverComesBackIsWarnedOfTheLastSecondsOfTheirOwnQuestionOnly()
    {
        var time = program.Open<CommonInGameUiElements>().Time;
        time.CountdownRed = TimeUiElements.CountdownRedNormal;
        program.Do(() => time.Start(10, myTurn: false, SkipToken.Always));
        // Starting at exactly 10 does not turn the text red, neither here nor in the player's own
        // turn below. Being told that 7 are left does.
        Assert.Equal(Color.White, time.CurrentText.Color);
        program.Do(() => time.Start(10, myTurn: true, SkipToken.Always));
        Assert.Equal(ColorPalette.Mine, time.CurrentText.Color);
        var set = time.AwaitLeft();
        program.Do(() => set(7));
        Assert.Equal(new Color(1, 0, 0), time.CurrentText.Color);
    }

    [Fact]
    public void WithoutATimeLimitNothingIsCounted()
    {
        var time = program.Open<CommonInGameUiElements>().Time;
        // A zero among the times means no limit, and nothing is shown. A local game's result has
        // no limit either, unless demo mode is saved as at the end of this test.
        program.Do(() => time.Start(10, 0, enableSe: true, myTurn: true));
        program.Do(() => time.StartGameResult(PlayMode.Local));
        Assert.False(time.Root.Active);
        program.Do(() => time.Start(5, enableSe: false, myTurn: false));
        // A start without a limit ends the count before it but leaves its text, 5, in place.
        // Disposing a pause afterwards must not set that old count going again.
        program.Do(() => time.Start(0, enableSe: false, myTurn: true));
        program.Do(time.Pause(default).Dispose);
        program.Pass(10);
        Assert.Equal(("5", false), (time.CurrentText.Text, time.CountdownFinished.CurrentValue));

        var watch = new StopWatch();
        program.Do(() => time.Start(watch));
        // The text shows the limit less the watch's time: 60 - 20.4 is 39.6, shown as 40.
        watch.Seconds.Value = 20.4;
        Assert.Equal("40", time.CurrentText.Text);
        program.Do(() => time.Hide(animated: false));
        // A hidden counter no longer follows the watch, or the text would now read 30.
        watch.Seconds.Value = 30;
        Assert.Equal(("40", false), (time.CurrentText.Text, time.Root.Active));
        Static.Repository.Save(new EnableDemoMode());
        program.Do(() => time.StartGameResult(PlayMode.Local));
        Assert.Equal("10", time.CurrentText.Text);
    }

    [Fact]
    public void ABalloonGrowsAwayFromItsSideAndShowsWordsAsTheyStand()
    {
        var balloon = UiMapper.Map<ChatBalloonUiElements>(program.Canvas.Balloon("Chat Message", Build.Middle, default));
        var speaker = new UserProfile(new UserId("1"), new UserName("Mira"), default, default);
        (float Low, float High) Edges()
        {
            // Both edges are taken in the parent's space, so they can be compared after the pivot
            // or the size has changed.
            var rect = balloon.TextBase.LayoutRect;
            return (rect.LocalPosition.X + rect.Corner.X, rect.LocalPosition.X + rect.Corner.X + rect.Size.X);
        }
        foreach (var pivot in Enum.GetValues<ChatBalloonPivot>())
        {
            var before = Edges();
            // Changing the pivot alone must not shift the balloon; it only decides which edge
            // stays put when the words grow.
            balloon.Pivot = pivot;
            Assert.Equal(before.Low, Edges().Low, 0.01f);
            balloon.Set(new DisplayChatMessage(true, speaker, new TextChatBody("")));
            // With no words only the margin of 27.5 is left, but a centred balloon does not get
            // narrower than 49.
            Assert.Equal(pivot == ChatBalloonPivot.Center ? 49 : 27.5f, balloon.TextBase.LayoutRect.Size.X);
            var small = Edges();
            balloon.Set(new DisplayChatMessage(false, speaker, new TextChatBody("<size=3>Hello</size>")));
            Assert.Equal(balloon.Text.PreferredWidth + 27.5f, balloon.TextBase.LayoutRect.Size.X, 0.01f);
            // A left balloon keeps its low edge and a right one its high edge. A centred one moves
            // both, so both comparisons expect false.
            Assert.Equal(pivot == ChatBalloonPivot.Left, MathF.Abs(small.Low - Edges().Low) < 0.01f);
            Assert.Equal(pivot == ChatBalloonPivot.Right, MathF.Abs(small.High - Edges().High) < 0.01f);
        }
        // The tags are shown as characters, which is what makes the text wider than 100.
        Assert.True(balloon.Text.PreferredWidth > 100 && balloon.Arrow.Color == ColorPalette.ChatBaseOther);
    }

    /// <param name="away">Where their seat is when it makes room for a picture, from the left edge of the window.</param>
    [Theory]
    [InlineData(-300)]
    [InlineData(1100)]
    public void WordsStayInTheWindowAndMeetTheirSeatWhenItComesBack(float away)
    {
        // The balloon hangs under the seat and would follow it out of the window, so its place has
        // to be corrected against the canvas.
        var seat = program.Canvas.Box("Seat", new(0, 0.5f), new(300, 0), default);
        var balloon = UiMapper.Map<ChatBalloonUiElements>(seat.Balloon("Chat Message", Build.Middle, default));
        var (words, speaker) = (balloon.TextBase.LayoutRect, new UserProfile(new UserId("1"), new UserName("Mira"), default, default));
        balloon.Set(new DisplayChatMessage(false, speaker, new TextChatBody("Hello")));
        var home = Left();
        seat.Rect.AnchoredPosition = new(away, 0);
        balloon.Set(new DisplayChatMessage(false, speaker, new TextChatBody("Hello")));
        // The right bound is the canvas width less the balloon's own, so the whole balloon is
        // inside and not just its left edge.
        Assert.InRange(Left(), 0, program.Canvas.Rect.Size.X - words.Size.X);
        seat.Rect.AnchoredPosition = new(300, 0);
        // No new message is set here: the frame itself must drop the correction once the seat is
        // back.
        program.Frames();
        Assert.Equal(home, Left(), 0.01f);

        // Measured from the window's left edge, so 0 is flush with it wherever the canvas has its
        // origin.
        float Left() => program.Canvas.Rect.ToLocal(words.ToWorld(new(words.Corner, 0))).X - program.Canvas.Rect.Corner.X;
    }

    [Fact]
    public void WhatWasBoundForOneEntryEndsWithIt()
    {
        var pressed = 0;
        var mute = program.Open<ChatMuteUiElements>().PlayerList.Original.Duplicate();
        var text = UiMapper.Map<TextButtonUiElements>(MakeButton());
        program.Frames();
        // Two rounds on the same elements, as when a list reuses an entry. A binding that outlived
        // its round would be counted again, and the totals of 2 and 4 would be exceeded.
        for (var entry = 0; entry < 2; entry++)
        {
            mute.Activate();
            // Handed to the entry's Disposer, which Deactivate empties. The text button's binding
            // is not handed over by the test and still ends with its own Deactivate.
            mute.Disposer.Add(mute.Button.OnClickEvent(model, () => pressed++));
            text.OnClickEvent(model, Se.None, () => pressed++);
            mute.Root.Active = true;
            mute.Button.Select();
            text.Select();
            Assert.Equal(2 + entry * 2, pressed);
            mute.Deactivate();
            text.Deactivate();
            mute.Button.Select();
            text.Select();
            Assert.Equal(2 + entry * 2, pressed);
        }
    }

    [Fact]
    public void ALabelMakesRoomForItsKey()
    {
        program.Await(KeymapImage.Preload);
        program.Do(() => new SceneObject("InputManager", program.Scene.Root).Add<InputManager>());
        var root = MakeButton().WithKey();
        // The text stands 12 to the side to make room for the sign. Whenever the sign is hidden,
        // the button must move it back to 0.
        root.Find("./Text").Rect.AnchoredPosition = new Vector2(12, 0);
        var button = UiMapper.Map<KeymapTextButtonUiElements>(root);
        program.Do(() => button.SetWithAutoAdjust(UiControlInput.Submit));
        (bool, float) Now() => (button.ButtonKeymapLayoutRect.Object.Active, button.TextObject.Transform.LocalPosition.X);
        Assert.Equal((true, 12), Now());
        button.Active = false;
        Assert.Equal((false, 0), Now());
        button.Active = true;
        // Using the mouse hides the sign, and pressing a key brings it and the offset back.
        program.Click(root);
        Assert.Equal((false, 0), Now());
        program.Keyboard.Set(Key.Z, true);
        program.Frames();
        Assert.Equal((true, 12), Now());
    }

    /// <summary>Nobody reads "X" for the button that does something else on the own controller.</summary>
    [Fact]
    public void SignsAreThoseOfWhoeverIsAsked()
    {
        program.Await(KeymapImage.Preload);
        program.Do(() => new SceneObject("InputManager", program.Scene.Root).Add<InputManager>());
        program.Canvas.Add<WindowManager>();
        program.Host.Input.Connect(new Gamepad(70, "Pad", GamepadFamily.PlayStation));
        // Lets the new pad be noticed, since the map below is built from the controllers known at
        // that moment.
        program.Frames();
        var button = UiMapper.Map<KeymapTextButtonUiElements>(MakeButton().WithKey());
        program.Do(() => button.Set(UiControlInput.Square));
        Static.Repository.Save(new ControllerMap(
            InputManager.Controllers.CurrentValue.Index().ToDictionary(one => one.Index, one => one.Item.ControllerId), null));
        // The guests share one id and name, so the index is all that tells them and their
        // controllers apart.
        IPlayer[] people = [.. Enumerable.Range(0, 2).Select(index => new GuestPlayer(new UserId("1"), new("Guest"), default, default, index, 0))];
        var players = program.Do(() => new AskedPlayers(people));
        var shown = new List<(Sprite?, int)>();
        foreach (var asked in new[] { people[..1], people[1..], people })
        {
            program.Do(() => players.Ask(asked, []));
            shown.Add((button.ButtonKeymapImage.Picture, button.ButtonKeymapLayoutRect.Object.Children.Count(sign => sign.Active)));
        }
        program.Do(players.Dispose);
        // The picture for both players together differs from either one alone, and two signs are
        // then visible instead of one.
        Assert.Equal(3, shown.Select(sign => sign.Item1).Distinct().Count());
        Assert.Equal([1, 1, 2], shown.Select(sign => sign.Item2));
    }

    private SceneObject MakeButton() => program.Canvas.TextButton("Button", ButtonLook.Blue, Build.Middle, default, new(90, 30));

    private sealed class StopWatch : IGameStopWatch
    {
        /// <summary>
        /// Tests write here; the timer sees the same property through Time, but read-only.
        /// </summary>
        public ReactiveProperty<double> Seconds { get; } = new(0);

        public ReadOnlyReactiveProperty<double> Time => Seconds;

        public double Limit => 60;
    }
}
