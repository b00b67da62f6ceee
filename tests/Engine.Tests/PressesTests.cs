/*
 * Checks the judgement of whether a press was meant for what is on the screen now or for what was
 * there before. Each test notes presses with the host's Presses, says what they have led to, lets
 * time pass and then has the latest press judged against the moment something new appeared. The
 * order matters: what a press leads to is noted right after the press itself, before the next one.
 * Some tests also ask HandSteps, which decides whether a press may be a step of a hand. Times are
 * kept exact by the host, which passes them without waiting.
 */
using System.Globalization;
using System.Numerics;

namespace Ludaro.Engine.Tests;

/// <summary>Somebody presses, a question appears, and another press follows.</summary>
public sealed class PressesTests : IDisposable
{
    private readonly TestHost host = new();
    /// <summary>
    /// Something everybody may press: unlike the tables further down it has no Addressee, so nobody
    /// in particular is asked.
    /// </summary>
    private readonly SceneObject button = new("Button");

    public void Dispose() => host.Dispose();

    /// <param name="presses">
    /// With what and when: clicks Here, Near and There, the confirming key of a Pad or of Another, and a Direction. Those with a mark have answered
    /// something.
    /// </param>
    /// <param name="appearedAt">When there is something new, which everybody may press.</param>
    [Theory]
    [InlineData("Here! 0, Here 0.15", 0.05, true)]
    [InlineData("Here! 0, Near 0.15", 0.05, true)]
    [InlineData("Here! 0, There 0.15", 0.05, false)]
    [InlineData("Pad! 0, Pad 0.2", 0.05, true)]
    [InlineData("Pad! 0, Direction 0.1, Pad 0.2", 0.05, false)]
    [InlineData("Pad! 0, Another 0.1, Pad 0.2", 0.05, true)]
    [InlineData("Pad! 0, Pad 0.15, Pad 0.3", 0.05, true)]
    [InlineData("Pad! 0, Pad 0.2, Pad 0.4, Pad 0.6, Pad 0.8", 0.05, false)]
    [InlineData("Pad! 0, Pad 0.28", 0.05, true)]
    [InlineData("Pad! 0, Pad 0.32", 0.02, false)]
    [InlineData("Pad! 0, Pad 0.5", 0.45, true)]
    [InlineData("Pad 0, Pad 0.45", 0.2, true)]
    [InlineData("Pad 0, Pad 0.4", 0.05, false)]
    [InlineData("Here 0, Here 0.9", 0.8, false)]
    [InlineData("Here 0.1, Here 0.2", 0, false)]
    [InlineData("Pad! 0, Another 1.7", 1.4, true)]
    [InlineData("Pad! 0, Another 2.5", 1.4, false)]
    [InlineData("Pad! 0, Direction 1.5, Pad 1.6", 1.4, false)]
    [InlineData("Pad! 0, Pad 0.75", 0.6, false)]
    [InlineData("Pad! 0, Pad 1.5", 1.4, true)]
    [InlineData("Pad! 0, Pad 1.8", 1.4, false)]
    [InlineData("Pad! 0, Pad 0.5", 0.6, true)]
    [InlineData("Pad! 0, Another 1.5, Another 1.65", 1.4, true)]
    [InlineData("Pad! 0, Pad 0.15, Another 0.5", 0.1, true)]
    [InlineData("Another! 0, Direction 0.1, Another 0.9", 0.2, false)]
    [InlineData("Pad! 0, Direction 0.3, Another 0.5", 0.1, true)]
    [InlineData("Here! 0, Pad 0.5", 0.1, false)]
    public void APressThatMeantSomethingBeforeIsTooSoon(string presses, double appearedAt, bool isTooSoon)
    {
        // In the first case the question comes 0.05 after the answer and the next click at 0.15,
        // too soon for somebody to have read it. The same click 200 further right counts, as it
        // can't be a repetition. Where the question appears only after the last press, as with 0.5
        // and 0.6, that press can't have been meant for it.
        var start = Press(presses);
        Assert.Equal(isTooSoon ? Verdict.TooSoon : Verdict.Counts, host.Host.Presses.Judge(button, start + appearedAt));
    }

    /// <summary>Also if it came with a key that leads out. Whoever clicks may go on with the keyboard, but not with a gamepad.</summary>
    [Theory]
    [InlineData(false, false, Verdict.TooSoon)]
    [InlineData(true, true, Verdict.TooSoon)]
    [InlineData(true, false, Verdict.Counts)]
    public void AFriendDoesNotAnswerAQuestionThatHasJustCome(bool isClick, bool isPad, Verdict verdict)
    {
        var presses = host.Host.Presses;
        // The press that asks isn't one that answers, yet it is noted as having had an effect and
        // then as having brought the question.
        presses.Note("Asking", 2, isClick ? Vector2.One : null, isAnswer: false);
        presses.NoteAnswer();
        presses.NoteAsking();
        host.Pass(0.1);
        var asked = host.Host.Loop.Time.Elapsed;
        // The friend presses 0.5 after the asking and 0.4 after the question. A second later it is
        // 1.4 after the question, and then the press counts in every case.
        host.Pass(0.4);
        presses.Note("Another", 1, isPad: isPad);
        Assert.Equal(verdict, presses.Judge(button, asked));
        host.Pass(1);
        presses.Note("Another", 1);
        Assert.Equal(Verdict.Counts, presses.Judge(button, asked));
    }

