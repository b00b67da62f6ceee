/*
 * Runs the long-run tools briefly, with their log output dropped, so that they fit among ordinary
 * tests.
 */
using Ludaro.Rooms;
using Ludaro.Soak;
using Ludaro.Testing;

namespace Ludaro.Tools.Tests;

/// <summary>The short versions of long runs (`tools/soak`, `tools/rooms`).</summary>
public sealed class SoakTests
{
    [Fact]
    public void AKillDuringASaveLosesNothingThatWasSafe() => new SaveSoak(_ => { }).Run(20);

    [Fact]
    public void DamagedMessagesEndInAnErrorOrAValue() => new MessageSoak(_ => { }).Run(20_000);

    [Fact]
    public async Task WhoTreatsTheRoomServiceBadlyDisturbsNobodyElse()
    {
        using var service = new RoomServiceProcess();
        Assert.True(await new Fuzzer(service.Rooms, seed: 1, _ => { }).Run(3));
        // Checked after the fuzzer's run, so that the errors it caused in the service would show
        // here.
        Assert.Equal("", service.Errors);
    }
}
