/*
 * Checks that the window marks a supply as good or bad only once its chip is faced up, by counting
 * the visible marks.
 */
using Game.Tessaly;
using static Ludaro.Tessaly.Tests.SampleCrew;

namespace Ludaro.Tessaly.Tests.Windows;

public sealed class BackpackTests
{
    [Fact]
    public void OnlyCheckedSuppliesShowWhetherTheyAreDamaged()
    {
        var board = Begin(2, seed: 4);
        var player = Roll(board, points: 3);
        player.SupplyChips = [new(Constant.SupplyChips[0]), new(Constant.SupplyChips[6])];
        using var table = new ExplorerTable(board);
        Assert.Equal(0, CountFaces());
        player.SupplyChips[1].IsFacedUp = true;
        // The hand is shown again after the flag has changed; one chip of two is turned, hence one
        // mark.
        table.Program.Do(() => table.Window.ShowHand(player));
        Assert.Equal(1, CountFaces());

        int CountFaces()
        {
            table.Program.Pass(1);
            return MenusProgram.Below(table.Program.Canvas).Count(item => item.Name is "Good" or "Bad" && item.ActiveInTree);
        }
    }
}
