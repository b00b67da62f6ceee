/*
 * Checks how touch, mouse, pen and controller pick pieces and lead a cursor. Most tests put
 * selectable cards on the table and start a Wait, Choose or Offer on one shared
 * GameObjectSelector, then send input through the table and read the returned task, the reported
 * indices or the highlights. The cursor tests hand a recording controller to a CursorSelector and
 * compare places within its range. Input is seen only when frames run, so presses and moves are
 * followed by frames, and the order of devices is part of what is tested.
 */
using System.Numerics;
using R3;
using Ui;

namespace Ludaro.GameScene.Tests;

public sealed class PickingTests : IDisposable
{
    private readonly TestTable table = new();
    /// <summary>
    /// Made once per test case in the constructor, as xUnit creates a new instance for each.
    /// </summary>
    private readonly GameObjectSelector selector;

    public PickingTests()
    {
        selector = table.Do(() => table.Scene.Root.Add(new GameObjectSelector { TargetCamera = table.Camera }));
        // Makes touch the last device used, so each test starts from the same input mode. A
        // controller's first press then only changes the mode. The corner is clear of the cards.
        table.Touch(Vector2.Zero);
    }

    public void Dispose() => table.Dispose();

    [Fact]
    public void APieceIsPickedByTouchUnlessAWindowLiesOverIt()
    {
        var cards = Cards((-1, 0), (1, 0));
        var choice = Wait(cards);
        var place = table.Camera.WorldToScreen(cards[1].Transform.Position);
        // 800 by 450 window units cover the whole screen, so the window takes the touch wherever
        // the card is.
        var window = table.Box("Window", 0, 0, 800, 450, table.Windows).Add<HitArea>();
        table.Touch(place);
        window.Object.Active = false;
        table.Touch(new Vector2(5, 5));
        // Neither the touch that the window took nor the one on empty ground may end the waiting.
        Assert.False(choice.IsCompleted);
        table.Touch(place);
        Assert.Equal((1, true), table.Await(() => choice));

        var other = Cards((0, 1))[0];
        // Makes the piece selectable without being one of the targets.
        other.Get<InGameSelectable>()!.Selectable(0);
        choice = Wait(cards);
        table.Touch(table.Camera.WorldToScreen(other.Transform.Position));
        // Wait ends with -1 when a selectable piece outside its targets is touched. Empty ground,
        // as above, doesn't end it.
        Assert.Equal((-1, true), table.Await(() => choice));
    }

    [Fact]
    public void WhoClosesAWindowWithADoublePressPicksNothingBelowIt()
    {
        var choice = Wait(Cards((-1, 0), (1, 0)));
        table.Pass(1);
        var window = table.Box("Window", 0, 0, 800, 450, table.Windows).Add<HitArea>();
        var place = table.Camera.WorldToScreen(new Vector3(1, 0, 0));
        table.Touch(place);
        window.Object.Active = false;
        // Tells the presses that what lies under the finger has changed. For a short time after
        // this a press is taken as still meant for the closed window.
        Core.Host.Presses.NoteChange();
        table.Pass(0.2);
        table.Touch(place);
        // 0.2 s after the change the press is ignored. After 0.6 s more the same touch picks the
        // card.
        Assert.False(choice.IsCompleted);
        table.Pass(0.6);
        table.Touch(place);
        Assert.Equal((1, true), table.Await(() => choice));
    }

    [Fact]
    public void AnyPressIsOneThatNoWindowHasUsed()
    {
        var presses = 0;
        using var pressing = table.Do(() => AnyPress.Observe().Subscribe(_ => presses++));
        table.Touch(new Vector2(5, 5));
        table.Press(PadButton.South);
        table.Press(PadButton.Left);
        // Three inputs, two presses: not every button counts as "any press".
        Assert.Equal(2, presses);
        table.Box("Window", 0, 0, 800, 450, table.Windows).Add<HitArea>();
        table.Touch(new Vector2(5, 5));
        Assert.Equal(2, presses);
    }

