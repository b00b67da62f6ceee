/*
 * Plays a Halvex match by itself up to a chosen moment and fills a sample window from the board
 * reached there. Load awaits the base class, sets up the round and then calls Step until IsMoment
 * holds, so a subclass picks its picture by overriding IsMoment. The turn samples share one Fill,
 * which lays out the table and then hands the window to the subclass's Show. The help and result
 * samples fill their own kind of window instead. Tasks started while filling are detached, so
 * nothing waits for an answer.
 */
using Game;
using Game.Halvex;
using GameScene;
using GameScene.Halvex;
using GameScene.Halvex.Text;
using GameScene.Halvex.Window;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;
using Match = GameScene.Halvex.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Halvex with five players; this device's user has the first seat.</summary>
internal abstract class HalvexContent<TUi>(string? page = null)
    : MatchContent<TUi, Match>(GameTitle.Halvex, new SampleRoom(people: 5, computers: 0), (setup, model) => new Match(setup, model, model), page)
    where TUi : IWindowUiElements
{
    protected Board Board => Match.Board;

    /// <summary>The game has come so far.</summary>
    protected virtual bool IsMoment => true;

    /// <summary>
    /// The round result sample waits for CurrentRound to be 2, so the match has to go on after its
    /// first round.
    /// </summary>
    protected override GameRule Change(GameRule rule) => rule with { HalvexSingleRound = false };

    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        // Runs before the first test of IsMoment, so a sample that keeps the default of true still
        // gets a board that is set up.
        Board.SetUpRound();
        while (!IsMoment)
            Step();
    }

    /// <summary>
    /// Moves the board on by one action, chosen by its phase. The loop in Load has no limit of its
    /// own, so IsMoment must become true in some state that can be reached from here.
    /// </summary>
    private void Step()
    {
        switch (Board.Phase)
        {
            case Phase.SetUpRound:
                Board.SetUpRound();
                break;
            case Phase.ChangeCardsOrientation:
                // Every player answers within the same step, each with false.
                foreach (var player in Board.Players)
                    Board.ChangeCardsOrientation(player.Id, changeOrientation: false);
                break;
            case Phase.Play:
                // The computer player also moves for the own seat. As IsMoment is tested before
                // each step, a sample that waits for the own turn stops before that move is made.
                Board.Do(Board.TurnPlayer.Id, QuickNpc.ThinkAction(Board, ThinkActionType.Free));
                break;
            default:
                Board.RoundResult();
                break;
        }
    }
}

/// <summary>In our turn, when there is a set to beat.</summary>
internal abstract class HalvexTurnContent(string page) : HalvexContent<InGameUiElements>(page)
{
    /// <summary>
    /// A single card on the table isn't enough: with ActiveSet.Count 1 the play goes on, with 2 it
    /// stops if the turn is ours. A null along the pattern counts as no match.
    /// </summary>
    protected override bool IsMoment => Board is { Phase: Phase.Play, ActiveSet.Count: > 1 } && Board.TurnPlayer.Id == Own;

    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var game = new InGameWindow(Room, Room, Match.Seats, Match.OrderedPlayers, ThemeHalvex.Circus, () => SkipToken.Always);
        // Fill can't await, so the calls below run as soon as LoadAsync first yields, not when it
        // is done.
        game.LoadAsync(window, ui, texts.GetTranslator<HalvexText>()).Detach();
        game.ShowPlayers(default, SkipToken.Always).Detach();
        game.ShowTotals(Board, default, SkipToken.Always).Detach();
        game.MarkStart(Board.StartPlayer.Id);
        game.Show(Tableau.Of(Board));
        // Set for all turn samples, but only the barred one calls ShowWarning.
        ui.Warning.Text.Text = game.Text.Get(HalvexText.WarningTakingEnds);
        Show(game, game.Text);
    }

    /// <summary>
    /// Called at the end of Fill, when players, totals and tableau have been handed to the window.
    /// It returns nothing, so an implementation has to detach the tasks it starts.
    /// </summary>
    protected abstract void Show(InGameWindow game, ICategoryTranslator<HalvexText> text);
}

