/*
 * Checks how cards look when moved: a shuffled pile must lie in the order of its array, and a bent
 * card must curl upwards. Card makes each one from a table piece with a mesh and a shared
 * material.
 */
using System.Numerics;

namespace Ludaro.GameScene.Tests;

public sealed class CardTests : IDisposable
{
    private static readonly Material Paper = new("Paper");

    private readonly TestTable table = new();

    public void Dispose() => table.Dispose();

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(5, false)]
    [InlineData(40, false)]
    [InlineData(40, true)]
    public void AShuffleEndsInTheOrderOfTheRulesAndLooksAlikeForEverybody(int count, bool skips)
    {
        // Face down, as a pile lies.
        var pile = new Place(new Vector3(1, 0.5f, 2), Rotation.Euler(0, 30, 180));
        SceneObject[] cards = [.. Enumerable.Range(0, count).Select(_ => Card())];
        var heard = new List<ShuffleSound>();
        var shuffle = new Shuffle(pile, Aside: new(0.6f, 0.35f, 0), CutAway: new(0, 0.25f, -0.6f)) { Rise = 0.2f };
        table.Await(() => shuffle.Run(cards, heard.Add, default, skips ? SkipToken.Always : default));
        table.Pass(0.5);
        // Each sound is heard once and in order, even with a single card or when the shuffle is
        // skipped.
        Assert.Equal(Enum.GetValues<ShuffleSound>(), heard);
        // The last card lies lowest: of five, cards[4] is at height 0 and cards[0] at 4 × 0.004 =
        // 0.016 above the pile's place.
        foreach (var (height, card) in cards.Reverse().Index())
        {
            var place = pile.Raised(0.004f * height).Askew(height, 2);
            Assert.Equal(0, Vector3.Distance(place.Position, card.Transform.Position), 1e-4f);
            // A quaternion and its negative are the same rotation, hence the absolute value.
            Assert.Equal(1, MathF.Abs(Quaternion.Dot(place.Rotation, card.Transform.Rotation)), 1e-5f);
            Assert.Same(Paper, card.Get<MeshRenderer>()!.Material);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(180)]
    public void ACardCurlsUpwardsWhicheverSideLiesUp(float turned)
    {
        var card = Card();
        card.Transform.Rotation = Rotation.Euler(0, 90, turned);
        using var bending = new CardBend.Start(card);
        bending.Curl(Vector3.UnitX, pivot: 0.3f, radius: 0.6f);
        var renderer = card.Get<MeshRenderer>()!;
        var angle = renderer[CardBend.BendAngle] * MathF.PI / 180;
        var line = card.Transform.ToWorld(new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)));
        Assert.Equal(0, Vector3.Distance(Vector3.UnitX, line), 1e-4f);
        // Turned by 180 degrees the card's up points down, so the radius must be -0.6 for the
        // product to stay 0.6.
        Assert.Equal(0.6f, card.Transform.Up.Y * renderer[CardBend.BendRadius], 1e-4f);
    }

    private SceneObject Card()
    {
        var card = table.Piece(0);
        card.Add(new MeshRenderer { Mesh = Mesh.Plane, Material = Paper });
        return card;
    }
}
