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
        player.Load(new VideoClip(TestFilm.Grey(pictures: 40), null), 1);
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
}
