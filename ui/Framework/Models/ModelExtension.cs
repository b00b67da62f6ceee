using Ludaro.Engine;
using R3;
using VelkCore;

namespace VelkUi;

/// <summary>Each change of a counter is a handle; disposing it takes the change back, once.</summary>
public static class ModelExtension
{
    /// <summary>True while nothing holds the inputs back and nothing is under way.</summary>
    public static ReadOnlyReactiveProperty<bool> IsOperable(this IModel model) => new Operable(model);

    public static IDisposable DisableInputs(this IModel model) => Change(model.DisableInputsCount, 1);

    /// <summary>Lets a window take inputs while something around it holds them back.</summary>
    public static IDisposable ReduceDisableInputs(this IModel model) => Change(model.DisableInputsCount, -1);

    internal static IDisposable Change(ReactiveProperty<int> count, int by)
    {
        count.Value += by;
        return Disposable.Create(() => count.Value -= by);
    }

    /// <summary>Subscribes to the model only while it has observers, so that nobody has to dispose it.</summary>
    private sealed class Operable(IModel model) : ReadOnlyReactiveProperty<bool>
    {
        public override bool CurrentValue => model.DisableInputsCount.CurrentValue <= 0 && model.ProcessingCount.CurrentValue <= 0;

        public override void Dispose()
        {
        }

        protected override IDisposable SubscribeCore(Observer<bool> observer) => model.DisableInputsCount
            .CombineLatest(model.ProcessingCount, (disabled, processing) => disabled <= 0 && processing <= 0)
            .DistinctUntilChanged()
            .Subscribe(observer.Wrap());
    }
}

public static class ModelBodyExtension
{
    public static IDisposable Processing(this IModelBody model) => ModelExtension.Change(model.ProcessingCount, 1);

    /// <summary>Lets the player act while an operation goes on.</summary>
    public static IDisposable ReduceProcessing(this IModelBody model) => ModelExtension.Change(model.ProcessingCount, -1);
}