/// <summary>What the others have done, and what can be done now.</summary>
internal sealed class HalvexChoiceContent() : HalvexTurnContent("Choice")
{
    protected override void Show(InGameWindow game, ICategoryTranslator<HalvexText> text)
    {
        // Skip(1) leaves four of the five players, and Zip pairs them with the four texts in
        // order: OrderedPlayers[1] gets DidHalvex, OrderedPlayers[4] gets WordSelecting. Zip ends
        // with the shorter list, so with more players some would stay unmarked. The marks are
        // fixed and don't tell what was played on the board.
        foreach (var (player, did) in Match.OrderedPlayers.Skip(1).Zip(
            [HalvexText.DidHalvex, HalvexText.DidShow, HalvexText.DidHalvexAndShow, HalvexText.WordSelecting]))
        {
            game.Mark(player, did);
        }
        // Index 3 is the player marked DidHalvexAndShow above; it needs at least four players.
        var owner = game.NameOf(Match.OrderedPlayers[3]);
        game.Answers.Ask(
            Match.Seats[Own], game.Tell(Tableau.Of(Board)),
            [
                new Answer<int>(text.Get(HalvexText.WordHalvex), 0, text.Get(HalvexText.HintHalvex, owner), Sign: Signs.Take),
                new Answer<int>(text.Get(HalvexText.WordShow), 1, text.Get(HalvexText.HintShow, 3), Sign: Signs.Up),
                new Answer<int>(text.Get(HalvexText.WordHalvexAndShow), 2, text.Get(HalvexText.HintHalvexAndShow), Sign: Signs.Plus),
            ],
            default).Detach();
    }
}

/// <summary>Nothing can be chosen but to take a card, and that ends the round.</summary>
internal sealed class HalvexBarredContent() : HalvexTurnContent("Barred")
{
    protected override void Show(InGameWindow game, ICategoryTranslator<HalvexText> text)
    {
        // The numbers 3 and 4 and the reasons in Barred are fixed texts. The board isn't asked
        // whether these moves are possible.
        game.Answers.Ask(
            Match.Seats[Own], text.Get(HalvexText.BeatConsecutive, 3, 4),
            [
                new Answer<int>(text.Get(HalvexText.WordHalvex), 0, Barred: text.Get(HalvexText.MemoCannotSelectHalvex), Sign: Signs.Take),
                new Answer<int>(text.Get(HalvexText.WordShow), 1, Barred: text.Get(HalvexText.MemoCannotSelectShow), Sign: Signs.Up),
                new Answer<int>(text.Get(HalvexText.WordHalvexAndShow), 2, Barred: text.Get(HalvexText.MemoCannotSelectShow), Sign: Signs.Plus),
            ],
            default).Detach();
        game.ShowWarning(true);
    }
}

/// <summary>
/// The board stands in Phase.Play as for the other turn samples; only the texts speak of the cards'
/// orientation. With back null there is no text for a way back.
/// </summary>
internal sealed class HalvexTurnOverContent() : HalvexTurnContent("Turn Over")
{
    protected override void Show(InGameWindow game, ICategoryTranslator<HalvexText> text) => game.Steps.Show(
        text.Get(HalvexText.NaviChangeCardsOrientation), text.Get(HalvexText.ButtonChangeCardsOrientation),
        text.Get(HalvexText.ButtonFixCardsOrientation), back: null);
}

internal sealed class HalvexInsertContent() : HalvexTurnContent("Insert")
{
    protected override void Show(InGameWindow game, ICategoryTranslator<HalvexText> text) => game.Steps.Show(
        text.Get(HalvexText.NaviHalvexInsertCard), text.Get(HalvexText.ButtonTurnCard), text.Get(HalvexText.ButtonInsertCard),
        text.Get(HalvexText.ButtonBack));
}

internal sealed class HalvexShowContent() : HalvexTurnContent("Show")
{
    protected override void Show(InGameWindow game, ICategoryTranslator<HalvexText> text)
    {
        game.Steps.Show(game.Tell(Tableau.Of(Board)), turn: null, text.Get(HalvexText.ButtonShowCards), text.Get(HalvexText.ButtonBack));
        // The reason is given whatever the own hand holds; no sets are compared here.
        game.Steps.Bar(text.Get(HalvexText.MemoTooWeak), "");
    }
}

internal sealed class HalvexHelpContent : HalvexContent<HelpUiElements>
{
    protected override void Fill(IWindow window, HelpUiElements ui, ITranslator texts) =>
        new HelpWindow(Room, ThemeHalvex.Circus).LoadAsync(window, ui, texts.GetTranslator<HalvexText>()).Detach();
}

internal sealed class HalvexRoundResultContent : HalvexContent<HalvexRoundResultUiElements>
{
    /// <summary>
    /// Stops between two rounds, for the next step would call SetUpRound and go on with the game.
    /// </summary>
    protected override bool IsMoment => Board is { Phase: Phase.SetUpRound, CurrentRound: 2 };

    protected override void Fill(IWindow window, HalvexRoundResultUiElements ui, ITranslator texts) =>
        new GameScene.Halvex.Window.RoundResultWindow(Room, Board, Match.Seats).LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
}

internal sealed class HalvexResultContent : HalvexContent<HalvexResultUiElements>
{
    /// <summary>
    /// Every round is played out by Step. The loop must end here, since Step would answer this
    /// phase with another RoundResult.
    /// </summary>
    protected override bool IsMoment => Board.Phase == Phase.GameResult;

    protected override void Fill(IWindow window, HalvexResultUiElements ui, ITranslator texts) =>
        new GameScene.Halvex.Window.ResultWindow(Room, Board, Match.Seats, SampleGame.Closing)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
}
