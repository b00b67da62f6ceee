using Ludaro.Engine;

namespace VelkUi;

/// <summary>An open window.</summary>
public interface IWindow
{
    SceneObject Root { get; }

    /// <summary>What keeps pointers away from everything below the window; its image can be coloured.</summary>
    SceneObject? Barrier { get; }

    int Layer { get; }

    /// <summary>Takes the window away, with its animation.</summary>
    Task Close(IModel model);

    void CloseImmediate();

    /// <summary>Until the window has been closed. Cancelling ends only the wait.</summary>
    Task OnCloseAsync(CancellationToken cancellationToken = default);
}
