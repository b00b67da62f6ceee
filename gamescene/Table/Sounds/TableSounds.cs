namespace GameScene;

/// <summary>The music and the sounds of a table, loaded until disposed.</summary>
public sealed class TableSounds : IDisposable
{
    private readonly BgmClip[] music;
    private readonly IDisposable effects;
    private int playing = -1;
    private SoundSource? source;

    private TableSounds(BgmClip[] music, IDisposable effects) => (this.music, this.effects) = (music, effects);

    /// <param name="music">The pieces that <see cref="Play"/> counts.</param>
    public static async Task<TableSounds> Load(
        IReadOnlyDictionary<Se, string> effects, IReadOnlyDictionary<Jingle, string> jingles, params string[] music)
    {
        var clips = Task.WhenAll(music.Select(name => Sounds.Bgm.Load(name, Lifespan.Manage, CancellationToken.None)));
        var loaded = await SoundHolder.Load(effects, jingles);
        return new TableSounds(await clips, loaded);
    }

    /// <summary>Goes over to a piece of music, unless it is playing.</summary>
    /// <param name="loops">Or it is heard once.</param>
    public void Play(int piece, float fadeTime = 0, bool loops = true)
    {
        if (piece == playing)
            return;
        source = music[piece].Play(fadeTime, new PlayBgmParameters(loops));
        playing = piece;
    }

    /// <summary>Goes over to a piece that goes on where the other one was: they fit bar by bar. Silence stays silence.</summary>
    public void GoOver(int piece, float fadeTime)
    {
        if (piece == playing || playing < 0 || music[piece].Clip is not { } clip)
            return;
        source = music[piece].Play(fadeTime, (float)(source!.Time % clip.Seconds));
        playing = piece;
    }

    /// <summary>Silence until the next piece of music.</summary>
    public void Stop(float fadeTime)
    {
        if (playing >= 0)
            music[playing].Stop(fadeTime);
        playing = -1;
    }

    public void Dispose()
    {
        foreach (var piece in music)
            piece.Dispose();
        effects.Dispose();
    }
}
