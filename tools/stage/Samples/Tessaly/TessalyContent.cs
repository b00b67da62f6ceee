/*
 * Plays a Tessaly board forward with small moves until a wanted phase, then fills one of the
 * game's windows from that position. Load of the base class does the stepping, and the Fill
 * methods only read the board it leaves, so Load has to finish before Fill runs. The crew pages
 * differ in the phase they stop at, while the table pages share one prepared game window and add
 * their own part through Show. Questions put to the player here are detached, and their answers
 * change nothing on the board.
 */
using Game;
using Game.Tessaly;
using GameScene;
using GameScene.Tessaly;
using GameScene.Tessaly.Text;
using GameScene.Tessaly.Window;
using Ludaro.Engine;
using Ludaro.Ui.Pieces;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;
using Match = GameScene.Tessaly.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Tessaly with five players; this device's user has the first seat.</summary>
/// <param name="phase">The expedition has come so far, and it is our turn where somebody has one.</param>
internal abstract class TessalyContent<TUi>(Phase phase, string? page = null)
    : MatchContent<TUi, Match>(GameTitle.Tessaly, new SampleRoom(people: 5, computers: 0), (setup, model) => new Match(setup, model, model), page)
    where TUi : IWindowUiElements
{
    protected Board Board => Match.Board;

    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        // TakeAction has a second condition, because the table pages ask this device's user:
        // stepping goes on until the turn is at Own. For other phases any player's turn will do.
        // The loop has no limit on moves, so the wanted phase must be one that Step can reach.
        while (Board.Phase != phase || (phase == Phase.TakeAction && Board.TurnPlayer.Id != Own))
            Step(Board);
    }

    /// <summary>Everybody does as little as possible.</summary>
    private static void Step(Board board)
    {
        // Read once before the move, so that the two calls for a dice roll act for the same player
        // even if the board changes its turn.
        var player = board.TurnPlayer.Id;
        // Roles are given by seat number: the player with value 2 takes Constant.Roles[2], so that
        // list needs an entry for every seat. In other phases MinimalMove picks the input.
        switch (board.Phase == Phase.AssignRole ? new InputAssignRole(player, Constant.Roles[player.Value]) : MinimalMove.Of(board))
        {
            case InputAssignRole choice:
                board.AssignRole(player, choice.Role);
                break;
            case InputDecidePlayerOrder choice:
                board.DecidePlayerOrder(player, choice.OrderIndex);
                break;
            case InputMoveRobot robot:
                board.MoveRobot(player, robot.Step);
                break;
            // One input stands for two board calls: the oxygen is paid with the chosen card before
            // the dice are rolled.
            case InputRollDice roll:
                board.ConsumeOxygen(player, roll.CardId);
                board.RollDice(player);
                break;
            case InputReRollDice roll:
                board.ReRollDice(player, roll.ReRoll);
                break;
            case InputReplenishOxygen draw:
                board.ReplenishOxygen(player, draw.Draw);
                break;
            // Takes whatever input has no case of its own, so a new kind of input ends the action
            // here until it gets a case.
            default:
                board.CommitAction(player);
                break;
        }
    }
}

internal abstract class CrewContent(Phase phase, string page) : TessalyContent<CrewUiElements>(phase, page)
{
    protected override void Fill(IWindow window, CrewUiElements ui, ITranslator texts)
    {
        var crew = new CrewWindow(Room, Match.Seats, Board);
        crew.LoadAsync(window, ui, texts.GetTranslator<TessalyText>()).Detach();
        // Asks whoever has the turn, who need not be this device's user. The empty callback drops
        // the choice, so the board stays in its phase.
        crew.Ask(Board, Match.Seats[Board.TurnPlayer.Id], _ => { }, default).Detach();
    }
}

internal sealed class RoleContent() : CrewContent(Phase.AssignRole, "Role");

internal sealed class OrderContent() : CrewContent(Phase.DecidePlayerOrder, "Order");

