namespace Ui.UiElements;

/// <summary>What a new table shall be like.</summary>
public sealed class CreateTableUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Create Table";

    public string Address => StaticAddress;

    public TitleComponentUiElements Title { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public TextButtonUiElements Create { get; private set; } = null!;
    public TextButtonUiElements TextChat { get; private set; } = null!;
    public TextButtonUiElements MaxPlayers { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Child<TitleComponentUiElements>("Title");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Create = mapper.Child<TextButtonUiElements>("Create Button");
        TextChat = mapper.Child<TextButtonUiElements>("Text Chat Button");
        MaxPlayers = mapper.Child<TextButtonUiElements>("Max Players Button");
        mapper.Get("Text Chat Button/Current").Active = false;
    }
}
