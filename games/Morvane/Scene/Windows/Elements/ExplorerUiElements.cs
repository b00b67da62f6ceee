namespace GameScene.Morvane;

/// <summary>The name over an explorer, with what the player carries and thinks about.</summary>
public sealed class PlayerNameUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Name { get; } = mapper.Get<VelkText>("./Text");

    public RectTransform RectTransform => LayoutRect;

    public OwnedChipUiElements OwnedChip { get; } = mapper.Child<OwnedChipUiElements>("Owned Chip").Hidden();
    public ChoiceUiElements Choice { get; } = mapper.Child<ChoiceUiElements>("Choice").Hidden();

    /// <summary>Where the name rests.</summary>
    public float NameInitY { get; } = mapper.Get("./Text").Transform.LocalPosition.Y;

    public SceneObject ChoiceRoot { get; } = mapper.Get("Choice").Parent!;
}

/// <summary>What a player says, over the explorer.</summary>
public sealed class PlayerChatUiElements : ElementSet
{
    public PlayerChatUiElements(UiMapper mapper)
        : base(mapper)
    {
        ChatBalloon = mapper.Child<ChatBalloonUiElements>("Chat Message");
        ChatBalloon.Pivot = ChatBalloonPivot.Center;
    }

    public RectTransform RectTransform => LayoutRect;

    public ChatBalloonUiElements ChatBalloon { get; }
}

/// <summary>One of the things that a player can do now, as the others see it.</summary>
public sealed class ChoiceUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private const float Margins = 20;

    public RectTransform RectTransform => LayoutRect;

    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
    public VelkImage Base { get; } = mapper.Get<VelkImage>("Base");

    public void SetText(string text)
    {
        Root.Active = true;
        Text.Text = text;

        // The label keeps clear of the seats with all that it has, so nothing of it may be wider than what is seen.
        Base.LayoutRect.Size = Text.LayoutRect.Size = Base.LayoutRect.Size with { X = Text.PreferredWidth + Margins };
    }
}

/// <summary>The steps that are left of a roll.</summary>
public sealed class DiceUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Value");
}
