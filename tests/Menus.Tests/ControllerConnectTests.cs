/*
 * Plays through joining, leaving and losing controllers, with simulated pads, mouse and time in a
 * MenusProgram. Some tests open the window through Open and read its View once it has closed. The
 * others make the window the answer of InputManager.ControllerConnectFlow, put a ControllerMap
 * into Static.Repository and let ControllerManageUi.WatchController react when a pad goes or
 * comes. What these check is the stored map, which has to be saved before the watcher starts. The
 * flow and the mocked profile are static, so Dispose has to clear them.
 */
using System.Numerics;
using Ludaro.Stage.Samples.Windows;

namespace Ludaro.Menus.Tests;

public sealed class ControllerConnectTests : IDisposable
{
    private readonly MenusProgram program = new();
    private readonly TestModel model = new();

    public ControllerConnectTests() => UserProfile.Mock = SamplePeople.Get(0);

    /// <summary>
    /// The mock and the flow are static and outlast this instance. Left in place, the flow would
    /// answer a later test with a window on this test's model.
    /// </summary>
    public void Dispose()
    {
        UserProfile.Mock = null;
        InputManager.ControllerConnectFlow = null;
        program.Dispose();
    }

    [Fact]
    public void EightPlayersKeepTheirSeatsWhenOneLeavesAndComesBack()
    {
        AskWithTheWindow();
        // The program brings one pad itself and numbers 1 to 7 add the rest, which makes eight.
        Gamepad[] pads = [program.Pad, .. Enumerable.Range(1, 7).Select(program.Connect)];
        // The task is kept and not awaited yet, as it ends only when the window closes, and that
        // needs the presses below.
        var choosing = program.Do(() => InputManager.ReconnectDeviceFlow(true, new DefaultControllerConnectOptions(8)));
        program.Pass(0.1);

        // So many players were chosen with a click.
        program.Mouse.Move(default);
        program.Click();
        // The order of these presses decides the seats: pads[0] gets index 0 and pads[7] index 7,
        // which the check below counts on.
        foreach (var pad in pads)
            program.Press(UiControlInput.Submit, pad);
        Hold(pads[3], 1.1);
        // The watcher works on the stored map, so the result has to be saved before
        // WatchController starts.
        Static.Repository.Save(program.Await(() => choosing).Map);
        AssertEachPlaysTheirSeat();

        using var watching = program.Do(() => ControllerManageUi.WatchController(model));
        program.Disconnect(pads[4]);
        program.Pass(1.2);
        // The array must take the Gamepad that Connect returns now, because IdOf finds a pad by
        // its device and the old one is gone from the list.
        pads[4] = program.Connect(5);
        program.Press(UiControlInput.Submit, pads[4]);
        Hold(pads[0], 1.1);
        program.Frames(3);
        Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
        AssertEachPlaysTheirSeat();

        void AssertEachPlaysTheirSeat()
        {
            // Loaded anew at each call, since the second check is about the map as it stands after
            // the watcher's window has closed.
            var map = Static.Repository.Load(Tag<ControllerMap>.Type);
            Assert.Equal(Enumerable.Range(0, 8).Cast<int?>(), pads.Select(pad => map.FindLocalIndex(IdOf(pad))));
        }
    }

    [Fact]
    public void WhoSharesWhatIsLeftIsAskedAgainWhenThereAreEnough()
    {
        AskWithTheWindow();
        // Both tests that answer a Dialog store these windows first.
        Static.Repository.Save<IStandardWindows, VolatileStorage>(new StandardWindows());
        Gamepad[] pads = [program.Pad, program.Connect(1), program.Connect(2)];
        // The map is written by hand, pad n on seat n, so the test starts in the middle of a game
        // without opening the window.
        Static.Repository.Save(new ControllerMap(
            pads.Index().ToDictionary(pad => pad.Index, pad => IdOf(pad.Item)), new DefaultControllerConnectOptions(3)));
        using var watching = program.Do(() => ControllerManageUi.WatchController(model));
        program.Disconnect(pads[2]);
        // The first round is set off by the lost pad, the second by pad 3, which the first
        // connects at its end. With the first pad, 1 and 3 there are three again, enough for the
        // three players, so the question returns. Pad 4, from the second round, brings it up a
        // last time.
        for (var time = 0; time < 2; time++)
        {
            program.Pass(1.2);
            program.Click(program.Canvas.Find("OK Button"));
            program.Pass(1);
            program.Click(program.Canvas.Find("Dialog/Cancel Button"));
            program.Pass(3);
            Assert.Empty(WindowManager.Instance.Windows.CurrentValue);
            // Going on with too few controllers leaves a map without any ids, not one with the two
            // that remain.
            Assert.Empty(Static.Repository.Load(Tag<ControllerMap>.Type).GetUsingControllerIds());
            pads[2] = program.Connect(3 + time);
        }
        program.Pass(1.2);
        foreach (var pad in pads)
            program.Press(UiControlInput.Submit, pad);
        Hold(pads[2], 1.1);
        program.Frames(3);
        Assert.Equal(3, Static.Repository.Load(Tag<ControllerMap>.Type).GetUsingControllerIds().Length);
    }

