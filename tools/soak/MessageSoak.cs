/*
 * Reads damaged messages on one long-running task per processor while the calling thread watches
 * them. Run shares out the number of messages; each Worker makes its samples with a MessageMaker,
 * then damages one per round and gives it to the Reader of its type. The workers publish their
 * current attempt and their counts, which Run looks at about once a second. A fault ends the
 * worker's task with an exception, which Run throws on.
 */
using System.Diagnostics;
using Ludaro.RecordTool;
using MessagePack;
using VelkCore;

namespace Ludaro.Soak;

/// <summary>
/// Reads damaged messages of every type that can be saved or sent. Each must give an error of the serializer, or a value that can be
/// written again; soon, and with little memory.
/// </summary>
public sealed class MessageSoak(Action<string> say)
{
    /// <summary>
    /// Bytes that one attempt, reading and writing again, may allocate in total, whether or not
    /// they are freed meanwhile.
    /// </summary>
    private const int MostMemory = 1_000_000;
    private const int SamplesPerType = 50;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    public void Run(long messages)
    {
        var count = Environment.ProcessorCount;
        // Rounds up, so that no message is lost: 10 messages on 4 processors are 3 for each, 12 in
        // all. The seeds go from 1 to the number of processors, so another machine may try other
        // messages.
        Worker[] workers = [.. Enumerable.Range(1, count).Select(seed => new Worker(seed, (messages + count - 1) / count))];
        Task[] tasks = [.. workers.Select(worker => Task.Factory.StartNew(worker.Run, TaskCreationOptions.LongRunning))];
        // Wait gives false after a second without an end, so the body runs once a second.
        for (var seconds = 1; !Task.WhenAll(tasks).Wait(1000); seconds++)
        {
            // WhenAll waits for the other tasks even when one has failed. Waiting for the failed
            // one alone throws its exception now.
            tasks.FirstOrDefault(task => task.IsFaulted)?.Wait();
            // Current is null while a worker makes its samples and after its last message, so
            // neither counts as endless.
            if (workers.FirstOrDefault(worker => worker.Current is { } attempt && attempt.Since.Elapsed > Patience)?.Current is { } endless)
                throw new InvalidOperationException($"Does not end: {endless}");
            if (seconds % 10 == 0)
                Report();
        }
        Report();

        void Report()
        {
            var (read, refused) = (workers.Sum(worker => worker.Read), workers.Sum(worker => worker.Refused));
            var memory = workers.Max(worker => worker.Memory);
            say($"{read + refused} messages of {RecordTypes.All.Count} types: {read} read, {refused} refused, {memory} bytes at most");
        }
    }

    private sealed record Attempt(Type Type, byte[] Message)
    {
        public Stopwatch Since { get; } = Stopwatch.StartNew();

        public override string ToString() => $"{Type.Name} {Convert.ToHexString(Message)}";
    }

    private sealed class Worker(int seed, long messages)
    {
        public Attempt? Current { get; private set; }

        public long Read { get; private set; }

        public long Refused { get; private set; }

        public long Memory { get; private set; }

        public void Run()
        {
            var random = new Random(seed);
            var maker = new MessageMaker(random);
            (Type Type, Reader Reader, byte[][] Samples)[] types =
            [
                .. RecordTypes.All.Select(type =>
                    (type, Reader.Create(type), Enumerable.Range(0, SamplesPerType).Select(_ => maker.Make(type)).ToArray())),
            ];
            for (var left = messages; left > 0; left--)
            {
                var (type, reader, samples) = types[random.Next(types.Length)];
                Try(reader, new Attempt(type, maker.Damage(samples[random.Next(samples.Length)])));
            }
            Current = null;
        }

        private void Try(Reader reader, Attempt attempt)
        {
            Current = attempt;
            // Counts this thread alone, so what other workers allocate doesn't matter.
            var before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                reader.Read(attempt.Message);
                Read++;
            }
            catch (MessagePackSerializationException)
            {
                Refused++;
            }
            catch (Exception failure)
            {
                // Carries the type and the bytes in hexadecimal, so the message can be tried again
                // by itself.
                throw new InvalidOperationException($"Fails otherwise: {attempt}", failure);
            }
            Memory = Math.Max(Memory, GC.GetAllocatedBytesForCurrentThread() - before);
            if (Memory > MostMemory)
                throw new InvalidOperationException($"Takes {Memory} bytes: {attempt}");
        }
    }

    private abstract class Reader
    {
        /// <summary>
        /// The type is known only at run time, so reflection builds the reader once. Read is then a
        /// plain virtual call; called by reflection, its exceptions would come wrapped and miss the
        /// catch for refused messages.
        /// </summary>
        public static Reader Create(Type type) => (Reader)Activator.CreateInstance(typeof(Reader<>).MakeGenericType(type))!;

        public abstract void Read(byte[] message);
    }

    private sealed class Reader<T> : Reader
    {
        public override void Read(byte[] message) => Records.Write(Records.Read<T>(message));
    }
}
