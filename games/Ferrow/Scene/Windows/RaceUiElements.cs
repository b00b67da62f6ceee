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
public sealed class TilesUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage[] Tiles { get; } = [.. "ABCDEFGHI".Select(tile => mapper.Get<VelkImage>($"./{tile}"))];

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
public sealed class PlayerUiElements(UiMapper mapper) : SeatUiElements(mapper)
{
    public CheckUiElements Check { get; } = mapper.Child<CheckUiElements>("Check").Hidden();
    public RaceTimeUiElements Time { get; } = mapper.Child<RaceTimeUiElements>("Time").Hidden();

    /// <summary>Beside the time of whoever won the round.</summary>
    public SceneObject RoundCrown { get; } = mapper.Get("Time/Crown").Hidden();

    public TilesUiElements Tiles { get; } = mapper.Child<TilesUiElements>("Tiles").Hidden();
    public VelkText ScoreDelta { get; } = mapper.Get<VelkText>("Score Delta/Text");
    public SceneObject ScoreDeltaRoot { get; } = mapper.Get("Score Delta").Hidden();
    public VelkText ScoreClose { get; } = mapper.Get<VelkText>("Least 3 points/Text");
    public SceneObject ScoreCloseRoot { get; } = mapper.Get("Least 3 points").Hidden();
}

/// <summary>What lies around a player's square on the table where several play at one device.</summary>
public sealed class SquareUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public FinishTimerUiElements FinishTimer { get; } = mapper.Child<FinishTimerUiElements>("./Finish Timer");
    public ControlTypeUiElements ControlType { get; } = mapper.Child<ControlTypeUiElements>("./Controller Type").Hidden();

    /// <summary>Appears over the square for a moment.</summary>
    public CheckUiElements Result { get; } = mapper.Child<CheckUiElements>("./Result").Hidden();
}