    [Theory]
    [InlineData("Direction 0", 0.3)]
    [InlineData("Pad 0", 0.6)]
    public void AStickThatIsMovedHoldsNobodyBack(string presses, float seconds)
    {
        Press(presses);
        // A direction leaves the time to notice something new at 0.3, while a confirming press
        // doubles it.
        Assert.Equal(seconds, host.Host.Presses.SecondsToNotice);
    }

    [Fact]
    public void ThreeAnswersASecondAllCount()
    {
        // The fixed seed gives the same gaps in each run. With double.MinValue as the moment of
        // asking, nothing is new for the first press.
        var (presses, random, asked) = (host.Host.Presses, new Random(1), double.MinValue);
        for (var press = 0; press < 100; press++)
        {
            presses.Note("Pad", 1);
            Assert.Equal(Verdict.Counts, presses.Judge(button, asked));
            presses.NoteAnswer();
            host.Pass(0.05);
            asked = host.Host.Loop.Time.Elapsed;
            // With the 0.05 above, 0.32 to 0.36 lie between two presses, about three a second. The
            // question is at least 0.27 old by then, so quick but steady play must not be held
            // back.
            host.Pass(0.27 + random.NextDouble() * 0.04);
        }
    }

    /// <summary>Also in a large round, in which it is long until the next turn.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(8)]
    public void ThreeAnswersASecondCountFromHandToHand(int players)
    {
        var (presses, table, asked) = (host.Host.Presses, new SceneObject("Table"), double.MinValue);
        // The Addressee makes the judgement depend on who is asked, by way of IsAsked.
        table.Add<Addressee>();
        // The last player has moved before the first begins, so that the first turn is like all
        // later ones.
        presses.Note($"{players - 1}", 1);
        presses.NoteMove();
        for (var press = 0; press < 100; press++)
        {
            var player = $"{press % players}";
            // Only the player whose turn it is is asked. This is set before the press is noted,
            // which must already find the new addressee.
            presses.IsAsked = with => (string)with == player;
            presses.Note(player, 1);
            Assert.Equal(Verdict.Counts, presses.Judge(table, asked));
            presses.NoteMove();
            host.Pass(0.1);
            asked = host.Host.Loop.Time.Elapsed;
            presses.NoteQuestion();
            // Together with the 0.1 above a turn takes 0.33. A player's own last press is thus
            // 0.66 back with two players, but 2.64 with eight.
            host.Pass(0.23);
        }
    }

    /// <summary>Who had nothing to answer before can't have meant that. Others did, with whatever key.</summary>
    [Theory]
    [InlineData(false, true, Verdict.Counts)]
    [InlineData(true, true, Verdict.TooSoon)]
    [InlineData(true, false, Verdict.TooSoon)]
    public void AfterTheAnswerOfOneAQuestionToAllTakesEverybodysPress(bool wasAskedToo, bool isAnswer, Verdict verdict)
    {
        var (presses, table) = (host.Host.Presses, new SceneObject("Table"));
        table.Add<Addressee>();
        // Decides whether Another also had something to answer when Pad made its move.
        presses.IsAsked = with => wasAskedToo || (string)with == "Pad";
        presses.Note("Pad", 1);
        presses.NoteMove();
        host.Pass(0.5);
        // From here on the question goes to all. It is 0.4 old when Another presses, which is
        // enough only for somebody who wasn't asked before and presses a key that answers.
        presses.IsAsked = static _ => true;
        var asked = host.Host.Loop.Time.Elapsed;
        host.Pass(0.4);
        presses.Note("Another", 1, isAnswer: isAnswer);
        Assert.Equal(verdict, presses.Judge(table, asked));
    }

    /// <summary>Both wanted to close the window, and the second one presses what lay below it.</summary>
    [Fact]
    public void WhoClosesAWindowTooLatePressesNothingBelowIt()
    {
        // The button has been there since before the 5 seconds. By its own age the press would
        // count, so only the noted change can hold it back.
        var (presses, shown) = (host.Host.Presses, host.Host.Loop.Time.Elapsed);
        host.Pass(5);
        presses.Note("Pad", 1);
        presses.NoteAnswer();
        presses.NoteChange();
        host.Pass(0.4);
        presses.Note("Another", 1);
        Assert.Equal(Verdict.TooSoon, presses.Judge(button, shown));
    }

