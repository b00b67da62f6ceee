using System.Numerics;

namespace Ludaro.Games.Tests;

/// <summary>All that lies on a table and stands over it, in a moment in which nothing moves.</summary>
internal sealed class Snapshot
{
    private readonly List<(string Path, Vector3 Position, Quaternion Rotation)> pieces = [];
    private readonly List<string> windows;

    public Snapshot(GameOnScreen game)
    {
        foreach (var item in game.Program.Scene.Root.Children)
        {
            if (item != game.Program.Canvas)
                Visit(item);
        }
        windows = [.. MenusProgram.Below(game.Program.Canvas).Where(item => item.ActiveInTree)
            .Select(item => $"{item.FullPath} {item.Get<VelkText>()?.Text}")];
    }

    /// <summary>What differs from another moment, in words; nothing when they are the same.</summary>
    public string? Compare(Snapshot other)
    {
        if (!windows.SequenceEqual(other.windows))
            return $"{string.Join('\n', windows.Except(other.windows))}\n{string.Join('\n', other.windows.Except(windows))}";
        return ComparePieces(other);
    }

    public string? ComparePieces(Snapshot other)
    {
        foreach (var (a, b) in pieces.Zip(other.pieces))
        {
            if (a.Path != b.Path || Vector3.Distance(a.Position, b.Position) > 0.002f || MathF.Abs(Quaternion.Dot(a.Rotation, b.Rotation)) < 0.9999f)
                return $"{a}\n{b}";
        }
        return pieces.Count == other.pieces.Count ? null : $"{pieces.Count} pieces and {other.pieces.Count}";
    }

    private void Visit(SceneObject item)
    {
        // Shadows follow at the end of the frame, and an owl blinks when it likes.
        if (!item.Active || item.Name is "Circle Shadow" or "Lid Left" or "Lid Right")
            return;

        // What has fallen lies a little different on each table.
        if (item.Get<PhysicsPiece>() is { Motion: PieceMotion.Loose })
        {
            pieces.Add((item.FullPath, default, Quaternion.Identity));
            return;
        }
        pieces.Add((item.FullPath, item.Transform.Position, item.Transform.Rotation));
        foreach (var child in item.Children)
            Visit(child);
    }
}
