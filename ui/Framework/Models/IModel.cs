using R3;

namespace VelkUi;

/// <summary>What a window works on, as far as it decides whether players can do something now.</summary>
public interface IModel
{
    /// <summary>How many hold the inputs back.</summary>
    ReactiveProperty<int> DisableInputsCount { get; }

    /// <summary>How many operations are under way.</summary>
    ReadOnlyReactiveProperty<int> ProcessingCount { get; }
}

/// <summary>A model as its owner sees it.</summary>
public interface IModelBody
{
    ReactiveProperty<int> ProcessingCount { get; }
}
