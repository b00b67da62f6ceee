/*
 * Lets a handful of people act at random at one table after another, against a running room
 * service, and checks that they all end up in the same room. In each frame one Person acts: it
 * sends, deletes, leaves, loses its connection or comes back. After 400 frames everyone away is
 * called back until all describe the room alike. A Person's room and isComing say where it stands,
 * and Come and NoticeTheEnd change them in the background.
 */
using Ludaro.Engine;
using Multiplay;
using VelkCore;
using VelkCore.Repository;
using VelkMultiplay;
using ZaboCore;

namespace Ludaro.Multiplay.Tests;

/// <summary>People who come to a table, talk, leave, lose their connection and come back, as a seed decides.</summary>
public sealed class OnlineSimulationTests : OnlineTest
{
    /// <summary>More tables: ONLINE_TABLES=1000 dotnet test tests/Multiplay.Tests --filter OnlineSimulation</summary>
    private static readonly int Tables = int.Parse(Environment.GetEnvironmentVariable("ONLINE_TABLES") ?? "5");

    [Fact]
    public void EverybodyGetsBackToTheTableAndHoldsTheSameRoom()
    {
        var failures = new List<Exception>();
        // Failures are collected instead of ending the run, because some are expected; the end of
        // the test sorts them.
        Host.Loop.Failed = failures.Add;
        Static.Repository.Save(new RequireVersionCache("", DateTime.UtcNow));
        for (var seed = 0; seed < Tables; seed++)
        {
            // The seed names the table in a failure, and the same seed draws the same actions
            // again.
            var random = new Random(seed);
            var code = new RoomId($"T{seed}");
            Person[] people = [.. Enumerable.Range(0, random.Next(2, 7)).Select(number => new Person($"P{number}", code))];
            for (var frame = 0; frame < 400; frame++)
            {
                Do(() => people[random.Next(people.Length)].Act(random));
                Frames();
            }
            // Nobody may be missing or counted twice: a lost connection that still sits at the
            // table keeps Members above the number of people, and the check is repeated until it
            // is gone.
            Retry(
                () => Do(() =>
                {
                    foreach (var person in people)
                        person.ComeIfAway();
                    return people.All(person => person.IsThere && person.Members == people.Length)
                        && people.Select(person => person.Describe()).Distinct().Count() == 1;
                }),
                () => Describe(seed, people, failures));
            Do(() => people.ToList().ForEach(person => person.Leave()));
        }

        // A host that is itself still joining can't answer, nor one whose connection has just ended; the next one is asked then.
        string[] expected = ["!_synced.Value / RequestSyncStateMessage", "The client is not in a room."];
        Assert.All(failures, failure => Assert.Contains(failure.Message, expected));
    }

    private static string Describe(int seed, Person[] people, List<Exception> failures) =>
        $"Table {seed}:\n{string.Join<Person>("\n", people)}\n{string.Join("\n", failures.TakeLast(5))}";

    private sealed class Person(string name, RoomId code)
    {
        /// <summary>
        /// Null while away, also during the whole time of coming; isComing tells the two apart.
        /// </summary>
        private RoomConnection? room;
        private bool isComing;

        public bool IsThere => room != null && !isComing;

        /// <summary>
        /// Only valid while a room is held, which is why the test asks IsThere first.
        /// </summary>
        public int Members => room!.Members.CurrentValue.Length;

        public string Describe() => string.Join("; ", RoomSimulation.Describe(room!, reorders: false));

        public override string ToString() => $"{name} {(isComing ? "is coming" : room == null ? "is away" : Describe())}";

        public void Act(Random random)
        {
            // Drawn before the choice, even if unused, so each action takes the same count of
            // random numbers and the sequence depends on the seed alone.
            var (key, bytes) = (random.Next(10, 13), BitConverter.GetBytes(random.Next()));
            // Of 30 draws, one leaves, one loses the connection, eight store and two delete. With
            // 12 to 19 the host sets a property, while a guest falls through to the default, which
            // does nothing for somebody present. For one who is away both sides of that comparison
            // are null, so the case matches without effect, and only 20 to 29 bring the person
            // back.
            switch (random.Next(30))
            {
                case 0:
                    Leave();
                    break;
                case 1:
                    // The program has lost its connection, and the service doesn't know yet.
                    room = null;
                    break;
                case < 10:
                    room?.SendStoredMessage(new CommandCode((uint)key), Records.Write<IMessage>(new InGameMessage(bytes)));
                    break;
                case < 12:
                    room?.DeleteStoredMessage(new CommandCode((uint)key));
                    break;
                case < 20 when room?.Host.CurrentValue == room?.Id:
                    room?.SetRoomProperty(key, bytes);
                    break;
                default:
                    ComeIfAway();
                    break;
            }
        }

        /// <summary>
        /// Has no effect on somebody still coming, who will be at the table afterwards.
        /// </summary>
        public void Leave()
        {
            room?.Dispose();
            room = null;
        }

        public void ComeIfAway()
        {
            // Without the check of isComing one person could join twice at the same time.
            if (room == null && !isComing)
                Come().Detach();
        }

        /// <summary>Joins the table, or opens it again when nobody is left.</summary>
        private async Task Come()
        {
            isComing = true;
            // Shared by all people, so it is set right before Connect, with no await in between
            // where another could replace it.
            UserProfile.Mock = Profile(name);
            using var mode = (await OnlineMode.Connect("eu")).Value;
            var joined = await mode.JoinRoom(code, Profile(name), 1, true);
            if (joined.Exception is JoinRoomException { Reason: JoinRoomExceptionReason.NotExists })
            {
                var summary = SessionProperty.Create(GameTitle.Morvane, [Profile(name)], 1, 1, 8, true, false);
                joined = await mode.CreateRoom(GameTitle.Morvane, Profile(name), summary, RoomType.WithAnyone, true, 8, 1, true, code);
            }
            // After any other failure room stays null and isComing is reset, so the next
            // ComeIfAway tries again.
            Assert.IsNotType<SyncCancelException>(joined.Exception);
            (room, isComing) = (joined.IsSuccess ? (RoomConnection)joined.Value : null, false);
            if (room != null)
                NoticeTheEnd(room).Detach();
        }

        private async Task NoticeTheEnd(RoomConnection entered)
        {
            await foreach (var message in entered.ReceivedMessages)
            {
                // The end of an earlier connection may be heard only after the person has come
                // back, and must not clear the newer room.
                if (message is DisconnectedMessage && room == entered)
                    room = null;
            }
        }
    }
}
