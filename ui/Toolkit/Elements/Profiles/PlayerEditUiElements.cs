using System.Numerics;

namespace Ui.UiElements;

/// <summary>Everybody who plays on this device.</summary>
public sealed class PlayerEditUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Name Input";

    public string Address => StaticAddress;

    public TextButtonUiElements Ok { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public UiLayout<PlayerEditItemGridUiElements> Players { get; private set; } = null!;

    private RectTransform Sheet { get; set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Sheet = mapper.Get<RectTransform>("Sheet");
        Ok = mapper.Child<TextButtonUiElements>("OK Button");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Players = mapper.Layout<PlayerEditItemGridUiElements>("HGrid/VGrid", new HorizontalLayouter(mapper.Get<LayoutGroup>("HGrid")));
    }

    /// <summary>Leaves no empty rows on the paper.</summary>
    public void Fit(int rows) => Sheet.Size -= new Vector2(0, (PlayerEditLayout.Rows - rows) * PlayerEditLayout.RowHeight);
}
