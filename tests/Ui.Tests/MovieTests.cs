/*
 * Tests MoviePlayer with a film of 40 grey pictures: jumping, playing to the end and silencing the
 * music. The shade grows with the picture's number, so one pixel tells which picture is really on
 * the screen, apart from what Frame reports.
 */
using Ludaro.Ui.Pieces;
using Ui;
using VelkSound;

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
        // Each picture is about 6 lighter than the one before, so picture 20 is near 120.
        Assert.InRange(Shade(), 117, 123);
        // Seek counts in seconds of ten pictures: one back from 20 gives 10. A leap past the end
        // stops at 37.
        player.Seek(-1);
        Assert.Equal(10, player.Frame.CurrentValue);
        player.Seek(100);
        Assert.Equal(37, player.Frame.CurrentValue);
    }

    [Fact]
    public void WhoeverGoesForwardBeforeTheFirstPictureSeesItThere()
    {
        var film = program.Canvas.Cover("Film").With(new MoviePlayer()).Get<MoviePlayer>()!;
        film.Initialize(8, 8);
        film.Load(new VideoClip(TestFilm.Grey(pictures: 40), null), 1);
        // No frame has passed since Load, so the player must remember this Seek until the film can
        // show a picture.
        film.Seek(2);
        program.Frames(2);
        Assert.Equal(20, film.Frame.CurrentValue);
    }

    [Fact]
    public void ItStopsBeforeTheEndAndThenBeginsAnew()
    {
        program.Do(player.Play);
        program.Pass(1);
        Assert.InRange(player.Frame.CurrentValue, 9, 11);
        // Three more seconds would lead past the end, so the film halts at 37. Play then starts
        // over, at picture 1.
        program.Pass(3);
        Assert.Equal((37, false), (player.Frame.CurrentValue, player.IsPlaying.CurrentValue));
        program.Do(player.Play);
        Assert.Equal((1, true), (player.Frame.CurrentValue, player.IsPlaying.CurrentValue));
    }

    [Theory]
    [InlineData(true, -80)]
    [InlineData(false, 0)]
    public void OnlyAFilmWithASoundSilencesTheMusic(bool hasSound, float music)
    {
        program.Do(() => (Sounds.Create(), MovieSoundPlayer.Create()));
        program.Host.Sound.HasDevice = true;
        var film = program.Canvas.Cover("Film").With(new MoviePlayer()).Get<MoviePlayer>()!;
        film.Initialize(8, 8);
        film.Load(new VideoClip(TestFilm.Grey(pictures: 40), hasSound ? SoundClip.FromSamples("Talk", [.. Enumerable.Repeat(0.5f, 200000)]) : null), 1);
        program.Do(film.Play);
        program.Frames(2);
        var heard = new float[20000];
        // The film's samples are all 0.5, so a peak above 0.1 shows that its sound reaches the
        // output.
        program.Host.Sound.Read(heard);
        Assert.Equal((music, hasSound), (Sounds.AudioMixer["ForMovieBgmVolume"], heard.Max() > 0.1f));
        // Pausing must restore the music's volume, also where it was never lowered.
        program.Do(film.Pause);
        Assert.Equal(0, Sounds.AudioMixer["ForMovieBgmVolume"]);
    }

    private int Shade() => player.RenderTarget!.Pixels[0];
}
