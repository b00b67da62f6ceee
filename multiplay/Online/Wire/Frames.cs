/*
 * Packs messages into frames and takes them out of a pipe again. Write serializes behind an empty
 * header and fills in the length afterwards. Read collects bytes until TryTake can cut out a whole
 * frame, which Parse then turns into an object. Damaged input of any kind ends as
 * InvalidDataException, by which callers tell it from a broken connection.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.IO.Pipelines;
using MessagePack;

namespace Ludaro.Online;

/// <summary>Messages on a stream: the length in four bytes, the highest first, then that many bytes of MessagePack.</summary>
public static class Frames
{
    /// <summary>More than any message of a room needs.</summary>
    public const int LongestMessage = 256 * 1024;

    private const int HeaderSize = sizeof(int);

    /// <summary>
    /// One for each thread, so Write needs no lock. Write creates it, because an initializer would
    /// run for the first thread only.
    /// </summary>
    [ThreadStatic]
    private static ArrayBufferWriter<byte>? writer;

    private static readonly MessagePackSerializerOptions Options =
        MessagePackSerializerOptions.Standard.WithSecurity(MessagePackSecurity.UntrustedData.WithMaximumObjectGraphDepth(16));

    public static byte[] Write<T>(T message)
    {
        var buffer = writer ??= new ArrayBufferWriter<byte>(256);
        buffer.ResetWrittenCount();
        // Leaves room for the length, which is known only after serializing. Ten bytes of content
        // give a frame of 14 with 10 in its header.
        buffer.GetSpan(HeaderSize);
        buffer.Advance(HeaderSize);
        MessagePackSerializer.Serialize(buffer, message, Options);
        // A copy, since the next Write on this thread reuses the buffer.
        var frame = buffer.WrittenSpan.ToArray();
        BinaryPrimitives.WriteInt32BigEndian(frame, frame.Length - HeaderSize);
        return frame;
    }

    /// <summary>The next message; none when the stream ends between two, or when nobody waits for more.</summary>
    /// <exception cref="InvalidDataException">The stream holds something else.</exception>
    public static async ValueTask<(T? Message, int Size)> Read<T>(
        PipeReader reader, CancellationToken token = default, int longest = LongestMessage)
        where T : class
    {
        while (true)
        {
            var read = await reader.ReadAsync(token);
            // Set by CancelPendingRead; a cancelled token throws from ReadAsync instead.
            if (read.IsCanceled)
                return default;
            var bytes = read.Buffer;
            if (TryTake(ref bytes, longest, out var content))
            {
                // Then the pipe takes its memory back.
                var (message, size) = (Parse<T>(content), (int)content.Length);
                // Consumes this message only. Bytes of the next one stay in the pipe, and the next
                // call gets them without waiting.
                reader.AdvanceTo(bytes.Start);
                return (message, size);
            }
            // Checked after TryTake, so that a last message that arrives together with the end is
            // still returned.
            if (read.IsCompleted)
                return bytes.IsEmpty ? default : throw new InvalidDataException("The stream ends within a message.");
            // Nothing is consumed but all is marked as seen, so ReadAsync waits for more bytes
            // instead of returning the same ones.
            reader.AdvanceTo(bytes.Start, bytes.End);
        }
    }

    private static bool TryTake(ref ReadOnlySequence<byte> bytes, int longest, out ReadOnlySequence<byte> content)
    {
        content = default;
        if (bytes.Length < HeaderSize)
            return false;
        Span<byte> header = stackalloc byte[HeaderSize];
        bytes.Slice(0, HeaderSize).CopyTo(header);
        var length = BinaryPrimitives.ReadInt32BigEndian(header);
        // Refused as soon as the header is there, before anything of that length is buffered.
        if (length <= 0 || length > longest)
            throw new InvalidDataException($"A message of {length} bytes.");
        // With a length of 10 and 13 bytes so far it waits, and leaves bytes untouched.
        if (bytes.Length < HeaderSize + length)
            return false;
        content = bytes.Slice(HeaderSize, length);
        bytes = bytes.Slice(content.End);
        return true;
    }

    private static T Parse<T>(ReadOnlySequence<byte> content)
    {
        try
        {
            return MessagePackSerializer.Deserialize<T?>(content, Options) ?? throw new InvalidDataException("A message without content.");
        }
        catch (MessagePackSerializationException damage)
        {
            throw new InvalidDataException("A message can't be read.", damage);
        }
    }
}