    /// <summary>A game that needs a controller for each is only ended by who says so.</summary>
    [Fact]
    public void WhoBeginsWithoutALostControllerIsAskedWhetherTheGameShallEnd()
    {
        AskWithTheWindow();
        Static.Repository.Save<IStandardWindows, VolatileStorage>(new StandardWindows());
        Gamepad[] pads = [program.Pad, program.Connect(1)];
        // Both guests have the same user id and name; only their index differs.
        IUserOrGuestPlayer[] players = [.. Enumerable.Range(0, 2).Select(index => new GuestPlayer(new UserId("1"), new("Guest"), default, default, index, 0))];
        Static.Repository.Save(new ControllerMap(
            pads.Index().ToDictionary(pad => pad.Index, pad => IdOf(pad.Item)), new RequireControllerGameControllerConnectOptions(players)));
        using var watching = program.Do(() => ControllerManageUi.WatchController(model));
        program.Disconnect(pads[1]);
        program.Pass(1.2);
        // The first round declines in the second dialog, which leads back to the seats, so the
        // same steps can be gone through again. The second round accepts.
        for (var answer = 0; answer < 2; answer++)
        {
            program.Press(UiControlInput.Submit);
            Hold(program.Pad, 1.1);
            program.Pass(1);
            program.Click(program.Canvas.Find("Dialog/OK Button"));
            program.Pass(1);
            // The OK in the first dialog must not end the game yet. Options becomes null only
            // after the second dialog is accepted as well.
            Assert.NotNull(Static.Repository.Load(Tag<ControllerMap>.Type).Options);
            program.Click(program.Canvas.Find(answer == 0 ? "Dialog/Cancel Button" : "Dialog/OK Button"));
            program.Pass(1);
        }
        Assert.Null(Static.Repository.Load(Tag<ControllerMap>.Type).Options);
    }

    /// <summary>
    /// The lost pad has index 1 in the map and Players[1] is named "Guest 1", so the note has to
    /// name that one. Once the pad is back the note changes without any press.
    /// </summary>
    [Fact]
    public void ItSaysWhoseControllerIsGoneUntilThatIsBack()
    {
        AskWithTheWindow();
        var pad = program.Connect(1);
        IUserOrGuestPlayer[] players =
            [.. Enumerable.Range(0, 2).Select(index => new GuestPlayer(new("1"), new($"Guest {index}"), default, default, index, 0))];
        Static.Repository.Save(new ControllerMap(
            new[] { program.Pad, pad }.Index().ToDictionary(pad => pad.Index, pad => IdOf(pad.Item)),
            new DefaultControllerConnectOptions(2) { Players = players }));
        using var watching = program.Do(() => ControllerManageUi.WatchController(model));
        program.Disconnect(pad);
        program.Pass(1.2);
        Assert.StartsWith("Controller disconnected: Guest 1.", Said());
        program.Connect(1);
        program.Frames();
        Assert.StartsWith("Everyone joins", Said());

        // The note may hold word joiners (U+2060) and no-break spaces (U+00A0) that steer its line
        // breaks. They are taken out or made plain spaces, or StartsWith would fail on text that
        // looks the same.
        string Said() => program.Canvas.Find<VelkText>("Note").Text.Replace("\u2060", "").Replace('\u00A0', ' ');
    }

