/*
 * Builds the shelf behind a closed transition and opens it when everything is loaded. ShowAsync
 * takes the model from OptionsSample, saves shared objects in the static repository, loads the
 * background and, for a non-empty front, has OpenLobby add the lobby's windows. OpenLobby also
 * ties the shelf to the room: a game selected in the background changes the room's rule.
 */
using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using R3;
using Ui;
using Ui.Window;
using VelkCore;
using VelkCore.Repository;
using VelkUi;
using Zabo.Scene;
using ZaboCore;

namespace Ludaro.Stage.Samples;

/// <summary>
/// The shelf of games as in front of a lobby: arrows, keys and flicks go along it, a click on the box looks closer. "Lobby" and "Public
/// Lobby" put one there.
/// </summary>
internal static class ShelfSample
{
    public static void Show(GameHost host, string front) => ShowAsync(host, front).Detach();

    private static async Task ShowAsync(GameHost host, string front)
    {
        var model = await OptionsSample.Begin(host);
        host.Scene.Root.Find("Canvas/Ground").Destroy();
        var above = new SceneObject("Cover Canvas", host.Scene.Root, ui: true).With(new Canvas { Order = 1 });
        var transition = above.Cover("Transition").Add<TransitionDots>();
        // Closed before the loading begins and opened near the end, so the half-built scene stays
        // covered; the canvas above has Order 1 for that.
        transition.CloseSoon();
        var busy = await MainFlowUiUtil.CreateProcessing(above.Transform, default);
        await busy.Show();
        GameAssets.Provide(host.Assets);
        var fronts = new GameFlatviewCache();
        await fronts.Load(LanguageMemo.Language);
        // Saved before the background is made and loaded, so that a lookup from here on finds
        // them.
        Static.Repository.Save(fronts);
        Static.Repository.Save(new LoadedVersionMemo("6.0.0", "9.0.0"));
        var titleCamera = new SceneObject("Title Camera", host.Scene.Root).Add<Camera>();
        var flow = new MainFlowOperator(new ReactiveProperty<int>(0), model.DisableInputsCount, transition);
        var background = new OutGameBackground(titleCamera, flow);
        await background.Load(model, default);
        // An empty front gives public matching without a lobby. Other texts give the lobby state,
        // and "Public Lobby" is the one that makes the room public.
        await background.SetState(front.Length > 0 ? new LobbyState() : new PublicMatchingState(), default);
        if (front.Length > 0)
            await OpenLobby(background, transition, isPublic: front == "Public Lobby");
        await busy.Hide(animated: true);
        await transition.Open(model);
        // Added last, so a box of this name in the tree tells that the steps above are done.
        host.Scene.Root.Find("Canvas").Box("Ready", default, default, default);
    }

    private static async Task OpenLobby(OutGameBackground background, ITransition transition, bool isPublic)
    {
        // A public room is made of four people and no computers; one for friends has two computers
        // besides.
        var room = new SampleRoom(people: 4, computers: isPublic ? 0 : 2)
        {
            RoomType = new ReactiveProperty<RoomType>(isPublic ? RoomType.WithAnyone : RoomType.WithFriendsAllGames),
        };
        background.SelectingGame.Subscribe(game => room.UpdateGameRule(GameRule.DefaultOnline(game)));
        await WindowManager.Instance.OpenAsync(room, new CursorWindow(), WindowLayer.Cursor);
        var lobby = new LobbyWindow(
            room, background.SelectingGame, background.SelectingInfo, background.ExpansionOperator, transition, default);
        await WindowManager.Instance.OpenAsync(room, lobby, WindowLayer.Options);
    }
}
