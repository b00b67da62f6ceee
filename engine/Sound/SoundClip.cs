/*
 * Turns Ogg Vorbis files or ready samples into clips that can be played many times at once. A clip
 * holds no playing position, only a function that makes a reader; each call of Open gives a new
 * one with its own place, which the caller disposes. MemoryReader takes samples from an array
 * shared by the clip's readers, while StreamReader decodes from a shared VorbisFile as it goes.
 * Both hand out left and right in turn at SoundMixer.Rate, with ToStereo converting where the file
 * differs.
 */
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
        if (streamed)
        {
            var music = new VorbisFile(file);
            return new SoundClip(name, (double)music.Length / music.Rate, () => new StreamReader(music));
        }
        using var reader = new VorbisReader(new MemoryStream(file, writable: false));
        // TotalSamples counts one channel, so the array needs that many for each.
        var raw = new float[reader.TotalSamples * reader.Channels];
        var length = 0;
        // One call may give fewer samples than asked for. The loop ends when the array is full or
        // nothing more comes, and only the part that was read is used.
        while (length < raw.Length && reader.ReadSamples(raw, length, raw.Length - length) is > 0 and var read)
            length += read;
        var isMono = reader.Channels == 1;
        var packed = Pack(ToStereo(raw.AsSpan(0, length), reader.Channels, reader.SampleRate), isMono);
        // Each packed mono sample serves two places in the stereo order: places 6 and 7 both read
        // packed[3].
        var sides = isMono ? 2 : 1;
        return new SoundClip(
            name, reader.TotalTime.TotalSeconds,
            () => new MemoryReader(packed.Length * sides, i => packed[i / sides] / (float)short.MaxValue));
    }

    /// <summary>A clip made of stereo samples at the mixer's rate.</summary>
    public static SoundClip FromSamples(string name, float[] stereo) =>
        new(name, stereo.Length / 2.0 / SoundMixer.Rate, () => new MemoryReader(stereo.Length, i => stereo[i]));

    internal static SoundClip FromReader(string name, double seconds, Func<ISampleReader> open) => new(name, seconds, open);

    internal ISampleReader Open() => open();

    private static float[] ToStereo(ReadOnlySpan<float> raw, int channels, int rate)
    {
        // Counted in long, as the product with the rate would soon overflow an int. 44100 frames
        // at 44100 Hz become 48000.
        var frames = (int)((long)raw.Length / channels * SoundMixer.Rate / rate);
        var stereo = new float[frames * 2];
        for (var i = 0; i < frames; i++)
        {
            // The place in the source, mostly between two frames that are then blended. At 24000
            // Hz, frame 3 lies at 1.5: half of frame 1 and half of frame 2.
            var at = (double)i * rate / SoundMixer.Rate;
            // Held at the last frame, so that the end reads nothing past the array.
            var from = Math.Min((int)at, raw.Length / channels - 1);
            var to = Math.Min(from + 1, raw.Length / channels - 1);
            var part = (float)(at - from);
            for (var side = 0; side < 2; side++)
            {
                // Mono gives its one channel to both sides; of more than two channels, the first
                // two are used.
                var channel = Math.Min(side, channels - 1);
                stereo[i * 2 + side] = raw[from * channels + channel] * (1 - part) + raw[to * channels + channel] * part;
            }
        }
        return stereo;
    }

    /// <summary>Many sounds are kept: these take a quarter or half of the memory.</summary>
    private static short[] Pack(float[] stereo, bool isMono)
    {
        // ToStereo made both sides of a mono sound alike, so the left one of each pair is enough.
        var packed = new short[isMono ? stereo.Length / 2 : stereo.Length];
        // Decoded samples can go beyond 1, which would not fit into a short; the clamp keeps them
        // within 32767 either way.
        for (var i = 0; i < packed.Length; i++)
            packed[i] = (short)MathF.Round(Math.Clamp(stereo[isMono ? i * 2 : i], -1, 1) * short.MaxValue);
        return packed;
    }

    /// <param name="length">Of both sides together.</param>
    /// <param name="sample">Left and right in turn.</param>
    private sealed class MemoryReader(int length, Func<int, float> sample) : ISampleReader
    {
        /// <summary>
        /// Counts single samples, two for each frame.
        /// </summary>
        private int at;

        public double Time
        {
            get => at / 2.0 / SoundMixer.Rate;
            // Cut to whole frames before doubling, so the place stays even and left and right
            // don't change sides: 0.5 seconds gives 24000 * 2 = 48000. A time past the end leaves
            // nothing to read.
            set => at = Math.Clamp((int)(value * SoundMixer.Rate) * 2, 0, length);
        }

        public int Read(Span<float> target)
        {
            var count = Math.Min(target.Length, length - at);
            for (var i = 0; i < count; i++)
                target[i] = sample(at + i);
            at += count;
            return count;
        }

        public void Dispose()
        {
        }
    }

    private sealed class StreamReader(VorbisFile file) : ISampleReader
    {
        private VorbisReader reader = file.Open(0);
        private float[] raw = [];
        /// <summary>
        /// Counts frames at the file's own rate, unlike the place in MemoryReader.
        /// </summary>
        private long at;

        public double Time
        {
            get => (double)at / file.Rate;
            set
            {
                at = Math.Clamp((long)(value * file.Rate), 0, file.Length);
                reader.Dispose();
                // Opened anew at the wanted frame, because VorbisFile finds the place and its
                // readers only go forwards.
                reader = file.Open(at);
            }
        }

        public int Read(Span<float> target)
        {
            var wanted = (int)Math.Min((long)target.Length / 2 * file.Rate / SoundMixer.Rate, file.Length - at) * file.Channels;
            // Stereo at the mixer's rate is decoded straight into the target; anything else goes
            // through raw and ToStereo.
            var isPlain = file is { Channels: 2, Rate: SoundMixer.Rate };
            if (!isPlain && raw.Length < wanted)
                raw = new float[wanted];
            var read = wanted == 0 ? 0 : reader.ReadSamples(isPlain ? target[..wanted] : raw.AsSpan(0, wanted));
            if (read <= 0)
                return 0;
            // ReadSamples counts the samples of all channels together, but the place counts
            // frames.
            at += read / file.Channels;
            if (isPlain)
                return read;
            var stereo = ToStereo(raw.AsSpan(0, read), file.Channels, file.Rate);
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
