/*
 * Holds two counters that start at zero, as the model the window tests pass to the manager.
 */
using R3;

namespace Ludaro.Ui.Tests;

internal sealed class TestModel : IModel, IModelBody
{
    public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

    public ReactiveProperty<int> ProcessingCount { get; } = new(0);

    ReadOnlyReactiveProperty<int> IModel.ProcessingCount => ProcessingCount;
}
