/*
 * Builds the match and then its table, in an order the steps depend on: the scene gives the table
 * its place, the windows need the match and the spotlight, and the view needs all of these.
 * Sounds, windows, view and runner are each tied to this flow with AddTo.
 */
using GameScene.Pindle.Window;

namespace GameScene.Pindle;

/// <summary>A game of Pindle with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    private ControllerRunner? runner;

    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var table = (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition);
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        var windows = new PindleWindows(Match, model, chatModel, await Load<SpotLightAsset>(SpotLightAsset.Address)).AddTo(this);
        await windows.Open(transition);
        var view = new View(Match, scene, table, components, windows, sounds).AddTo(this);
        // Without a player here there is nobody to control, so no runner is made; it comes last
        // because it takes the view's hands.
        if (Match.MyPlayerIds.Count > 0)
            runner = new ControllerRunner(Match, view.Hands, windows.InGame, view.TimeOver).AddTo(this);
    }

    protected override void TellTimeRanOut(ILobbyModel model, PlayerId? late) => runner!.TellTimeRanOut();
}
