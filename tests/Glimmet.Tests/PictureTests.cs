/*
 * Checks the lines that the game brings along, the rules for a line on a picture, and the painting
 * of lines into a texture. DifferenceValidator judges a line against the raw pixels and the lines
 * before it, while ImageRenderer paints either all lines at once with Show or one point at a time
 * with Grow. Pictures are four bytes per pixel, row by row from the top.
 */
using Game;
using Game.Glimmet;
using GameScene.Glimmet;
using Ludaro.Engine;
using VelkCore.Random;

namespace Ludaro.Glimmet.Tests;

public sealed class PictureTests : TestProgram
{
    private const int Size = 400;

    /// <summary>The game draws them for whoever asks, is late or has left: others must be able to find each.</summary>
    [Fact]
    public void EveryIllustrationHasLinesThatCanBeFound()
    {
        foreach (var illust in Constant.IluIllustIds)
        {
            var illustration = Illustration.Get(illust);
            using var picture = Await(() => Core.LoadAddressable<Texture>($"Game/Glimmet/Pictures/{illustration.Name}"));
            var pixels = picture.Value;
            Assert.InRange(illustration.Lines.Count, 20, 21);
            Assert.All(illustration.Lines, line =>
            {
                Assert.True(line.IsDrawable());
                // The list of earlier lines is empty, so each line is judged against the picture
                // alone and not against its neighbours.
                Assert.Equal(ValidateResult.Ok, DifferenceValidator.Validate([], line, pixels.Pixels, pixels.Width, pixels.Height));
            });
        }
    }

    /// <summary>Otherwise the board refuses them, and the stand-in draws for ever.</summary>
    [Fact]
    public void AStandInDrawsAsManyLinesAsATestAsksFor() =>
        Assert.Equal(1000, StandIn.Draw(Constant.IluIllustIds, 1000, new SystemRandom(new Random(1))).Strokes.Length);

    [Fact]
    public void ALineMustBeLongEnoughAndLieOnLightGround()
    {
        var paper = new byte[Size * Size * 4];
        Array.Fill(paper, (byte)255);
        // Clears the upper half, rows 0 to 199, to zeros. A line at y = 0.8 then lies on white,
        // and one at y = 0.3 on dark ground.
        paper.AsSpan(0, paper.Length / 2).Clear();
        var seen = Lines.From(0.2f, 0.8f, 0.4f);
        Assert.Equal(ValidateResult.Ok, Validate(seen));
        Assert.Equal(ValidateResult.TooShort, Validate(Lines.From(0.2f, 0.8f, 0.009f)));
        Assert.Equal(ValidateResult.Overlap, Validate(Lines.From(0.2f, 0.3f, 0.4f)));
        // Lies on white, but within the stretch from 0.2 to 0.6 of the earlier line. Dark ground
        // and an earlier line give the same result.
        Assert.Equal(ValidateResult.Overlap, Validate(Lines.From(0.3f, 0.8f, 0.2f), seen));

        ValidateResult Validate(LineStroke line, params LineStroke[] earlier) => DifferenceValidator.Validate(earlier, line, paper, Size, Size);
    }

    /// <summary>Ten seconds of quick shading: its end is painted too, also while it is being drawn, and can be taken away again.</summary>
    [Fact]
    public void ADenseScribbleIsPaintedToItsEnd()
    {
        var pixels = new byte[Size * Size * 4];
        Array.Fill(pixels, (byte)255);
        using var image = new ImageRenderer(new Texture("Paper", Size, Size, pixels));
        // Goes from side to side with each point while y grows by 0.008. The last of the 100
        // points is odd, so the line ends at x = 0.9 and y = 0.1 + 0.008 * 99 = 0.892, the place
        // checked below.
        var scribble = new LineStroke([.. Enumerable.Range(0, 100).Select(i =>
            new StrokePoint(i / 10f, new(i % 2 == 0 ? 0.1f : 0.9f, 0.1f + 0.008f * i), default))]);
        image.Show([(scribble, ViewConstant.LineColorFixed)]);
        Assert.True(IsInked(0.9f, 0.892f));
        image.Show([]);
        Assert.Equal(pixels, image.Texture.Pixels);
        // Grows the line as a pen would: the points so far and the next one. The colour changes on
        // the way, at point 50, and Show with no lines must still bring back each byte of the
        // paper.
        for (var i = 1; i < scribble.Points!.Count; i++)
            image.Grow([.. scribble.Points.Take(i)], scribble.Points[i], i < 50 ? ViewConstant.LineColorDrawing : ViewConstant.LineColorFixed);
        Assert.All([(0.1f, 0.1f), (0.5f, 0.5f), (0.9f, 0.892f)], place => Assert.True(IsInked(place.Item1, place.Item2)));
        image.Show([]);
        Assert.Equal(pixels, image.Texture.Pixels);

        // Reads the first byte of the pixel; the paper has 255 there, and below 128 counts as ink.
        bool IsInked(float x, float y) => image.Texture.Pixels[((int)(y * Size) * Size + (int)(x * Size)) * 4] < 128;
    }
}
