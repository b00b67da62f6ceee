using NVorbis;

namespace Ludaro.Engine;

/// <summary>A sound from an Ogg Vorbis file: short ones are unpacked at once, music is read while it plays.</summary>
public sealed class SoundClip
{
    private readonly Func<ISampleReader> open;

    private SoundClip(string name, double seconds, Func<ISampleReader> open) => (Name, Seconds, this.open) = (name, seconds, open);

    public string Name { get; }

    public double Seconds { get; }

    public static SoundClip Decode(string name, byte[] file, bool streamed)
    {
        using var reader = new VorbisReader(new MemoryStream(file, writable: false));
        var seconds = reader.TotalTime.TotalSeconds;
        if (streamed)
            return new SoundClip(name, seconds, () => new StreamReader(file));
        var raw = new float[reader.TotalSamples * reader.Channels];
        var length = 0;
        while (length < raw.Length && reader.ReadSamples(raw, length, raw.Length - length) is > 0 and var read)
            length += read;
        return FromSamples(name, ToStereo(raw.AsSpan(0, length), reader.Channels, reader.SampleRate));
    }

    /// <summary>A clip made of stereo samples at the mixer's rate.</summary>
    public static SoundClip FromSamples(string name, float[] stereo) =>
        new(name, stereo.Length / 2.0 / SoundMixer.Rate, () => new MemoryReader(stereo));

    internal static SoundClip FromReader(string name, double seconds, Func<ISampleReader> open) => new(name, seconds, open);

    internal ISampleReader Open() => open();

    private static float[] ToStereo(ReadOnlySpan<float> raw, int channels, int rate)
    {
        var frames = (int)((long)raw.Length / channels * SoundMixer.Rate / rate);
        var stereo = new float[frames * 2];
        for (var i = 0; i < frames; i++)
        {
            var at = (double)i * rate / SoundMixer.Rate;
            var from = Math.Min((int)at, raw.Length / channels - 1);
            var to = Math.Min(from + 1, raw.Length / channels - 1);
            var part = (float)(at - from);
            for (var side = 0; side < 2; side++)
            {
                var channel = Math.Min(side, channels - 1);
                stereo[i * 2 + side] = raw[from * channels + channel] * (1 - part) + raw[to * channels + channel] * part;
            }
        }
        return stereo;
    }

    private sealed class MemoryReader(float[] samples) : ISampleReader
    {
        private int at;

        public double Time
        {
            get => at / 2.0 / SoundMixer.Rate;
            set => at = Math.Clamp((int)(value * SoundMixer.Rate) * 2, 0, samples.Length);
        }

        public int Read(Span<float> target)
        {
            var count = Math.Min(target.Length, samples.Length - at);
            samples.AsSpan(at, count).CopyTo(target);
            at += count;
            return count;
        }

        public void Dispose()
        {
        }
    }

    private sealed class StreamReader(byte[] file) : ISampleReader
    {
        private readonly VorbisReader reader = new(new MemoryStream(file, writable: false));
        private float[] raw = [];

        public double Time
        {
            get => reader.TimePosition.TotalSeconds;
            set => reader.SeekTo((long)(Math.Clamp(value, 0, reader.TotalTime.TotalSeconds) * reader.SampleRate));
        }

        public int Read(Span<float> target)
        {
            if (reader is { Channels: 2, SampleRate: SoundMixer.Rate })
                return reader.ReadSamples(target);
            var wanted = (int)((long)target.Length / 2 * reader.SampleRate / SoundMixer.Rate) * reader.Channels;
            if (raw.Length < wanted)
                raw = new float[wanted];
            var read = reader.ReadSamples(raw, 0, wanted);
            if (read <= 0)
                return 0;
            var stereo = ToStereo(raw.AsSpan(0, read), reader.Channels, reader.SampleRate);
            var count = Math.Min(stereo.Length, target.Length);
            stereo.AsSpan(0, count).CopyTo(target);
            return count;
        }

        public void Dispose() => reader.Dispose();
    }
}

/// <summary>Gives stereo samples at the mixer's rate, one after the other; none at the end.</summary>
internal interface ISampleReader : IDisposable
{
    double Time { get; set; }

    int Read(Span<float> target);
}
