using Ludaro.Soak;

namespace Ludaro.Tools.Tests;

/// <summary>The short versions of long runs (`tools/soak`).</summary>
public sealed class SoakTests
{
    [Fact]
    public void AKillDuringASaveLosesNothingThatWasSafe() => new SaveSoak(_ => { }).Run(20);

    [Fact]
    public void DamagedMessagesEndInAnErrorOrAValue() => new MessageSoak(_ => { }).Run(20_000);
}
