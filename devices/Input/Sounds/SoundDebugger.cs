namespace ZaboCore;

/// <summary>Shows the latest notes about sounds on the label of its object, for those who work on them.</summary>
public sealed class SoundDebugger : Component, IUpdate
{
    private const int Shown = 30;

    private static SoundDebugger? instance;

    private readonly List<string> entries = [];

    public static void Log(string text) => instance?.entries.Insert(0, $"{Core.FrameCount}: {text}");

    public void Update()
    {
        if (entries.Count > Shown)
            entries.RemoveRange(Shown, entries.Count - Shown);
        if (Object.Get<Label>() is { } label)
            label.Text = string.Join('\n', [$"{Core.FrameCount}", .. entries]);
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed() => instance = null;
}
