/*
 * Plays the guide's pieces (balloons, choice items, phase title, descriptions) on a test table and
 * checks their scale, place, activity and tasks at chosen moments. A test builds a piece below the
 * table's windows, has UiMapper turn it into its typed elements, and starts an animation through
 * table.Do, which hands back the task while it may still run. Table.Pass then lets a span of
 * seconds go by, so that half-way states can be looked at, while table.Await is used where only
 * the end counts. The spans add up within a test, so changing one moves every later check.
 */
using System.Numerics;
using Ludaro.Ui.Pieces;
using R3;
using Ui;

namespace Ludaro.GameScene.Tests;

public sealed class GuideTests : IDisposable
{
    /// <summary>
    /// Shared by the tests because it holds no state.
    /// </summary>
    private static readonly Sayings Texts = new();

    /// <summary>
    /// xUnit makes a new instance for each test case, so time, windows and input of one case don't
    /// reach the next.
    /// </summary>
    private readonly TestTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void ABalloonIsShownAndHiddenByWhoeverAskedLast()
    {
        var balloon = AddBalloon();
        var navi = balloon.Navi!;
        // The second Show finds the balloon already on its way, so its task is complete at once,
        // while the first task runs until the growing ends or is replaced.
        var (first, again) = table.Do(() => (navi.Show(isSelf: true), navi.Show(isSelf: true)));
        Assert.Equal((false, true), (first.IsCompleted, again.IsCompletedSuccessfully));
        table.Pass(0.2);
        // Taken in the middle of growing: Hide must start from this scale, not jump to 1 first.
        var grown = Scale(balloon.Root);
        var hiding = table.Do(() => navi.Hide());
        Assert.Equal(grown, Scale(balloon.Root), 0.1f);
        table.Pass(0.2);
        // Being replaced by Hide counts as done for whoever awaited Show. The task is neither
        // cancelled nor left open.
        Assert.True(first.IsCompletedSuccessfully);
        var showing = table.Do(() => navi.Show(isSelf: true));
        Assert.Equal(0, Scale(balloon.Root), 0.1f);
        table.Pass(0.6);
        // The same holds the other way round: the replaced Hide is complete, yet it must not
        // switch off the root that the later Show needs.
        Assert.Equal((true, true, true), (hiding.IsCompletedSuccessfully, showing.IsCompletedSuccessfully, balloon.Root.Active));
        Assert.Equal(1, Scale(balloon.Root));

        // It pulses once it has rested.
        table.Pass(0.9);
        Assert.Equal(navi.MaxScale, Scale(balloon.Root), 0.01f);
        table.Await(() => navi.Hide(skipToken: SkipToken.Always));
        // Long enough for a pulse that had survived the skipped Hide to change the scale again.
        table.Pass(2);
        Assert.Equal((false, 0f), (balloon.Root.Active, Scale(balloon.Root)));
    }

    [Fact]
    public void ABalloonAboutOthersBobsAroundItsPlace()
    {
        var balloon = AddBalloon();
        balloon.RectTransform.AnchoredPosition = new Vector2(0, 30);
        // The balloon was moved after its setup, so the new height has to be remembered before
        // Show, as the bobbing swings around the remembered one.
        table.Do(() => balloon.Navi!.RememberY());
        var home = balloon.RectTransform.LocalPosition.Y;
        table.Do(() => balloon.Navi!.Show(isSelf: false));
        table.Pass(0.7);
        Assert.Equal(home, balloon.RectTransform.LocalPosition.Y, 0.1f);
        // Each span counts from the one before. The balloon is 2 above home after 0.8 s, 2 below
        // after another 1.6 s and above again after 1.6 s more, so a whole swing takes 3.2 s.
        foreach (var (seconds, height) in new[] { (0.8, 2f), (1.6, -2), (1.6, 2) })
        {
            table.Pass(seconds);
            Assert.Equal(home + height, balloon.RectTransform.LocalPosition.Y, 0.1f);
        }
    }

