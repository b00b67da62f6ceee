using System.Numerics;

namespace GameScene.StageComponent;

/// <summary>The picture of its player on a piece: it looks at the camera from wherever the piece turns, and falls with it.</summary>
public sealed class Portrait : Component, ILastUpdate
{
    /// <summary>Seen more steeply from above than that, the picture stands as the camera does.</summary>
    private const float Steepest = 0.2f;

    private Mesh? mesh;

    public SceneObject? Piece { get; set; }

    /// <summary>The middle of the piece's belly, in its own space.</summary>
    public float Height { get; set; }

    /// <summary>From there to the picture, so that it lies outside.</summary>
    public float Distance { get; set; }

    public float Size { get; set; }

    public int Order => 0;

    /// <summary>Puts a player's picture on a piece.</summary>
    public static Portrait Add(SceneObject piece, IPlayer player, float height, float distance, float size)
    {
        var picture = new SceneObject("Portrait", piece);
        var portrait = new Portrait { Piece = piece, Height = height, Distance = distance, Size = size };
        if (UserIcon.Get(player.Icon) is { } sprite)
        {
            portrait.mesh = Cut(sprite);
            picture.Add(new MeshRenderer
            {
                Mesh = portrait.mesh,
                Material = new Material("Portrait") { Texture = sprite.Texture, Transparent = true, CastsShadow = false, Gloss = 0 },
            });
        }
        return picture.Add(portrait);
    }

    public void LastUpdate()
    {
        if (Piece is not { IsDestroyed: false } || Tree.MainCamera is not { } camera)
            return;
        var belly = Piece.Transform.ToWorld(new Vector3(0, Height, 0));
        var toCamera = Vector3.Normalize(camera.Transform.Position - belly);
        var up = Piece.Transform.Up - toCamera * Vector3.Dot(Piece.Transform.Up, toCamera);
        if (up.Length() < Steepest)
            up = camera.Transform.Up;

        // The picture lies on a plane that looks up.
        Transform.Rotation = Rotation.Look(up, toCamera);
        Transform.Position = belly + toCamera * (Distance * Piece.Transform.LocalScale.X);
        Transform.LocalScale = new Vector3(Size);
    }

    protected override void OnEnabled() => LastUpdate();

    protected override void OnDestroyed() => mesh?.Dispose();

    /// <summary>A square that shows one picture of a texture with many.</summary>
    public static Mesh Cut(Sprite sprite)
    {
        var whole = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        var (corner, size) = (new Vector2(sprite.Area.X, sprite.Area.Y) / whole, new Vector2(sprite.Area.Z, sprite.Area.W) / whole);
        return new Mesh("Portrait", [.. Mesh.Plane.Vertices.Select(point => point with { Uv = corner + point.Uv * size })], Mesh.Plane.Indices);
    }
}
