/*
 * Fills the sample windows of Morvane from boards that SampleDive has played to a given turn and
 * phase. The samples at the table differ only in turn, phase and the question they pass to
 * MorvaneContent, whose Fill seats six players, shows their chips and the air, and asks last. The
 * windows for dropping a chip and for the result stand alone. No answer is read, for the tasks are
 * detached.
 */
using Game;
using Game.Morvane;
using GameScene;
using GameScene.Morvane;
using GameScene.Morvane.Window;
using Ludaro.Engine;
using R3;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A game of Morvane in its middle: six players, and this device's user is asked something.</summary>
internal abstract class MorvaneContent(
    string page, int turns, Phase phase, Func<InGameWindow, IReadOnlyBoard, IReadOnlyPlayer, Task> ask) : WindowContent<InGameUiElements>
{
    /// <summary>
    /// A new subject without subscribers, so events sent to it are dropped.
    /// </summary>
    protected static Observer<IGameViewTemporaryEvent> Nobody => new Subject<IGameViewTemporaryEvent>().AsObserver();

    protected override string? Page => page;

    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var (board, room) = (SampleDive.Until(turns, phase), new SampleRoom(people: 5, computers: 1));
        var game = new InGameWindow(room, room, () => SkipToken.Always);
        game.LoadAsync(window, ui, texts.GetTranslator<GameScene.Morvane.Text.MorvaneText>()).Detach();
        foreach (var (i, player) in room.InGamePlayers!.Index())
        {
            // Turns the seats so that the room's first player always has the turn. If seat 4 has
            // it, i = 0 gets seat 4 and i = 2 gets seat 0. The 6 must match the five people and
            // one computer above.
            var seat = new PlayerId((board.TurnPlayer.Value + i) % 6);
            var panel = game.SetPlayer(seat, player, player.Color, window.Root);
            // Scores are made up, from 0 to 55; the crown goes to i = 5, who has the most.
            panel.Score.Text = $"{i * 11}";
            (panel.Crown.Active, panel.NamePlate.Object.Active) = (i == 5, false);
            // True for i = 1 and i = 4, so some panels show this state whatever the board says.
            if (i % 3 == 1)
                panel.Back();
            // Unlike the scores, the chips are those held on the board in this seat.
            new HeldChips(panel).Update(board.Players[seat]);
        }
        game.SetAir(board.Air);
        game.Seats.TurnStart(board.TurnPlayer, default, SkipToken.Always).Detach();
        game.Line.Show(room.InGamePlayers![0]);
        // Comes last, when the table is complete. The player asked is the one with the turn, who
        // sits in the user's place.
        ask(game, board, board.PlayerOf(board.TurnPlayer)).Detach();
    }
}

internal sealed class PlaceContent() : MorvaneContent(
    "Place", 0, Phase.ReduceAir, (game, _, player) => game.OnPutMyExplorer(player.Id, default));

internal sealed class DirectionContent() : MorvaneContent(
    "Direction", 12, Phase.ChangeDirection, (game, board, player) => game.OnChangeDirection(board, player, Nobody, default));

/// <summary>
/// The board stops at ChangeDirection, before the dice, though the question is already that of the
/// roll.
/// </summary>
internal sealed class RollContent() : MorvaneContent(
    "Roll", 6, Phase.ChangeDirection,
    (game, board, player) => game.OnRollDice(board, player, Nobody, enableBack: true, waitAnimation: false, default));

internal sealed class SearchContent() : MorvaneContent(
    "Search", 9, Phase.Search, (game, board, player) => game.OnSearch(board, player, default));

internal sealed class DropChipContent : WindowContent<DropChipUiElements>
{
    protected override void Fill(IWindow window, DropChipUiElements ui, ITranslator texts)
    {
        var board = SampleDive.Until(13, Phase.Search);
        // Nobody awaits this completion source, so the chips chosen in the window go nowhere.
        new DropChipWindow(new SampleRoom(1, 0), board.PlayerOf(board.TurnPlayer), new TaskCompletionSource<IReadOnlyList<Chip>?>())
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}

internal sealed class ResultContent : WindowContent<MorvaneResultUiElements>
{
    protected override void Fill(IWindow window, MorvaneResultUiElements ui, ITranslator texts)
    {
        var room = new SampleRoom(people: 5, computers: 1);
        // Here the seats aren't turned: person 0 has PlayerId 0, and so on up to 5. The finished
        // game must have no seat beyond these six.
        new ResultWindow(
            room, SampleDive.Finish(), room.InGamePlayers!.Index().ToDictionary(seat => new PlayerId(seat.Index), seat => seat.Item),
            SampleGame.Closing)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}
