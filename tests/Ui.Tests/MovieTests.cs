using System.Text;
using SkiaSharp;
using Ui;

namespace Ludaro.Ui.Tests;

public sealed class MovieTests : IDisposable
{
    private readonly TestProgram program = new();
    private readonly MoviePlayer player;

    public MovieTests()
    {
        player = program.Canvas.Add<MoviePlayer>();
        player.Initialize(8, 8);
        player.Load(new VideoClip(Film.Decode("Grey", Grey(pictures: 40)), null), 1);
        program.Frames(2);
    }

    public void Dispose() => program.Dispose();

    [Fact]
    public void EveryPictureCanBeReachedAtOnce()
    {
        Assert.InRange(Shade(), 0, 3);
        player.JumpFrame(20);
        Assert.InRange(Shade(), 117, 123);
        player.Seek(-1);
        Assert.Equal(10, player.Frame.CurrentValue);
        player.Seek(100);
        Assert.Equal(37, player.Frame.CurrentValue);
    }

    [Fact]
    public void ItStopsBeforeTheEndAndThenBeginsAnew()
    {
        program.Do(player.Play);
        program.Pass(1);
        Assert.InRange(player.Frame.CurrentValue, 9, 11);
        program.Pass(3);
        Assert.Equal((37, false), (player.Frame.CurrentValue, player.IsPlaying.CurrentValue));
        program.Do(player.Play);
        Assert.Equal((1, true), (player.Frame.CurrentValue, player.IsPlaying.CurrentValue));
    }

    private int Shade() => player.RenderTarget!.Pixels[0];

    /// <summary>Ten pictures a second, each a little lighter than the one before.</summary>
    private static byte[] Grey(int pictures)
    {
        var all = Enumerable.Range(0, pictures).Select(i =>
        {
            using var bitmap = new SKBitmap(8, 8);
            bitmap.Erase(new SKColor((byte)(i * 6), (byte)(i * 6), (byte)(i * 6)));
            return bitmap.Encode(SKEncodedImageFormat.Jpeg, 95).ToArray();
        }).ToArray();
        return [.. Encoding.UTF8.GetBytes($"8 8 10 {pictures}\n"), .. all.SelectMany(file => BitConverter.GetBytes(file.Length)),
            .. all.SelectMany(file => file)];
    }
}
