namespace GameScene.Ruskle;

/// <summary>A player in the studio: a crayon with a face, and in the end with what tells an artist from an impostor.</summary>
public sealed class CrayonObject
{
    /// <summary>Of the model.</summary>
    private const float Size = 1.3f;

    private const float FaceHeight = 0.235f;
    private const float Radius = 0.104f;

    private readonly SceneObject mask;
    private readonly SceneObject beret;

    public CrayonObject(StudioAsset asset, SceneObject parent, IPlayer player, Color wax)
    {
        Root = new SceneObject("Player", parent);
        Transform.LocalScale = new Vector3(Size);
        asset.Crayon.Instantiate(Root).Find<MeshRenderer>("Colour").Color = wax;
        Portrait.Add(Root, player, FaceHeight, Radius, 0.185f);
        mask = Add(asset.Mask, new Vector3(0, FaceHeight + 0.022f, -Radius - 0.012f));
        beret = Add(asset.Beret, new Vector3(0.01f, 0.462f, 0));
        beret.Transform.LocalRotation = Rotation.Euler(0, 0, -8);
    }

    public SceneObject Root { get; }

    public Transform Transform => Root.Transform;

    /// <summary>Over the head, for a label.</summary>
    public Vector3 Top => Transform.Position + new Vector3(0, 0.66f * Size, 0);

    public Vector3 Middle => Transform.Position + new Vector3(0, 0.3f * Size, 0);

    public Task ShowRole(Role role, CancellationToken token, SkipToken skip) =>
        (role == Role.Ruskle ? mask : beret).PopIn(0.4f, Ease.OutBack, token, skip);

    /// <summary>Cannot stand still, until the token ends; then it stands upright.</summary>
    public async Task Wobble(Func<float> chance, CancellationToken token)
    {
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(token, Root.Lifetime);
        var (side, seconds) = (chance() < 0.5f ? -1 : 1, 0.25f);
        try
        {
            while (true)
            {
                await Transform.TurnLocalTo(Rotation.Euler(0, 0, side * (5 + 9 * chance())), seconds, Ease.InOutSine, ended.Token);
                (side, seconds) = (-side, 0.5f);
            }
        }
        finally
        {
            if (!Root.IsDestroyed)
                Transform.LocalRotation = Quaternion.Identity;
        }
    }

    /// <summary>For joy, as long as there is the crayon.</summary>
    public async Task Jump(Func<float> chance)
    {
        while (true)
        {
            await Transform.RiseTo(0.16f + 0.1f * chance(), 0.18f, Ease.OutSine, Root.Lifetime);
            await Transform.RiseTo(0, 0.4f, Ease.OutBounce, Root.Lifetime);
            await Tween.Wait(0.1f + 0.9f * chance(), Root.Lifetime);
        }
    }

    private SceneObject Add(SceneObject template, Vector3 place)
    {
        var worn = template.Instantiate(Root);
        (worn.Transform.LocalPosition, worn.Active) = (place, false);
        return worn;
    }
}
