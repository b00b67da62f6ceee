using R3;

namespace Ui;

/// <summary>Keeps a move at the edge of a selector from passing on.</summary>
public sealed class UiSelectorBarrier(IUiSelector child) : IUiSelector
{
    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting => child.Selecting;

    public bool IsActive => child.IsActive;

    public bool Select(UiDirection direction, bool continuous)
    {
        child.Select(direction, continuous);
        return false;
    }

    public IDisposable FreezeSelecting() => child.FreezeSelecting();

    public void Activate(UiDirection? direction) => child.Activate(direction);

    public void Dispose() => child.Dispose();
}
