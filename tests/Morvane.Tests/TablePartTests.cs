/*
 * Checks small parts of the table without a match: which piece a player gets, where the carried
 * chips stand beside a name, and how a die is turned. Colours and chips are chosen so that the
 * expected indexes and distances can be worked out by hand.
 */
using System.Numerics;
using Game;
using Game.Morvane;
using GameScene.Morvane;
using Ludaro.Engine;
using VelkCore;
using ZaboCore;

namespace Ludaro.Morvane.Tests;

/// <summary>The colours of the pieces, and the rows of chips that players carry.</summary>
public sealed class TablePartTests
{
    private static readonly Color32 Red = new(228, 60, 72);
    private static readonly Color32 Blue = new(38, 144, 228);
    /// <summary>
    /// Near to Blue but not equal, so that it competes for the same piece.
    /// </summary>
    private static readonly Color32 Sky = new(60, 160, 240);

    [Fact]
    public void PlayersGetThePiecesNearestToTheirColors()
    {
        // Both would like the blue one. People come first here, because the first seat is a person's.
        var seats = new Dictionary<PlayerId, IPlayer>
        {
            [new(2)] = Person(Red),
            [new(0)] = Computer(Blue),
            [new(1)] = Person(Sky),
        };
        // The values are indexes into the list of pieces. Red takes 1. Sky takes 0, although the
        // computer's colour matches it exactly, because people choose first. The computer is left
        // with 2, the darker blue.
        Assert.Equal(
            new Dictionary<PlayerId, int> { [new(2)] = 1, [new(1)] = 0, [new(0)] = 2 },
            PieceColors.Choose(seats, [Blue, Red, new Color32(0, 64, 198)]));
    }

    [Fact]
    public void TheEarlierSeatInTheLobbyGetsAPieceThatTwoWant()
    {
        // Seat 1 stands first in the dictionary, so it is the order of entries that decides and
        // not the number of the id.
        var seats = new Dictionary<PlayerId, IPlayer> { [new(1)] = Person(Blue), [new(0)] = Person(Blue) };
        Assert.Equal(0, PieceColors.Choose(seats, [Blue, Red])[new(1)]);
    }

    [Fact]
    public void CarriedChipsStandInTheMiddleUnderTheNameAndCloseTheirGaps()
    {
        using var program = new TestProgram();
        var ui = new BareWindow.PlayerUi(program.Canvas);
        var diver = new Player(new(0));
        Chip[] two = [Constant.Chips[0], Constant.Chips[9]];
        Chip[] three = [Constant.Chips[1], Constant.Chips[2], Constant.Chips[3]];
        diver.TakenChips.AddRange([two, three]);
        var held = new HeldChips(ui);
        Show(held, diver);
        // Icons in a stack are 4 apart and two stacks are 10 apart, from -7 to 3. The row reaches
        // from -11 to 11, so its middle is under the name.
        Assert.Equal([-11, -7, 3, 7, 11], Places([.. two, .. three]));
        // Five chips at 8 and two stacks at 12 make 64.
        Assert.Equal(5 * 8 + 2 * 12, ui.PanelChipsWidth);

        diver.TakenChips.RemoveAt(0);
        Show(held, diver);
        // With the first stack gone, the three chips left move to the middle again.
        Assert.Equal([-4, 0, 4], Places(three));
        Assert.Empty(held.IconsAtName(two));
        // The name chip and three icons; those of the removed stack must not stay behind.
        Assert.Equal(4, ui.NameChip.Object.Parent!.Children.Count);

        // Measured from the name and rounded, so that small float errors do not matter.
        float[] Places(Chip[] chips) => [.. held.IconsAtName(chips).Select(icon => MathF.Round(icon.LocalPosition.X - ui.NameChip.LocalPosition.X, 3))];

        void Show(HeldChips rows, IReadOnlyPlayer player)
        {
            program.Do(() => rows.Update(player));
            // Gives the icons time to reach their places before they are measured.
            program.Pass(0.5);
        }
    }

    [Fact]
    public void ADieShowsTheFaceThatWasRolled()
    {
        // FaceUp turns a face to the top. Its inverse applied to the up direction tells where that
        // face sits on the die.
        var up = Enumerable.Range(0, 6).Select(face => Vector3.Transform(Vector3.UnitY, Quaternion.Inverse(DiceRoll.FaceUp(face)))).ToArray();
        // Six different directions mean that no two faces share a side.
        Assert.Equal(6, up.Select(side => (MathF.Round(side.X), MathF.Round(side.Y), MathF.Round(side.Z))).Distinct().Count());
        // Faces end at 5, so 6 is refused by name.
        Assert.Equal("dice", Assert.Throws<ArgumentOutOfRangeException>(() => DiceRoll.FaceUp(6)).ParamName);
    }

    /// <summary>
    /// Each call makes a new user id, so two people with one colour are still different users.
    /// </summary>
    private static UserPlayer Person(Color32 color) => new(UserId.Create(), default, default, color, false);

    private static NpcPlayer Computer(Color32 color) => new(default, default, color, new(1), 1);
}
