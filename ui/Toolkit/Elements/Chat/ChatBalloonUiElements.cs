namespace Ui.UiElements;

/// <summary>The side where a balloon stays while its width follows the text.</summary>
public enum ChatBalloonPivot
{
    Right,
    Left,
    Center,
}

/// <summary>Shows what somebody says.</summary>
public interface IChatBalloonUiElements
{
    SceneObject Root { get; }

    void Set(DisplayChatMessage message);
}

/// <summary>What somebody says, over their seat.</summary>
public sealed class ChatBalloonUiElements : ElementSet, IChatBalloonUiElements
{
    private const float SmallestCentered = 49;

    private readonly float textSize;

    public ChatBalloonUiElements(UiMapper mapper)
        : base(mapper)
    {
        LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        Text = mapper.Get<VelkText>("Text/Text");
        TextBase = mapper.Get<VelkImage>("Text/Base");
        TextBase.LayoutRect.SetAnchorWithKeepingPosition(0.5f, 0.5f, 0.5f, 0.5f);
        ArrowRoot = mapper.Get<RectTransform>("Arrow");
        Arrow = ArrowRoot.Object.GetBelow<VelkImage>() ?? throw new ObjectPathException($"{ArrowRoot.Object.FullPath} shows nothing.");
        Base = TextBase;
        textSize = Text.FontSize;
        Pivot = ChatBalloonPivot.Left;
    }

    public VelkText Text { get; }
    public VelkImage TextBase { get; }
    public VelkImage Arrow { get; }
    public RectTransform ArrowRoot { get; }
    public VelkImage Base { get; }

    public ChatBalloonPivot Pivot
    {
        get;
        set
        {
            field = value;
            var (side, alignment) = value switch
            {
                ChatBalloonPivot.Right => (1, HorizontalAlignment.Right),
                ChatBalloonPivot.Left => (0, HorizontalAlignment.Left),
                _ => (0.5f, HorizontalAlignment.Center),
            };
            TextBase.LayoutRect.SetPivotWithKeepingPosition(side, 0.5f);
            Text.HorizontalAlignment = alignment;
        }
    }

    public void Set(DisplayChatMessage message)
    {
        Base.Color = Arrow.Color = message.Self ? ColorPalette.ChatBaseSelf : ColorPalette.ChatBaseOther;
        ChatBubble.Show(message, Text, TextBase, textSize, Pivot == ChatBalloonPivot.Center ? SmallestCentered : 0);
    }
}
