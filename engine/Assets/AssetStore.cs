namespace Ludaro.Engine;

/// <summary>A loaded asset. It stays loaded until every handle on it has been disposed.</summary>
public sealed class AssetHandle<T> : IDisposable
    where T : class
{
    private readonly T value;
    private Action? release;

    internal AssetHandle(T value, Action release) => (this.value, this.release) = (value, release);

    public T Value => release != null ? value : throw new ObjectDisposedException(typeof(T).Name);

    public void Dispose()
    {
        var once = release;
        release = null;
        once?.Invoke();
    }
}

public sealed class AssetException(string address, string reason, Exception? cause = null)
    : Exception($"The asset '{address}' can't be loaded: {reason}", cause)
{
    public string Address { get; } = address;
}

/// <summary>How much of the machine loading may take: little while a game moves, everything while the player waits.</summary>
public enum LoadingPriority
{
    Normal,
    High,
}

/// <summary>
/// Loads assets by address, each once, on worker threads. An address is the path of a file below the asset folder without its
/// ending, or the name of something that the program builds itself (<see cref="Provide"/>).
/// </summary>
public sealed class AssetStore(IFiles files)
{
    private readonly Dictionary<Type, List<(string Ending, Func<string, byte[], object> Decode)>> formats = [];
    private readonly Dictionary<(Type, string), Func<Task<object>>> provided = [];
    private readonly Dictionary<(Type, string), Entry> entries = [];
    private readonly Queue<TaskCompletionSource> queued = new();
    private LoadingPriority priority;
    private int decoding;

    public LoadingPriority Priority
    {
        get => priority;
        set
        {
            priority = value;
            LetIn();
        }
    }

    public int LoadedCount => entries.Count;

    /// <summary>
    /// Tells how files of a kind are read; the work is done on a worker thread. Of several formats, the first that has a file counts.
    /// </summary>
    public void AddFormat<T>(string ending, Func<string, byte[], T> decode)
        where T : class
    {
        if (!formats.TryGetValue(typeof(T), out var known))
            formats.Add(typeof(T), known = []);
        known.Add((ending, decode));
    }

    /// <summary>Builds an asset by code when it is first asked for.</summary>
    public void Provide<T>(string address, Func<Task<T>> build)
        where T : class => provided[(typeof(T), address)] = async () => await build();

    public bool Exists<T>(string address) =>
        provided.ContainsKey((typeof(T), address))
        || (formats.TryGetValue(typeof(T), out var known) && known.Exists(format => files.Exists(address + format.Ending)));

    /// <summary>A cancelled load lets go of the asset as soon as it has arrived.</summary>
    public async Task<AssetHandle<T>> Load<T>(string address, CancellationToken token = default)
        where T : class
    {
        var key = (typeof(T), address);
        if (!entries.TryGetValue(key, out var entry))
        {
            entry = new Entry(Start<T>(key));
            entries.Add(key, entry);
        }
        entry.Users++;
        try
        {
            var value = (T)await entry.Loading;
            token.ThrowIfCancellationRequested();
            return new AssetHandle<T>(value, () => Release(key, entry));
        }
        catch
        {
            Release(key, entry);
            throw;
        }
    }

    /// <summary>Frees the pixels of pictures; who needs them again waits a moment.</summary>
    public void ForgetPixels()
    {
        foreach (var loading in entries.Values.Select(entry => entry.Loading).Where(loading => loading.IsCompletedSuccessfully))
            ((loading.Result as SmallTexture)?.Value ?? loading.Result as Texture)?.ForgetPixels();
    }

    private async Task<object> Start<T>((Type, string Address) key)
    {
        try
        {
            if (provided.TryGetValue(key, out var build))
                return await build();
            if (!formats.TryGetValue(typeof(T), out var known))
                throw new AssetException(key.Address, $"nothing reads a {typeof(T).Name}.");
            var (ending, decode) = known.Find(format => files.Exists(key.Address + format.Ending));
            if (ending == null)
                throw new AssetException(key.Address, $"there is no file '{key.Address}{known[0].Ending}'.");
            return await Decode(() => decode(key.Address, files.Read(key.Address + ending)));
        }
        catch (Exception failure) when (failure is not (AssetException or OperationCanceledException))
        {
            throw new AssetException(key.Address, failure.Message, failure);
        }
    }

    private async Task<object> Decode(Func<object> decode)
    {
        var turn = new TaskCompletionSource();
        queued.Enqueue(turn);
        LetIn();
        await turn.Task;
        try
        {
            return await MainLoop.Current.OnWorker(decode);
        }
        finally
        {
            decoding--;
            LetIn();
        }
    }

    private void LetIn()
    {
        var places = priority == LoadingPriority.High ? Environment.ProcessorCount : 2;
        while (decoding < places && queued.TryDequeue(out var turn))
        {
            decoding++;
            turn.SetResult();
        }
    }

    private void Release((Type, string) key, Entry entry)
    {
        if (--entry.Users > 0)
            return;
        entries.Remove(key);
        if (entry.Loading.IsCompletedSuccessfully)
            (entry.Loading.Result as IDisposable)?.Dispose();
    }

    private sealed class Entry(Task<object> loading)
    {
        public Task<object> Loading { get; } = loading;

        public int Users { get; set; }
    }
}
