using Ludaro.Soak;

namespace Ludaro.Tools.Tests;

/// <summary>The short versions of long runs (`tools/soak`).</summary>
public sealed class SoakTests
{
    [Fact]
    public void A_kill_during_a_save_loses_nothing_that_was_safe() => new SaveSoak(_ => { }).Run(20);

    [Fact]
    public void Damaged_messages_end_in_an_error_or_a_value() => new MessageSoak(_ => { }).Run(20_000);
}
