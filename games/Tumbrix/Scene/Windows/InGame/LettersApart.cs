namespace GameScene.Tumbrix.Window;

/// <summary>People stand behind each other: their letters make room for one another, each still over its own head.</summary>
public sealed class LettersApart : Component, ILastUpdate
{
    /// <summary>So often each pair is looked at; then even five in a row have found their places.</summary>
    private const int Rounds = 6;

    [NotCopied]
    public IReadOnlyList<RectTransform> Letters { get; set; } = [];

    /// <summary>After the letters have followed their people.</summary>
    public int Order => 1;

    public void LastUpdate()
    {
        for (var round = 0; round < Rounds; round++)
        {
            for (var i = 1; i < Letters.Count; i++)
            {
                for (var j = 0; j < i; j++)
                    Part(Letters[j], Letters[i]);
            }
        }
    }

    private static void Part(RectTransform one, RectTransform other)
    {
        if (!one.Object.ActiveInTree || !other.Object.ActiveInTree)
            return;
        var (size, way) = (one.Size.X, other.AnchoredPosition - one.AnchoredPosition);
        var overlap = size - MathF.Abs(way.X);
        if (overlap <= 0 || MathF.Abs(way.Y) >= size)
            return;
        var push = new Vector2((way.X < 0 ? -overlap : overlap) / 2, 0);
        (one.AnchoredPosition, other.AnchoredPosition) = (one.AnchoredPosition - push, other.AnchoredPosition + push);
    }
}
