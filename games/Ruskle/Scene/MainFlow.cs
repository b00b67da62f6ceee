using GameScene.Ruskle.Window;
using VelkCore.Repository;

namespace GameScene.Ruskle;

/// <summary>A game of Ruskle with its studio.</summary>
public sealed class MainFlow(GameSetupParams setup, ITransition transition) : MainFlow<Match>
{
    protected override Match CreateMatch(IRoomModel model, IInGameConnectionFactory connections) => new(setup, model, connections);

    protected override async Task SetTable(ILobbyModel model, IChatModel chatModel)
    {
        var scene = new SceneElements(await LoadScene(AddressableAssets.Scene));
        var studio = await Load<StudioAsset>(AddressableAssets.Table);
        var sounds = (await AddressableAssets.LoadSounds()).AddTo(this);
        var colors = BrushColorExtensions.Choose(Match.Seats);
        var words = new TitleMaster(Static.Repository.Load(Tag<ITranslator>.Type));
        var picture = new SharedPicture(resolution: 2);
        var windows = new RuskleWindows(
            Match, model, chatModel, colors, words, picture, await Load<Texture>(AddressableAssets.Crayon)).AddTo(this);
        await windows.Open(transition);
        new View(Match, scene, new Studio(scene, studio, picture).AddTo(this), windows, sounds, colors, await Load<SpotLightAsset>(SpotLightAsset.Address))
            .AddTo(this);
        if (Match.MyPlayerIds.Count > 0)
            new ControllerRunner(Match, windows).AddTo(this);
    }

    /// <summary>A category is the wish of all who share this device.</summary>
    protected override void TellTimeRanOut(ILobbyModel model, PlayerId? late) =>
        base.TellTimeRanOut(model, Match.Board.Phase == Phase.ChooseCategory ? null : late);
}
