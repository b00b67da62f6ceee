namespace Ludaro.Engine;

/// <summary>
/// Adds up all that is playing. The sound device asks for samples on a thread of its own; without a device a test can read them,
/// or nobody does and the voices follow the clock of the loop.
/// </summary>
public sealed class SoundMixer
{
    public const int Rate = 48000;

    /// <summary>The mix is made in pieces of this many samples; a change of volume is spread over one, so that it makes no click.</summary>
    private const int Piece = 240;

    private const float Loudest = 0.98f;

    private readonly Lock access = new();
    private readonly List<Voice> voices = [];
    private readonly Dictionary<string, SoundGroup> groups = [];
    private readonly float[] buffer = new float[Piece * 2];
    private float[] ready = new float[Piece * 2];
    private float[] coming = new float[Piece * 2];
    private int readyAt = Piece * 2;
    private float comingLimit = 1;
    private float press = 1;

    public SoundMixer() => groups.Add("Master", new SoundGroup("Master", null));

    public SoundGroup Master => groups["Master"];

    /// <summary>True while a device reads; otherwise the loop's time moves the voices on.</summary>
    public bool HasDevice { get; set; }

    /// <summary>Told, on the device's thread, why a sound ended that could not be played on.</summary>
    public Action<Exception> Failed { get; set; } = _ => { };

    /// <summary>How many sounds are playing or pausing.</summary>
    public int VoiceCount
    {
        get
        {
            lock (access)
                return voices.Count;
        }
    }

    /// <summary>Their names.</summary>
    public string[] Voices
    {
        get
        {
            lock (access)
                return [.. voices.Select(voice => voice.Name)];
        }
    }

    /// <summary>The group of that name; a new one is put below the parent.</summary>
    public SoundGroup Group(string name, SoundGroup? parent = null)
    {
        if (!groups.TryGetValue(name, out var group))
            groups.Add(name, group = new SoundGroup(name, parent ?? Master));
        return group;
    }

    /// <summary>Fills the buffer with stereo samples.</summary>
    public void Read(Span<float> target)
    {
        lock (access)
        {
            while (target.Length > 0)
            {
                if (readyAt == ready.Length)
                    MixPiece();
                var count = Math.Min(target.Length, ready.Length - readyAt);
                ready.AsSpan(readyAt, count).CopyTo(target);
                readyAt += count;
                target = target[count..];
            }
        }
    }

    internal void Add(Voice voice)
    {
        lock (access)
            voices.Add(voice);
    }

    internal void Seek(Voice voice, double seconds)
    {
        lock (access)
            voice.Seek(seconds);
    }

    /// <summary>Lets time pass for the voices when no device does.</summary>
    internal void PassSilently(double seconds)
    {
        if (HasDevice || voices.Count == 0)
            return;
        lock (access)
        {
            foreach (var voice in voices)
                voice.Pass(seconds);
            voices.RemoveAll(static voice => voice.IsOver);
        }
    }

    /// <summary>
    /// Mixes one piece ahead. Where the sum would be too strong, everything is pressed down together, already on the way to that
    /// piece, and let up slowly: loud stays loud and nothing crackles.
    /// </summary>
    private void MixPiece()
    {
        (ready, coming) = (coming, ready);
        readyAt = 0;
        coming.AsSpan().Clear();
        foreach (var voice in voices)
        {
            try
            {
                voice.AddTo(coming, buffer);
            }
            catch (Exception cause)
            {
                // The device's thread can't pass a failure on: the sound ends, and the others are heard.
                voice.End();
                Failed(new InvalidDataException($"The sound '{voice.Name}' can't be played on: {cause.Message}", cause));
            }
        }
        voices.RemoveAll(static voice => voice.IsOver);

        var peak = 0f;
        foreach (var sample in coming)
            peak = MathF.Max(peak, MathF.Abs(sample));
        var limit = peak > Loudest ? Loudest / peak : 1;
        var next = MathF.Min(MathF.Min(limit, comingLimit), press + 0.01f);
        for (var i = 0; i < ready.Length; i++)
            ready[i] *= press + (next - press) * i / ready.Length;
        (press, comingLimit) = (next, limit);
    }
}

/// <summary>One sound that is playing.</summary>
internal sealed class Voice(SoundClip clip, SoundGroup group, bool loop)
{
    private ISampleReader? reader;
    private bool isMoved;
    private float gain = -1;
    private bool stopping;

    public string Name => clip.Name;

    public float Volume { get; set; } = 1;

    public bool Loop { get; set; } = loop;

    public bool IsPaused { get; set; }

    public bool IsOver { get; private set; }

    public double Time { get; private set; }

    public void Seek(double seconds) => (Time, isMoved) = (seconds, true);

    /// <summary>Ends it within a few milliseconds.</summary>
    public void Stop() => stopping = true;

    public void AddTo(Span<float> target, Span<float> buffer)
    {
        if (IsPaused && gain <= 0)
        {
            if (stopping)
                End();
            return;
        }
        reader ??= clip.Open();
        if (isMoved)
        {
            (isMoved, gain) = (false, 0);
            reader.Time = Time;
        }
        var filled = Fill(buffer);
        Time = reader.Time;
        var wanted = stopping || IsPaused ? 0 : Volume * group.Gain;
        var from = gain < 0 ? wanted : gain;
        for (var i = 0; i < filled; i++)
            target[i] += buffer[i] * (from + (wanted - from) * i / target.Length);
        gain = wanted;
        if (stopping || filled < buffer.Length)
            End();
    }

    public void Pass(double seconds)
    {
        if (!IsPaused)
            Time += seconds;
        if (stopping || (Time >= clip.Seconds && !Loop))
            End();
        else if (Time >= clip.Seconds)
            Time %= Math.Max(clip.Seconds, 0.001);
    }

    public void End()
    {
        IsOver = true;
        reader?.Dispose();
        reader = null;
    }

    private int Fill(Span<float> buffer)
    {
        var filled = 0;
        while (filled < buffer.Length)
        {
            var read = reader!.Read(buffer[filled..]);
            filled += read;
            if (read > 0)
                continue;
            if (!Loop || reader.Time == 0)
                break;
            reader.Time = 0;
        }
        return filled;
    }
}
