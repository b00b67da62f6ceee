/*
 * Checks that two service processes work as one through a shared redis-server, and that tables
 * outlive trouble with it. The constructor starts the register and waits until it is ready; only
 * then does Players start both services, which are told its port. Players is itself an OnlineTest,
 * with Service from the base and a second process beside it, and Use decides which of them later
 * connections go to. At the end the services stop before the register does.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Ludaro.Online;
using Multiplay;
using VelkCore;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>Two processes of the service that share a register, which is a process too.</summary>
public sealed class RegisterTests : IDisposable
{
    private readonly Process register;
    private readonly Players players;

    public RegisterTests()
    {
        var port = FreePort();
        register = Process.Start(new ProcessStartInfo(
            "redis-server", ["--port", $"{port}", "--bind", "127.0.0.1", "--save", ""]) { RedirectStandardOutput = true })!;
        // Reads the output until the register says that it accepts connections. If the output
        // ends, ReadLine gives null, the comparison is no longer true and the loop ends instead of
        // turning forever.
        while (register.StandardOutput.ReadLine()?.Contains("Ready to accept") == false)
        {
        }
        players = new Players(port);
    }

    [Fact]
    public void TheProcessesShareTheRooms() => players.MeetAndMissEachOther();

    [Fact]
    public void ARegisterThatHangsEndsNoTable()
    {
        // 55 hosts leaving 200 ms apart take 11 seconds, which is longer than the ten after which
        // the service gives up its connection.
        var hosts = players.OpenTables(55);
        using (RoomServiceProcess.Pause(register))
        {
            // After ten seconds the service gives up its connection, and whatever waits there.
            foreach (var host in hosts)
            {
                host.Dispose();
                Thread.Sleep(200);
            }
        }
        // This opens R0 again, the code of the first host that left during the pause. It succeeds
        // only if the service works with the register again and the old room is gone.
        Assert.Single(players.OpenTables(1)).Dispose();
    }

    public void Dispose()
    {
        players.Dispose();
        register.Kill();
        register.Dispose();
    }

    /// <summary>
    /// Port 0 lets the system choose a free one. The listener is closed on return, so that the
    /// process which gets the number can listen there.
    /// </summary>
    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    /// <summary>
    /// Settings runs once for each process: both get the same register but a port of their own.
    /// </summary>
    private sealed class Players(int register) : OnlineTest(Settings(register))
    {
        /// <summary>
        /// A field initializer runs before the base constructor, so this process is started before
        /// Service.
        /// </summary>
        private readonly RoomServiceProcess other = new(Settings(register));

        public void MeetAndMissEachOther()
        {
            var mira = Open("Mira", RoomType.WithAnyone);
            mira.UpdatePublicVisibleState(true);
            Use(other);
            // Mira's table is at Service and Toni asks at the other process, which may hear of the
            // room a little later.
            var toni = JoinWhenKnown("Toni", mira.RoomId);
            Assert.Equal(["Mira", "Toni"], Names(toni));
            Assert.NotNull(TryOpen("Lea", code: mira.RoomId).Exception);

            // The right code with the wrong program is told apart at whatever process.
            using var old = Await(() => BareMember.LogIn(Service.Rooms, BareMember.CreateLogin(Guid.NewGuid()) with { Version = "8.1" }));
            Await(() => old.Send(new CreateRoom("OLD123", 4, false, true, [], [])));
            // The room OLD123 is at Service, while Use(other) still holds: the other process has
            // to know the version of a room that it doesn't have.
            Retry(() => TryJoin("Lea", new RoomId("OLD123")).Exception is JoinRoomException { Reason: JoinRoomExceptionReason.VersionMismatch });

            var mode = Connect("Lea");
            Retry(() => Await(mode.GetRoomList).Value is [{ CurrentPlayer: 2 }]);

            // The register forgets everything: rooms are written again, but a code that was given anew meanwhile is the new room's.
            var secret = Open("Secret", code: new RoomId("ABC123"));
            // Secret stays at the other process and Taken is opened at Service. Both are needed
            // later: one survives the death of Service, the other loses its code.
            Use(Service);
            var taken = Open("Taken", code: new RoomId("KQA407"));
            using (Service.Pause())
            {
                // Service is paused, so it can't write its rooms again yet. In that gap Mira's
                // code is unknown, and Taker can get the code that Taken still believes to have.
                Redis("FLUSHALL");
                Use(other);
                Assert.Equal(JoinRoomExceptionReason.NotExists, Assert.IsType<JoinRoomException>(TryJoin("Lea", mira.RoomId).Exception).Reason);
                Open("Taker", code: taken.RoomId);
            }
            // Once Service goes on, it finds the code given to another room and ends its own
            // table. Mira's room, whose code nobody took, is written again and can be joined.
            Until(() => taken.Disconnected.CurrentValue);
            Assert.Equal(["Mira", "Toni", "Nora"], Names(JoinWhenKnown("Nora", mira.RoomId)));

            // The register starts again with data from when the tables here were at the other process.
            using (other.Pause())
            {
                Use(Service);
                // Puts the entry of Service in the place of the other's, as if the other process
                // had these tables. That one is paused and can't correct it.
                Redis($"COPY {Entry(Service)} {Entry(other)} REPLACE");
                Redis("CLIENT KILL TYPE normal");
                // The command above cuts the connections of the services to the register. This
                // leaves Service time to connect again before Lea joins.
                Thread.Sleep(3000);
                Assert.Equal(["Mira", "Toni", "Nora", "Lea"], Names(Join("Lea", mira.RoomId)));
                Use(other);
            }

            // One process dies; what the other has goes on.
            Service.Kill();
            // Toni came in by way of the other process, but the table itself was at Service, so
            // that connection ends too.
            Until(() => mira.Disconnected.CurrentValue && toni.Disconnected.CurrentValue);
            Assert.Equal(["Secret", "Mira"], Names(Join("Mira", secret.RoomId)));
            Assert.True(TryOpen("Toni").IsSuccess);
        }

        /// <summary>
        /// Opens all tables at once, with the codes R0, R1 and so on. Each host has received
        /// Entered when this returns, and the caller has to dispose of them.
        /// </summary>
        public BareMember[] OpenTables(int many) => Await(() => Task.WhenAll(Enumerable.Range(0, many).Select(async number =>
        {
            var host = await BareMember.LogIn(Service.Rooms, Guid.NewGuid());
            await host.Send(new CreateRoom($"R{number}", 4, false, true, [], []));
            await host.Receive<Entered>();
            return host;
        })));

        public override void Dispose()
        {
            base.Dispose();
            other.Dispose();
        }

        private static string[] Settings(int register) => ["--Redis", $"127.0.0.1:{register}", "--Port", $"{FreePort()}"];

        private static string Entry(RoomServiceProcess process) => $"ludaro:rooms:{process.Rooms.OriginalString}";

        private Connection JoinWhenKnown(string name, RoomId code)
        {
            Result<IRoomConnection> joined = null!;
            Retry(() => (joined = TryJoin(name, code)).IsSuccess);
            return Do(() => new Connection(joined.Value, 0));
        }

        private void Redis(string command)
        {
            // The command is split at every space, so no argument may contain one. Waiting for the
            // tool makes sure that the register has done it before the test goes on.
            using var tool = Process.Start("redis-cli", ["-p", $"{register}", .. command.Split(' ')]);
            tool.WaitForExit();
        }
    }
}
