namespace GameScene;

/// <summary>Lends copies of a template; those given back are used again before new ones are made.</summary>
public sealed class GameSceneObjectPool<T>(Transform world, T prefab)
    where T : Component
{
    private readonly Stack<T> unused = new();
    private readonly List<T> rented = [];

    /// <summary>Those that are out now.</summary>
    public IReadOnlyList<T> Rented => rented;

    public T Rent()
    {
        if (!unused.TryPop(out var instance))
            instance = prefab.Instantiate(world);
        instance.Object.Active = true;
        rented.Add(instance);
        return instance;
    }

    public void Return(T instance)
    {
        if (!rented.Remove(instance))
            throw new InvalidOperationException($"{instance} was not rented here.");
        instance.Object.Active = false;
        unused.Push(instance);
    }
}
