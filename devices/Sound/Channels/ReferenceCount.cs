using R3;

namespace VelkSound;

/// <summary>Counts who still needs something.</summary>
public sealed class ReferenceCount
{
    private readonly ReactiveProperty<int> count = new(0);

    public ReadOnlyReactiveProperty<int> Count => count;

    /// <summary>Told once, when nobody does any more.</summary>
    public Observable<Unit> Release => count.Skip(1).Where(static users => users == 0).Take(1).AsUnitObservable();

    public IDisposable Add()
    {
        count.Value++;
        return Disposable.Create(() => count.Value--);
    }
}
