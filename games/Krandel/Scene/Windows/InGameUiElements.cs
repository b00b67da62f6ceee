namespace GameScene.Krandel;

/// <summary>What lies over the table for the whole game. The first seat is that of this device.</summary>
public sealed class InGameUiElements : TableUiElements, IWindowUiElements
{
    public InGameUiElements(UiMapper mapper)
        : base(mapper)
    {
        Players = [.. Enumerable.Range(1, Constant.MaxPlayers).Select(seat => mapper.Child<PlayerUiElements>($"Seats/Player {seat}").Hidden())];
        Numbers = [.. Enumerable.Range(1, Constant.MaxPlayers).Select(seat => mapper.Child<PillUiElements>($"Seats/Number {seat}"))];
        SeatsOnTable = mapper.Get<SeatsOnTable>("Seats");
        Marks = [mapper.Child<PillUiElements>("Left Mark"), mapper.Child<PillUiElements>("Right Mark")];
        Description = mapper.Child<DescriptionUiElements>("Desc");
        BetNote = mapper.Child<DescriptionUiElements>("Bet Note");
        Tale = mapper.Child<DescriptionUiElements>("Tale");
        Answers = mapper.Child<AnswersUiElements>("Answers");
        PhaseTitle = mapper.Child<PhaseTitleUiElements>("Phase Title");
        RoundNavi = mapper.Child<RoundNaviUiElements>("Round Navi");
        MaxNumber = mapper.Child<MaxNumberUiElements>("Max Number");
    }

    public static string Address => "Krandel In Game";

    public PlayerUiElements[] Players { get; }

    public SeatsOnTable SeatsOnTable { get; }

    /// <summary>By seat, what the card counts.</summary>
    public PillUiElements[] Numbers { get; }

    /// <summary>Over the two cards in the own hand.</summary>
    public PillUiElements[] Marks { get; }

    /// <summary>What everything is about, for the whole round.</summary>
    public DescriptionUiElements Description { get; }

    /// <summary>What can be won.</summary>
    public DescriptionUiElements BetNote { get; }

    public DescriptionUiElements Tale { get; }
    public AnswersUiElements Answers { get; }
    public PhaseTitleUiElements PhaseTitle { get; }
    public RoundNaviUiElements RoundNavi { get; }
    public MaxNumberUiElements MaxNumber { get; }
}

public sealed class RoundNaviUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Round { get; } = mapper.Get<VelkText>("Round");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

public sealed class MaxNumberUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText Title { get; } = mapper.Get<VelkText>("Title");
    public VelkText Value { get; } = mapper.Get<VelkText>("Value");
}

/// <summary>A few words on a plate that has many colors.</summary>
public sealed class PillUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public Panel Base { get; } = mapper.Get<Panel>("Base");
    public VelkText Text { get; } = mapper.Get<VelkText>("Text");

    public void Write(string text, Shade plate, Color ink)
    {
        (Text.Text, Text.Color) = (text, ink);
        Base.Paint(plate);
    }
}
