using R3;

namespace VelkUi;

public enum UiDirection
{
    Up,
    Right,
    Down,
    Left,
}

/// <summary>Knows which control has the focus and moves it. Selectors nest: each can be an element of another.</summary>
public interface IUiSelector : IVelkUi, IDisposable
{
    ReadOnlyReactiveProperty<VelkSelectable?> Selecting { get; }

    /// <summary>How many controls can be pressed; none where that isn't known.</summary>
    int Answers => 0;

    /// <summary>False when the focus has moved; true lets the direction pass on.</summary>
    bool Select(UiDirection direction, bool continuous);

    /// <summary>Until disposed, clicked controls don't take the focus.</summary>
    IDisposable FreezeSelecting();

    /// <summary>The focus comes in, from the side that this direction leads away from.</summary>
    void Activate(UiDirection? direction);
}

/// <summary>For windows without a focus.</summary>
public sealed class NullSelector : IUiSelector
{
    public ReadOnlyReactiveProperty<VelkSelectable?> Selecting => new ReactiveProperty<VelkSelectable?>(null);

    public bool IsActive => false;

    public bool Select(UiDirection direction, bool continuous) => true;

    public IDisposable FreezeSelecting() => Disposable.Empty;

    public void Activate(UiDirection? direction)
    {
    }

    public void Dispose()
    {
    }
}
