/*
 * Shows windows of Zentro on a board that has really been played. Load lets seeded random moves
 * run until IsMoment holds, and Fill then hands that board to the game's own window classes. The
 * table pages share one InGameWindow setup and add their differences in Show; the result pages
 * play the round to its end and count the points. WindowContent finds the concrete classes by
 * reflection and makes them without arguments, so each needs a constructor that takes none.
 */
using Game;
using Game.Zentro;
using GameScene;
using GameScene.Zentro;
using GameScene.Zentro.Text;
using GameScene.Zentro.Window;
using Ludaro.Engine;
using Ui.Text;
using VelkCore;
using VelkCore.Random;
using VelkUi;
using ZaboCore;
using Match = GameScene.Zentro.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Zentro with four players; this device's user has the first seat.</summary>
internal abstract class ZentroContent<TUi>(string? page = null)
    : MatchContent<TUi, Match>(GameTitle.Zentro, new SampleRoom(people: 4, computers: 0), (setup, model) => new Match(setup, model, model), page)
    where TUi : IWindowUiElements
{
    protected Board Board => Match.Board;

    protected override async Task Load(AssetStore assets)
    {
        // Board reads Match, so the base loads before anything is played.
        await base.Load(assets);
        var random = new SystemRandom(new Random(SampleGame.Seed));
        Board.SetUpRound();
        // The moment is tested before each move, and nothing else ends the loop: a new IsMoment
        // must be one that the round reaches with this seed. A change to the seed or to the listed
        // moves shifts the moment on all pages.
        while (!IsMoment)
            InGameFlow.Take(Board, QuickActionNpc.ListMoves(Board.TurnPlayer, Board).ToArray().Sample(random));
    }

    /// <summary>The round has come so far.</summary>
    protected abstract bool IsMoment { get; }
}

internal abstract class ZentroTableContent(string page) : ZentroContent<InGameUiElements>(page)
{
    protected static SkipToken Skip => SkipToken.Always;

    /// <summary>
    /// Three players, as four sit at the table. The lists zipped with them have three entries for
    /// that reason.
    /// </summary>
    protected PlayerId[] Others => [.. Match.OrderedPlayers.Skip(1)];

    /// <summary>
    /// The count of cards is tested before LastCard is read, because Hands[^1] throws on an empty
    /// hand.
    /// </summary>
    protected override bool IsMoment => Board.TurnPlayer == Own && Board.PlayerOf(Own).Hands.Count > 3 && Board.CanPutCardToMarket(Own, LastCard) == null;

    protected CardId LastCard => Board.PlayerOf(Own).Hands[^1].Id;

    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var game = new InGameWindow(Room, Room, Match.Seats);
        // Fill can't await, so the tasks are detached and the calls below follow at once.
        game.LoadAsync(window, ui, texts.GetTranslator<ZentroText>()).Detach();
        // Maps each player to the place in the order, the first to 0. All seats share the window's
        // root.
        game.SetPlayer(Match.OrderedPlayers.Index().ToDictionary(seat => seat.Item, seat => seat.Index), [.. Match.Seats.Select(_ => window.Root)]);
        foreach (var player in Board.Players)
            game.SetCoins(player.Id, player.CalcScore(), Skip);
        game.ShowPoints(Board, default, Skip).Detach();
        Show(game);
    }

    protected abstract void Show(InGameWindow game);

    /// <summary>The last turn of everybody else, each of another kind.</summary>
    protected void TellMoves(InGameWindow game)
    {
        // The longest short name, to show whether the texts have room for it.
        var company = Constant.Companies.MaxBy(company => Companies.ShortNameOf(company).Length);
        foreach (var (player, move) in Others.Zip([ZentroText.MoveKeep, ZentroText.MoveSell, ZentroText.MoveChip]))
        {
            // Each player is told two moves, the second after the first: Others[0] takes and
            // keeps, Others[1] draws and sells, Others[2] draws and plays a chip.
            game.TellMove(player == Others[0] ? ZentroText.MoveTake : ZentroText.MoveDraw, player, company);
            game.TellMove(move, player, company);
        }
    }
}

internal sealed class ZentroTakeContent() : ZentroTableContent("Take")
{
    protected override void Show(InGameWindow game)
    {
        TellMoves(game);
        game.UpdateNavi(ZentroText.NaviDrawCard, null);
        foreach (var (player, choice) in Others.Zip(
            [ZentroText.ChoiceCardSelecting, ZentroText.ChoiceHandSelecting, ZentroText.ChoiceAreaSelecting]))
        {
            game.ShowChoice(player, choice);
        }
    }
}

internal sealed class ZentroPlayContent() : ZentroTableContent("Play")
{
    protected override void Show(InGameWindow game)
    {
        TellMoves(game);
        // IsMoment has tried this very card against the market, so the page depends on the board
        // standing at that moment.
        game.OnSelectArea(Board, Own, LastCard, default).Detach();
    }
}

internal sealed class ZentroPaydayContent() : ZentroTableContent("Payday")
{
    protected override void Show(InGameWindow game)
    {
        var company = Constant.Companies.MaxBy(company => Companies.NameOf(company).Length);
        game.ShowRule(ZentroText.ScoringRule, default, Skip).Detach();
        game.ShowPayday(company, default, Skip).Detach();
        // The three players besides Others[2] stand in the table, with 2, 1 and 3.
        game.TellPayment(new TradeDetail(company, Others[2], new Dictionary<PlayerId, int> { [Own] = 2, [Others[0]] = 1, [Others[1]] = 3 }));
    }
}

/// <summary>
/// Both results fill the same window, so one of them needs a page: addresses with their pages are
/// keys of a dictionary that throws on a duplicate.
/// </summary>
internal abstract class ZentroResultContent(bool isGameOver) : ZentroContent<ZentroResultUiElements>(isGameOver ? null : "Round")
{
    protected override bool IsMoment => !Board.InPlay;

    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        // Comes after the base has played the round to its end, since the points are those of the
        // finished board.
        Board.CalculatePoint();
    }

    /// <summary>
    /// With one round in the rule the round played is the last one; with three, others would
    /// follow.
    /// </summary>
    protected override GameRule Change(GameRule rule) => rule with { ZentroRound = isGameOver ? 1 : 3 };

    protected override void Fill(IWindow window, ZentroResultUiElements ui, ITranslator texts) =>
        new GameScene.Zentro.Window.ResultWindow(Room, Board, Match.Seats, SampleGame.Closing, isGameOver)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
}

internal sealed class ZentroGameResultContent() : ZentroResultContent(isGameOver: true);

internal sealed class ZentroRoundResultContent() : ZentroResultContent(isGameOver: false);
