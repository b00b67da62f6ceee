/*
 * Binds the window of players by object names: two buttons, a grid of rows, and the sheet, which
 * Fit shortens by one row height for each row missing from the full count.
 */
using System.Numerics;

namespace Ui.UiElements;

/// <summary>Everybody who plays on this device.</summary>
public sealed class PlayerEditUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Name Input";

    public TextButtonUiElements Ok { get; } = mapper.Child<TextButtonUiElements>("OK Button");
    public KeymapTextButtonUiElements Back { get; } = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    public UiLayout<PlayerEditItemGridUiElements> Players { get; } = mapper.Layout<PlayerEditItemGridUiElements>(
        "HGrid/VGrid", new HorizontalLayouter(mapper.Get<LayoutGroup>("HGrid")));

    /// <summary>
    /// Fit subtracts from the present size, so each further call with fewer than
    /// PlayerEditLayout.Rows shortens it again.
    /// </summary>
    private RectTransform Sheet { get; } = mapper.Get<RectTransform>("Sheet");

    /// <summary>Leaves no empty rows on the paper.</summary>
    public void Fit(int rows) => Sheet.Size -= new Vector2(0, (PlayerEditLayout.Rows - rows) * PlayerEditLayout.RowHeight);
}
