namespace GameScene.Tessaly;

/// <summary>
/// Lays out its children in rows, in as many columns as make them largest: they fill wide windows and tall ones. It grows itself, and leaves
/// the scale of each child to what moves it.
/// </summary>
public sealed class GrowingGrid : Component, ILateUpdate
{
    private const float Largest = 2;

    private readonly List<SceneObject> cells = [];

    public Vector2 Cell { get; set; }

    public float Gap { get; set; }

    public int Columns { get; private set; } = 1;

    public void LateUpdate()
    {
        cells.Clear();
        foreach (var child in Object.Children)
        {
            if (child.Active)
                cells.Add(child);
        }
        if (cells.Count == 0)
            return;
        Columns = 1;
        for (var columns = 2; columns <= cells.Count; columns++)
        {
            if (ScaleOf(columns) > ScaleOf(Columns))
                Columns = columns;
        }
        Object.Rect.LocalScale = new Vector3(ScaleOf(Columns));
        for (var i = 0; i < cells.Count; i++)
        {
            var inRow = Math.Min(Columns, cells.Count - i / Columns * Columns);
            cells[i].Rect.AnchoredPosition =
                new Vector2(i % Columns - (inRow - 1) / 2f, (cells.Count - 1) / Columns / 2f - i / Columns) * (Cell + new Vector2(Gap));
        }
    }

    private float ScaleOf(int columns)
    {
        var (step, room) = (Cell + new Vector2(Gap), Object.Rect.Size + new Vector2(Gap));
        return MathF.Min(Largest, MathF.Min(room.X / (columns * step.X), room.Y / ((cells.Count + columns - 1) / columns * step.Y)));
    }
}
