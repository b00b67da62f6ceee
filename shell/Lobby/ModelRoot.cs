namespace UiModel;

/// <summary>What all models count together: operations that run, and those who keep the inputs away.</summary>
public sealed class ModelRoot : IModel, IModelBody
{
    public ReactiveProperty<int> DisableInputsCount { get; } = new(0);

    public ReactiveProperty<int> ProcessingCount { get; } = new(0);

    ReadOnlyReactiveProperty<int> IModel.ProcessingCount => ProcessingCount;
}
