/*
 * Hangs the owner's picture on two opposite faces of a chest. The first chest of a player cuts the
 * mesh and makes the material, and later ones reuse them from the dictionary, so Dispose has to
 * wait until no chest is shown.
 */
namespace GameScene.Tumbrix;

/// <summary>The pictures of their owners on the chests, in front and behind. All chests of a player share one.</summary>
internal sealed class ChestPortraits : IDisposable
{
    private const float Size = 0.66f;

    /// <summary>From the middle of the chest.</summary>
    private static readonly Vector3 Front = new(0, -0.02f, -0.475f);

    private readonly Dictionary<IPlayer, (Mesh Mesh, Material Material)> looks = [];

    public void Add(SceneObject chest, IPlayer owner)
    {
        // Without a picture the chest stays plain, and nothing is remembered, so the next chest
        // tries again.
        if (UserIcon.Get(owner.Icon) is not { } sprite)
            return;
        if (!looks.TryGetValue(owner, out var look))
        {
            var material = new Material("Portrait") { Texture = sprite.Texture, Transparent = true, CastsShadow = false, Gloss = 0 };
            looks[owner] = look = (Portrait.Cut(sprite), material);
        }
        foreach (var turn in (float[])[0, 180])
        {
            // Half a turn takes Front from z = -0.475 to z = 0.475 at the same height.
            var (picture, side) = (new SceneObject("Portrait", chest), Rotation.Euler(0, turn, 0));
            (picture.Transform.LocalPosition, picture.Transform.LocalRotation) = (Vector3.Transform(Front, side), side * Rotation.Euler(-90, 0, 0));
            picture.Transform.LocalScale = new Vector3(Size);
            picture.Add(new MeshRenderer { Mesh = look.Mesh, Material = look.Material });
        }
    }

    public void Dispose()
    {
        foreach (var (mesh, _) in looks.Values)
            mesh.Dispose();
    }
}
