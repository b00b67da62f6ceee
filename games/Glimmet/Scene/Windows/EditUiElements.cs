namespace GameScene.Glimmet;

/// <summary>All that somebody has who draws.</summary>
public sealed class EditUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public KeymapTextButtonUiElements Ok { get; } = mapper.Child<KeymapTextButtonUiElements>("OK Button");
    public KeymapTextButtonUiElements Finish { get; } = mapper.Child<KeymapTextButtonUiElements>("Finish Button");
    public KeymapTextButtonUiElements Undo { get; } = mapper.Child<KeymapTextButtonUiElements>("Cancel Button");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public KeymapTextButtonUiElements Auto { get; } = mapper.Child<KeymapTextButtonUiElements>("Auto Button");
    public KeymapTextButtonUiElements Preview { get; } = mapper.Child<KeymapTextButtonUiElements>("Overview Button");
    public LineIndicator Indicator { get; } = mapper.Child<LineIndicator>("Lines");
    public BonusUiElements Bonus { get; } = mapper.Child<BonusUiElements>("Worth");
    public RealtimePreviewUiElements RealtimePreview { get; } = mapper.Child<RealtimePreviewUiElements>("Line/Preview");

    /// <summary>Around the part of the picture in which the next line will lie.</summary>
    public SceneObject Selector { get; } = mapper.Get("Selector").Hidden();
    public KeymapUiElements SelectorKey { get; } = mapper.Child<KeymapUiElements>("Selector/Keymap");
    public KeymapTextButtonUiElements Draw { get; } = mapper.Child<KeymapTextButtonUiElements>("Draw Button");

    /// <summary>Where a controller holds the pen.</summary>
    public SceneObject Cursor { get; } = mapper.Get("./Drawing").Hidden();
    public KeymapUiElements CursorKey { get; } = mapper.Child<KeymapUiElements>("Drawing/Keymap");

    public SceneObject Tip { get; } = mapper.Get("./Tip");
    public VelkText TipText { get; } = mapper.Get<VelkText>("Tip/Text");
    public VelkImage TipBase { get; } = mapper.Get<VelkImage>("Tip/Base");
}

/// <summary>What the line that is being drawn would earn if nobody found it, and how long it may still become.</summary>
public sealed class BonusUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly float fillWidth = mapper.Get<VelkImage>("Gauge").LayoutRect.Size.X;

    public VelkText Score { get; } = mapper.Get<VelkText>("Score");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");
    public VelkText Timer { get; } = mapper.Get<VelkText>("Timer").Hidden();
    public VelkImage Fill { get; } = mapper.Get<VelkImage>("Gauge/Fill");

    public void Show(float length, DifferenceSize size, string words)
    {
        var parameters = Constant.DistanceParameters;
        (Score.Text, Text.Text) = (size == DifferenceSize.Small ? "0" : $"+{Constant.SizeToPoint(size)}", words);
        Score.Color = size == DifferenceSize.Small ? Palette.Quiet : ViewConstant.GetColor(size);
        Fill.Color = ViewConstant.GetColor(size);
        Fill.LayoutRect.Size = Fill.LayoutRect.Size with { X = fillWidth * Math.Clamp(length / parameters.HugeLine, 0, 1) };
    }
}

/// <summary>A round hole in which the picture moves below the pen.</summary>
public sealed class RealtimePreviewUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private readonly Image picture = mapper.Get<Image>("Picture");

    /// <param name="place">What is in the middle, from the upper left corner of the picture.</param>
    /// <param name="longer">How large the picture is here.</param>
    public void Show(Texture texture, Vector2 place, float longer)
    {
        if (picture.Sprite?.Texture != texture)
            picture.Sprite = new Sprite(texture);
        var size = new Vector2(texture.Width, texture.Height) * longer / Math.Max(texture.Width, texture.Height);
        var middle = picture.Object.Parent!.Rect.Size / 2;
        picture.Object.Rect.Size = size;
        picture.Object.Rect.AnchoredPosition = middle - new Vector2(place.X, 1 - place.Y) * size;
    }

    public void Clear() => picture.Sprite = null;
}
