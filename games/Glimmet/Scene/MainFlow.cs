/*
 * Builds the match and then its table: scene and desk, sounds, pictures and windows come first,
 * because the view and the controllers are handed these objects, and the windows have finished
 * opening before either is made.
 */
using GameScene.Glimmet.Window;

namespace GameScene.Glimmet;

/// <summary>A game of Glimmet with its desk.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = await LoadScene(AddressableAssets.Scene);
        var desk = new Desk(scene, await Load<DeskAsset>(AddressableAssets.Desk));
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        var pictures = new PictureStore().AddTo(this);
        var cursor = scene.Get<CursorSelector>()!;
        var windows = new GlimmetWindows(Match, model, chatModel).AddTo(this);
        await windows.Open(transition);
        new View(Match, desk, windows, pictures, cursor, sounds).AddTo(this);
        // A device without a player of its own gets the view alone, with no controllers and no
        // workplace.
        if (Match.MyPlayerIds.Count > 0)
            new ControllerRunner(Match, windows, new Workplace(Match, windows, desk, pictures, cursor)).AddTo(this);
    }
}
