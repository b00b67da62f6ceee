/*
 * Checks how seats are matched with piece colors and that a die can show six different faces. The
 * color tests build a dictionary of seats, pass it with a palette to PieceColors.Choose, and
 * compare the returned indexes into that palette.
 */
using System.Numerics;
using Game;

namespace Ludaro.GameScene.Tests;

/// <summary>What the pieces of all games share.</summary>
public sealed class PieceTests
{
    private static readonly Color32 Red = new(228, 60, 72);
    private static readonly Color32 Blue = new(38, 144, 228);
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
        // Seat 2 takes red at index 1 and seat 1 takes blue at 0, so the computer, though listed
        // before seat 1, is left with index 2.
        Assert.Equal(
            new Dictionary<PlayerId, int> { [new(2)] = 1, [new(1)] = 0, [new(0)] = 2 },
            PieceColors.Choose(seats, [Blue, Red, new Color32(0, 64, 198)]));
    }

    [Fact]
    public void ComputersLeaveOutWhatCouldBeTakenForAnotherPieceOrTheBoard()
    {
        var (navy, sea) = (new Color32(0, 64, 198), new Color32(0, 198, 145));
        var seats = new Dictionary<PlayerId, IPlayer> { [new(0)] = Person(Blue), [new(1)] = Computer(Blue) };
        // Index 0 is the person's, navy at 1 is too near to that blue, and sea at 2 is the board's
        // own color, which leaves red at 3.
        Assert.Equal(3, PieceColors.Choose(seats, [Blue, navy, sea, Red], sea)[new(1)]);
    }

    [Fact]
    public void TheEarlierSeatInTheLobbyGetsAPieceThatTwoWant()
    {
        var seats = new Dictionary<PlayerId, IPlayer> { [new(1)] = Person(Blue), [new(0)] = Person(Blue) };
        // Earlier means first in the dictionary, not the lower id: seat 1 is listed before seat 0
        // and gets the blue.
        Assert.Equal(0, PieceColors.Choose(seats, [Blue, Red])[new(1)]);
    }

    [Fact]
    public void ADieShowsTheFaceThatWasRolled()
    {
        // The inverse rotation turns the world's up back into the die's own space, giving the side
        // that lies on top. Rounding removes float noise before the sides are compared.
        var up = Enumerable.Range(0, 6).Select(face => Vector3.Transform(Vector3.UnitY, Quaternion.Inverse(DiceRoll.FaceUp(face)))).ToArray();
        Assert.Equal(6, up.Select(side => (MathF.Round(side.X), MathF.Round(side.Y), MathF.Round(side.Z))).Distinct().Count());
        Assert.Equal("dice", Assert.Throws<ArgumentOutOfRangeException>(() => DiceRoll.FaceUp(6)).ParamName);
    }

    private static UserPlayer Person(Color32 color) => new(UserId.Create(), default, default, color, false);

    private static NpcPlayer Computer(Color32 color) => new(default, default, color, new(1), 1);
}
