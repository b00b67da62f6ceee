/*
 * Fills windows of Tumbrix from a match with eight seats. Load fetches the components and gives
 * each seat its colour, which the Fill methods then use, so it has to finish first. The table
 * pages share one prepared game window and add their part through Show, mostly on a fresh board.
 * The result page first runs Play, which feeds the board made-up simulation results instead of
 * real physics.
 */
using Game;
using Game.Tumbrix;
using GameScene;
using GameScene.Tumbrix;
using GameScene.Tumbrix.Text;
using GameScene.Tumbrix.Window;
using Ludaro.Engine;
using Multiplay;
using R3;
using Ui.Text;
using VelkCore;
using VelkUi;
using ZaboCore;
using Match = GameScene.Tumbrix.Match;

namespace Ludaro.Stage.Samples.Windows;

/// <summary>A window of Tumbrix with eight players; this device's user has the first seat.</summary>
internal abstract class TumbrixContent<TUi>(string? page = null)
    : MatchContent<TUi, Match>(GameTitle.Tumbrix, new SampleRoom(people: 8, computers: 0), (setup, model) => new Match(setup, model, model), page)
    where TUi : IWindowUiElements
{
    /// <summary>
    /// Null until Load has run, as is Colors.
    /// </summary>
    protected ComponentAsset Components { get; private set; } = null!;

    protected IReadOnlyDictionary<PlayerId, Color> Colors { get; private set; } = null!;

    protected override async Task Load(AssetStore assets)
    {
        await base.Load(assets);
        Components = (await Core.LoadAddressable<ComponentAsset>(GameScene.Tumbrix.AddressableAssets.Component)).Value;
        // The seat number is the index of the colour: seat 3 gets ChestColors[3]. The list must
        // therefore be at least as long as the highest seat number plus one.
        Colors = Match.Seats.Keys.ToDictionary(seat => seat, seat => ComponentAsset.ChestColors[seat.Value]);
    }

    /// <summary>Everybody places one, until somebody makes them all fall.</summary>
    protected static void Play(Board board, int most)
    {
        // Stops at the game's result or after the given number of turns, whichever comes first, so
        // a match that does not end cannot hang the caller.
        for (var turn = 0; turn < most && board.Phase != Phase.GameResult; turn++)
        {
            var player = board.TurnPlayer;
            var human = board.LiftableHumans[0];
            // Read before RemoveHuman, which may change it.
            var wasPlaced = board.Humans[human].Placed;
            board.RemoveHuman(player.Id, human);
            // On turns 8, 17, 26 and so on, counted from 0, everything placed is reported as
            // fallen; on the others nothing is. The list only counts if the lifted human had been
            // placed, since otherwise no removal is simulated.
            ChestId[] fallen = turn % 9 == 8 ? [.. board.Chests.Values.Where(chest => chest.Placed).Select(chest => chest.Id)] : [];
            if (wasPlaced)
                board.SimulateRemovingHuman(player.Id, new SimulationResult([], fallen, []));
            // Lifting can end the game or lead to another phase. Then there is nothing to put
            // down, and the loop condition decides whether to go on.
            if (board.Phase != Phase.PutObjects)
                continue;
            // Puts down the next lumber, the human just lifted and the player's next chest. The
            // result below reports no fall, so in Play chests fall by lifting alone.
            board.PutObjects(player.Id, board.NextLumber.Id, human, board.NextChestOf(player.Id).Id);
            board.SimulatePuttingObjects(player.Id, SimulationResult.Nothing);
        }
    }
}

/// <summary>
/// Base of the pages that show the table. It prepares the window with players and the chest
/// counter, then leaves the rest to the page.
/// </summary>
internal abstract class TumbrixTableContent(string page) : TumbrixContent<InGameUiElements>(page)
{
    protected override void Fill(IWindow window, InGameUiElements ui, ITranslator texts)
    {
        var text = texts.GetTranslator<TumbrixText>();
        var game = new InGameWindow(Match, Room, Room, Components);
        game.LoadAsync(window, ui, text).Detach();
        game.SetPlayer(Match.Board, Colors);
        game.ShowPlayers(default, SkipToken.Always).Detach();
        ui.PlacedChestsCounter.Root.Active = true;
        Show(game, ui, text);
    }

    /// <summary>
    /// Called at the end of Fill, when the players have been set and the counter is visible.
    /// </summary>
    protected abstract void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<TumbrixText> text);
}

internal sealed class TumbrixLiftContent() : TumbrixTableContent("Lift")
{
    protected override void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<TumbrixText> text)
    {
        // The scope ends before the selector is made visible, so the list is complete by then.
        using (var edit = ui.HumanSelector.Humans.Edit())
        {
            foreach (var human in Match.Board.Humans.Keys)
            {
                var item = edit.Create();
                (item.Text.Text, item.Icon.Picture) = (InGameWindow.HumanIdToSymbol(human), Components.PictureOf(human));
            }
        }
        ui.HumanSelector.Root.Active = ui.Ok.Root.Active = true;
        game.Say(new(0), TumbrixText.NaviRemoveHumanDroppedSelf, TumbrixText.NaviRemoveHumanDroppedOthers);
    }
}

internal sealed class TumbrixPlaceContent() : TumbrixTableContent("Place")
{
    protected override void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<TumbrixText> text)
    {
        game.CameraControlVisible = true;
        // Shows a place for the chest together with the message about a conflict; both are given
        // directly and no position is checked.
        game.Placing.Show(PutObjectState.PutChest, hasPlace: true, TumbrixText.ErrorPutObjectsConflict);
    }
}

/// <summary>Whose chests have fallen, and what that costs.</summary>
internal sealed class TumbrixFallContent() : TumbrixTableContent("Fall")
{
    /// <summary>
    /// Only the labels are set: nothing falls on the board, and the numbers are fixed text.
    /// </summary>
    protected override void Show(InGameWindow game, InGameUiElements ui, ICategoryTranslator<TumbrixText> text)
    {
        foreach (var label in new[] { ui.Dropped.Mine, ui.Dropped.Others })
            label.Root.Active = true;
        (ui.Dropped.Mine.LayoutRect.AnchoredPosition, ui.Dropped.Others.LayoutRect.AnchoredPosition) = (new(-70, -29), new(70, -29));
        (ui.CounterMinus.ChestValue.Text, ui.CounterMinus.DroppedValue.Text) = ("7", "2/9");
        ui.CounterMinus.ChestTitle.Text = text.Get(TumbrixText.WordRemaining);
        // The roots are switched on last, after texts and places are set.
        ui.Dropped.Root.Active = ui.CounterMinus.Root.Active = ui.DroppedDescription.Root.Active = true;
    }
}

internal sealed class TumbrixResultContent : TumbrixContent<TumbrixResultUiElements>
{
    protected override void Fill(IWindow window, TumbrixResultUiElements ui, ITranslator texts)
    {
        // The match must be played before the window is made, since the window takes its outcome
        // from it. The numbers of the game record are fixed and do not come from this match.
        Play(Match.Board, most: 500);
        new GameScene.Tumbrix.Window.ResultWindow(
            Room, Match, new GameRecord(0, 0, 26, 115), Colors, SampleGame.Closing, _ => Task.CompletedTask)
            .LoadAsync(window, ui, texts.GetTranslator<UiText>()).Detach();
    }
}
