using Ludaro.Stage.Samples.Windows;
using R3;

namespace Ludaro.Menus.Tests;

/// <summary>A player in a lobby.</summary>
public abstract class LobbyHand : OptionsHand
{
    /// <summary>Longer than any seat or dialog takes to come or go.</summary>
    protected const double Settled = 1.5;

    protected ReactiveProperty<GameTitle> Shelf { get; } = new(GameTitle.Morvane);

    protected ReactiveProperty<GameTitleInfo> Box { get; } = new(GameTitleInfo.Front);

    /// <summary>What the cursor or a button's own mark shows to have the focus.</summary>
    protected static string? Focus =>
        (WindowManager.Instance.Windows.CurrentValue[0].Receiver as MenuEventReceiver)?.Selecting.CurrentValue?.Object.Name;

    protected SceneObject Enter(SampleRoom room)
    {
        var view = new LobbyWindow(room, Shelf, Box, new OutGameBackgroundExpansionOperator(), room, default);
        var window = Program.Await(() => WindowManager.Instance.OpenAsync(room, view, WindowLayer.Options));
        Program.Pass(Settled);
        return window.Root;
    }

    protected void Push(params UiControlInput[] inputs)
    {
        foreach (var input in inputs)
        {
            Program.Press(input);
            Program.Pass(Settled);
        }
    }

    protected void Click(SceneObject item)
    {
        Program.Click(item);
        Program.Pass(Settled);
    }
}
