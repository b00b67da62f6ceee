using R3;

namespace Ui;

/// <summary>A film and, if it has one, its sound.</summary>
public sealed record VideoClip(Film Film, SoundClip? Sound);

/// <summary>Plays one film into a picture, and stops shortly before the end. The music makes room for a film that is heard.</summary>
public sealed class MoviePlayer : Component, IUpdate
{
    /// <summary>The last pictures are never shown; a film that has come this far begins anew.</summary>
    private const int Tail = 3;

    private readonly ReactiveProperty<long> frame = new();
    private readonly ReactiveProperty<bool> isPlaying = new();
    private readonly ReactiveProperty<bool> isLoading = new();
    private VideoClip? clip;
    private SoundSource? sound;
    private double position;

    /// <summary>What a picture on the screen shows.</summary>
    [NotCopied]
    public Texture? RenderTarget { get; private set; }

    [NotCopied]
    public ReadOnlyReactiveProperty<long> Frame => frame;

    [NotCopied]
    public ReadOnlyReactiveProperty<bool> IsPlaying => isPlaying;

    [NotCopied]
    public ReadOnlyReactiveProperty<bool> IsLoading => isLoading;

    public bool Loaded => clip != null;

    public long Length => clip?.Film.FrameCount ?? 0;

    public double FrameRate => clip?.Film.FrameRate ?? 29.97;

    private long Last => Length - Tail;

    public void Initialize(int width, int height)
    {
        if (RenderTarget != null)
            throw new InvalidOperationException("RenderTexture != null");
        RenderTarget = new Texture("Movie", width, height);
    }

    /// <summary>Shows the first picture and waits.</summary>
    public void Load(VideoClip videoClip, float volume)
    {
        if (clip != null)
            throw new InvalidOperationException("_videoClip != null");
        if (RenderTarget == null)
            throw new InvalidOperationException("_videoPlayer == null");
        clip = videoClip;
        isLoading.Value = true;
        if (videoClip.Sound == null || MovieSoundPlayer.Instance == null)
            return;
        sound = MovieSoundPlayer.Instance.GetAudioSource();
        (sound.Clip, sound.Volume) = (videoClip.Sound, volume);
    }

    public void Play()
    {
        if (!Loaded || isPlaying.Value)
            return;
        isPlaying.Value = true;
        if (frame.Value >= Last)
            JumpFrame(0);
        if (sound == null)
            return;
        MovieSoundPlayer.Instance?.SetBgmVolume(0);
        sound.Play();
        sound.Time = position;
    }

    public void Pause()
    {
        if (!Loaded || !isPlaying.Value)
            return;
        isPlaying.Value = false;
        MovieSoundPlayer.Instance?.SetBgmVolume(1);
        sound?.Pause();
    }

    /// <summary>Back to the beginning.</summary>
    public void Stop()
    {
        if (!Loaded)
            return;
        JumpFrame(0);
        Pause();
    }

    public void JumpFrame(long to)
    {
        if (clip == null)
            return;
        var target = Math.Min(Math.Max(to, 1), Last);
        if (Math.Abs(target - frame.Value) <= 2)
            return;
        position = target / FrameRate;
        if (sound != null)
            sound.Time = position;
        Show(target);
        if (target == Last)
            Pause();
    }

    public void Jump(double seconds) => JumpFrame((long)(FrameRate * seconds));

    /// <summary>Forwards, or back with a number below zero.</summary>
    public void Seek(double seconds) => JumpFrame((long)(frame.Value + (float)(FrameRate * seconds)));

    public void Update()
    {
        if (isLoading.Value)
        {
            Show(frame.Value);
            isLoading.Value = false;
        }
        if (!isPlaying.Value)
            return;

        // The sound leads, so that lips and notes stay together; a silent film follows the clock.
        position = sound is { IsPlaying: true } ? sound.Time : position + Core.DeltaTime;
        var now = Math.Min((long)(position * FrameRate), Last);
        if (now != frame.Value)
            Show(now);
        if (now >= Last)
            Pause();
    }

    protected override void OnDestroyed()
    {
        Pause();
        RenderTarget?.Dispose();
        RenderTarget = null;
        sound?.Object.Destroy();
    }

    private void Show(long number)
    {
        clip!.Film.Show((int)Math.Max(number, 0), RenderTarget!);
        frame.Value = number;
    }
}
