namespace Ui.UiElements;

/// <summary>What all buttons can do. Clicks that were bound for an entry end with it.</summary>
/// <param name="button">Where in the set the button itself is.</param>
public abstract class ButtonUiElements(UiMapper mapper, string button = ".") : ElementSet(mapper), IButtonUiElements
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>(button);

    public virtual bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    public void SetActive(bool active) => Root.Active = active;

    /// <summary>Presses the button.</summary>
    public void Select() => Button.Select();

    /// <summary>Keeps the button's click sound.</summary>
    public IDisposable OnClickEvent(IModel model, Func<Task> action) => Button.OnClickEvent(model, action);

    /// <summary>Gives the button this click sound.</summary>
    public IDisposable OnClickEvent(IModel model, Se se, Action action) => Button.OnClickEvent(model, se, action);

    public IDisposable OnClickEvent(IModel model, Se se, Func<Task> action) => Button.OnClickEvent(model, se, action);

    public void ClearClickEvents() => Button.ClearClickEvents();

    public void Activate()
    {
    }

    public void Deactivate() => ClearClickEvents();
}
