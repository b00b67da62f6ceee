using Ludaro.Engine;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using R3;
using VelkCore;
using VelkCore.Repository;
using VelkUi;

namespace Ludaro.Stage.Samples;

/// <summary>Windows over each other, filled as players see them: "Game Select + Lobby".</summary>
internal static class WindowSample
{
    public static void Show(GameHost host, string names) => ShowAsync(host, names.Split(" + ")).Detach();

    private static async Task ShowAsync(GameHost host, string[] names)
    {
        Core.Start(host);
        Static.InitializeOnLoadMethod();
        await WindowContent.Prepare(host);
        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        var wood = await host.Assets.Load<Texture>("Texture/Wood");
        canvas.Cover("Ground").With(new Image { Sprite = new Sprite(wood.Value), Color = Color.Hex("D8C8B8") });
        var manager = canvas.Cover("Windows").Add<WindowManager>();
        for (var layer = 0; layer < names.Length; layer++)
        {
            var content = WindowContent.All[names[layer]];
            await manager.OpenAsync(new QuietModel(), new WindowContent.View(content, withBalloons: true), layer);
        }
    }

    private sealed class QuietModel : IModel
    {
        public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

        public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);
    }
}
