/*
 * Binds the help sheet: a list of roles above all else and a part for actions, each with a title
 * and rows made from a template. HelpWindow fills both lists, and resizes Sheet when it shows
 * roles alone. Row classes just hold the parts that it writes to.
 */
namespace GameScene.Tessaly;

public sealed class HelpUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Tessaly Help";

    public RectTransform Sheet { get; } = mapper.Get("Sheet").Rect;
    public VelkText RolesTitle { get; } = mapper.Get<VelkText>("Roles/Title");
    public UiLayout<HelpRoleUiElements> Roles { get; } = mapper.Layout<HelpRoleUiElements>("Roles/Role", new VerticalLayouter(spacing: 4));
    /// <summary>
    /// Holds the title and the rows of the actions, so switching it off hides them together, even
    /// though the rows are still created.
    /// </summary>
    public SceneObject ActionRoot { get; } = mapper.Get("Actions");
    public VelkText ActionsTitle { get; } = mapper.Get<VelkText>("Actions/Title");
    public UiLayout<HelpActionUiElements> Actions { get; } =
        mapper.Layout<HelpActionUiElements>("Actions/Action", new VerticalLayouter(spacing: 2));
}

public sealed class HelpRoleUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UserIconUiElements Avatar { get; } = mapper.Child<UserIconUiElements>("Avatar");
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

public sealed class HelpActionUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Sign { get; } = mapper.Get<VelkImage>("Sign");
    public VelkText Name { get; } = mapper.Get<VelkText>("Name");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}