/// <summary>
/// Base of the pages that show the table on the user's own turn.
/// </summary>
internal abstract class TessalyTurnContent(string page) : TessalyContent<InGameUiElements>(Phase.TakeAction, page)
{
    /// <summary>
    /// Null until Load has built it; Fill hands it to the game window.
    /// </summary>
    private SceneElements scene = null!;

    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        scene = new SceneElements(TableScene.Build());
    }

    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var game = new InGameWindow(Room, Room, scene, () => SkipToken.Always);
        game.LoadAsync(window, ui, texts.GetTranslator<TessalyText>()).Detach();
        foreach (var player in Board.PlayerOrder)
        {
            // Runs in playing order, not seat order. Reading the role throws for a player without
            // one, so these pages need a phase in which roles are already given.
            game.SetPlayer(player.Id, Match.Seats[player.Id], Palette.Mine);
            game.ShowRole(player.Id, player.Role!.Value);
            game.ShowHand(player);
        }
        ui.Mission.Show(Board);
        ui.Mission.Root.Active = true;
        // Comes last, so that a page finds players, hands and mission already in place.
        Show(game, game.Text);
    }

    /// <summary>
    /// Adds what sets one page apart; called once at the end of Fill.
    /// </summary>
    protected abstract void Show(InGameWindow game, ICategoryTranslator<TessalyText> text);
}

internal sealed class TessalyMenuContent() : TessalyTurnContent("Menu")
{
    protected override void Show(InGameWindow game, ICategoryTranslator<TessalyText> text) =>
        game.Menu.Ask(Board, Match.Seats[Own], default, default).Detach();
}

/// <summary>With the longest of all that is said about a place.</summary>
internal sealed class TessalyPlaceContent() : TessalyTurnContent("Place")
{
    protected override void Show(InGameWindow game, ICategoryTranslator<TessalyText> text)
    {
        game.Guide.ShowPoints(Board.TurnPlayer, cost: 1);
        // The filter accepts every candidate, and the question is detached, so the guide's text
        // below is set without waiting for an answer.
        game.Trays.AskForOne(Board.TurnPlayer, Match.Seats[Own], _ => true, latest: null, canGoBack: true, default).Detach();
        // Compares the translated texts, not the keys, so the winner can differ between languages:
        // of lengths 20, 55 and 41 the second is said. Length counts characters, not width on the
        // screen. At least one key must begin with "Navi", or MaxBy gives null.
        game.Guide.Say(Enum.GetValues<TessalyText>().Where(key => $"{key}".StartsWith("Navi")).Select(key => text.Get(key)).MaxBy(said => said.Length)!);
    }
}

internal sealed class TessalyDiceContent() : TessalyTurnContent("Dice")
{
    /// <summary>
    /// The bool is the meaning of the answer, true for rolling again, and does not depend on the
    /// position of the button.
    /// </summary>
    protected override void Show(InGameWindow game, ICategoryTranslator<TessalyText> text) => game.Answers.Ask(
        Match.Seats[Own], text.Get(TessalyText.AskReRoll, 12),
        [
            new Answer<bool>(text.Get(TessalyText.ButtonKeep), false, Sign: Signs.Check),
            new Answer<bool>(text.Get(TessalyText.ActionReRollDice), true, text.Get(TessalyText.HintRollAgain), Sign: Signs.Reload),
        ],
        default).Detach();
}

internal sealed class TessalyOxygenContent() : TessalyTurnContent("Oxygen")
{
    /// <summary>
    /// Here the answer that means true stands first, the other way round from the dice page.
    /// </summary>
    protected override void Show(InGameWindow game, ICategoryTranslator<TessalyText> text) => game.Answers.Ask(
        Match.Seats[Own], text.Get(TessalyText.AskDraw, 3),
        [
            new Answer<bool>(text.Get(TessalyText.ActionReplenishOxygen), true, text.Get(TessalyText.HintDraw, 12, 40), Sign: Signs.Up),
            new Answer<bool>(text.Get(TessalyText.ActionTurnEnd), false, Sign: Signs.Check),
        ],
        default).Detach();
}

internal sealed class TessalyHelpContent() : TessalyContent<HelpUiElements>(Phase.TakeAction)
{
    protected override void Fill(IWindow window, HelpUiElements ui, ITranslator texts) =>
        new HelpWindow(Room, Match.Seats, Board, roleOnly: false).LoadAsync(window, ui, texts.GetTranslator<TessalyText>()).Detach();
}

/// <summary>
/// Reaches its phase by playing on with the smallest moves until the oxygen runs short, so the
/// result comes from a board that was really played.
/// </summary>
internal sealed class TessalyResultContent() : TessalyContent<TessalyResultUiElements>(Phase.EndGameBecauseOxygenIsShort)
{
    protected override void Fill(IWindow window, TessalyResultUiElements ui, ITranslator texts) =>
        new GameScene.Tessaly.Window.ResultWindow(Room, Board, Match.Seats, SampleGame.Closing, Task.CompletedTask)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
}
