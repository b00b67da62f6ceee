using System.Globalization;
using Ludaro.Engine;
using R3;
using VelkCore;
using VelkCore.Repository;

namespace VelkUi;

/// <summary>Opens windows in layers, one at a time, and offers events to them. It belongs on a rectangle over the whole canvas.</summary>
public sealed class WindowManager : Component
{
    /// <summary>How far barriers reach beyond their layer, so that nothing lies beside them.</summary>
    private const float BarrierMargin = 2000;

    private readonly WindowList windows = new();
    private readonly SortedDictionary<int, SceneObject> layerRoots = [];

    /// <summary>The manager of the present scene.</summary>
    public static WindowManager Instance { get; private set; } = null!;

    /// <summary>The open windows, the uppermost first.</summary>
    public ReadOnlyReactiveProperty<(int Layer, IWindow Window, IEventReceiver? Receiver)[]> Windows => windows.Sorted;

    /// <summary>True until a window that is being opened can be seen; nothing else can be opened and all events are used up.</summary>
    public bool WindowOpening { get; private set; }

    /// <summary>Opens a window and ends when it has come in. When that fails or is cancelled, nothing of the window remains.</summary>
    public async Task<Window<TView>> OpenAsync<TView>(IModel model, TView view, int layer, CancellationToken cancellationToken = default)
        where TView : IWindowView
    {
        if (WindowOpening)
            throw new InvalidOperationException("_windowOpening");
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, Object.Lifetime);
        using var busy = model.DisableInputsCount.Value == 0 ? model.DisableInputs() : null;
        var barrier = view is INoBarrier ? null : CreateBarrier(GetLayerRoot(layer));
        SceneObject? root = null;
        try
        {
            Window<TView> window;
            using (BeginOpening())
            {
                root = await Load(view.Address);
                window = new Window<TView>(view, root, barrier, layer);
                root.Destroyed += view.Dispose;
                ended.Token.ThrowIfCancellationRequested();
                await Fill(window, ended.Token);
            }
            if (view is IWindowCustomAnimation animation)
                await animation.OpenAnimation(root);
            ended.Token.ThrowIfCancellationRequested();
            return window;
        }
        catch
        {
            if (root == null)
                view.Dispose();
            root?.Destroy();
            barrier?.Destroy();
            throw;
        }
    }

    /// <summary>True when no window has used the event.</summary>
    public bool RaiseEvent(IUiEvent uiEvent)
    {
        if (WindowOpening)
            return false;
        foreach (var (_, window, receiver) in Windows.CurrentValue)
        {
            if (window.Root.Active && receiver?.Receive(uiEvent) == UiEventType.Used)
                return false;
        }
        return true;
    }

    /// <summary>What the windows of a layer lie below; higher numbers lie above.</summary>
    public RectTransform GetLayerRoot(int layer)
    {
        if (!layerRoots.TryGetValue(layer, out var root))
        {
            root = new SceneObject(string.Create(CultureInfo.InvariantCulture, $"Layer{layer}"), Object, ui: true);
            root.Rect.Fill();
            layerRoots.Add(layer, root);
            foreach (var sorted in layerRoots.Values)
                sorted.Transform.MoveToFront();
        }
        return root.Rect;
    }

    /// <summary>The layer of the window that holds something; none outside of all windows.</summary>
    public int? FindLayer(SceneObject item)
    {
        for (var above = item; above != null; above = above.Parent)
        {
            foreach (var (layer, root) in layerRoots)
            {
                if (root == above)
                    return layer;
            }
        }
        return null;
    }

    /// <summary>Something that can't be seen and that no pointer gets past.</summary>
    public SceneObject CreateBarrier(RectTransform parent)
    {
        var barrier = new SceneObject("Barrier", parent.Object, ui: true);
        barrier.Rect.Fill(-BarrierMargin, -BarrierMargin, -BarrierMargin, -BarrierMargin);
        barrier.Add(new Image { Color = Color.Clear, IsTarget = true });
        return barrier;
    }

    protected override void OnCreated()
    {
        Instance = this;

        // One that takes no keys, like an alert, changes nothing for them.
        Windows.Select(all => all.Where(one => one.Receiver != null).Select(one => one.Window).ToArray()).Pairwise()
            .Where(next => next.Previous.FirstOrDefault() != next.Current.FirstOrDefault())
            .Subscribe(next => Core.Host.Presses.NoteChange(isUncovered: next.Current.Length < next.Previous.Length));
    }

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null!;
    }

    private IDisposable BeginOpening()
    {
        WindowOpening = true;
        return Disposable.Create(() => WindowOpening = false);
    }

    private static async Task<SceneObject> Load(string address)
    {
        var loader = Static.Repository.LoadOrDefault(Tag<IWindowResourceLoader>.Type) ?? new DefaultWindowResourceLoader();
        if (!loader.Exists(address))
            throw new InvalidOperationException($"{address} cannot load");
        return await loader.Load(address);
    }

    /// <summary>Puts a loaded window in its place and lets its view fill it, unseen until that is done.</summary>
    private async Task Fill<TView>(Window<TView> window, CancellationToken token)
        where TView : IWindowView
    {
        var group = window.Root.GetOrAdd<UiGroup>();
        group.Alpha = 0;
        window.Root.Parent = GetLayerRoot(window.Layer).Object;
        window.Root.Rect.Fill();
        var ui = window.View.CreateElements(window.Root);
        var translator = Static.Repository.Load(Tag<ITranslator>.Type);
        foreach (var (path, text) in translator.GetTranslator(window.View.Address).All)
            ui.Mapper.Get<VelkText>(path).Text = text;
        if (Static.Repository.TryLoad(Tag<WindowOpenTrigger>.Type, out var opened))
            await opened.Trigger(window);
        token.ThrowIfCancellationRequested();
        await Frame.LastUpdate(token);
        var receiver = await window.View.LoadAsync(window, ui, translator);
        token.ThrowIfCancellationRequested();
        windows.Add(window.Layer, (window, receiver));
        window.DisposableAggregator.Add(Disposable.Create(() =>
        {
            receiver?.Dispose();
            windows.Remove(window.Layer, (window, receiver));
        }));
        group.Alpha = 1;
    }
}

/// <summary>Awaited for every window before its view fills it.</summary>
public sealed record WindowOpenTrigger(Func<IWindow, Task> Trigger) : IStorable<WindowOpenTrigger, VolatileStorage>;
