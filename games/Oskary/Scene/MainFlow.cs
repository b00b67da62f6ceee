/*
 * Builds what the user sees around a match: assets are loaded first, then windows, view and
 * controller are made in the order in which they need each other. What is tied to this flow with
 * AddTo shares its lifetime.
 */
using GameScene.Oskary.Window;

namespace GameScene.Oskary;

/// <summary>A game of Oskary with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var table = (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition);
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        // Chosen once and handed to both the windows and the view, so that a seat has the same
        // colour in each.
        var colors = DetectiveChipExtensions.Choose(Match.Seats);
        var windows = new OskaryWindows(Match, model, chatModel, colors, await Load<Pictures>(AddressableAssets.Pictures)).AddTo(this);
        await windows.Open(transition);
        var view = new View(Match, scene, table, components, windows, sounds, colors).AddTo(this);
        // Has to wait for the view, whose selector it follows.
        windows.InGame.FollowCursor(view.Selector, scene.SuspectPosition);
        // A member without a seat only watches and gets no controller.
        if (Match.MyPlayerIds.Count > 0)
            new ControllerRunner(Match, view.Selector, windows.Time.CountdownFinished).AddTo(this);
    }
}
