namespace GameScene.Tessaly;

/// <summary>
/// Lays out its children in rows, in as many columns as make them largest: they fill wide windows and tall ones. It grows itself, and leaves
/// the scale of each child to what moves it.
/// </summary>
public sealed class GrowingGrid : Component, ILateUpdate
{
    private const float Largest = 2;

    public Vector2 Cell { get; set; }

    public float Gap { get; set; }

    public int Columns { get; private set; } = 1;

    public void LateUpdate()
    {
        SceneObject[] cells = [.. Object.Children.Where(child => child.Active)];
        if (cells.Length == 0)
            return;
        var (step, room) = (Cell + new Vector2(Gap), Object.Rect.Size + new Vector2(Gap));
        Columns = Enumerable.Range(1, cells.Length).MaxBy(columns => ScaleOf(columns));
        Object.Rect.LocalScale = new Vector3(ScaleOf(Columns));
        foreach (var (i, cell) in cells.Index())
        {
            var inRow = Math.Min(Columns, cells.Length - i / Columns * Columns);
            cell.Rect.AnchoredPosition = new Vector2(i % Columns - (inRow - 1) / 2f, (cells.Length - 1) / Columns / 2f - i / Columns) * step;
        }

        float ScaleOf(int columns) => MathF.Min(
            Largest, MathF.Min(room.X / (columns * step.X), room.Y / ((cells.Length + columns - 1) / columns * step.Y)));
    }
}
