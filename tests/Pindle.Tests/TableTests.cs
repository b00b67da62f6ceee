/*
 * Runs games on a simulated screen and checks what a device shows, to whom it shows it, and whose
 * controller it obeys. GameOnScreen steps the real flow; the tests press buttons or let
 * SimulatePeople and SimulateOthers play, and then look at the texts, the drawn objects and the
 * board. Disposing what SimulatePeople returns hands the people's moves back to the test.
 * Debug.DebugSkipAnimation is static, so tests which depend on animations set it themselves.
 */
using System.Numerics;
using Game;
using Game.Pindle;
using GameScene.Pindle;
using R3;
using VelkCore.Random;

namespace Ludaro.Pindle.Tests;

/// <summary>What a device shows whose only player sits among others.</summary>
public sealed class TableTests
{
    /// <summary>
    /// Collects whoever is the face maker while the card is named on the screen. The set must equal
    /// the device's own players: a stranger in it would be a leak, and an empty one would mean that
    /// the own turn was never announced.
    /// </summary>
    [Fact]
    public void OnlyTheFaceMakersDeviceShowsWhichCardIsMeant()
    {
        using var game = new GameOnScreen(GameTitle.Pindle, people: 1, computers: 3);
        Debug.DebugSkipAnimation = false;
        var match = (Match)game.Flow.Match;
        match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0.5f);
        var makers = new HashSet<PlayerId>();
        while (match.Board.Phase != Phase.Result)
        {
            game.Step();
            if (game.Texts.Contains("This is yours!"))
                makers.Add(match.Board.FaceMaker.Id);
        }
        Assert.Equal([.. match.MyPlayerIds], makers);
    }

    /// <summary>The signs at the buttons are those of the face maker's controller, and whoever presses another one learns why nothing happens.</summary>
    [Fact]
    public void WhereSeveralShareADeviceItSaysWhoseControllerCounts()
    {
        using var game = new GameOnScreen(GameTitle.Pindle, people: 3, computers: 0);
        Debug.DebugSkipAnimation = false;
        var match = (Match)game.Flow.Match;
        var maker = match.Board.FaceMaker.Id;
        // Only the face maker gets a PlayStation pad, so the signs asked for show whose controller
        // counts.
        var pads = match.MyPlayerIds.ToDictionary(
            seat => seat, seat => new Gamepad(200 + seat.Value, $"Pad of {seat}", seat == maker ? GamepadFamily.PlayStation : GamepadFamily.Xbox));
        game.Program.Do(() =>
        {
            foreach (var pad in pads.Values)
                game.Program.Host.Input.Connect(pad);
        });
        // The input has to notice the new pads first; their ids are looked up in
        // InputManager.Controllers next.
        game.Program.Frames();
        Static.Repository.Save(new ControllerMap(pads.ToDictionary(
            pad => ((IUserOrGuestPlayer)match.Seats[pad.Key]).LocalIndex,
            pad => InputManager.Controllers.CurrentValue.Single(one => one.Device == pad.Value).ControllerId), null));
        game.PassUntil(() => game.Texts.Contains("Show me"));
        Assert.Equal([InputGamepadType.Ps], InputManager.Asked.CurrentValue);
        game.Program.Pass(1);
        // Somebody else's pad presses twice, and the button must still be there after it.
        for (var press = 0; press < 2; press++)
            game.Program.Press(UiControlInput.Submit, pads.First(pad => pad.Key != maker).Value);
        Assert.Contains($"Only {match.Seats[maker].Name} can press now!", game.Texts);
        Assert.Contains("Show me", game.Texts);

        // It is said no longer than for a turn.
        game.Program.Press(UiControlInput.Submit, pads[maker]);
        game.PassUntil(() => game.Texts.Contains("Got it!"));
        game.Program.Pass(1);
        game.Program.Press(UiControlInput.Submit, pads[maker]);
        game.PassUntil(() => game.Texts.Contains("Hold: skip"), "the face");
        // The simulation ends with this block, so in the guesses nobody presses but the test.
        using (match.SimulatePeople(new SystemRandom(new Random(1)), secondsToThink: 0.5f))
            game.PassUntil(() => match.Board.Phase == Phase.Guess, "the guesses");
        game.PassUntil(() => game.Texts.Any(text => text.EndsWith("which card does this face show?", StringComparison.Ordinal)));
        game.Program.Pass(4);
        // The roles are now reversed: the maker's pad, which counted until now, is the one that
        // gets the hint.
        var guesser = match.Awaited.CurrentValue!.Seats[0];
        var only = $"Only {match.Seats[guesser].Name} can press now!";
        game.Program.Press(UiControlInput.Submit, pads[maker]);
        Assert.Contains(only, game.Texts);
        game.Program.Press(UiControlInput.Submit, pads[guesser]);
        game.Program.Pass(0.5);
        Assert.Contains(match.Board.Votes, vote => vote.Player.Id == guesser);
        Assert.DoesNotContain(only, game.Texts);
    }

    /// <summary>A menu brings the others back to the screen, however far the cards are on their way to the lower edge.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.5)]
    [InlineData(0.8)]
    [InlineData(1.1)]
    public void BehindAMenuNothingShowsWhichCardIsMeant(double seconds)
    {
        // The delays stop the cards at different points of their way, before the menu covers them.
        // Whatever is still visible then must not tell the meant card from the others.
        using var game = new GameOnScreen(GameTitle.Pindle, people: 3, computers: 0);
        Debug.DebugSkipAnimation = false;
        game.Press("Show me");
        game.PassUntil(() => Cards().Length == Constant.Options);
        var dealt = Cards();
        game.Press("Got it!");
        game.Program.Pass(seconds);
        game.Program.Press(UiControlInput.Start);
        game.Program.Frames(3);
        Assert.True(WindowManager.Instance.CoversTable());
        Assert.DoesNotContain("This is yours!", game.Texts);
        if (Cards() is { Length: > 0 } seen)
        {
            // The order is compared too: a card drawn above the others would give itself away.
            Assert.Equal(dealt, seen);
            // All cards must have one scale; rounding to three digits lets 0.8001 and 0.8004 count
            // as equal.
            Assert.Single(seen.Select(card => MathF.Round(card.Transform.LocalScale.X, 3)).Distinct());
        }
        game.Program.Press(UiControlInput.Cancel);
        // Depending on how far the cards had come, the game either asks for the card again or goes
        // on to the face. Both are right, and the first needs its two buttons pressed again.
        game.PassUntil(() => game.CanPress("Show me") || game.Texts.Contains("Hold: skip"), "the cards");
        if (game.CanPress("Show me"))
        {
            game.Press("Show me");
            game.Press("Got it!");
        }
        game.PassUntil(() => game.Texts.Contains("Hold: skip"), "the face");

        // In the order in which they are drawn, the last above the others.
        SceneObject[] Cards() => [.. MenusProgram.Below(game.Program.Canvas).Where(
            item => item.Parent?.Name == "Cards" && item.ActiveInTree && item.Transform.LocalScale.X > 0)];
    }

    /// <summary>Nobody at this device chooses a card, and nobody has to.</summary>
    [Fact]
    public void AnEmptyFaceEndsTheGuesses()
    {
        using var game = BeginQuick();
        var match = (Match)game.Flow.Match;
        var texts = new List<string>();
        // The texts are read at the moment the round is skipped, since later ones would belong to
        // the next round.
        match.ViewEvents.Subscribe<SkipRound>((_, _) =>
        {
            texts.AddRange(game.Texts);
            return Task.CompletedTask;
        });
        game.PassUntil(() => match.Board.Round == 3, "the third round");
        Assert.Contains("Face maker", texts);
        Assert.DoesNotContain("Waiting for the guesses …", texts);
    }

    /// <summary>
    /// Measures the time from the end of the face to the guess made for a player who does nothing.
    /// Both times come from GameTime, and 0 stands for not yet.
    /// </summary>
    [Fact]
    public void WhoeverHasNotGuessedWhenTheFaceIsDoneHasTenMoreSeconds()
    {
        using var game = BeginQuick();
        var match = (Match)game.Flow.Match;
        var (own, done, guessed) = (match.MyPlayerIds[0], 0.0, 0.0);
        // Lays one chip in the face maker's name in each round, because an empty face would end
        // the round without guesses.
        match.ViewEvents.Subscribe<MakeFace>((making, _) =>
        {
            var code = match.InputEvents.GetUniqueCommandCode();
            match.InputEvents.Queue(new InputMakeFaceParts(code, making.Board.FaceMaker.Id, new(new(0), Vector3.UnitX, Quaternion.Identity)));
            return Task.CompletedTask;
        });
        match.Taken.Subscribe(move =>
        {
            // If the own player makes the face, that round brings no guess; the next finish then
            // overwrites this time, so the two belong to the same round.
            if (move is InputMakeFaceFinish)
                done = GameTime.Time;
            else if (move is InputGuess guess && guess.Player == own)
                guessed = GameTime.Time;
        });
        game.PassUntil(() => guessed > 0, "a guess");
        Assert.InRange(guessed - done, 10, 12);
        game.PassUntil(() => game.Texts.Contains($"Time's up! The game chooses for {match.Seats[own].Name}."), "the reason");
        Assert.DoesNotContain(match.Board.Players[own], match.Board.CorrectAnswered);
    }

    [Fact]
    public void WhatIsSaidAtTheEndLiesOverTheCardsBelowTheFaces()
    {
        using var game = new GameOnScreen(GameTitle.Pindle, people: 1, computers: 3);
        var (match, chance) = (game.Flow.Match, new SystemRandom(new Random(1)));
        match.SimulateOthers(chance, secondsToThink: 1);
        // Once the result can be confirmed the people stop playing, so nobody presses OK and the
        // last picture stays.
        using (match.SimulatePeople(chance, secondsToThink: 1))
            game.PassUntil(() => game.CanPress("OK"), "a result");

        // In the order in which they are drawn, the last above the others.
        SceneObject[] drawn = [.. MenusProgram.Below(game.Program.Canvas)];
        var captions = drawn.Index().Where(item => item.Item is { Name: "Card", ActiveInTree: true, Parent.Name: "Gallery" }).Select(item => item.Index);
        var balloons = drawn.Index()
            .Where(item => item.Item.Name == "Chat Message" && item.Item.Parent is { Name: "Player", ActiveInTree: true }).Select(item => item.Index);
        // The topmost caption must lie below the lowest balloon: with captions at 40 and 52,
        // balloons may begin at 53. Max and Min throw on an empty sequence, so both kinds must be
        // there.
        Assert.True(captions.Max() < balloons.Min());
    }

    /// <summary>Two at one device, and others elsewhere: whoever lays the face is told so, and can look at the card while the other looks away.</summary>
    [Fact]
    public void WhoeverSharesADeviceOnlineLaysAFaceForTheirOwnCard()
    {
        // Play is online with that mode's time limits, but two people share the device, so the
        // secret has to be kept within the room as well.
        using var game = new GameOnScreen(
            GameTitle.Pindle, people: 2, computers: 2,
            rule => rule with { TimeLimits = GameRule.DefaultOnline(GameTitle.Pindle).TimeLimits }, mode: PlayMode.Online);
        var match = (Match)game.Flow.Match;
        match.SimulateOthers(new SystemRandom(new Random(1)), secondsToThink: 1);
        // Only the others are simulated; the game runs on until one of the two people here is the
        // face maker.
        game.PassUntil(() => match.IsHere(match.Board.FaceMaker.Id) && game.Texts.Contains("Hold: my card"), "an own face");
        Assert.Contains($"{match.Seats[match.Board.FaceMaker.Id].Name}, show your card with a face!", game.Texts);
        game.Program.Pad.Set(PadButton.RightStick, true);
        game.Program.Pass(1);
        Assert.Contains("Everybody else, look away!", game.Texts);
    }

    /// <summary>
    /// A quick game with one person at this device, who does nothing unless the test sees to it.
    /// The caller disposes it.
    /// </summary>
    private static GameOnScreen BeginQuick() =>
        new(GameTitle.Pindle, people: 1, computers: 3, rule => rule with { PindleGameMode = PindleGameMode.QuickAnswer });
}
