/*
 * Sets up the table for a match and, where this device has players, the input for them. SetTable
 * loads the assets, opens the windows, and only then builds the view, which needs all of them. The
 * runner comes last because it works on the windows and the view.
 */
using GameScene.Krandel.Window;
using GameScene.StageComponent;

namespace GameScene.Krandel;

/// <summary>A game of Krandel with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    /// <summary>
    /// Null until SetTable has come to its end, and for good on a device without players;
    /// TellTimeRanOut relies on it being set.
    /// </summary>
    private ControllerRunner? runner;

    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var table = (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.Root);
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        var windows = new KrandelWindows(Match, model, chatModel).AddTo(this);
        await windows.Open(transition);
        var view = new View(Match, scene, table, components, windows, sounds).AddTo(this);
        // Without a seat here there is nothing to choose, so the table is only shown.
        if (Match.MyPlayerIds.Count == 0)
            return;
        var picking = scene.Root.Add(new GameObjectSelector { TargetCamera = scene.Camera.Object.Get<Camera>()! });
        runner = new ControllerRunner(Match, picking, windows, view).AddTo(this);
    }

    protected override void TellTimeRanOut(ILobbyModel model, PlayerId? late) => runner!.TellDecided();
}
