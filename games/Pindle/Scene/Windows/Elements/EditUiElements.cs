namespace GameScene.Pindle;

/// <summary>What the face maker sees of the own hand, and what it can do.</summary>
public sealed class EditUiElements : ElementSet
{
    public RectTransform Cursor { get; private set; } = null!;
    public SceneObject CursorNormal { get; private set; } = null!;
    public SceneObject CursorGrab { get; private set; } = null!;

    /// <summary>Around the chip that can be turned.</summary>
    public RectTransform Chosen { get; private set; } = null!;

    public KeymapNaviUiElements Grab { get; private set; } = null!;
    public KeymapNaviUiElements Finish { get; private set; } = null!;
    public KeymapNaviUiElements Peek { get; private set; } = null!;
    public KeymapNaviUiElements Release { get; private set; } = null!;
    public KeymapNaviUiElements RotateL { get; private set; } = null!;
    public KeymapNaviUiElements RotateR { get; private set; } = null!;
    public KeymapNaviUiElements Flip { get; private set; } = null!;

    public SceneObject FinishTimer { get; private set; } = null!;
    public Image FinishFill { get; private set; } = null!;

    public TouchImage TouchFinish { get; private set; } = null!;
    public Panel TouchFinishPlate { get; private set; } = null!;
    public VelkText TouchFinishText { get; private set; } = null!;
    public TouchImage TouchPeek { get; private set; } = null!;
    public VelkText TouchPeekText { get; private set; } = null!;
    public RectTransform Menu { get; private set; } = null!;
    public TouchImage MenuFlip { get; private set; } = null!;
    public VelkText MenuFlipText { get; private set; } = null!;
    public TouchImage MenuRotateR { get; private set; } = null!;
    public TouchImage MenuRotateL { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Cursor = mapper.Get("Cursor").Rect;
        (CursorNormal, CursorGrab) = (mapper.Get("Cursor/Normal"), mapper.Get("Cursor/Hand"));
        Chosen = mapper.Get("Chosen").Rect;
        Grab = mapper.Child<KeymapNaviUiElements>("Cursor/Grab");
        Release = mapper.Child<KeymapNaviUiElements>("Cursor/Release");
        Finish = mapper.Child<KeymapNaviUiElements>("Controller/Finish");
        Peek = mapper.Child<KeymapNaviUiElements>("Controller/Peek");
        RotateL = mapper.Child<KeymapNaviUiElements>("Controller/Rotate L");
        RotateR = mapper.Child<KeymapNaviUiElements>("Controller/Rotate R");
        Flip = mapper.Child<KeymapNaviUiElements>("Controller/Flip");
        FinishTimer = mapper.Get("Finish Timer");
        FinishFill = mapper.Get<Image>("Finish Timer/Fill");
        (TouchFinish, TouchFinishText) = (mapper.Get<TouchImage>("Finish Button"), mapper.Get<VelkText>("Finish Button/Text"));
        TouchFinishPlate = mapper.Get<Panel>("Finish Button/Base");
        (TouchPeek, TouchPeekText) = (mapper.Get<TouchImage>("Peek Button"), mapper.Get<VelkText>("Peek Button/Text"));
        Menu = mapper.Get("Chip Menu").Rect;
        (MenuFlip, MenuFlipText) = (mapper.Get<TouchImage>("Flip Button"), mapper.Get<VelkText>("Flip Button/Text"));
        (MenuRotateR, MenuRotateL) = (mapper.Get<TouchImage>("Rotate R Button"), mapper.Get<TouchImage>("Rotate L Button"));
    }
}

/// <summary>A key, and what it does.</summary>
public sealed class KeymapNaviUiElements : ElementSet
{
    public VelkText Text { get; private set; } = null!;
    public KeymapUiElements Keymap { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Text = mapper.Get<VelkText>("Text");
        Keymap = mapper.Child<KeymapUiElements>("Keymap");
    }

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

    [NotCopied]
    public bool Holding { get; set; }

    public void PointerDown(PointerEvent pointer) => Press(true);

    public void PointerUp(PointerEvent pointer) => Press(false);

    protected override void OnDisabled() => Press(false);

    private void Press(bool isDown)
    {
        Holding = isDown;
        foreach (var part in Object.Children)
            part.Transform.LocalScale = new Vector3(isDown ? Pressed : 1);
    }
}
