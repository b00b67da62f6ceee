namespace GameScene.Pindle;

/// <summary>A face that was made in this game, and the card that it was to show.</summary>
public sealed record MadeFace(PlayerId Maker, CardId Card, IReadOnlyList<ChipLayout> Chips);

/// <summary>All faces of a game side by side, as they are seen from straight above.</summary>
internal sealed class Gallery(ComponentAsset components)
{
    /// <summary>Below each face, for its card.</summary>
    private const float CardRoom = 0.012f;

    /// <summary>Of the part of the picture in which they hang, in units of the table's world.</summary>
    private static readonly Vector2 Room = new(0.1665f, 0.122f);

    private readonly List<MadeFace> faces = [];

    public IReadOnlyList<MadeFace> Faces => faces;

    public void Add(MadeFace face) => faces.Add(face);

    /// <summary>In rows from the far end, each with room for its card below it.</summary>
    /// <param name="place">Their middle.</param>
    /// <param name="winners">Their faces are larger.</param>
    public IReadOnlyList<SceneObject> Hang(SceneObject place, IReadOnlyCollection<PlayerId> winners)
    {
        var columns = faces.Count <= 4 ? Math.Min(faces.Count, 2) : 3;
        var rows = (faces.Count + columns - 1) / Math.Max(columns, 1);
        var cell = new Vector2(Room.X / Math.Max(columns, 2), Room.Y / Math.Max(rows, 2));
        return [.. faces.Select((face, number) =>
        {
            var (row, column) = Math.DivRem(number, columns);
            var inRow = Math.Min(faces.Count - row * columns, columns);
            var hung = Make(face, place);
            hung.Transform.LocalPosition =
                new Vector3(cell.X * (column - (inRow - 1) / 2f), 0, cell.Y * ((rows - 1) / 2f - row) + CardRoom / 2);
            var size = winners.Contains(face.Maker) ? 1 : 0.8f;
            hung.Transform.LocalScale = new Vector3(size * MathF.Min(cell.X * 0.86f, cell.Y - CardRoom) / 2 / ChipPlaces.FaceRadius);
            return hung;
        })];
    }

    private SceneObject Make(MadeFace made, SceneObject place)
    {
        var face = components.GetFaceBase.Instantiate(place);
        foreach (var layout in made.Chips)
        {
            var chip = components.GetFaceChip(Constant.FaceParts[layout.Id]).Instantiate(face).Transform;
            (chip.LocalPosition, chip.LocalRotation) = (ChipPlaces.Waiting[layout.Id] + layout.Position, layout.Rotate);
        }
        return face;
    }
}
