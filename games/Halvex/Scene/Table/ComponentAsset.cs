namespace GameScene.Halvex;

/// <summary>
/// The templates of cards and chips in one design. Their surfaces are put together from one picture: each piece says which parts of it
/// belong to its sides, and all are drawn at once.
/// </summary>
public sealed class ComponentAsset : IDisposable
{
    private const int Columns = 4;
    private const int CardBack = 10;

    private static readonly Vector3 CardSize = new(0.5f, 0.02f, 0.75f);

    private static readonly Shader CardFace = Printed("Halvex card", 3, $"part < 0.5 ? _Upper : part < 1.5 ? _Lower : {CardBack}.0");
    private static readonly Shader ChipFace = Printed("Halvex chip", 4, "part < 0.5 ? _Upper : _Lower");

    private readonly AssetHandle<Model> pieces;
    private readonly AssetHandle<Texture>[] pictures;
    private readonly Material cards;
    private readonly Material chips;
    private readonly SceneObject highlight = Highlight.CreateCardTemplate(CardSize, corner: 0.04f);

    private ComponentAsset(AssetHandle<Model> pieces, AssetHandle<Texture>[] pictures)
    {
        (this.pieces, this.pictures) = (pieces, pictures);
        cards = new Material("Cards") { Shader = CardFace, Texture = pictures[0].Value, Gloss = 0.12f, CastsShadow = false };
        chips = new Material("Chips") { Shader = ChipFace, Texture = pictures[1].Value, Gloss = 0.5f };
    }

    public static async Task<ComponentAsset> Load(AssetStore assets, ThemeHalvex theme)
    {
        var design = theme == ThemeHalvex.Circus ? "" : $"{theme}";
        return new ComponentAsset(
            await assets.Load<Model>("Game/Halvex/Pieces"),
            await Task.WhenAll(new[] { "Cards", "Chips" }.Select(kind => assets.Load<Texture>($"Game/Halvex/{kind}{design}"))));
    }

    /// <summary>With its first number above.</summary>
    public SceneObject CreateCard(CardId id, SceneObject parent)
    {
        var (upper, lower) = Card.GetCardValuePair(id);
        var card = Create($"Card {id}", "Card", cards, upper - 1, lower - 1, parent);
        card.Add(new InGameSelectable { EffectTemplate = highlight });
        return card;
    }

    public SceneObject CreateChip(ChipFaces faces, SceneObject parent) =>
        Create($"{faces}", "Chip", chips, faces.Above, faces.Below, parent);

    public void Dispose()
    {
        pieces.Dispose();
        foreach (var picture in pictures)
            picture.Dispose();
    }

    /// <param name="cell">Which part of the picture belongs to a part of the piece.</param>
    private static Shader Printed(string name, int rows, string cell) => new(
        name,
        vertex: FormattableString.Invariant($$"""
            float part = floor(uv.x * 0.5);
            uv.x -= part * 2.0;
            float cell = {{cell}};
            uv = (vec2(mod(cell, {{Columns}}.0), floor(cell / {{Columns}}.0 + 0.01)) + uv) / vec2({{Columns}}.0, {{rows}}.0);
            """),
        values: ["_Upper", "_Lower"]);

    private SceneObject Create(string name, string mesh, Material material, int above, int below, SceneObject parent)
    {
        var piece = new SceneObject(name, parent);
        var renderer = piece.Add(new MeshRenderer { Mesh = pieces.Value.Mesh(mesh), Material = material });
        (renderer["_Upper"], renderer["_Lower"]) = (above, below);
        return piece;
    }
}

/// <summary>What is printed on a chip.</summary>
public readonly record struct ChipFaces(int Above, int Below)
{
    /// <summary>The values of score chips, the largest first.</summary>
    private static readonly int[] Values = [20, 10, 5, 2, 1];

    public static ChipFaces Halvex => new(0, 0);

    /// <summary>Once it has been used, its other side is seen.</summary>
    public static ChipFaces HalvexAndShow => new(1, 2);

    /// <summary>As few as possible for so many points; below zero they lie the other way round.</summary>
    public static IEnumerable<ChipFaces> OfScore(int score)
    {
        var left = Math.Abs(score);
        foreach (var (i, value) in Values.Index())
        {
            for (; left >= value; left -= value)
                yield return new ChipFaces(7 - i, 12 - i);
        }
    }
}
