/*
 * Gathers what the face maker's controls consist of: the cursor, the frame around a chip, key
 * hints and buttons to touch. The elements hold no rules of the game. TouchImage is the part with
 * a state: pointer events set it, and whoever reads the controls asks Holding in each frame and
 * calls Take to use a press up.
 */
namespace GameScene.Pindle;

/// <summary>What the face maker sees of the own hand, and what it can do.</summary>
public sealed class EditUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public RectTransform Cursor { get; } = mapper.Get("Cursor").Rect;
    public SceneObject CursorNormal { get; } = mapper.Get("Cursor/Normal");
    public SceneObject CursorGrab { get; } = mapper.Get("Cursor/Hand");

    /// <summary>Around the chip that can be turned.</summary>
    public RectTransform Chosen { get; } = mapper.Get("Chosen").Rect;

    /// <summary>
    /// These two hints lie below Cursor and so move with it; those for turning and flipping lie
    /// below Controller.
    /// </summary>
    public KeymapNaviUiElements Grab { get; } = mapper.Child<KeymapNaviUiElements>("Cursor/Grab");
    public KeymapNaviUiElements Release { get; } = mapper.Child<KeymapNaviUiElements>("Cursor/Release");
    public KeymapNaviUiElements RotateL { get; } = mapper.Child<KeymapNaviUiElements>("Controller/Rotate L");
    public KeymapNaviUiElements RotateR { get; } = mapper.Child<KeymapNaviUiElements>("Controller/Rotate R");
    public KeymapNaviUiElements Flip { get; } = mapper.Child<KeymapNaviUiElements>("Controller/Flip");

    public SceneObject FinishTimer { get; } = mapper.Get("Finish Timer");
    public Image FinishFill { get; } = mapper.Get<Image>("Finish Timer/Fill");

    /// <summary>
    /// Read through Holding, so it can be held down as well as tapped.
    /// </summary>
    public TouchImage Finish { get; } = mapper.Get<TouchImage>("Finish Button");
    public Panel FinishPlate { get; } = mapper.Get<Panel>("Finish Button/Base");
    public VelkText FinishText { get; } = mapper.Get<VelkText>("Finish Button/Text");
    public KeymapUiElements FinishKey { get; } = mapper.Child<KeymapUiElements>("Finish Button/Keymap");
    public KeymapTextButtonUiElements Peek { get; } = mapper.Child<KeymapTextButtonUiElements>("Peek Button");
    public RectTransform Menu { get; } = mapper.Get("Chip Menu").Rect;
    public TouchImage MenuFlip { get; } = mapper.Get<TouchImage>("Flip Button");
    public VelkText MenuFlipText { get; } = mapper.Get<VelkText>("Flip Button/Text");
    public TouchImage MenuRotateR { get; } = mapper.Get<TouchImage>("Rotate R Button");
    public TouchImage MenuRotateL { get; } = mapper.Get<TouchImage>("Rotate L Button");
}

/// <summary>A key, and what it does.</summary>
public sealed class KeymapNaviUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public KeymapUiElements Keymap { get; } = mapper.Child<KeymapUiElements>("Keymap");

    public void Set(UiControlInput key, string text)
    {
        Text.Text = text;
        Keymap.Set(key, alwaysShow: true);
    }
}

/// <summary>Something to hold down: it knows whether anybody does.</summary>
public sealed class TouchImage : Component, IPointerPress
{
    private const float Pressed = 0.92f;
    /// <summary>
    /// Half of the smallest int, because Holding subtracts it: 100 - int.MinValue would overflow to
    /// a negative number and count as a fresh press, while 100 - Never is still a large positive
    /// one.
    /// </summary>
    private const int Never = int.MinValue / 2;

    private int pressFrame = Never;
    private bool isDown;

    /// <summary>A tap that is over at once can still be seen by whoever looks in the next frame.</summary>
    public bool Holding => isDown || Core.FrameCount - pressFrame <= 1;

    public void PointerDown(PointerEvent pointer)
    {
        pressFrame = Core.FrameCount;
        Press(true);
    }

    /// <summary>
    /// Leaves pressFrame alone, or a short tap would be lost before anybody looks.
    /// </summary>
    public void PointerUp(PointerEvent pointer) => Press(false);

    /// <summary>Nobody holds it until it is pressed again.</summary>
    public void Take() => (isDown, pressFrame) = (false, Never);

    /// <summary>
    /// The release may never arrive while this is disabled, so Press restores the size, and Take
    /// also forgets a tap of the last frame.
    /// </summary>
    protected override void OnDisabled()
    {
        Press(false);
        Take();
    }

    /// <summary>
    /// Scales the children and not the object itself, which keeps its own size under the finger.
    /// </summary>
    private void Press(bool isDown)
    {
        this.isDown = isDown;
        foreach (var part in Object.Children)
            part.Transform.LocalScale = new Vector3(isDown ? Pressed : 1);
    }
}