    [Fact]
    public void AChoiceGoesOnAfterATouchElsewhereAndLeavesNoHighlight()
    {
        var cards = Cards((-1, 0), (1, 0));
        var other = Cards((0, 1))[0];
        other.Get<InGameSelectable>()!.Selectable(0);
        table.Frames();
        var choice = table.Do(() => selector.Choose(cards, 0, GameObjectSelector.GamepadType.All, Se.Cursor, default));
        table.Touch(table.Camera.WorldToScreen(other.Transform.Position));
        table.Press(PadButton.Right);
        table.Press(PadButton.Right);
        // Unlike Wait, Choose is not ended by touching a piece outside its targets. The first
        // Right only brings back the focus on 0, the second moves it to 1.
        Assert.Equal((false, 1), (choice.IsCompleted, selector.Focus));
        table.Press(PadButton.South);
        Assert.Equal((1, true), table.Await(() => choice));
        table.Frames(2);
        Assert.Null(selector.Focus);
        // Choose clears its highlights away once it is over, whereas after Wait they remain.
        Assert.All(cards, card => Assert.Null(card.GetBelow<InGameSelectableEffect>()));
    }

    [Fact]
    public void AControllerMovesTheFocusAndConfirms()
    {
        var cards = Cards((0, 0), (1, 0), (0, 1));
        var choice = Wait(cards);

        // The first press only tells what the player holds.
        table.Press(PadButton.Right);
        Assert.Equal([true, false, false], HaveFocus(cards));
        table.Press(PadButton.Right);
        Assert.Equal([false, true, false], HaveFocus(cards));
        table.Press(PadButton.Down);
        table.Press(PadButton.East);
        table.Press(PadButton.Left);
        table.Press(PadButton.Up);
        // Down finds nothing from (1, 0) and East does not confirm. Left goes back to card 0 and
        // Up to card 2 at (0, 1).
        Assert.Equal([false, false, true], HaveFocus(cards));
        table.Press(PadButton.South);
        Assert.Equal((2, true), table.Await(() => choice));
        // The highlight outlives the decision, which is why the next Wait first destroys what is
        // left.
        Assert.Equal([false, false, true], HaveFocus(cards));

        choice = Wait(cards, GameObjectSelector.GamepadType.LeftRightEachSelect);
        table.Press(PadButton.Up);
        Assert.False(choice.IsCompleted);
        table.Press(PadButton.Right);
        // With LeftRightEachSelect a press to the side ends the wait by itself. Decided is false
        // because the card was only moved to, not confirmed.
        Assert.Equal((1, false), table.Await(() => choice));
    }

    [Fact]
    public void ACancelledChoiceEndsAndAnObjectThatCannotBePickedIsNamed()
    {
        using var cancelled = new CancellationTokenSource();
        var cards = Cards((0, 0));
        var choice = Wait(cards, token: cancelled.Token);
        cancelled.Cancel();
        table.Frames();
        Assert.True(choice.IsCanceled);
        var failed = Wait([cards[0], table.Piece(1)]);
        // The error comes through the task, not from the call, so it is wrapped in an
        // AggregateException. The message carries the object's name, here "Piece".
        Assert.Equal("Piece don't have InGameSelectable", failed.Exception!.InnerException!.Message);
    }

    [Fact]
    public void AnOfferStaysAndTellsWhatAFingerGoesOver()
    {
        var cards = Cards((-1, 0), (0, 0), (1, 0));
        table.Frames();
        List<int> touched = [], crossed = [];
        var offer = table.Do(() => selector.Offer(cards));
        using var touching = offer.Touched.Subscribe(touched.Add);
        using var crossing = offer.Crossed.Subscribe(crossed.Add);
        // Held down during the whole move, so the cards are crossed by a drag and not just hovered
        // over.
        table.Mouse.Set(PointerButton.Main, true);
        foreach (var card in cards)
        {
            table.Mouse.Move(table.Camera.WorldToScreen(card.Transform.Position));
            // The pointer rests for two frames on each card, which must still be reported once.
            table.Frames(2);
        }
        table.Mouse.Set(PointerButton.Main, false);

        // After a key, too.
        table.Press(PadButton.Left);
        table.Touch(table.Camera.WorldToScreen(cards[0].Transform.Position));
        // The drag was released on card 2 without counting as a touch. Only the later tap on card
        // 0 touches, and it is also the last entry of crossed.
        Assert.Equal([0], touched);
        Assert.Equal([0, 1, 2, 0], crossed);

        table.Do(() => offer.Show(2, isLit: true));
        Assert.Equal([false, false, true], HaveFocus(cards));
        // The offer doesn't end by being touched. Disposing it is what takes the highlights away.
        table.Do(offer.Dispose);
        table.Frames(2);
        Assert.All(cards, card => Assert.Null(card.GetBelow<InGameSelectableEffect>()));
    }

