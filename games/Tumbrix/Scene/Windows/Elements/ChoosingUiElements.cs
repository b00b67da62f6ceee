namespace GameScene.Tumbrix;

/// <summary>The five people to choose from.</summary>
public sealed class HumanSelectorUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UiLayout<HumanSelectorItemUiElements> Humans { get; } = mapper.Layout<HumanSelectorItemUiElements>(
        "Grid/Pawn Button", new HorizontalLayouter(mapper.Get<LayoutGroup>("Grid")));

    /// <summary>Around whoever is chosen.</summary>
    public RectTransform Cursor { get; } = mapper.Get<RectTransform>("Active");

    /// <summary>Why some can't be lifted.</summary>
    public NoteUiElements Note { get; } = mapper.Child<NoteUiElements>("Note");
}

public sealed class HumanSelectorItemUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public VelkText Text { get; } = mapper.Get<VelkText>("Name");
    public VelkImage Icon { get; } = mapper.Get<VelkImage>("Pawn");
    public VelkImage Base { get; } = mapper.Get<VelkImage>("./Base");
}

public sealed class NoteUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

/// <summary>The letter of somebody on the pile or in the water. It chooses them.</summary>
public sealed class HumanSymbolUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>();
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public VelkImage Base { get; } = mapper.Get<VelkImage>("Base");
}
