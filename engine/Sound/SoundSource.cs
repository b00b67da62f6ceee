namespace Ludaro.Engine;

/// <summary>Plays one clip that can be stopped, and any number of short ones over each other.</summary>
public sealed class SoundSource : Component
{
    private Voice? voice;
    private float volume = 1;
    private bool loop;

    public SoundMixer? Mixer { get; set; }

    public SoundGroup? Group { get; set; }

    public SoundClip? Clip { get; set; }

    /// <summary>From 0 up; 1 plays the clip as it is.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice != null)
                voice.Volume = value;
        }
    }

    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            if (voice != null)
                voice.Loop = value;
        }
    }

    public bool IsPlaying => voice is { IsOver: false, IsPaused: false };

    /// <summary>Seconds from the start of the clip. It can be set before playing.</summary>
    [NotCopied]
    public double Time
    {
        get => voice is { IsOver: false } ? voice.Time : field;
        set
        {
            field = value;
            if (voice is { IsOver: false })
                Mixer!.Seek(voice, value);
        }
    }

    /// <summary>Starts the clip, or goes on after a pause.</summary>
    public void Play()
    {
        if (voice is { IsOver: false, IsPaused: true })
        {
            voice.IsPaused = false;
            return;
        }
        Stop();
        if (Clip == null || Mixer == null)
            return;
        var start = Time;
        voice = new Voice(Clip, Group ?? Mixer.Master, loop) { Volume = volume };
        if (start > 0)
            voice.Seek(start);
        Mixer.Add(voice);
    }

    /// <summary>Plays a clip once, beside whatever else is heard.</summary>
    public void PlayOnce(SoundClip clip, float scale = 1) =>
        Mixer?.Add(new Voice(clip, Group ?? Mixer.Master, loop: false) { Volume = volume * scale });

    public void Pause()
    {
        if (voice != null)
            voice.IsPaused = true;
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    protected override void OnDisabled() => Stop();
}
