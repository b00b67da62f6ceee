/*
 * Makes the match, then sets its table. The scene, the table, the pieces and the sounds are
 * awaited one after another, the windows open with the transition, and the view is made last
 * because it takes all of these. What is tied to this object with AddTo shares its lifetime.
 */
using GameScene.Tumbrix.Window;

namespace GameScene.Tumbrix;

/// <summary>A game of Tumbrix with its table.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var table = (await Load<TableAsset>(AddressableAssets.Table)).GetTable.Instantiate(scene.TablePosition);
        var components = await Load<ComponentAsset>(AddressableAssets.Component);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        var windows = new TumbrixWindows(Match, model, chatModel, components).AddTo(this);
        await windows.Open(transition);
        var view = new View(Match, scene, table, components, windows, sounds).AddTo(this);
        // With an empty MyPlayerIds, as for a mere onlooker, there is a view but nothing that
        // takes input.
        if (Match.MyPlayerIds.Count > 0)
            new ControllerRunner(Match, view.Hands, windows.InGame, view.Pointed, windows.Time.CountdownFinished).AddTo(this);
    }
}
