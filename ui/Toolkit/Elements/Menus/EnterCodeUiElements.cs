namespace Ui.UiElements;

/// <summary>Playing with friends: a table for them, or the code of theirs.</summary>
public sealed class EnterCodeUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Enter Code";

    public string Address => StaticAddress;

    public VelkInputField CoreInputField { get; private set; } = null!;
    public TextButtonUiElements Create { get; private set; } = null!;
    public TextButtonUiElements Enter { get; private set; } = null!;
    public TitleComponentUiElements TitleCreate { get; private set; } = null!;
    public TitleComponentUiElements TitleFind { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;
    public VelkText Note { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        CoreInputField = mapper.Get<VelkInputField>("Code InputField").SetupForZabo();
        Create = mapper.Child<TextButtonUiElements>("Create Button");
        Enter = mapper.Child<TextButtonUiElements>("Enter Button");
        TitleCreate = mapper.Child<TitleComponentUiElements>("Create Title");
        TitleFind = mapper.Child<TitleComponentUiElements>("Find Title");
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
        Note = mapper.Get<VelkText>("Note");
    }
}
