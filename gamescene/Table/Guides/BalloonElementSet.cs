/*
 * Gives the guide balloons their common steps for centring, writing and fitting. A subclass
 * centres its parts in its constructor, then calls Write and, if its plate follows the text, Fit.
 * That order matters, because Write may rebalance the lines and so change the width that Fit
 * measures.
 */
namespace GameScene;

/// <summary>What all guide balloons do alike.</summary>
public abstract class BalloonElementSet(UiMapper mapper) : ElementSet(mapper), INaviUiElements
{
    /// <summary>How much wider than its text a balloon is.</summary>
    protected const float DeltaWidth = 40;

    public RectTransform RectTransform => LayoutRect;

    public Navi? Navi { get; set; }

    public void Hide()
    {
        // Navi must do the hiding where there is one: its state would otherwise remain at Show,
        // and its next Show would return at once.
        if (Navi != null)
            Navi.HideAtOnce();
        else
            Root.Active = false;
    }

    private protected static VelkText Centered(VelkText text)
    {
        (text.FastBestFit, text.RichBestFit) = (false, true);
        (text.VerticalAlignment, text.HorizontalAlignment) = (VerticalAlignment.Middle, HorizontalAlignment.Center);
        return text;
    }

    private protected static VelkImage Centered(VelkImage plate)
    {
        plate.LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        return plate;
    }

    private protected static void Write(VelkText text, string written)
    {
        text.Text = written;
        text.Object.Get<BalancedLines>()?.Balance();
    }

    private protected static void Fit(VelkImage plate, VelkText text, float most)
    {
        // A text 200 wide gives a plate of 240; one 290 wide would give 330 and is held at a most
        // of 300.
        var width = text.Wrapping ? text.GetRenderedValues().X : text.PreferredWidth;
        plate.LayoutRect.Size = plate.LayoutRect.Size with { X = MathF.Min(width + DeltaWidth, most) };
    }
}
