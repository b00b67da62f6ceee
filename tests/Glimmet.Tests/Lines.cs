using System.Numerics;
using Game;
using VelkCore;

namespace Ludaro.Glimmet.Tests;

/// <summary>Lines as a pen leaves them.</summary>
internal static class Lines
{
    /// <summary>Straight, and as fast as that is long.</summary>
    public static LineStroke From(float x, float y, float length, int points = 2) => new([
        .. Enumerable.Range(0, points).Select(i =>
            new StrokePoint((float)i / (points - 1), new Vector2(x + length * i / (points - 1), y), new Vector2(length, 0))),
    ]);
}
