/*
 * Checks scene objects on a TestTable: loaded templates, the object pool, dice animations, the
 * shadow under a piece and the bending of cards. The tests share no state through this class, as
 * xUnit makes a new instance, and with it a new table, for each one. Where something moves by
 * itself, frames have to run before the result is read.
 */
using System.Numerics;

namespace Ludaro.GameScene.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly TestTable table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void ATableOutlivesItsTemplate()
    {
        table.Host.Assets.Provide("Scene/Table", () => Task.FromResult(new SceneObject("Table")));
        var generator = table.Await(() => Scene.Load("Scene/Table"));
        SceneObject[] tables = [generator.Instantiate(), generator.Instantiate()];
        // Disposing the generator must release the loaded asset, bringing the count to 0, without
        // taking the two copies out of the scene.
        generator.Dispose();
        Assert.All(tables, item => Assert.Same(table.Scene, item.Tree));
        Assert.Equal(0, table.Host.Assets.LoadedCount);
    }

    [Fact]
    public void APoolLendsWhatCameBack()
    {
        var pool = new GameSceneObjectPool<MeshRenderer>(table.Scene.Root.Transform, new SceneObject("Coin").Add<MeshRenderer>());
        MeshRenderer[] coins = [pool.Rent(), pool.Rent(), pool.Rent()];
        pool.Return(coins[1]);
        Assert.False(coins[1].Object.Active);
        // A second return has to throw. If it were accepted, the same coin could be lent to two
        // users at once.
        Assert.Throws<InvalidOperationException>(() => pool.Return(coins[1]));
        Assert.Same(coins[1], pool.Rent());
        // The returned coin is lent again and made active, so three are out, not four.
        Assert.Equal((3, true), (pool.Rented.Count, coins[1].Object.Active));
    }

    [Fact]
    public void DiceFallFromTheirAnchors()
    {
        DiceAnimationAsset.Provide(table.Host.Assets, dice: 2);
        using var dice = table.Await(() => Core.LoadAddressable<DiceAnimationAsset>(DiceAnimationAsset.Address(dice: 2)));
        Assert.Equal(4, dice.Value.GetDiceRoll.Count);
        foreach (var way in dice.Value.GetDiceRoll)
        {
            var roll = way.Object.Instantiate(table.Scene.Root).Get<DiceRollAnimator>()!;
            // The heights are read before the animator is enabled, as they are the starting points
            // that the end positions are compared with. ToArray fixes them at that moment.
            var high = roll.Anchors.Select(anchor => anchor.Position.Y).ToArray();
            roll.Animator.Enabled = true;
            table.Await(() => Frame.Until(() => roll.Animator.IsFinished));
            Assert.Equal(2, roll.Anchors.Length);
            Assert.All(roll.Anchors.Zip(high), anchor => Assert.True(anchor.First.Position.Y < anchor.Second));
        }
    }

    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(0.4f, 1)]
    [InlineData(0.65f, 0.5f)]
    [InlineData(1, 0)]
    public void AShadowShrinksUnderALiftedPiece(float height, float size)
    {
        var piece = table.Piece(1);
        piece.Transform.Position = new Vector3(1, height, 2);
        var spot = CircleShadow.CreateTemplate(0.3f).Instantiate(table.Scene.Root);
        spot.Add(new CircleShadow { Followee = piece.Transform, GroundHeight = 0.5f });
        table.Frames();
        // The spot follows the piece in X and Z but stays 0.0001 above the ground, whatever the
        // piece's height.
        Assert.Equal(new Vector3(1, 0.5001f, 2), spot.Transform.Position);
        Assert.Equal(size, spot.Transform.LocalScale.X, 0.001f);
        // The shadow fades by the same factor by which it shrinks.
        Assert.Equal(size, spot.GetBelow<MeshRenderer>()!.Color.A, 0.001f);
    }

    [Fact]
    public void ADeckBendsAsOneAndLooksLikeItself()
    {
        var gilt = new Shader("Gilt", "glow = vec3(_Shine);", "position.y += _Rise;", "_Shine", "_Rise");
        var paper = new Material("Paper") { Shader = gilt };
        MeshRenderer[] cards = [.. Enumerable.Range(0, 3).Select(i => table.Piece(i).Add(new MeshRenderer { Material = paper }))];
        cards[0]["_Shine"] = 0.5f;
        // The first card is bent twice, once with the deck and once alone. The three cards must
        // still share one material, different from the paper.
        var bend = new CardBend.StartGameObjects(cards.Select(card => card.Object));
        var again = new CardBend.Start(cards[0]);
        (cards[0][CardBend.BendStrength], cards[0][CardBend.BendAngle]) = (1, 90);
        var bending = Assert.Single(cards.Select(card => card.Material!).Distinct());
        Assert.NotSame(paper, bending);
        // The look is kept: the surface code is the same and the shine set before the bend is
        // still there. The paper's own vertex code also comes first in the bending shader.
        Assert.Equal((paper.Shader.Surface, 0.5f), (bending.Shader.Surface, cards[0]["_Shine"]));
        Assert.StartsWith(paper.Shader.Vertex, bending.Shader.Vertex);

        again.Dispose();
        bend.Dispose();
        // Disposing twice must do no harm. The paper comes back once both bends have ended.
        bend.Dispose();
        Assert.All(cards, card => Assert.Same(paper, card.Material));
        // The shine survives in the first slot, while the strength of 1 and the angle of 90 are
        // back at 0.
        Assert.Equal([0.5f, 0, 0, 0, 0, 0, 0, 0], cards[0].Values.ToArray());
    }
}
