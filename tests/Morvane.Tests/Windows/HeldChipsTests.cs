/*
 * Checks where the icons of carried chips stand relative to the name, before and after a stack is
 * dropped. The diver is made by the test and only the panel comes from the table, so the board
 * does not interfere.
 */
using Game;
using Game.Morvane;
using GameScene.Morvane;
using Ludaro.Stage.Samples.Windows;

namespace Ludaro.Morvane.Tests.Windows;

public sealed class HeldChipsTests : IDisposable
{
    private readonly MorvaneTable table = new(SampleDive.Until(0, Phase.ChangeDirection));

    public void Dispose() => table.Dispose();

    [Fact]
    public void CarriedChipsStandInTheMiddleUnderTheNameAndCloseTheirGaps()
    {
        var ui = table.Panels[0];
        var diver = new Player(new(0));
        Chip[] two = [Constant.Chips[0], Constant.Chips[9]];
        Chip[] three = [Constant.Chips[1], Constant.Chips[2], Constant.Chips[3]];
        diver.TakenChips.AddRange([two, three]);
        var held = new HeldChips(ui);
        Show();
        // Icons are 4 apart within a stack and 10 between stacks, and the row from -11 to 11 is
        // centred on 0. Without the first stack the remaining three close up to -4, 0 and 4.
        Assert.Equal([-11, -7, 3, 7, 11], Places([.. two, .. three]));

        diver.TakenChips.RemoveAt(0);
        Show();
        Assert.Equal([-4, 0, 4], Places(three));
        Assert.Empty(held.IconsAtName(two));

        float[] Places(Chip[] chips) => [.. held.IconsAtName(chips).Select(icon => MathF.Round(icon.LocalPosition.X - ui.NameChip.LocalPosition.X, 3))];

        // Half a second lets the icons reach their places before they are measured.
        void Show()
        {
            table.Program.Do(() => held.Update(diver));
            table.Program.Pass(0.5);
        }
    }
}