    /// <summary>Whoever has closed a window with the mouse goes on with Escape. With a gamepad it is a friend, who wanted to close the same one.</summary>
    [Theory]
    [InlineData(false, Verdict.Counts)]
    [InlineData(true, Verdict.TooSoon)]
    public void AfterAClickThatClosesAWindowTheKeyboardLeadsOut(bool isPad, Verdict verdict)
    {
        var presses = host.Host.Presses;
        presses.Note(PointerKind.Mouse, 0, Vector2.One);
        presses.NoteAnswer();
        host.Pass(0.3);
        // The window is gone 0.3 after the click, and the key follows another 0.4 later. Only
        // whether it came from a gamepad differs between the two cases.
        presses.NoteChange(isUncovered: true);
        host.Pass(0.4);
        presses.Note("Another", 2, isAnswer: false, isPad: isPad);
        Assert.Equal(verdict, presses.Judge(button));
    }

    [Fact]
    public void ADoublePressIsOneStepOfAHandThatThenAwaitsTheNext()
    {
        var (presses, steps) = (host.Host.Presses, new HandSteps(host.Host.Presses));
        Assert.True(IsAllowedAfter(0));
        // Only this turns the allowed press into a step. Until it is called, further presses stay
        // allowed, as the two after 0.5 and 0.1 show.
        steps.Note();
        Assert.False(IsAllowedAfter(0.2));

        // What hasn't led to a step holds nothing back.
        Assert.True(IsAllowedAfter(0.5));
        Assert.True(IsAllowedAfter(0.1));
        steps.Note();
        host.Pass(0.45);
        var asked = host.Host.Loop.Time.Elapsed;
        // Called only to let time pass and note the press; its answer doesn't matter. The question
        // is just 0.15 old then, but it is the next step the hand has been waiting for.
        IsAllowedAfter(0.15);
        Assert.Equal(Verdict.Counts, presses.Judge(button, asked));

        // Notes a press after the given time and asks whether it may be a step, without making it
        // one.
        bool IsAllowedAfter(double seconds)
        {
            host.Pass(seconds);
            presses.Note("Pad", 1);
            return steps.Allows("Pad");
        }
    }

    [Fact]
    public void AFriendWhoPressesJustAfterAClickDoesNotTakeTheStep()
    {
        var presses = host.Host.Presses;
        // Only the mouse is asked, so the later press of Another must not hide the click that came
        // before it.
        presses.IsAsked = static with => with is PointerKind.Mouse;
        host.Click();
        presses.Note("Another", 1);
        // No device is named here, so the step has to find the press of the one who is asked.
        Assert.True(new HandSteps(presses).Allows(null));
    }

    [Fact]
    public void AFriendWhoClicksWhileAFingerIsDownDoesNotTakeItsStep()
    {
        var presses = host.Host.Presses;
        presses.IsAsked = static with => with is PointerKind.Touch;
        var finger = new Pointer(1000, "Finger", PointerKind.Touch);
        host.Host.Input.Connect(finger);
        finger.Set(PointerButton.Main, true);
        // The finger must be down for a frame before the mouse clicks, so that the click falls
        // between its press and its release.
        host.Frames();
        host.Click();
        finger.Set(PointerButton.Main, false);
        host.Frames();
        // Only touch is asked. The step belongs to the finger, although the mouse has clicked in
        // the meantime.
        Assert.True(new HandSteps(presses).Allows(null));

        // A hand takes a click only in the next frame.
        host.Click();
        Assert.True(new HandSteps(presses).Allows(null));
    }

    /// <summary>
    /// Plays a line of presses and gives back the moment its times count from, so that a caller can
    /// place the question on the same scale.
    /// </summary>
    private double Press(string presses)
    {
        host.Pass(1);
        var start = host.Host.Loop.Time.Elapsed;
        foreach (var press in presses.Split(", ").Select(press => press.Split(' ')))
        {
            // Goes to a moment counted from the start instead of adding up gaps, so small
            // deviations of the frames don't accumulate. The invariant culture reads "0.15" alike
            // everywhere.
            host.Pass(start + double.Parse(press[1], CultureInfo.InvariantCulture) - host.Host.Loop.Time.Elapsed);
            // Here and Near are 10 apart, There is 200 away. Zero stands for a device without a
            // place.
            var x = press[0].TrimEnd('!') switch { "Here" => 100, "Near" => 110, "There" => 300, _ => 0 };
            var isDirection = press[0] == "Direction";
            // A Direction also comes from the Pad, but with null where a confirming key has 1. So
            // it belongs to the same device without confirming anything.
            host.Host.Presses.Note(
                x > 0 ? PointerKind.Mouse : isDirection ? "Pad" : press[0].TrimEnd('!'), isDirection ? null : 1, x > 0 ? new Vector2(x, 100) : null);
            // The mark belongs to the press just noted, so it has to be handled before the next
            // one.
            if (press[0].EndsWith('!'))
                host.Host.Presses.NoteAnswer();
        }
        return start;
    }
}
