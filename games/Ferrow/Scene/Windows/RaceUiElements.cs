using System.Globalization;

namespace GameScene.Ferrow;

/// <summary>A time in whole seconds, with smaller hundredths.</summary>
public sealed class RaceTimeUiElements(UiMapper mapper) : ElementSet(mapper)
{
    private static readonly string[] Hundredths = [.. Enumerable.Range(0, 100).Select(part => $".{part:00}")];

    public VelkText Second { get; } = mapper.Get<VelkText>("Sec");
    public VelkText Millisecond { get; } = mapper.Get<VelkText>("Milli");

    public void Set(long milliseconds)
    {
        Second.Text = (milliseconds / 1000).ToString(CultureInfo.InvariantCulture);
        Millisecond.Text = Hundredths[milliseconds % 1000 / 10];
    }
}

/// <summary>Nine small pictures of tiles in a square.</summary>
public sealed class TilesUiElements : ElementSet
{
    public VelkImage[] Tiles { get; private set; } = [];

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Tiles = [.. "ABCDEFGHI".Select(tile => mapper.Get<VelkImage>($"./{tile}"))];
    }

    /// <summary>None hides all.</summary>
    public void Set(IReadOnlyList<Sprite>? sprites)
    {
        foreach (var (place, tile) in Tiles.Index())
        {
            tile.SetActive(sprites != null);
            tile.Picture = sprites?[place];
        }
    }
}

/// <summary>The hand that a controller moves.</summary>
public sealed class CursorUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Normal { get; } = mapper.Get("Normal");
    public SceneObject Grab { get; } = mapper.Get("Grab");
}

/// <summary>Right, wrong or out of time, in the same place.</summary>
public sealed class CheckUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public SceneObject Correct { get; } = mapper.Get("./OK");
    public SceneObject Wrong { get; } = mapper.Get("./NG");
    public SceneObject TimeUp { get; } = mapper.Get("./Late");

    /// <summary>None hides it.</summary>
    public void Set(FinishType? type)
    {
        (Correct.Active, Wrong.Active) = (type == FinishType.Correct, type == FinishType.Wrong);
        TimeUp.Active = type == FinishType.TimeUp;
        Root.Active = type != null;
    }
}

/// <summary>A key, and what it does.</summary>
public sealed class KeyHintUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public KeymapUiElements Keymap { get; } = mapper.Child<KeymapUiElements>("./Keymap");
    public VelkText Text { get; } = mapper.Get<VelkText>("./Text");

    public void Set(string text, UiControlInput key) => Set(text, KeymapInput.ToIndex(key));

    /// <param name="key">The number of the key's picture.</param>
    public void Set(string text, int key)
    {
        Text.Text = text;
        Keymap.Set(key, alwaysShow: true);
    }
}

/// <summary>A seat with its player's tiles, time and points of the round.</summary>
public sealed class PlayerUiElements : SeatUiElements
{
    public CheckUiElements Check { get; private set; } = null!;
    public RaceTimeUiElements Time { get; private set; } = null!;

    /// <summary>Beside the time of whoever won the round.</summary>
    public SceneObject RoundCrown { get; private set; } = null!;

    public TilesUiElements Tiles { get; private set; } = null!;
    public VelkText ScoreDelta { get; private set; } = null!;
    public SceneObject ScoreDeltaRoot { get; private set; } = null!;
    public VelkText ScoreClose { get; private set; } = null!;
    public SceneObject ScoreCloseRoot { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        Check = mapper.Child<CheckUiElements>("Check");
        Time = mapper.Child<RaceTimeUiElements>("Time");
        RoundCrown = mapper.Get("Time/Crown");
        Tiles = mapper.Child<TilesUiElements>("Tiles");
        (ScoreDeltaRoot, ScoreDelta) = (mapper.Get("Score Delta"), mapper.Get<VelkText>("Score Delta/Text"));
        (ScoreCloseRoot, ScoreClose) = (mapper.Get("Least 3 points"), mapper.Get<VelkText>("Least 3 points/Text"));
        Check.Root.Active = Time.Root.Active = RoundCrown.Active = Tiles.Root.Active = false;
        ScoreDeltaRoot.Active = ScoreCloseRoot.Active = false;
    }
}

/// <summary>What lies around a player's square on the table where several play at one device.</summary>
public sealed class SquareUiElements : ElementSet
{
    public FinishTimerUiElements FinishTimer { get; private set; } = null!;
    public ControlTypeUiElements ControlType { get; private set; } = null!;

    /// <summary>Appears over the square for a moment.</summary>
    public CheckUiElements Result { get; private set; } = null!;

    public override void Initialize(UiMapper mapper)
    {
        base.Initialize(mapper);
        FinishTimer = mapper.Child<FinishTimerUiElements>("./Finish Timer");
        ControlType = mapper.Child<ControlTypeUiElements>("./Controller Type");
        Result = mapper.Child<CheckUiElements>("./Result");
        Result.Root.Active = ControlType.Root.Active = false;
    }
}
