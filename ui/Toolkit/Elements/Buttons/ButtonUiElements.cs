namespace Ui.UiElements;

/// <summary>What all buttons can do. Clicks that were bound for an entry end with it.</summary>
public abstract class ButtonUiElements : ElementSet, IButtonUiElements
{
    public VelkButton Button { get; protected set; } = null!;

    public virtual bool Interactable
    {
        get => Button.Interactable;
        set => Button.Interactable = value;
    }

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = FindButton(mapper);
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

    protected virtual VelkButton FindButton(UiMapper mapper) => mapper.Get<VelkButton>();
}
