namespace Ui.UiElements;

/// <summary>The rules of the next game.</summary>
public sealed class LobbyOptionUiElements : ElementSet, IWindowUiElements
{
    public const string StaticAddress = "Lobby Option";

    public string Address => StaticAddress;

    public TitleComponentUiElements Title { get; private set; } = null!;
    public UiLayout<LobbyOptionButtonUiElements> Buttons { get; private set; } = null!;
    public KeymapTextButtonUiElements Back { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Title = mapper.Child<TitleComponentUiElements>("Title");
        Buttons = mapper.Layout<LobbyOptionButtonUiElements>("Option Button", new VerticalLayouter(mapper.Get<LayoutGroup>("Grid")));
        Back = mapper.Child<KeymapTextButtonUiElements>("Back Button");
    }

    /// <summary>A rule, and the mark that it has a new choice.</summary>
    public sealed class LobbyOptionButtonUiElements : ElementSet
    {
        public TextButtonUiElements Button { get; private set; } = null!;
        public SceneObject NewBadge { get; private set; } = null!;

        public override void Initialize(UiMapper mapper)
        {
            base.Initialize(mapper);
            Button = mapper.Child<TextButtonUiElements>(".");
            NewBadge = mapper.Get("New Badge");
            NewBadge.Active = false;
        }
    }
}
