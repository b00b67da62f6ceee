namespace Ui.UiElements;

/// <summary>A table and who sits at it.</summary>
public sealed class TableUiElements(UiMapper mapper) : RowElementSet(mapper), ISelectableListElement
{
    public VelkButton Button { get; } = mapper.Get<VelkButton>("Table Button");
    public VelkText Name { get; } = mapper.Get<VelkText>("Table Button/Name");
    public VelkImage Base { get; } = mapper.Get<VelkImage>("Table Button/Base");
    public VelkText NumPlayers { get; } = mapper.Get<VelkText>("Table Button/Num Players");
    public SceneObject IconsRoot { get; } = mapper.Get("Avatars");

    /// <summary>The first place. Whoever fills the list gives the row more of them, with numbers in their names.</summary>
    public TableIconUiElements Icons { get; } = UiMapper.Map<TableIconUiElements>(mapper.Get("Avatars").Children[0]);

    public VelkSelectable[] GetSelectables() => [Button];
}

/// <summary>Somebody at a table.</summary>
public sealed class TableIconUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public UserIconUiElements Icon { get; } = mapper.Child<UserIconUiElements>(".");
}
