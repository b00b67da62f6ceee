namespace GameScene.Morvane;

/// <summary>The name over an explorer, with what the player carries and thinks about.</summary>
public sealed class PlayerNameUiElements : ElementSet
{
    public VelkText Name { get; private set; } = null!;

    public RectTransform RectTransform => LayoutRect;

    public OwnedChipUiElements OwnedChip { get; private set; } = null!;
    public ChoiceUiElements Choice { get; private set; } = null!;

    /// <summary>Where the name rests.</summary>
    public float NameInitY { get; private set; }

    public SceneObject ChoiceRoot { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Name = mapper.Get<VelkText>("./Text");
        OwnedChip = mapper.Child<OwnedChipUiElements>("Owned Chip");
        OwnedChip.Root.Active = false;
        Choice = mapper.Child<ChoiceUiElements>("Choice");
        Choice.Root.Active = false;
        NameInitY = Name.Transform.LocalPosition.Y;
        ChoiceRoot = Choice.Root.Parent!;
    }
}

/// <summary>What a player says, over the explorer.</summary>
public sealed class PlayerChatUiElements : ElementSet
{
    public RectTransform RectTransform => LayoutRect;

    public ChatBalloonUiElements ChatBalloon { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        ChatBalloon = mapper.Child<ChatBalloonUiElements>("Chat Message");
        ChatBalloon.Pivot = ChatBalloonPivot.Center;
    }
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
        Base.LayoutRect.Size = Base.LayoutRect.Size with { X = Text.PreferredWidth + Margins };
    }
}

/// <summary>The steps that are left of a roll.</summary>
public sealed class DiceUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Text { get; } = mapper.Get<VelkText>("Value");
}
