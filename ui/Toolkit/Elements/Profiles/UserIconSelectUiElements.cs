namespace Ui.UiElements;

/// <summary>All avatars that the player has.</summary>
public sealed class UserIconSelectUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Icon Select";

    private const float LineSpacing = 10;

    public string Address => StaticAddress;

    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public UiList<UserIconSelectLineUiElements> IconList { get; private set; } = null!;
    public VelkText Description { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        mapper.Get<LayoutGroup>("Icons/Scroll/Content").Spacing = LineSpacing;
        IconList = mapper.List<UserIconSelectLineUiElements>("Icons/Scroll", "Icons/Scroll/Item");

        // The avatars run out of the screen above and below.
        mapper.Get<Mask>("Icons/Scroll").Enabled = false;
        Description = mapper.Get<VelkText>("Desc/Text");
    }
}

/// <summary>A line of avatars.</summary>
public sealed class UserIconSelectLineUiElements : RowElementSet, ISelectableListElement
{
    public UiLayout<UserIconSelectButtonUiElements> Buttons { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Buttons = mapper.Layout<UserIconSelectButtonUiElements>("Avatar Button", new HorizontalLayouter(mapper.Get<LayoutGroup>()));
    }

    public override void Deactivate()
    {
        base.Deactivate();
        Buttons.Edit().Dispose();
    }

    public VelkSelectable[] GetSelectables() => [.. Buttons.Elements.Select(element => element.Button)];
}

public sealed class UserIconSelectButtonUiElements : ButtonRowElementSet
{
    public UserIconUiElements Icon { get; private set; } = null!;

    /// <summary>It has the focus.</summary>
    public SceneObject Active { get; private set; } = null!;

    /// <summary>It is the player's.</summary>
    public SceneObject Current { get; private set; } = null!;

    public SceneObject NewBadge { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Icon = mapper.Child<UserIconUiElements>("Avatar");
        Active = mapper.Get("Active");
        Current = mapper.Get("Current");
        NewBadge = mapper.Get("New Badge");
    }
}
