/*
 * Builds the table for one match and joins its pieces: scene, table, card design, sounds and
 * windows come first, then a view made from them, and last the controls for players who sit here.
 */
using GameScene.Halvex.Window;

namespace GameScene.Halvex;

/// <summary>A game of Halvex with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition);
        var components = await Load<ComponentAsset>(AddressableAssets.ComponentOf(setup.Rule.ThemeHalvex));
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        var windows = new HalvexWindows(Match, model, chatModel).AddTo(this);
        // Awaited, so that the windows are open before the view is made with them.
        await windows.Open(transition);
        var view = new View(Match, scene, components, windows, sounds).AddTo(this);
        // Without a player of our own there is nothing to steer, so the table gets a view but no
        // controls.
        if (Match.MyPlayerIds.Count == 0)
            return;
        var picking = scene.Root.Add(new GameObjectSelector { TargetCamera = scene.Camera });
        new ControllerRunner(Match, new CardPicking(picking, view.CardObjects), windows).AddTo(this);
    }
}
