using GameScene.Ferrow.Window;

namespace GameScene.Ferrow;

/// <summary>A game of Ferrow with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition);
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var fx = await Load<FxAsset>(AddressableAssets.Fx);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        var controlTypes = new ControlTypes(Match);

        // One player sees the own square alone. Several share the table, and so do those who only watch.
        var isOnline = Match.MyPlayerIds.Count == 1;
        var windows = new FerrowWindows(Match, model, chatModel, components, isOnline).AddTo(this);
        await windows.Open(transition, controlTypes.Save);
        new View(Match, scene, components, fx, windows, sounds, controlTypes, isOnline).AddTo(this);
    }
}
