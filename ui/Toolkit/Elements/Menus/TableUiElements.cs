namespace Ui.UiElements;

/// <summary>A table and who sits at it.</summary>
public sealed class TableUiElements : RowElementSet, ISelectableListElement
{
    public VelkButton Button { get; private set; } = null!;
    public VelkText Name { get; private set; } = null!;
    public VelkImage Base { get; private set; } = null!;
    public VelkText NumPlayers { get; private set; } = null!;
    public SceneObject IconsRoot { get; private set; } = null!;
    public TableIconUiElements Icons { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Button = mapper.Get<VelkButton>("Table Button");
        Name = mapper.Get<VelkText>("Table Button/Name");
        Base = mapper.Get<VelkImage>("Table Button/Base");
        NumPlayers = mapper.Get<VelkText>("Table Button/Num Players");
        IconsRoot = mapper.Get("Avatars");

        // Whoever fills the list gives the row more places, with numbers in their names. This is the first of them.
        Icons = UiMapper.Map<TableIconUiElements>(IconsRoot.Children[0]);
        mapper.Get("Allow Text").Active = false;
    }

    public VelkSelectable[] GetSelectables() => [Button];
}

/// <summary>Somebody at a table.</summary>
public sealed class TableIconUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>(".");
}