    [Fact]
    public void AHandThatRestsOnACardLeavesTheOthersToTheNextFinger()
    {
        var cards = Cards((-1, 0), (0, 0), (1, 0));
        table.Frames();
        var crossed = new List<int>();
        var offer = table.Do(() => selector.Offer(cards));
        using var crossing = offer.Crossed.Subscribe(crossed.Add);
        Pointer[] fingers = [new(1000, "Finger 1", PointerKind.Touch), new(1001, "Finger 2", PointerKind.Touch)];
        table.Do(() => Array.ForEach(fingers, Core.Host.Input.Connect));
        for (var finger = 0; finger < 2; finger++)
        {
            // The first finger goes to card 0 and stays down, the second to card 2. The resting
            // one must neither block the second nor be reported again.
            fingers[finger].Move(table.Camera.WorldToScreen(cards[finger * 2].Transform.Position));
            fingers[finger].Set(PointerButton.Main, true);
            table.Frames(5);
        }
        Assert.Equal([0, 2], crossed);
    }

    [Fact]
    public void APenThatIsGoneAsSoonAsItIsLiftedLeavesTheCardsToWhateverComesNext()
    {
        var cards = Cards((-1, 0), (0, 0), (1, 0));
        table.Frames();
        var crossed = new List<int>();
        var offer = table.Do(() => selector.Offer(cards));
        using var crossing = offer.Crossed.Subscribe(crossed.Add);
        var pen = new Pointer(3, "Pen", PointerKind.Pen);
        table.Do(() => Core.Host.Input.Connect(pen));
        pen.Move(table.Camera.WorldToScreen(cards[0].Transform.Position));
        pen.Set(PointerButton.Main, true);
        table.Frames(2);
        pen.Set(PointerButton.Main, false);
        // There is no frame between lifting and disconnecting, so the release is never seen in a
        // frame with the pen present. The selector has to let go of a pointer that has vanished.
        table.Do(() => Core.Host.Input.Disconnect(pen));

        // From beside them.
        table.Mouse.Move(new Vector2(5, 5));
        table.Mouse.Set(PointerButton.Main, true);
        table.Frames(2);
        table.Mouse.Move(table.Camera.WorldToScreen(cards[2].Transform.Position));
        table.Frames(2);
        Assert.Equal([0, 2], crossed);
    }

    /// <summary>
    /// The diagonal (1, 1) belongs to both Right and Up, so the borders of the quarters are
    /// included. (-1, -0.5) is left because it goes further sideways than down. Submit is no
    /// direction and finds nothing.
    /// </summary>
    [Theory]
    [InlineData(InGameInput.Right, 0, 0, 1, 0, 1)]
    [InlineData(InGameInput.Up, 0, 0, 1, 1, 1)]
    [InlineData(InGameInput.Right, 0, 0, 1, 1, 1)]
    [InlineData(InGameInput.Left, 0, 0, 1, 0, null)]
    [InlineData(InGameInput.Left, 0, 0, -1, -0.5f, 1)]
    [InlineData(InGameInput.Down, 0, 0, 0.5f, -1, 1)]
    [InlineData(InGameInput.Submit, 0, 0, 1, 0, null)]
    public void EachDirectionCoversAQuarterOfTheScreen(InGameInput direction, float x, float y, float otherX, float otherY, int? found)
    {
        Assert.Equal(found, DirectionalFocus.Find([new(x, y), new(otherX, otherY)], 0, direction));
        // Two targets at the same place: the later one in the list is found, hence 2.
        Assert.Equal(found == null ? null : 2, DirectionalFocus.Find([new(x, y), new(otherX, otherY), new(otherX, otherY)], 0, direction));
    }

    [Fact]
    public void AHighlightBreathesAndTakesItsLeave()
    {
        var card = Cards((0, 0))[0];
        var rising = card.Add(new Rising());
        var highlight = card.Get<InGameSelectable>()!.Selectable(3, 2, new Vector3(1, 2, 1));
        // The first argument is the drawing order. The vector multiplies the template's size: 0.1
        // high times 2 gives 0.2.
        Assert.Equal((3, 0.2f), (highlight.SelectableLook.Get<MeshRenderer>()!.Order, highlight.Object.Get<Collider>()!.Size.Y));
        highlight.Selecting();
        table.Frames(48 + 1);
        // The second argument, 2, is the resting scale. Breathing has brought it to 2.2, a tenth
        // more, and None returns it to exactly 2.
        Assert.Equal(2.2f, highlight.Transform.LocalScale.X, 0.01f);
        highlight.None();
        table.Frames();
        Assert.Equal(2, highlight.Transform.LocalScale.X);
        table.Do(() => highlight.LeaveSelectingWithDestroy());
        table.Frames(2);
        // One enter is followed by two leaves, so an effect has to bear LeaveSelecting being
        // called again after it has left.
        Assert.Equal(["enter", "leave", "leave"], rising.Log);
        // The card's own effect is destroyed along with the highlight.
        Assert.False(highlight.Exists || rising.Exists);
    }

