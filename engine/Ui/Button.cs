namespace Ludaro.Engine;

/// <summary>Can be clicked. How it looks while it is pressed is up to whoever listens to it.</summary>
public sealed class Button : Component, IPointerPress, IPointerOver, IPointerClick
{
    public event Action? Clicked;

    public event Action<PointerEvent>? Down;

    public event Action<PointerEvent>? Up;

    public event Action<PointerEvent>? Entered;

    public event Action<PointerEvent>? Left;

    /// <summary>The button's own switch.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Usable now: switched on itself, and so are all groups above.</summary>
    public bool IsUsable
    {
        get
        {
            if (!Interactable || !Enabled || !Object.ActiveInTree)
                return false;
            for (var at = Object; at != null; at = at.Parent)
            {
                if (at.Get<UiGroup>() is { Interactable: false })
                    return false;
            }
            return true;
        }
    }

    /// <summary>Does what a click of a pointer does.</summary>
    public void Click()
    {
        if (IsUsable)
            Clicked?.Invoke();
    }

    public void ClearClicked() => Clicked = null;

    public void PointerDown(PointerEvent pointer) => Down?.Invoke(pointer);

    public void PointerUp(PointerEvent pointer) => Up?.Invoke(pointer);

    public void PointerEnter(PointerEvent pointer) => Entered?.Invoke(pointer);

    public void PointerExit(PointerEvent pointer) => Left?.Invoke(pointer);

    public void PointerClick(PointerEvent pointer) => Click();
}
