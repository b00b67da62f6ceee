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
    public TouchImage RotateLeftTouch { get; } = mapper.Get<TouchImage>("Rotate R Button");
    public TouchImage RotateRightTouch { get; } = mapper.Get<TouchImage>("Rotate L Button");
    public SceneObject LeftActive { get; } = mapper.Get("Rotate R Button/Base Active");
    public SceneObject RightActive { get; } = mapper.Get("Rotate L Button/Base Active");
}

public sealed class ObjectControlUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public PressedButtonUiElements Put { get; } = mapper.Child<PressedButtonUiElements>("Put Button");
    public PressedButtonUiElements Back { get; } = mapper.Child<PressedButtonUiElements>("Back Button");
    public HeldButtonUiElements RotateLeft { get; } = mapper.Child<HeldButtonUiElements>("Rotate R Button");
    public HeldButtonUiElements RotateRight { get; } = mapper.Child<HeldButtonUiElements>("Rotate L Button");
}

/// <summary>Plank, person and chest, one after the other.</summary>
public sealed class StepsUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public IReadOnlyList<StepUiElements> Steps { get; } =
        [mapper.Child<StepUiElements>("Card"), mapper.Child<StepUiElements>("Pawn"), mapper.Child<StepUiElements>("Coffer")];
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
