/*
 * Plays a Krandel match with random allowed moves up to a given phase and shows a window for it.
 * Load awaits the base class and then lets SampleBets take one step after another. The table
 * samples share a Fill that seats the eight players and then calls the subclass's Show, which asks
 * or tells something. The final result has a window of its own. Questions are detached, so their
 * answers don't reach the board from here.
 */
using Game;
using Game.Krandel;
using GameScene;
using GameScene.Krandel;
using GameScene.Krandel.Text;
using GameScene.Krandel.Window;
using Ludaro.Engine;
using Ui.Text;
using VelkCore;
using VelkCore.Random;
using VelkUi;
using ZaboCore;
using Match = GameScene.Krandel.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Krandel with eight players; this device's user has the first seat.</summary>
/// <param name="phase">The game has come so far.</param>
internal abstract class KrandelContent<TUi>(Phase phase, string? page = null)
    : MatchContent<TUi, Match>(GameTitle.Krandel, new SampleRoom(people: 8, computers: 0), (setup, model) => new Match(setup, model, model), page)
    where TUi : IWindowUiElements
{
    protected Board Board => Match.Board;

    /// <summary>
    /// The phase alone is enough for all samples but those of BetOnPlayer. There the own player
    /// must also have passed and not yet backed anybody; if the own player is still in, the game is
    /// played on until a later round fits.
    /// </summary>
    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        // Seeded, so the same seed draws the same moves again.
        var random = new SystemRandom(new Random(SampleGame.Seed));

        // Only who has passed supports somebody.
        while (Board.Phase != phase || (phase == Phase.BetOnPlayer && Board.Players[Own] is not { Passed: true, BetOnPlayer: null }))
            SampleBets.Step(Board, random);
    }
}

internal abstract class KrandelTableContent(Phase phase, string page) : KrandelContent<InGameUiElements>(phase, page)
{
    protected static SkipToken Skip => SkipToken.Always;

    /// <summary>
    /// Built anew at each read. With eight players it holds seven, and Others[0] is the second in
    /// the order.
    /// </summary>
    protected PlayerId[] Others => [.. Match.OrderedPlayers.Skip(1)];

    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var game = new InGameWindow(Room, Room, Match.Seats, () => Skip);
        game.LoadAsync(window, ui, texts.GetTranslator<KrandelText>()).Detach();
        var order = Match.OrderedPlayers;
        game.SetPlayers(Board, order);
        // Pairs the players with the seats in order. SeatsOf is given the number of players,
        // because Zip would silently leave out those without a seat.
        game.Arrange(Arrangement.Wide, order.Zip(Arrangement.Wide.SeatsOf(order.Length)).ToDictionary());
        Show(game, ui);
    }

    /// <summary>
    /// Comes last in Fill, after the seating. The elements are passed too, for a sample that has to
    /// reach a button itself.
    /// </summary>
    protected abstract void Show(InGameWindow game, InGameUiElements ui);
}

/// <summary>A card, or a new Krandel card. Another player thinks about the same.</summary>
internal sealed class KrandelActionContent() : KrandelTableContent(Phase.Action, "Action")
{
    protected override void Show(InGameWindow game, InGameUiElements ui)
    {
        game.ShowDescription(default, Skip).Detach();
        // The other player's thinking is only shown; the board isn't asked whether that player has
        // a choice.
        game.ShowThinking(Others[0], KrandelText.ButtonDrawHandShort, KrandelText.ButtonUpdateKrandelShort, default, Skip).Detach();
        // Load waits for the phase and not for the own turn, so the own player is asked whoever's
        // turn it is on the board.
        game.AskAction(Board, Board.Players[Own], default).Detach();
    }
}

internal sealed class KrandelDiscardContent() : KrandelTableContent(Phase.Discard, "Discard")
{
    protected override void Show(InGameWindow game, InGameUiElements ui)
    {
        game.ShowMarks(0);
        // The two cards come from the end of the list of all cards, not from the own hand.
        game.AskDiscard(Own, Board.AllCards[^1], Board.AllCards[^2], default).Detach();
    }
}

internal sealed class KrandelBetContent() : KrandelTableContent(Phase.Bet, "Bet")
{
    protected override void Show(InGameWindow game, InGameUiElements ui)
    {
        game.ShowNote(KrandelText.DescriptionBet, Board.CurrentRoundPrize, default, Skip).Detach();
        game.ShowThinking(Others[0], KrandelText.ButtonRaise, KrandelText.ButtonPass, default, Skip).Detach();
        // Set in the view only; the board isn't changed.
        game.UpdateViewAllIn(Others[1], isAllIn: true);
        game.AskBet(Board, Board.Players[Own], default).Detach();
    }
}

/// <summary>How much: three answers, and the way back.</summary>
internal sealed class KrandelCountContent() : KrandelTableContent(Phase.Bet, "Count")
{
    protected override void Show(InGameWindow game, InGameUiElements ui)
    {
        game.ShowNote(KrandelText.DescriptionBet, Board.CurrentRoundPrize, default, Skip).Detach();
        game.AskBet(Board, Board.Players[Own], default).Detach();
        // Picks the second answer right after AskBet has returned its task, so the buttons must be
        // there before that call first waits.
        ui.Answers.Buttons.Elements[1].Button.Select();
    }
}

internal sealed class KrandelSupportContent() : KrandelTableContent(Phase.BetOnPlayer, "Support")
{
    protected override void Show(InGameWindow game, InGameUiElements ui)
    {
        game.ShowNote(KrandelText.DescriptionBetOnPlayer, null, default, Skip).Detach();
        // Needs at least one participant; the mark is set whatever that player has bet.
        game.UpdateViewAllIn(Board.Participants.First().Id, isAllIn: true);
        // The callback does nothing, so a choice made in the picture has no effect.
        game.AskSupport(Board, Board.Players[Own], _ => { }, default).Detach();
    }
}

/// <summary>What is told to those who have nothing to decide.</summary>
internal sealed class KrandelTaleContent() : KrandelTableContent(Phase.BetOnPlayer, "Tale")
{
    /// <summary>
    /// The board is at the same point as for the support sample, with the own player still
    /// undecided. Only the text tells of waiting.
    /// </summary>
    protected override void Show(InGameWindow game, InGameUiElements ui) => game.Tell(KrandelText.NaviBetPlayerWait);
}

/// <summary>
/// Load stops as soon as the phase is RoundResult, before another step would settle the round.
/// </summary>
internal sealed class KrandelShowdownContent() : KrandelTableContent(Phase.RoundResult, "Showdown")
{
    protected override void Show(InGameWindow game, InGameUiElements ui)
    {
        foreach (var player in Board.Participants)
            game.ShowNumber(player, default, Skip).Detach();
        // The first participant is shown as the winner and the rest as losers, without comparing
        // their numbers here.
        var best = Board.Participants.First();
        game.ShowSum(best, Board.Krandel.Top, isAtLeft: true, default, Skip).Detach();
        game.ShowWinner(best.Id, default, Skip).Detach();
        game.ShowLosers([.. Board.Participants.Skip(1).Select(player => player.Id)], default, Skip).Detach();
    }
}

internal sealed class KrandelResultContent() : KrandelContent<KrandelResultUiElements>(Phase.GameResult)
{
    protected override void Fill(IWindow window, KrandelResultUiElements ui, ITranslator texts) =>
        new GameScene.Krandel.Window.ResultWindow(Room, Board, Match.Seats, SampleGame.Closing)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
}
