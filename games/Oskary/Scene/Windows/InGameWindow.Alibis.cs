namespace GameScene.Oskary.Window;

/// <content>The people with alibis, and who knows which of them.</content>
public sealed partial class InGameWindow
{
    /// <summary>The suspects lie at A, B and C, and the body at D.</summary>
    private const string Labels = "EFGHIJ";

    private readonly Dictionary<PersonTileId, (AlibiPersonUiElements Row, int Number)> alibis = [];
    private readonly List<(PlayerId Player, SceneObject Mark)> looks = [];

    public async Task AlibiStart(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await Ui.PhaseTitle.Show(Text.Get(OskaryText.Interview), cancellationToken, skipToken);
        alibis.Clear();
        looks.Clear();
        using (var persons = Ui.AlibiPersons.Edit())
        {
            foreach (var (number, tile) in board.Alibis.Reverse().Index())
            {
                if (tile == board.SharedAlibi)
                    continue;
                var row = persons.Create();
                (row.Name.Text, row.Tile.Picture) = ($"{Labels[number]}", pictures.TileBack);
                alibis.Add(tile.Id, (row, number));
            }
        }
        Ui.Alibi.Rect.Size = InGameLayout.AlibiSize(alibis.Count);
        await Ui.Alibi.PopIn(0.5f, Ease.OutQuart, cancellationToken, skipToken);
    }

    /// <summary>Shows who knows which person, and who it is to those who see that too.</summary>
    /// <param name="look">The first or the second person that everybody looks at.</param>
    /// <param name="seen">Whose tile is seen here.</param>
    public Task UpdateAlibi(int look, Board board, PlayerId? seen, CancellationToken cancellationToken, SkipToken skipToken)
    {
        var showing = new List<Task>();
        foreach (var player in board.Players.Values)
        {
            var tile = player.Alibis[look];
            var (row, number) = alibis[tile.Id];
            var mark = row.Looks[number % 2 == 0 ? look : 1 - look];
            mark.Picture = pictures.Look(colors[player.Id]);
            looks.Add((player.Id, mark.Object));
            showing.Add(mark.Object.PopIn(0.4f, Ease.OutQuart, cancellationToken, skipToken));
            if (player.Id != seen)
                continue;
            SoundHolder.Play(Se.OskaryTileMemoAlibi, skipToken);
            showing.Add(row.Reveal(pictures.Tile(tile), cancellationToken, skipToken));
        }
        return Task.WhenAll(showing);
    }

    /// <summary>Now everybody may know who the others were.</summary>
    public async Task RoundResultFinished(Board board, CancellationToken cancellationToken, SkipToken skipToken)
    {
        await HidePhase(cancellationToken, skipToken);
        await Task.WhenAll(board.Alibis.Where(tile => alibis.TryGetValue(tile.Id, out var person) && !person.Row.IsKnown)
            .Select(tile => alibis[tile.Id].Row.Reveal(pictures.Tile(tile), cancellationToken, skipToken)).ToArray());
    }
}
