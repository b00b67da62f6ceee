/*
 * Keeps a seat's id, role and strokes; only code within the assembly, such as Board, can set the
 * role or add strokes.
 */
namespace Game.Ruskle;

public enum Role
{
    Artist,

    /// <summary>The impostor, who doesn't know the word.</summary>
    Ruskle,
}

public sealed class Player(PlayerId id)
{
    private readonly List<LineStroke> strokes = [];

    public PlayerId Id { get; } = id;

    public Role Role { get; internal set; }

    public IReadOnlyList<LineStroke> Strokes => strokes;

    internal void AddStroke(LineStroke stroke) => strokes.Add(stroke);
}
