using System.Threading.Channels;

namespace VelkMultiplay.Ble;

/// <summary>A guest as the host sees it: one link with a queue of its own.</summary>
internal sealed class GuestMember2(InRoomConnectionId id, string address, int mtuSize) : DisposableDisposer
{
    public InRoomConnectionId Id => id;

    public string Address => address;

    /// <summary>What one write to it may carry.</summary>
    public int MtuSize => mtuSize;

    /// <summary>Records of <see cref="MessageFromHost"/> that it is to get, one after the other.</summary>
    public Channel<byte[]> WriteQueue { get; } = Channel.CreateUnbounded<byte[]>(new UnboundedChannelOptions { SingleReader = true });

    /// <summary>Until the room has let it in, it hears nothing of what the others say, and reaches only the host.</summary>
    public bool IsAdmitted { get; set; }

    /// <summary>How often it has spoken before it was let in.</summary>
    public int Requests { get; set; }

    /// <summary>The write under way.</summary>
    public TaskCompletionSource? WriteCompletionSource { get; set; }

    public SegmentBuffer SegmentedMessage { get; } = new();

    public Heartbeat HeartbeatStream { get; } = new();

    public override void Dispose()
    {
        base.Dispose();
        WriteCompletionSource?.TrySetCanceled();
        WriteQueue.Writer.TryComplete();
    }
}
