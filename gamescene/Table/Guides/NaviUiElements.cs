namespace GameScene;

/// <summary>A text in a balloon that is as wide as it takes.</summary>
public class NaviUiElements : BalloonElementSet
{
    private readonly VelkImage plate;
    private readonly float baseMaxWidth;

    public NaviUiElements(UiMapper mapper)
        : base(mapper)
    {
        Text = Centered(mapper.Get<VelkText>("Text"));
        plate = Centered(mapper.Get<VelkImage>("./Base"));
        baseMaxWidth = plate.LayoutRect.Size.X;
    }

    public VelkText Text { get; }

    /// <summary>The balloon keeps its width, and a text that is too long is shown smaller.</summary>
    public bool FixedWidth { get; set; }

    public virtual void SetText<T>(ICategoryTranslator<T> translator, T text, params object?[] args)
    {
        Root.Active = true;
        Write(Text, translator.Get(text, args));
        if (!FixedWidth)
            Fit(plate, Text, baseMaxWidth);
    }
}
