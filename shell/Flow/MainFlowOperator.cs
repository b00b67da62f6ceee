namespace Zabo.Scene;

/// <summary>Whether the program is between two stages, and the transition that hides it. Inputs are held back meanwhile.</summary>
public sealed class MainFlowOperator(ReactiveProperty<int> loadingCounter, ReactiveProperty<int> disableInputs, ITransition transition)
{
    private bool isLoading;

    public ITransition Transition { get; } = transition;

    /// <summary>Can't be set to what it is.</summary>
    public bool IsLoading
    {
        get => isLoading;
        set
        {
            if (value == isLoading)
                throw new InvalidOperationException(value ? "_isLoading" : "!_isLoading");
            isLoading = value;
            var change = value ? 1 : -1;
            loadingCounter.Value += change;
            disableInputs.Value += change;
        }
    }
}
