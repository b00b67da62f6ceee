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
        Notes = mapper.Root.Get<TallNotes>()!;
        Marks = [mapper.Child<PillUiElements>("Seats/Left Mark"), mapper.Child<PillUiElements>("Seats/Right Mark")];
        Prizes = mapper.Child<PillUiElements>("Seats/Prizes");
        Description = mapper.Child<DescriptionUiElements>(TallNotes.Rule);
        BetNote = mapper.Child<DescriptionUiElements>(TallNotes.Bets);
        Tale = mapper.Child<DescriptionUiElements>("Below/Tale");
        News = mapper.Child<DescriptionUiElements>("Below/News");
        Answers = mapper.Child<AnswersUiElements>("Below/Answers");
        PhaseTitle = mapper.Child<PhaseTitleUiElements>(TallNotes.Phase);
        RoundNavi = mapper.Child<RoundNaviUiElements>("Round Navi");
        MaxNumber = mapper.Child<MaxNumberUiElements>("Max Number");
    }

    public static string Address => "Krandel In Game";

    public PlayerUiElements[] Players { get; }

    public SeatsOnTable SeatsOnTable { get; }

    public TallNotes Notes { get; }

    /// <summary>By seat, what the card counts.</summary>
    public PillUiElements[] Numbers { get; }

    /// <summary>Over the two cards in the own hand.</summary>
    public PillUiElements[] Marks { get; }

    /// <summary>What the stacks before the throne are.</summary>
    public PillUiElements Prizes { get; }

    /// <summary>What everything is about, for the whole round.</summary>
    public DescriptionUiElements Description { get; }

    /// <summary>What can be won.</summary>
    public DescriptionUiElements BetNote { get; }

    /// <summary>What others do, and why there is a winner.</summary>
    public DescriptionUiElements Tale { get; }

    /// <summary>For the people of this device alone.</summary>
    public DescriptionUiElements News { get; }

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
