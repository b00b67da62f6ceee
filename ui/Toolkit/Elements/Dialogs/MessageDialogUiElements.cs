namespace Ui.UiElements;

/// <summary>A message, and up to two answers.</summary>
public sealed class MessageDialogUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Message Dialog";

    public string Address => StaticAddress;

    public Graphic Background { get; private set; } = null!;
    public SceneObject Container { get; private set; } = null!;
    public VelkText Text { get; private set; } = null!;
    public TextButtonUiElements Ok { get; private set; } = null!;
    public VelkImage OkBase { get; private set; } = null!;
    public TextButtonUiElements Cancel { get; private set; } = null!;
    public VelkImage Barrier { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Background = mapper.Get<Graphic>("BG");
        Container = mapper.Get("Dialog/Content");
        Text = mapper.Get<VelkText>("Dialog/Content/Text");
        Ok = mapper.Child<TextButtonUiElements>("OK Button");
        OkBase = mapper.Get<VelkImage>("OK Button/Base");
        Cancel = mapper.Child<TextButtonUiElements>("Cancel Button");
        Barrier = mapper.Get<VelkImage>("Barrier");
    }
}
