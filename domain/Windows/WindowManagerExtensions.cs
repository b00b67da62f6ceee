using System.Numerics;
using VelkUi;

namespace ZaboCore;

public static class WindowManagerExtensions
{
    /// <summary>Whether a touch may reach the table below the windows now.</summary>
    public static bool AllowTouchObject(this WindowManager manager, IModel model) =>
        model.IsOperable().CurrentValue && manager.AllowTouchObjectInGame();

    /// <summary>The same where no model says who may act: no window is on its way, and none holds touches back.</summary>
    public static bool AllowTouchObjectInGame(this WindowManager manager) =>
        !manager.WindowOpening && !manager.CoversTable();

    /// <summary>Whether a window lies over the table that has to be closed before anybody can play.</summary>
    public static bool CoversTable(this WindowManager manager) =>
        Array.Exists(manager.Windows.CurrentValue, static open => open.Window.Barrier is { IsDestroyed: false, Active: true });

    /// <summary>Whether something else lies there: a part of a window, or a window that holds touches back.</summary>
    public static bool IsSelectingUi(this WindowManager manager, Vector2 position) =>
        !manager.AllowTouchObjectInGame() || Core.Host.Ui.HitAt(position) != null;
}
