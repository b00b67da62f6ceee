namespace VelkUi;

/// <summary>
/// An element set: what the program uses of a tree of scene objects, found by path once. Its constructor takes the tree's mapper.
/// </summary>
public interface IMappedObject
{
    UiMapper Mapper { get; }
}

/// <summary>An element set that a list uses for one entry after the other.</summary>
public interface IListItem
{
    /// <summary>Before an entry is shown in it.</summary>
    void Activate();

    /// <summary>The entry is gone: takes off all that was attached for it.</summary>
    void Deactivate();
}

/// <summary>The element set of a window.</summary>
public interface IWindowUiElements : IMappedObject
{
    /// <summary>The name of the window's layout.</summary>
    static abstract string Address { get; }
}
