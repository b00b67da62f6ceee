using System.Numerics;
using Game;
using GameScene.Morvane;
using Ludaro.Engine;

namespace Ludaro.Morvane.Tests;

/// <summary>What lies on the table while a game is played on it.</summary>
public sealed class TableTests
{
    [Theory]
    [InlineData(6, 5, false)]
    [InlineData(2, 3, true)]
    [InlineData(4, 8, false)]
    public void WhoSkipsEverythingSeesTheSameTable(int players, int seed, bool expansion)
    {
        using var game = new ShownGame(players, seed, expansion);
        game.Begin();
        var compared = 0;
        Compare<TurnStart>();
        Compare<TurnFinish>();
        Compare<HideGameResult>();
        for (var steps = 0; !game.IsOver; steps++)
        {
            Assert.True(steps < 100000, "The game does not end.");
            game.Step();
        }
        Assert.True(compared > players * 6, $"{compared} comparisons");

        void Compare<T>()
            where T : IGameViewEvent => game.Match.ViewEvents.Subscribe<T>((_, _) =>
            {
                compared++;
                AssertSame(game.Shown.Scene, game.Skipped.Scene);
                Assert.Equal(Describe(game.Shown.Window), Describe(game.Skipped.Window));
                return Task.CompletedTask;
            });
    }

    /// <summary>One of two at this device has put an explorer in, the other has it in the hand or never saw it, and their time is over.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void LateExplorersComeDownByThemselves(bool wasAsked)
    {
        using var game = new ShownGame(players: 3, seed: 4, expansion: false, own: 2);
        game.Begin();
        PassUntil<InputWaiting>();
        Select(game.Match.MyPlayerIds[0]);
        game.Pass(2);
        Assert.False(game.Shown.Window.Players[game.Match.MyPlayerIds[0]].NamePlate.Object.Active);
        Select(wasAsked ? game.Match.MyPlayerIds[1] : null);
        game.Pass(1);
        Select(null);
        game.Match.InputEvents.Queue(new InputPutMyExplorer(game.Match.Users.Values.First()));
        PassUntil<TurnStart>();
        var explorers = game.Shown.Scene.Find("World").Children.Where(piece => piece.FindAll("Explorer").Count > 0).ToArray();
        Assert.Equal(3, explorers.Length);
        Assert.All(explorers, explorer => Assert.Equal(0.025f, explorer.Transform.Position.Y, 0.001f));
        Assert.All(game.Shown.Window.Players.Values, player => Assert.True(player.NamePlate.Object.Active));

        void PassUntil<T>()
            where T : IGameViewEvent
        {
            var happened = false;
            using var listening = game.Match.ViewEvents.Subscribe<T>((_, _) =>
            {
                happened = true;
                return Task.CompletedTask;
            });
            for (var steps = 0; !happened; steps++)
            {
                Assert.True(steps < 1000, $"There is no {typeof(T).Name}.");
                game.Step();
            }
        }

        void Select(PlayerId? player) => game.Do(() => game.Shown.Window.Selecting.Value = player);
    }

    private static string Describe(BareWindow window) => string.Join('\n', [
        $"{window.Air} {window.Round.Current}", .. window.Players.Select(player => Describe(player.Key, player.Value))]);

    private static string Describe(PlayerId id, BareWindow.PlayerUi ui) =>
        $"{id} {ui.Looks} {ui.Score.Text} {ui.Crown.Active} {ui.PanelChipsWidth} {ui.NamePlate.Object.Active}";

    private static void AssertSame(SceneObject shown, SceneObject skipped)
    {
        // Shadows follow at the end of the frame.
        if (shown.Name == "Circle Shadow")
            return;
        var (a, b) = (shown.Transform, skipped.Transform);
        Assert.True(
            shown.Name == skipped.Name && shown.Active == skipped.Active && a.Children.Count == b.Children.Count
            && Vector3.Distance(a.Position, b.Position) < 0.002f && MathF.Abs(Quaternion.Dot(a.Rotation, b.Rotation)) > 0.9999f,
            $"{shown.FullPath} {shown.Active} {a.Position} {a.Rotation} {a.Children.Count}\n"
            + $"{skipped.FullPath} {skipped.Active} {b.Position} {b.Rotation} {b.Children.Count}");
        for (var i = 0; i < a.Children.Count; i++)
            AssertSame(a.Children[i], b.Children[i]);
    }
}
