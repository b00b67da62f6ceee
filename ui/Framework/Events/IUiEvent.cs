namespace VelkUi;

/// <summary>Something that is offered to the open windows, the uppermost first.</summary>
public interface IUiEvent;

public enum UiEventType
{
    Used,
    Ignore,
}

/// <summary>Answers events for a window.</summary>
public interface IEventReceiver : IDisposable
{
    UiEventType Receive(IUiEvent uiEvent);
}
