/*
 * Tests that handles which disable inputs and handles which reduce that count work together, with
 * the model operable while the count is zero or below.
 */
using R3;

namespace Ludaro.Ui.Tests;

public sealed class ModelTests
{
    [Fact]
    public void HandlesStackAndCountOnce()
    {
        var model = new TestModel();
        List<bool> states = [];
        model.IsOperable().Subscribe(states.Add);
        var outer = model.DisableInputs();
        var inner = model.ReduceDisableInputs();
        Assert.True(model.IsOperable().CurrentValue);
        using (model.Processing())
            Assert.False(model.IsOperable().CurrentValue);
        outer.Dispose();
        // A second Dispose must change nothing: the count goes from 0 to -1, not to -2.
        outer.Dispose();
        Assert.Equal(-1, model.DisableInputsCount.Value);
        Assert.True(model.IsOperable().CurrentValue);
        inner.Dispose();
        Assert.Equal(0, model.DisableInputsCount.Value);
        Assert.Equal([true, false, true, false, true], states);
    }
}
