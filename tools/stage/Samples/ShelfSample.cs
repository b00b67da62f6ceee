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

/// <summary>The shelf of games as in front of a lobby: arrows, keys and flicks go along it, a click on the box looks closer. "Lobby" puts one there.</summary>
internal static class ShelfSample
{
    public static void Show(GameHost host, string front) => ShowAsync(host, front).Detach();

    private static async Task ShowAsync(GameHost host, string front)
    {
        var model = await OptionsSample.Begin(host);
        host.Scene.Root.Find("Canvas/Ground").Destroy();
        var above = new SceneObject("Cover Canvas", host.Scene.Root, ui: true).With(new Canvas { Order = 1 });
        var transition = above.Cover("Transition").Add<TransitionDots>();
        transition.CloseSoon();
        var busy = await MainFlowUiUtil.CreateProcessing(above.Transform, default);
        await busy.Show();
        GameAssets.Provide(host.Assets);
        var fronts = new GameFlatviewCache();
        await fronts.Load(LanguageMemo.Language);
        Static.Repository.Save(fronts);
        Static.Repository.Save(new LoadedVersionMemo("6.0.0", "9.0.0"));
        await OutGameBackground.Preload();
        var titleCamera = new SceneObject("Title Camera", host.Scene.Root).Add<Camera>();
        var flow = new MainFlowOperator(new ReactiveProperty<int>(0), model.DisableInputsCount, transition);
        var background = new OutGameBackground(titleCamera, flow);
        await background.Load(model, default);
        background.SetState(front == "Lobby" ? new LobbyState() : new PublicMatchingState());
        if (front == "Lobby")
        {
            var lobby = new WindowContent.View(WindowContent.All["Lobby"]);
            (await WindowManager.Instance.OpenAsync(model, lobby, WindowLayer.Options)).Barrier!.Destroy();
        }
        await busy.Hide(animated: true);
        await transition.Open(model);
        background.ExpansionOperator.ShowMorvaneExpansionDie.Value = front == "Lobby";
        host.Scene.Root.Find("Canvas").Box("Ready", default, default, default);
    }
}
