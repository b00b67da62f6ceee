/*
 * Ties disposables to an owner: a disposer's collection, or a scene object whose destruction
 * disposes them. The Lifespan overload of AddTo gets the scene object from Holder, which keeps one
 * for each lifespan in a static field, and EndWith hooks the disposable to its Destroyed event.
 * CreateCancellationToken does the same for running work, by cancelling a token when the
 * collection is disposed.
 */
using Ludaro.Engine;
using R3;

namespace VelkCore;

/// <summary>How long something is kept: as its caller decides, until the scene ends, or until the program ends.</summary>
public enum Lifespan
{
    Manage,
    Scene,
    Application,
}

public static class DisposableExtension
{
    private static SceneObject? sceneLifespan;
    private static SceneObject? applicationLifespan;

    public static T AddTo<T>(this T disposable, IDisposer disposer)
        where T : IDisposable
    {
        disposer.Disposer.Add(disposable);
        return disposable;
    }

    public static T AddTo<T>(this T disposable, Lifespan lifespan)
        where T : IDisposable
    {
        switch (lifespan)
        {
            // Nothing is hooked up here; the caller must dispose it.
            case Lifespan.Manage:
                break;
            case Lifespan.Scene:
                EndWith(Holder(ref sceneLifespan, "SceneLifespan", Core.SceneRoot), disposable);
                break;
            case Lifespan.Application:
                EndWith(Holder(ref applicationLifespan, "ApplicationLifespan", Core.Host.Scene.Root), disposable);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(lifespan), lifespan, null);
        }
        return disposable;
    }

    /// <summary>A token that is cancelled when the collection is disposed.</summary>
    public static CancellationToken CreateCancellationToken(this CompositeDisposable composite)
    {
        var source = new CancellationTokenSource();
        // A collection that is already disposed disposes what is added to it at once, so the token
        // then comes back cancelled.
        composite.Add(Disposable.Create(source, static source => source.Cancel()));
        return source.Token;
    }

    public static CancellationToken CreateCancellationToken(this IDisposer disposer) => disposer.Disposer.CreateCancellationToken();

    /// <summary>Something that ends by itself earlier is let go.</summary>
    private static void EndWith(SceneObject holder, IDisposable disposable)
    {
        // For an IDisposer the handler is removed once its own collection is disposed, so the
        // holder stops referencing it. Any other disposable stays referenced until the holder is
        // destroyed.
        var end = disposable.Dispose;
        holder.Destroyed += end;
        if (disposable is IDisposer disposer)
            disposer.Disposer.Add(Disposable.Create(() => holder.Destroyed -= end));
    }

    private static SceneObject Holder(ref SceneObject? holder, string name, SceneObject parent)
    {
        // The static field can outlive the object in it. A holder that is destroyed, or sits in
        // another tree than the wanted parent, is replaced, and the ref parameter stores the new
        // one for later calls.
        if (holder == null || holder.IsDestroyed || holder.Tree != parent.Tree)
            holder = new SceneObject(name, parent);
        return holder;
    }
}