    [Fact]
    public void ACursorFollowsStickAndTouchWithinItsRange()
    {
        var range = table.Box("Range", 0, 0, 400, 200, table.Windows).Rect;
        var cursors = table.Do(() => table.Scene.Root.Add<CursorSelector>());
        var game = new Drawing(range);
        var given = table.Do(() => cursors.Setup(game));
        // A CursorSelector serves one controller at a time. The next Setup is possible only after
        // the returned handle is disposed, as the end of this test shows.
        Assert.Throws<InvalidOperationException>(() => cursors.Setup(game));

        table.Touch(new Vector2(640 + 160, 360));
        Assert.Equal([PressState.PressNow, PressState.None], game.States[^2..]);
        // 160 screen units are 100 window units, a quarter of the range's 400, so X is 0.5 + 0.25.
        Assert.Equal(new Vector2(0.75f, 0.5f), cursors.CurrentLocalPosition);
        // The range spans 320 to 960 by 200 to 520 on the screen, so this touch lies outside and
        // must not be passed on as a press.
        table.Touch(new Vector2(100, 100));
        Assert.DoesNotContain(PressState.PressNow, game.States[^2..]);
        table.Pad.Tilt(right: false, new Vector2(0, 1));
        table.Pass(0.5);
        // At speed 300 the cursor would go 150 units in half a second, but only 100 lie above the
        // middle. It stops at the upper edge, 1.
        Assert.Equal(1, cursors.CurrentLocalPosition.Y);
        table.Press(PadButton.South);
        Assert.Equal([PressState.PressNow, PressState.None], game.States[^2..]);
        given.Dispose();
        // The handle owns the controller: disposing it disposes the controller, too.
        Assert.True(game.IsDisposed);
        table.Do(() => cursors.Setup(new Drawing(range)));
    }

    [Fact]
    public void AHandIsLedByTheControllerOfItsPlayerWhoeverPressesMeanwhile()
    {
        var other = new Gamepad(8, "Other", GamepadFamily.Other);
        table.Do(() => Core.Host.Input.Connect(other));
        var own = InputManager.Controllers.CurrentValue.Single(one => one.Device == table.Pad);
        // Binds this controller to number 0, the number that the operator below carries.
        Static.Repository.Save(new ControllerMap(new Dictionary<int, ControllerId> { [0] = own.ControllerId }, null));
        other.Set(PadButton.South, true);
        table.Frames();
        // Without an operator the controller used last is taken. With one, the saved binding
        // counts, even while the other pad's button is held.
        Assert.Same(other, OneHand.FindController(null)!.Device);
        Assert.Same(own, OneHand.FindController(new Operator(new("Mira"), 0)));
    }

    [Fact]
    public void ACursorFollowsOneFinger()
    {
        var range = table.Box("Range", 0, 0, 400, 200, table.Windows).Rect;
        var cursors = table.Do(() => table.Scene.Root.Add<CursorSelector>());
        table.Do(() => cursors.Setup(new Drawing(range)));
        // All three are connected before any is pressed, so the order of connecting differs from
        // the order in which they touch.
        Pointer[] fingers = [new(1000, "Finger 1", PointerKind.Touch), new(1001, "Finger 2", PointerKind.Touch), new(1002, "Palm", PointerKind.Touch)];
        table.Do(() => Array.ForEach(fingers, Core.Host.Input.Connect));

        // It rests where no cursor can be.
        fingers[2].Move(new Vector2(100, 100));
        fingers[2].Set(PointerButton.Main, true);
        table.Frames();
        fingers[1].Move(new Vector2(640 + 160, 360));
        fingers[1].Set(PointerButton.Main, true);
        table.Frames();
        Assert.Equal(0.75f, cursors.CurrentLocalPosition.X, 0.01f);
        fingers[0].Move(new Vector2(640 - 160, 360));
        fingers[0].Set(PointerButton.Main, true);
        table.Frames();
        // Finger 1 has the lower number and is in the range at 0.25, yet the cursor stays with the
        // finger that came first. The palm outside never held it.
        Assert.Equal(0.75f, cursors.CurrentLocalPosition.X, 0.01f);
    }

