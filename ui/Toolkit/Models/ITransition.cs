namespace Ui;

/// <summary>Covers the whole screen while the program changes from one stage to the next. The model takes no inputs meanwhile.</summary>
public interface ITransition
{
    /// <summary>True when nothing is covered.</summary>
    bool IsOpen { get; }

    bool IsAnimating { get; }

    /// <summary>Uncovers the screen.</summary>
    Task Open(IModel model);

    /// <summary>Covers the screen.</summary>
    Task Close(IModel model);

    /// <summary>Covers the screen at once.</summary>
    void CloseSoon();
}
