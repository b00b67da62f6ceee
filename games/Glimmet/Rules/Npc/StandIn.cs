using VelkCore.Random;

namespace GameScene.Glimmet;

/// <summary>Draws in place of somebody: lines that were taken out of the picture before, far from each other.</summary>
public static class StandIn
{
    public static (IllustId Illust, LineStroke[] Strokes) Draw(IReadOnlyList<IllustId> options, int count, IRandom random)
    {
        var illust = options.Sample(random);
        var lines = Illustration.Get(illust).Lines.Shuffle(random);

        // Only tests ask for more than there are.
        return (illust, [.. Enumerable.Range(0, count).Select(line => lines[line % lines.Length])]);
    }
}
