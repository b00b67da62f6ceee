namespace GameScene.Tessaly;

/// <summary>The places of a table that was set up. Spaces are counted from 0, the one after the base; the base is -1.</summary>
public sealed class SceneElements(SceneObject root)
{
    public const int Base = -1;

    public SceneObject World { get; } = root.Find("World");
    public Transform TablePosition { get; } = root.Find("Table Position").Transform;

    /// <summary>Where people stand before they set out and when they are home.</summary>
    public Transform BoardPosition { get; } = root.Find("Board Position").Transform;
    public Transform DomePosition { get; } = root.Find("Dome Position").Transform;
    public Vector3 ObjectInitPosition { get; } = root.Find("ChipSpawnPosition").Transform.Position;
    public Transform DiceRollRoot { get; } = root.Find("Dice Roll Root").Transform;
    public Transform PilePosition { get; } = root.Find("Pile Position").Transform;
    public Transform DiscardPosition { get; } = root.Find("Discard Position").Transform;
    public Transform StormPosition { get; } = root.Find("Storm Position").Transform;
    public Transform OgsPosition { get; } = root.Find("OGS Position").Transform;
    public Transform RoutePosition { get; } = root.Find("Route Position").Transform;
    public Camera Camera { get; } = root.Find<Camera>("Camera");
    public Sun Sun { get; } = root.Find<Sun>("Sun");
    public TableShape Shape { get; } = root.Get<TableShape>()!;

    /// <summary>Turned so that what walks there looks towards the rover.</summary>
    public Transform[] ChipPosition { get; } =
        [.. Enumerable.Range(0, TableScene.Spaces).Select(space => root.Find($"Chip{space}").Transform)];

    public Transform SpaceAt(int position) => position == Base ? BoardPosition : ChipPosition[position];

    /// <summary>Of a space, or between two. For the base it is the dome: before it people stand.</summary>
    public Vector3 PlaceOf(TrackPlace place) => place.HalfSteps == 2 * Base
        ? DomePosition.Position + new Vector3(0, 0.16f, -0.12f)
        : (SpaceAt(place.HalfSteps >> 1).Position + SpaceAt((place.HalfSteps + 1) >> 1).Position) / 2;
}

/// <summary>Where something can be done on the track.</summary>
/// <param name="HalfSteps">From the first space after the base on: odd between two spaces.</param>
/// <param name="Cost">To be shown there.</param>
/// <param name="IsPerson">It is about somebody who stands there, and the face stays in sight.</param>
public readonly record struct TrackPlace(int HalfSteps, int? Cost = null, bool IsPerson = false)
{
    /// <summary>Between two spaces.</summary>
    public bool IsGap => HalfSteps % 2 != 0;

    public static TrackPlace On(int position, int? cost = null) => new(2 * position, cost);

    public static TrackPlace OfPerson(int position) => new(2 * position, IsPerson: true);

    /// <summary>Between a space and the next.</summary>
    public static TrackPlace Beside(int position, bool forward) => new(2 * position + (forward ? 1 : -1));
}
