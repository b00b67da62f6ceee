using System.Buffers;
using System.Threading.Channels;
using Microsoft.AspNetCore.Connections;

namespace Ludaro.Online.Service;

/// <summary>One connection that has logged in. All for it goes through one queue with one writer, and arrives in that order.</summary>
internal sealed class Member(ConnectionContext connection, Login login, Origin origin)
{
    /// <summary>Who is this far behind doesn't read any more. A long game must get through a slow line.</summary>
    private const int MostUnread = 4 * 1024 * 1024;

    private const int BytesPerFlush = 32 * 1024;

    /// <summary>Milliseconds. A living program speaks every three seconds.</summary>
    private const int LongestSilence = 4_500;

    private readonly Channel<byte[]> outgoing = Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });
    private readonly Backlog unread = new(MostUnread, origin.Unread);

    public Origin Origin => origin;

    public string Version => login.Version;

    public string Nickname => login.Nickname;

    public string UserId => login.UserId;

    /// <summary>Whether the id is this player's own, and nobody else's.</summary>
    public bool IsProven { get; } = ProvenId.Create(login.Secret) == login.UserId;

    public bool IsImpostorOf(Member other) => UserId == other.UserId && other.IsProven && !IsProven;

    /// <summary>Whether one player's device has made both connections.</summary>
    public bool IsSamePlayer(Member other) => Secret == other.Secret;

    /// <summary>Whether this connection of a player who comes back is lost: its program has made another, or has gone silent.</summary>
    public bool IsLost(Member back) => Run == back.Run || Environment.TickCount64 - LastHeard > LongestSilence;

    public Guid Secret => login.Secret;

    private Guid Run => login.Run;

    public Room? Room { get; set; }

    /// <summary>Its place in the order of arrivals in the room.</summary>
    public int Number { get; set; }

    /// <summary>Whether the room's master has let it in.</summary>
    public bool IsAdmitted { get; set; }

    /// <summary>Bytes that it has said before.</summary>
    public int Introduced { get; set; }

    /// <summary>Bytes that it may always say, whatever others from its address do.</summary>
    public Pace Words { get; } = new(perSecond: 2000, atOnce: 8000);

    public long LastHeard { get; set; } = Environment.TickCount64;

    public long LastSpokenTo { get; private set; }

    public void Send(INotice notice) => Send(Frames.Write(notice));

    public void Send(byte[] frame)
    {
        LastSpokenTo = Environment.TickCount64;
        unread.Add(frame.Length);
        if (!outgoing.Writer.TryWrite(frame))
            unread.Add(-frame.Length);
        else if (unread.IsTooLong)
            Abort("reads too slowly");
    }

    /// <summary>Ends the connection after what was sent.</summary>
    public void End() => outgoing.Writer.TryComplete();

    /// <summary>Ends the connection now.</summary>
    public void Abort(string reason)
    {
        End();
        connection.Abort(new ConnectionAbortedException(reason));
    }

    /// <summary>Brings out what is sent, until <see cref="End"/>.</summary>
    public async Task WriteOut()
    {
        var output = connection.Transport.Output;
        var written = 0;
        try
        {
            while (await outgoing.Reader.WaitToReadAsync())
            {
                while (written < BytesPerFlush && outgoing.Reader.TryRead(out var frame))
                {
                    output.Write(frame);
                    written += frame.Length;
                }
                var flushed = await output.FlushAsync();
                unread.Add(-written);
                written = 0;
                if (flushed.IsCompleted)
                    return;
            }
        }
        finally
        {
            End();
            while (outgoing.Reader.TryRead(out var frame))
                written += frame.Length;
            unread.Add(-written);
        }
    }
}
