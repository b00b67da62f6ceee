namespace GameScene.Tumbrix;

/// <summary>A button that does something for as long as it is held.</summary>
public sealed class HeldButtonUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public TouchImage Touch { get; } = mapper.Get<TouchImage>();
    public KeymapUiElements Key { get; } = mapper.Child<KeymapUiElements>("Keymap");
}

/// <summary>A button that does something once.</summary>
public sealed class PressedButtonUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly PointerDownButton button = mapper.Get<PointerDownButton>();

    public Panel Base { get; } = mapper.Get<Panel>("Base");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public KeymapUiElements Key { get; } = mapper.Child<KeymapUiElements>("Keymap");

    /// <summary>Whether it was pressed since somebody last asked.</summary>
    public bool TakeClick()
    {
        var wasClicked = button.Click;
        button.Click = false;
        return wasClicked;
    }
}

public sealed class CameraControlUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public TurnViewUiElements Left { get; } = mapper.Child<TurnViewUiElements>("Turn Left Button");
    public TurnViewUiElements Right { get; } = mapper.Child<TurnViewUiElements>("Turn Right Button");
}

/// <summary>Turns the view for as long as it is held; so do two keys together.</summary>
public sealed class TurnViewUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly KeymapUiElements with = mapper.Child<KeymapUiElements>("Keymap Secondary");
    private readonly KeymapUiElements key = mapper.Child<KeymapUiElements>("Keymap");

    public TouchImage Touch { get; } = mapper.Get<TouchImage>();
    public SceneObject Active { get; } = mapper.Get("Base Active");

    public void Set(UiControlInput key)
    {
        with.Set(UiControlInput.Square);
        this.key.Set(key);
    }
}

public sealed class ObjectControlUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public PressedButtonUiElements Put { get; } = mapper.Child<PressedButtonUiElements>("Put Button");
    public PressedButtonUiElements Back { get; } = mapper.Child<PressedButtonUiElements>("Back Button");
    public HeldButtonUiElements RotateLeft { get; } = mapper.Child<HeldButtonUiElements>("Turn Left Button");
    public HeldButtonUiElements RotateRight { get; } = mapper.Child<HeldButtonUiElements>("Turn Right Button");
}

/// <summary>Plank, person and chest, one after the other.</summary>
public sealed class StepsUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public IReadOnlyList<StepUiElements> Steps { get; } =
        [mapper.Child<StepUiElements>("Card"), mapper.Child<StepUiElements>("Pawn"), mapper.Child<StepUiElements>("Coffer")];

    /// <summary>Its sign is a picture of whoever was lifted.</summary>
    public StepUiElements Person => Steps[1];
}

public sealed class StepUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Active { get; } = mapper.Get("Active");
    public VelkImage Sign { get; } = mapper.Get<VelkImage>("Sign");

    /// <summary>It is done.</summary>
    public SceneObject Inactive { get; } = mapper.Get("Disactive");
}

public sealed class WarningUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public SceneObject Icon { get; } = mapper.Get("Icon");
}
