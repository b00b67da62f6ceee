namespace GameScene.Glimmet;

/// <summary>What a window keeps free of pictures at its edges.</summary>
public record struct Margins(float Left, float Right, float Top, float Bottom);

/// <summary>The place of a picture in the window, as large as there is room for it with its wood and its owl, beside others or below them.</summary>
/// <param name="number">Which of the pictures it is, from 0.</param>
/// <param name="count">How many share the room.</param>
/// <param name="margins">What can be kept free; where there is a choice, the one with the largest picture counts.</param>
public sealed class PicturePlace(int number, int count, params Margins[] margins) : Component, IUpdate
{
    /// <summary>All that is around a picture, as parts of its longer side.</summary>
    public const float Wood = 0.036f;
    public const float Wings = 0.1f;
    private const float Owl = 0.138f;

    private const float Gap = 5;

    /// <summary>Of the result, in a tall window.</summary>
    private const float Heading = 24;

    private (Vector2, IllustOrientation) fitted;

    /// <summary>What is at its sides.</summary>
    public float Sides { get; init; } = Wood;

    /// <summary>There is no other picture.</summary>
    public bool IsAlone => count == 1;

    /// <summary>In a tall window a list stands below it.</summary>
    public bool AboveResult { get; set; }

    public IllustOrientation Orientation { get; set; } = IllustOrientation.Landscape;

    public void Update()
    {
        var window = Object.Parent!.Rect.Size;
        if (fitted == (window, Orientation))
            return;
        fitted = (window, Orientation);
        FitAnew();
    }

    protected override void OnEnabled() => Update();

    private void FitAnew()
    {
        var size = SizeOf(Orientation);

        // Pictures to choose from are wide and high; all must come to the same arrangement.
        Vector2[] neighbours = count > 2 ? [SizeOf(IllustOrientation.Landscape), SizeOf(IllustOrientation.Portrait)] : [size];
        Margins[] rooms = AboveResult && ScreenUtility.IsTall
            ? [new Margins(margins[0].Left, margins[0].Left, margins[0].Top + Heading, ResultLayout.TallHeight)]
            : [.. margins.Select(free => free with
            {
                Left = free.Left * TallSize.Factor, Right = free.Right * TallSize.Factor, Bottom = free.Bottom * TallSize.Factor,
            })];
        var (room, inRow) = rooms.SelectMany(free => new[] { (Free: free, IsRow: true), (Free: free, IsRow: false) })
            .MaxBy(way => neighbours.Min(picture => Fit(way.Free, picture, way.IsRow).Longer));
        var (middle, longer) = Fit(room, size, inRow);
        Object.Rect.Put(Vector2.Zero, middle - size * longer / 2, size * longer);
    }

    /// <summary>Its longer side is 1.</summary>
    private static Vector2 SizeOf(IllustOrientation orientation) =>
        orientation == IllustOrientation.Landscape ? new Vector2(1, Constant.ShortSide) : new(Constant.ShortSide, 1);

    private (Vector2 Middle, float Longer) Fit(Margins free, Vector2 size, bool isRow)
    {
        var window = Object.Parent!.Rect.Size;
        var room = window - new Vector2(free.Left + free.Right, free.Top + free.Bottom);
        var cell = isRow ? new Vector2((room.X - (count - 1) * Gap) / count, room.Y) : new Vector2(room.X, (room.Y - (count - 1) * Gap) / count);
        var around = size + new Vector2(2 * Sides, Wood + Owl);
        var longer = MathF.Min(cell.X / around.X, cell.Y / around.Y);

        // Two pictures are compared: the closer they are, the better.
        if (count == 2 && isRow)
            (free.Left, cell.X) = (free.Left + (room.X - 2 * around.X * longer - Gap) / 2, around.X * longer);
        var corner = new Vector2(free.Left, free.Bottom)
            + (isRow ? new Vector2(number * (cell.X + Gap), 0) : new Vector2(0, (count - 1 - number) * (cell.Y + Gap)));
        return (corner + cell / 2 - new Vector2(0, (Owl - Wood) / 2 * longer), longer);
    }
}