    [Fact]
    public void ABalloonStaysAtItsEdgeWhenTheWindowBecomesHigher()
    {
        var room = table.Do(() => table.Windows.Box("Room", Build.Middle, default, new(400, 200)));
        // Anchored to the middle of the room's upper edge, so that the edge moves away from the
        // room's middle when the height goes from 200 to 900.
        var balloon = AddBalloon(room, new(0.5f, 1));
        var home = balloon.RectTransform.AnchoredPosition.Y;
        table.Do(() => balloon.Navi!.Show(isSelf: false));
        table.Do(() => room.Rect.Size = new(400, 900));
        table.Pass(2);
        // The anchored position counts from the edge and so should not change with the room. The
        // tolerance of 3 leaves space for the bobbing, which goes 2 up and down.
        Assert.Equal(home, balloon.RectTransform.AnchoredPosition.Y, 3f);
    }

    /// <summary>A turn may end while its balloon pops up.</summary>
    [Fact]
    public void ABalloonThatWasGivenUpCanBeShownAgain()
    {
        var balloon = AddBalloon();
        using var turn = new CancellationTokenSource();
        var shown = table.Do(() => balloon.Navi!.Show(isSelf: true, turn.Token));
        table.Pass(0.1);
        turn.Cancel();
        // Gives the animation frames in which to notice the cancellation.
        table.Frames(2);
        Assert.True(shown.IsCanceled);
        // The cancelled Show left the balloon partly grown. It must not count as being shown, or
        // this call would return at once with a scale below 1.
        table.Await(() => balloon.Navi!.Show(isSelf: true));
        Assert.Equal(1, Scale(balloon.Root));
        // Hides through the elements instead of the animation. The following Show must notice that
        // and switch the root on again.
        table.Do(balloon.Hide);
        table.Await(() => balloon.Navi!.Show(isSelf: true));
        Assert.True(balloon.Root.Active);

        // Gone in the middle with its window, it keeps nobody waiting.
        var hiding = table.Do(() => balloon.Navi!.Hide());
        balloon.Root.Destroy();
        table.Frames(3);
        // Destroying the window ends the wait successfully, so code that awaits Hide goes on
        // without having to catch anything.
        Assert.True(hiding.IsCompletedSuccessfully);
        Assert.True(table.Do(() => balloon.Navi!.Show(isSelf: true)).IsCompletedSuccessfully);
    }

    /// <summary>
    /// The cases run from a text much shorter than the plate to one that needs nearly its full
    /// width. Only the last may widen the plate beyond BalloonSize.X - 20.
    /// </summary>
    [Theory]
    [InlineData("Go!", false)]
    [InlineData("Schaut euch den ausgestellten Preis genau an!", false)]
    [InlineData("Schaut euch alle ausgestellten Preise ganz genau an, bevor ihr bietet!", true)]
    public void ABalloonHoldsItsText(string said, bool isFull)
    {
        var balloon = AddBalloon();
        table.Do(() => balloon.SetText(Texts, said));
        var (plate, label) = (balloon.Root.Find("./Base").Rect.Size, balloon.Text.Raw);
        // Twenty units of the plate's width have to stay free of text. In height the text may fill
        // the plate.
        Assert.InRange(label.ShownSize.X, 0, plate.X - 20);
        Assert.InRange(label.ShownSize.Y, 0, plate.Y);
        // Long texts may be set in smaller letters, but not below 11.5.
        Assert.InRange(label.ShownLetters, 11.5f, 16);
        Assert.Equal(isFull, plate.X > GuidePieces.BalloonSize.X - 20);

        balloon.FixedWidth = true;
        table.Do(() => balloon.SetText(Texts, "Go!"));
        // With FixedWidth a short text keeps the plate of the text before. The last case shows it
        // best, where "Go!" alone would get a narrower plate.
        Assert.Equal(plate, balloon.Root.Find("./Base").Rect.Size);
    }

