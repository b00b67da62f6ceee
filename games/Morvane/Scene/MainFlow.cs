/*
 * Creates the match and builds the table around it. The assets are loaded first, then the windows
 * open, and only then come the view and the controls that work with them. It also chooses the
 * message for a player whose time ran out.
 */
using GameScene.Morvane.Window;

namespace GameScene.Morvane;

/// <summary>A game of Morvane with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition.Object);
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var dice = await Load<DiceAnimationAsset>(AddressableAssets.DiceAnimation);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        // The windows must exist before the view and the controller, which are both given them.
        var windows = new MorvaneWindows(Match, model, chatModel).AddTo(this);
        await windows.Open(transition);
        new View(Match, scene, components, dice, windows, sounds).AddTo(this);
        // Without a seat of one's own there is nothing to control, so a member who only watches
        // gets the view alone.
        if (Match.MyPlayerIds.Count > 0)
            new ControllerRunner(Match, windows.InGame, windows.Time.CountdownFinished).AddTo(this);
    }

    protected override void TellTimeRanOut(ILobbyModel model, PlayerId? late)
    {
        // Nobody being awaited, or a wait without seats, counts as no turn and leads to the
        // general message.
        var (isTurn, board) = (Match.Awaited.CurrentValue is { Seats.Count: > 0 }, Match.Board);
        // Only the search has its own text; the one for the way serves every other phase.
        var decided = board.Phase == Phase.Search ? MorvaneText.TimeOverSearch : MorvaneText.TimeOverWay;

        // At the deepest place there is only the way back.
        if (isTurn && (board.Phase != Phase.ChangeDirection || board.CanChangeDirection(board.TurnPlayer, changeDirection: false)))
            Ui.Window.AlertWindow.Open(model, TimeOver(late, Texts.Of<MorvaneText>().Get(decided)));
        else
            base.TellTimeRanOut(model, late);
    }
}