    /// <summary>They fall asleep while everybody has dinner. Two of the same make can't be told apart, so their people can still change places.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoeverIsBackFirstTakesNobodyElsesSeat(bool changes)
    {
        AskWithTheWindow();
        Gamepad[] pads = [program.Connect(1), program.Connect(2)];
        IUserOrGuestPlayer[] players =
            [.. Enumerable.Range(0, 2).Select(index => new GuestPlayer(new("1"), new($"Guest {index}"), default, default, index, 0))];
        Static.Repository.Save(new ControllerMap(
            pads.Index().ToDictionary(pad => pad.Index, pad => IdOf(pad.Item)), new DefaultControllerConnectOptions(2) { Players = players }));
        using var watching = program.Do(() => ControllerManageUi.WatchController(model));
        foreach (var pad in pads)
            program.Disconnect(pad);
        program.Pass(1.2);
        // They come back in reverse: pads[1] presses first and pads[0] second. If seats simply
        // went by order of pressing, pads[1] would get seat 0.
        foreach (var number in new[] { 2, 1 })
        {
            pads[number - 1] = program.Connect(number);
            program.Press(UiControlInput.Submit, pads[number - 1]);
        }
        if (changes)
        {
            // Both leave first, then both join again with pads[1] ahead. Now the seats are free
            // for whoever presses first, so pads[1] gets 0 and pads[0] gets 1, hence [1, 0].
            foreach (var input in new[] { UiControlInput.Cancel, UiControlInput.Submit })
            {
                program.Press(input, pads[1]);
                program.Press(input, pads[0]);
            }
        }
        Hold(pads[0], 1.1);
        program.Frames(3);
        Assert.Equal(changes ? [1, 0] : [0, 1], pads.Select(pad => Static.Repository.Load(Tag<ControllerMap>.Type).FindLocalIndex(IdOf(pad))));
    }

    [Fact]
    public void ASeatIsTakenWithAPressAndTheGameBeginsWithAnotherThatIsHeld()
    {
        var window = Open(3);
        AssertSeats(window, false, false, false);
        var second = Seats(window)[1].Rect;
        // The middle of the second of three seats lies at half the screen's width, so the row is
        // centred.
        Assert.Equal(program.Host.Screen.Size.X / 2, second.ToWorld(new Vector3(second.Corner + second.Size / 2, 0)).X, 0.1f);
        // Heard returns what has sounded since it was last called. This call throws away the
        // sounds of opening, so that the next one holds the join alone.
        program.Heard();

        program.Press(UiControlInput.Submit);
        Assert.Equal([Se.CommonGamepadConnected], program.Heard());
        Assert.Equal((0.3f, 0), program.Pad.Motors);
        program.Press(UiControlInput.Cancel);
        Assert.Equal([Se.CommonGamepadDisconnected], program.Heard());

        // The press that takes a seat doesn't count towards beginning, even when held for 2
        // seconds. The next hold, of 0.7 seconds, is heard as a ping but is too short to begin.
        Hold(program.Pad, 2);
        AssertSeats(window, true, false, false);
        Hold(program.Pad, 0.7);
        Assert.Equal([Se.CommonGamepadConnected, Se.CommonGamepadPing], program.Heard());
        var other = program.Connect(1);
        // Cancel from a pad without a seat neither frees another's seat nor leads back while
        // somebody has joined.
        program.Press(UiControlInput.Cancel, other);
        AssertSeats(window, true, false, false);

        // Nobody begins by mistake while somebody can still join.
        Hold(program.Pad, 1.1);
        Assert.False(window.OnCloseAsync().IsCompleted);
        program.Disconnect(other);
        Hold(program.Pad, 1.1);
        Assert.True(window.OnCloseAsync().IsCompleted);
        // One pad for three players gives an empty list of ids, not a list of one. ClickBack is
        // what tells this apart from going back.
        Assert.Equal((0, false), (window.View.ControllerIds.Length, window.View.ClickBack));

        // The pad that began the last time has its seat at once in a new window, without a press.
        // Losing the pad frees the seat.
        window = Open(2);
        AssertSeats(window, true, false);
        program.Disconnect(program.Pad);
        program.Frames();
        AssertSeats(window, false, false);
    }

    /// <summary>An adapter shows controllers that aren't there.</summary>
    [Fact]
    public void WhatNobodyHoldsKeepsNobodyFromBeginning()
    {
        // Pad 1 is connected but never pressed. Such a pad delays the beginning without preventing
        // it: 3.1 seconds are enough here, while 2 seconds aren't in the test that follows.
        program.Connect(1);
        var window = Open(2);
        program.Press(UiControlInput.Submit);
        Hold(program.Pad, 3.1);
        Assert.True(window.OnCloseAsync().IsCompleted);
    }

