/*
 * Gives room tests one simulated network on the loop of the test program, with two kinds of
 * members on it. Open and Join make real connections; EnterByHand makes a member that sends raw
 * messages when told and records what it gets. Whatever the loop reports as failed goes to Dropped
 * instead of ending the test. A test first opens a room, or enters by hand as its host, and then
 * lets others join.
 */
using Ludaro.Engine;
using VelkCore;
using VelkMultiplay;
using VelkMultiplay.Implement;
using static VelkMultiplay.RoomConnection;

namespace Ludaro.Multiplay.Tests;

/// <summary>A room in which a test plays some of the members by hand.</summary>
public abstract class RoomTest : TestProgram
{
    /// <summary>
    /// No delay and a fixed seed keep the frame in which something arrives the same in each run,
    /// which tests of Received rely on.
    /// </summary>
    protected RoomTest()
    {
        Network = new SimulatedNetwork(Host.Loop, seed: 1) { LongestDelay = 0 };
        Host.Loop.Failed = Dropped.Add;
    }

    protected static IReadOnlyDictionary<int, byte[]> Nothing { get; } = new Dictionary<int, byte[]>();

    protected SimulatedNetwork Network { get; }

    /// <summary>Why messages were dropped.</summary>
    protected List<Exception> Dropped { get; } = [];

    /// <summary>
    /// The refusal is the host's answer to whoever asks to join; null lets them in.
    /// </summary>
    protected IRoomConnection Open(int? refusal = null) =>
        Await(() => ConnectHost(Network.Enter(), new Doorkeeper(refusal), Nothing, Nothing)).Value;

    /// <summary>
    /// Returns the task and not its result, so a test can also look at a join that is still open
    /// after three frames.
    /// </summary>
    protected Task<Result<IRoomConnection>> Join()
    {
        var joining = Do(() => ConnectGuest(Network.Enter(), new Doorkeeper(null), Nothing));
        Frames(3);
        return joining;
    }

    protected ByHand EnterByHand() => Do(() => new ByHand(Network.Enter()));

    /// <summary>What a stream has brought so far.</summary>
    protected List<T> Listen<T>(IAsyncEnumerable<T> stream)
    {
        // The caller gets this list at once, and it goes on filling while frames run.
        var heard = new List<T>();
        Do(() => Collect().Detach());
        return heard;

        async Task Collect()
        {
            await foreach (var message in stream)
                heard.Add(message);
        }
    }

    protected sealed class Doorkeeper(int? refusal) : IValidator
    {
        public int? Validate(ValidateState state) => refusal;

        public bool IsMissed(string? provenUser) => provenUser == "Missed";
    }

    /// <summary>A member that does only what the test says, but lets everybody in as the host.</summary>
    protected sealed class ByHand
    {
        /// <summary>
        /// Transport must be set before Listen starts, because Listen reads it before its first
        /// wait.
        /// </summary>
        public ByHand(SimulatedTransport transport)
        {
            Transport = transport;
            Listen().Detach();
        }

        public SimulatedTransport Transport { get; }

        public InRoomConnectionId Id => Transport.Id;

        /// <summary>What it was sent, and in which frame.</summary>
        public List<(int Frame, IInternalRoomMessage? Message)> Received { get; } = [];

        public void Tell(IRoomConnection member, params IInternalRoomMessage[] messages) => Tell(member.Id, messages);

        /// <summary>
        /// The loop variable has the type of the interface, so messages are written as
        /// IInternalRoomMessage, the type with which Listen reads them back.
        /// </summary>
        public void Tell(InRoomConnectionId member, params IInternalRoomMessage[] messages)
        {
            foreach (var message in messages)
                Transport.SendMessage([member], Records.Write(message));
        }

        public void TellAll(params IInternalRoomMessage[] messages)
        {
            foreach (var message in messages)
                Transport.SendMessageAll(Records.Write(message));
        }

        /// <summary>
        /// Arrivals are admitted without a question; records of other kinds are passed over.
        /// </summary>
        private async Task Listen()
        {
            await foreach (var record in Transport.ReceivedMessages)
            {
                if (record is ImplementInternalMessage message)
                    Received.Add((MainLoop.Current.Time.Frame, Records.Read<IInternalRoomMessage?>(message.Bytes)));
                else if (record is ImplementJoinMemberMessage arrival)
                    Transport.Admit(arrival.Id);
            }
        }
    }
}