    [Fact]
    public void BalloonsKnowWhomTheySpeakToAndAbout()
    {
        table.Await(UserIcon.Preload);
        var both = table.Do(() => UiMapper.Map<SelfOtherNaviUiElements>(table.Windows.SelfOtherBalloon("Both", Build.Middle, default)));
        foreach (var self in new[] { true, false })
        {
            // One call sets both texts and shows one side: self = true activates SelfRoot, false
            // activates OtherRoot. The common root is active in both cases.
            table.Do(() => both.SetText(Texts, self, "Choose", "Wait"));
            Assert.Equal((true, self, !self), (both.Root.Active, both.SelfRoot.Active, both.OtherRoot.Active));
        }
        Assert.Equal(("Choose", "Wait"), (both.SelfText.Text, both.OtherText.Text));

        var about = table.Do(() => UiMapper.Map<AvatarNaviUiElements>(table.Windows.AvatarBalloon("About", Build.Middle, default)));
        var text = about.Root.Find("./Text").Transform;
        // The text's place while there is a picture, kept to compare with once a player is given
        // again.
        var besidePicture = text.LocalPosition.X;
        // Without a player there is no picture, and the text moves to the middle, local X 0.
        table.Do(() => about.SetText(null, Texts, "Nobody"));
        Assert.Equal((false, 0f), (about.Root.Find("Avatar").Active, text.LocalPosition.X));
        var player = new NpcPlayer(new UserName("Mira"), default, default, default, 0);
        table.Do(() => about.SetText(player, Texts, "{0} thinks", player.Name));
        // Compared without tolerance: the text must return to its remembered place, not be shifted
        // by a relative amount that could add up.
        Assert.Equal((true, besidePicture), (about.Root.Find("Avatar").Active, text.LocalPosition.X));
        Assert.Equal("Mira thinks", text.Object.Get<Label>()!.Text);
    }

    [Fact]
    public void TheChosenItemStepsIntoTheMiddleAndTheOthersGo()
    {
        ChoicePatternAlphaUiElements[] items = [.. new[] { 10, -10 }.Select(y =>
        {
            var item = table.Do(() =>
                UiMapper.Map<ChoicePatternAlphaUiElements>(table.Windows.ChoiceItem($"{y}", Build.Middle, new(0, y))));
            // Show puts an item back to this place after Confirm has moved it, so it has to be set
            // before the first Show.
            item.DefaultLocalPosition = item.RectTransform.LocalPosition;
            return item;
        })];
        // Holds what keeps the items moving while the player thinks. It is disposed before
        // Confirm, so that two movements don't work on the same positions.
        using var thinking = new CompositeDisposable();
        table.Await(() => ChoicePatternAlpha.Show([(items[0], "Stay"), (items[1], "Go")], thinking));
        table.Pass(0.3 + 1.6);
        // Both items are 4 above their places at this moment: 10 + 4 = 14 and -10 + 4 = -6.
        Assert.Equal([14, -6], items.Select(item => MathF.Round(item.RectTransform.LocalPosition.Y)));
        thinking.Dispose();

        var confirmed = table.Do(() => ChoicePatternAlpha.Confirm(items, 1));
        table.Pass(0.55);
        // Half-way through Confirm the item not chosen has shrunk to nothing, while the chosen one
        // is enlarged and at height 0, between the two places.
        Assert.Equal((0f, 1.3f), (Scale(items[0].Root), Scale(items[1].Root)));
        Assert.Equal(0, items[1].RectTransform.LocalPosition.Y, 0.01f);
        table.Pass(0.7);
        Assert.True(confirmed.IsCompletedSuccessfully);
        Assert.All(items, item => Assert.False(item.Root.Active));

        table.Await(() => ChoicePatternAlpha.Show([(items[0], "Stay"), (items[1], "Go")], [], skipToken: SkipToken.Always));
        // Confirm left the items scaled and out of place. Show has to undo both, even when its
        // animation is skipped.
        Assert.All(items, item => Assert.Equal((item.DefaultLocalPosition, 1f), (item.RectTransform.LocalPosition, Scale(item.Root))));
        // Index 7 fits neither item. Confirm must still finish and hide them both rather than
        // fail.
        Assert.True(table.Do(() => ChoicePatternAlpha.Confirm(items, 7, skipToken: SkipToken.Always)).IsCompletedSuccessfully);
        Assert.All(items, item => Assert.False(item.Root.Active));
    }

