namespace Ui.UiElements;

/// <summary>Tables to sit down at.</summary>
public sealed class TableListUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Find Table";

    public string Address => StaticAddress;

    public TitleComponentUiElements Title { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public KeymapButtonUiElements Reload { get; private set; } = null!;
    public Mask TableListMask { get; private set; } = null!;
    public UiList<TableUiElements> TableList { get; private set; } = null!;
    public VelkText NotFound { get; private set; } = null!;
    public VelkText Note { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Child<TitleComponentUiElements>("Title");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Reload = mapper.Child<KeymapButtonUiElements>("Reload Button");
        TableListMask = mapper.Get<Mask>("Tables");
        TableList = mapper.List<TableUiElements>("Tables", "Tables/Table");
        NotFound = mapper.Get<VelkText>("Not Found");
        Note = mapper.Get<VelkText>("Note");
    }
}
