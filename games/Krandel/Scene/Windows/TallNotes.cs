namespace GameScene.Krandel;

/// <summary>
/// In a tall window questions and answers are larger and stand right below the table, and the notes above it as far as there is room. In others, what
/// can be won stands over the answers, of which there may be three.
/// </summary>
public sealed class TallNotes : Component, IUpdate
{
    public const string Below = "Below";
    public const string Rule = "Desc";
    public const string Bets = "Bet Note";
    public const string Phase = "Phase Title";
    public const string WayBack = "Way Back";

    /// <summary>Of the answers with their question.</summary>
    private const float Height = 102;

    /// <summary>Three answers fill the window then.</summary>
    private const float Largest = 1.4f;

    private const float Larger = 1.3f;

    /// <summary>How far down the turn line and the menu reach.</summary>
    private const float Top = 52;

    /// <summary>Three answers leave no room beside them.</summary>
    private static readonly Vector2 AboveAnswers = new(118, 69);

    /// <summary>The lower left corner is taken then.</summary>
    private static readonly Vector2 AboveChat = new(0, 54);

    private (Arrangement Arrangement, Vector2 Picture, bool HasChat) seen;

    private Vector2[]? homes;

    public Arrangement Arrangement { get; set; } = Arrangement.Wide;

    public bool HasChat { get; set; }

    public void Update()
    {
        var now = (Arrangement, ((RectTransform)Transform).Size, HasChat);
        if (now == seen)
            return;
        seen = now;
        RectTransform[] moved = [.. new[] { Below, WayBack, Rule, Bets, Phase }.Select(name => Object.Find(name).Rect)];
        homes ??= [.. moved.Select(item => item.AnchoredPosition)];
        var isTall = Arrangement == Arrangement.Tall;
        var (below, above) = Arrangement.FreeIn(now.Size);
        var (size, hasRoom) = (isTall ? Math.Clamp(below / Height, 1, Largest) : 1, isTall && above > 2.2f * Top);

        // What can be won would cover what the upper seats choose between, so it stands beside the own one then.
        var bets = hasRoom ? now.Size.Y - 165 : below + 16 - homes[3].Y;
        Vector2[] moves = isTall
            ? [new(0, MathF.Max(0, below - Height * size)), AboveAnswers, new(0, hasRoom ? -Top : 0), new(0, bets), new(0, hasRoom ? -Top : 0)]
            : [default, HasChat ? AboveChat : default, default, default, default];
        foreach (var (i, item) in moved.Index())
            item.AnchoredPosition = homes[i] + moves[i];
        moved[0].LocalScale = new(size);
        foreach (var part in new[] { Rule, Bets }.SelectMany(note => Object.Find(note).Children))
            part.Transform.LocalScale = new(hasRoom ? Larger : 1);
    }
}
