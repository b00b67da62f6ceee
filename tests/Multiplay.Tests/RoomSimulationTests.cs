/*
 * Runs one simulation per seed and holds each member still present against the first of them, then
 * against what that member itself heard. A difference in the rooms is reported with its seed,
 * which plays the same run again.
 */
using VelkMultiplay;

namespace Ludaro.Multiplay.Tests;

public sealed class RoomSimulationTests
{
    /// <summary>More runs: ROOM_SEEDS=100000 dotnet test tests/Multiplay.Tests</summary>
    private static readonly int Seeds = int.Parse(Environment.GetEnvironmentVariable("ROOM_SEEDS") ?? "300");

    /// <summary>Asked by somebody too early, and answered to somebody who is gone.</summary>
    private static readonly string[] ExpectedFailures = ["!_synced.Value / RequestSyncStateMessage", "The member is not in a room."];

    [Fact]
    public void AllMembersHoldTheSameRoomAndHeardEveryStoredMessageOnce()
    {
        for (var seed = 0; seed < Seeds; seed++)
        {
            using var simulation = new RoomSimulation(seed, frames: 400);
            var present = simulation.Present;
            foreach (var member in present)
            {
                var (expected, found) = (simulation.Describe(present[0]), simulation.Describe(member));
                Assert.True(expected.SequenceEqual(found),
                    $"Seed {seed}: {string.Join(", ", expected.Except(found))} <> {string.Join(", ", found.Except(expected))}");
                // Both sequences must agree in order and number, so a message that was missed,
                // heard twice or heard out of turn fails here.
                Assert.Equal(member.Room!.State.Stored.Select(stored => stored.Bytes!).Where(RoomSimulation.IsLasting), member.Heard);
            }
            // Rubbish can fail in many ways, so the reasons are compared only in runs without it.
            if (!simulation.IsDamaged)
                Assert.All(simulation.Failures, failure => Assert.Contains(failure.Message, ExpectedFailures));
        }
    }
}
