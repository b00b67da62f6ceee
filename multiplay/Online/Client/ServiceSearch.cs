/*
 * Tries the servers one after another in random order until one answers the login. Ask connects,
 * secures the stream if the address wants it, sends the login and reads one notice. Any first
 * notice counts as an answer, even a refusal. When Find gives none, ServiceLine reports Cause and
 * Failures.
 */
using System.IO.Pipelines;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using Ludaro.Online;

namespace VelkMultiplay.Realtime;

/// <summary>Looks for a server that answers, and remembers why the others didn't.</summary>
internal sealed class ServiceSearch(Login login)
{
    /// <summary>
    /// Covers connecting, the handshake and the answer together, for each server anew: three silent
    /// servers take about twelve seconds.
    /// </summary>
    private static readonly TimeSpan TimeToAnswer = TimeSpan.FromSeconds(4);

    private readonly List<string> failures = [];

    /// <summary>
    /// One failed TLS authentication sets Untrusted, and later servers that merely stay silent
    /// don't set it back.
    /// </summary>
    public DisconnectCause Cause { get; private set; } = DisconnectCause.Unreachable;

    /// <summary>What was wrong with each server, in words for a log.</summary>
    public string Failures => string.Join("; ", failures);

    /// <summary>None when there is no such server, or nobody waits for it any more.</summary>
    public async Task<Found?> Find(IReadOnlyList<Uri> servers, CancellationToken givenUp)
    {
        // A copy, so that shuffling leaves the caller's list alone.
        var order = servers.ToArray();
        Random.Shared.Shuffle(order);
        foreach (var server in order)
        {
            // Ends with the time limit or with givenUp. After givenUp the remaining servers fail
            // too, and the result is none.
            using var patience = CancellationTokenSource.CreateLinkedTokenSource(givenUp);
            patience.CancelAfter(TimeToAnswer);
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            try
            {
                // The await keeps failures inside this try and patience alive until Ask is done.
                // On success the socket stays open and belongs to the caller.
                return await Ask(server, socket, patience.Token);
            }
            catch (Exception failure)
            {
                // The next server may be better.
                socket.Dispose();
                if (failure is AuthenticationException)
                    Cause = DisconnectCause.Untrusted;
                var reason = failure switch
                {
                    OperationCanceledException => "no answer",
                    InvalidDataException => "What answers there is no room service. Perhaps the port is wrong.",
                    _ => failure.Message,
                };
                failures.Add($"{server.OriginalString}: {reason}");
            }
        }
        return null;
    }

    private async Task<Found> Ask(Uri server, Socket socket, CancellationToken patience)
    {
        await socket.ConnectAsync(server.Host, server.Port, patience);
        var place = (IPEndPoint?)socket.RemoteEndPoint;
        Stream stream = new NetworkStream(socket);
        if (server.Scheme == "tls")
        {
            var secure = new SslStream(stream);
            await secure.AuthenticateAsClientAsync(new SslClientAuthenticationOptions { TargetHost = server.Host }, patience);
            stream = secure;
        }
        await stream.WriteAsync(Frames.Write<IRequest>(login), patience);
        // It may already have buffered bytes beyond the answer, so whoever reads on must use this
        // same reader.
        var reader = PipeReader.Create(stream);
        return (await Frames.Read<INotice>(reader, patience)).Message is { } answer
            ? new Found(socket, place, stream, reader, answer)
            : throw new IOException("It ended the connection without a word. Perhaps it must be tls:// and not tcp://.");
    }

    /// <param name="Answer">What it said to the login.</param>
    public sealed record Found(Socket Socket, IPEndPoint? Service, Stream Stream, PipeReader Reader, INotice Answer);
}
