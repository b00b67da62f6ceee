/*
 * Binds the avatar window that UserIconSelectLayout builds. The window holds a list of lines, each
 * line lays out its buttons in a row, and each button exposes the avatar and the marks on it. The
 * names looked up here have to match those in the layout.
 */
namespace Ui.UiElements;

/// <summary>All avatars that the player has.</summary>
public sealed class UserIconSelectUiElements : ElementSet, IWindowUiElements
{
    public UserIconSelectUiElements(UiMapper mapper)
        : base(mapper)
    {
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        // The first path is the scroll view, the second the row within it that serves as the item.
        IconList = mapper.List<UserIconSelectLineUiElements>("Icons/Scroll", "Icons/Scroll/Item");
        Description = mapper.Get<VelkText>("Desc/Text");

        // The avatars run out of the screen above and below.
        mapper.Get<Mask>("Icons/Scroll").Enabled = false;
    }

    public static string Address => "Icon Select";

    public KeymapTextButtonUiElements Back { get; }
    public UiList<UserIconSelectLineUiElements> IconList { get; }
    public VelkText Description { get; }
}

/// <summary>A line of avatars.</summary>
public sealed class UserIconSelectLineUiElements(UiMapper mapper) : RowElementSet(mapper), ISelectableListElement
{
    public UiLayout<UserIconSelectButtonUiElements> Buttons { get; } = mapper.Layout<UserIconSelectButtonUiElements>(
        "Avatar Button", new HorizontalLayouter(mapper.Get<LayoutGroup>()));

    /// <summary>
    /// Besides what the base does, opens an edit of the buttons and closes it at once without
    /// adding any.
    /// </summary>
    public override void Deactivate()
    {
        base.Deactivate();
        Buttons.Edit().Dispose();
    }

    /// <summary>
    /// Makes a new array from the buttons of the moment, so one fetched earlier doesn't follow
    /// later changes.
    /// </summary>
    public VelkSelectable[] GetSelectables() => [.. Buttons.Elements.Select(element => element.Button)];
}

public sealed class UserIconSelectButtonUiElements(UiMapper mapper) : ButtonRowElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>("Avatar");

    /// <summary>It has the focus.</summary>
    public SceneObject Active { get; } = mapper.Get("Active");

    /// <summary>It is the player's.</summary>
    public SceneObject Current { get; } = mapper.Get("Current");

    public SceneObject NewBadge { get; } = mapper.Get("New Badge");
}
