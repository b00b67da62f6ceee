namespace GameScene.Zentro;

/// <summary>The company whose cards are counted, and who pays for it.</summary>
public sealed class PaydayUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkImage Base { get; } = mapper.Get<VelkImage>("Base");

    public VelkText Company { get; } = mapper.Get<VelkText>("Company");

    public VelkText Text { get; } = mapper.Get<VelkText>("Text");
}

/// <summary>The last turns, a line for each; the latest is the lowest.</summary>
public sealed class LastMovesUiElements(UiMapper mapper) : ElementSet(mapper)
{
    public VelkText[] Lines { get; } =
        [.. Enumerable.Range(1, InGameLayout.LastMoves).Select(line => mapper.Get<VelkText>($"Line {line}"))];

    public void Show(IReadOnlyList<string> moves)
    {
        Root.Active = moves.Count > 0;
        Root.Rect.Size = Root.Rect.Size with { Y = InGameLayout.HeightOfMoves(moves.Count) };
        foreach (var (i, line) in Lines.Index())
            (line.Text, line.Color) = (moves.ElementAtOrDefault(i) ?? "", i == moves.Count - 1 ? Palette.Ink : Palette.Quiet);
    }
}
