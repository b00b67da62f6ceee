/*
 * Supplies the input and processing counts of a model, both starting at zero.
 */
using R3;

namespace Ludaro.Menus.Tests;

internal sealed class TestModel : IModel
{
    public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

    public ReadOnlyReactiveProperty<int> ProcessingCount { get; } = new ReactiveProperty<int>(0);
}
