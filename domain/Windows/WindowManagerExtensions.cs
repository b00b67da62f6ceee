using VelkUi;

namespace ZaboCore;

public static class WindowManagerExtensions
{
    /// <summary>Whether a touch may reach the table below the windows now.</summary>
    public static bool AllowTouchObject(this WindowManager manager, IModel model) =>
        model.IsOperable().CurrentValue && !manager.WindowOpening
        && !Array.Exists(manager.Windows.CurrentValue, open => open.Window.Barrier is { IsDestroyed: false, Active: true });
}
