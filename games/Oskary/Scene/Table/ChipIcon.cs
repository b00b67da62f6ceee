namespace GameScene.Oskary;

/// <summary>A player's picture, as it lies on the newest chip of a pile.</summary>
internal sealed class ChipIcon : IDisposable
{
    private const float Size = 0.013f;

    private readonly Mesh ground = Mesh.Sheet("Icon Base", Size, Size, Size / 2);
    private readonly Mesh picture;
    private readonly Material paper = new("Icon Base") { Gloss = 0.1f };
    private readonly Material ink;
    private readonly Color color;

    public ChipIcon(IPlayer player)
    {
        (var sprite, color) = UserIcon.Get(player.Icon, player.Color);
        picture = Picture(sprite!);
        ink = new Material("Icon") { Texture = sprite!.Texture, Transparent = true, CastsShadow = false, Gloss = 0.1f };
    }

    /// <param name="iconRoot">With the places "Base" and "Icon".</param>
    public void PutOn(SceneObject iconRoot)
    {
        iconRoot.Find("Base").Add(new MeshRenderer { Mesh = ground, Material = paper, Color = color });
        iconRoot.Find("Icon").Add(new MeshRenderer { Mesh = picture, Material = ink });
    }

    public void Dispose()
    {
        ground.Dispose();
        picture.Dispose();
    }

    /// <summary>Only the part of the texture that shows this icon, to be read from +z.</summary>
    private static Mesh Picture(Sprite sprite)
    {
        var (area, whole) = (sprite.Area, new Vector2(sprite.Texture.Width, sprite.Texture.Height));
        var corners = Mesh.Plane.Vertices.Select(vertex => vertex with
        {
            Position = vertex.Position * -Size,
            Uv = (new Vector2(area.X, area.Y) + vertex.Uv * new Vector2(area.Z, area.W)) / whole,
        });
        return new Mesh("Icon", [.. corners], Mesh.Plane.Indices);
    }
}
