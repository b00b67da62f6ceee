/*
 * Opens windows over each other on a canvas, either filled ones chosen by name or a small stack
 * that can be used. Show checks the names and picks the path, and both paths go through Begin,
 * which starts the program's core and returns the manager that opens windows. Begin also serves
 * other samples, and Hide undoes its placing of the windows.
 */
using Ludaro.Engine;
using Ludaro.Stage.Samples.Stack;
using Ludaro.Stage.Samples.Windows;
using Ludaro.Ui.Pieces;
using R3;
using Ui;
using VelkCore;
using VelkCore.Repository;
using VelkUi;

namespace Ludaro.Stage.Samples;

/// <summary>Windows over each other, filled as players see them: "Game Select + Lobby". Without names two that can be tried out.</summary>
internal static class WindowSample
{
    public static void Show(GameHost host, string names)
    {
        // Splitting an empty string gives one empty name, which would fail as unknown, so it is
        // handled apart. "Game Select + Lobby" gives two names, the first for the lowest layer.
        string[] wanted = names.Length == 0 ? [] : names.Split(" + ");
        // Find gives null when every name is known. Checking first means that a wrong name throws
        // here, before anything has been opened.
        if (Array.Find(wanted, name => !WindowContent.All.ContainsKey(name)) is { } unknown)
            throw new StageException($"there is no window '{unknown}', only {string.Join(", ", WindowContent.All.Keys.Order())}");
        (wanted.Length == 0 ? ShowStack(host) : ShowFilled(host, wanted)).Detach();
    }

    private static async Task ShowFilled(GameHost host, string[] names)
    {
        var manager = await Begin(host);
        for (var layer = 0; layer < names.Length; layer++)
        {
            var content = WindowContent.All[names[layer]];
            // Awaited one by one, so a window is open before the next is laid over it.
            await manager.OpenAsync(new QuietModel(), content.CreateView(withBalloons: true), layer);
        }
    }

    private static async Task ShowStack(GameHost host)
    {
        var manager = await Begin(host);
        // Both layouts are registered before the first window opens, so that they can be found by
        // address when needed.
        WindowLayouts.Add(GuestsUiElements.Address, GuestsLayout.Make);
        WindowLayouts.Add(InviteUiElements.Address, InviteLayout.Make);
        var model = new QuietModel();
        await manager.OpenAsync(model, new GuestsWindow(model), layer: 0);
    }

    /// <summary>The program with plain wood, or nothing, below its windows.</summary>
    internal static async Task<WindowManager> Begin(GameHost host, bool withGround = true)
    {
        Core.Start(host);
        Static.InitializeOnLoadMethod();
        await WindowContent.Prepare(host);
        Static.Repository.Save(new ButtonReaction(button => new DefaultButtonReaction(button)));
        var canvas = new SceneObject("Canvas", host.Scene.Root, ui: true).With(new Canvas());
        if (withGround)
        {
            var wood = await host.Assets.Load<Texture>("Texture/Wood");
            canvas.Cover("Ground").With(new Image { Sprite = new Sprite(wood.Value), Color = Color.Hex("D8C8B8") });
        }
        // Added after the ground, so it lies above it. The safe area moves this child alone, and
        // the wood still covers the whole canvas.
        var windows = canvas.Cover("Windows");
        canvas.Add(new CanvasSafeArea { SafeAreaRect = windows.Rect });
        return windows.Add<WindowManager>();
    }

    /// <summary>Leaves the windows out of the picture, also when the screen takes another size.</summary>
    internal static void Hide(WindowManager manager)
    {
        // The safe area is let go first; otherwise it could set the rect again when the screen
        // changes and bring the windows back.
        manager.Object.Parent!.Get<CanvasSafeArea>()!.SafeAreaRect = null;
        manager.Object.Rect.AnchoredPosition = new(5000, 5000);
    }

    /// <summary>
    /// Both counts start at zero, and nothing in this class changes them.
    /// </summary>
    private sealed class QuietModel : IModel
    {
        public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

        public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);
    }
}
