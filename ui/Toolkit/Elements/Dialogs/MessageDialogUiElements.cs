/*
 * Binds the names that MessageDialogLayout gives its nodes to typed properties, once at
 * construction, so a node renamed there must be renamed here too. Which answers are shown is left
 * to the code that opens the dialog.
 */
namespace Ui.UiElements;

/// <summary>A message, and up to two answers.</summary>
public sealed class MessageDialogUiElements(UiMapper mapper) : ElementSet(mapper), IWindowUiElements
{
    public static string Address => "Message Dialog";

    public Graphic Background { get; } = mapper.Get<Graphic>("BG");
    public SceneObject Container { get; } = mapper.Get("Dialog/Content");
    public VelkText Text { get; } = mapper.Get<VelkText>("Dialog/Content/Text");
    public TextButtonUiElements Ok { get; } = mapper.Child<TextButtonUiElements>("OK Button");
    public VelkImage OkBase { get; } = mapper.Get<VelkImage>("OK Button/Base");
    public TextButtonUiElements Cancel { get; } = mapper.Child<TextButtonUiElements>("Cancel Button");
    public VelkImage Barrier { get; } = mapper.Get<VelkImage>("Barrier");
}