    [Fact]
    public void APhaseIsNamedInTheMiddleAndThenAtItsPlace()
    {
        var title = table.Do(() => UiMapper.Map<PhaseTitleUiElements>(table.Windows.PhaseTitle("Title", new(0, 1), new(20, -10))));
        // Read before Show, which moves the title away and has to bring it back to exactly this
        // place.
        var home = title.Root.Transform.LocalPosition;
        var shown = table.Do(() => title.Show("Auction"));
        table.Pass(0.7);
        var screen = table.Host.Screen.Size / 2;
        // Position is in screen units, so half the screen's size is its middle, whatever corner
        // the title is anchored to.
        Assert.Equal(new Vector3(screen, 0), title.Root.Transform.Position);
        table.Pass(1.2);
        Assert.Equal((true, home), (shown.IsCompletedSuccessfully, title.Root.Transform.LocalPosition));
        table.Await(() => title.Hide());
        Assert.False(title.Root.Active);
        Assert.True(table.Do(() => title.Show("Auction", skipToken: SkipToken.Always)).IsCompletedSuccessfully);
        // Skipping must leave the same end state as the whole animation: full scale and at home,
        // not in the middle.
        Assert.Equal((1f, home), (Scale(title.Root), title.Root.Transform.LocalPosition));
    }

    [Fact]
    public void DescriptionsGoByThemselves()
    {
        var label = table.Do(() => UiMapper.Map<DescriptionUiElements>(table.Windows.Description("Label", Build.Middle, default)));
        var phase = table.Do(() => UiMapper.Map<PhaseDescUiElements>(table.Windows.Description("Phase", Build.Middle, default)));
        // Brings the label up beforehand. That is why it has scale 1 right after the next Show,
        // while the phase, starting from hidden, has 0.
        table.Await(() => DescriptionUiElements.ShowOnly(label.Root));
        var (shown, described) = table.Do(() => (label.Show(1), phase.Show("Everyone bids")));
        Assert.Equal((1f, 0f), (Scale(label.Root), Scale(phase.Root)));
        table.Pass(1.2);
        Assert.Equal((true, true), (label.Root.Active, phase.Root.Active));
        table.Pass(0.3);
        // The label was there at 1.2 s and is gone at 1.5 s. Its task ends only with the hiding,
        // not when it has appeared.
        Assert.Equal((true, false), (shown.IsCompletedSuccessfully, label.Root.Active));
        table.Pass(2.6);
        Assert.Equal((true, false), (described.IsCompletedSuccessfully, phase.Root.Active));

        // What is said meanwhile has its whole time.
        table.Do(() => label.Show(1));
        table.Pass(0.9);
        table.Do(() => label.Show(1));
        table.Pass(0.9);
        // 1.8 s after the first Show the label would be gone, as seen above. The second Show at
        // 0.9 s started its time anew, so it goes by 0.9 + 0.6 s after that.
        Assert.True(label.Root.Active);
        table.Pass(0.6);
        Assert.False(label.Root.Active);

        // Also when it is said while the other is just going.
        table.Do(() => label.Show(1));
        table.Pass(1.6);
        table.Do(() => label.Show(1));
        table.Pass(1);
        // Leaving must be stopped by the new Show, otherwise it would end by shrinking the label
        // or switching it off.
        Assert.Equal((true, 1f), (label.Root.Active, Scale(label.Root)));
    }

    private static float Scale(SceneObject item) => item.Transform.LocalScale.X;

    private NaviUiElements AddBalloon() => AddBalloon(table.Windows, Build.Middle);

    private NaviUiElements AddBalloon(SceneObject parent, Vector2 at) => table.Do(() =>
    {
        // Setup follows the mapping within the same call, so no test gets a balloon whose Navi is
        // missing. Animation is on because the tests check growing, pulsing and bobbing.
        var balloon = UiMapper.Map<NaviUiElements>(parent.GuideBalloon("Balloon", at, default));
        balloon.SetupNaviComponent(enableAnimation: true);
        return balloon;
    });

    /// <summary>Every key is its own text.</summary>
    private sealed class Sayings : ICategoryTranslator<string>
    {
        /// <summary>
        /// The key serves as the format itself: "{0} thinks" with Mira gives "Mira thinks". A
        /// single brace in a test's text would therefore throw a FormatException.
        /// </summary>
        public string Get(string text, params object?[] args) => string.Format(null, text, args);

        /// <summary>
        /// Balloons need the texts of one category only. Asking for another one fails the test
        /// instead of giving a wrong text.
        /// </summary>
        public ICategoryTranslator<T> GetTranslator<T>(ITag<IEnumWrapper>? tag)
            where T : IEnumWrapper, new() => throw new NotSupportedException();

        public ICategoryTranslator<T> GetTranslator<T>(ITag<IHashedId>? tag)
            where T : IHashedId => throw new NotSupportedException();
    }
}
