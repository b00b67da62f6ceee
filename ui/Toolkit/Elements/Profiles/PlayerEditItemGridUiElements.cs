namespace Ui.UiElements;

/// <summary>A column of players.</summary>
public sealed class PlayerEditItemGridUiElements : ElementSet
{
    public UiLayout<PlayerEditItemUiElements> List { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        List = mapper.Layout<PlayerEditItemUiElements>("Player Button", new VerticalLayouter(mapper.Get<LayoutGroup>()));
    }
}
