using System.Buffers.Binary;
using NVorbis;

namespace Ludaro.Engine;

/// <summary>
/// An Ogg Vorbis file that can be read from any sample on. The decoder's own way to a place fails in some files and never ends in
/// others, so the pages are looked up here, and it only ever reads forwards.
/// </summary>
internal sealed class VorbisFile
{
    private const int PageHeader = 27;
    private const int BlockSizes = 56;

    private readonly byte[] file;
    private readonly List<Page> pages = [];
    private readonly int firstBlock;

    /// <summary>Opening takes longer than the sound device waits, so the next one who wants the beginning finds it ready.</summary>
    private Task<VorbisReader> beginning;

    public VorbisFile(byte[] file)
    {
        this.file = file;
        var reader = Read(file);
        beginning = Task.FromResult(reader);
        (Channels, Rate, Length) = (reader.Channels, reader.SampleRate, reader.TotalSamples);
        firstBlock = (1 << (file[BlockSizes] >> 4)) / 2;
        var start = 0L;
        for (var at = 0; at + PageHeader < file.Length;)
        {
            var page = file.AsSpan(at);
            var size = PageHeader + page[26];

            // A whole first block that is long, between two long ones: the decoder gives no sound for it, and it is known for how much.
            var canBegin = (page[5] & 1) == 0 && (page[size] & 15) == 14;
            pages.Add(new Page(at, start, canBegin));
            start = Math.Max(start, BinaryPrimitives.ReadInt64LittleEndian(page[6..]));
            foreach (var part in page[PageHeader..size])
                size += part;
            at += size;
        }
    }

    public int Channels { get; }

    public int Rate { get; }

    /// <summary>In samples of each channel.</summary>
    public long Length { get; }

    /// <summary>A reader whose next sample is this one.</summary>
    public VorbisReader Open(long sample)
    {
        // Only the last page that begins at sample 0 has sound: those before it tell how to decode.
        var first = pages.FindLastIndex(page => page.Start == 0);
        var from = pages.FindLastIndex(page => page.CanBegin && page.Start + firstBlock <= sample);
        if (from <= first)
        {
            var ready = beginning;
            beginning = Task.Run(() => Read(file));
            return Skip(ready.Result, sample);
        }
        byte[] rest = [.. file.AsSpan(0, pages[first].Offset), .. file.AsSpan(pages[from].Offset)];
        return Skip(Read(rest), sample - pages[from].Start - firstBlock);
    }

    private static VorbisReader Read(byte[] file) => new(new MemoryStream(file, writable: false));

    private static VorbisReader Skip(VorbisReader reader, long samples)
    {
        var buffer = new float[4096 * reader.Channels];
        for (var (left, read) = (samples * reader.Channels, 1); left > 0 && read > 0; left -= read)
            read = reader.ReadSamples(buffer, 0, (int)Math.Min(buffer.Length, left));
        return reader;
    }

    /// <summary>The start is the number of samples in all pages before.</summary>
    private readonly record struct Page(int Offset, long Start, bool CanBegin);
}