    [Fact]
    public void WhoeverJoinsWhileAnotherHoldsTheButtonCanStillLeave()
    {
        var other = program.Connect(1);
        var window = Open(2);
        program.Press(UiControlInput.Submit);
        // Set is used instead of Hold, because the button has to stay down while the other pad
        // joins.
        program.Pad.Set(PadButton.South, true);
        program.Pass(2);
        program.Press(UiControlInput.Submit, other);
        // Joining starts the count again. The button has been down for 2.7 seconds here, but only
        // 0.7 of them since the other joined; at 1.2 the window closes.
        program.Pass(0.7);
        Assert.False(window.OnCloseAsync().IsCompleted);
        program.Pass(0.5);
        Assert.True(window.OnCloseAsync().IsCompleted);
    }

    [Fact]
    public void TheWayBackIsOpenWhileNobodyHasJoined()
    {
        var window = Open(5);
        program.Press(UiControlInput.Cancel);
        program.Frames(2);
        Assert.True(window.OnCloseAsync().IsCompleted && window.View.ClickBack);

        window = Open(5);
        // The first Cancel only gives up the seat that Submit took. The second finds nobody seated
        // and goes back.
        foreach (var input in new[] { UiControlInput.Submit, UiControlInput.Cancel, UiControlInput.Cancel })
        {
            program.Press(input);
            program.Pass(0.35);
        }
        Assert.True(window.OnCloseAsync().IsCompleted && window.View.ClickBack);

        window = Open(5);
        program.Press(UiControlInput.Submit);
        Assert.False(window.Root.Find("Back Button").Active);
        program.Point(window.Root.Find("OK Button"));
        // Beginning with the mouse takes holding too, 1.1 seconds on the button, once somebody has
        // a seat.
        program.Mouse.Set(PointerButton.Main, true);
        program.Pass(1.1);
        Assert.True(window.OnCloseAsync().IsCompleted);
        Assert.Equal((0, false), (window.View.ControllerIds.Length, window.View.ClickBack));
    }

    [Fact]
    public void TwoWhoShareOneMouseAreShownHowToBegin()
    {
        var window = Open(2);
        var begin = window.Root.Find("OK Button");
        program.Click(Seats(window)[1]);
        program.Click(Seats(window)[1]);
        AssertSeats(window, false, true);
        // The mouse already has the second seat and doesn't get another for the first. The button
        // to begin grows instead, to show the way on.
        program.Click(Seats(window)[0]);
        program.Pass(0.5);
        AssertSeats(window, false, true);
        Assert.True(begin.Transform.LocalScale.X > 1);
        program.Click(Seats(window)[1]);
        AssertSeats(window, false, false);
        // With no seat taken a plain click begins, and it must not be reported as going back.
        program.Click(begin);
        program.Frames(2);
        Assert.True(window.OnCloseAsync().IsCompleted && !window.View.ClickBack);
    }

    /// <summary>
    /// The View is read only after OnCloseAsync, since its ids and ClickBack aren't settled before
    /// the window closes. A new window is opened for each question, with the options asked for.
    /// </summary>
    private void AskWithTheWindow() => InputManager.ControllerConnectFlow = async options =>
    {
        var window = await WindowManager.Instance.OpenAsync(model, new ControllerConnectWindow(model, options), WindowLayer.Controllers);
        await window.OnCloseAsync();
        return (window.View.ControllerIds, window.View.ClickBack);
    };

    /// <summary>
    /// Single throws for a pad that isn't connected, so maps have to be built before Disconnect is
    /// called.
    /// </summary>
    private static ControllerId IdOf(Gamepad pad) => InputManager.Controllers.CurrentValue.Single(one => one.Device == pad).ControllerId;

    /// <summary>
    /// Inactive items are left out, which makes the length of this list the number of seats on
    /// show.
    /// </summary>
    private static SceneObject[] Seats(IWindow window) => [.. window.Root.FindAll("Item").Where(seat => seat.ActiveInTree)];

    /// <summary>
    /// The number of values is checked as well: three of them also state that three seats are
    /// shown.
    /// </summary>
    private static void AssertSeats(IWindow window, params bool[] taken) =>
        Assert.Equal(taken, Seats(window).Select(seat => seat.Find("Connected").Active));

    private Window<ControllerConnectWindow> Open(int players) => program.Await(() => WindowManager.Instance.OpenAsync(
        model, new ControllerConnectWindow(model, new DefaultControllerConnectOptions(players)), WindowLayer.Controllers));

    /// <summary>
    /// South is also the button that joins, so a pad without a seat takes one by this. The frames
    /// after the release let the program see the button up before the next press.
    /// </summary>
    private void Hold(Gamepad pad, double seconds)
    {
        pad.Set(PadButton.South, true);
        program.Pass(seconds);
        pad.Set(PadButton.South, false);
        program.Frames();
    }
}
