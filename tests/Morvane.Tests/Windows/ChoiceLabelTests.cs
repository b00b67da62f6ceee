/*
 * Checks the labels that show a player's choices beside the name, first while the choice is open
 * and then as it is made. ChoiceLabels works on the window of a MorvaneTable, and its delegate
 * decides whether the player counts as oneself, which starts the labels at scale 0 instead of 1.
 */
using Game.Morvane;
using GameScene.Morvane;
using GameScene.Morvane.Text;
using Ludaro.Stage.Samples.Windows;

namespace Ludaro.Morvane.Tests.Windows;

/// <summary>What the others see while somebody thinks.</summary>
public sealed class ChoiceLabelTests : IDisposable
{
    private static readonly MorvaneText[] Directions = [MorvaneText.ButtonForward, MorvaneText.ButtonBack];

    private readonly MorvaneTable table = new(SampleDive.Until(0, Phase.ChangeDirection));

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void ChoicesStandSideBySideUntilOneIsMade(bool isSelf, float shown)
    {
        var labels = new ChoiceLabels(table.View, _ => isSelf);
        var turn = table.Turn.Id;
        table.Program.Await(() => labels.SetChoice(turn, Directions, default, default));
        var root = table.View.PlayerIdToNameUiElements[turn].ChoiceRoot;
        var pair = root.Children.Where(label => label.Active).Select(label => label.Rect).ToArray();
        Assert.Equal([shown, shown], pair.Select(label => label.LocalScale.X));
        Assert.True(pair[0].AnchoredPosition.X < 0 && pair[1].AnchoredPosition.X > 0);
        Assert.Equal(["Dive deeper", "Head home"], pair.Select(label => label.Object.Find<VelkText>("Text").Text));

        // Started without waiting for its end, so that the labels can be looked at 0.75 seconds
        // into the animation.
        var chosen = table.Program.Do(() => labels.DetectChoice(turn, [MorvaneText.ButtonBack], default, default));
        table.Program.Pass(0.75);
        // Back was chosen: the first label has shrunk to 0, the second has grown to 1.2 and moved
        // to the middle.
        Assert.Equal([0, 1.2f], pair.Select(label => MathF.Round(label.LocalScale.X, 1)));
        Assert.Equal(0, pair[1].LocalPosition.X, 0.01f);
        table.Program.Await(() => chosen);
        table.Program.Frames();
        Assert.DoesNotContain(root.Children, label => label.Active);
        table.Program.Await(() => labels.DetectChoice(turn, Directions, default, default));
    }
}
