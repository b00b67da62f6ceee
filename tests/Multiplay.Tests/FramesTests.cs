/*
 * Checks that a frame read from a pipe reports its own size, not that of everything waiting behind
 * it.
 */
using System.IO.Pipelines;
using Ludaro.Online;

namespace Ludaro.Multiplay.Tests;

public sealed class FramesTests
{
    /// <summary>Whoever says much at once would be held back for minutes.</summary>
    [Fact]
    public async Task EachOfManyMessagesThatWaitTogetherHasItsOwnSize()
    {
        // A threshold of 0 turns off back pressure; otherwise the writes would wait for a reader
        // that starts later.
        var pipe = new Pipe(new PipeOptions(pauseWriterThreshold: 0));
        var message = new byte[26_000];
        for (var sent = 0; sent < 10; sent++)
            await pipe.Writer.WriteAsync(Frames.Write(message));
        for (var read = 0; read < 10; read++)
            Assert.InRange((await Frames.Read<byte[]>(pipe.Reader)).Size, message.Length, message.Length + 10);
    }
}
