using System.Numerics;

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

    /// <summary>From the edges of the window.</summary>
    private const float Margin = 6;

    private readonly float textSize;
    private readonly RectTransform words;
    private readonly Vector2 home;
    private Vector2 place;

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
        words = mapper.Get<RectTransform>("./Text");
        place = home = words.AnchoredPosition;
        Pivot = home.X < 0 ? ChatBalloonPivot.Right : ChatBalloonPivot.Left;
    }

    public VelkText Text { get; }
    public VelkImage TextBase { get; }
    public VelkImage Arrow { get; }
    public RectTransform ArrowRoot { get; }
    public VelkImage Base { get; }

    /// <summary>At first the side that its tip is nearer to.</summary>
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

        // Where it has several lines it reaches down.
        place = home - new Vector2(0, (TextBase.LayoutRect.Size.Y - words.Size.Y) / 2);
        words.AnchoredPosition = place;
        KeepInWindow();
        words.Object.GetOrAdd<Keeper>().Keep = KeepInWindow;
    }

    /// <summary>Beside an edge long words grow the other way, too. The balloon itself may still be too small to be seen.</summary>
    private void KeepInWindow()
    {
        if (Root.GetAbove<Canvas>()?.Object.Rect is not { } window)
            return;
        var (plate, seat) = (TextBase.LayoutRect, Root.Parent!.Rect);
        var corner = (LayoutRect.LocalPosition + words.LocalPosition + plate.LocalPosition).AsVector2() - words.AnchoredPosition + place + plate.Corner;
        var (low, high) = (InWindow(corner), InWindow(corner + plate.Size));
        if (high.X <= low.X)
            return;
        var margin = new Vector2(Margin);
        var way = Vector2.Max(window.Corner + margin - low, default) - Vector2.Max(high + margin - window.Corner - window.Size, default);
        var kept = place + way * plate.Size / (high - low);
        if (kept != words.AnchoredPosition)
            words.AnchoredPosition = kept;

        Vector2 InWindow(Vector2 point) => window.ToLocal(seat.ToWorld(new Vector3(point, 0))).AsVector2();
    }

    /// <summary>Seats come and go while their players speak. It comes after all that follows something.</summary>
    private sealed class Keeper : Component, ILastUpdate
    {
        public Action Keep { get; set; } = () => { };

        public int Order => 3;

        public void LastUpdate() => Keep();
    }
}