    [Fact]
    public void AMouseThatIsBrushedTakesNoCursorFromAFinger()
    {
        var range = table.Box("Range", 0, 0, 400, 200, table.Windows).Rect;
        var cursors = table.Do(() => table.Scene.Root.Add<CursorSelector>());
        table.Do(() => cursors.Setup(new Drawing(range) { FollowsMouse = true }));
        // With FollowsMouse the cursor goes along without a button, as long as the mouse is
        // leading.
        Assert.Equal(0.25f, PointAt(table.Mouse, -160), 0.01f);
        var finger = new Pointer(1000, "Finger", PointerKind.Touch);
        table.Do(() => Core.Host.Input.Connect(finger));
        finger.Set(PointerButton.Main, true);
        Assert.Equal(0.75f, PointAt(finger, 160), 0.01f);
        finger.Set(PointerButton.Main, false);
        Assert.Equal(0.75f, PointAt(finger, 160), 0.01f);
        // The lifted finger keeps the lead. A mere move of the mouse, which would give 0.375,
        // changes nothing until its button is pressed.
        Assert.Equal(0.75f, PointAt(table.Mouse, -80), 0.01f);
        table.Mouse.Set(PointerButton.Main, true);
        Assert.Equal(0.5f, PointAt(table.Mouse, 0), 0.01f);

        // Moves the pointer x screen units from the middle and returns the cursor's place. The
        // range is 640 screen units wide, so the result is 0.5 + x / 640 if the pointer leads.
        float PointAt(Pointer pointer, float x)
        {
            pointer.Move(new Vector2(640 + x, 360));
            table.Frames(2);
            return cursors.CurrentLocalPosition.X;
        }
    }

    /// <summary>
    /// Takes the highlight to be the card's last child and throws if there is none, so it can be
    /// used only while highlights exist.
    /// </summary>
    private static bool[] HaveFocus(SceneObject[] cards) =>
        [.. cards.Select(card => card.Children[^1].Get<InGameSelectableEffect>()!.IsSelecting)];

    private SceneObject[] Cards(params (float X, float Z)[] places) => [.. places.Select(place =>
    {
        var card = table.Piece(place.X, place.Z);
        // The size given here is what the height check of the highlight test builds on.
        card.Add(new InGameSelectable { EffectTemplate = Highlight.CreateTemplate(new Vector3(0.4f, 0.1f, 0.4f)) });
        return card;
    })];

    private Task<(int Index, bool Decided)> Wait(
        SceneObject[] targets, GameObjectSelector.GamepadType type = GameObjectSelector.GamepadType.All, CancellationToken token = default)
    {
        // The children are copied first, since destroying them may change the list that is being
        // walked.
        foreach (var highlight in targets.SelectMany(target => target.Children.ToArray()))
            highlight.Destroy();
        // Lets the old highlights be gone before new ones are made, otherwise HaveFocus could read
        // one of a former choice.
        table.Frames();
        return table.Do(() => selector.Wait(targets, 0, type, Se.Cursor, token));
    }

    private sealed class Rising : InGameSelectingEffect
    {
        /// <summary>
        /// Keeps the order of the calls. Both steps finish at once, so the highlight never waits
        /// for this effect.
        /// </summary>
        public List<string> Log { get; } = [];

        public override Task EnterSelecting(SkipToken skipToken) => Add("enter");

        public override Task LeaveSelecting(SkipToken skipToken) => Add("leave");

        private Task Add(string step)
        {
            Log.Add(step);
            return Task.CompletedTask;
        }
    }

    private sealed class Drawing(RectTransform range) : ICursorController
    {
        /// <summary>
        /// One entry for each Update. Tests look at the last two, as a short press gives PressNow
        /// and then None.
        /// </summary>
        public List<PressState> States { get; } = [];

        public bool IsDisposed { get; private set; }

        public bool FollowsMouse { get; init; }

        public Operator? Operator => null;

        public InputMode? FixedInputMode => null;

        /// <summary>
        /// In window units per second, which the stick test relies on to reach the edge within its
        /// half second.
        /// </summary>
        public float CursorSpeed => 300;

        public RectTransform CursorRange => range;

        public Vector2 DefaultGamepadCursorPosition => new(0.5f);

        public bool AllowAutoOfRange => false;

        public void Update(
            float time, InputMode inputMode, Vector2 localPosition, Vector2 screenPosition, PressState state,
            ICursorSelectorUtility utility) => States.Add(state);

        public void Deactivate()
        {
        }

        public void Dispose() => IsDisposed = true;
    }
}
