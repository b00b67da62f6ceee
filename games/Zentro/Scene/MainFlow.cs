/*
 * Creates the match and then builds its table step by step: scene, pieces, sounds, windows, view
 * and finally the controls, most of them tied to the life of the flow by AddTo.
 */
using GameScene.StageComponent;
using GameScene.Zentro.Window;

namespace GameScene.Zentro;

/// <summary>A game of Zentro with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        // The scene must come first, because the table is instantiated at its TablePosition.
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var table = new TableElements((await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition));
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        (await AddressableAssets.LoadSounds()).AddTo(this).Play(0, fadeTime: 1);
        var windows = new ZentroWindows(Match, model, chatModel).AddTo(this);
        // The windows are open before the view that uses them is made.
        await windows.Open(transition);
        var view = new View(Match, scene, table, components, windows).AddTo(this);
        // A device without a seat only watches, so it gets neither picking nor a ControllerRunner.
        if (Match.MyPlayerIds.Count == 0)
            return;
        var picking = scene.Root.Add(new GameObjectSelector { TargetCamera = scene.Camera.Object.Get<Camera>()! });
        new ControllerRunner(Match, picking, windows, view.CardObjects).AddTo(this);
    }
}
